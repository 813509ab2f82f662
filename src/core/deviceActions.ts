import { platform } from '#/platform/device'
import { canOpenLink, openInSystem, setClipboard, shareText } from '#/platform/links'

import { convertFileSize, isWebAddress } from './format'
import {
  IP_LOOKUP_TOKEN,
  IP_LOOKUP_URL,
  MAIN_APP_SCHEME,
  MAIN_APP_STORE_PAGE_ANDROID,
  MAIN_APP_STORE_PAGE_IOS,
} from './settings'

/** Opens the main app, which streams matches for the editions, or its store page where it isn't installed. */
export async function redirectToOrvelloApp() {
  try {
    await openInSystem(MAIN_APP_SCHEME)
  } catch (error) {
    console.warn('Error launching app:', error)
    await openInSystem(platform() === 'iOS' ? MAIN_APP_STORE_PAGE_IOS : MAIN_APP_STORE_PAGE_ANDROID)
  }
}

export async function handleShare({ title, link }: { title: string; link: string }) {
  try {
    console.log(await shareText(`${title}\n\nRead more at: ${link}`))
  } catch (error) {
    console.log(error)
  }
}

export function copyToClipboard(text: string) {
  void setClipboard(text)
}

/** Opens a page or a video of the web, in the browser or the app that handles it. Never fails. */
export async function openLink(url: string) {
  try {
    if (isWebAddress(url) && (await canOpenLink(url))) await openInSystem(url)
    else console.log(`Cannot open URL: ${url}`)
  } catch (error) {
    console.log('An error occurred while trying to open the URL:', error)
  }
}

/** The country that the caller's address belongs to, as a code such as "IN". */
export async function getCountry(): Promise<string> {
  try {
    const response = await fetch(`${IP_LOOKUP_URL}?token=${IP_LOOKUP_TOKEN}`)
    return ((await response.json()) as { country: string }).country
  } catch (error) {
    console.log(error)
    throw error
  }
}

/** The size of a remote file in words, asked for with a request for its beginning only. */
export async function getFileSize(url: string) {
  try {
    const { headers } = await fetch(url, { headers: { Range: 'bytes=0-1024' } })
    const bytes = headers.get('Content-Range')?.split('/')[1] ?? headers.get('Content-Length')
    return Number(bytes) ? convertFileSize(Math.round(Number(bytes) / 1024)) : 'Unknown size'
  } catch (error) {
    console.error('Error fetching file size:', error)
    return 'Error'
  }
}
