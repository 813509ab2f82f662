import { safeToNumber } from '#/core/format'
import { createGlSlice } from '#/core/state/gl'
import type { MatchState } from '#/core/state/glTypes'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { ACTIONS_SLICE } from '#/core/strings'

import { getBallsPerOverSeriesType } from './arithmetic/overs'
import { setBallsPerOver } from './liveScoringState'
import type { MatchSession } from './session'
import type { ActionsData, ActionsState, AskedEnd, LiveMatchDetails } from './stateTypes'

/**
 * The scoring options of the match. They are made of the format's defaults, the league's rules for wides and no-balls
 * and, above both, the match's stored options: what its scorer chose.
 */

/** Which extras count as legal deliveries. */
export const CountExtraBallsType = { No: 'No', Wide: 'Wide', NoBall: 'No-ball', Both: 'Both' } as const

const initialState = (): ActionsState => ({
  meta: { isLoading: false, error: '' },
  actionsData: {
    enablePitchMap: false,
    enableDirections: false,
    enableOnStrikePopup: false,
    enableCaptureBallRunup: false,
    enableConnectToScoreboard: false,
    isDeviceConnected: false,
    blutoothAddress: '',
    blutoothDeviceName: '',
    wideAsGoodBall: false,
    noBallAsGoodBall: false,
    noballRuns: 1,
    wideBallRuns: 1,
    ballsPerOver: 6,
  },
  isEndMatchClicked: false,
  isSecondInningsClicked: false,
  isThirdInningsClicked: false,
  isFourthInningsClicked: false,
  showBowlerRunup: true,
  addRemoveType: 'Add',
})

const askedEnds: AskedEnd[] = [
  'isEndMatchClicked',
  'isSecondInningsClicked',
  'isThirdInningsClicked',
  'isFourthInningsClicked',
]

const replace =
  <Field extends keyof ActionsState>(field: Field) =>
  (state: ActionsState, { payload }: { payload: ActionsState[Field] }) =>
    void (state[field] = payload)

export const actionsSlice = createGlSlice({
  name: ACTIONS_SLICE,
  initialState,
  reducers: {
    replaceActionsData: replace('actionsData'),
    setIgnoreExtrasGoodBallType: (state, { payload }: { payload: ActionsData['ignoreExtrasGoodBallType'] }) =>
      void (state.actionsData = { ...state.actionsData, ignoreExtrasGoodBallType: payload }),
    setAskedEnd: (state, { payload }: { payload?: AskedEnd }) => {
      for (const end of askedEnds) state[end] = end === payload
    },
    setShowBowlerRunup: replace('showBowlerRunup'),
    setAddRemoveType: replace('addRemoveType'),
  },
})
const { replaceActionsData } = actionsSlice.actions
export const { setIgnoreExtrasGoodBallType, setAskedEnd, setShowBowlerRunup, setAddRemoveType } = actionsSlice.actions

function changeOptions(session: MatchSession, options: ActionsData) {
  session.dispatch(replaceActionsData(options))
  session.dispatch(setBallsPerOver(safeToNumber(options.ballsPerOver) || 6))
}

export const setActionsData = (session: MatchSession, options: ActionsData) =>
  changeOptions(session, { ...session.actions.actionsData, ...options })

/** The options that the device keeps for a match: those that were ever set. */
export const getSelectedMatchActions = (matchId?: number | string): ActionsData =>
  getStoredValueForKey<ActionsData>(`${matchId}Actions`) || {}

const storeMatchActions = (matchId: number | string | undefined, options: ActionsData) =>
  storeValueForKey(`${matchId}Actions`, JSON.stringify(options))

/** Sets options of a match and keeps them on the device. */
export function storeBluetoothActions(session: MatchSession, fields: ActionsData) {
  const options = { ...getSelectedMatchActions(session.matchId), ...fields }
  storeMatchActions(session.matchId, options)
  setActionsData(session, options)
}

/** The scorer, or an earlier load, settled what extras are worth; what the keypad works out by itself doesn't count. */
const hasExtrasRules = ({ noballRuns, wideBallRuns, ignoreExtrasGoodBallType }: ActionsData) =>
  (noballRuns ?? wideBallRuns ?? ignoreExtrasGoodBallType) !== undefined

/** Works the options out when the service has told of the match. */
export const setOptionsOfMatch = (session: MatchSession, details: LiveMatchDetails) =>
  changeOptions(session, optionsOfMatch(details))

function optionsOfMatch({ matchId, seriesType, leagueExtrasInfo: league }: LiveMatchDetails): ActionsData {
  const stored = getSelectedMatchActions(matchId)
  const defaults: ActionsData = {
    noballRuns: 1,
    wideBallRuns: 1,
    ballsPerOver: getBallsPerOverSeriesType({ seriesType }),
    enableCaptureBallRunup: Boolean(getStoredValueForKey('captureBallRunup')),
    enableConnectToScoreboard: Boolean(getStoredValueForKey('connectToScoreboard')),
  }
  if (!league?.extrasAsGoodBalls) return { ...defaults, ...stored }

  const { wideAsGoodBalls, noBallAsGoodBalls, oversForExtraConfigToBeApplied: lastOvers } = league
  const { No, Wide, NoBall, Both } = CountExtraBallsType
  const ignoreExtrasGoodBallType = wideAsGoodBalls ? (noBallAsGoodBalls ? Both : Wide) : noBallAsGoodBalls ? NoBall : No
  if (hasExtrasRules(stored)) return { ...defaults, ignoreExtrasGoodBallType, ...stored }

  const rules: ActionsData = {
    ...defaults,
    wideAsGoodBall: wideAsGoodBalls,
    noBallAsGoodBall: noBallAsGoodBalls,
    noballRuns: league.runsForNoBall ?? 1,
    wideBallRuns: league.runsForWide ?? 1,
    ignoreExtrasLastOvers: lastOvers,
    ignoreWidesLastOvers: lastOvers,
    ignoreNoBallsLastOvers: lastOvers,
    ...stored,
  }
  storeMatchActions(matchId, rules)
  return { ignoreExtrasGoodBallType, ...rules }
}

const worth = (runs?: number | string) => safeToNumber(runs ?? 1)

/** What a wide and a no-ball are worth in a match. */
type Options = Pick<MatchState, 'actions'>
export const runsForWide = ({ actions }: Options) => worth(actions.actionsData.wideBallRuns)
export const runsForNoBall = ({ actions }: Options) => worth(actions.actionsData.noballRuns)
