import { getClientId, getMatchType, getWicketTypes } from './cricketTables'
import * as dates from './dates'
import * as format from './format'
import { DEFAULT_PROFILE } from './settings'

const at = (hour: number, minute: number, second = 0) => new Date(2024, 2, 5, hour, minute, second)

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
  [format.decodeWindows1252('caf\u00e9 \u0096 \u0080'), 'café – €'],
  [format.getIdFromYoutubeUrl('https://video.example/watch?t=3&v=abc_-1&x=2'), 'abc_-1'],
  [dates.formatDate({ dateString: '03/05/2024' }), 'Mar 05, 2024'],
  [dates.formatTime('9:05 pm'), '9:05 pm'],
  [dates.formatTime('2024-03-05T21:05:00Z'), '9:05 PM'],
  [dates.formatTimeTo12Hour('12:30 AM'), '12:30 AM'],
  [dates.formatTimeTo12Hour('7 PM'), '07:00 PM'],
  [dates.formatTimeTo12Hour('19:00'), '07:00 PM'],
  [dates.formatTimeTo12Hour('TBD'), ''],
  [dates.roundUpToNextQuarter(at(10, 46, 30)), at(11, 0).toISOString()],
  [dates.roundUpToNextQuarter(at(10, 15, 30)), at(10, 15).toISOString()],
  [format.getParentSeriesIds([{ seriesID: 1 }, { seriesID: 2, parentSeriesId: 1 }]), [1]],
  [getMatchType('ql'), 'Qualifier'],
  [getMatchType('tour'), 'tour'],
  [getWicketTypes('mk'), ' Run Out (Mankad)'],
  [getWicketTypes(), ''],
])('%j is %j', (result, expected) => {
  expect(result).toEqual(expected)
})

test('a client id is the match id followed by the time', () => {
  expect(getClientId({ matchId: 4521 })).toMatch(/^4521\d{13}$/)
  expect(typeof getClientId({})).toBe('number')
})
