/*
 * Renders one sentence with two links in it, the terms and the privacy policy, which open through
 * openLink. The caller's style comes after the built-in line height and so can override it.
 */
import type { StyleProp, TextStyle } from 'react-native'

import { openLink } from '#/core/deviceActions'
import { PRIVACY_POLICY_URL, TERMS_AND_CONDITIONS } from '#/core/settings'
import { useTranslation } from '#/i18n'
import { Text } from '#/ui/kit/Text'

import { TextLink } from './TextLink'

/** What everyone agrees to who signs in or up. */
export function Agreement({ style }: { style?: StyleProp<TextStyle> }) {
  const { t } = useTranslation()
  // The spaces sit inside the template strings because JSX drops the line breaks between elements.
  return (
    <Text variant="regularText12Black" style={[{ lineHeight: 18 }, style]}>
      {`${t('BY_CONTINUING_YOU_AGREE_TO_ORVELLO')} `}
      <TextLink text={t('TERMS_OF_SERVICES')} onPress={() => openLink(TERMS_AND_CONDITIONS)} />
      {` ${t('AND')} `}
      <TextLink text={t('PRIVACY_POLICY')} onPress={() => openLink(PRIVACY_POLICY_URL)} />
    </Text>
  )
}
