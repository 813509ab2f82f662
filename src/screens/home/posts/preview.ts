import { readHtml } from '#/ui/controls/texts/htmlBlocks'

const mostLines = 4

/** The beginning of a post as a plain text, in a few lines of so many letters. One that fits into them needs none. */
export function previewOf(html: string, lettersPerLine: number) {
  const lines = readHtml(html).flatMap(({ runs }) =>
    runs
      .filter(({ isStruck }) => !isStruck)
      .map(({ text }) => text)
      .join('')
      .split('\n'),
  )
  const height = lines.reduce((sum, line) => sum + Math.max(1, Math.ceil(line.length / lettersPerLine)), 0)
  if (height <= mostLines) return undefined

  const text = lines.filter(Boolean).join(' ')
  const beginning = text.slice(0, mostLines * lettersPerLine)
  if (beginning === text) return text
  const end = beginning.lastIndexOf(' ')
  // Without a blank to end at, a sign that takes two places may be cut in two.
  const whole = end > 0 ? beginning.slice(0, end) : beginning.replace(/[\uD800-\uDBFF]$/, '')
  return `${whole}...`
}
