import type { ResponseEnvelope } from '#/core/rest/envelope'
import { otherMeta } from '#/core/state/appSlices'

import { ballsData, type LiveMatch } from '../../../../service/liveMatches'
import type { BallRecord, ClientId, LiveMatchDetails } from '../stateTypes'

/** The scoring requests of the online service, for matches that are kept in memory. */

interface Asked {
  path: string
  body: unknown
}

/** How a request fares: it may be late, come twice or get lost, and so may its answer; or the service refuses it. */
export interface Misbehaviour {
  isLost?: boolean
  arrivesAfter?: Promise<unknown>
  comesTwice?: boolean
  isAnswerLost?: boolean
  answersAfter?: Promise<unknown>
  status?: number
  reply?: Partial<ResponseEnvelope>
  /** Stores and acknowledges only these. */
  accepts?: (clientId: ClientId) => boolean
}

interface HeldMatch {
  match: LiveMatchDetails
  balls: Map<string, BallRecord>
}

export const service = {
  match: {} as LiveMatchDetails,
  balls: new Map<string, BallRecord>(),
  /** Most tests do without. */
  otherMatches: [] as HeldMatch[],
  asked: [] as Asked[],
  nextBallId: 901,
  misbehave: (() => ({})) as (path: string, body: unknown) => Misbehaviour,
  /** The match's records as the service gives them out. */
  scorebook: (matchId?: number) => ballsData({ balls: heldMatch(matchId).balls } as LiveMatch),
  /** The bodies of the requests of a kind. */
  bodies: <Body = BallRecord[]>(name: string) =>
    service.asked.filter(({ path }) => path.endsWith(`/${name}`)).map(({ body }) => body as Body),
}

/** Another match has the same teams, and no balls yet when it is first asked for. */
function heldMatch(matchId = service.match.matchId): HeldMatch {
  if (matchId === service.match.matchId) return service
  const held = service.otherMatches.find(({ match }) => match.matchId === matchId)
  if (!held) service.otherMatches.push({ match: { ...service.match, matchId }, balls: new Map() })
  return held ?? heldMatch(matchId)
}

function saveBalls(matchId: number, balls: BallRecord[], accepts: (clientId: ClientId) => boolean) {
  const clientIds = new Set(balls.map(({ clientId }) => String(clientId)))
  if (clientIds.size < balls.length) throw new Error('Two balls of one request have the same client id')
  const held = heldMatch(matchId).balls
  const accepted = balls.filter(({ clientId }) => accepts(clientId))
  return Object.fromEntries(
    accepted.map((ball) => {
      const key = String(ball.clientId)
      const ballId = held.get(key)?.ballId ?? service.nextBallId++
      held.set(key, { ...ball, ballId, isSaved: true })
      return [key, ballId]
    }),
  )
}

function deleteBalls(body: ClientId[] | { clientIds: ClientId[] }) {
  const clientIds = Array.isArray(body) ? body : body.clientIds
  const deleted = (id: ClientId) =>
    [service, ...service.otherMatches].filter(({ balls }) => balls.delete(String(id))).length
  return Object.fromEntries(clientIds.map((id) => [id, `${deleted(id)} Ball Deleted`]))
}

function answer(
  { pathname: path, searchParams }: URL,
  body: unknown,
  accepts: (clientId: ClientId) => boolean = () => true,
) {
  const matchId = Number(searchParams.get('matchId'))
  if (path.endsWith('/saveBalls')) return saveBalls(matchId, body as BallRecord[], accepts)
  if (path.endsWith('/deleteBalls')) return deleteBalls(body as ClientId[])
  if (path.endsWith('/getBalls')) return structuredClone(service.scorebook(matchId))
  if (path.endsWith('/getLiveMatchInfo')) return structuredClone(heldMatch(matchId).match)
  if (path.endsWith('/getStats')) return { battingStats: [] }
  return null
}

/** Takes the place of `fetch`. */
export async function askService(address: string, init: { body?: string; signal?: AbortSignal }) {
  const url = new URL(address)
  const path = url.pathname
  const body = init.body && JSON.parse(init.body)
  const fate = service.misbehave(path, body)
  const { isLost, isAnswerLost, arrivesAfter, answersAfter, comesTwice, status = 200, reply, accepts } = fate
  service.asked.push({ path, body })

  if (arrivesAfter) await arrivesAfter
  const isTreated = !isLost && status === 200 && !reply
  if (isTreated && comesTwice) answer(url, body, accepts)
  const data = isTreated ? answer(url, body, accepts) : null
  if (isLost || isAnswerLost) await connectionEnds(path, init.signal)
  await Promise.race([answersAfter, ...(answersAfter && init.signal ? [givenUp(init.signal)] : [])])
  return {
    ok: status === 200,
    status,
    json: async () => structuredClone({ responseState: isTreated, data, ...reply }),
  }
}

/** Without a network an upload lasts until the app gives it up; what the app would wait for fails at once. */
const connectionEnds = (path: string, signal?: AbortSignal) =>
  signal && !otherMeta.isConnected && /(save|delete)Balls$/.test(path) ? givenUp(signal) : Promise.reject(lost())

const lost = () => new TypeError('Network request failed')
const givenUp = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(lost())))
