import type { FixtureListItem } from '#/api/fixtures'
import type { MatchListItem } from '#/api/matches'
import { getFixtureStart } from '#/core/dates'
import type { PlayerId } from '#/scoring/engine/stateTypes'

import type { Fixture } from './data/leagues'
import { inningsTotal, resultOf, turnsOf } from './figures'
import type { LiveMatch } from './liveMatches'
import type { RouteContext } from './routing'
import { umpireNames } from './schedule'
import { store } from './store'

/** What several lists have in common: which records a request asks for, and how matches and fixtures stand in them. */

type Asked = Pick<RouteContext, 'query'>

/** The part of a list that the request wants. */
export function page<Item>({ query }: Asked, items: Item[]) {
  const first = Number(query.offSet) || 0
  return items.slice(first, first + (Number(query.limit) || items.length))
}

/** How the social part of the service writes yes and no. */
export const flag = (isSet: boolean) => (isSet ? '1' : '0')

/** Those records that belong to the league of the request. */
export const ofLeague = <Item extends { clubId: number }>({ query }: Asked, items: Item[]) =>
  items.filter(({ clubId }) => !query.clubId || clubId === Number(query.clubId))

/** A series with its divisions. */
export const withDivisions = (seriesId: number) =>
  store.seriesList.filter(({ seriesID, parentSeriesId }) => [seriesID, parentSeriesId].includes(seriesId))

/** Whether a match or fixture is of the league, series, team and year that the request names. */
function isAsked({ query }: Asked) {
  const series = query.seriesId ? withDivisions(Number(query.seriesId)) : store.seriesList
  const ids = new Set(
    series.filter(({ year }) => !Number(query.year) || year === query.year).map(({ seriesID }) => seriesID),
  )
  const teamId = Number(query.teamId)
  return ({ clubId, seriesId, teamOne, teamTwo }: Fixture) =>
    (!query.clubId || clubId === Number(query.clubId)) &&
    ids.has(seriesId) &&
    (!teamId || teamOne === teamId || teamTwo === teamId)
}

/** For sorting: "TBD" comes last, also of a day. */
const timeOf = (fixture: Fixture) =>
  getFixtureStart(fixture)?.getTime() ?? getFixtureStart({ ...fixture, time: '23:59' })?.getTime() ?? Infinity

export const matchesOf = (request: Asked, isWanted: (match: LiveMatch) => boolean = () => true) => {
  const isOfList = isAsked(request)
  return store.matches
    .filter((match) => isOfList(match.fixture) && isWanted(match))
    .sort((a, b) => a.facts.isComplete - b.facts.isComplete || timeOf(b.fixture) - timeOf(a.fixture))
}

export const fixturesOf = (request: Asked, isWanted: (fixture: Fixture) => boolean = () => true) => {
  const isOfList = isAsked(request)
  return store.fixtures
    .filter((fixture) => !fixture.isComplete && isOfList(fixture) && isWanted(fixture))
    .sort((a, b) => timeOf(a) - timeOf(b))
}

/** How long ago the last ball was bowled: its id ends in the time. */
function timeSinceLastUpdate({ balls }: LiveMatch) {
  const last = [...balls.keys()].at(-1)
  const minutes = last ? Math.round((Date.now() - Number(last.slice(-13))) / 60_000) : 0
  if (minutes < 1) return ''
  if (minutes < 60) return `${minutes} min ago`
  return minutes < 1440 ? `${Math.floor(minutes / 60)} h ago` : `${Math.floor(minutes / 1440)} days ago`
}

const logoOf = (teamId: number) => store.teams.find(({ teamID }) => teamID === teamId)?.logo_file_path

export function matchListItem(match: LiveMatch): MatchListItem {
  const { fixture, facts, sides } = match
  const totals = (side: 't1' | 't2', inningsNumber: number, time = '') => {
    const { runs, wickets, balls } = inningsTotal(match, inningsNumber)
    const innings = `${side}${time}`
    return { [`${innings}total`]: runs, [`${innings}wickets`]: wickets, [`${innings}balls`]: balls }
  }
  const [[, oneAgain], [, twoAgain]] = turnsOf(match)
  return {
    clubId: fixture.clubId,
    matchId: facts.matchId,
    seriesId: fixture.seriesId,
    seriesName: fixture.seriesName,
    seriesType: facts.seriesType,
    matchType: fixture.matchType,
    matchDate: facts.matchDate,
    location: fixture.ground,
    overs: Number(facts.overs),
    result: resultOf(match)?.text ?? '',
    status: facts.status,
    isComplete: Number(facts.isComplete),
    timeSinceLastUpdate: facts.isComplete ? '' : timeSinceLastUpdate(match),
    teamOneName: sides[0].name,
    teamTwoName: sides[1].name,
    t1_logo_file_path: logoOf(sides[0].teamId),
    t2_logo_file_path: logoOf(sides[1].teamId),
    live_streaming_link: match.streams ?? '',
    canDelete: 1,
    ...totals('t1', 1),
    ...totals('t2', 2),
    ...(facts.seriesType === 'Test' && {
      ...totals('t1', 1, '_1'),
      ...totals('t2', 2, '_1'),
      ...totals('t1', oneAgain, '_2'),
      ...totals('t2', twoAgain, '_2'),
    }),
  }
}

/** The user's team of a fixture. */
export const ownTeam = ({ teamOne, teamTwo }: Fixture, playerId?: PlayerId) =>
  store.teams.find(({ teamID, squad }) => [teamOne, teamTwo].includes(teamID) && squad.includes(playerId ?? 0))

/** A fixture with what it means for the player who asks. */
export function fixtureListItem(fixture: Fixture, playerId?: PlayerId): FixtureListItem {
  const team = ownTeam(fixture, playerId)
  const answers = team?.squad.map((id) => store.availability.get(`${fixture.fixtureId} ${id}`)) ?? []
  const count = (answer: string) => answers.filter((given) => given === answer).length
  return {
    ...fixture,
    matchDate: fixture.date,
    location: fixture.ground,
    ...umpireNames(fixture),
    isPlaying: Boolean(team),
    playerRole: store.players.find(({ playerID }) => team && playerID === playerId)?.playingRole ?? '',
    countOfPlayerStatus: {
      countOfAvailablePlayers: count('A'),
      countOfNotAvailablePlayers: count('NA'),
      countOfNotSurePlayers: count('NS'),
      isTeamFinalized: store.elevens.has(`${fixture.fixtureId} ${team?.teamID}`),
    },
    canUpdate: 1,
    canDelete: 1,
  }
}
