import '#/app/store'

import { ACTION_LOGS, addActionsBeforeBallSave, getActionLogWithClientId } from './actionLog'
import { openSession } from './session'
import type { BallRecord } from './stateTypes'

const session = () => openSession({ clubId: 12, matchId: 345 })

afterEach(() => jest.useRealTimers())

test('a record carries the log with its own id in the last entry, and leaves the log as it is', () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 1, 9, 5, 10, 5) })
  expect(getActionLogWithClientId(session(), 7)).toEqual([])

  addActionsBeforeBallSave(session(), ACTION_LOGS.OPEN_WICKET_SCREEN)
  addActionsBeforeBallSave(session(), ACTION_LOGS.SAVE_WICKET('lbw'))
  const log = ['9:5:10:5 - clicked on Wicket', '9:5:10:5 - clicked on Wicket Save lbw']
  expect(getActionLogWithClientId(session(), '45211700000000001')).toEqual([
    log[0],
    `clubId - 12 , ${log[1]} - clientId : 45211700000000001`,
  ])
  expect(session().continueScoring.actionsBeforeBall).toEqual(log)
})

test.each([
  [ACTION_LOGS.SAVE_IGNORE_LAST_OVERS('NoBalls', 2), 'Clicked on gnoreNoBallsLastOvers - 2'],
  [
    ACTION_LOGS.REPLACE_WK({ team2WicketKeeper: 201, team1WicketKeeper: 101 }),
    'clicked on Replace Wicket team2WicketKeeper - 201, team1WicketKeeper - 101',
  ],
  [ACTION_LOGS.SAVE_ADD_CLUB_PLAYERS_TEAM1([1, 2]), 'clicked on Save Add Players from Club Team1 - 1, 2'],
  [ACTION_LOGS.TEAM1_ADD_PLAYERS([1, 2]), 'Add Players Team1 : 1,2'],
  [
    ACTION_LOGS.EDIT_BALL_SAVE({
      ballType: 'Wide',
      runs: 2,
      ballId: 901,
      batsman: 101,
      runner: 102,
      bowler: 201,
      inningsNumber: 1,
      over: 3,
      ball: 4,
      outMethod: '',
      outPerson: 0,
      clientId: 7,
    } as BallRecord),
    'clicked on Edit Ball Edit Save Wide 2 runs,  ballId - 901, Batter - 101, Runner - 102, Bowler - 201, inningsNumber - 1, over - 3, ball - 4, outMethod - , outPerson - 0, ClientId - 7',
  ],
])('%s', (text, expected) => expect(text).toBe(expected))
