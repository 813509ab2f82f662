/*
 * Runs the tap handler on sample messages, with the functions that open screens mocked, and
 * compares what each tap opens. The mocked `hasAppStack` says true, so no tap is put aside for
 * after the login.
 */
import '#/app/store'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'

import { openFreshTab, openScreen } from './navigate'
import { handleNotificationOpened } from './pushTaps'

jest.mock('./navigate', () => ({ hasAppStack: () => true, openScreen: jest.fn(), openFreshTab: jest.fn() }))
jest.mock('#/screens/shared/openUserProfile', () => ({ userProfileNavigationHandler: jest.fn() }))

const scorecard = (initialTab: number) => ['ScoreCardScreen', expect.objectContaining({ initialTab, showReload: true })]

test.each<[data: object | undefined, opened: unknown[]]>([
  [{ page: 'Match', clubId: 12, matchId: 9 }, scorecard(0)],
  [{ page: 'Scorecard', clubId: 12, matchID: 9 }, scorecard(3)],
  [{ page: 'Post', postId: 55 }, ['PostDetailsScreen', { postId: 55 }]],
  [{ page: 'Fixture', clubId: 12, fixtureId: 5 }, ['My Games', { screen: 'Schedule' }]],
  [{ page: 'UserProfile', userId: 7 }, ['profile', 7]],
  [{ notificationType: 'connectRequest', userId: '7' }, ['profile', '7']],
  [{ page: 'UserProfile', notificationType: 'connectRequest', userId: 7 }, ['profile', 7]],
  [{ page: 'Fixture', clubId: 12 }, []],
  [{ page: 'Team', clubId: 12, fixtureId: 5 }, []],
  [{ page: 'News', clubId: 12 }, []],
  [{ notificationType: 'chat', userId: 7 }, []],
  [{ page: 'Match', clubId: '1&x=2', matchId: 9 }, []],
  [undefined, []],
])('a tap on %j', (additionalData, expected) => {
  // All three mocks write to this one list, so it shows a second opening as well as a wrong one.
  // The row with both `UserProfile` and `connectRequest` must give `['profile', 7]`; opened twice,
  // it would give four items. Rows with a missing or malformed id, or an unknown page, leave the
  // list empty.
  const opened: unknown[] = []
  for (const open of [openScreen, openFreshTab]) {
    const mocked = open as jest.Mock
    mocked.mockImplementation((...to) => void opened.push(...to))
  }
  jest.mocked(userProfileNavigationHandler).mockImplementation(async ({ id }) => void opened.push('profile', id))
  handleNotificationOpened({ notification: { additionalData: additionalData as Record<string, unknown> } })
  expect(opened).toEqual(expected)
})
