import { useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import type { ChatConversation } from '#/api/chat'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { HStack, Pressable, thumbRoom } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { AvatarWithIndicator } from './AvatarWithIndicator'
import { titleOf } from './conversations'

interface ChatConversationHeaderProps {
  conversation: ChatConversation
  onPressMore?: () => void
  /** Ends the picking of messages, which takes the place of the options. */
  onPressCancel?: () => void
}

/** The bar over a conversation and over its pictures. */
export function ChatConversationHeader({ conversation, onPressMore, onPressCancel }: ChatConversationHeaderProps) {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { top } = useSafeAreaInsets()
  const openInformation = () => openScreen('GroupInformationScreen', { conversation })
  return (
    <HStack style={[styles.bar, { height: top + 50, paddingTop: top }]}>
      <IconButton name="back" label="Back" color={newDesignColors.white} onPress={goBack} />
      <Pressable onPress={openInformation} style={styles.title}>
        <AvatarWithIndicator conversation={conversation} size={31} showStatus={false} />
        <Text variant="headerText" isTruncated style={styles.name}>
          {titleOf(conversation)}
        </Text>
      </Pressable>
      {onPressCancel ? (
        <Pressable onPress={onPressCancel} style={thumbRoom(16)}>
          <Text variant="mediumText12White">{t('CANCEL')}</Text>
        </Pressable>
      ) : (
        <IconButton name="more" label="More" color={newDesignColors.white} onPress={onPressMore} />
      )}
    </HStack>
  )
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', gap: 14, paddingHorizontal: 13, backgroundColor: newDesignColors.primaryColor },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flexShrink: 1 },
})
