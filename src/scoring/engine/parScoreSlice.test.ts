import { store } from '#/app/store'
import { getState } from '#/core/state/storeRef'

import { parScoreThunk } from './parScoreSlice'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

test('a table that arrives late is not taken for the match that was asked for since', async () => {
  const answers: Record<string, () => void> = {}
  global.fetch = jest.fn(async (address: string) => {
    const matchId = new URL(address).searchParams.get('matchId')!
    await new Promise<void>((resolve) => (answers[matchId] = resolve))
    return {
      ok: true,
      status: 200,
      json: async () => ({ responseState: true, data: { balls: [{ oversBowled: matchId }] } }),
    }
  }) as never

  const [left, shown] = [1, 2].map((matchId) => store.dispatch(parScoreThunk({ clubId: 12, matchId })))
  await new Promise(setImmediate)
  answers[1]!()
  await left
  expect(getState().parScore).toMatchObject({ meta: { isLoading: true } })
  expect(getState().parScore.data).toBeUndefined()
  answers[2]!()
  await shown
  expect(getState().parScore).toMatchObject({ meta: { isLoading: false }, data: { balls: [{ oversBowled: '2' }] } })
})
