import type { Id } from '#/api/ids'
import type { StoredMessage } from '#/api/messages'

import { chatRoutes } from '../../../../service/routes/chat'
import { Refusal, type RouteContext } from '../../../../service/routing'
import { loadSampleData } from '../../../../service/sampleData'
import { beginSession } from '../../../../service/session'
import { presentMembers } from '../../../../service/chats'
import { store } from '../../../../service/store'

/** The chat of the online service in memory, for phones whose lines a test spoils. */

/**
 * How a phone reaches the service. What is late keeps its order. "stale" is the line of a phone that has changed its network:
 * requests find the new one, while the old connection seems to stand and carries nothing.
 */
export type Line = 'good' | 'slow' | 'off' | 'broken' | 'without answers' | 'stale'

type Listener = (...values: never[]) => void

const later = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

const delay = { slow: 3000 } as Partial<Record<Line, number>>
const carries = (line: Line) => line === 'good' || line === 'slow' || line === 'without answers'

/** One end of the live connection, as the app's package gives it. */
class Connection {
  connected = false
  private isEnded = false
  /** It carries nothing any more, and doesn't know. */
  isDead = false
  private readonly listeners: [string, Listener][] = []
  readonly io = { opts: {}, on: () => {} }

  constructor(private readonly phone: Phone) {
    phone.connections.add(this)
    void this.followLine()
  }
  on = (name: string, listener: Listener) => void this.listeners.push([name, listener])
  private tell = (name: string, ...values: unknown[]) =>
    this.listeners.filter(([one]) => one === name).forEach(([, listener]) => listener(...(values as never[])))

  /** A line that has carried nothing for a moment takes its connection with it, which notices that late. */
  async followLine() {
    const { line } = this.phone
    if (this.connected && !carries(line)) this.isDead = true
    if (this.isDead) {
      await later(line === 'off' ? 0 : 20_000)
      if (!this.isDead) return
      this.end('ping timeout')
    }
    await later(500)
    if (this.connected || this.isEnded || ['off', 'broken'].includes(this.phone.line)) return
    // It finds the new network, too.
    if (this.phone.line === 'stale') this.phone.line = 'good'
    this.connected = true
    this.tell('connect')
  }

  private end(reason: string) {
    const { connected } = this
    Object.assign(this, { connected: false, isDead: false })
    if (connected) this.tell('disconnect', reason)
  }

  disconnect() {
    this.isEnded = true
    this.phone.connections.delete(this)
    this.end('io client disconnect')
  }

  async emit(event: string, { members = [], ...body }: { members?: Id[] } & Record<string, unknown>) {
    if (this.isDead) return
    await later(delay[this.phone.line] ?? 5)
    const { message, status } = body as { message?: StoredMessage; status?: string }
    const conversationId = Number(message?.conversationId ?? body.conversationId)
    const present = presentMembers(store.conversations.find((one) => one.conversationId === conversationId)!)
    for (const { userId, connections } of phones.values())
      if (members.map(Number).includes(userId) && present.includes(userId))
        for (const connection of connections)
          void (event === 'sendMessage'
            ? connection.receive('getMessage', { message })
            : connection.receive('messageStatusChanged', { conversationId, status }))
  }

  private async receive(event: string, body: object) {
    await later(delay[this.phone.line] ?? 5)
    if (this.connected && !this.isDead) this.tell(event, structuredClone(body))
  }
}

class Phone {
  line: Line = 'good'
  readonly connections = new Set<Connection>()
  constructor(readonly userId: number) {}
}

const phones = new Map<string, Phone>()
let startedAt = 0
let storedAt = 0

const messagesOf = (conversationId: number) =>
  store.conversations.find((conversation) => conversation.conversationId === conversationId)!.messages

export const chatService = {
  reset() {
    loadSampleData()
    storedAt = startedAt = Date.now()
  },
  /** The token and the connection of a user's phone. */
  addPhone(userId: number) {
    const token = beginSession(store.accounts.find((account) => account.userId === userId)!)
    const phone = new Phone(userId)
    phones.set(token, phone)
    return {
      token,
      changeLine(line: Line) {
        phone.line = line
        phone.connections.forEach((connection) => void connection.followLine())
      },
      isCutOff: () => [...phone.connections].some(({ isDead }) => isDead),
    }
  },
  /** Takes the place of `io`. */
  connect: (_: string, { query }: { query: { authToken: string } }) => new Connection(phones.get(query.authToken)!),
  /** What has been written since the start, the oldest first. */
  newMessages: (conversationId: number) =>
    messagesOf(conversationId).filter(({ timestamp }) => Date.parse(timestamp) >= startedAt),
}

/** Takes the place of `fetch`. */
export async function askChatService(address: string, { method, body }: { method: string; body?: string }) {
  const { pathname: path, searchParams } = new URL(address)
  const query = Object.fromEntries(searchParams)
  const { line } = phones.get(query['X-Auth-Token'] ?? query.authToken ?? '') ?? { line: 'good' as const }
  const fail = () => Promise.reject(new TypeError('Network request failed'))
  if (line === 'off' || line === 'broken') return fail()
  await later(delay[line] ?? 5)
  // No two messages are stored at the same moment.
  while (Date.now() <= storedAt) await later(1)
  if (path.endsWith('/createMessage')) storedAt = Date.now()
  let reply: object
  try {
    const handler = chatRoutes[`${method} ${path}`]
    const data = handler?.({ method, path, query, body: body && JSON.parse(body) } as unknown as RouteContext)
    reply = { responseState: true, data: structuredClone(data ?? null) }
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    reply = { responseState: false, errorMessage: error.message }
  }
  await later(delay[line] ?? 5)
  return line === 'without answers' ? fail() : { ok: true, status: 200, json: async () => reply }
}
