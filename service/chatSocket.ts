import type { Server as HttpServer } from 'node:http'
import { Server } from 'socket.io'

import type { ChatMessage } from '#/api/chat'

import { accountOf } from './session'
import { recordRequest } from './testing'

type Members = (number | string)[] | undefined

interface StatusReport extends Pick<ChatMessage, 'conversationId' | 'status'> {
  members: Members
}

const room = (userId: number | string) => `user ${userId}`
const rooms = (members: Members = []) => members.map(room)

/** Passes chat messages and their states between the devices that are connected. */
export function attachChatSocket(httpServer: HttpServer) {
  const server = new Server(httpServer, { path: '/socket/socket.io', cors: { origin: '*' } })

  server.on('connection', (socket) => {
    const account = accountOf(String(socket.handshake.query.authToken))
    if (!account) return void socket.disconnect()
    void socket.join(room(account.userId))
    socket.onAny((event: string, body: unknown) =>
      recordRequest({ method: 'SOCKET', path: event, query: {}, headers: {}, body }),
    )

    socket.on('sendMessage', ({ members, message }: { members: Members; message: ChatMessage }) => {
      const stamped = { ...message, sender: account.userId, timeNow: new Date().toISOString() }
      server.to(rooms(members)).emit('getMessage', { message: stamped })
    })
    socket.on('updateMessageStatus', ({ members, conversationId, status }: StatusReport) => {
      server.to(rooms(members)).emit('messageStatusChanged', { conversationId, status })
    })
  })
}
