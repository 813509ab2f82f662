/*
 * Holds two forms behind one route and picks between them by mode. Creating starts from blank
 * values, sends the name, date and divisions, and goes on to ManageSeriesScreen with the id that
 * comes back. Renaming has to load the settings first, then shows and sends the name alone. In
 * both, save runs the request and isSaving lays a loader over the form.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'

import { getSeriesSettingsThunk } from '#/api/seriesSettings'
import { ask } from '#/core/answers/held'
import { decodeEntities } from '#/core/decodeEntities'
import { isDone } from '#/core/rest/judge'
import { t } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { FormComponent, type FormHandle } from '#/ui/form/FormComponent'

import { useClose, useReplace } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'
import { useStart } from '#/screens/shared/useStart'
import {
  advancedSeriesFields,
  advancedSeriesRules,
  newAdvancedSeries,
  proSeriesPayload,
  renameRules,
  type AdvancedSeriesValues,
} from './advancedSeriesForm'
import { createAdvancedSeries, renameAdvancedSeries } from './seriesRequests'

type Params = RootRoutes['ManageAdvancedSeriesScreen']

/** Names a new series and its divisions, whose settings the next screen asks for, or changes the name of a series. */
export default function ManageAdvancedSeriesScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'ManageAdvancedSeriesScreen'>>()
  return params.mode === 'Edit' ? <RenameForm {...params} /> : <CreateForm {...params} />
}

function CreateForm({ clubId }: Params) {
  // The function itself is handed to useState, so it runs for the first render only and the form
  // keeps the same initial values.
  const [initialValues] = useState(newAdvancedSeries)
  // A copy of what the form holds, renewed at each change. The fields are built from it, so the
  // number of division lines follows the count while it is being typed.
  const [values, setValues] = useState(initialValues)
  const [form, setForm] = useState<FormHandle<AdvancedSeriesValues>>()
  const { isSaving, save } = useSave(t('SERIES'))
  const close = useClose()
  const replace = useReplace()

  // The number of lines comes from divisionCount, so taking a line away has to lower it: '3'
  // becomes '2', as text, because the field holds text. Until the form has handed over its handle,
  // this does nothing.
  const takeLineAway = () => form?.setFieldValue('divisionCount', String(Number(values.divisionCount) - 1))

  const create = (created: AdvancedSeriesValues) =>
    save(
      () => createAdvancedSeries(clubId, proSeriesPayload(created)),
      ({ seriesId }) => {
        // The next screen needs the id to know whose settings it edits. If the reply has none,
        // there is nothing to go on to.
        if (!seriesId) return close()
        // With the type 'advanced', the next form leaves out the name and the start date, which
        // were given here.
        replace('ManageSeriesScreen', { mode: 'Add', type: 'advanced', clubId, seriesId })
      },
    )
  return (
    <>
      <FormComponent
        formConfig={advancedSeriesFields(values, { deleteCallbackWithoutConfirmation: takeLineAway })}
        initialValues={initialValues}
        validationSchema={advancedSeriesRules}
        submitButtonTitle="Continue"
        scrollViewContainerStyle={{ paddingTop: 13 }}
        getFormRef={setForm}
        onValuesChange={setValues}
        onSubmit={create}
      />
      {isSaving && <LoaderComponent isFullScreen />}
    </>
  )
}

function RenameForm({ clubId, seriesId = '' }: Params) {
  const { isSaving, save } = useSave(t('SERIES'))
  const close = useClose()
  const loaded = useStart(async () => {
    const settings = await ask(getSeriesSettingsThunk, { leagueId: clubId, seriesId })
    // The name is decoded so that the field shows plain characters. This also runs for a failed
    // reply, whose missing name is not shown, thanks to the check below.
    return { settings, values: { name: decodeEntities(settings?.data?.name) } }
  })

  if (!loaded) return <LoaderComponent />
  const { settings, values } = loaded.start
  // The form must not open on a failed load: it would offer a name that isn't the one the series
  // has.
  if (!isDone(settings)) return <FailureNotice reply={settings} onTryAgain={loaded.loadAgain} />
  return (
    <>
      <FormComponent
        formConfig={[{ type: 'textInput', identifier: 'name', label: 'Series Name' }]}
        initialValues={values}
        validationSchema={renameRules}
        submitButtonTitle="Submit"
        scrollViewContainerStyle={{ paddingTop: 13 }}
        onSubmit={(data) => save(() => renameAdvancedSeries(clubId, seriesId, data), close)}
      />
      {isSaving && <LoaderComponent isFullScreen />}
    </>
  )
}
