/*
 * Loads the settings of a series, lets them be edited and sends them. The outer component waits
 * for loadSeriesForm and mounts the form only once there are values, so the form's state can start
 * from them. Changes in the form are copied into state, from which the fields are built again.
 * Deleting a power play is a request of its own, apart from saving.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'

import { deletePoweplayThunk } from '#/api/seriesSettings'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { FormComponent } from '#/ui/form/FormComponent'

import { useClose } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'
import { useStart } from '#/screens/shared/useStart'
import { seriesFields } from './seriesFields'
import type { SeriesFormValues } from './seriesForm'
import { loadSeriesForm, sendSeriesForm } from './seriesRequests'
import { seriesRules } from './seriesRules'
import { seriesTitle } from './seriesTitle'

type Params = RootRoutes['ManageSeriesScreen']

/** The settings of a series, of a division, or of all divisions of a new advanced series. */
export default function ManageSeriesScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'ManageSeriesScreen'>>()
  // Undefined until the load is over. Its loadAgain is what the failure notice offers for another
  // try.
  const loaded = useStart(() => loadSeriesForm(params))
  if (!loaded) return <LoaderComponent />
  const { settings, values, tags } = loaded.start
  // Saved from here, the settings of a new series would take the place of those that couldn't be loaded.
  if (!values) return <FailureNotice reply={settings} onTryAgain={loaded.loadAgain} />
  return <SeriesForm params={params} initialValues={values} tags={tags} />
}

interface SeriesFormProps {
  params: Params
  initialValues: SeriesFormValues
  tags: string[]
}

function SeriesForm({ params, initialValues, tags }: SeriesFormProps) {
  const { t } = useTranslation()
  const { type, clubId, seriesId } = params
  // Follows the form at each change, since some fields depend on others: choosing 'Pair Cricket'
  // as the format, for one, brings in five more. The form's initialValues stay as loaded.
  const [values, setValues] = useState(initialValues)
  // Built once for the type in the route, so the form keeps one set of rules from render to
  // render.
  const [rules] = useState(() => seriesRules(type))
  const { isSaving, save } = useSave(t('SERIES'))
  const close = useClose()

  // Deletes on the service without waiting for the form to be submitted, so leaving the form
  // unsaved doesn't bring the power play back. The result says whether the deletion was done.
  async function deletePowerPlay(powerplayId: number | string) {
    const ids = { leagueId: clubId, seriesId: seriesId!, powerplayId }
    const reply = await told(t('POWERPLAY'), deletePoweplayThunk(ids))
    // A toast appears only for a deletion that was done and whose reply carries a text. The reply
    // has already passed through told by then.
    if (isDone(reply) && reply.message?.text) ShowToast({ title: reply.message.text })
    return isDone(reply)
  }
  // Handed through seriesFields to the list of power plays, which adds the ids that can be
  // deleted.
  const deletion = {
    deleteConfirmationModalDescription: 'Are you sure want to delete power play',
    deleteCallback: deletePowerPlay,
  }
  return (
    <>
      <FormComponent
        formConfig={seriesFields({ type, values, tags, deletion })}
        initialValues={initialValues}
        validationSchema={rules}
        showErrorsInToast
        submitButtonTitle={t(seriesTitle(params))}
        scrollViewContainerStyle={{ paddingTop: 13 }}
        onValuesChange={setValues}
        onSubmit={(form) => save(() => sendSeriesForm(params, form), close)}
      />
      {isSaving && <LoaderComponent isFullScreen />}
    </>
  )
}
