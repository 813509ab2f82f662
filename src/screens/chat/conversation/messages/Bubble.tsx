import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { isUnsent, type ChatMessage } from '#/api/messages'
import { formatLocalTime, formatTimestampToTime } from '#/core/dates'
import { useTranslation } from '#/i18n'
import { CheckBox } from '#/ui/controls/inputs/CheckBox'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { includesId, isGroup } from '../../conversations'
import { useConversationView } from '../conversationView'

interface BubbleProps {
  message: ChatMessage
  /** What a press on the bubble opens. */
  onPress?: () => void
  children?: ReactNode
}

/** A message in its bubble: the user's own at the right, those of others at the left, with their time below. */
export function Bubble({ message, onPress, children }: BubbleProps) {
  const { isOwn, picked, toggle, onLongPressCallback } = useConversationView()
  const { messageId, status } = message
  const isTicked = includesId(picked, messageId)
  const isStored = !isUnsent(message)
  const tick = picked && isStored ? () => toggle(messageId) : undefined
  const hold = () => onLongPressCallback(message)
  const press = isStored ? (onPress ?? tick) : hold
  return (
    <Pressable accessibilityRole="none" onPress={tick} onLongPress={hold} style={styles.row}>
      {tick && (
        <CheckBox
          checked={isTicked}
          onPress={tick}
          accessibilityLabel="Select message"
          checkBoxStyle={styles.tick}
          style={styles.checkBox}
        />
      )}
      <Pressable
        accessibilityRole={press && press !== tick ? 'button' : 'none'}
        onPress={press}
        onLongPress={hold}
        style={[styles.bubble, isOwn(message) ? styles.own : styles.others]}
      >
        {children}
        {isStored ? <MessageTimestamp message={message} /> : <UnsentMark status={status} />}
      </Pressable>
    </Pressable>
  )
}

/** In place of the time, as long as a message isn't stored. */
function UnsentMark({ status }: Pick<ChatMessage, 'status'>) {
  const { t } = useTranslation()
  const hasFailed = status === 'Unsent'
  return (
    <HStack style={styles.footer} accessible={!hasFailed} accessibilityLabel={hasFailed ? undefined : 'On its way'}>
      {hasFailed && (
        <Text variant="mediumText9Grey1" color={newDesignColors.white}>
          {t('NOT_SENT')}
        </Text>
      )}
      <Icon name={hasFailed ? 'info' : 'clock'} size={14} color={newDesignColors.white} />
    </HStack>
  )
}

/** When a message was sent and, of the user's own, whether it has arrived. */
function MessageTimestamp({ message }: { message: ChatMessage }) {
  const isOwn = useConversationView().isOwn(message)
  const isPlainText = message.msgType === 'TEXT' && !message.isURL
  const format = isOwn && !isPlainText ? formatLocalTime : formatTimestampToTime
  return (
    <HStack style={styles.footer}>
      <Text variant="mediumText9Grey1" color={isOwn ? newDesignColors.white : undefined}>
        {format(message.timestamp)}
      </Text>
      {isOwn && <Ticks status={message.status} />}
    </HStack>
  )
}

/** One for sent, two for delivered, two green ones for read. In a group nobody knows of all. */
function Ticks({ status }: Pick<ChatMessage, 'status'>) {
  const isInGroup = isGroup(useConversationView().conversation)
  if (isInGroup || status === 'Sent') {
    return (
      <Box accessible accessibilityRole="image" accessibilityLabel="Sent">
        <Icon name="check" size={14} color={newDesignColors.white} />
      </Box>
    )
  }
  if (!status) return null
  const isRead = status === 'Read'
  return (
    <Box accessible accessibilityRole="image" accessibilityLabel={isRead ? 'Read' : 'Delivered'}>
      <Icon name="checkTwice" size={16} color={isRead ? newDesignColors.lightGreen : newDesignColors.white} />
    </Box>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 13, paddingVertical: 3 },
  checkBox: { marginRight: 12 },
  tick: { width: 24, height: 24, borderRadius: 2 },
  bubble: { maxWidth: 293, flexShrink: 1, padding: 8, gap: 4, borderRadius: 12 },
  own: { marginLeft: 'auto', backgroundColor: newDesignColors.primaryColor },
  others: { backgroundColor: newDesignColors.grey5 },
  footer: { alignItems: 'center', alignSelf: 'flex-end', gap: 4 },
})
