import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import type { ChatConversation } from '#/api/chat'
import { decryptText } from '#/core/chatCipher'
import { formatConversationTimestamp } from '#/core/dates'
import { getOwnUserId } from '#/core/state/selectors'
import { useNow } from '#/core/useNow'
import { useTranslation } from '#/i18n'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { AvatarWithIndicator } from './AvatarWithIndicator'
import { includesId, titleOf } from './conversations'
import { messageKinds } from './messageKinds'

interface ChatConversationCardProps {
  item: ChatConversation
  onPressCallback: (conversation: ChatConversation) => void
  onLongPressCallback?: (conversation: ChatConversation) => void
  isConversationSelected: boolean
}

/** A conversation in a list. */
export const ChatConversationCard = memo(function ChatConversationCard({
  item,
  onPressCallback,
  onLongPressCallback,
  isConversationSelected,
}: ChatConversationCardProps) {
  const { lastMsgTimeStamp, unReadCount = 0 } = item
  const now = useNow()
  return (
    <Pressable
      isOn={isConversationSelected}
      onPress={() => onPressCallback(item)}
      onLongPress={onLongPressCallback && (() => onLongPressCallback(item))}
      bg={isConversationSelected ? newDesignColors.paleGreen : newDesignColors.white}
      style={styles.row}
    >
      <AvatarWithIndicator conversation={item} isSelected={isConversationSelected} />
      <Box style={styles.texts}>
        <HStack style={styles.line}>
          <Text variant="textMediumSemiBold" isTruncated style={styles.wide}>
            {titleOf(item)}
          </Text>
          {!!lastMsgTimeStamp && (
            <Text variant="regularText12DotColor">{formatConversationTimestamp(lastMsgTimeStamp, now)}</Text>
          )}
        </HStack>
        <HStack style={styles.line}>
          <ConversationLastMessage conversation={item} />
          {unReadCount > 0 && (
            <Box style={styles.count}>
              <Text variant="regularText12White">{unReadCount}</Text>
            </Box>
          )}
        </HStack>
      </Box>
    </Pressable>
  )
})

function ConversationLastMessage({ conversation }: { conversation: ChatConversation }) {
  const { t } = useTranslation()
  const ownId = useSelector(getOwnUserId)
  const { lastMsg, lastMsgType = '', lastMessageDeletedMembers: deleters = [] } = conversation
  const kind = messageKinds.get(lastMsgType)
  const deleted = includesId(deleters, ownId) ? 'YOU_DELETED_THIS_MESSAGE' : 'THIS_MESSAGE_WAS_DELETED'
  const [icon, text] = deleters.length
    ? (['block', t(deleted)] as const)
    : kind
      ? [kind.icon, t(kind.label)]
      : [undefined, ['TEXT', 'OBJECT'].includes(lastMsgType) && decryptText(lastMsg)]
  return (
    <HStack style={[styles.line, styles.wide]}>
      {icon && <Icon name={icon} size={16} color={newDesignColors.dotColor} />}
      <Text variant="regularText14DotColor" isTruncated style={styles.wide}>
        {text}
      </Text>
    </HStack>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 15, paddingVertical: 10 },
  texts: { flex: 1, gap: 4 },
  line: { alignItems: 'center', gap: 6 },
  wide: { flex: 1 },
  count: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.primaryColor,
  },
})
