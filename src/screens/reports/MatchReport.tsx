/*
 * Loads, shows and saves an official's report of a match, with the fields, schema and conversions
 * supplied by the caller's form object. The work passes through three components: MatchReport
 * waits for the match data, StoredReport loads the stored report with the ids found there, and
 * Form edits it. Each mounts the next only when its own data has settled, so Form can take its
 * initial values once. On submit the values go through toRecord and the caller's save, and the
 * screen closes after a success.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import type { FormikValues } from 'formik'
import { useState } from 'react'

import { getMatchHeadersInfoThunk, getMatchInfoThunk } from '#/api/matches'
import type { ReportIds } from '#/api/reports'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeTexts } from '#/core/decodeEntities'
import { isDone, type Reply } from '#/core/rest/judge'
import { CLUB_IDS } from '#/core/settings'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'
import { useStart } from '#/screens/shared/useStart'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { FormComponent, type FormHandle } from '#/ui/form/FormComponent'

import type { ReportedMatch, ReportForm } from './reportForm'

type ReportRoute = RouteProp<RootRoutes, 'CaptainMatchReportScreen' | 'UmpireMatchReportScreen'>

/** Some leagues belong to an association that asks its own questions. */
export const useIsAssociation = () => CLUB_IDS.includes(useRoute<ReportRoute>().params.clubId)

/**
 * A load or save may also resolve to undefined, so callers test the reply with isDone before they
 * use its data.
 */
type Answer<Data> = Promise<(Reply & { data?: Data }) | undefined>

/**
 * Report is the shape that is loaded and saved, Values the shape the form edits. The form object
 * converts between them with fromRecord and toRecord.
 */
interface MatchReportProps<Report, Values> {
  form: ReportForm<Report, Values>
  load: (match: ReportIds) => Answer<Report>
  save: (match: ReportIds, report: Report) => Answer<string>
}

/** The report that an official files of a match: what is stored of it, to be changed and saved. */
export function MatchReport<Report, Values extends FormikValues>(report: MatchReportProps<Report, Values>) {
  const { clubId, matchId } = useRoute<ReportRoute>().params
  const info = useAnswer(getMatchInfoThunk, { clubId, matchId })
  const headers = useAnswer(getMatchHeadersInfoThunk, { clubId, matchId })
  // The fixtureId comes out of the match info, so loading the report earlier would send it without
  // one.
  if (info.isLoading || headers.isLoading) return <LoaderComponent />
  // The fixtureId stays undefined if the match info brought no data; the report is then asked for
  // with the other two ids.
  const ids = { clubId, matchId, fixtureId: info.data?.fixtureId }
  return <StoredReport {...report} ids={ids} match={{ matchId, info: info.data, headers: headers.data }} />
}

interface StoredReportProps<Report, Values> extends MatchReportProps<Report, Values> {
  ids: ReportIds
  match: ReportedMatch<Report>
}

function StoredReport<Report, Values extends FormikValues>({
  load,
  match,
  ...report
}: StoredReportProps<Report, Values>) {
  // Nothing is returned until the first load has settled, which shows the loader meanwhile.
  const stored = useStart(() => load(report.ids))
  if (!stored) return <LoaderComponent />
  // Saved from here, a blank form would take the place of what is stored.
  if (!isDone(stored.start)) return <FailureNotice reply={stored.start} onTryAgain={stored.loadAgain} />
  // The record's texts are decoded before the form sees them, so the user edits plain characters
  // instead of entities. A missing record becomes undefined, which fromRecord has to accept.
  return <Form {...report} match={{ ...match, record: decodeTexts(stored.start.data) ?? undefined }} />
}

function Form<Report, Values extends FormikValues>({
  form,
  save: send,
  ids,
  match,
}: Omit<StoredReportProps<Report, Values>, 'load'>) {
  const { t } = useTranslation()
  // Computed once, on mounting. Calling fromRecord on every render would hand the form a new
  // object of initial values each time.
  const [initialValues] = useState(() => form.fromRecord(match.record))
  // A copy of what the form holds, kept so that the sections can be built from the current values.
  const [values, setValues] = useState(initialValues)
  // Undefined until the form hands over its handle; a setValue before that does nothing.
  const [handle, setHandle] = useState<FormHandle<Values>>()
  const { isSaving, save } = useSave(t('SUBMIT_REPORT'))
  const close = useClose()

  const submit = (filled: Values) =>
    save(
      () => send(ids, form.toRecord(filled, match)),
      ({ data, message }) => {
        // The text in data is shown only when the reply carries no message text of its own.
        if (!message?.text && data) ShowToast({ title: data })
        close()
      },
    )
  return (
    <>
      <FormComponent
        formConfig={form.sections({
          match,
          values,
          setValue: (path, value) => void handle?.setFieldValue(path, value),
          t,
        })}
        initialValues={initialValues}
        validationSchema={form.schema}
        showErrorsInToast
        onValuesChange={setValues}
        getFormRef={setHandle}
        onSubmit={submit}
        submitButtonTitle={t('SUBMIT_REPORT')}
        scrollViewContainerStyle={{ paddingTop: 13 }}
      />
      {isSaving && <LoaderComponent isFullScreen />}
    </>
  )
}
