/*
 * Runs each series-settings thunk against a fake `fetch` and compares the method, address and body
 * it sends with a table row. The token comes from the store, so it is put there before the thunk
 * runs. Replies are not checked.
 */
import { store } from '#/app/store'
import { setUserInStore } from '#/core/session/loginSlice'
import { BASE_URL } from '#/core/settings'

import {
  createProSeriesDivisionsThunk,
  createStandardSeriesThunk,
  deleteDivisionThunk,
  deletePoweplayThunk,
  deleteStandardSeriesThunk,
  updateDivisionThunk,
  updateProSeriesThunk,
  updateStandardSeriesThunk,
  type SeriesSettingsPayload,
} from './seriesSettings'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
// Makes encrypted ids predictable: series 12 must show as `e12`, while a bare 12 in an address
// fails the row.
jest.mock('#/core/idCipher', () => ({ encrypt: (id: string) => `e${id}` }))

const fetchMock = jest.fn(async () => ({ ok: true, status: 200, json: async () => ({ data: { name: 'Gold' } }) }))
global.fetch = fetchMock as unknown as typeof fetch

const ids = { leagueId: 5, seriesId: 12, divisionId: 40 }
const data = { name: 'Gold' } as SeriesSettingsPayload
const wrapped = { token: 'abc', leagueId: 'e5', divisionData: data }

// Addresses are compared as text, so the order of query parameters counts; the order of keys in a
// body doesn't.
test.each([
  ['POST', '/league/e5/series/standard', { token: 'abc', leagueId: 'e5', name: 'Gold' }, createStandardSeriesThunk],
  ['PUT', '/league/series/e12/standard', { token: 'abc', leagueId: 'e5', name: 'Gold' }, updateStandardSeriesThunk],
  ['DELETE', '/series/e12?token=abc&leagueId=e5', undefined, deleteStandardSeriesThunk],
  ['DELETE', '/series/e12/powerplay/3?leagueId=e5&token=abc', undefined, deletePoweplayThunk],
  ['PUT', '/series/e12/pro', { token: 'abc', leagueId: 'e5', name: 'Gold' }, updateProSeriesThunk],
  ['POST', '/series/e12/pro/divisions', { ...wrapped, sameSettings: 'true' }, createProSeriesDivisionsThunk],
  ['PUT', '/series/e12/pro/division/e40', wrapped, updateDivisionThunk],
  ['DELETE', '/series/e12/division/e40?leagueId=e5&token=abc', undefined, deleteDivisionThunk],
] as const)('%s %s', async (method, address, body, thunk) => {
  store.dispatch(setUserInStore('abc'))
  const ask = thunk as (argument: object) => ReturnType<typeof deleteDivisionThunk>
  // One argument serves all rows, with the settings under both `data` and `payload`.
  await ask({ ...ids, data, payload: data, powerplayId: 3 })
  // Calls pile up across rows, hence the last one.
  const [url, sent] = fetchMock.mock.lastCall as unknown as [string, { method: string; body?: string }]
  expect([sent.method, url]).toEqual([method, BASE_URL + address])
  // Without a body this stays undefined, as DELETE rows expect; parsing undefined would throw.
  expect(sent.body && JSON.parse(sent.body)).toEqual(body)
})
