import { inspect } from 'node:util'

import { io } from 'socket.io-client'

import { store } from '#/app/store'
import type { StoredMessage } from '#/api/messages'
import { setLoginDetails, type LoginDetails } from '#/core/session/loginSlice'
import { handleSignOut } from '#/screens/account/session'

import { SocketApis } from './SocketApis'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('socket.io-client', () => ({
  io: jest.fn(() => ({ on: jest.fn(), io: { on: jest.fn() }, disconnect: jest.fn() })),
}))
jest.spyOn(console, 'log').mockImplementation()
global.fetch = async () => ({ ok: true, status: 200, json: async () => ({}) }) as Response

test('a connection that failed is tried again', async () => {
  await expect(SocketApis.getInstance()).rejects.toThrow('Nobody is signed in')
  store.dispatch(setLoginDetails({ userId: 7 } as LoginDetails))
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

test('a failed line leaves no token in the log', async () => {
  await SocketApis.unSubscribe()
  await SocketApis.getInstance()
  const manager = jest.mocked(io).mock.results.at(-1)!.value.io
  const [, tell] = manager.on.mock.calls.find(([name]: string[]) => name === 'reconnect_error')
  tell(Object.assign(new Error('xhr poll error'), { context: { _url: 'https://chat.example/?authToken=secret' } }))
  const line = jest.mocked(console.log).mock.lastCall
  expect(line).toContain('xhr poll error')
  expect(inspect(line)).not.toContain('secret')
})

test('a message that finds no line goes out with the next connection, unless another user opens it', async () => {
  const socket = { on: jest.fn(), io: { on: jest.fn() }, disconnect: jest.fn(), emit: jest.fn(), connected: false }
  jest.mocked(io).mockImplementation(() => socket as never)
  const connect = async () => {
    await SocketApis.getInstance()
    socket.connected = true
    for (const [name, listener] of socket.on.mock.calls) if (name === 'connect') listener()
  }
  const leave = async () => {
    await SocketApis.unSubscribe()
    socket.connected = false
  }
  const write = async (senderId: number) =>
    (await SocketApis.getInstance()).sendMessage({ senderId, message: { messageId: senderId } as StoredMessage })

  await leave()
  await write(8)
  await leave()
  await connect()
  expect(socket.emit).toHaveBeenCalledWith('sendMessage', expect.objectContaining({ senderId: 8 }))

  await leave()
  socket.emit.mockClear()
  await write(8)
  store.dispatch(setLoginDetails({ userId: 9 } as LoginDetails))
  await connect()
  expect(socket.emit).not.toHaveBeenCalled()
})
