import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import { buffer } from 'node:stream/consumers'
import { setTimeout as wait } from 'node:timers/promises'

import type { ResponseEnvelope } from '#/core/rest/envelope'

import { attachChatSocket } from './chatSocket'
import { recordRequest, takePlannedAnswer, testRoutes } from './testing'
import { routes } from './routes'
import { Bare, Refusal, routeFinder, type Handler, type RouteContext } from './routing'
import { loadSampleData } from './sampleData'
import { accountOf } from './session'
import { findFile, sendFile } from './webFiles'

const findRoute = routeFinder(routes)
const findTestRoute = routeFinder(testRoutes)

async function readRequest(incoming: IncomingMessage) {
  const url = new URL(incoming.url ?? '/', 'http://service')
  const rawBody = await buffer(incoming)
  const text = rawBody.toString('utf8')
  return {
    method: incoming.method ?? 'GET',
    path: url.pathname,
    query: Object.fromEntries(url.searchParams),
    headers: incoming.headers,
    body: text && incoming.headers['content-type']?.startsWith('application/json') ? JSON.parse(text) : text,
    rawBody,
  }
}

function sendJson(outgoing: ServerResponse, status: number, body: unknown) {
  outgoing.writeHead(status, { 'Content-Type': 'application/json; charset=utf-8' })
  outgoing.end(typeof body === 'string' ? body : JSON.stringify(body))
}

/** Everybody who has signed in runs all leagues and their matches; guests look at everything and change nothing. */
const asGuest = (data: unknown): unknown =>
  data && JSON.parse(JSON.stringify(data, (name, value) => (/^can[A-Z]/.test(name) ? 0 : value)))

/** Runs a handler and puts what it gives into the envelope that the app reads. */
async function answer(handler: Handler, request: RouteContext): Promise<unknown> {
  try {
    const data = await handler(request)
    if (data instanceof Bare) return data.body
    const isGuest = !accountOf(request.query['X-Auth-Token'])
    return { responseState: true, data: (isGuest ? asGuest(data) : data) ?? null } satisfies ResponseEnvelope
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    return {
      responseState: false,
      data: null,
      errorMessage: error.message,
      ...error.details,
    } satisfies ResponseEnvelope
  }
}

const answerUnknown: Handler = ({ method, path }) => {
  console.log(`Not known here, answered with an empty success: ${method} ${path}`)
  return []
}

function allowOtherOrigins({ headers }: IncomingMessage, outgoing: ServerResponse) {
  outgoing.setHeader('Access-Control-Allow-Origin', '*')
  outgoing.setHeader('Access-Control-Expose-Headers', 'Content-Range')
  outgoing.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, DELETE')
  outgoing.setHeader('Access-Control-Allow-Headers', headers['access-control-request-headers'] ?? '*')
}

async function serve(incoming: IncomingMessage, outgoing: ServerResponse) {
  allowOtherOrigins(incoming, outgoing)
  if (incoming.method === 'OPTIONS') return void outgoing.writeHead(204).end()

  const request = await readRequest(incoming)
  const { method, path } = request
  // Pages of other sites that the developer has open name themselves, and learn nothing of what was asked.
  const testRoute = incoming.headers.origin ? undefined : findTestRoute(method, path)
  if (testRoute) return sendJson(outgoing, 200, await answer(testRoute.handler, { ...request, params: {} }))
  const route = findRoute(method, path)
  const file = route ? undefined : findFile(path)
  if (file) return sendFile(incoming, outgoing, file)

  recordRequest(request)
  const planned = takePlannedAnswer(request)
  // Two lengths are no answer. After a mere hang-up a browser would ask once more by itself.
  if (planned.drop) return void incoming.socket.end('HTTP/1.1 200 OK\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\n')

  const { handler, params } = route ?? { handler: answerUnknown, params: {} }
  const isReplaced = planned.status !== undefined || planned.body !== undefined
  const body = isReplaced
    ? (planned.body ?? { responseState: false })
    : await answer(handler, { ...request, params, acknowledge: planned.acknowledge?.map(String) })
  if (planned.delayMs) await wait(planned.delayMs)
  sendJson(outgoing, planned.status ?? 200, body)
}

/** The online service in small: its interfaces, its chat socket, its web root and the browser app, at one address. */
export function createService() {
  loadSampleData()
  const server = createServer((incoming, outgoing) => {
    serve(incoming, outgoing).catch((error: unknown) => {
      console.error(`${incoming.method} ${incoming.url?.split('?')[0]} failed:`, error)
      if (!outgoing.headersSent) sendJson(outgoing, 500, { responseState: false, errorMessage: String(error) })
    })
  })
  // A service that was held up would close idle connections before it reads what has come over them.
  server.keepAliveTimeout = 0
  attachChatSocket(server)
  return server
}
