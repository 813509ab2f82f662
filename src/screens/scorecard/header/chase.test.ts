/*
 * Checks the line that `runsNeededText` writes for a chase, one table row per situation. A row
 * names what differs from an ordinary match and `textOf` fills in the rest; undefined stands for
 * no line at all.
 */
import type { MatchHeaders, MatchInfo } from '#/api/matches'

import { runsNeededText } from './chase'

interface Case {
  seriesType?: string
  players?: number
  first?: [runs: number, overs: string, wickets?: number]
  second?: [runs: number, overs: string, wickets?: number]
  headers?: MatchHeaders
}

/**
 * The ordinary match is 150 runs against a side of 11 with 20 overs to bat. `headers` is spread
 * last so that a row can override the other values.
 */
function textOf({ seriesType = 'One Day', players = 11, first = [150, '20.0'], second, headers }: Case) {
  const total = ([runs, overs, wickets = 0]: [number, string, number?]) => ({ runs, overs, wickets })
  const team = Array.from({ length: players }, (_, playerID) => ({ playerID }))
  const info: MatchInfo = { seriesType, team1Players: team, team2Players: team }
  const innings = { innings1Total: total(first), innings2Total: second && total(second) }
  return runsNeededText({ info, headers: { matchOvers: 20, isComplete: 0, ...innings, ...headers } })
}

// In the "100b" row 10.3 overs are 53 of 100 balls, which leaves 47. In the row with rain the
// target is 101 and `t2RevisedOvers` counts balls: 101 - 50 = 51 runs, and 90 - 60 = 30 balls, or
// 5.0 overs.
test.each<[string, Case, string | undefined]>([
  ['a chase', { second: [106, '8.0', 4] }, '45 runs in 12.0 overs 6 wkts'],
  ['a long list of players', { players: 14, second: [106, '8.0'] }, '45 runs in 12.0 overs 10 wkts'],
  ['balls of "100b"', { seriesType: '100b', second: [100, '10.3', 1] }, '51 runs in 47 balls 9 wkts'],
  [
    'a chase that rain has cut',
    { second: [50, '10.0'], headers: { isDls: true, t2Target: 101, t2RevisedOvers: 90 } },
    '51 runs in 5.0 overs 10 wkts',
  ],
  [
    'rain without a new target',
    { second: [50, '10.0'], headers: { isDls: true, t2Target: 0 } },
    '101 runs in 10.0 overs 10 wkts',
  ],
  ['pair cricket', { seriesType: 'PairCricket', players: 8, second: [106, '8.0', 9] }, '45 runs in 12.0 overs'],
  ['a side that is all out', { players: 8, second: [106, '18.3', 7] }, undefined],
  ['a tie, with a super over to come', { second: [150, '20.0'] }, undefined],
  ['the winning run', { second: [151, '19.2'] }, undefined],
  ['nobody chasing yet', {}, undefined],
  ['a "Test"', { seriesType: 'Test', second: [10, '2.0'] }, undefined],
  ['side one with a turn to come', { seriesType: '2X', first: [80, '10.0'], second: [10, '2.0'] }, undefined],
  ['side one out', { seriesType: '2X', first: [80, '10.0', 10], second: [10, '2.0'] }, '71 runs in 18.0 overs 10 wkts'],
])('the line of %s', (_, match, text) => expect(textOf(match)).toBe(text))
