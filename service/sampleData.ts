/*
 * Fills the store with matches to work with: one ready to start, two under way and whole seasons
 * already played. Each is made from a fixture in the store, gets its squads, and is then played
 * ball by ball where needed. The store is reset first, because the fixtures with fixed numbers are
 * looked up in it and the seasons add theirs to it.
 */
import { getFixtureStart } from '#/core/dates'

import { changeMatch, startWithSquads, type LiveMatch } from './liveMatches'
import { fixture, type Fixture } from './data/leagues'
import { localDay, seasonDay } from './data/days'
import { grounds, seasons } from './data/season'
import { mvpRanking } from './figures'
import { luckOf, playInnings, playMatch } from './play'
import { resetStore, store } from './store'

const fixtureOf = (id: number) => store.fixtures.find(({ fixtureId }) => fixtureId === id)!

/** Everybody of a squad plays now and then: one who isn't its captain is left out. */
function rotatePlayers({ sides, facts }: LiveMatch) {
  for (const side of sides) {
    const { squad } = store.teams.find(({ teamID }) => teamID === side.teamId)!
    // A match id that leaves 0 rests squad[1], one that leaves 2 rests squad[3]; squad[0] always
    // plays. If the squad is no larger than the side, the 0 leaves nobody out.
    const rested = squad.length > side.players.length ? squad[1 + (facts.matchId % 3)] : 0
    side.players = squad.filter((id) => id !== rested)
  }
}

/** All meetings of the teams, each pair once a round. */
const meetings = (teams: number[], rounds: number) =>
  Array.from({ length: rounds }, (_, round) =>
    teams.flatMap((one, index) =>
      teams.slice(index + 1).map((two): [number, number] => (round % 2 ? [two, one] : [one, two])),
    ),
  ).flat()

function playSeasons() {
  // The count runs on through all seasons, so ids stay unique. The first match is 2001, and its
  // fixture has the same number.
  let matchId = 2000
  for (const { teams, rounds, from, daysBetween, ...format } of seasons) {
    meetings(teams, rounds).forEach((pair, index) => {
      matchId += 1
      const date = seasonDay(from, index * daysBetween)
      const planned = fixture(matchId, pair, { ...format, date, time: '02:00:00.000 PM', ground: grounds[index % 3] })
      store.fixtures.push(planned)
      const match = startWithSquads(planned, matchId, 8)
      // Odd ids give the second team of the pair the toss and the first innings, even ids the
      // first team.
      const first = pair[matchId % 2]!
      changeMatch(match, { tossWon: first, battingFirst: first })
      // The sides have to be final before the match is played.
      rotatePlayers(match)
      playMatch(match)
      changeMatch(match, { isComplete: 1 })
      // The ranking comes from what was played, so this can't come earlier.
      match.playerOfTheMatch = mvpRanking(match)[0]!.playerId
    })
  }
}

/** Whatever the time of day, a match that is under way has begun; shortly after midnight it did so yesterday. */
function beginByNow(planned: Fixture) {
  const begun = new Date(Date.now() - 20 * 60_000)
  // A fixture that began more than 20 minutes ago keeps its own start.
  if (getFixtureStart(planned)! < begun) return
  const time = begun.toLocaleTimeString('en-US', { hour: '2-digit', minute: '2-digit' })
  // "09:05 PM" becomes "09:05:00.000 PM". The first dot of the pattern takes whatever kind of
  // space stands before the PM.
  Object.assign(planned, { date: localDay(begun), time: time.replace(/.(.M)/, ':00.000 $1') })
}

/** A match that is being played: the third over of its first innings. */
function startInnings(fixtureId: number, matchId: number) {
  const planned = fixtureOf(fixtureId)
  // The start is moved before the match is made from the fixture.
  beginByNow(planned)
  const match = startWithSquads(planned, matchId, 8)
  rotatePlayers(match)
  changeMatch(match, { status: 'live', tossWon: planned.teamOne, battingFirst: planned.teamOne })
  const [batting, bowling] = match.sides
  // The 16 balls bring 21 runs; at six an over they are two overs and four balls, so two bowlers
  // are enough.
  playInnings(
    match,
    { number: 1, batting: batting.players, bowlers: bowling.players.slice(0, 2), keeper: bowling.wicketKeeper },
    [0, 1, 4, 0, 0, 2, 1, 1, 0, 6, 0, 1, 0, 0, 4, 1].map((runs) => ({ runs })),
    luckOf(matchId),
  )
  return match
}

export function loadSampleData() {
  resetStore()
  startWithSquads(fixtureOf(500), 9001, 7)

  const underWay = startInnings(503, 9100)
  startInnings(509, 9101)
  underWay.documents = ['/documentsRep/documents/38131/Rules.pdf', '/images/albums/Scoresheet-banner.png']
  playSeasons()
}

/** One more match like 9001. */
export function addSampleMatch(matchId: number) {
  // A copy leaves fixture 500 itself alone, and the new one starts unfinished even if 500 has been
  // completed since.
  const added = { ...fixtureOf(500), fixtureId: matchId, isComplete: 0 }
  store.fixtures.push(added)
  return startWithSquads(added, matchId, 7)
}
