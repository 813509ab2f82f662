/*
 * Runs the navigation functions against a real stack that has all root routes but draws next to
 * nothing. Each test mounts a pile of screens with `show`, acts through `navigationRef` or the
 * functions built on it, and compares the names that `openScreens` reads from the root state,
 * bottom first.
 */
import { NavigationContainer, type NavigationState, type PartialState } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'

import '#/app/store'
import { EditionSettings } from '#/core/settings'
import { useClose } from '#/screens/shared/useClose'
import { Text } from '#/ui/kit/Text'

import { deeplinkingConfig } from './deepLinks'
import {
  backToHub,
  backToScoring,
  closeScreensOf,
  closeSetup,
  navigationRef,
  openScreen,
  screenInFront,
} from './navigate'
import { rootRoutes } from './rootRoutes'
import type { RootRoute, RootRoutes } from './routes'

jest.mock('#/core/settings', () => ({
  ...jest.requireActual<object>('#/core/settings'),
  LINK_ORIGINS: ['https://orvello.example'],
}))

const Nothing = () => null
const Comment = () => <Text onPress={useClose()}>Save</Text>
const Stack = createNativeStackNavigator<RootRoutes>()
/**
 * Both matches have the same club, so only the match id can tell their screens apart.
 */
const [lions, tigers] = [
  { clubId: 12, matchId: 9001 },
  { clubId: 12, matchId: 9002 },
]

/** Opens screens one over the other. */
async function show(...open: [RootRoute, object?][]) {
  const routes = open.map(([name, params]) => ({ name, params }))
  const initialState = { index: routes.length - 1, routes } as PartialState<NavigationState>
  render(
    <NavigationContainer ref={navigationRef} initialState={initialState} linking={deeplinkingConfig}>
      <Stack.Navigator>
        {(Object.keys(rootRoutes) as RootRoute[]).map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            component={name === 'ADD COMMENT' ? Comment : Nothing}
            getId={rootRoutes[name].getId}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  )
  // Lets the work that mounting has started settle before the test acts.
  await act(async () => {})
}

/** The last digit of a match stands behind the names of its screens. */
const openScreens = () =>
  navigationRef.getRootState()!.routes.map(({ name, params }) => {
    const { matchId } = (params ?? {}) as { matchId?: number }
    // 9001 % 10 gives "ScoringScreen 1". A screen that keeps its ids under `match`, or has none,
    // shows its bare name.
    return matchId ? `${name} ${matchId % 10}` : name
  })

const hub = ['liveScoringScreen', { type: 'scoring' }] as const
/**
 * The hub and the scoring screen each stand here twice, so a search by name alone could stop at
 * the wrong one.
 */
const bothMatches: [RootRoute, object?][] = [
  ['myDrawer'],
  [...hub],
  ['ScoringScreen', lions],
  ['ScoreCardScreen', { match: lions }],
  [...hub],
  ['ScoringScreen', tigers],
]

test('the way back leads to the match that is meant', async () => {
  await show(...bothMatches, ['Actions', lions])
  // The tigers' scoring screen is nearer to the top, yet it closes along with three others,
  // because the ids count as well as the name.
  act(() => backToScoring(lions))
  expect(openScreens()).toEqual(['myDrawer', 'liveScoringScreen', 'ScoringScreen 1'])
})

test('a match that is opened again comes to the top, and there is no second scorer of it below', async () => {
  await show(...bothMatches)
  // A scoring screen is already in front, so the guard against double presses applies. It lets
  // this through because no earlier test calls `openScreen`; one that did so within 500 ms would
  // make this call do nothing.
  act(() => openScreen('ScoringScreen', lions))
  expect(openScreens().filter((name) => name.startsWith('ScoringScreen'))).toEqual([
    'ScoringScreen 2',
    'ScoringScreen 1',
  ])
})

test('all screens of a deleted match close, and the others stay as they are', async () => {
  await show(...bothMatches)
  // Taken while the tigers' screen is in front: it stays true when screens below close, and turns
  // false once that screen goes.
  const isInFront = screenInFront()
  act(() => closeScreensOf(lions))
  expect(openScreens()).toEqual(['myDrawer', 'liveScoringScreen', 'liveScoringScreen', 'ScoringScreen 2'])
  expect(isInFront()).toBe(true)
  act(() => closeScreensOf(tigers))
  expect([openScreens().at(-1), isInFront()]).toEqual(['liveScoringScreen', false])
})

test('one match is prepared at a time, and players of the club still join those that are on', async () => {
  const players = 'AddPlayersFromClub'
  const setup: [RootRoute, object?][] = [['matchPreviewScreen'], ['playerSelectionScreen'], [players, { clubId: 12 }]]
  // `AddPlayersFromClub` stands here twice. Without a match id it belongs to the preparation and
  // closes; with the lions' ids it stays.
  await show(['myDrawer'], ...setup, ['ScoringScreen', lions], [players, lions], ['matchPreviewScreen'])
  // The key spares the preview in front, while the older preview at the bottom closes.
  act(() => closeSetup(navigationRef.getCurrentRoute()!.key))
  const others = ['myDrawer', 'ScoringScreen 1', 'AddPlayersFromClub 1']
  expect(openScreens()).toEqual([...others, 'matchPreviewScreen'])
  act(() => closeSetup())
  expect(openScreens()).toEqual(others)
})

test('a screen whose answer is late closes below what was opened over it, and takes nothing else along', async () => {
  await show(['myDrawer'], ['ScoringScreen', lions], ['ADD COMMENT', lions])
  // The handler is taken before another screen covers this one, as a slow request would hold it.
  const answer = screen.getByText('Save').props.onPress
  act(() => openScreen('ScoringScreen', tigers))
  // The second call finds its screen gone and must not close a scoring screen instead.
  for (let times = 0; times < 2; times++) act(answer)
  expect(openScreens()).toEqual(['myDrawer', 'ScoringScreen 1', 'ScoringScreen 2'])
})

test('an edition with the lists in a tab returns to that, and has no lists above a running match', async () => {
  EditionSettings.hideInternational = true
  // No hub is open here, which is when `backToHub` turns to the Score tab.
  await show(['myDrawer'], ['ScoringScreen', lions], ['Actions', lions])
  act(backToHub)
  expect(openScreens()).toEqual(['myDrawer'])
  EditionSettings.hideInternational = false
})

test('a link opens over the match that its reader scores', async () => {
  // The spy has to be in place before mounting, when the container subscribes to links; the
  // listener is the second argument of that call.
  const listen = jest.spyOn(Linking, 'addEventListener')
  await show(['myDrawer'], [...hub], ['ScoringScreen', lions])
  const [, open] = listen.mock.lastCall!
  act(() => open({ url: 'https://orvello.example/home.do?clubId=7' }))
  expect(openScreens()).toEqual(['myDrawer', 'liveScoringScreen', 'ScoringScreen 1', 'LeagueTabs'])
})
