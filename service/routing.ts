import type { IncomingHttpHeaders } from 'node:http'

/** A request as the routes see it and as `GET /test/requests` lists it. */
export interface ServiceRequest {
  method: string
  path: string
  query: Record<string, string>
  headers: IncomingHttpHeaders
  /** Parsed where it is JSON, else the text. */
  body: unknown
}

export interface RouteContext extends ServiceRequest {
  /** The parts of the path that the route names with a colon. */
  params: Record<string, string>
  /** The body as it came, for forms with files. */
  rawBody: Buffer
  /** The client ids that a test lets the service acknowledge; without it all are. */
  acknowledge?: string[]
}

/** Gives the `data` of the reply. */
export type Handler = (request: RouteContext) => unknown

/** Handlers by method and path, such as "GET /core/team/getTeam". */
export type Routes = Record<string, Handler>

/** Ends a request with `responseState` false and a message for the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly details: { errorCode?: string; rootCause?: string } = {},
  ) {
    super(message)
  }
}

/** The body of a reply that has no envelope. */
export class Bare {
  constructor(readonly body: unknown) {}
}

const pattern = (route: string) => new RegExp(`^${route.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`)

/** Finds the handler of a request, and the values of the path's named parts. */
export function routeFinder(routes: Routes) {
  const table = Object.entries(routes).map(([route, handler]) => ({ pattern: pattern(route), handler }))
  return (method: string, path: string) => {
    for (const { pattern, handler } of table) {
      const match = pattern.exec(`${method} ${path}`)
      if (match) return { handler, params: { ...match.groups } }
    }
    return undefined
  }
}
