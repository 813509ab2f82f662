/*
 * Checks how players from outside a team's list come into a match: by a search among the club's
 * players, by a save to a running match, and by the form for a new player. A fake service answers
 * by path and hands back the list of requests made, so the tests compare what was asked as well as
 * what is shown. The store is reset and told that there is a connection before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'

import { store } from '#/app/store'
import { CLUB_IDS } from '#/core/settings'
import { setNetInfo } from '#/core/state/appSlices'
import { type LiveMatchDetails, type PlayerNames } from '#/scoring/engine'
import { openSession } from '#/scoring/engine/session'
import { renderInApp } from '#/ui/testing'

import { fakeService, success } from '../testing/fakeService'
import { addClubPlayersToMatch } from './addClubPlayersToMatch'
import { ClubPlayerSearch } from './ClubPlayerSearch'
import { NewPlayerForm } from './NewPlayerForm'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const session = () => openSession({ clubId: 7, matchId: 345 })

beforeEach(() => {
  store.dispatch({ type: 'RESET' })
  store.dispatch(setNetInfo(true))
})
// Puts real timers back even after a failure, so that the fake ones never reach the tests that
// follow.
afterEach(() => jest.useRealTimers())

test('asks the club at each pause in typing, and offers whom the last text finds', async () => {
  jest.useFakeTimers()
  let answerLate = () => {}
  const asked = fakeService({
    '/getClubPlayers': async (params) => {
      // A search with a text stays open until answerLate is called, while an empty one is answered
      // at once. This lets the answer for 'an' arrive after the one for the emptied field.
      if (params.get('searchStr')) await new Promise<void>((resolve) => (answerLate = resolve))
      const found = params.get('searchStr') ? 'Late' : ' Ann'
      return success([
        { playerID: 1, firstName: found, lastName: 'Archer ' },
        { playerID: 2, firstName: 'Ben', lastName: 'Brook' },
      ])
    },
  })
  function Search() {
    const [picked, setPicked] = useState<PlayerNames>({})
    // The service finds Ben too, but he plays already and must not be offered.
    const playing = { 2: 'Ben Brook' }
    return (
      <ClubPlayerSearch clubId={7} teamId={11} playing={playing} picked={picked} isFull={false} onChange={setPicked} />
    )
  }
  renderInApp(<Search />)
  expect(asked).toEqual([])
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Player Name'), text)
  const pause = () => act(() => jest.advanceTimersByTimeAsync(150))
  // No pause lies between 'a' and 'an', so only 'an' may reach the service.
  type('a')
  type('an')
  await pause()
  type('')
  await pause()
  // This answer would list 'Late Archer'. The field has been emptied by now, so 'Ann Archer' has
  // to stay, with the stray blanks of both names gone.
  await act(async () => answerLate())
  expect(asked).toEqual([
    '/getClubPlayers?clubId=7&teamId=11&searchStr=an',
    '/getClubPlayers?clubId=7&teamId=11&searchStr=',
  ])
  fireEvent.press(screen.getByText('Ann Archer'))
  expect(screen.getByRole('checkbox', { checked: true })).toBeOnTheScreen()
  expect(screen.queryByText('Ben Brook')).toBeNull()
})

test('players join an innings that has no ball yet, and it stays the one that is played', async () => {
  const match: Partial<LiveMatchDetails> = {
    matchId: 345,
    teamOneName: 'Hawks',
    teamTwoName: 'Jays',
    players1: { 1: 'Ann' },
    players2: { 3: 'Eli', 9: 'Ida' },
  }
  const asked = fakeService({ '/saveLiveMatchInfo': success(true), '/getLiveMatchInfo': success(match) })
  // The second innings is opened before anybody is added, without a ball bowled. The number 2
  // expected below shows that adding players doesn't throw the match back to the first.
  await session().engine.onClickStartNextInnings()
  expect(await addClubPlayersToMatch(session(), { 1: {}, 2: { 9: 'Ida' } })).toBe(true)
  expect(asked[0]).toBe('/saveLiveMatchInfo?clubId=7&matchId=345')
  expect(session().continueScoring).toMatchObject({
    currentInningsNumber: 2,
    battingTeamPlayers: { 3: 'Eli', 9: 'Ida' },
  })
})

test('a refused save says why', async () => {
  fakeService({ '/saveLiveMatchInfo': { responseState: false, errorMessage: 'Too late' } })
  expect(await addClubPlayersToMatch(session(), { 1: { 9: 'Ida' }, 2: {} })).toBe(false)
  expect(store.getState().error.error).toBe('Too late')
})

test.each([
  [7, ['Please enter first name', 'Please enter last name']],
  [CLUB_IDS[0]!, ['Please enter first name', 'Please enter last name', 'Please enter KTL ID']],
])('a new player of club %i is asked for what is missing', (clubId, complaints) => {
  const onSave = jest.fn()
  renderInApp(<NewPlayerForm clubId={clubId} onSave={onSave} onClose={() => {}} />)
  const type = (label: string, text: string) => {
    fireEvent.press(screen.getByText(label))
    fireEvent.changeText(screen.getByLabelText(label), text)
  }
  fireEvent.press(screen.getByText('Continue'))
  expect(screen.getAllByText(/^Please enter/).map(({ props }) => props.children)).toEqual(complaints)
  type('First Name', 'Zoe')
  type('Last Name', 'Yates')
  if (complaints.length > 2) type('KTL ID', 'K1')
  // The complaints go away as the fields are filled, before Continue is pressed again.
  expect(screen.queryByText(/^Please enter/)).toBeNull()
  fireEvent.press(screen.getByText('Continue'))
  // Fields that were left alone arrive as empty texts. The id is made up along the way, so only
  // its type can be checked.
  expect(onSave).toHaveBeenCalledWith({
    firstName: 'Zoe',
    lastName: 'Yates',
    jerseyNumber: '',
    email: '',
    phoneNumber: '',
    customPlayerId: complaints.length > 2 ? 'K1' : '',
    newPlayerId: expect.any(Number),
  })
})
