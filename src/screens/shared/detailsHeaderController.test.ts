import { store } from '#/app/store'
import { setLoginDetails, type LoginDetails } from '#/core/session/loginSlice'
import { getLeagueSocialData } from '#/core/state/selectors'
import { setSelectedLeague, updateFollowCount } from '#/screens/league/leagueSlice'

import { savePicture, toggleFollowing, type HeaderOwner } from './detailsHeaderController'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const fetchMock = jest.fn()
global.fetch = fetchMock
const reply = (body: object) => ({ ok: true, status: 200, json: async () => body })

const asked = () =>
  fetchMock.mock.calls.map(([address]) => {
    const { pathname, searchParams } = new URL(address, 'http://service')
    searchParams.delete('v')
    searchParams.delete('X-Auth-Token')
    return `${pathname.replace(/^\/core/, '')}?${searchParams}`
  })

beforeEach(() => {
  store.dispatch({ type: 'RESET' })
  fetchMock.mockReset()
  fetchMock.mockResolvedValue(reply({ responseState: true, data: {} }))
  store.dispatch(setSelectedLeague({ clubId: 5 }))
})

describe('following a league', () => {
  beforeEach(() => {
    store.dispatch(setLoginDetails({ userId: 7 } as LoginDetails))
    // Followed by the user alone, then by nobody.
    store.dispatch(updateFollowCount())
    store.dispatch(updateFollowCount())
  })

  test('shows at once and is told to the service', async () => {
    const first = toggleFollowing()
    expect(getLeagueSocialData()).toEqual({ following: 1, followersCount: 1 })
    await first
    await toggleFollowing()
    expect(getLeagueSocialData()).toEqual({ following: 0, followersCount: 0 })
    expect(asked()).toEqual([
      '/QXAPI/league/followUnfollow?action=FOLLOWED',
      '/QXAPI/league/followUnfollow?action=UNFOLLOWED',
    ])
  })

  test.each([
    ['the service refuses it', () => fetchMock.mockResolvedValue(reply({ responseState: false }))],
    ['there is no answer', () => fetchMock.mockRejectedValue(new TypeError('Network request failed'))],
  ])('is taken back when %s, in the league that it was for', async (_, fail) => {
    fail()
    const following = toggleFollowing()
    store.dispatch(setSelectedLeague({ clubId: 6 }))
    await following
    expect(getLeagueSocialData()).toBeUndefined()
    store.dispatch(setSelectedLeague({ clubId: 5 }))
    expect(getLeagueSocialData()).toEqual({ following: 0, followersCount: 0 })
  })

  test('asks a guest to log in', async () => {
    store.dispatch(setLoginDetails(undefined))
    await toggleFollowing()
    expect(store.getState().login.isSessionExpired).toBe(true)
    expect(asked()).toEqual([])
  })
})

test.each<[HeaderOwner, 'logo' | 'backGround', string[]]>([
  [{ type: 'league' }, 'logo', ['/media/saveClubLogo?clubId=5', '/league/getLeagueDetails?clubId=5']],
  [
    { type: 'series', seriesId: 70 },
    'backGround',
    ['/media/saveSeriesBackGroundImage?clubId=5&seriesId=70', '/series/getSeriesDetails?clubId=5&seriesId=70'],
  ],
  [
    { type: 'team', seriesId: 70, teamId: 11 },
    'logo',
    ['/media/saveTeamLogo?clubId=5&seriesId=70&teamId=11', '/team/getTeam?clubId=5&seriesId=70&teamId=11'],
  ],
  [
    { type: 'player', playerId: 3, userId: 7 },
    'logo',
    ['/media/saveUserProfileImage?', '/user/getUserDetails?playerId=3'],
  ],
  [{ type: 'series' }, 'logo', []],
])('stores a picture of %o, then loads its details', async (owner, type, requests) => {
  await savePicture(owner, { data: 'data:image/png;base64,AAAA', type })
  expect(asked()).toEqual(requests)
  if (requests.length) expect(fetchMock.mock.calls[0][1].body).toBe('{"data":"data:image/png;base64,AAAA"}')
})
