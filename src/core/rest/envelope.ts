/** What every request of the core, social and chat interfaces answers with. */
export interface ResponseEnvelope<Data = unknown> {
  responseState: boolean
  data: Data
  errorCode?: string
  errorMessage?: string
  rootCause?: string
}

/** What the administration of leagues, series, teams and fixtures answers with instead. */
export interface ResourceResponse<Data = unknown> {
  error?: unknown
  status?: string
  message?: { text?: string }
  data: Data
}
