/*
 * Tests following a league and storing pictures against the real store, with only fetch, the
 * content token and the toast replaced. Each test sets the replies of fetch, runs a controller
 * function, and then looks at the held answer, the login state or the list of requested addresses.
 * The store and the fetch mock are reset before each test, so state set by one doesn't leak into
 * the next.
 */
import { getLeagueSocialThunk } from '#/api/leagues'
import { store } from '#/app/store'
import { ask, heldAnswer } from '#/core/answers/held'
import { setLoginDetails, type LoginDetails } from '#/core/session/loginSlice'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'

import { savePicture, toggleFollowing, type HeaderOwner } from './detailsHeaderController'

// Jest lifts these mocks above the imports, so the controller already gets the replacements when
// it loads.
jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/ui/controls/dialogs/ShowToast', () => ({ ShowToast: jest.fn() }))

const fetchMock = jest.fn()
global.fetch = fetchMock
const reply = (body: object) => ({ ok: true, status: 200, json: async () => body })

/**
 * Reduces each call to path and query so that it compares easily. The base address is needed for
 * relative paths, 'v' and the token are dropped as irrelevant to the tests, and a leading '/core'
 * is cut. The question mark stays even when no parameter is left, as in
 * '/media/saveUserProfileImage?'.
 */
const asked = () =>
  fetchMock.mock.calls.map(([address]) => {
    const { pathname, searchParams } = new URL(address, 'http://service')
    searchParams.delete('v')
    searchParams.delete('X-Auth-Token')
    return `${pathname.replace(/^\/core/, '')}?${searchParams}`
  })

const clubId = 5
const social = () => heldAnswer(getLeagueSocialThunk, { clubId })

beforeEach(() => {
  store.dispatch({ type: 'RESET' })
  fetchMock.mockReset()
  // The fallback for calls without a queued reply: a success with empty data.
  fetchMock.mockResolvedValue(reply({ responseState: true, data: {} }))
})

describe('following a league', () => {
  beforeEach(async () => {
    store.dispatch(setLoginDetails({ userId: 7 } as LoginDetails))
    // Queued for a single call, so only the load below receives it; later calls get the fallback.
    fetchMock.mockResolvedValueOnce(
      reply({ responseState: true, data: { pageId: 3, following: '0', followersCount: '4' } }),
    )
    await ask(getLeagueSocialThunk, { clubId })
    // Clears the recorded load, so that asked() lists just what the test itself causes. Unlike
    // mockReset it keeps the fallback reply.
    fetchMock.mockClear()
  })

  test('shows at once and is told to the service', async () => {
    const first = toggleFollowing(clubId)
    // Checked before anything is awaited, which proves the change doesn't wait for the service.
    // The loaded strings '0' and '4' have become the numbers 1 and 5.
    expect(social()).toMatchObject({ following: 1, followersCount: 5 })
    // Pressed again before the reply has come.
    const second = toggleFollowing(clubId)
    expect(social()).toMatchObject({ following: 0, followersCount: 4 })
    await Promise.all([first, second])
    // Neither late reply may disturb the state left by the second press.
    expect(social()).toMatchObject({ following: 0, followersCount: 4 })
    expect(asked()).toEqual([
      '/QXAPI/league/followUnfollow?pageIdToFollow=3&action=FOLLOWED',
      '/QXAPI/league/followUnfollow?pageIdToFollow=3&action=UNFOLLOWED',
    ])
  })

  test.each([
    ['the service refuses it', () => fetchMock.mockResolvedValue(reply({ responseState: false }))],
    ['there is no answer', () => fetchMock.mockRejectedValue(new TypeError('Network request failed'))],
  ])('is taken back when %s', async (_, fail) => {
    fail()
    await toggleFollowing(clubId)
    // The strings are back in place of the numbers, so the earlier values themselves were restored
    // and not counted back from 5 to 4.
    expect(social()).toMatchObject({ following: '0', followersCount: '4' })
  })

  test('asks a guest to log in', async () => {
    store.dispatch(setLoginDetails(undefined))
    await toggleFollowing(clubId)
    expect(store.getState().login.isSessionExpired).toBe(true)
    // The guest is stopped before any request goes out.
    expect(asked()).toEqual([])
  })
})

// Each row holds an owner, the kind of picture and the two requests expected in order: the upload,
// then the reload of that owner's details. The player's upload carries no id in its address,
// though the reload does.
test.each<[HeaderOwner, 'logo' | 'backGround', string[]]>([
  [{ type: 'league', clubId }, 'logo', ['/media/saveClubLogo?clubId=5', '/league/getLeagueDetails?clubId=5']],
  [
    { type: 'series', clubId, seriesId: 70 },
    'backGround',
    ['/media/saveSeriesBackGroundImage?clubId=5&seriesId=70', '/series/getSeriesDetails?clubId=5&seriesId=70'],
  ],
  [
    { type: 'team', clubId, seriesId: 70, teamId: 11 },
    'logo',
    ['/media/saveTeamLogo?clubId=5&seriesId=70&teamId=11', '/team/getTeam?clubId=5&seriesId=70&teamId=11'],
  ],
  [
    { type: 'player', playerId: 3, userId: 7 },
    'logo',
    ['/media/saveUserProfileImage?', '/user/getUserDetails?playerId=3'],
  ],
])('stores a picture of %o, then loads its details', async (owner, type, requests) => {
  await savePicture(owner, { data: 'data:image/png;base64,AAAA', type })
  expect(asked()).toEqual(requests)
  // The first call is the upload. Its body holds the picture alone, since the kind of picture is
  // told by the path.
  expect(fetchMock.mock.calls[0][1].body).toBe('{"data":"data:image/png;base64,AAAA"}')
})

test('tells that a picture was refused', async () => {
  fetchMock.mockResolvedValue(reply({ responseState: false, errorMessage: 'Too large' }))
  await savePicture({ type: 'league', clubId }, { data: '', type: 'logo' })
  // The message of the service reaches the user word for word.
  expect(ShowToast).toHaveBeenCalledWith({ title: 'Too large', variant: 'Error' })
})
