import { readHtml } from '#/ui/controls/texts/htmlBlocks'

/** HTML as a plain text, without lines of its own. */
const plainText = (html: string) =>
  readHtml(html)
    .map(({ runs }) => runs.map(({ text }) => text).join(''))
    .join(' ')
    .replaceAll('\n', ' ')

/** The beginning of a post, in so many letters. What isn't all of it ends with dots. */
export function previewOf(html = '', mostLetters: number) {
  const text = plainText(html)
  if (text.length <= mostLetters) return { text, isCut: false }
  const beginning = text.slice(0, mostLetters)
  const end = beginning.lastIndexOf(' ')
  // Without a blank to end at, a sign that takes two places may be cut in two.
  const whole = end > 0 ? beginning.slice(0, end) : beginning.replace(/[\uD800-\uDBFF]$/, '')
  return { text: `${whole}...`, isCut: true }
}
