/*
 * Checks where a tap on a notification leads and what happens to the held list when a connection
 * request is answered. The openers are mocks, so the first part only compares their recorded
 * calls. The second part runs the real answer store against a fake fetch, which notes each request
 * together with the social list held at that moment. That makes the order of removal, clearing and
 * reloading visible.
 */
import { getNotificationListThunk, type NotificationItem } from '#/api/notifications'
import '#/app/store'
import { ask, heldAnswer } from '#/core/answers/held'
import { openScreen, openTab } from '#/navigation/navigate'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'

import { acceptRejectConnectionRequest, navigateToScreen } from './notificationController'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('#/platform/push', () => ({}))
jest.mock('#/navigation/navigate', () => ({ openScreen: jest.fn(), openTab: jest.fn() }))
jest.mock('#/screens/shared/openUserProfile', () => ({ userProfileNavigationHandler: jest.fn() }))

// The tap test adds up the calls of all openers, so calls left from an earlier case would fail the
// next one.
beforeEach(() => jest.clearAllMocks())

const match = { clubId: 12, matchId: 9, fixtureId: 5 }
// A row without an opener expects that nothing opens. The last one has 'Scorecard' with a capital
// S, which matches no branch because page names are compared exactly.
test.each<[item: Partial<NotificationItem>, open: unknown, ...target: unknown[]]>([
  [{ pageName: 'userprofile', userId: 7 }, userProfileNavigationHandler, { id: 7 }],
  [{ pageName: 'scorecard', messageType: 'UpdateFixture' }, openTab, 'My Games', { screen: 'Schedule' }],
  [{ messageType: 'TeamFinalized', ...match }, openScreen, 'TeamMembersAvailabiltyScreen', match],
  [
    { pageName: 'scorecard', ...match },
    openScreen,
    'ScoreCardScreen',
    expect.objectContaining({ match: expect.objectContaining(match), showReload: true }),
  ],
  [{ pageName: 'postdetails', postId: 55 }, openScreen, 'PostDetailsScreen', expect.objectContaining({ postId: 55 })],
  [{ pageName: 'Scorecard', ...match }, undefined],
])('a tap on %j', (fields, open, ...target) => {
  const item = { notificationId: 1, ...fields } as NotificationItem
  navigateToScreen({ item })
  const openers = [userProfileNavigationHandler, openTab, openScreen] as jest.Mock[]
  // Joining the calls of the three openers proves that the expected target was opened once and
  // that no other opener ran beside it.
  expect(openers.flatMap(({ mock }) => mock.calls)).toEqual(open ? [target] : [])
  if (open) expect(open).toHaveBeenCalled()
})

describe('an answered connection request', () => {
  const entry = (notificationId: number) => ({ notificationId, userId: 7 }) as NotificationItem
  // Entries 1 and 2 come from the same user, so a removal by userId instead of notificationId
  // would show.
  const lists = { socialList: [entry(1), entry(2)], matchList: [entry(3)] }
  const socialList = () => heldAnswer(getNotificationListThunk, {})?.socialList
  const asked: string[] = []
  /** The entries that the list held with each request. */
  const listed: unknown[] = []
  const answer = (responseState: boolean) => {
    // Emptied in place, because the fake fetch and the tests share these same arrays.
    asked.length = listed.length = 0
    global.fetch = async (address) => {
      const { pathname, searchParams } = new URL(String(address))
      // Keeps the last part of the path and the action, as in 'updateNotification clear'. Without
      // an action, trim removes the space left at the end.
      asked.push(`${pathname.split('/').at(-1)} ${searchParams.get('action') ?? ''}`.trim())
      listed.push(socialList())
      return { ok: true, status: 200, json: async () => ({ responseState, data: lists }) } as Response
    }
  }
  beforeEach(async () => {
    // Loads the list into the store first. The tests then call answer again, which also wipes the
    // record of this request.
    answer(true)
    await ask(getNotificationListThunk, {})
  })

  test('leaves the list at once and is cleared on the service', async () => {
    answer(true)
    await acceptRejectConnectionRequest(entry(1), 'DENY')
    expect(asked).toEqual([
      'connetDisconnectUser DENY',
      'updateNotification clear',
      'getNotificationsCount',
      'getNotificationList',
    ])
    // Index 1 is the clearing request: entry 1 had already left the held list when it went out.
    expect(listed[1]).toEqual([entry(2)])
    // The service's own list has the last word.
    expect(socialList()).toEqual(lists.socialList)
  })

  test('stays when the service refuses the answer', async () => {
    answer(false)
    await acceptRejectConnectionRequest(entry(1), 'CONNECT')
    expect(asked).not.toContain('updateNotification clear')
    expect(heldAnswer(getNotificationListThunk, {})).toEqual(lists)
  })
})
