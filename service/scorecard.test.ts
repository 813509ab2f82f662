/*
 * Scores matches with the app's own engine and runs the result through the service's feed, card
 * and charts. keptMatch turns the state of the scoring session into a match of the service, and
 * two functions bring the scorer's view and the follower's view into one shape to be compared. The
 * random test compares them during play and checks the totals at the end; the last test plays one
 * fixed case of short overs.
 */
import fc from 'fast-check'

import type { FeedInningsKey } from '#/api/scorecards'
import { allBalls, type InningsNumber } from '#/scoring/engine'
import { ballsOfOver } from '#/scoring/engine/arithmetic/overs'
import { storeBluetoothActions } from '#/scoring/engine/options'
import { latestRecord } from '#/scoring/engine/recompute/place'
import {
  bowl,
  bowling,
  deletePastBall,
  deliveries,
  match,
  newMatch,
  open,
  play,
  session,
} from '#/scoring/engine/testing/scorer'
import { inningsScore } from '#/screens/scoring/live/card/teamScores'
import { formats, randomScorer } from '#/screens/scoring/live/panel/testing/randomScorer'
import { openFirstInnings } from '#/screens/scoring/live/startingRuns'

import { chartDataSets } from './charts'
import { ballFeed } from './feed'
import { toBalls } from './figures'
import type { LiveMatch } from './liveMatches'
import { scoreCard } from './scorecard'

/**
 * Random matches in every format: whoever follows one reads what its scorer sees, and the card accounts for each run and
 * each wicket of its total.
 */

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
// Waiting ends at once, so the matches play without real pauses; the rest of the module stays
// real.
jest.mock('#/core/format', () => ({ ...jest.requireActual('#/core/format'), threadSleep: () => Promise.resolve() }))

/** The match that was scored, as the service keeps it. */
function keptMatch(): LiveMatch {
  const { liveMatchDetails: details, ballsData } = match()
  const side = (teamId: number, name: string, players = {}) => ({
    ...{ teamId, name, players: Object.keys(players).map(Number) },
    ...{ wicketKeeper: 0, impactPlayerIn: 0, impactPlayerOut: 0 },
  })
  // The cast hides that there are just facts, sides and balls. If the tested code comes to read
  // another field of a match, it has to be added here.
  return {
    facts: details,
    sides: [
      side(details.teamOne, details.teamOneName, details.players1),
      side(details.teamTwo, details.teamTwoName, details.players2),
    ],
    balls: new Map(allBalls(ballsData).map((ball) => [String(ball.clientId), ball])),
  } as unknown as LiveMatch
}

/** The score of what is being played, and who plays. */
function whatTheScorerSees() {
  const { striker, nonStriker, bowler, currentInningsNumber } = match()
  const { runs, overs } = inningsScore(session(), currentInningsNumber)
  // An empty place at the crease has no id and drops out. Both views sort their batters, so who is
  // on strike isn't compared.
  const batters = [striker, nonStriker].flatMap(({ id, runs, balls }) => (id ? [`${id}: ${runs} (${balls})`] : []))
  return { runs, overs, batters: batters.sort(), bowler: bowler.id ? bowling(bowler) : undefined }
}

function whatFollowersRead() {
  const { currentInningsNumber, isSuperOverClicked, liveMatchDetails } = match()
  const { latestBatting, latestBowling, ...feed } = ballFeed(keptMatch())
  // This gives keys such as innings2Balls or superOverInnings3Balls. Before the feed has that
  // innings, runs are undefined and overs empty.
  const name = `${isSuperOverClicked ? 'superOverInnings' : 'innings'}${currentInningsNumber}Balls` as FeedInningsKey
  const { runs, overs = '' } = feed[name] ?? {}
  const ballsPerOver = ballsOfOver(match())
  const batters = Object.values(latestBatting ?? {}).flatMap((row) =>
    row ? [`${row.playerID}: ${row.runsScored} (${row.ballsFaced})`] : [],
  )
  const bowler = latestBowling?.bowler1
  // The overs are turned into balls, so that 2.3 overs of six are compared as 15.
  const bowled = bowler && [toBalls(bowler.overs!, ballsPerOver), bowler.maidens, bowler.runs, bowler.wickets]
  // In '100b' the scorer reads a number of balls and the feed gives overs of five, so 13.2 becomes
  // 67.
  return {
    runs,
    overs: liveMatchDetails.seriesType === '100b' ? toBalls(overs, 5) : overs,
    batters: batters.sort(),
    bowler: bowled && `${bowler.playerID}: ${bowled.join('-')}`,
  }
}

