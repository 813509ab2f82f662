import { question } from '#/core/answers/question'
import { editionParams, optional, requestUrl } from '#/core/rest/requestUrl'
import type { MvpPlayer } from '#/scoring/engine/stateTypes'

import type { FixtureListItem } from './fixtures'
import type { FixtureIds, Id, MatchIds, Paging, TeamIds } from './ids'

/** A match as lists, links and notifications name it. */
export interface SelectedMatch {
  clubId?: Id
  matchId?: Id
  fixtureId?: Id
  isComplete?: number
  seriesType?: string
  teamOneName?: string
  teamTwoName?: string
  /** Addresses of its videos, with commas between them. */
  live_streaming_link?: string
  [field: string]: unknown
}

type TotalsOf<Innings extends string> = Partial<Record<`${Innings}${'total' | 'wickets' | 'balls'}`, number>>

/** A live or finished match, as the service's lists send it. Names and results may hold HTML entities. */
export interface MatchListItem extends TotalsOf<
  // The innings of a side, and in a "Test" its first and its second.
  't1' | 't2' | 't1_1' | 't1_2' | 't2_1' | 't2_2'
> {
  clubId: number
  /** Missing while an international match hasn't been created yet. */
  matchId?: number
  seriesId?: number
  seriesName?: string
  seriesType?: string
  matchType?: string
  /** MM/DD/YYYY */
  matchDate?: string
  time?: string
  location?: string
  /** Those of an innings. */
  overs?: number
  result?: string
  /** How a live match stands. */
  status?: string | number
  isComplete?: number
  timeSinceLastUpdate?: string
  lastUpdatedDate?: string
  teamOneName?: string
  teamTwoName?: string
  t1_logo_file_path?: string
  t2_logo_file_path?: string
  /** Addresses of its videos, with commas between them. */
  live_streaming_link?: string
  /** 1 when the user may delete the scorecard. */
  canDelete?: number
}

/** One that hasn't been created yet has the fields of a fixture, and its day in `date`. */
export type InternationalMatch = MatchListItem & FixtureListItem

export interface InternationalMatches {
  liveMatches?: InternationalMatch[]
  completedMatches?: InternationalMatch[]
  upcomingMatches?: InternationalMatch[]
}

export interface InningsTotal {
  runs?: number
  wickets?: number
  /** Whole overs, a point and the balls of the next one. Missing until the side bats. */
  overs?: string
}

/** The summary line of a match in its match centre. */
export interface MatchHeaders {
  matchID?: number
  fixtureId?: number
  teamOneName?: string
  teamTwoName?: string
  t1_logo_file_path?: string
  t2_logo_file_path?: string
  /** In the order in which they are played. */
  innings1Total?: InningsTotal
  innings2Total?: InningsTotal
  innings3Total?: InningsTotal
  innings4Total?: InningsTotal
  /** 1 when team two bats again at once. */
  isFollowOn?: number
  matchOvers?: number
  /** Rain has changed the chase. */
  isDls?: boolean | number
  t2Target?: number
  /** In balls. */
  t2RevisedOvers?: number
  isComplete?: number
  /** Above 0 once it is. */
  isFirstInningsCompleted?: number
  status?: string | number
  result?: string
  location?: string
  matchType?: string
  /** MM/DD/YYYY */
  matchDate?: string
  tossDetails?: string
  /** Addresses of its videos, with commas between them. */
  live_streaming_link?: string
  /** Where its documents lie, below the web root. */
  matchDocLinks?: string[]
  /** 1 when the user may delete the match and manage its gallery. */
  canDeleteScoreCard?: number
  umpire1Name?: string
  umpire2Name?: string
}

/** A player of one side of a match. */
export interface SquadPlayer {
  playerID: number
  /** May hold character references, as all names here. */
  playerName?: string
  profilepic_file_path?: string
  role?: string
}

export interface ManOfTheMatch {
  playerName?: string
  teamName?: string
  profilePicFilePath?: string
  runsScored?: number
  wickets?: number
  catches?: number
}

/** What is known of a match beside its score: who plays, when, and what the user may do with it. */
export interface MatchInfo {
  fixtureId?: number
  teamOne?: number
  teamTwo?: number
  teamOneName?: string
  teamTwoName?: string
  team1Players?: SquadPlayer[]
  team2Players?: SquadPlayer[]
  team1NonPlayingPlayers?: SquadPlayer[]
  team2NonPlayingPlayers?: SquadPlayer[]
  team1Captain?: number
  team2Captain?: number
  team1WicketKeeper?: number
  team2WicketKeeper?: number
  seriesName?: string
  /** "Test", "2X", "100b", "PairCricket" or another one. */
  seriesType?: string
  matchType?: string
  matchOvers?: number
  timings?: string
  umpires?: string
  /** 1 when the user may. */
  canUpdateMatchSummary?: number
  canCreateUmpireReport?: number
  canCreateCaptainReport?: number
  manOfTheMatch?: ManOfTheMatch
}

