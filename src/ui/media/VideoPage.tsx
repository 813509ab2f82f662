import { WEB_APP_URL } from '#/core/settings'
import { WebPage } from '#/platform/WebPage'

/** Plays a video of the web in the box that it fills. */
export const VideoPage = ({ videoId }: { videoId: string }) => (
  <WebPage address={`https://www.youtube.com/embed/${videoId}`} title="Video" referrer={WEB_APP_URL} />
)
