/*
 * Collects a country and a number and has a code sent to that phone. The country comes from a
 * picker that is mounted only while open, and the state around it lives here. After a successful
 * request the number and the country's code go to the screen that takes the code, which needs both
 * to make the change. A loader replaces the form while countries load or the request runs, without
 * losing what was entered.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import type { ViewStyle } from 'react-native'

import { type Country, sendOtpForNewMobileV1Thunk } from '#/api/accounts'
import { withoutSeparators } from '#/core/format'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { useCountries } from '#/screens/shared/useCountries'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { flagImages } from '#/ui/controls/inputs/flagImages'
import { InfoCardDropdown } from '#/ui/controls/inputs/InfoCardDropdown'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { Field } from '#/ui/kit/Field'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { frame } from '#/ui/theme/frame'

import { CountryPicker } from './CountryPicker'

/** Sends a code to the user's new phone number. */
export default function EditPhoneNumberScreen() {
  const { t } = useTranslation()
  const { isFocused } = useNavigation()
  const { countries, isLoading } = useCountries()
  const [country, setCountry] = useState<Country>()
  const [isPicking, setIsPicking] = useState(false)
  // Kept here and not in the picker, so the last search is still there when the picker opens
  // again.
  const [search, setSearch] = useState('')
  const [mobileNumber, setMobileNumber] = useState('')
  const { isBusy, run } = useBusy()

  async function sendCode() {
    // This is the country's code, the same one that finds its flag, and not the dialling prefix
    // shown beside the number. Without a country an empty text is sent.
    const countryCode = country?.code ?? ''
    const reply = await told(t('EDIT_PHONE_NUMBER'), sendOtpForNewMobileV1Thunk({ countryCode, mobileNumber }))
    if (!isDone(reply)) return
    // Opens the next screen only if this one is still in front once the reply is there.
    if (isFocused()) openScreen('ProfileOtpScreen', { type: 'phone', mobileNumber, countryCode })
    ShowToast({ title: reply.data })
  }
  // This return has to stay below all the hooks, which must run in the same order on every render.
  if (isLoading || isBusy) return <LoaderComponent />
  return (
    <Box p={13} style={{ gap: 18 }}>
      <InfoCardDropdown title={t('SELECT_COUNTRY')} value={country?.name} onPress={() => setIsPicking(true)} />
      <HStack style={numberRow}>
        {country && (
          <>
            <Image source={flagImages[country.code]} contentFit="contain" style={{ width: 24, height: 24 }} />
            <Text variant="mediumText12Black">{`+${country.mobileCode}`}</Text>
          </>
        )}
        <Field
          value={mobileNumber}
          onChangeText={(text) => setMobileNumber(withoutSeparators(text))}
          placeholder={t('ENTER_YOUR_PHONE_NUMBER')}
          accessibilityLabel={t('ENTER_YOUR_PHONE_NUMBER')}
          keyboardType="number-pad"
          variant="mediumText12Black"
          style={{ flex: 1, borderWidth: 0, paddingHorizontal: 0 }}
        />
      </HStack>
      <CustomButton title={t('SEND_OTP')} onPress={() => run(sendCode)} pressableStyle={{ alignSelf: 'stretch' }} />
      {isPicking && (
        <CountryPicker
          countries={countries}
          chosen={country}
          search={search}
          setSearch={setSearch}
          onChoose={setCountry}
          onClose={() => setIsPicking(false)}
        />
      )}
    </Box>
  )
}

/**
 * The row draws the frame, which is why the field inside it has no border or padding of its own.
 */
const numberRow: ViewStyle = { ...frame, alignItems: 'center', gap: 8, height: 53, paddingHorizontal: 15 }
