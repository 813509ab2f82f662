/*
 * Draws one list card for a news item or an article. The decoded title serves as the label of the
 * card and, outside video cards, as its visible heading. An address that yields a YouTube id turns
 * the whole card into a player; otherwise the card shows a picture, a heading, a date and perhaps
 * a share button. A picture that is missing or fails to load gives way to a line drawing chosen by
 * type.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { formatDate } from '#/core/dates'
import { decodeWindows1252, getIdFromYoutubeUrl } from '#/core/format'
import { DEFAULT_LEAGUE_IMAGE, RESOURCE_URL } from '#/core/settings'
import { useTranslation } from '#/i18n'
import { CardWithButtons } from '#/ui/controls/cards/CardWithButtons'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Drawing } from '#/ui/kit/Drawing'
import { IconButton } from '#/ui/kit/Icon'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'
import { VideoPage } from '#/ui/media/VideoPage'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

interface NewsCardProps {
  /**
   * Picks the drawing of the placeholder and nothing else; the layout is the same for both.
   */
  type?: 'news' | 'blog'
  title: string
  /** MM/DD/YYYY */
  date: string
  /** A full address. */
  image?: string
  /** The card of a video shows nothing else. */
  videoUrl?: string
  onPress: () => void
  /** Gives the card a share icon. */
  onPressShare?: () => void
}

/** The address of a picture. The bare web root stands for no picture of its own. */
export const pictureOfNews = (image?: string) => (image === RESOURCE_URL ? DEFAULT_LEAGUE_IMAGE : image)

/** A piece of news or an article, as a list shows it. */
export function NewsCard({ type = 'blog', title, date, image, videoUrl, onPress, onPressShare }: NewsCardProps) {
  const { t } = useTranslation()
  // Set by the image's onError, which makes the next render take the placeholder branch instead of
  // the picture.
  const [isBroken, setIsBroken] = useState(false)
  const name = decodeWindows1252(title)
  // An address without a recognisable id gives nothing here, and the card falls through to the
  // ordinary layout.
  const videoId = getIdFromYoutubeUrl(videoUrl)
  // This return has to stay below the hooks, since React needs them called in the same order on
  // each render.
  if (videoId) {
    return (
      <CardWithButtons label={name} onPress={onPress} p={12} style={styles.card}>
        <Box h={219}>
          <VideoPage videoId={videoId} />
        </Box>
      </CardWithButtons>
    )
  }
  // An empty or absent image goes straight to the placeholder, so pictureOfNews only sees a real
  // string here. The bare web root passes the test and is then swapped for the default league
  // image.
  return (
    <CardWithButtons label={name} onPress={onPress} style={styles.card}>
      {image && !isBroken ? (
        <Image
          source={pictureOfNews(image)}
          onError={() => setIsBroken(true)}
          style={{ height: 219 }}
          contentFit="fill"
        />
      ) : (
        <Box style={styles.placeholder}>
          <Drawing paths={drawings[type]} board={[240, 150]} width={240} height={150} />
        </Box>
      )}
      <Box p={12} style={{ gap: 8 }}>
        <HtmlEntitiesText text={name} variant="semiBoldText13Black" />
        <HStack style={styles.foot}>
          <Text variant="mediumText11DotColor">{formatDate({ dateString: date })}</Text>
          {onPressShare && <IconButton name="share" label={t('SHARE')} size={18} onPress={onPressShare} />}
        </HStack>
      </Box>
    </CardWithButtons>
  )
}

/**
 * Shared looks for the shapes below: paper is a filled sheet with an outline, print is bare
 * strokes for the lines of text.
 */
const paper = { fill: newDesignColors.white, stroke: newDesignColors.primaryColor, strokeWidth: 3 }
const print = { stroke: newDesignColors.grey3, strokeWidth: 5 }

/**
 * The keys must match the values of type, because the card looks a drawing up by it. Coordinates
 * are in a space of 240 by 150, the board given to Drawing, and later shapes are meant to lie over
 * earlier ones.
 */
const drawings = {
  /** A folded newspaper with a ball on its front page. */
  news: [
    { d: 'M60 25h110v105H72a12 12 0 0 1-12-12zM170 50h16v68a12 12 0 0 1-12 12h-8', ...paper },
    { d: 'M74 43h82M118 66h38M118 80h38M74 108h82', ...print },
    { d: 'M90 60a13 13 0 1 0 .1 0z', fill: newDesignColors.orange },
  ],
  /** A page that a pen is writing on. */
  blog: [
    { d: 'M70 20h90v112H70z', ...paper },
    { d: 'M84 42h62M84 60h62M84 78h40M84 96h30', ...print },
    { d: 'M132 112l4-16L178 54l12 12L148 108z', fill: newDesignColors.orange },
  ],
}

/**
 * The clipping on card keeps the full-width picture or video inside the bounds of the frame.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', ...frame },
  placeholder: {
    height: 192,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.selectedPollColor,
  },
  foot: { alignItems: 'center', justifyContent: 'flex-end', gap: 10 },
})
