import { outcomeOf, renew } from '#/core/answers/change'
import { question } from '#/core/answers/question'
import { rowDeleted } from '#/core/answers/rowChanges'
import { rowOf } from '#/core/answers/rowOf'
import { isDone } from '#/core/rest/judge'
import { requestUrl } from '#/core/rest/requestUrl'
import { send, sendQuietly } from '#/core/rest/send'
import { showError } from '#/core/state/showError'
import { t } from '#/i18n'
import type { BallType } from '#/scoring/engine/stateTypes'

import { type Id, isSameId, type MatchIds } from './ids'
import { getLeagueMatchesThunk, type MatchListItem, ofMatch } from './matches'

interface PlayerOfInnings {
  playerID: number
  firstName?: string
  lastName?: string
  profilepic_file_path?: string
  impactPlayerIn?: boolean | number
  impactPlayerOut?: boolean | number
}

export interface BattingRow extends PlayerOfInnings {
  runsScored?: number
  ballsFaced?: number
  fours?: number
  sixers?: number
  /** How he is out. "DNB" when he hasn't batted. */
  outStringNoLink?: string
  /** The same with nicknames. */
  outStringNickNamesNoLink?: string
}

export interface BowlingRow extends PlayerOfInnings {
  /** Legal ones. The scorecard counts balls, the feed gives overs. */
  balls?: number
  overs?: string
  maidens?: number
  runs?: number
  wickets?: number
  wides?: number
  noBalls?: number
}

export interface ScorecardInnings {
  teamName?: string
  total?: number
  wickets?: number
  /** "0.0" before it starts. */
  overs?: string
  runRate?: number | string
  /** How many of each kind, by the kind's name. */
  extras?: Record<string, number>
  batting?: BattingRow[]
  bowling?: BowlingRow[]
  /** `total` has the score and in brackets the over: "45/2 (6.3)". */
  fallOfWickets?: { playerName?: string; total?: string }[]
}

/** In the order in which the service sends the innings. */
export type ScoreCardData = Partial<Record<'innings1' | 'innings2' | 'innings3' | 'innings4', ScorecardInnings | null>>

/** A ball of the feed, or a comment between two. */
export interface BallByBallEntry {
  /** From 0. */
  over: number
  /** Where it stands in its over, from 1. */
  ball: number
  /** "W", "4", "." for a dot ball, "wd", "nb1" ... */
  runsDisplay?: string | number
  runs?: number | string
  ballType: BallType
  /** HTML that scorers write. */
  commentary?: string
  striker?: Id
  strikerName?: string
  bowler?: Id
  bowlerName?: string
  /** Where it pitched and where it went, as the scorer captured it. */
  pitchMap?: string | null
  direction?: string | null
}

export interface BallByBallOver {
  /** From 0. */
  overNum?: number
  runs?: number
  /** Stands behind the side's name on the card of the over. */
  rcb?: string
  runRate?: number | string
  /** The latest first. */
  balls?: BallByBallEntry[]
  batsmanName?: string
  batsmanRuns?: number
  batsmanBalls?: number
  runnerName?: string
  runnerRuns?: number
  runnerBalls?: number
  bowlerName?: string
  bowlerBalls?: number
  bowlerMaidens?: number
  bowlerRuns?: number
  bowlerWickets?: number
}

export interface BallByBallInnings {
  runs?: number
  overs?: string
  teamName?: string
  /** By the number of the over, from "0". */
  oversMap?: Record<string, BallByBallOver>
}

export type FeedInningsKey = `innings${1 | 2 | 3 | 4}Balls` | `superOverInnings${1 | 2}Balls`

/** A match ball by ball, its innings in the order in which the service sends them. */
export type BallByBallData = Partial<Record<FeedInningsKey, BallByBallInnings | null>> & {
  latestBatting?: { batsman1?: BattingRow | null; batsman2?: BattingRow | null } | null
  latestBowling?: { bowler1?: BowlingRow | null; bowler2?: BowlingRow | null } | null
}

export interface TopBatter {
  batsmanName?: string
  runsScored?: number
  ballsFaced?: number
  /** "0" while he isn't. */
  isOut?: string
}

export interface TopBowler {
  bowlerName?: string
  wickets?: number
  runsGiven?: number
  overs?: string | number
  maidens?: number
}

type Sides<Field extends string, Value> = Partial<Record<`team${1 | 2}${Field}`, Value>>

/** The only innings of a side, and in a "Test" its first and its second. */
type OfInnings<Field extends string> = `${Field}${'' | '1' | '2'}`

/** A match in short, as its summary card and posts show it. */
export interface ScoreCardSummary
  extends
    Sides<'Name' | 'LogoPath', string>,
    Sides<OfInnings<'Score' | 'Wickets'>, number>,
    Sides<OfInnings<'Overs'>, string>,
    Sides<'TopBatsman' | 'TopBatsman2', TopBatter[]>,
    Sides<'TopBowlers' | 'TopBowlers2', TopBowler[]> {
  leagueName?: string
  leagueLogoPath?: string
  seriesName?: string
  seriesType?: string
  /** MM/DD/YYYY */
  matchDate?: string
  /** 0 while it is live, 1 when it is over. */
  isCompleted?: number
  /** From 1 to 4. */
  currentInnings?: number
  isFollowon?: number
  tossResult?: string
  matchStatus?: string
  matchResult?: string
  currentBatsman?: TopBatter
  currentRunner?: TopBatter
  currentBowler?: TopBowler
}

export const getBallByBallThunk = ofMatch<BallByBallData>('getBallByBallThunk', '/scoreCard/getBallByBall')

export const getScoreCardThunk = question<ScoreCardData, MatchIds>(
  'getScoreCardThunk',
  ({ clubId, matchId }) => requestUrl('/scoreCard/getScoreCard', { clubId, matchId }),
  {
    async send(url, options) {
      const reply = await send<ScoreCardData>(url, undefined, options)
      // Here the service says what is wrong with the match itself.
      if (reply?.errorCode === 'RPE400') showError(reply.errorMessage ?? '', t('ERROR'))
      return reply
    },
  },
)

export const getScoreCardSummaryThunk = ofMatch<ScoreCardSummary>(
  'getScoreCardSummaryThunk',
  '/scoreCard/getScoreCardSummary',
)

export async function deleteScoreCardThunk({ clubId, matchId }: MatchIds) {
  const reply = await outcomeOf({
    tell: () => sendQuietly(requestUrl('/admin/deleteScoreCard', { clubId, matchId })),
    question: rowOf(getLeagueMatchesThunk, (match: MatchListItem) => isSameId(match.matchId, matchId)),
    about: { clubId },
    isMade: (match) => !match,
    isRepeatable: true,
  })
  if (isDone(reply)) rowDeleted({ clubId, matchId })
  void renew(getLeagueMatchesThunk, { clubId })
  return reply
}
