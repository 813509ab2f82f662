/*
 * Loads the user and the countries, then shows a form that creates a league. The values pass the
 * league rules, are turned into a request body and are sent through save. The answer decides which
 * page comes next and which message appears.
 */
import { useState } from 'react'

import type { Country } from '#/api/accounts'
import { createLeague } from '#/api/leagues'
import { getUserDetailsThunk, type UserDetails } from '#/api/people'
import { useAnswer } from '#/core/answers/useAnswer'
import { showError } from '#/core/state/showError'
import { useTranslation } from '#/i18n'
import {
  leagueCreateBody,
  leagueFields,
  leagueFormValues,
  type LeagueFormValues,
  leagueRules,
} from '#/screens/admin/leagues/createLeague'
import { ProfileLockedNotice } from '#/screens/shared/ProfileLockedNotice'
import { useCountries } from '#/screens/shared/useCountries'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { FormComponent } from '#/ui/form/FormComponent'

import { useClose, useReplace } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'

/** Registers a league with the service. */
export default function CreateLeagueScreen() {
  const user = useAnswer(getUserDetailsThunk, {})
  const { countries, isLoading } = useCountries()
  // The form may mount only after the user has loaded, since it takes its initial values from the
  // user just once.
  if (isLoading || user.isLoading) return <LoaderComponent isFullScreen />
  return <LeagueForm user={user.data} countries={countries} />
}

function LeagueForm({ user, countries }: { user?: UserDetails; countries: Country[] }) {
  const { t } = useTranslation()
  // The initializer runs on the first render only, so a later change of the user doesn't replace
  // the form's starting values.
  const [initialValues] = useState(() => leagueFormValues(user))
  const { isSaving, save } = useSave(t('CREATE_LEAGUE'), 'modal')
  const close = useClose()
  const replace = useReplace()

  const create = (values: LeagueFormValues) =>
    save(
      () => createLeague(leagueCreateBody(values)),
      ({ data }, hasWaited) => {
        // The app has pages for cricket only.
        if (values.sport === 'Cricket' && data?.clubId) {
          // Replaces this page with the new league's own. Other sports, and an answer without a
          // club id, just close it.
          replace('LeagueTabs', { clubId: data.clubId, role: 'Playing' })
        } else close()
        if (!data?.message) return
        // showError serves for good news here too, under the success title. It is used when the
        // save had to wait, the toast otherwise.
        if (hasWaited) showError(data.message, t('SUCCESS'))
        else ShowToast({ title: data.message })
      },
    )
  // The loader is added beside the form instead of taking its place, so the form stays mounted and
  // keeps its entries during a save.
  return (
    <>
      <ProfileLockedNotice user={user} style={{ paddingTop: 13 }} />
      <FormComponent
        formConfig={leagueFields(countries, t)}
        initialValues={initialValues}
        validationSchema={leagueRules}
        submitButtonTitle={t('CREATE_LEAGUE')}
        scrollViewContainerStyle={{ paddingTop: 13 }}
        onSubmit={create}
      />
      {isSaving && <LoaderComponent isFullScreen />}
    </>
  )
}
