import { io } from 'socket.io-client'

import { store } from '#/app/store'
import { setLoginDetails, type LoginDetails } from '#/core/session/loginSlice'
import { handleSignOut } from '#/screens/account/session'

import { SocketApis } from './SocketApis'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('socket.io-client', () => ({
  io: jest.fn(() => ({ on: jest.fn(), io: { on: jest.fn() }, disconnect: jest.fn() })),
}))
global.fetch = async () => ({ ok: true, status: 200, json: async () => ({}) }) as Response

test('a connection that failed is tried again', async () => {
  jest.mocked(io).mockImplementationOnce(() => {
    throw new Error('offline')
  })
  await expect(SocketApis.getInstance()).rejects.toThrow('offline')
  await SocketApis.getInstance()
  await SocketApis.unSubscribe()
  jest.mocked(io).mockClear()
})

test('a connection serves one user and ends with the session', async () => {
  store.dispatch(setLoginDetails({ userId: 7 } as LoginDetails))
  const first = await SocketApis.getInstance()
  expect(await SocketApis.getInstance()).toBe(first)

  await handleSignOut()
  const [connection] = jest.mocked(io).mock.results
  expect(connection!.value.disconnect).toHaveBeenCalled()

  store.dispatch(setLoginDetails({ userId: 8 } as LoginDetails))
  expect(await SocketApis.getInstance()).not.toBe(first)
  expect(io).toHaveBeenLastCalledWith(
    expect.anything(),
    expect.objectContaining({ query: expect.objectContaining({ userId: 8 }) }),
  )
})
