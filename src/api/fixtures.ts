import { outcomeOf, renew } from '#/core/answers/change'
import { question } from '#/core/answers/question'
import { rowDeleted } from '#/core/answers/rowChanges'
import { rowOf } from '#/core/answers/rowOf'
import { isDone } from '#/core/rest/judge'
import { editionParams, optional, requestUrl } from '#/core/rest/requestUrl'
import { encryptedId, postResource, putResource } from '#/core/rest/resource'
import { lookUp, sendQuietly, tellAgain } from '#/core/rest/send'
import { GET_AVAILABILITY_STATUS_THUNK, MY_SCHEDULES_THUNK } from '#/core/strings'
import type { FixtureDetails } from '#/scoring/engine/stateTypes'

import { type FixtureIds, type Id, isSameId, type Paging, type SeriesIds, type TeamIds } from './ids'
import { fetchSchedulesThunk } from './liveMatches'

type UmpireNumber = 1 | 2 | 3 | 4

/**
 * Who umpires: a person by his id and `umpire1Name`, or a team by its id and `umpire1`, with the player whom it sends.
 * The ids of a place that is still open are 0.
 */
type Umpires = Partial<
  Record<`umpire${UmpireNumber}${'' | 'Name' | 'TPName'}`, string> &
    Record<`umpire${UmpireNumber}${'Id' | 'TeamId' | 'TPId'}`, number>
>

/** What is arranged for a fixture besides its teams and its time. */
export interface FixtureArrangements extends Umpires {
  groundId?: number
  scorerId?: number
  scorer2Id?: number
  matchManager?: string
  /** For everybody to read; the comment is for administrators. */
  notes?: string
  comment?: string
}

/** How the players of the user's team have answered for a fixture. */
interface CountOfPlayerStatus {
  countOfAvailablePlayers?: number
  countOfNotAvailablePlayers?: number
  countOfNotSurePlayers?: number
  /** The playing eleven stands. */
  isTeamFinalized?: boolean
}

/** A fixture of a schedule. Its `date` may be "TBD", and so may its `time`. */
export interface FixtureListItem extends Omit<FixtureDetails, 'clubId' | 'matchId'>, FixtureArrangements {
  clubId?: number
  /** Missing or 0 until the match has been created. */
  matchId?: number
  matchDate?: string
  location?: string
  /** YYYY-MM-DD */
  fixedFormatDate?: string
  /** The user's part in it. */
  playerRole?: string
  isPlaying?: number | boolean
  countOfPlayerStatus?: CountOfPlayerStatus
  /** 1 when the user may. */
  canUpdate?: number
  canDelete?: number
}

export interface SchedulesList {
  fixtureList?: FixtureListItem[]
  canCreate?: number
}

/** A player's answer to the question whether he can play, as the service writes it. */
export type AvailabilityCode = 'A' | 'NA' | 'NS'

export interface PlayerStatus {
  playerId: number
  fName?: string
  lName?: string
  /** Empty until the player has answered. */
  statusCode?: AvailabilityCode | ''
  /** He is among the players whom the captain has named. */
  playingXI?: boolean
}

export interface AvailabilityStatusData {
  fixturePlayerStatus?: PlayerStatus[]
  /** The user is the captain and names the players. */
  isCaptian?: boolean
  /** How many play; 11 unless it is said. */
  maximumPlayers?: number
}

/** Whom an official is looked for among. */
export type UmpireSource = 'Umpire' | 'Player' | 'Team'

export type OfficialKind = 'umpire' | 'player' | 'team'

export interface Official {
  entityId: string
  teamId: string
  entityType: OfficialKind
}

export interface FixturePayload {
  forceProceed: 0
  teamOneId: string | null
  teamTwoId: string | null
  matchType: string
  startDateTime: string
  groundId: string
  umpires: Official[]
  scorers: string[]
  matchManager: string
  publicNotes: string
  privateNotes: string
  sendNotifications: 0 | 1
}

// Schedules

export const getLeagueSchedulesThunk = question<SchedulesList, TeamIds & Paging & { year?: Id }>(
  'getLeagueSchedulesThunk',
  ({ clubId, seriesId, teamId, limit = 50, year, offSet }) =>
    requestUrl('/match/getSchedule', { clubId, ...optional({ seriesId, teamId, limit, year, offSet }) }),
  { rows: 'fixtureList', pageSize: 50, ids: ['fixtureId'] },
)

