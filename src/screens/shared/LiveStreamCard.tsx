/*
 * Draws a streamed match as a picture with its texts over it and a badge for live or completed.
 * The picture is the video's thumbnail, found from the id in the streaming link, and gives way to
 * a logo when there is no id or the thumbnail fails to load. A press passes the match on to the
 * score card screen with showVideo on and showReload off.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import type { LiveStreamMatch } from '#/api/streams'
import { getIdFromYoutubeUrl } from '#/core/format'
import { ORVELLO_LOGO_URL } from '#/core/settings'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, Pressable } from '#/ui/kit/Box'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'
import { gradient } from '#/ui/theme/gradient'
import { newDesignColors } from '#/ui/theme/palettes'

import { matchCentreParams } from './matchCentre'

/**
 * The card's children are all placed absolutely and give it no height, so it would collapse
 * without this fixed one.
 */
export const streamCardHeight = 170

/** A streamed match with a picture of its video. A press opens the match centre, where the video runs. */
export function LiveStreamCard({ stream }: { stream: LiveStreamMatch }) {
  const { t } = useTranslation()
  const { clubName = '', teamOneName = '', teamTwoName = '', city, state, country, iscomplete } = stream
  const videoId = getIdFromYoutubeUrl(stream.live_streaming_link)
  // Holds the id that failed and not a plain flag, so when the card is given another stream the
  // new video's picture is still tried.
  const [brokenId, setBrokenId] = useState<string>()
  const picture =
    videoId && videoId !== brokenId ? `https://img.youtube.com/vi/${videoId}/maxresdefault.jpg` : ORVELLO_LOGO_URL
  // Blank parts leave no stray commas: Austin, no state and USA give 'Austin, USA'.
  const place = [city, state, country].filter(Boolean).join(', ')
  const isOver = iscomplete === 1
  return (
    <Pressable
      onPress={() =>
        openScreen('ScoreCardScreen', {
          ...matchCentreParams({ ...stream, isComplete: iscomplete }),
          showReload: false,
          showVideo: true,
        })
      }
      style={styles.card}
    >
      <Image
        source={picture}
        onError={() => setBrokenId(videoId ?? undefined)}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
      />
      <Box style={[StyleSheet.absoluteFill, gradient('#00000000', '#000000', 'bottom')]} />
      <Box style={styles.texts}>
        <HtmlEntitiesText text={clubName} variant="boldText16White" isTruncated />
        <HtmlEntitiesText text={`${teamOneName} vs ${teamTwoName}`} variant="mediumText12White" numberOfLines={2} />
        {!!place && <HtmlEntitiesText text={place} variant="regularText10White" isTruncated />}
      </Box>
      <Box bg={isOver ? newDesignColors.liveGreen : newDesignColors.liveRed} style={styles.badge}>
        <Text variant="semiBoldText10White">{`• ${t(isOver ? 'COMPLETED' : 'LIVE')}`}</Text>
      </Box>
    </Pressable>
  )
}

/**
 * Shared so that the badge's inner corner is as round as the card's; its outer corner is cut by
 * the card's hidden overflow.
 */
const radius = 15
const styles = StyleSheet.create({
  card: { height: streamCardHeight, borderRadius: radius, overflow: 'hidden', backgroundColor: newDesignColors.white },
  texts: { position: 'absolute', left: 10, right: 10, bottom: 10, gap: 2 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderBottomLeftRadius: radius,
  },
})
