/*
 * Presses the scoring button on the page of league 12 after league 5 has been chosen, and reads
 * which league is the last one then.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import type { LeagueDetails } from '#/api/leagues'
import { store } from '#/app/store'
import { setLoginDetails } from '#/core/session/loginSlice'
import { chooseLeague, lastLeague } from '#/screens/shared/scoringLeague'

import { LeagueFacts } from './LeagueFacts'

test.each([
  ['a league that the user plays in', 'that league', true, 12],
  ['another one', 'the last that was scored', false, 5],
])('"Live Scoring" on the page of %s leads to the matches of %s', (_, __, isPlaying, expected) => {
  // Never settles, so the request for the followers stays open and no answer is needed.
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}))
  store.dispatch(setLoginDetails({ userId: 7 } as Parameters<typeof setLoginDetails>[0]))
  chooseLeague({ clubId: 5, clubName: 'Harbour', role: 'Playing' })
  const details = { clubName: 'Riverside' } as LeagueDetails
  // Without `isPlaying` the button depends on isEdition(), so the second case needs that to be
  // true.
  render(
    <Provider store={store}>
      <LeagueFacts clubId="12" details={details} isPlaying={isPlaying} onPressControlPanel={() => {}} />
    </Provider>,
  )
  fireEvent.press(screen.getByText('Live Scoring'))
  expect(lastLeague()?.clubId).toBe(expected)
})
