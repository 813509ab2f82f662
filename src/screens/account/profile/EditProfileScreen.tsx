/*
 * Loads the user's own details, then fills a form with them once and saves it on submit. The load
 * comes first and can be tried again, and the form is mounted only when it has brought data. From
 * then on two sources are at work: the form's values start from the loaded details, while the name
 * locks, the notice and the two contact cards follow the held answer. Phone and e-mail aren't
 * saved with the form; their cards lead to screens of their own.
 */
import { useState } from 'react'
import { object, string } from 'yup'

import { getUserDetailsThunk, type UserDetails } from '#/api/people'
import { ask } from '#/core/answers/held'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone } from '#/core/rest/judge'
import { stickyFooterAdUnitId } from '#/core/settings'
import { type Translate, useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ProfileLockedNotice } from '#/screens/shared/ProfileLockedNotice'
import { useClose } from '#/screens/shared/useClose'
import { useStart } from '#/screens/shared/useStart'
import { AdBanner } from '#/ui/ads/ads'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { FormComponent } from '#/ui/form/FormComponent'
import type { FormConfigEntry } from '#/ui/form/formConfig'
import { useBusy } from '#/ui/kit/useBusy'

import { DummyInputComponent } from './DummyInputComponent'
import { saveProfile } from './ownProfile'
import {
  battingStyleData,
  bowlingStyleData,
  genderData,
  playingRoleData,
  profileValues,
  type ProfileValues,
} from './profileForm'

/**
 * Neither an empty text nor null passes as required. A date of birth that couldn't be read starts
 * as null, so it has to be picked before the form can be saved.
 */
const rules = object({
  firstName: string().required('First Name is required'),
  lastName: string().required('Last Name is required'),
  dateOfBirth: string().required('Date of Birth is required'),
})

/** Changes the signed-in user's own details. */
export default function EditProfileScreen() {
  const details = useStart(() => ask(getUserDetailsThunk, {}))
  if (!details) return <LoaderComponent />
  const { start, loadAgain } = details
  // An empty form would wipe what the service knows.
  if (!isDone(start) || !start.data) return <FailureNotice reply={start} onTryAgain={loadAgain} />
  return <ProfileForm loaded={start.data} />
}

/** What comes later may be news of the cards, and takes nothing away that the user has typed. */
function ProfileForm({ loaded }: { loaded: UserDetails }) {
  const { t } = useTranslation()
  // Until an answer is held, the loaded details stand in. validateOtp writes a new address or
  // number into this same answer, and so the cards show it when the user comes back.
  const { data: user = loaded } = useAnswer(getUserDetailsThunk, {})
  // Computed once per mount. Values derived from the changing user would hand the form a new
  // object with each piece of news.
  const [initialValues] = useState(() => profileValues(loaded))
  const { isBusy, run } = useBusy()
  const close = useClose()
  return (
    <>
      <ProfileLockedNotice user={user} style={{ paddingTop: 13 }} />
      <FormComponent
        formConfig={fields(user, t)}
        initialValues={initialValues}
        validationSchema={rules}
        onSubmit={(values) => run(() => saveProfile(values, close))}
        scrollViewContainerStyle={{ paddingTop: 13 }}
      />
      <AdBanner adUnitId={stickyFooterAdUnitId.id} />
      {isBusy && <BgLoader />}
    </>
  )
}

/**
 * Built anew on each render, so labels, locks and cards are up to date. Each identifier of an
 * input names a key of ProfileValues; the two "empty" entries only render a card.
 */
function fields(user: UserDetails, t: Translate): FormConfigEntry<ProfileValues>[] {
  // The pair ['M', 'MALE'] becomes the id "M", which is saved, and the translation of MALE, which
  // is shown.
  const options = (choices: typeof genderData) => choices.map(([id, text]) => ({ id, value: t(text) }))
  // Locks the two names only; the other fields stay open to change.
  const readonly = Boolean(user.playerProfileLocked)
  return [
    { type: 'textInput', identifier: 'firstName', label: t('FIRST_NAME'), readonly },
    { type: 'textInput', identifier: 'lastName', label: t('LAST_NAME'), readonly },
    { type: 'datePicker', identifier: 'dateOfBirth', label: t('DATE_OF_BIRTH') },
    { type: 'selectModal', identifier: 'gender', label: t('GENDER'), options: options(genderData) },
    {
      type: 'empty',
      identifier: 'mobileNumber',
      render: (
        <DummyInputComponent
          label={t('MOBILE')}
          value={user.phone}
          onPress={() => openScreen('EditPhoneNumberScreen')}
        />
      ),
    },
    {
      type: 'empty',
      identifier: 'email',
      render: (
        <DummyInputComponent label={t('EMAIL')} value={user.email} onPress={() => openScreen('EditEmailScreen')} />
      ),
    },
    { type: 'selectModal', identifier: 'playingRole', label: t('PLAYING_ROLE'), options: options(playingRoleData) },
    { type: 'selectModal', identifier: 'battingStyle', label: t('BATTING_STYLE'), options: options(battingStyleData) },
    { type: 'selectModal', identifier: 'bowlingStyle', label: t('BOWLING_STYLE'), options: options(bowlingStyleData) },
  ]
}
