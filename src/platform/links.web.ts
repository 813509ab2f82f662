/** The address of the page is read where the screens begin. */
export const linkOfStart = async () => undefined

const isForBrowser = (url: string) => /^(https?|mailto|tel):/.test(url)

/** A link opens as a page of its own, so that the app stays where it is. Other apps can't be opened from a browser. */
export async function openInSystem(url: string) {
  if (!isForBrowser(url)) throw new Error(`A browser doesn't open ${url}`)
  window.open(url, '_blank', 'noopener')
}

export const canOpenLink = async (url: string) => isForBrowser(url)

export async function shareText(message: string, title?: string) {
  if (navigator.share) await navigator.share({ text: message, title })
  else await navigator.clipboard.writeText(message)
}

export const setClipboard = (text: string) => navigator.clipboard.writeText(text)
