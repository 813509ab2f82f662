import { Parser } from 'htmlparser2'

import { decodeEntities } from '#/core/decodeEntities'
import { containsHtml, isWebAddress } from '#/core/format'

/** A stretch of text that looks the same throughout. */
export interface HtmlRun {
  text: string
  isBold?: boolean
  isItalic?: boolean
  isUnderlined?: boolean
  isStruck?: boolean
  link?: string
}

/** A blank line has no runs. */
interface HtmlBlock {
  runs: HtmlRun[]
  isTitle?: boolean
  isQuote?: boolean
  /** The sign before an entry of a list, and how deep in lists it stands. */
  marker?: string
  depth?: number
  /** The address of a picture, which stands alone. */
  picture?: string
}

/** What holds for everything inside a tag. */
interface Surroundings extends Omit<HtmlRun, 'text'> {
  isLeftOut?: boolean
  isTitle?: boolean
  isQuote?: boolean
  depth?: number
  list?: { isOrdered: boolean; entries: number }
}

const words = (text: string) => new Set(text.split(' '))
const leftOut = words('script style title head template iframe object noscript svg textarea select')
const blockTags = words(
  'p div ul ol li h1 h2 h3 h4 h5 h6 blockquote pre table tr hr section article header footer figure figcaption center dl dt dd',
)

const inside = (outer: Surroundings, name: string, { href }: Record<string, string>): Surroundings => ({
  ...outer,
  ...(leftOut.has(name) && { isLeftOut: true }),
  ...(/^(b|strong|th|h\d)$/.test(name) && { isBold: true }),
  ...(/^(i|em)$/.test(name) && { isItalic: true }),
  ...(name === 'u' && { isUnderlined: true }),
  ...(/^(s|strike|del)$/.test(name) && { isStruck: true }),
  ...(name === 'blockquote' && { isQuote: true }),
  ...(/^h[123]$/.test(name) && { isTitle: true }),
  ...(/^[uo]l$/.test(name) && { depth: (outer.depth ?? 0) + 1, list: { isOrdered: name === 'ol', entries: 0 } }),
  ...(name === 'a' && isWebAddress(href) && { link: href!.trim() }),
})

/**
 * Reads HTML that others wrote as texts to draw. Only the looks that are known here come through: no scripts, no
 * styles, and no links or pictures but those of the web.
 */
export function readHtml(html: string, { withPictures = false } = {}): HtmlBlock[] {
  if (!containsHtml(html)) return html.trim() ? [{ runs: [{ text: decodeEntities(html).trim() }] }] : []

  const blocks: HtmlBlock[] = []
  const tags: Surroundings[] = [{}]
  let block: HtmlBlock = { runs: [] }
  /** Where the last text stood: what follows there goes on with it. */
  let lastTag: Surroundings | undefined

  const endBlock = () => {
    while (block.runs.length) {
      const last = block.runs.at(-1)!
      last.text = last.text.trimEnd()
      if (last.text) break
      block.runs.pop()
    }
    if (block.runs.length) blocks.push(block)
    block = { runs: [] }
  }
  const write = (text: string) => {
    const tag = tags.at(-1)!
    const { isLeftOut, isTitle, isQuote, depth, list, ...look } = tag
    if (isLeftOut || !text) return
    if (!block.runs.length) Object.assign(block, isTitle && { isTitle }, isQuote && { isQuote }, depth && { depth })
    if (block.runs.length && tag === lastTag) block.runs.at(-1)!.text += text
    else block.runs.push({ text, ...look })
    lastTag = tag
  }

  const parser = new Parser({
    onopentag(name, attributes) {
      const outer = tags.at(-1)!
      if (blockTags.has(name)) {
        // The sign of a list's entry goes to the first text in it, also when that is a paragraph.
        const { marker } = block.runs.length ? {} : block
        endBlock()
        if (marker) block.marker = marker
      }
      if (name === 'li') block.marker = outer.list?.isOrdered ? `${++outer.list.entries}.` : '•'
      if (name === 'br') {
        if (block.runs.length) write('\n')
        else if (blocks.length && !outer.isLeftOut) blocks.push({ runs: [] })
      }
      if (name === 'td' || name === 'th') this.ontext!(' ')
      if (name === 'img' && withPictures && !outer.isLeftOut && isWebAddress(attributes.src)) {
        endBlock()
        blocks.push({ runs: [], picture: attributes.src!.trim() })
      }
      tags.push(inside(outer, name, attributes))
    },
    ontext(text) {
      const isAtStart = [undefined, ' ', '\n'].includes(block.runs.at(-1)?.text.at(-1))
      write(text.replace(/[ \t\r\n\f]+/g, ' ').replace(isAtStart ? /^ / : '', ''))
    },
    onclosetag(name) {
      tags.pop()
      if (blockTags.has(name)) endBlock()
    },
  })
  parser.end(html)
  endBlock()
  return blocks.slice(0, blocks.findLastIndex(({ runs, picture }) => runs.length || picture) + 1)
}
