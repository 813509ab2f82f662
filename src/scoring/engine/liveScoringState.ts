import { createGlSlice } from '#/core/state/gl'
import { CONTINUE_SCORING, GET_STATS, SAVE_BALLS } from '#/core/strings'

import { isSuperOverBall } from './ballTypes'
import { positionOf, runningOver } from './runningOver'
import { withClientId } from './clientId'
import { emptyScorebook, inningsKey, markSaved, savedClientIds, withRecords } from './scorebook'
import type {
  BallRecord,
  BatterFigures,
  BowlerFigures,
  ClientId,
  ContinueScoringState,
  LiveMatchDetails,
  PlayerId,
  SaveBallsReply,
} from './stateTypes'

/** A batter's place, and a bowler's, with nobody in it. */
export const noBatter = (): BatterFigures => ({ id: null, name: '', balls: 0, runs: 0, '4s': 0, '6s': 0, sr: 0 })
export const noBowler = (): BowlerFigures => ({
  id: null,
  name: '',
  balls: 0,
  maiden: 0,
  runs: 0,
  wickets: 0,
  economy: '0.00',
})

const noMatch = (): LiveMatchDetails => ({
  matchId: 0,
  seriesType: '',
  seriesName: '',
  overs: 0,
  teamOne: 0,
  teamTwo: 0,
  teamOneName: '',
  teamTwoName: '',
  players1: undefined,
  players2: undefined,
  players1BattingOrder: [],
  players2BattingOrder: [],
  nonPlayingPlayers1: undefined,
  nonPlayingPlayers2: undefined,
  playersLatestJerseyNumbers: undefined,
  battingFirst: 0,
  tossWon: 0,
  team1WicketKeeper: 0,
  team2WicketKeeper: 0,
  impactPlayerTeam1Out: 0,
  impactPlayerTeam2Out: 0,
  isFollowon: 0,
  isDls: false,
  t2Target: 0,
  t2RevisedOvers: 0,
  isComplete: 0,
  status: '',
  matchDate: '',
  leagueExtrasInfo: undefined,
  startingScore: '',
  runsLostPerWicket: '',
  runsGainPerWicket: '',
  oversPerPair: '',
  maximumPlayers: 0,
  canAddPlayers: false,
  clubStructure: false,
})

const initialState = (): ContinueScoringState => ({
  isWaiting: false,
  liveMatchDetails: noMatch(),
  ballsData: emptyScorebook(),
  duplicateBallsData: emptyScorebook(),
  striker: noBatter(),
  nonStriker: noBatter(),
  bowler: noBowler(),
  prevBowler: noBowler(),
  outPlayersList: [],
  currentInningsBalls: [],
  currentRunningOver: [],
  currentRunningOverNumber: { completeOvers: 0, completedBallsInCurrentOver: 0 },
  ballsPerOver: 6,
  maxBallsPerOver: undefined,
  currentInningsNumber: 1,
  battingTeamName: '',
  bowlingTeamName: '',
  battingTeamPlayers: {},
  bowlingTeamPlayers: {},
  currentInningsScore: 0,
  playersBattingOrder: [],
  allInningsData: {
    firstInningsData: { overs: '0.0', score: 0, wickets: 0 },
    secondInningsData: {},
    thirdInningsData: {},
    fourthInningsData: {},
  },
  isUndoClicked: false,
  isChangeTossRequested: false,
  isPlusOneBallClicked: false,
  isSuperOverClicked: false,
  isSuperOverClickedAgain: false,
  isBowlerRetired: false,
  isContinueFirstInnings: false,
  isContinueSecondInnings: false,
  updatedBallsInServerClientIds: [],
  showInnings3Under: '',
  showInnings4Under: '',
  playerStats: {},
  dlInterruptions: undefined,
  deleteBallIds: [],
  actionsBeforeBall: [],
})
export const continueScoringInitialValues = initialState()

type State = ContinueScoringState
interface Action<Payload> {
  payload: Payload
}

const replace =
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: Action<State[Field]>) =>
    void (state[field] = payload)

