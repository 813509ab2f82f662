import type { FixtureDetails } from '#/scoring/engine/stateTypes'

type TotalsOf<Innings extends string> = Partial<Record<`${Innings}${'total' | 'wickets' | 'balls'}`, number>>

type Id = number | string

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

/** How the players of the user's team have answered for a fixture. */
export interface CountOfPlayerStatus {
  countOfAvailablePlayers?: number
  countOfNotAvailablePlayers?: number
  countOfNotSurePlayers?: number
  /** The playing eleven stands. */
  isTeamFinalized?: boolean
}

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
