import { storeValueForKey } from '#/core/storage'

import {
  getSelectedMatchActions,
  runsForWide,
  setActionsData,
  setOptionsOfMatch,
  storeBluetoothActions,
} from './options'
import { forgetSessions, openSession } from './session'
import type { LeagueExtrasInfo, LiveMatchDetails } from './stateTypes'

const open = (matchId: number) => openSession({ clubId: 12, matchId })

/** Opens a match, and the service has told of it. */
function load(matchId: number, leagueExtrasInfo?: LeagueExtrasInfo, seriesType = 'Twenty20') {
  const session = open(matchId)
  setOptionsOfMatch(session, { matchId, seriesType, leagueExtrasInfo } as LiveMatchDetails)
  return session.actions.actionsData
}

const league: LeagueExtrasInfo = {
  extrasAsGoodBalls: true,
  wideAsGoodBalls: true,
  noBallAsGoodBalls: false,
  runsForWide: 3,
  oversForExtraConfigToBeApplied: 2,
}

beforeEach(forgetSessions)

test('a match without rules of its league takes the defaults of its format', () => {
  setActionsData(open(1), { wideBallRuns: 5 })
  expect(load(1, undefined, '100b')).toMatchObject({
    wideBallRuns: 1,
    noballRuns: 1,
    ballsPerOver: 5,
    enableCaptureBallRunup: false,
  })
})

test("the league's rules are kept with the match, so that a later change of them does not touch it", () => {
  const rules = {
    wideBallRuns: 3,
    noballRuns: 1,
    wideAsGoodBall: true,
    ignoreWidesLastOvers: 2,
    ignoreExtrasGoodBallType: 'Wide',
  }
  expect(load(2, league)).toMatchObject(rules)
  expect(load(2, { ...league, runsForWide: 7 })).toMatchObject(rules)
})

test("the scorer's choices survive a reload of the match, with and without rules of the league", () => {
  storeBluetoothActions(open(3), { ballsPerOver: 8 })
  storeBluetoothActions(open(3), { enablePitchMap: true })
  expect(load(3)).toMatchObject({ ballsPerOver: 8, enablePitchMap: true, wideBallRuns: 1 })
  expect(open(3).continueScoring).toMatchObject({ ballsPerOver: 8 })
  expect(load(3, league)).toMatchObject({ ballsPerOver: 8, enablePitchMap: true, wideBallRuns: 3 })
})

test("a scoreboard that failed to link before the first reply does not keep the league's rules away", () => {
  storeBluetoothActions(open(4), { enableConnectToScoreboard: false, isDeviceConnected: false, blutoothAddress: '' })
  load(4, league)
  expect(runsForWide(open(4))).toBe(3)
})

test('an option is kept with every stored one of its match, and leaves other matches alone', () => {
  storeValueForKey('5Actions', JSON.stringify({ enableDirections: true }))
  storeBluetoothActions(open(5), { noballRuns: 2 })
  expect(open(5).actions.actionsData).toMatchObject({ enableDirections: true, noballRuns: 2 })
  expect(getSelectedMatchActions(5)).toEqual({ enableDirections: true, noballRuns: 2 })
  expect(getSelectedMatchActions(6)).toEqual({})
  expect(open(6).actions.actionsData).toMatchObject({ enableDirections: false, noballRuns: 1 })
})
