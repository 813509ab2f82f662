import { openLink } from '#/core/deviceActions'
import { isWebAddress } from '#/core/format'
import { WEB_APP_URL } from '#/core/settings'

import { openScreen } from '#/navigation/navigate'

/**
 * Opens a web page inside the app. Others write links: only those to the web are followed. Phones let no app load what
 * isn't encrypted, such as many a small sponsor's page, so that opens in the browser; the local service is the exception.
 */
export function openWebPage(link: string, title?: string) {
  if (/^\s*http:/i.test(link) && !link.startsWith(WEB_APP_URL)) void openLink(link)
  else if (isWebAddress(link)) openScreen('WebViewScreen', { link, title })
}
