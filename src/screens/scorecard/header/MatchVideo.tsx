import type { SelectedMatch } from '#/api/matches'
import { getIdFromYoutubeUrl } from '#/core/format'
import { Box } from '#/ui/kit/Box'
import { VideoPage } from '#/ui/media/VideoPage'

/** The stream of a match, in the place of its card. */
export function MatchVideo({ match }: { match: SelectedMatch }) {
  const videoId = getIdFromYoutubeUrl(match.live_streaming_link)
  return <Box h={238}>{!!videoId && <VideoPage videoId={videoId} />}</Box>
}
