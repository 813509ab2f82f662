/*
 * Checks the score texts of each side and the list of innings played. The cases lay a few facts
 * over one Test match, whose current innings and follow-on flag decide which innings are over and
 * whose they are.
 */
import type { ScoreCardSummary } from '#/api/scorecards'

import { liveScores, playedInnings } from './scoreCardSummary'

/**
 * Side one stopped at 7 wickets and side two lost all 10, so only the first can have declared.
 * Overs of 0.0 mark second innings that haven't begun.
 */
const test1: ScoreCardSummary = {
  seriesType: 'Test',
  ...{ team1Score1: 250, team1Wickets1: 7, team1Overs1: '80.0', team1Overs2: '0.0' },
  ...{ team2Score1: 180, team2Wickets1: 10, team2Overs1: '60.1', team2Overs2: '0.0' },
}
const again = (team: 1 | 2, wickets: number) => ({
  [`team${team}Score2`]: 90,
  [`team${team}Wickets2`]: wickets,
  [`team${team}Overs2`]: '20.0',
})

// The "d" needs an innings that is over with wickets left: 90/4 in the third gets it once the
// current innings is 4. After a follow-on the third belongs to side two, and side one's 90/4 is
// the chase.
test.each<[string, ScoreCardSummary, 1 | 2, string[]]>([
  ['a declared first innings', { currentInnings: 2 }, 1, ['250/7  d']],
  ['a side that was all out', { currentInnings: 3 }, 2, ['180']],
  ['a first innings that goes on', { currentInnings: 1 }, 1, ['250/7']],
  ['the third innings while it lasts', { currentInnings: 3, ...again(1, 4) }, 1, ['250/7  d', '&  90/4']],
  ['the third innings once it is declared', { currentInnings: 4, ...again(1, 4) }, 1, ['250/7  d', '&  90/4  d']],
  ['the chase', { currentInnings: 4, isCompleted: 1, ...again(2, 4) }, 2, ['180', '&  90/4']],
  ['a follow-on that was declared', { currentInnings: 4, isFollowon: 1, ...again(2, 6) }, 2, ['180', '&  90/6  d']],
  ['the chase after it', { currentInnings: 4, isFollowon: 1, ...again(1, 4) }, 1, ['250/7  d', '&  90/4']],
])('the line of a side shows %s', (_, facts, team, scores) =>
  expect(liveScores({ ...test1, ...facts }, team)).toEqual(scores),
)

const ann = { batsmanName: 'Ann', runsScored: 1, ballsFaced: 1 }
const eli = { bowlerName: 'Eli', runsGiven: 1, overs: '1.0', wickets: 0 }

test('each innings stands with its batters and the other side’s bowlers, in the order of play', () => {
  const teams = (facts: ScoreCardSummary) => playedInnings({ ...test1, ...facts }).map(({ team }) => team)
  expect(teams({ ...again(1, 2), ...again(2, 2) })).toEqual([1, 2, 1, 2])
  expect(teams({ ...again(1, 2), ...again(2, 2), isFollowon: 1 })).toEqual([1, 2, 2, 1])
  // Side one hasn't batted again here, so no fourth innings is listed.
  expect(teams({ ...again(2, 2), isFollowon: 1 })).toEqual([1, 2, 2])
  // Outside a Test the fields have no innings number. Side two is listed with zeros before it
  // bats, and Eli stands under side one, whom he bowled to.
  expect(playedInnings({ team1Score: 9, team1Wickets: 10, team1TopBatsman: [ann], team2TopBowlers: [eli] })).toEqual([
    { team: 1, score: '9/10', overs: '(0.0)', batters: [ann], bowlers: [eli] },
    { team: 2, score: '0/0', overs: '(0.0)', batters: [], bowlers: [] },
  ])
})