/** The entries of the action log that have not gone out with a record. A record names itself in its last entry. */
const unsentActions = (log: string[], sentBalls: BallRecord[]) => {
  const sent = sentBalls.flatMap(({ actionsBeforeBall }) => actionsBeforeBall ?? [])
  return log.filter((entry) => !sent.some((text) => text === entry || text.includes(` , ${entry} - clientId : `)))
}

export const nameOf = ({ liveMatchDetails: { names } }: State, player: PlayerId) => names?.[player]?.trim() ?? ''

/** The over that the next record belongs to. */
export const overInPlay = ({ currentRunningOverNumber }: State) => currentRunningOverNumber.completeOvers ?? 0

/** The records that play goes on from: those of the innings, or of its part in the super over. */
export function ballsInPlay(state: State, inningsNumber = state.currentInningsNumber) {
  const balls = state.ballsData[inningsKey(inningsNumber)]
  if (!state.isSuperOverClicked) return balls
  const over = overInPlay(state)
  return balls.filter((ball) => isSuperOverBall(ball) && ball.over === over)
}

/** Looks the running over up again after records were replaced. One that has just been started has none yet. */
function refreshRunningOver(state: State) {
  const balls = ballsInPlay(state)
  if (!balls.length) return
  state.currentRunningOver = runningOver(balls)
  state.currentRunningOverNumber = positionOf(balls)
  state.currentInningsBalls = state.ballsData[inningsKey(state.currentInningsNumber)]
}

