/*
 * Checks the filtering, the strike rates and the choice of players behind the ball reports. Two
 * helpers build one small feed, whose balls go through chosenBalls and pitchedBalls into
 * strikeRates, so a run or cell changed in the feed changes the expected figures too. The lists of
 * batters and bowlers are tested on squads of their own.
 */
import {
  chosenBalls,
  everybody,
  kindOfShot,
  pitchedBalls,
  playersOf,
  strikeRates,
  type ReportBall,
} from './reportBalls'

/**
 * The cell goes in as the second part between dashes. With null that part is the text "null",
 * which stands for a ball that has a pitch map but no length. The striker is a number and the
 * bowler a text, so that ids of both forms are compared.
 */
const pitched = (cell: number | null, runs: number | string, striker = 1): ReportBall => ({
  pitchMap: `5-${cell}-150.00;340.00-148.00;160.00`,
  runs,
  striker,
  bowler: '9',
})
const innings = (...balls: ReportBall[]) => ({
  oversMap: {
    0: { overNum: 0, balls: balls.map((ball) => ({ ...ball, over: 0, ball: 1, ballType: 'Good Ball' as const })) },
  },
})
const feed = {
  innings1Balls: innings(pitched(8, 4), pitched(7, '2', 2), pitched(9, 0), pitched(9, 0), pitched(null, 1)),
  innings2Balls: innings(pitched(8, 2, 9), pitched(8, 0, 9), pitched(8, 0, 9), pitched(8, 0, 9)),
}
const team = (id: string, batter = everybody) => ({ team: { id, value: id }, batter, bowler: everybody })

// Cells 7, 8 and 9 count as good. Team 1 has 4 + 2 + 0 + 0 = 6 runs off 4 such balls, so 150.00;
// team 2 has 2 off 4, so 50.00; together that is 8 off 8. The one ball without a cell is in the
// first innings, so team 2 has no entry for undefined.
test.each([
  ['both', '100.00', '100.00'],
  ['1', '150.00', '100.00'],
  ['2', '50.00', undefined],
])('the strike rates of team "%s"', (id, good, unpitched) => {
  const rates = strikeRates(pitchedBalls(chosenBalls(feed, team(id))))
  expect(rates.get('Good')).toBe(good)
  expect(rates.get(undefined)).toBe(unpitched)
  expect(rates.has('Short')).toBe(false)
})

test('a player’s balls are found by his id, as number and as text', () => {
  expect(chosenBalls(feed, team('1', { id: '2', value: 'Ben' }))).toHaveLength(1)
  expect(chosenBalls(feed, { ...team('1'), bowler: { id: 9, value: 'Eli' } })).toHaveLength(5)
  expect(chosenBalls(undefined, team('both'))).toEqual([])
})

test.each([
  [0, 'Dot'],
  ['4', 'Boundary'],
  [6, 'Boundary'],
  [3, 'Runs'],
  [5, 'Runs'],
])('a ball for %s is of the kind "%s"', (runs, kind) => expect(kindOfShot({ runs })).toBe(kind))

const squads = {
  teamOneName: 'Lions &amp; Co',
  teamTwoName: 'Tigers',
  team1Players: [{ playerID: 1, playerName: 'Ann' }],
  team2Players: [{ playerID: 2, playerName: 'Eli' }],
}
// A name that fits just one side decides, whatever the id says: "Tigers" with id 1 gives the
// second squad. If it fits neither side or both, the id decides.
test.each([
  ['the side that bats first stands second in the fixture', '1', 'Tigers', squads, 'Eli'],
  ['its name is written in another way', '2', 'Lions & Co', squads, 'Ann'],
  ['no names are known yet', '1', '', squads, 'Ann'],
  ['both have one name', '2', 'Tigers', { ...squads, teamOneName: 'Tigers' }, 'Eli'],
])('the batters are those of the chosen team when %s', (_, id, value, info, name) => {
  const { batters, bowlers } = playersOf(info, { id, value })
  expect(batters.map((player) => player.value)).toEqual(['All', name])
  expect(bowlers.map((player) => player.value)).toEqual(['All', name === 'Ann' ? 'Eli' : 'Ann'])
})
