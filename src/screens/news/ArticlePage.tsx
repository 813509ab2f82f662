/*
 * Lays out one article: its title, its date with a share button, a video or a picture, and its
 * text, with a banner fixed below the scrolling part. It loads nothing itself, as the screens that
 * use it pass all the content in as props. Its one state is whether the share sheet is open.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { formatDate } from '#/core/dates'
import { decodeWindows1252, getIdFromYoutubeUrl } from '#/core/format'
import { articleAdUnitId, DEFAULT_PROFILE } from '#/core/settings'
import { useTranslation } from '#/i18n'
import { pictureOfNews } from '#/screens/shared/NewsCard'
import { ShareSheet } from '#/screens/shared/ShareSheet'
import { AdBanner } from '#/ui/ads/ads'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { HtmlText } from '#/ui/controls/texts/HtmlText'
import { Box, HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'
import { VideoPage } from '#/ui/media/VideoPage'
import { gradient } from '#/ui/theme/gradient'
import { newDesignColors } from '#/ui/theme/palettes'

interface ArticlePageProps {
  title: string
  /** MM/DD/YYYY */
  date: string
  image?: string
  /** Is shown in place of the picture. */
  videoUrl?: string
  /** HTML or plain text. */
  text?: string
  /** Where it is on the web. */
  link: string
}

/** A piece of news or a blog article, to read and to share. */
export function ArticlePage({ title, date, image, videoUrl, text, link }: ArticlePageProps) {
  const { t } = useTranslation()
  const [isSharing, setIsSharing] = useState(false)
  // Decoded once, so that the heading and the share sheet have the same title.
  const readableTitle = decodeWindows1252(title)
  // Decides between video and picture. A videoUrl that yields no id leaves the picture in place.
  const videoId = getIdFromYoutubeUrl(videoUrl)
  // The date's Text is drawn even when the date is empty, as it holds the share button at the
  // right end of the line. An article without a usable picture gets the default one. The gradient
  // lies over the picture and runs from clear to black at about half strength, 80 in hex being 128
  // of 255.
  return (
    <Box style={{ flex: 1 }} bg={newDesignColors.white}>
      <ScrollView style={{ flex: 1 }} contentContainerStyle={styles.page}>
        <HtmlEntitiesText text={readableTitle} variant="semiBoldText17Black" />
        <HStack style={styles.line}>
          <Text variant="mediumText11DotColor">{date && formatDate({ dateString: date })}</Text>
          <IconButton name="share" label={t('SHARE')} size={18} onPress={() => setIsSharing(true)} />
        </HStack>
        {videoId ? (
          <Box h={240}>
            <VideoPage videoId={videoId} />
          </Box>
        ) : (
          <Box style={styles.picture}>
            <Image source={pictureOfNews(image) || DEFAULT_PROFILE} contentFit="fill" style={{ flex: 1 }} />
            <Box style={[StyleSheet.absoluteFill, gradient('#00000000', '#00000080', 'bottom')]} />
          </Box>
        )}
        <HtmlText text={text} variant="regularText12Black" style={styles.text} showPictures />
      </ScrollView>
      <AdBanner adUnitId={articleAdUnitId.id} />
      <ShareSheet isOpen={isSharing} onClose={() => setIsSharing(false)} title={readableTitle} link={link} />
    </Box>
  )
}

/**
 * The picture's box needs its fixed height because the image inside only fills what it is given.
 * Hiding the overflow cuts both image and gradient to the rounded corners.
 */
const styles = StyleSheet.create({
  page: { gap: 12, padding: 13 },
  line: { alignItems: 'center', justifyContent: 'space-between' },
  picture: { height: 266, borderRadius: 10, overflow: 'hidden' },
  text: { fontSize: 14, lineHeight: 21 },
})
