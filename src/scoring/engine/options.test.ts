import { getGlState } from '#/core/state/gl'
import { storeValueForKey } from '#/core/storage'

import {
  actionsSlice,
  getSelectedMatchActions,
  rememberActionsHandler,
  resetActions,
  runsForWide,
  setActionsData,
  setIsThirdInningsClicked,
  storeBluetoothActions,
} from './options'
import type { LeagueExtrasInfo } from './stateTypes'

const options = () => getGlState().actions.actionsData

/** The reply to a fetch or a save of the match. */
const receive = (data: unknown) =>
  (actionsSlice.actions as unknown as Record<string, (payload: unknown) => void>)['saveLiveMatchInfo.fulfilled']!({
    data,
  })
const match = (matchId: number, league?: LeagueExtrasInfo, seriesType = 'Twenty20') =>
  receive({ matchId, seriesType, leagueExtrasInfo: league })

const league: LeagueExtrasInfo = {
  extrasAsGoodBalls: true,
  wideAsGoodBalls: true,
  noBallAsGoodBalls: false,
  runsForWide: 3,
  oversForExtraConfigToBeApplied: 2,
}

beforeEach(() => resetActions())

test('a match without rules of its league takes the defaults of its format', () => {
  setActionsData({ wideBallRuns: 5 })
  match(1, undefined, '100b')
  expect(options()).toMatchObject({ wideBallRuns: 1, noballRuns: 1, ballsPerOver: 5, enableCaptureBallRunup: false })
})

test("the league's rules are kept with the match, so that a later change of them does not touch it", () => {
  match(2, league)
  const rules = {
    wideBallRuns: 3,
    noballRuns: 1,
    wideAsGoodBall: true,
    ignoreWidesLastOvers: 2,
    ignoreExtrasGoodBallType: 'Wide',
  }
  expect(options()).toMatchObject(rules)
  match(2, { ...league, runsForWide: 7 })
  expect(options()).toMatchObject(rules)
})

test("the scorer's choices survive a reload of the match, with and without rules of the league", () => {
  rememberActionsHandler({ matchId: 3, key: 'ballsPerOver', value: 8 })
  rememberActionsHandler({ matchId: 3, key: 'enablePitchMap', value: true })
  match(3)
  expect(options()).toMatchObject({ ballsPerOver: 8, enablePitchMap: true, wideBallRuns: 1 })
  expect(getGlState().continueScoring).toMatchObject({ ballsPerOver: 8, currentOverMaxBalls: 8 })
  match(3, league)
  expect(options()).toMatchObject({ ballsPerOver: 8, enablePitchMap: true, wideBallRuns: 3 })
})

test("a scoreboard that failed to link before the first reply does not keep the league's rules away", () => {
  storeBluetoothActions(4, { enableConnectToScoreboard: false, isDeviceConnected: false, blutoothAddress: '' })
  match(4, league)
  expect(runsForWide()).toBe(3)
})

test.each([[undefined], [0], ['saved'], [{ responseState: true }]])(
  'a reply without a match (%j) leaves the options alone',
  (data) => {
    setActionsData({ wideBallRuns: '2' })
    receive(data)
    expect(runsForWide()).toBe(2)
  },
)

test('remembering one option brings in every stored one of the match, and leaves other matches alone', () => {
  storeValueForKey('5Actions', JSON.stringify({ enableDirections: true }))
  rememberActionsHandler({ matchId: 5, key: 'noballRuns', value: 2 })
  expect(options()).toMatchObject({ enableDirections: true, noballRuns: 2 })
  expect(getSelectedMatchActions(5)).toEqual({ enableDirections: true, noballRuns: 2 })
  expect(getSelectedMatchActions(6)).toEqual({})
})

test('another match starts with none of the last one’s choices', () => {
  rememberActionsHandler({ matchId: 7, key: 'maxBallsPerOver', value: 8 })
  setIsThirdInningsClicked(true)
  resetActions()
  expect(options().maxBallsPerOver).toBeUndefined()
  expect(getGlState().actions.isThirdInningsClicked).toBe(false)
})
