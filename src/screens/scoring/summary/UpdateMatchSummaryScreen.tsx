import { useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'

import { events, report } from '#/core/analytics'
import type { MatchIds } from '#/api/ids'
import { fetchSchedulesThunk } from '#/api/liveMatches'
import { renew } from '#/core/answers/change'
import { decodeEntities } from '#/core/decodeEntities'
import { t } from '#/i18n'
import { screenInFront } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { forgetMatch, openSession, saveLiveMatchInfo, saveLiveMatchInfoThunk } from '#/scoring/engine'
import { closeScoring } from '#/screens/shared/matchCentre'
import { useClose } from '#/screens/shared/useClose'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { FormComponent } from '#/ui/form/FormComponent'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'
import { showRefusal } from '#/ui/controls/dialogs/told'

import { isReadyTo } from '../offline/unsavedBalls'
import {
  loadMatchSummary,
  summaryPayload,
  summaryRules,
  transformMatchData,
  type MatchSummaryDetails,
  type MatchSummaryFormValues,
} from './matchSummary'
import { summaryForm } from './matchSummaryForm'

/** A fixture that nobody has scored has no match yet. */
const sessionOf = ({ clubId, matchId }: Partial<MatchIds>) =>
  Number(matchId) ? openSession({ clubId: Number(clubId), matchId: Number(matchId) }) : undefined

/** The result of a match, written down by hand. */
export default function UpdateMatchSummaryScreen() {
  const { clubId, matchId, fixtureId, type } = useRoute<RouteProp<RootRoutes, 'UpdateMatchSummaryScreen'>>().params
  const close = useEffectEvent(useClose())
  const [details, setDetails] = useState<MatchSummaryDetails>()

  useEffect(() => {
    let isOpen = true
    const load = async () => {
      // The form begins with the score that the service has: what its scorer has last entered belongs to it.
      const session = type === 'scoring' ? sessionOf({ clubId, matchId }) : undefined
      if (session && !(await isReadyTo('endMatch', session))) return isOpen && close()

      const refuse = showRefusal(t('MATCH_SUMMARY'))
      const reply = await loadMatchSummary(clubId, matchId, fixtureId)
      if (!isOpen) return
      if (reply?.data) return setDetails(reply.data)
      // An empty form would wipe out the result that the service has.
      refuse(reply)
      close()
    }
    report(events.initLiveScoringSummary)
    void load()
    return () => void (isOpen = false)
  }, [clubId, matchId, fixtureId, type])

  return (
    <Box pt={13} bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      {details ? <SummaryForm clubId={clubId} details={details} /> : <LoaderComponent />}
    </Box>
  )
}

function SummaryForm({ clubId, details }: { clubId?: number | string; details: MatchSummaryDetails }) {
  const { matchId, fixtureId, onSuccess } = useRoute<RouteProp<RootRoutes, 'UpdateMatchSummaryScreen'>>().params
  const close = useClose()
  const [initialValues] = useState(() => transformMatchData(details))
  const [values, setValues] = useState(initialValues)
  const [isSaving, setIsSaving] = useState(false)
  const { seriesType } = details
  const teams = [
    { id: Number(details.t1Id), value: decodeEntities(details.t1Name) },
    { id: Number(details.t2Id), value: decodeEntities(details.t2Name) },
  ]

  /** Where the reply got lost, the service tells what it has. */
  const isSummary = async (data: object) => {
    const now = await loadMatchSummary(clubId, matchId, fixtureId)
    const held = now?.data && summaryPayload(transformMatchData(now.data), seriesType)
    return Boolean(held) && JSON.stringify({ ...data, ...held }) === JSON.stringify(data)
  }
  const save = async (form: MatchSummaryFormValues) => {
    const isInFront = screenInFront()
    // Who hasn't waited may score another match by now.
    const about = () => (isInFront() ? '' : `${teams.map(({ value }) => value).join(' vs ')}: `)
    const data = { ...summaryPayload(form, seriesType), clubId, fixtureId, matchID: matchId }
    const session = sessionOf({ clubId, matchId })
    const reply = await (session
      ? session.dispatch(saveLiveMatchInfoThunk(data))
      : saveLiveMatchInfo({ clubId, fixtureId, data }))
    const isSaved = reply?.responseState || (!reply && (await isSummary(data)))
    if (isSaved && data.isComplete) forgetMatch({ clubId, matchId })
    setIsSaving(false)
    void renew(fetchSchedulesThunk)
    if (!isSaved) {
      return ShowToast({ title: `${about()}Failed to update match summary`, variant: 'Error' })
    }
    ShowToast({ title: `${about()}Match summary updated successfully` })
    const hasWaited = isInFront()
    if (hasWaited && onSuccess) return onSuccess(data.isComplete)
    close()
    // Whoever reads something else by now doesn't come back to the scoring of a match that is over.
    if (!hasWaited && data.isComplete && clubId && matchId) closeScoring({ clubId, matchId })
  }
  return (
    <>
      <FormComponent
        formConfig={summaryForm({ teams, seriesType, values })}
        initialValues={initialValues}
        validationSchema={summaryRules}
        showErrorsInToast
        onValuesChange={setValues}
        isButtonDisabled={isSaving}
        setIsButtonDisabled={setIsSaving}
        onSubmit={(form) => void save(form)}
      />
      {isSaving && <LoaderComponent isFullScreen />}
    </>
  )
}