/** The fixture that is meant, if a schedule has it. */
export const fixtureInSchedule = (isMeant: (fixture: FixtureListItem) => boolean) =>
  rowOf(getLeagueSchedulesThunk, isMeant)

/** Fixtures that the user's teams are to play. */
export const mySchedulesThunk = question<FixtureListItem[], object>(MY_SCHEDULES_THUNK, () =>
  requestUrl('/player/mygame/my-schedules', editionParams()),
)

// Who can play

/** What the players of the user's team have said for a fixture. */
export const getAvailabilityStatusThunk = question<AvailabilityStatusData, Partial<FixtureIds>>(
  GET_AVAILABILITY_STATUS_THUNK,
  ({ clubId, fixtureId }) => requestUrl('/player/getAvailabilityStatus', { clubId, fixtureId }),
)

interface Answer {
  clubId: number
  fixtureId: number
  playerId: number
  playerAvailabilityStatus: AvailabilityCode
}

/** Tells what is said of a fixture's players, which its schedules count. */
async function sayOfPlayers({ clubId, fixtureId }: Partial<FixtureIds>, url: string, data?: unknown) {
  const reply = await tellAgain(() => sendQuietly(url, data))
  void renew(getAvailabilityStatusThunk, { clubId, fixtureId })
  void renewFixtures(clubId)
  return reply
}

/** Says for a fixture whether a player can play. */
export const updatePlayerAvailableStatusThunk = (answer: Answer) =>
  sayOfPlayers(answer, requestUrl('/player/createUpdatePlayerAvailableStatus', { ...answer }))

/** Names the players of the user's team for a fixture. */
export const finalizePlayingXIThunk = ({ data, ...fixture }: Partial<FixtureIds> & { data: number[] }) =>
  sayOfPlayers(fixture, requestUrl('/player/finalizePlayingXI', fixture), data)

// Arranging a fixture

export const getGroundsThunk = question<{ groundId: number; name: string }[], { clubId: Id }>(
  'getGroundsThunk',
  ({ clubId }) => requestUrl('/ground/getGrounds', { clubId }),
)

/** Ids by name. */
export const getScorersThunk = question<Record<string, number>, { clubId: Id }>('getScorersThunk', ({ clubId }) =>
  requestUrl('/umpire/scorers', { clubId }),
)

interface UmpireSearch extends SeriesIds {
  searchType: UmpireSource
  searchString: string
}

/** Names by id. */
export const getUmpiresForSeriesThunk = ({ clubId, searchType, seriesId, searchString }: UmpireSearch) =>
  lookUp<Record<string, string>>(
    requestUrl('/umpire/getUmpiresForSeries', { clubId, searchType, seriesId, searchString }),
  )

interface NewFixture {
  leagueId: Id
  seriesId: Id
  data: FixturePayload
}

const bodyOf = ({ leagueId, data }: NewFixture) => ({ leagueId: encryptedId(leagueId), ...data })

/** `isMeant` tells the new fixture from all others. */
export const createMatchThunk = (fixture: NewFixture, isMeant: (found: FixtureListItem) => boolean) =>
  outcomeOf({
    tell: () => postResource(`/series/${encryptedId(fixture.seriesId)}/fixture`, bodyOf(fixture)),
    question: fixtureInSchedule(isMeant),
    about: { clubId: fixture.leagueId, seriesId: fixture.seriesId },
    isMade: Boolean,
  })

export const updateMatchThunk = (fixture: NewFixture & { fixtureId: Id }) =>
  putResource(`/series/${encryptedId(fixture.seriesId)}/fixture/${encryptedId(fixture.fixtureId)}`, bodyOf(fixture))

/** Loads the fixtures of a league anew, wherever they show. */
export const renewFixtures = (clubId?: Id) =>
  Promise.all([
    renew(getLeagueSchedulesThunk, { clubId }),
    renew(mySchedulesThunk),
    renew(fetchSchedulesThunk, { clubId }),
  ])

export async function deleteFixtureThunk({ clubId, seriesId, fixtureId }: SeriesIds & { fixtureId: Id }) {
  const reply = await outcomeOf({
    tell: () => sendQuietly(requestUrl('/admin/deleteFixture', { clubId, fixtureId })),
    question: fixtureInSchedule((fixture) => isSameId(fixture.fixtureId, fixtureId)),
    about: { clubId, seriesId },
    // A refusal is final here: a fixture that has begun leaves the schedule, too.
    isMade: (fixture) => !fixture,
  })
  if (isDone(reply)) rowDeleted({ fixtureId })
  void renewFixtures(clubId)
  return reply
}