/** The last results of each team by its name, the latest first: "W", "L", and "O" for a draw. */
export type LastResults = Record<string, string[]>

export interface PlayerToWatch {
  playerID: number
  firstName?: string
  lastName?: string
  profilepic_file_path?: string
  matches?: number
  /** Of a batter. */
  runsScored?: number
  ballsFaced?: number
  /** Of a bowler, who conceded the runs. */
  runs?: number
  wickets?: number
  balls?: number
}

export type PlayersToWatch = Partial<Record<`team${'One' | 'Two'}${'Batting' | 'Bowling'}Stats`, PlayerToWatch[]>>

interface MatchResultsAtGround {
  location?: string
  address?: string
  matchesWonBattingFirst?: number
  matchesWonBattingSecond?: number
  avgScoreBattingFirst?: number
  avgScoreBattingSecond?: number
}

// Lists of matches

export const getLeagueMatchesThunk = question<MatchListItem[], TeamIds & Paging>(
  'getLeagueMatchesThunk',
  ({ clubId, seriesId, teamId, limit = 50, offSet }) =>
    requestUrl('/match/getMatches', { clubId, ...optional({ seriesId, teamId, limit, offSet }) }),
  { pageSize: 50, ids: ['clubId', 'matchId'] },
)

export const getPlayerMatchesThunk = question<{ cricketMatches?: MatchListItem[] }, { playerId: Id }>(
  'getPlayerMatchesThunk',
  ({ playerId, offSet }) =>
    requestUrl('/player/mygame/my-matches-all', { playerId, limit: 50, ...optional({ offSet }) }),
  { rows: 'cricketMatches', pageSize: 50, ids: ['clubId', 'matchId'] },
)

/** Live and finished matches of the user. */
export const getMyMatchesThunk = question<{ cricketMatches?: MatchListItem[] }, object>(
  'getMyMatches',
  ({ offSet = 0 }) => requestUrl('/player/mygame/my-matches-all', { limit: 50, offSet, ...editionParams() }),
  { rows: 'cricketMatches', pageSize: 50, ids: ['clubId', 'matchId'] },
)

export const getInternationalMatchesThunk = question<InternationalMatches, object>('getInternationalMatchesThunk', () =>
  requestUrl('/match/getInternationalMatches'),
)

// One match

export const ofMatch = <Data>(name: string, path: string, more?: { insight: string }) =>
  question<Data, MatchIds>(name, ({ clubId, matchId }) => requestUrl(path, { clubId, matchId, ...more }))

export const getMatchHeadersInfoThunk = ofMatch<MatchHeaders>('getMatchHeadersInfoThunk', '/match/getMatchInfoHeaders')

export const getMatchInfoThunk = ofMatch<MatchInfo>('getMatchInfoThunk', '/match/getMatchInfo')

/** Its players with their figures, the best first. */
export const getManOfTheMatchThunk = ofMatch<MvpPlayer[]>(
  'getManOfTheMatchThunk',
  '/scoring/livescore/getManOfTheMatchInfo',
)

/** What the chasing side should have by now, should rain end the match. */
export const dlParScoreBallByBallThunk = ofMatch<number>(
  'dlParScoreBallByBallThunk',
  '/scoring/livescore/dlParScoreBallByBall',
)

// What went before it, by its fixture

const ofFixture = <Data>(name: string, path: string, more?: { limit: number }) =>
  question<Data, FixtureIds>(name, ({ clubId, fixtureId }) => requestUrl(path, { clubId, fixtureId, ...more }))

export const getRecentFormsThunk = ofFixture<LastResults>('getRecentFormsThunk', '/scoreCard/recentForms', { limit: 5 })

export const getPreviousEncountersThunk = ofFixture<unknown>(
  'getPreviousEncountersThunk',
  '/scoreCard/previousEncounters',
)

export const getPlayersToWatchOutThunk = ofFixture<PlayersToWatch>(
  'getPlayersToWatchOutThunk',
  '/scoreCard/getPlayersToWatch',
  { limit: 2 },
)

export const getMatchResultsAtGroundThunk = ofFixture<MatchResultsAtGround>(
  'getMatchResultsAtGroundThunk',
  '/scoreCard/getMatchResultsAtGround',
)
