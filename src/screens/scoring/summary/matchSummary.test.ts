import { summaryPayload, summaryRules, transformMatchData, type MatchSummaryDetails } from './matchSummary'

const match: MatchSummaryDetails = { t1Id: 501, t1Name: 'Lions', t2Id: 502, t2Name: 'Tigers' }
const innings = { runs: 110, wickets: 3, overs: '12.3' }

test.each([
  ['100b', 63],
  ['Twenty20', 75],
])('a result of %s goes back as it came', (seriesType, balls) => {
  const form = transformMatchData({
    ...match,
    tossWon: 502,
    battingFirst: 502,
    maxOvers: 20,
    innings1Total: innings,
    innings2Total: { runs: 90, wickets: 10, overs: 7 },
    isAbandoned: 1,
    abandonedType: 'SuperOver',
    winner: -1,
  })
  expect(summaryPayload(form, seriesType)).toMatchObject({
    tossWon: 502,
    battingFirst: 502,
    overs: 20,
    t1_1total: 110,
    t1_1wickets: 3,
    t1_1balls: balls,
    t2_1total: 90,
    t1_2balls: 0,
    isAbandoned: 1,
    abandoneType: 'superover',
    winner: -1,
  })
})

test('what nobody has entered goes as 0, and a winner needs the way he won', () => {
  const form = transformMatchData({ ...match, winner: 501 })
  expect(summaryPayload(form)).toMatchObject({ winner: 0, tossWon: 0, battingFirst: 0, overs: 0, t1_1total: 0 })
})

test.each([
  ['t1_1total', '12a', false],
  ['t1_1total', '', true],
  ['t1_1total', '-5', true],
  ['t1_1total', '-', false],
  ['t2_2wickets', '1.5', false],
  ['t1_1balls', '3.7', true],
  ['t1_1balls', '3.12', false],
  ['t1_1balls', '-3', false],
])('%s takes "%s": %s', (field, text, isTaken) => {
  const form = { ...transformMatchData(match), [field]: text }
  expect(summaryRules.isValidSync(form)).toBe(isTaken)
})
