import type { BallType } from '#/scoring/engine/stateTypes'

export type Id = number | string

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
  runsDisplay?: string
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

export type InningsKey = `innings${1 | 2 | 3 | 4}Balls` | `superOverInnings${1 | 2}Balls`

/** A match ball by ball, its innings in the order in which the service sends them. */
export type BallByBallData = Partial<Record<InningsKey, BallByBallInnings | null>> & {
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

/** The last results of each team by its name, the latest first: "W", "L", and "O" for a draw. */
export type RecentForms = Record<string, string[]>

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

export interface MatchResultsAtGround {
  location?: string
  address?: string
  matchesWonBattingFirst?: number
  matchesWonBattingSecond?: number
  avgScoreBattingFirst?: number
  avgScoreBattingSecond?: number
}

export interface GalleryImage {
  id: number
  path: string
  title?: string
  description?: string
}

/** A new photo; `data` is base64 without the head of a data URL. */
export interface GalleryImagePayload {
  title: string
  description: string
  data: string
}
