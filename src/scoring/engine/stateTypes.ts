/** The records of a match and the live-scoring state that is made from them. */

export type PlayerId = number

/** Keys a record on the device and at the service. It stays a text where a number would lose digits (`clientId.ts`). */
export type ClientId = number | string

/** A number that the service or a stored option may hold as text; `safeToNumber` reads it. */
type NumberOrText = number | string

/** Player names by player id. */
export type PlayerNames = Record<string, string>

export type BallType =
  | 'Good Ball'
  | 'Wide'
  | 'Good Wide'
  | 'No Ball'
  | 'No Ball of Bat'
  | 'No Ball Bye'
  | 'No Ball Leg Bye'
  | 'Good No Ball'
  | 'Good No Ball of Bat'
  | 'Good No Ball Bye'
  | 'Good No Ball Leg Bye'
  | 'Bye'
  | 'Leg Bye'
  /** A filler that completes an over which was ended early. */
  | 'Bowler Count Ball'
  | 'Auto Comment Ball'
  | 'Bowler Run-up Start'
  | 'Bowler Run-up Stop'
  /** A note, or a dismissal without a delivery. */
  | 'No Count Ball'
  /** A delivery whose outcome isn't settled yet. */
  | 'In Progress'
  | 'Add Penalties'
  | 'Remove Penalties'

/** Where in the app a record was made or last changed. */
export type BallRequestFrom =
  | 'fromCreateBall'
  | 'PlayerDetailsApp'
  | 'matchLevelComment'
  | 'drsUmpireReview'
  | 'postDrsReview'
  | 'impactPlayerComment'
  | 'wicketKeeperComment'
  | 'ScoringApp'
  | 'BowlerCountBallsApp'
  | 'EditBallApp'
  | 'AddNewBallFromEdit'
  | 'ChangeBatsmanBallApp'
  | 'ChangeBowlerBallApp'
  | 'ChangeBowlerOverApp'

/** One entry of the scorer: a delivery, an extra, a comment, a mark or a penalty. */
export interface BallRecord {
  /** The slot in the over: the legal delivery that the record belongs to, from 1; 0 stands before the first. */
  ball: number
  /** The service's id; 0 until the record is saved there. */
  ballId: number
  /** Counts the records of one slot: a wide and the ball bowled again after it are 1 and 2. */
  ballInstance?: number
  ballRequestFrom: BallRequestFrom
  ballType: BallType
  /** The batter on strike. */
  batsman: PlayerId
  bowler: PlayerId
  clientId: ClientId
  /** A fragment of HTML; empty for plain deliveries. */
  comment: string
  /** 1 to 4. */
  inningsNumber: number
  isFour: boolean
  isSix: boolean
  isSaved: boolean
  /** The batting side is all out after this record. */
  isAllOut?: boolean
  /** What a no-ball was worth when the record was made. */
  noBallCustomRuns?: number
  /** The code of a dismissal, else empty. */
  outMethod: string
  outPerson: PlayerId
  /** From 0. */
  over: number
  /** The batter at the other end. */
  runner: PlayerId
  /** What the side gains, the worth of a wide or no-ball included; for "Remove Penalties" what it loses. */
  runs: number
  seriesType: string
  /** The bowler credited with the dismissal, or the first fielder of a run out. */
  wicketTaker1: PlayerId
  /** The catcher, the keeper or the second fielder; -1 for a substitute. */
  wicketTaker2: PlayerId
  /** What the scorer did since the previous saved record. */
  actionsBeforeBall: string[]
  /** On a dismissal right after a review note: the note's client id. */
  reviewClientId?: ClientId
  /** Added to a past over by the correction screens. */
  isNewBall?: boolean
  isSuperOver?: 0 | 1
  /** As the wagon-wheel capture writes it. */
  direction?: string
  /** As the pitch-map capture writes it. */
  pitchMap?: string
  substituteName?: string
}

export type InningsNumber = 1 | 2 | 3 | 4
export type InningsKey = 'inning1Balls' | 'inning2Balls' | 'inning3Balls' | 'inning4Balls'

/** The records of a match, each innings in the order in which they were made. */
export interface BallsData extends Record<InningsKey, BallRecord[]> {
  /** Kept for the service, not read. */
  comments: unknown[]
}

/** A match's records as the device keeps them. */
export interface SavedBallsRecord extends BallsData {
  matchId: number
  clubId: number
  isComplete?: number
  matchDate?: string
  teamOneId: number
  teamOneName: string
  teamTwoId: number
  teamTwoName: string
}

