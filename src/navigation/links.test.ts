/*
 * Checks where links from outside lead: to a screen, to the web site in a browser, or nowhere.
 * Navigation and browser are mocked, so the tests look at the route that the linking config
 * returns and at the calls that reach the mocks.
 */
import { store } from '#/app/store'
import { openInAppBrowser } from '#/platform/webBrowser'

import { deeplinkingConfig, deeplinkNavigationHandler } from './deepLinks'
import { hasAppStack, openScreen } from './navigate'

jest.mock('./navigate', () => ({ hasAppStack: jest.fn(), openScreen: jest.fn() }))
jest.mock('#/platform/webBrowser', () => ({ openInAppBrowser: jest.fn() }))
// The first origin is the one that paths are resolved against when a page opens in the browser.
jest.mock('#/core/settings', () => ({
  ...jest.requireActual('#/core/settings'),
  LINK_ORIGINS: ['https://orvello.example', 'https://www.orvello.example'],
}))

/** The screen that a link opens over the tabs. */
const follow = (path: string) => deeplinkingConfig.getStateFromPath!(path, undefined)?.routes.at(-1)

beforeEach(() => {
  store.dispatch({ type: 'RESET' })
  jest.clearAllMocks()
  // Clearing the mocks forgets their calls but not their return values, so the `false` of the
  // login test would otherwise last into the next one.
  jest.mocked(hasAppStack).mockReturnValue(true)
})

// Pairs are split at "&" before they are decoded: "1%26action%3Ddelete" stays one value,
// "1&action=delete", and fails the id check. "Cup%20100%" can't be decoded and is kept as typed,
// which doesn't stop the link.
test.each([
  ['/home.do?clubId=12&', { name: 'LeagueTabs', params: { clubId: '12' } }],
  ['/maintabs/post-details?postId=55', { name: 'PostDetailsScreen', params: { postId: '55' } }],
  [
    '/viewSeries.do?clubId=1&seriesId=7&seriesName=Cup%20100%',
    { name: 'LeagueSeriesTabs', params: { clubId: '1', seriesId: '7' } },
  ],
  [
    '/viewTeam.do?teamId=4&seriesId=7&clubId=1',
    { name: 'LeagueTeamTabs', params: { clubId: '1', seriesId: '7', teamId: '4' } },
  ],
  [
    '/Summer%20League/viewScorecard.do?matchId=9&clubId=12',
    { name: 'ScoreCardScreen', params: { match: { matchId: '9', clubId: '12' } } },
  ],
  // The start of the app in a browser is no link.
  ['/', undefined],
  ['', undefined],
  // These ids would change the requests that they end up in.
  ['/home.do?clubId=1%26action%3Ddelete', undefined],
  ['/viewTeam.do?teamId=4&seriesId=&clubId=1', { name: 'LeagueTeamTabs', params: { clubId: '1', teamId: '4' } }],
  ['/viewTeam.do?teamId=4&seriesId=7%2F..&clubId=1', undefined],
  ['/home.do', undefined],
])('%s', (path, screen) => {
  if (screen) expect(follow(path)).toMatchObject(screen)
  else expect(follow(path)).toBeUndefined()
  // A known page with a refused id must not fall through to the browser either.
  expect(openInAppBrowser).not.toHaveBeenCalled()
})

test('other pages of the web site open over the app, and no other site', () => {
  expect(follow('/about.do?from=mail')).toBeUndefined()
  expect(openInAppBrowser).toHaveBeenLastCalledWith('https://orvello.example/about.do?from=mail')
  // Two slashes make the path name a host of its own, so its origin differs and the count stays at
  // one.
  follow('//evil.example/about.do')
  expect(openInAppBrowser).toHaveBeenCalledTimes(1)
})

test('a link that arrives before the login opens after it, and only once', () => {
  jest.mocked(hasAppStack).mockReturnValue(false)
  follow('/maintabs/post-details?postId=55')
  deeplinkNavigationHandler()
  deeplinkNavigationHandler()
  expect(jest.mocked(openScreen).mock.calls).toEqual([['PostDetailsScreen', { postId: '55' }]])
})

test('a link that the app has followed at once is not followed again', () => {
  follow('/maintabs/post-details?postId=55')
  deeplinkNavigationHandler()
  expect(openScreen).not.toHaveBeenCalled()
})
