import { fork, type ChildProcess } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import { after, afterEach, before } from 'node:test'

import type { MatchChanges } from '../service/liveMatches'
import type { PlannedAnswer } from '../service/testing'
import type { ServiceRequest } from '../service/routing'
import { closeBrowser, closePages } from './browser'
import { eventually } from './steps'

/** The local service in a process of its own, and its ways in for tests. */
export class LocalService {
  /** Where the app and its service are. */
  address = ''
  private child?: ChildProcess

  /** Takes any free port, and the same one again after a stop. */
  async start() {
    this.child = fork(join(__dirname, '..', 'service', 'main.ts'), {
      execArgv: ['--import', 'tsx'],
      env: { ...process.env, SAMPLE_DAY: '05/05/2026', PORT: new URL(this.address || 'http://localhost:0').port },
      stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
    })
    const failed = once(this.child, 'exit').then(() => Promise.reject(new Error('The service did not start')))
    const [address] = (await Promise.race([once(this.child, 'message'), failed])) as [string]
    this.address = address
    return this
  }

  async stop() {
    if (!this.child?.kill('SIGKILL')) return
    await once(this.child, 'exit')
  }

  /** What the app asked, in order; of one path when its end is given. */
  async requests(path = '') {
    const requests = (await this.call('GET', 'requests')) as ServiceRequest[]
    return requests.filter((request) => request.path.endsWith(path))
  }

  /** The last request for a path, which may still be on its way. */
  sent = (path: string) => eventually(async () => (await this.requests(path)).at(-1))
  /** The body of that request. */
  sentBody = async (path: string) => (await this.sent(path)).body as Record<string, unknown>

  clearRequests = () => this.call('DELETE', 'requests')
  /** Plans how the next answers go wrong. */
  answer = (planned: PlannedAnswer) => this.call('POST', 'answers', planned)
  /** Plans what the next answers tell. */
  reply = (path: string, data: unknown, times = 1) => this.answer({ path, times, body: { responseState: true, data } })
  replyAlways = (path: string, data: unknown) => this.reply(path, data, 999)
  /** Plans that the next request for a path is refused. */
  refuse = (path: string, errorMessage: string) => this.answer({ path, body: { responseState: false, errorMessage } })
  /** The same for administration, which answers in a form of its own. */
  refuseResource = (path: string, text: string) =>
    this.answer({ path, body: { error: true, status: 'Error', message: { text } } })
  /** Changes a match; under a new id, one more like 9001 is added first. */
  changeMatch = (match: MatchChanges & { matchId: number }) => this.call('POST', 'match', match)
  /** Puts the sample data back. */
  reset = () => this.call('POST', 'reset')

  private async call(method: string, path: string, body?: object) {
    const response = await fetch(`${this.address}/test/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    })
    return response.json()
  }
}

/** What the app asked for, without its version and the token. */
export const askedFor = ({ query: { v: _, 'X-Auth-Token': __, ...query } }: ServiceRequest) => query

/** A service for the tests of a file. Each test finds it, and its sample data, as at the start. */
export function startForTests() {
  const service = new LocalService()
  before(() => service.start())
  afterEach(async () => {
    await closePages()
    await service.reset()
    await service.clearRequests()
  })
  after(async () => {
    await closeBrowser()
    await service.stop()
  })
  return service
}
