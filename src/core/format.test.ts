/*
 * Checks the helpers for text, numbers, file names and addresses by their results, mostly at the
 * edges where a rule flips. Plain results share one table, while the field, video address and tag
 * checks have tables of their own.
 */
import { getClientId, getMatchType, getWicketTypes } from './cricketTables'
import { decodeEntities } from './decodeEntities'
import * as format from './format'
import { DEFAULT_PROFILE } from './settings'

// Each call runs while the table is built, so a helper that throws stops the whole file instead of
// failing its row. customRound(2.51) takes the ceiling of 2.01, hence 3; 2.5 gives the ceiling of
// 2.
test.each([
  [format.customRound(2.5), 2],
  [format.customRound(2.51), 3],
  [format.customRound(-2.5), -2],
  [format.safeToNumber('12'), 12],
  [format.safeToNumber('twelve'), 0],
  [format.getNameLetters('  tigers '), 'TI'],
  [format.getNameLetters('red  lions club'), 'RL'],
  [format.getFileExtension('score.card.pdf'), 'pdf'],
  [format.getFileExtension('scorecard'), undefined],
  [format.convertFileSize(1023), '1023 KB'],
  [format.convertFileSize(1536), '1.50 MB'],
  [format.convertFileSize(1048576), '1.00 GB'],
  [format.getProfileImageUrl('null'), DEFAULT_PROFILE],
  [format.getProfileImageUrl('@other.example/p.png'), DEFAULT_PROFILE],
  [format.decodeWindows1252('caf\u00e9 \u0096 \u0080'), 'café – €'],
  [format.decodeWindows1252('भारत – India’s'), 'भारत – India’s'],
  [decodeEntities('R&amp;B &#8211; O&#39;Neill&rsquo;s'), "R&B – O'Neill’s"],
  [decodeEntities(null), ''],
  [format.getParentSeriesIds([{ seriesID: 1 }, { seriesID: 2, parentSeriesId: 1 }]), [1]],
  [getMatchType('ql'), 'Qualifier'],
  [getMatchType('tour'), 'tour'],
  [getWicketTypes('mk'), ' Run Out (Mankad)'],
  [getWicketTypes(), ''],
])('%j is %j', (result, expected) => {
  expect(result).toEqual(expected)
})

// Half-typed texts such as "12." must pass, or nobody could type on to "12.3". "12.6" fits the
// pattern but fails, as 6 is not below the default of 6 balls.
test.each<[text: string, isNumber: boolean, isOvers: boolean]>([
  ['120', true, true],
  ['', true, true],
  ['12.3', false, true],
  ['12.', false, true],
  ['12.6', false, false],
  ['12.34', false, false],
  ['1..5', false, false],
  ['.5', false, false],
  ['-3', false, false],
  ['1,5', false, false],
  ['12 ', false, false],
  ['1e2', false, false],
])('a field takes "%s" as a number: %s, as overs: %s', (text, isNumber, isOvers) => {
  expect([format.isNumber(text), format.isOvers(text)]).toEqual([isNumber, isOvers])
})

test('overs of five balls', () => {
  // The arrow function keeps map's index from arriving as ballsPerOver.
  expect(['3.4', '3.5'].map((text) => format.isOvers(text, 5))).toEqual([true, false])
})

test('a client id is the match id followed by the time', () => {
  // With a match id the result must be a string, since toMatch takes nothing else; without one it
  // is a number.
  expect(getClientId({ matchId: 4521 })).toMatch(/^4521\d{13}$/)
  expect(typeof getClientId({})).toBe('number')
})

// An id ends at the first character that is no letter, digit, underscore or hyphen. A quote
// therefore cuts it short, while the dot in "live.m3u8" leaves the path without a match.
test.each([
  ['https://video.example/watch?t=3&v=abc_-1&x=2', 'abc_-1'],
  ['https://video.example/watch?v=first,https://video.example/watch?v=second', 'first'],
  ['https://short.example/abc_-1?si=x', 'abc_-1'],
  ['https://video.example/embed/abc_-1/', 'abc_-1'],
  ['https://video.example/watch?v=abc"onload="x', 'abc'],
  ['https://video.example/watch?v=null', null],
  ['https://video.example/', null],
  ['https://video.example', null],
  ['https://video.example/live.m3u8', null],
  [undefined, null],
])('the video of %s is %s', (address, id) => expect(format.getIdFromYoutubeUrl(address)).toBe(id))

test.each([
  ['<b>out</b>', true],
  ['a </p\n> b', true],
  ['1 < 2 > 0', false],
  [undefined, false],
])('whether there is a tag in "%s": %s', (text, expected) => expect(format.containsHtml(text)).toBe(expected))

test('a text full of open tags holds nobody up', () => {
  const start = performance.now()
  // In these 200,000 characters the search stops at the first "<a", and the rest is scanned once
  // for a ">".
  expect(format.containsHtml('<a'.repeat(100_000))).toBe(false)
  expect(performance.now() - start).toBeLessThan(1000)
})
