import { getUmpireReport, submitUmpireMatchThunk } from '#/api/reports'

import { MatchReport, useIsAssociation } from '../MatchReport'
import { associationForm } from './associationForm'
import { standardForm } from './standardForm'

const requests = { load: getUmpireReport, save: submitUmpireMatchThunk }

/** What an umpire says about the match, the teams and the ground. */
export default function UmpireMatchReportScreen() {
  return useIsAssociation() ? (
    <MatchReport form={associationForm} {...requests} />
  ) : (
    <MatchReport form={standardForm} {...requests} />
  )
}
