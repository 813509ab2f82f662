import { getCaptainReport, submitCaptainMatchReportThunk } from '#/api/reports'

import { MatchReport, useIsAssociation } from '../MatchReport'
import { captainForm } from './captainForm'

/** What the captain of a team says about the two umpires. */
export default function CaptainMatchReportScreen() {
  const form = captainForm({ isAssociation: useIsAssociation() })
  return <MatchReport form={form} load={getCaptainReport} save={submitCaptainMatchReportThunk} />
}