/** The state of play. Most of its setters replace the field that they name; the cases follow the requests of the match. */
export const continueScoringSlice = createGlSlice({
  name: CONTINUE_SCORING,
  initialState,
  reducers: {
    setBallsData: replace('ballsData'),
    setDuplicateBallsData: replace('duplicateBallsData'),
    setCurrentInningsBalls: replace('currentInningsBalls'),
    setCurrentRunningOver: replace('currentRunningOver'),
    setCurrentRunningOverNumber: replace('currentRunningOverNumber'),
    setCurrentInningsNumber: replace('currentInningsNumber'),
    setCurrentInningsScore: replace('currentInningsScore'),
    setAllInningsData: replace('allInningsData'),
    setOutPlayersList: replace('outPlayersList'),

    setStriker: (state, { payload }: Action<Partial<BatterFigures>>) =>
      void (state.striker = { ...state.striker, ...payload }),
    setNonStriker: (state, { payload }: Action<Partial<BatterFigures>>) =>
      void (state.nonStriker = { ...state.nonStriker, ...payload }),
    setBowler: replace('bowler'),
    setPrevBowler: replace('prevBowler'),

    setBattingTeamPlayers: replace('battingTeamPlayers'),
    setBowlingTeamPlayers: replace('bowlingTeamPlayers'),
    setBattingTeamName: replace('battingTeamName'),
    setBowlingTeamName: replace('bowlingTeamName'),
    setPlayersBattingOrder: replace('playersBattingOrder'),
    setShowInnings3Under: replace('showInnings3Under'),
    setShowInnings4Under: replace('showInnings4Under'),

    setBallsPerOver: replace('ballsPerOver'),
    setMaxBallsPerOver: replace('maxBallsPerOver'),

    setIsUndoClicked: replace('isUndoClicked'),
    setChangeTossState: replace('isChangeTossRequested'),
    setIsPlusOneBallClicked: replace('isPlusOneBallClicked'),
    setIsSuperOverClicked: replace('isSuperOverClicked'),
    setIsSuperOverClickedAgain: replace('isSuperOverClickedAgain'),
    setIsBowlerRetired: replace('isBowlerRetired'),
    setIsContinueFirstInnings: replace('isContinueFirstInnings'),
    setIsContinueSecondInnings: replace('isContinueSecondInnings'),

    setIsWaiting: replace('isWaiting'),
    setDeleteBallIds: (state, { payload }: Action<ClientId[]>) =>
      void (state.deleteBallIds = [...state.deleteBallIds, ...payload]),
    setupdatedBallsInServerClientIds: replace('updatedBallsInServerClientIds'),
    /** The answer to the follow-on question, which decides who bats in innings 3 and 4. */
    setIsFollowon: (state, { payload }: Action<number>) =>
      void (state.liveMatchDetails = { ...state.liveMatchDetails, isFollowon: payload }),
    setLiveMatchDetails: replace('liveMatchDetails'),
    clearLiveMatchDetails: (state) => void (state.liveMatchDetails = noMatch()),
    /** Ends super-over mode, whatever it is given. */
    setClearData: (state, _: Action<unknown>) => {
      state.isSuperOverClicked = false
      state.isSuperOverClickedAgain = false
    },
    clearDataContinueScoringData: (state) => {
      state.isSuperOverClicked = false
      state.isSuperOverClickedAgain = false
      state.isContinueFirstInnings = false
    },

    setActionsBeforeBall: (state, { payload }: Action<string>) =>
      void (state.actionsBeforeBall = [...state.actionsBeforeBall, payload]),
    clearActionsBeforeBall: (state) => void (state.actionsBeforeBall = []),
    /** Takes out of the action log what went out with these records. */
    clearSentActions: (state, { payload }: Action<BallRecord[]>) =>
      void (state.actionsBeforeBall = unsentActions(state.actionsBeforeBall, payload)),
  },

  extraReducers: (builder) =>
    builder
      .addCase(
        { type: `${GET_STATS}.fulfilled` },
        (state, { payload }: Action<{ data?: unknown }>) =>
          void (state.playerStats = payload.data ?? state.playerStats),
      )
      .addCase(
        { type: `${SAVE_BALLS}.fulfilled` },
        (state, { payload: reply, meta }: Action<SaveBallsReply> & { meta?: { arg?: { data?: BallRecord[] } } }) => {
          const sentBalls = meta?.arg?.data ?? []
          if (reply.clearActionsBeforeBall) {
            state.actionsBeforeBall = unsentActions(state.actionsBeforeBall, sentBalls)
          }
          const ballIds = (reply.responseState && reply.data) || {}
          state.ballsData = markSaved(state.ballsData, ballIds, sentBalls)
          const isSaved = withClientId(Object.keys(ballIds))
          state.duplicateBallsData = withRecords(state.duplicateBallsData, sentBalls.filter(isSaved))
          state.updatedBallsInServerClientIds = savedClientIds(state.ballsData)
          refreshRunningOver(state)
        },
      )
      .addCase(
        { type: 'getDLInterruptions.fulfilled' },
        (state, { payload }: Action<{ data?: unknown }>) =>
          void (state.dlInterruptions = payload.data ?? state.dlInterruptions),
      ),
})

export const {
  setBallsData,
  setDuplicateBallsData,
  setCurrentInningsBalls,
  setCurrentRunningOver,
  setCurrentRunningOverNumber,
  setCurrentInningsNumber,
  setCurrentInningsScore,
  setAllInningsData,
  setOutPlayersList,
  setStriker,
  setNonStriker,
  setBowler,
  setPrevBowler,
  setBattingTeamPlayers,
  setBowlingTeamPlayers,
  setBattingTeamName,
  setBowlingTeamName,
  setPlayersBattingOrder,
  setShowInnings3Under,
  setShowInnings4Under,
  setBallsPerOver,
  setMaxBallsPerOver,
  setIsUndoClicked,
  setChangeTossState,
  setIsPlusOneBallClicked,
  setIsSuperOverClicked,
  setIsSuperOverClickedAgain,
  setIsBowlerRetired,
  setIsContinueFirstInnings,
  setIsContinueSecondInnings,
  setIsWaiting,
  setDeleteBallIds,
  setupdatedBallsInServerClientIds,
  setIsFollowon,
  setLiveMatchDetails,
  clearLiveMatchDetails,
  setClearData,
  clearDataContinueScoringData,
  setActionsBeforeBall,
  clearActionsBeforeBall,
  clearSentActions,
} = continueScoringSlice.actions
