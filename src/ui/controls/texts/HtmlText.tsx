/*
 * Turns HTML into blocks with `readHtml` and draws each as a picture or as a row of text with an
 * optional list marker. Within a row, the runs are texts nested in one text, so they flow on as
 * one paragraph while each has its own look. Runs with a link open it through `openLink` when
 * pressed.
 */
import { useMemo } from 'react'
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native'

import { openLink } from '#/core/deviceActions'
import { SECONDARY_FONT_BOLD } from '#/core/settings'
import { fontFamily } from '#/platform/fonts'

import { Box, HStack } from '../../kit/Box'
import { Image } from '../../kit/Image'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'
import { tokens } from '../../theme/tokens'
import type { TextVariant } from '../../theme/variants'
import { readHtml, type HtmlRun } from './htmlBlocks'

interface HtmlTextProps {
  /** HTML, or a plain text, which keeps its lines. */
  text?: string | null
  variant?: TextVariant
  /** Over the variant, for all of the text. */
  style?: StyleProp<TextStyle>
  /**
   * Only for runs with a link, over their colour and underline.
   */
  linkStyle?: StyleProp<TextStyle>
  /** The space between paragraphs. */
  gap?: number
  showPictures?: boolean
}

/** Shows HTML that others wrote, such as commentary and news, as texts of the app's own. */
export function HtmlText({
  text,
  variant = 'mediumText12Black',
  style,
  linkStyle,
  gap = 8,
  showPictures = false,
}: HtmlTextProps) {
  // Read again only when the text or the wish for pictures changes; a missing text is read as an
  // empty one.
  const blocks = useMemo(() => readHtml(text ?? '', { withPictures: showPictures }), [text, showPictures])
  // Later entries win. A link that is struck out therefore shows the line through it and not the
  // underline, as both set `textDecorationLine`.
  const look = ({ isBold, isItalic, isUnderlined, isStruck, link }: Partial<HtmlRun>) => [
    style,
    isBold && styles.bold,
    isItalic && styles.italic,
    isUnderlined && styles.underlined,
    link && [styles.underlined, styles.link, linkStyle],
    isStruck && styles.struck,
  ]
  // The first list level isn't indented, and each further one adds 16: depth 3 gives 32. A quote's
  // own padding of 10 replaces that indent. A block without runs draws a space, which keeps a
  // blank line as high as a written one.
  return (
    <Box style={{ gap }}>
      {blocks.map(({ runs, isTitle, isQuote, marker, depth = 0, picture }, index) =>
        picture ? (
          <Image key={index} source={picture} style={styles.picture} contentFit="fill" />
        ) : (
          <HStack key={index} style={[{ gap: 6, paddingLeft: Math.max(0, depth - 1) * 16 }, isQuote && styles.quote]}>
            {depth > 0 && (
              <Text variant={variant} style={[style, styles.marker]}>
                {marker}
              </Text>
            )}
            <Text variant={variant} style={[style, styles.text]}>
              {!runs.length && ' '}
              {runs.map((run, position) => (
                <Text
                  key={position}
                  variant={variant}
                  style={[look(run), isTitle && styles.title]}
                  {...(run.link && { accessibilityRole: 'link', onPress: () => void openLink(run.link!) })}
                >
                  {run.text}
                </Text>
              ))}
            </Text>
          </HStack>
        ),
      )}
    </Box>
  )
}

/**
 * `title` is laid over a run's look, so its size holds also against one given in `style`.
 */
const styles = StyleSheet.create({
  // A long word breaks, where it would push others away in a browser.
  text: { flex: 1, minWidth: 0 },
  bold: { fontFamily: fontFamily(SECONDARY_FONT_BOLD) },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
  quote: { paddingLeft: 10, borderLeftWidth: 3, borderColor: newDesignColors.borderColor },
  link: { color: tokens.info700 },
  title: { fontSize: 22, lineHeight: 28 },
  marker: { minWidth: 12 },
  picture: { width: '100%', height: 200 },
})
