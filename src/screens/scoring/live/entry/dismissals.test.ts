import type { OutType } from '#/core/cricketTables'
import { continueScoringInitialValues } from '#/scoring/engine'

import { dismissalEntry, likelyDetails, noDetails, type Details } from './dismissals'

/** Two batters of one name against a side whose players follow its batting order. */
const match = {
  ...continueScoringInitialValues,
  striker: { ...continueScoringInitialValues.striker, id: 11, name: 'Jo Lee' },
  nonStriker: { ...continueScoringInitialValues.nonStriker, id: 12, name: 'Jo Lee' },
  bowler: { ...continueScoringInitialValues.bowler, id: 21, name: 'Al' },
  battingTeamPlayers: { 11: 'Jo Lee', 12: 'Jo Lee', 13: 'Kit' },
  bowlingTeamPlayers: { 21: 'Al', 22: 'Bo', 23: 'Cy' },
  liveMatchDetails: { ...continueScoringInitialValues.liveMatchDetails, team1WicketKeeper: 23, team2WicketKeeper: 13 },
}

/** Opens the card of a dismissal, changes what the scorer changes there and saves. */
const save = (outMethod: OutType, changes: Partial<Details> = {}) =>
  dismissalEntry(outMethod, { ...noDetails, ...likelyDetails(outMethod, match), ...changes }, match)

const substitute = { id: 'Substitute', value: 'Substitute' }

// In a super over the side that bats second in the match may bat first.
test.each(['ctw', 'st'] as const)('%s: the keeper is the one who is in the field', (outMethod) =>
  expect(save(outMethod)).toMatchObject({ outPerson: 11, wicketTaker1: 21, wicketTaker2: 23 }),
)

test.each<[batter: number, outMethod: OutType]>([
  [11, 'ro'],
  [12, 'ro'],
  [12, 'obf'],
])('batter %d of two with one name is out: %s', (batter, outMethod) =>
  expect(save(outMethod, { batter })).toMatchObject({ outPerson: batter }),
)

test.each<[outMethod: OutType, changes: Partial<Details>, takers: [number, number], isNamed: boolean]>([
  ['ro', {}, [21, 0], false],
  ['ro', { fielder2: substitute }, [21, -1], true],
  ['ro', { fielder1: substitute, fielder2: { id: '22', value: 'Bo' } }, [-1, 22], true],
  ['ct', { fielder1: substitute }, [21, -1], true],
  // The substitute was chosen for a run out, before the scorer turned to another card.
  ['ct', { fielder2: substitute }, [21, 21], false],
  ['obf', { fielder2: substitute }, [21, 0], false],
])('only a substitute who took part is named: %s with %j', (outMethod, changes, takers, isNamed) => {
  const entry = save(outMethod, { ...changes, substituteName: 'Pat' })
  expect([entry.wicketTaker1, entry.wicketTaker2]).toEqual(takers)
  expect(entry.substituteName).toBe(isNamed ? 'Pat' : undefined)
})

test('a tick for a wide counts only where it is asked', () => {
  expect(save('ht', { isWide: true })).toMatchObject({ ballType: 'Wide', runs: 1 })
  expect(save('ct', { isWide: true })).toMatchObject({ ballType: 'Good Ball', runs: 0 })
})
