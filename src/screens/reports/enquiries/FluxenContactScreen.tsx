/*
 * Collects a contact request and sends it, then closes the screen. The countries are loaded first,
 * and the form is shown once that has ended. The chosen country is kept in state, outside the
 * form's own values; the two meet in send, which puts the country's code in front of the mobile
 * number.
 */
import { useState } from 'react'
import { object, string } from 'yup'

import type { Country } from '#/api/accounts'
import { type FluxenContactRequest, submitFluxenContactFormThunk } from '#/api/enquiries'
import { useTranslation } from '#/i18n'
import { useCountries } from '#/screens/shared/useCountries'
import { useClose } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { CountryCodeComponent, type SelectedCountry } from '#/ui/controls/inputs/CountryCodeComponent'
import { emailKeys } from '#/ui/controls/inputs/TextInput'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { FormComponent } from '#/ui/form/FormComponent'
import { newDesignColors } from '#/ui/theme/palettes'

const initialValues: FluxenContactRequest = { name: '', email: '', mobile: '', purpose: '', message: '' }

/**
 * These rules check the mobile number as typed, before send adds the code. The country has no
 * rule, as it isn't one of the form's values.
 */
const rules = object({
  name: string().required('Full Name is required'),
  email: string().required('Email is required').email('Invalid email'),
  mobile: string().required('Mobile is required'),
  purpose: string().required('Purpose is required'),
  message: string().required('Message is required'),
})

/** Asks to be called about the streaming device. */
export default function FluxenContactScreen() {
  const { countries, isLoading } = useCountries()
  // ContactForm must not mount earlier: it picks its first country from the list just once, and an
  // empty list would leave it without one.
  return isLoading ? <LoaderComponent isFullScreen /> : <ContactForm countries={countries} />
}

/** The second country of the service's list stands there at first. */
function ContactForm({ countries }: { countries: Country[] }) {
  const { t } = useTranslation()
  // A list with one country falls back to that one, and an empty list gives undefined.
  const [country, setCountry] = useState(() => asSelected(countries[1] ?? countries[0]))
  const { isSaving, save } = useSave(t('FLUXEN_CONTACT_FORM'))
  const close = useClose()
  // With mobileCode 44, a typed 2079 is sent as +442079. Without a country the number goes out as
  // typed.
  const send = (request: FluxenContactRequest) =>
    save(
      () =>
        submitFluxenContactFormThunk({
          ...request,
          mobile: country ? `+${country.mobileCode}${request.mobile}` : request.mobile,
        }),
      () => {
        ShowToast({ title: t('FLUXEN_CONTACT_REQUEST_SENT_SUCCESS') })
        close()
      },
    )
  return (
    <>
      <FormComponent
        formConfig={[
          { type: 'textInput', identifier: 'name', label: 'Full Name' },
          { type: 'textInput', identifier: 'email', label: 'Email', fieldProps: emailKeys },
          {
            type: 'empty',
            identifier: 'country',
            render: (
              <CountryCodeComponent
                countries={countries}
                selectedCountry={country}
                onSelect={setCountry}
                style={{ marginBottom: 0 }}
                containerStyle={{ height: 53, backgroundColor: newDesignColors.white }}
              />
            ),
          },
          {
            type: 'textInput',
            identifier: 'mobile',
            label: 'Mobile Number',
            fieldProps: { keyboardType: 'decimal-pad' },
          },
          { type: 'textInput', identifier: 'purpose', label: 'Purpose' },
          { type: 'textarea', identifier: 'message', label: 'Message' },
        ]}
        initialValues={initialValues}
        validationSchema={rules}
        onSubmit={send}
        scrollViewContainerStyle={{ paddingTop: 13 }}
      />
      {isSaving && <LoaderComponent isFullScreen />}
    </>
  )
}

/**
 * Reshapes a country for the picker, with its code as the id; undefined passes through.
 */
const asSelected = (country?: Country): SelectedCountry | undefined =>
  country && { id: country.code, value: country.name, mobileCode: country.mobileCode }
