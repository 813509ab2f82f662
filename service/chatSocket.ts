import type { Server as HttpServer } from 'node:http'
import { Server } from 'socket.io'

import type { ChatMessageStatus } from '#/api/chat'
import type { Id } from '#/api/ids'
import type { StoredMessage } from '#/api/messages'

import { findConversation, presentMembers } from './chats'
import { accountOf } from './session'
import { recordRequest } from './testing'

interface ToMembers {
  members?: Id[]
}

const room = (userId: Id) => `user ${userId}`

let server: Server | undefined

export const isOnline = (userId: number) => Boolean(server?.sockets.adapter.rooms.has(room(userId)))

/** Passes chat messages and their states between the devices that are connected. */
export function attachChatSocket(httpServer: HttpServer) {
  const sockets = new Server(httpServer, { path: '/socket/socket.io', cors: { origin: '*' } })
  server = sockets

  sockets.on('connection', (socket) => {
    const account = accountOf(String(socket.handshake.query.authToken))
    if (!account) return void socket.disconnect()
    const { userId } = account
    void socket.join(room(userId))
    socket.onAny((event: string, body: unknown) =>
      recordRequest({ method: 'SOCKET', path: event, query: {}, headers: {}, body }),
    )

    /** An event reaches the members that it names, as far as they are in the sender's conversation. */
    const passOn = (event: string, conversationId: Id, members: Id[] = [], body: object) => {
      const conversation = findConversation(userId, conversationId)
      const present = conversation ? presentMembers(conversation) : []
      for (const member of members) if (present.includes(Number(member))) sockets.to(room(member)).emit(event, body)
    }
    socket.on('sendMessage', ({ members, message }: ToMembers & { message: StoredMessage }) => {
      const timeNow = new Date().toISOString()
      // The app also reads the other spelling of the id, which nobody has checked.
      const stamped = { ...message, converstationId: undefined, sender: userId, lastMsgUserId: userId, timeNow }
      passOn('getMessage', message.conversationId, members, { message: stamped })
    })
    socket.on(
      'updateMessageStatus',
      ({ members, conversationId, status }: ToMembers & { conversationId: Id; status: ChatMessageStatus }) =>
        passOn('messageStatusChanged', conversationId, members, { conversationId, status }),
    )
  })
}
