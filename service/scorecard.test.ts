import fc from 'fast-check'

import { allBalls, type InningsNumber } from '#/scoring/engine'
import { match, newMatch, session } from '#/scoring/engine/testing/scorer'
import { formats, randomScorer } from '#/screens/scoring/live/panel/testing/randomScorer'
import { openFirstInnings } from '#/screens/scoring/live/startingRuns'

import { chartDataSets } from './charts'
import type { LiveMatch } from './liveMatches'
import { scoreCard } from './scorecard'

/** Random matches in every format: the card accounts for each run and each wicket of its total. */

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/core/format', () => ({ ...jest.requireActual('#/core/format'), threadSleep: () => Promise.resolve() }))

/** The match that was scored, as the service keeps it. */
function keptMatch(): LiveMatch {
  const { liveMatchDetails: details, ballsData } = match()
  const side = (teamId: number, name: string, players = {}) => ({
    ...{ teamId, name, players: Object.keys(players).map(Number) },
    ...{ wicketKeeper: 0, impactPlayerOut: 0 },
  })
  return {
    facts: details,
    sides: [
      side(details.teamOne, details.teamOneName, details.players1),
      side(details.teamTwo, details.teamTwoName, details.players2),
    ],
    balls: new Map(allBalls(ballsData).map((ball) => [String(ball.clientId), ball])),
  } as unknown as LiveMatch
}

const sum = (values: (number | undefined)[]) => values.reduce<number>((total, value = 0) => total + value, 0)

test.each(formats)('%s', async (name, format) => {
  const addsUp = fc.asyncProperty(fc.gen(), async (gen) => {
    const makeMove = randomScorer((...options) => gen(fc.constantFrom, ...options))
    await newMatch(format)
    await openFirstInnings(session())
    while (await makeMove());
    const kept = keptMatch()
    const card = scoreCard(kept)
    for (const number of [1, 2, 3, 4] as InningsNumber[]) {
      const innings = card[`innings${number}`]
      if (!innings) continue
      const { total, wickets, batting = [], extras, fallOfWickets = [] } = innings
      expect(sum(batting.map(({ runsScored }) => runsScored)) + sum(Object.values(extras ?? {}))).toBe(total)
      expect(fallOfWickets).toHaveLength(Number(wickets))
      const out = batting.filter(({ outStringNoLink: how = '' }) => !['not out', 'DNB'].includes(how))
      // There batters stay in, and may be out several times.
      if (name !== 'pair cricket') expect(out).toHaveLength(Number(wickets))
    }
    const { team1Partnership, team2Partnership } = chartDataSets(kept).partnershipResponse!
    const shown = [team1Partnership, team2Partnership].map((pairs = []) => sum(pairs.map(({ total }) => total)))
    if (name !== 'pair cricket') expect(shown).toEqual([card.innings1?.total ?? 0, card.innings2?.total ?? 0])
  })
  await fc.assert(addsUp, { numRuns: process.env.SOAK ? 300 : 5, endOnFailure: true })
})
