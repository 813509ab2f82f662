import type { Socket } from 'socket.io-client'

import type { ChatMessageStatus } from '#/api/chat'
import type { StoredMessage } from '#/api/messages'
import { authToken } from '#/core/rest/requestUrl'
import { SOCKET_URL } from '#/core/settings'
import { getIsConnected, getOwnUserId } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'

interface StatusReport {
  senderId: string
  conversationId: number | string
  members: (number | string)[]
  status: ChatMessageStatus
}
interface SentMessage {
  senderId: number | string
  members?: string[]
  message: StoredMessage
}
export interface StatusChange extends Pick<StoredMessage, 'conversationId' | 'converstationId'> {
  status: ChatMessageStatus
}

interface ServerEvents {
  getMessage: (event: { message: StoredMessage }) => void
  messageStatusChanged: (event: StatusChange) => void
}
interface AppEvents {
  sendMessage: (event: SentMessage & { authToken: string }) => void
  updateMessageStatus: (event: StatusReport) => void
}

/** The one connection on which messages and their delivery states travel while the app runs. */
export class SocketApis {
  private static instance: Promise<SocketApis> | undefined
  /** Messages that found no line. The next connection takes them along, also when this one is ended before. */
  private static waiting: SentMessage[] = []
  /** Those that were handed over since the line last gave a sign of life. A dead one has swallowed them. */
  private unconfirmed: SentMessage[] = []

  private constructor(private readonly socket: Socket<ServerEvents, AppEvents>) {}

  /**
   * The shared connection of the signed-in user, opened at its first use. In a browser without a network that fails, and
   * the next use tries again.
   */
  static getInstance() {
    const connection = (this.instance ??= this.connect())
    connection.catch(() => {
      if (this.instance === connection) this.instance = undefined
    })
    return connection
  }

  private static async connect() {
    const { io } = await import('socket.io-client')
    const identity = () => ({ userId: getOwnUserId(getState()), authToken: authToken() })
    // What still runs when a session ends would leave the next user a connection on which nothing comes.
    if (!identity().userId) throw new Error('Nobody is signed in')
    const socket: Socket<ServerEvents, AppEvents> = io(SOCKET_URL, {
      path: '/socket/socket.io',
      query: identity(),
    })
    // The token may have changed since.
    socket.io.on('reconnect_attempt', () => void (socket.io.opts.query = identity()))
    const connection = new SocketApis(socket)
    socket.on('connect', () => {
      console.log('Socket connected')
      const { userId } = identity()
      const ownMessages = this.waiting.filter(({ senderId }) => senderId === userId)
      this.waiting = []
      ownMessages.forEach((message) => connection.sendMessage(message))
    })
    socket.on('disconnect', (reason) => {
      console.log('Socket disconnected:', reason)
      const isDead = reason !== 'io client disconnect' || getIsConnected(getState()) === false
      if (isDead) this.waiting.push(...connection.unconfirmed)
      connection.unconfirmed = []
    })
    socket.io.on('ping', () => void (connection.unconfirmed = []))
    socket.io.on('reconnect', (attempt) => console.log('Socket reconnect', attempt))
    // The error holds the request that failed, with the token in its address.
    socket.io.on('reconnect_error', ({ message }) => console.log('Socket reconnect error ', message))
    socket.io.on('reconnect_failed', () => console.log('Socket reconnect failed'))
    return connection
  }

  /** Ends the connection with everything that listens to it; the next use opens a new one. */
  static async unSubscribe() {
    const ended = this.instance
    this.instance = undefined
    await ended?.then(
      ({ socket }) => socket.disconnect(),
      () => {},
    )
  }

  /** Hands a message that the service has stored to the other members. */
  sendMessage(event: SentMessage) {
    if (!this.socket.connected) return void SocketApis.waiting.push(event)
    this.emit('sendMessage', { ...event, authToken: authToken() })
    this.unconfirmed.push(event)
  }

  /** Without a line it is told anew once there is one: until then more may come that wasn't read. */
  updateMessageStatusEvent(event: StatusReport) {
    if (this.socket.connected) this.emit('updateMessageStatus', event)
  }

  private emit<Event extends keyof AppEvents>(name: Event, ...event: Parameters<AppEvents[Event]>) {
    try {
      this.socket.emit(name, ...event)
    } catch (error) {
      console.log(`socket ${name} error`, error)
    }
  }

  /** Listens to incoming messages, as long as the connection lasts. */
  getMessage(listener: ServerEvents['getMessage']) {
    this.socket.on('getMessage', listener)
  }

  /** Listens to messages being delivered and read. */
  messageStatusChangedEvent(listener: ServerEvents['messageStatusChanged']) {
    this.socket.on('messageStatusChanged', listener)
  }

  /** Tells each time that events begin to come: what happened before that they don't say. */
  onConnect(listener: () => void) {
    this.socket.on('connect', listener)
    if (this.socket.connected) listener()
  }
}