/** What `saveBallsThunk` ends with. The fields of the service's reply are missing when none came. */
export interface SaveBallsReply {
  responseState?: boolean
  /** The service's ball id by client id. */
  data?: Record<string, number> | null
  errorCode?: string
  errorMessage?: string
  rootCause?: string
  /** The caller wants the scorer's action log emptied of what was sent. */
  clearActionsBeforeBall: boolean
}

export interface BatterFigures {
  id: PlayerId | null
  name: string
  balls: number
  runs: number
  '4s': number
  '6s': number
  /** Strike rate, not rounded. */
  sr: number
}

export interface BowlerFigures {
  id: PlayerId | null
  name: string
  balls: number
  maiden: number
  runs: number
  wickets: number
  /** With two decimals. */
  economy: string
}

export interface InningsData {
  /** Whole overs, a point and the balls of the running over. */
  overs: string
  score: number
  wickets: number
}
export type InningsDataKey = 'firstInningsData' | 'secondInningsData' | 'thirdInningsData' | 'fourthInningsData'
/** The totals of each innings; one that has not begun is empty. */
export type AllInningsData = Record<InningsDataKey, Partial<InningsData>>

/** The league's rules for wides and no-balls. */
export interface LeagueExtrasInfo {
  /** The league sets rules at all. */
  extrasAsGoodBalls?: boolean
  wideAsGoodBalls?: boolean
  noBallAsGoodBalls?: boolean
  runsForWide?: number
  runsForNoBall?: number
  /** In this many last overs extras are not legal deliveries. */
  oversForExtraConfigToBeApplied?: number
}

export interface BattingOrderEntry {
  playerId: PlayerId
  name: string
}

/** What the service knows of the match. */
export interface LiveMatchDetails {
  matchId: number
  seriesType: string
  seriesName: string
  /** Overs of an innings. */
  overs: number
  /** Bats first. */
  teamOne: number
  teamTwo: number
  teamOneName: string
  teamTwoName: string
  /** Everybody whom the match has had: the balls of those who have left it stay. */
  names?: PlayerNames
  players1?: PlayerNames
  players2?: PlayerNames
  players1BattingOrder: BattingOrderEntry[]
  players2BattingOrder: BattingOrderEntry[]
  nonPlayingPlayers1?: PlayerNames
  nonPlayingPlayers2?: PlayerNames
  /** Shirt numbers by player id. */
  playersLatestJerseyNumbers?: Record<string, NumberOrText>
  battingFirst: number
  tossWon: number
  team1WicketKeeper: PlayerId
  team2WicketKeeper: PlayerId
  /** Who made room for an impact player; 0 for nobody. */
  impactPlayerTeam1Out: PlayerId
  impactPlayerTeam2Out: PlayerId
  /** 1 when team two follows on. */
  isFollowon: NumberOrText
  /** A rain-rule target applies. */
  isDls: boolean
  t2Target: number
  t2RevisedOvers: number
  isComplete: number
  status: string
  matchDate: string
  leagueExtrasInfo?: LeagueExtrasInfo
  // Pair cricket
  startingScore: NumberOrText
  runsLostPerWicket: NumberOrText
  runsGainPerWicket: NumberOrText
  oversPerPair: NumberOrText
  maximumPlayers: number
  canAddPlayers: boolean
  clubStructure: boolean
}

interface RequestMeta {
  isLoading?: boolean
  status?: string
  error?: string
}

/** The fixture of a match as the schedules list it. */
export interface FixtureDetails {
  clubId: number
  matchId: number
  fixtureId: number
  date: string
  time?: string
  seriesId?: number
  seriesName?: string
  seriesType?: string
  matchType?: string
  ground?: string
  teamOne?: number
  teamTwo?: number
  teamOneName?: string
  teamTwoName?: string
  t1_logo_file_path?: string
  t2_logo_file_path?: string
  isComplete?: number
  status?: string
  streamerName?: string
  youtubePublicUrl?: string
  channel?: string
  streamKey?: string
}

export interface OverPosition {
  /** The over of the innings' last record, from 0. */
  completeOvers: number
  /** That record's slot. */
  completedBallsInCurrentOver: number
}

