/** A link opens as a page of its own, so that the app stays where it is. */
export async function openLink(url: string) {
  window.open(url, '_blank', 'noopener')
}

/** A browser opens web addresses; whether an app answers to its own scheme it doesn't tell. */
export const canOpenLink = async (url: string) => /^(https?|mailto|tel):/.test(url)

export async function shareText(message: string, title?: string) {
  if (navigator.share) await navigator.share({ text: message, title })
  else await navigator.clipboard.writeText(message)
}

export const setClipboard = (text: string) => navigator.clipboard.writeText(text)
