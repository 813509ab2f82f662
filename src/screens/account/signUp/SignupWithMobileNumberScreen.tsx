import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { useState } from 'react'

import { registerUserWithPhoneV1Thunk } from '#/api/accounts'
import { withoutSeparators } from '#/core/format'
import { useTranslation } from '#/i18n'
import type { AuthRoutes } from '#/navigation/routes'
import { useCountries } from '#/screens/shared/useCountries'
import { CountryCodeComponent, type SelectedCountry } from '#/ui/controls/inputs/CountryCodeComponent'
import { FloatingInputWithOutEditIcon } from '#/ui/controls/inputs/FloatingInputWithOutEditIcon'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'

import { SignUpPage } from './SignUpPage'

const NUMBER_MISSING = 'Mobile number is required'

export default function SignupWithMobileNumberScreen() {
  const { t } = useTranslation()
  const { navigate } = useNavigation<NavigationProp<AuthRoutes>>()
  const { countries, isLoading } = useCountries()
  const [mobileNumber, setMobileNumber] = useState('')
  const [country, setCountry] = useState<SelectedCountry>()
  const [errors, setErrors] = useState({ mobileNumber: '', country: '' })

  const changeNumber = (text: string) => {
    const number = withoutSeparators(text)
    setMobileNumber(number)
    setErrors({ ...errors, mobileNumber: number ? '' : NUMBER_MISSING })
  }
  const validate = () => {
    setErrors({
      mobileNumber: mobileNumber ? '' : NUMBER_MISSING,
      country: country ? '' : 'Please select a country',
    })
    return Boolean(mobileNumber && country)
  }
  const countryCode = country?.id ?? ''

  return (
    <>
      <SignUpPage
        validate={validate}
        register={() => registerUserWithPhoneV1Thunk({ phoneNumber: mobileNumber, countryCode })}
        onRegistered={(userId) =>
          navigate('ChangePasswordScreen', { type: 'signupWithMobileNumber', userId, mobileNumber, countryCode })
        }
        otherWay={{
          text: t('CLICK_HERE_TO_REGISTER_USING_EMAIL'),
          onPress: () => navigate('SignupWithEmailScreen'),
        }}
      >
        <CountryCodeComponent
          countries={countries}
          selectedCountry={country}
          onSelect={(chosen) => {
            setCountry(chosen)
            setErrors({ ...errors, country: '' })
          }}
          error={errors.country}
          style={{ marginBottom: 0 }}
        />
        <FloatingInputWithOutEditIcon
          label={t('MOBILE_NUMBER')}
          value={mobileNumber}
          onChange={changeNumber}
          error={errors.mobileNumber}
          keyboardType="number-pad"
        />
      </SignUpPage>
      {isLoading && <LoaderComponent isFullScreen />}
    </>
  )
}
