/**
 * What HTML consists of, as far as hashtags go: tags and character references, web addresses up to the next blank, whole
 * words, and hashtags.
 */
const parts =
  /<[^>]*>|&#?\w+;|(?:\w+:\/\/|www\.|\p{L}[\p{L}\p{M}\p{N}_-]*[./]\p{L})(?:(?!&nbsp;)[^\s<])*|#?[\p{L}\p{M}\p{N}_]+/gu

/** Takes the hashtags out of a text, each of them once. Those in web addresses and in the HTML itself are none. */
export function extractHashtagsAndCleanHTML(html: string) {
  const hashTags = new Set<string>()
  const cleanedHTML = html
    .replace(parts, (part) => {
      if (!part.startsWith('#')) return part
      hashTags.add(part)
      return ''
    })
    .replace(/\s{2,}/g, ' ')
    .trim()
  return { hashTags: [...hashTags], cleanedHTML }
}

/** Writes them back behind the text, where its author can change them. */
export const appendHashtagsToHTML = (content = '', hashTags: string[] = []) =>
  hashTags.length ? `${content} ${hashTags.join(' ')}`.trim() : content
