import { NavigationContainer, type PartialState, type NavigationState } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react-native'

import '#/app/store'
import { navigationRef } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { openSession } from '#/scoring/engine/session'

import { updateMatchSummary } from './endOfMatch'

const Stack = createNativeStackNavigator<RootRoutes>()
const screens = [
  'myDrawer',
  'liveScoringScreen',
  'ScoringScreen',
  'Actions',
  'UpdateMatchSummaryScreen',
  'ScoreCardScreen',
] as const

const ids = { clubId: 12, matchId: 345 }
const openScreens = () => navigationRef.getRootState()!.routes.map(({ name }) => name)

test('the scorecard takes the place of the scoring screen when the summary is saved', () => {
  // The params hold functions, which the library has its doubts about.
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const onTheActions = {
    index: 3,
    routes: screens.slice(0, 4).map((name) => ({ name, params: ids })),
  } as PartialState<NavigationState>
  render(
    <NavigationContainer ref={navigationRef} initialState={onTheActions}>
      <Stack.Navigator>
        {screens.map((name) => (
          <Stack.Screen key={name} name={name} component={() => null} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const session = openSession({ ...ids, fixtureId: 501 })
  act(() => updateMatchSummary(session))
  expect(openScreens().at(-1)).toBe('UpdateMatchSummaryScreen')

  const { onSuccess } = navigationRef.getCurrentRoute()!.params as RootRoutes['UpdateMatchSummaryScreen']
  act(() => onSuccess!(1))
  expect(openScreens()).toEqual(['myDrawer', 'liveScoringScreen', 'ScoreCardScreen'])
  expect(navigationRef.getCurrentRoute()!.params).toMatchObject({ match: { matchId: 345, isComplete: 1 } })
})
