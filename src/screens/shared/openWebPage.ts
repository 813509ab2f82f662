import { isWebAddress } from '#/core/format'

import { openScreen } from '#/navigation/navigate'

/** Opens a web page inside the app. Others write links: only those to the web are followed. */
export function openWebPage(link: string, title?: string) {
  if (isWebAddress(link)) openScreen('WebViewScreen', { link, title })
}
