import { useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useTranslation } from '#/i18n'
import type { IconName } from '#/ui/icons/icons'
import { HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

interface ChatHeaderProps {
  isMuted: boolean
  /** Each is missing where it can't be done. */
  onBlock?: () => void
  onMute?: () => void
  onDelete?: () => void
}

/** What can be done with the conversation that is picked in the list. */
export function ChatHeader({ isMuted, onBlock, onMute, onDelete }: ChatHeaderProps) {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { top } = useSafeAreaInsets()
  const actions: { icon: IconName; label: string; onPress?: () => void }[] = [
    { icon: 'block', label: t('BLOCK_USER'), onPress: onBlock },
    {
      icon: isMuted ? 'bellOff' : 'bell',
      label: t(isMuted ? 'UNMUTE_NOTIFICATION' : 'MUTE_NOTIFICATION'),
      onPress: onMute,
    },
    { icon: 'trash', label: t('DELETE'), onPress: onDelete },
  ]
  return (
    <HStack style={[styles.bar, { height: top + 50, paddingTop: top }]}>
      <IconButton name="back" label="Back" color={newDesignColors.white} onPress={goBack} />
      <Text variant="headerText" style={styles.count}>
        1
      </Text>
      {actions.map(({ icon, label, onPress }) => (
        <IconButton
          key={icon}
          name={icon}
          label={label}
          color={newDesignColors.white}
          disabled={!onPress}
          onPress={onPress}
          style={!onPress && styles.disabled}
        />
      ))}
    </HStack>
  )
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', gap: 20, paddingHorizontal: 13, backgroundColor: newDesignColors.primaryColor },
  count: { flex: 1 },
  disabled: { opacity: 0.4 },
})
