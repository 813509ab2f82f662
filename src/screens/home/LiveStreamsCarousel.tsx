/*
 * Shows matches as pages to be swiped, under a header whose press opens the screen with the
 * streams. The header is drawn even for an empty list, so the caller has to leave out the whole
 * section then.
 */
import type { LiveStreamMatch } from '#/api/streams'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { LiveStreamCard, streamCardHeight } from '#/screens/shared/LiveStreamCard'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { Box } from '#/ui/kit/Box'
import { PagedCarousel } from '#/ui/media/PagedCarousel'

/** The latest matches with a video, and the way to all of them. */
export function LiveStreamsCarousel({ streams }: { streams: LiveStreamMatch[] }) {
  const { t } = useTranslation()
  // The side room of 13 lies within each page and not around the carousel.
  return (
    <>
      <LiveScoringSectionHeaderComponent title={t('LIVE_STREAMS')} onPress={() => openScreen('LiveStreamsScreen')} />
      <PagedCarousel
        data={streams}
        height={streamCardHeight + 10}
        renderItem={({ item }) => (
          <Box px={13}>
            <LiveStreamCard stream={item} />
          </Box>
        )}
      />
    </>
  )
}
