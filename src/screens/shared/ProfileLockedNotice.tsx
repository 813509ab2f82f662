/*
 * Shows a centred notice around the name of the series that locks a profile, and nothing at all
 * while the profile is open.
 */
import type { StyleProp, TextStyle } from 'react-native'

import type { UserDetails } from '#/api/people'
import { useTranslation } from '#/i18n'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Text } from '#/ui/kit/Text'

interface ProfileLockedNoticeProps {
  user?: UserDetails
  style?: StyleProp<TextStyle>
}

/** Says why the user's name and picture can't be changed at the moment. */
export function ProfileLockedNotice({ user, style }: ProfileLockedNoticeProps) {
  const { t } = useTranslation()
  // Covers a user who isn't loaded yet as well as one who isn't locked.
  if (!user?.playerProfileLocked) return null
  // The first text is trimmed and given exactly one space, so that the spacing doesn't depend on
  // how a translation ends.
  return (
    <Text variant="regularText12DotColor" px={20} style={[{ textAlign: 'center' }, style]}>
      {`${t('PROFILE_LOCKED1').trim()} `}
      <HtmlEntitiesText text={user.seriesLocked} variant="semiBoldText12Red" />
      {` ${t('PROFILE_LOCKED2')}`}
    </Text>
  )
}
