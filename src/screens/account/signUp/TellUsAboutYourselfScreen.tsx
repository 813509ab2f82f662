import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { object, string } from 'yup'

import { LOGIN_SCREEN } from '#/core/strings'
import { useTranslation } from '#/i18n'
import type { AuthRoutes } from '#/navigation/routes'
import { Logo } from '#/ui/controls/cards/Logo'
import { emailKeys } from '#/ui/controls/inputs/TextInput'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { FormComponent } from '#/ui/form/FormComponent'
import type { FormConfigEntry } from '#/ui/form/formConfig'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { completeSignUp, type NewProfile } from './completeSignUp'

const formInitialValues: NewProfile = { firstName: '', lastName: '', email: '', password: '' }

const email = string().email('Invalid email')
const rules = (hideEmail: boolean) =>
  object({
    firstName: string().required('First Name is required'),
    lastName: string().required('Last Name is required'),
    email: hideEmail ? email : email.required('Email is required'),
    password: string().required('Password is required'),
  })

/** The last step of a sign-up. The app opens when it is done. */
export default function TellUsAboutYourselfScreen() {
  const { t } = useTranslation()
  const { popTo } = useNavigation<NativeStackNavigationProp<AuthRoutes>>()
  const { params } = useRoute<RouteProp<AuthRoutes, 'TellUsAboutYourselfScreen'>>()
  const { authToken, userName, hideEmail = false } = params
  const { isBusy, run } = useBusy()

  const submit = (profile: NewProfile) =>
    void run(async () => {
      const isExpired = await completeSignUp(profile, { authToken, userName })
      if (isExpired) popTo(LOGIN_SCREEN)
    })

  const header = (
    <Box style={styles.header}>
      <Logo size={96} />
      <Text variant="semiBoldText22Black">{t('TELL_US_ABOUT_YOURSELF')}</Text>
    </Box>
  )
  const formConfig: FormConfigEntry<NewProfile>[] = [
    { type: 'empty', identifier: 'header', render: header },
    { type: 'textInput', identifier: 'firstName', label: 'First Name' },
    { type: 'textInput', identifier: 'lastName', label: 'Last Name' },
    ...(hideEmail ? [] : [emailField]),
    { type: 'textInput', identifier: 'password', label: 'Password', fieldProps: { type: 'password' } },
  ]
  return (
    <SafeAreaView style={styles.screen}>
      <FormComponent
        formConfig={formConfig}
        initialValues={formInitialValues}
        validationSchema={rules(hideEmail)}
        onSubmit={submit}
        showErrorsInToast
      />
      {isBusy && <BgLoader />}
    </SafeAreaView>
  )
}

const emailField: FormConfigEntry<NewProfile> = {
  type: 'textInput',
  identifier: 'email',
  label: 'Email',
  fieldProps: emailKeys,
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: newDesignColors.white },
  header: { alignItems: 'center', gap: 18, paddingVertical: 24 },
})
