import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useState, type ReactNode } from 'react'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { isDone } from '#/core/rest/judge'
import { showError } from '#/core/state/showError'
import { LOGIN_SCREEN } from '#/core/strings'
import { useTranslation } from '#/i18n'
import type { AuthRoutes } from '#/navigation/routes'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { CheckBox } from '#/ui/controls/inputs/CheckBox'
import { HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { showRefusal } from '#/ui/controls/dialogs/told'

import { AccountPage } from '../AccountPage'
import { Agreement } from '../Agreement'
import { TextLink } from '../TextLink'

interface SignUpPageProps {
  /** The fields. */
  children: ReactNode
  /** Shows what is wrong with the fields, and tells whether nothing is. */
  validate: () => boolean
  /** Called with good fields and accepted terms. The reply is the new user's id. */
  register: () => Promise<ResponseEnvelope<number> | undefined>
  /** Goes on with the new user. Not called when the page has been left meanwhile. */
  onRegistered: (userId: number) => void
  /** Leads to the other way to sign up. */
  otherWay: { text: string; onPress: () => void }
}

/** What signing up takes, whatever by. */
export function SignUpPage({ children, validate, register, onRegistered, otherWay }: SignUpPageProps) {
  const { t } = useTranslation()
  const { popTo, isFocused } = useNavigation<NativeStackNavigationProp<AuthRoutes>>()
  const [hasAccepted, setHasAccepted] = useState(false)
  const { isBusy, run } = useBusy()

  async function signUp() {
    const refuse = showRefusal(t('SIGN_UP'), (text) => showError(text, t('OOPS')))
    const reply = await register()
    if (!isDone(reply)) refuse(reply)
    else if (isFocused()) onRegistered(reply.data)
  }
  const submit = () => {
    if (!validate()) return
    if (hasAccepted) void run(signUp)
    else ShowToast({ title: 'Please accept the Terms of service and Privacy policy', variant: 'Error' })
  }
  return (
    <AccountPage title={t('CREATE_ACCOUNT')}>
      {children}
      <HStack style={{ alignItems: 'center' }}>
        <CheckBox
          accessibilityLabel={`${t('TERMS_OF_SERVICES')}, ${t('PRIVACY_POLICY')}`}
          checked={hasAccepted}
          onPress={setHasAccepted}
        />
        <Agreement style={{ flex: 1 }} />
      </HStack>
      <CustomButton
        title={t('SIGN_UP')}
        onPress={submit}
        loading={isBusy}
        pressableStyle={{ alignSelf: 'stretch', paddingVertical: 14 }}
      />
      <Text style={{ textAlign: 'center' }}>
        <TextLink {...otherWay} />
      </Text>
      <Text variant="regularText12Black" style={{ textAlign: 'center' }}>
        {`${t('ALREADY_HAVE_AN_ACCOUNT').trimEnd()} `}
        <TextLink text={t('SIGN_IN')} onPress={() => popTo(LOGIN_SCREEN)} />
      </Text>
    </AccountPage>
  )
}
