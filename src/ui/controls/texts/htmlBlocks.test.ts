/*
 * Writes the blocks of `readHtml` as short strings, so that a whole result can be compared at a
 * glance. Parts of a block are joined by "|"; "*", "/", "_" and "~" stand for bold, italic,
 * underlined and struck, and ">" is repeated for each list level, so ">>•|Inner" is a bullet two
 * levels deep.
 */
import { readHtml } from './htmlBlocks'

/** The texts of each block, with a sign before those that look different. */
const shown = (html: string, withPictures = false) =>
  readHtml(html, { withPictures }).map(({ runs, marker, depth, isTitle, isQuote, picture }) =>
    [
      picture && `[${picture}]`,
      isTitle && '#',
      isQuote && '"',
      marker && `${'>'.repeat(depth ?? 0)}${marker}`,
      ...runs.map(
        ({ text, isBold, isItalic, isUnderlined, isStruck, link }) =>
          `${isBold ? '*' : ''}${isItalic ? '/' : ''}${isUnderlined ? '_' : ''}${isStruck ? '~' : ''}${link ? `<${link}>` : ''}${text}`,
      ),
    ]
      .filter(Boolean)
      .join('|'),
  )

// Some rules are easy to break here. An empty paragraph vanishes, but one with a line break leaves
// a blank line, except at the beginning and the end. An empty list item isn't shown yet still
// counts, so "Four" gets 4. A link to a script keeps its text and loses its address, even with a
// line break inside the scheme.
test.each([
  ['commentary', 'Edged &amp; <b>taken</b>.</br>What a <em>catch</em>!<br/>', ['Edged & |*taken|.\nWhat a |/catch|!']],
  ['a plain text', 'First line\nSecond &lt;b&gt; 1 < 2', ['First line\nSecond <b> 1 < 2']],
  ['paragraphs', '<p>One\n  two</p>\n<p>&nbsp;</p><p></p><p>Three</p> four', ['One two', 'Three', 'four']],
  ['looks within looks', '<h2>A <u>new</u></h2><strong>b<i>c</i></strong>', ['#|*A |*_new', '*b|*/c']],
  ['what was struck out', '<p><strike>Sunday</strike> <s>Sat</s>Monday</p>', ['~Sunday| |~Sat|Monday']],
  ['a quote', 'He:<blockquote>Not <b>out</b><p>Never</p></blockquote>She', ['He:', '"|Not |*out', '"|Never', 'She']],
  ['blank lines', '<p><br></p><p>One</p><p><br></p><p>Two</p><p><br></p>', ['One', '', 'Two']],
  [
    'lists',
    '<ol><li>One</li><li><p>Two</p><ul><li>Inner</li></ul></li><li></li><li>Four</li></ol>End',
    ['>1.|One', '>2.|Two', '>>•|Inner', '>4.|Four', 'End'],
  ],
  ['cells', '<table><tr><td>Lions</td><td>145</td></tr><tr><td>Tigers</td></tr></table>', ['Lions| |145', 'Tigers']],
  ['tags that were left open', '<p><b>All <i>of it', ['*All |*/of it']],
  [
    'what could run',
    '<style>p{}</style><script>alert("1 < 2")</script>a<img src=x onerror=alert(1)><svg><a>b</a></svg><iframe src="https://x.example">c</iframe>d',
    ['ad'],
  ],
  [
    'links',
    '<a href="https://x.example/?a=1&amp;b=2">web</a> <a href="javascript:alert(1)">not</a> <a href=" java\nscript:x">nor</a>',
    ['<https://x.example/?a=1&b=2>web| |not| |nor'],
  ],
  ['nothing', ' <p> </p> ', []],
])('%s', (_, html, blocks) => expect(shown(html)).toEqual(blocks))

test('pictures come only where they are asked for, and only from the web', () => {
  const html =
    'Before<img src="https://x.example/a.png">after<img src="file:///etc/passwd"><img src="data:text/html,x">'
  // Without pictures the text on both sides runs together; with them the picture splits it into
  // two blocks, and the `file:` and `data:` sources leave nothing behind.
  expect(shown(html)).toEqual(['Beforeafter'])
  expect(shown(html, true)).toEqual(['Before', '[https://x.example/a.png]', 'after'])
})
