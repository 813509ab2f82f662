/*
 * Pins down how hashtags are taken out of a post's HTML and put back. The two functions have to
 * undo each other, since a post is split for editing and joined again later.
 */
import { appendHashtagsToHTML, extractHashtagsAndCleanHTML } from './hashTags'

// Each row gives the HTML, the tags in order of appearance and the text left over. A repeated tag
// is listed once, but #Win and #win count as two. A # within an address, a style or an entity such
// as &#39; is no tag.
test.each([
  ['Great win #Club #final #Club today', ['#Club', '#final'], 'Great win today'],
  ['<p>Great #Jyväskylä day, #Win and #win</p>', ['#Jyväskylä', '#Win', '#win'], '<p>Great day, and </p>'],
  ['आज #मैच_जीत है', ['#मैच_जीत'], 'आज है'],
  ['#a#b,#c/#d 24/7#e', ['#a', '#b', '#c', '#d', '#e'], ',/ 24/7'],
  ['No. # 1 or # at all \t  here\u00a0 ', [], 'No. # 1 or # at all here'],
  [
    'site/page#results https://x.example/#top www.x.example#top',
    [],
    'site/page#results https://x.example/#top www.x.example#top',
  ],
  ['See x.example/a&nbsp;#final', ['#final'], 'See x.example/a&nbsp;'],
  [
    '<a href="https://x.example/#top" style="color:#fff">It&#39;s &amp;#on</a>',
    ['#on'],
    '<a href="https://x.example/#top" style="color:#fff">It&#39;s &amp;</a>',
  ],
])('%s', (html, hashTags, cleanedHTML) => expect(extractHashtagsAndCleanHTML(html)).toEqual({ hashTags, cleanedHTML }))

// Tags are appended after a blank each, and those blanks must vanish again with the tags. Without
// tags the text is unchanged, and without arguments the result is empty.
test('a post that is edited and not changed stays as it was', () => {
  const written = appendHashtagsToHTML('<p>Nice</p>', ['#a', '#b'])
  expect(written).toBe('<p>Nice</p> #a #b')
  expect(extractHashtagsAndCleanHTML(written)).toEqual({ hashTags: ['#a', '#b'], cleanedHTML: '<p>Nice</p>' })
  expect([appendHashtagsToHTML('Nice', []), appendHashtagsToHTML()]).toEqual(['Nice', ''])
})

// Guards against a pattern that backtracks over long words: 200,000 letters before the tag would
// then run into the test's time limit.
test('a long text without blanks takes no time', () => {
  const text = 'a'.repeat(200_000)
  expect(extractHashtagsAndCleanHTML(`${text}#x`)).toEqual({ hashTags: ['#x'], cleanedHTML: text })
})
