import type { WebPageProps } from './WebPage'

/** The browser itself tells the page where it was opened from. */
export const WebPage = ({ address, title }: WebPageProps) => (
  <iframe src={address} title={title} allowFullScreen style={{ flex: 1, border: 0 }} />
)
