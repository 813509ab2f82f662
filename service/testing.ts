import { changeMatch, type MatchChanges } from './liveMatches'
import { Bare, type Routes, type ServiceRequest } from './routing'
import { addSampleMatch, loadSampleData } from './sampleData'
import { store } from './store'

/** How the next answers of a path go wrong. */
export interface PlannedAnswer {
  /**
   * The end of the path, such as "/scoring/livescore/saveBalls"; without it any request is meant. Behind a question mark
   * may stand parameters that the request has to have, such as "/insights/player/batting?insight=outtypes".
   */
  path?: string
  /** For how many requests it holds; one unless said. */
  times?: number
  status?: number
  /** Sent in place of the service's own answer: a text as it stands, anything else as JSON. */
  body?: unknown
  /** The answer comes so much later; what was asked for is done at once. */
  delayMs?: number
  /** The request fails as on a bad line, and nothing is done. */
  drop?: boolean
  /** Only balls with these client ids are stored and acknowledged. */
  acknowledge?: (string | number)[]
}

const asked: ServiceRequest[] = []
const planned: (PlannedAnswer & { times: number })[] = []

/** Of files that were sent their beginning will do. */
const longest = 100_000

export const recordRequest = ({ method, path, query, headers, body }: ServiceRequest) =>
  void asked.push({ method, path, query, headers, body: typeof body === 'string' ? body.slice(0, longest) : body })

function isMeant({ path: wanted = '' }: PlannedAnswer, { path, query }: ServiceRequest) {
  const [end = '', params] = wanted.split('?')
  return path.endsWith(end) && [...new URLSearchParams(params)].every(([name, value]) => query[name] === value)
}

/** What a test has planned for this request. */
export function takePlannedAnswer(request: ServiceRequest): PlannedAnswer {
  const index = planned.findIndex((answer) => isMeant(answer, request))
  const answer = planned[index]
  if (!answer) return {}
  answer.times -= 1
  if (answer.times < 1) planned.splice(index, 1)
  return answer
}

/** The ways in for tests. */
export const testRoutes: Routes = {
  'GET /test/requests': () => new Bare(asked),
  'DELETE /test/requests': () => {
    asked.length = 0
  },
  'POST /test/answers': ({ body }) => {
    planned.push({ times: 1, ...(body as PlannedAnswer) })
  },
  /** Changes a match, say its format; a match that there isn't yet starts as another one like 9001. */
  'POST /test/match': ({ body }) => {
    const { matchId, ...changes } = body as MatchChanges & { matchId: number }
    const match = store.matches.find(({ facts }) => facts.matchId === matchId) ?? addSampleMatch(matchId)
    changeMatch(match, changes)
  },
  /** Puts the sample data back and forgets the planned answers. */
  'POST /test/reset': () => {
    planned.length = 0
    loadSampleData()
  },
}