/** The match being scored. */
export interface ContinueScoringState {
  /** The keys wait for an answer of the service. */
  isWaiting: boolean
  liveMatchDetails: LiveMatchDetails
  ballsData: BallsData
  /** The records as the service has them, in any order. */
  duplicateBallsData: BallsData
  striker: BatterFigures
  nonStriker: BatterFigures
  bowler: BowlerFigures
  prevBowler: BowlerFigures
  /** One entry for each dismissal of the current innings. */
  outPlayersList: PlayerId[]
  currentInningsBalls: BallRecord[]
  /** The records of the over being bowled, by slot and without comments. */
  currentRunningOver: BallRecord[]
  currentRunningOverNumber: Partial<OverPosition>
  ballsPerOver: number
  /** The scorer's cap on the deliveries of an over, wides and no-balls included. */
  maxBallsPerOver?: number
  currentInningsNumber: number
  battingTeamName: string
  bowlingTeamName: string
  battingTeamPlayers: PlayerNames
  bowlingTeamPlayers: PlayerNames
  currentInningsScore: number
  playersBattingOrder: BattingOrderEntry[]
  allInningsData: AllInningsData
  isUndoClicked: boolean
  isChangeTossRequested: boolean
  isPlusOneBallClicked: boolean
  isSuperOverClicked: boolean
  isSuperOverClickedAgain: boolean
  /** The bowler left during the over; the next one completes it. */
  isBowlerRetired: boolean
  /** "2X": the side's second turn has begun. */
  isContinueFirstInnings: boolean
  isContinueSecondInnings: boolean
  /** The client ids of all saved records. */
  updatedBallsInServerClientIds: ClientId[]
  /** The side that bats in innings 3 and in innings 4. */
  showInnings3Under: string
  showInnings4Under: string
  playerStats: unknown
  dlInterruptions?: unknown
  deleteBallIds: ClientId[]
  /** What the scorer did since the last saved record. */
  actionsBeforeBall: string[]
}

/** Which extras count as legal deliveries. */
export type ExtrasAsGoodBalls = 'No' | 'Wide' | 'No-ball' | 'Both'

/** An innings, a turn of "2X" or an innings of a super over that the scorer has begun. */
export interface Begun {
  inningsNumber: number
  /** "2X": the side goes on with the innings that it began. */
  isSecondTurn?: boolean
  /** The over number of a super over. */
  superOver?: number
  /** Who begins a super over. */
  battingTeam?: number
}

/** An end that play hasn't brought: the one of the match, or that before innings 2, 3 or 4. */
export type AskedEnd =
  'isEndMatchClicked' | 'isSecondInningsClicked' | 'isThirdInningsClicked' | 'isFourthInningsClicked'

/** What the scorer has decided since the last ball, and no record tells. */
export interface Decisions {
  /** The last ball of that time; 0 before the first. */
  after?: ClientId
  begun?: Begun
  /** The record after which he has settled who is at which end, and whether the batters have changed places since it began. */
  ends?: { after: ClientId; areCrossed: boolean }
  isPlusOneBallClicked?: boolean
  isBowlerRetired?: boolean
  asked?: AskedEnd
}

/** The scoring options of the match; one that is missing is off or unset. */
export interface ActionsData {
  enablePitchMap?: boolean
  enableDirections?: boolean
  enableOnStrikePopup?: boolean
  enableCaptureBallRunup?: boolean
  enableConnectToScoreboard?: boolean
  isDeviceConnected?: boolean
  blutoothAddress?: string
  blutoothDeviceName?: string
  wideAsGoodBall?: boolean
  noBallAsGoodBall?: boolean
  noballRuns?: NumberOrText
  wideBallRuns?: NumberOrText
  ballsPerOver?: number
  maxBallsPerOver?: NumberOrText
  ignoreExtrasLastOvers?: number
  ignoreWidesLastOvers?: number
  ignoreNoBallsLastOvers?: number
  ignoreExtrasGoodBallType?: ExtrasAsGoodBalls
}

export interface ActionsState {
  meta: RequestMeta
  actionsData: ActionsData
  isEndMatchClicked: boolean
  isSecondInningsClicked: boolean
  isThirdInningsClicked: boolean
  isFourthInningsClicked: boolean
  /** The keypad may offer the start of the bowler's run-up. */
  showBowlerRunup: boolean
  addRemoveType: 'Add' | 'Remove'
}

/** The lists of the scoring hub. */
export interface LiveScoringState {
  meta: RequestMeta & { clubsLoading?: boolean }
  clubsList?: unknown
  selectedClub?: { clubId?: number } & Record<string, unknown>
}

export interface CommentState {
  selectedComment: string
}

/** A player entered during the match. He has a temporary id until the service creates him. */
export interface NewPlayer {
  firstName: string
  lastName: string
  jerseyNumber: string
  email: string
  phoneNumber: string
  /** The association's own id for him. */
  customPlayerId: string
  newPlayerId?: number
}

/** What a player did in a match, and what the service's ranking gives for it. */
export interface MvpPlayer {
  playerId: PlayerId
  fName?: string
  lName?: string
  profilePicURL?: string
  totalPoints?: number
  runsScored?: number
  ballsFaced?: number
  wickets?: number
  runsGiven?: number
  ballsBowled?: number
  catches?: number
}
