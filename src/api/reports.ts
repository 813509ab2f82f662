import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi } from '#/core/rest/restClient'
import { sendQuietly, tellAgain } from '#/core/rest/send'

import type { Id, MatchIds } from './ids'

/** The reports that captains and umpires file of a match. Times of day are texts such as "02:05 pm". */

/** An answer as it was stored, maybe by an older form. */
export type Stored = string | number | null

type CaptainsQuestion = `u${1 | 2}Asses${'' | 1 | 2 | 3 | 4}`
type OfUmpire = `u${1 | 2}${'ArrivalTime' | 'FeedBack' | 'Name'}`
type CaptainsFeedback = 'venueFeedBack' | 'scorerFeedBack' | 'otherFeedBacks' | 'anyOtherComment'

/** What the service tells of the match beside the captain's answers. */
interface CaptainsMatch {
  seriesName?: string
  matchType?: string
  /** MM/DD/YYYY */
  matchDate?: string
  matchLocation?: string
  cTeamName?: string
  cName?: string
  cEmail?: string
  cPhone?: string
  toss?: string
  scheduledStartTime?: string
  firstInningsStartTime?: string
  breakTime?: string
  secondInningsStartTime?: string
  secondInningsEndTime?: string
  result?: string
  t1Total?: string
  t2Total?: string
}

/** What a captain says about the two umpires. */
export type CaptainMatchReport = CaptainsMatch &
  Partial<Record<CaptainsQuestion | `${CaptainsQuestion}Feedback` | CaptainsFeedback | 'rating', Stored>> &
  Partial<Record<OfUmpire, string | null>> & { docLinks?: string[] | null }

/** When something began and when it ended. */
export interface ReportTimePair {
  values1?: string | null
  values2?: string | null
}

export interface UmpireReportIncident {
  incidentType?: Stored
  desc?: string | null
  /** The id of the player. */
  name?: Stored
  /** The id of the team. */
  team?: Stored
  time?: string | null
  offence?: string | null
  /** The over, a point and the ball in it. */
  over?: string | null
}

/** What the service tells of the match beside the umpire's answers. */
type UmpiresMatch = Partial<
  Record<
    | 'series'
    | 'division'
    | 'venue'
    | 'matchDate'
    | 'scheduleTime'
    | `team${1 | 2}Name`
    | `team${'One' | 'Two'}Captain`
    | `umpire${1 | 2}${'Name' | 'Email'}`
    | `scorer${'Name' | 'Email'}`
    | 'tossWon'
    | 'matchType'
    | 'result'
    | 'dlsUsed',
    string | null
  > &
    Record<
      `team${'One' | 'Two'}${'Overs' | 'Total' | 'Points'}` | 'oversReduced' | 'revisedTarget',
      string | number | null
    >
>

type UmpiresQuestion = `asses${'' | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13}`

/** What an umpire says about the match. The association asks other things under some of the same names. */
export interface UmpireMatchReport extends UmpiresMatch, Partial<Record<UmpiresQuestion, Stored>> {
  matchId?: Id
  anyOtherComments?: string | null
  docLinks?: (string | null)[] | null

  otherMatters?: string | null
  groundCondition?: string | null
  innings1?: ReportTimePair | null
  innings2?: ReportTimePair | null
  interval1?: ReportTimePair[] | null
  interval2?: ReportTimePair[] | null
  interrupt1?: ReportTimePair[] | null
  interrupt2?: ReportTimePair[] | null
  /** The service takes them under names with a capital letter. */
  allowances1?: { values1?: string | null }[] | null
  allowances2?: { values1?: string | null }[] | null
  incidents?: UmpireReportIncident[] | null
}

/** The association's report has members of its own. */
export type AssociationMatchReport = UmpireMatchReport &
  Partial<
    Record<
      | 'offence'
      | 'otherOffence'
      | `${'start' | 'end'}Time${1 | 2}`
      | `innings${1 | 2}Asses${1 | 2 | 3 | 4 | 5 | 6 | 7}`,
      string | null
    >
  >

export interface ReportIds extends MatchIds {
  fixtureId?: Id
}

/**
 * Reads a report. One that nobody has filed yet may come as an error; but a server on the way that fails says nothing
 * about it. `blank` stands for one that comes without anything in it.
 */
async function readReport<Report>(path: string, { clubId, matchId, fixtureId = '' }: ReportIds, blank?: Report) {
  const result = await getApi<ResponseEnvelope<Report> & { error?: unknown }>(
    requestUrl(path, { clubId, matchId, fixtureId }),
  )
  if (!result?.data) return undefined
  const { data: reply, errorStatus = 0 } = result
  if (reply.error && errorStatus < 500) return { responseState: true, data: undefined }
  return errorStatus ? { ...reply, responseState: false } : { ...reply, data: reply.data ?? blank }
}

export const getCaptainReport = (match: ReportIds) =>
  readReport<CaptainMatchReport>('/match/getCaptainMatchReport', match)

export const submitCaptainMatchReportThunk = ({ clubId, matchId }: ReportIds, report: CaptainMatchReport) =>
  tellAgain(() => sendQuietly<string>(requestUrl('/match/saveCaptainMatchReport', { clubId, matchId }), report))

export const getUmpireReport = (match: ReportIds) =>
  readReport<AssociationMatchReport>('/match/getUmpireMatchReport', match, {})

export const submitUmpireMatchThunk = ({ clubId, matchId, fixtureId = '' }: ReportIds, report: UmpireMatchReport) =>
  tellAgain(() =>
    sendQuietly<string>(requestUrl('/match/saveUmpireMatchReport', { clubId, matchId, fixtureId }), report),
  )
