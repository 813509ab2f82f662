/*
 * Shows a post's text with its hashtags below. The window's width gives a rough number of letters
 * per line, from which `previewOf` makes a short version; if it returns undefined, the whole text
 * is drawn at once. "Read More" opens the text, and nothing closes it again while the component
 * stays mounted.
 */
import { useState } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'

import type { FeedPost } from '#/api/posts'
import { openScreen } from '#/navigation/navigate'
import { HtmlText } from '#/ui/controls/texts/HtmlText'
import { Box, HStack, Pressable, thumbRoom } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { previewOf } from './preview'

interface PostTextProps {
  post: FeedPost
  /** In the list of a hashtag its posts lead to no other. */
  areTagsLinks: boolean
}

/** A post's text, a long one only on demand, and its hashtags. */
export function PostText({ post: { content = '', hashTags = [] }, areTagsLinks }: PostTextProps) {
  const [isOpen, setIsOpen] = useState(false)
  // 26 is the padding of 13 on both sides, and a letter is reckoned as 6 wide. A window of 390
  // gives (390 - 26) / 6 = 60.67, so 60 letters.
  const lettersPerLine = Math.floor((useWindowDimensions().width - 26) / 6)
  // Undefined means that the full text is to be drawn, either because it was opened or because
  // there is no preview. The check below compares with undefined, so an empty preview would still
  // count as one.
  const preview = isOpen ? undefined : previewOf(content, lettersPerLine)
  // Text that is shown whole from the start is black like a preview; once opened, it changes to
  // the dot colour.
  return (
    <Box style={styles.text}>
      {preview === undefined ? (
        <HtmlText
          text={content}
          variant={isOpen ? 'mediumText11DotColor' : 'regularText11Black'}
          style={styles.line}
          linkStyle={styles.link}
          gap={0}
        />
      ) : (
        <>
          <Text variant="regularText11Black" style={styles.line}>
            {preview}
          </Text>
          <Pressable onPress={() => setIsOpen(true)} style={[{ alignSelf: 'flex-start' }, thumbRoom(20)]}>
            <Text variant="semiBoldText11Primary">...Read More</Text>
          </Pressable>
        </>
      )}
      {hashTags.length > 0 && <HashTags hashTags={hashTags} areLinks={areTagsLinks} />}
    </Box>
  )
}

interface HashTagsProps {
  hashTags: string[]
  areLinks: boolean
  color?: string
}

/**
 * The hashtag itself is the key, so the tags of one post have to differ from each other.
 */
export const HashTags = ({ hashTags, areLinks, color }: HashTagsProps) => (
  <HStack style={styles.tags}>
    {hashTags.map((hashTag) => (
      <Pressable
        key={hashTag}
        // A disabled one would leave its presses to the card.
        accessibilityRole={areLinks ? 'link' : 'none'}
        onPress={areLinks ? () => openScreen('HashTagPostsScreen', { hashTag }) : undefined}
        style={styles.tag}
      >
        <Text variant="mediumText12Primary" color={color}>
          {hashTag}
        </Text>
      </Pressable>
    ))}
  </HStack>
)

/**
 * Tags wrap onto further rows, and the maximum width keeps a very long one within the card.
 */
const styles = StyleSheet.create({
  text: { gap: 6, paddingHorizontal: 13 },
  line: { lineHeight: 20 },
  link: { color: newDesignColors.primaryColor, textDecorationLine: 'none' },
  tags: { flexWrap: 'wrap', columnGap: 10 },
  tag: { maxWidth: '100%', paddingVertical: 6 },
})