const sum = (values: (number | undefined)[]) => values.reduce<number>((total, value = 0) => total + value, 0)

test.each(formats)('%s', async (name, format) => {
  // With gen the values are drawn while the match goes on, as each move depends on the one before,
  // and a failing seed can still be replayed.
  const addsUp = fc.asyncProperty(fc.gen(), async (gen) => {
    const makeMove = randomScorer((...options) => gen(fc.constantFrom, ...options))
    await newMatch(format)
    await openFirstInnings(session())
    // The match ends when no move is left. Comparing after the moves, and not just at the end,
    // shows where the two views part.
    while (await makeMove()) {
      // Where the scorer has gone on, followers learn it from his next record.
      if (latestRecord(session())?.inningsNumber !== match().currentInningsNumber || session().journal.decided.begun)
        continue
      expect(whatFollowersRead()).toEqual(whatTheScorerSees())
    }
    const kept = keptMatch()
    const card = scoreCard(kept)
    for (const number of [1, 2, 3, 4] as InningsNumber[]) {
      const innings = card[`innings${number}`]
      if (!innings) continue
      const { total, wickets, batting = [], extras, fallOfWickets = [] } = innings
      // Runs off the bat and extras together have to make the total, so a run that is credited to
      // nobody fails here.
      expect(sum(batting.map(({ runsScored }) => runsScored)) + sum(Object.values(extras ?? {}))).toBe(total)
      // In a super over the scorer sees that alone.
      if (!match().isSuperOverClicked) expect(total).toBe(inningsScore(session(), number).runs)
      expect(fallOfWickets).toHaveLength(Number(wickets))
      // A batter without any text counts as out, so a missing text shows up as one wicket too
      // many.
      const out = batting.filter(({ outStringNoLink: how = '' }) => !['not out', 'DNB'].includes(how))
      // There batters stay in, and may be out several times.
      if (name !== 'pair cricket') expect(out).toHaveLength(Number(wickets))
    }
    const { team1Partnership, team2Partnership } = chartDataSets(kept).partnershipResponse!
    const shown = [team1Partnership, team2Partnership].map((pairs = []) => sum(pairs.map(({ total }) => total)))
    // Partnerships have to add up to the innings as well. An innings that wasn't played counts as
    // 0 on both sides.
    if (name !== 'pair cricket') expect(shown).toEqual([card.innings1?.total ?? 0, card.innings2?.total ?? 0])
  })
  // Five matches a format are played normally and 300 with SOAK set. endOnFailure stops at the
  // first failure without looking for a smaller one.
  await fc.assert(addsUp, { numRuns: process.env.SOAK ? 300 : 5, endOnFailure: true })
})

test('overs of four balls, one of which has lost a ball since', async () => {
  await newMatch()
  // The length of an over has to be set before play opens.
  storeBluetoothActions(session(), { ballsPerOver: 4 })
  await open()
  // Each round plays a full over of singles and then names the next bowler, so 202 is on for the
  // fourth over.
  for (const bowler of [202, 201, 202]) {
    await play('G1 G1 G1 G1')
    await bowl(bowler)
  }
  await play('G0 G0')
  // The third ball of the first over goes, which leaves 11 runs from 13 balls. That over still
  // counts as complete, so the innings stands at 3.2 overs of four, or 3.5, and 11 / 3.5 is the
  // 3.14 below.
  await deletePastBall(deliveries()[2]!)
  // The bowlers have 7 and 6 balls, which are 1.3 and 1.2 overs of four. Read at six balls an
  // over, these become the 9 and 8 expected below.
  expect(whatFollowersRead()).toEqual(whatTheScorerSees())
  // For the app these are 1.3 and 1.2 overs.
  expect(scoreCard(keptMatch()).innings1).toMatchObject({ runRate: '3.14', bowling: [{ balls: 9 }, { balls: 8 }] })
})
