import dayjs from 'dayjs'
import { memo, useEffect, useMemo, useRef } from 'react'
import { FlatList, StyleSheet } from 'react-native'

import type { ChatMessage } from '#/api/messages'
import { useTranslation } from '#/i18n'
import { useLoadMore } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { isGroup } from '../conversations'
import { useConversationView } from './conversationView'
import { keyOfRow, messageRows, type MessageRow } from './messageRows'
import { ChatMessageItem } from './messages/ChatMessageItem'
import { useQuoted } from './useQuoted'

interface ChatMessagesListProps {
  /** The newest first. */
  messages: ChatMessage[]
  loadMore: () => Promise<unknown> | undefined
}

/** The messages by days, from the newest at the bottom up to the oldest that were asked for. */
export function ChatMessagesList({ messages, loadMore }: ChatMessagesListProps) {
  const rows = useMemo(() => messageRows(messages), [messages])
  const quoted = useQuoted(messages)
  const older = useLoadMore(messages, loadMore)
  const list = useRef<FlatList>(null)

  // What the user has written himself he wants to see, wherever he was reading.
  const newest = messages[0]!
  const hasJustSent = newest.status === 'Sending'
  useEffect(() => {
    if (hasJustSent) list.current?.scrollToOffset({ offset: 0 })
  }, [hasJustSent, newest.messageId])

  return (
    <FlatList
      ref={list}
      inverted
      maintainVisibleContentPosition={keepPlace}
      data={rows}
      keyExtractor={keyOfRow}
      renderItem={({ item }) => <ListedRow row={item} quoted={quoted(item.message?.replyMessageId)} />}
      onEndReached={older.loadMore}
      ListFooterComponent={older.loader}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.list}
    />
  )
}

/** Whoever reads further up isn't moved by what comes below. */
const keepPlace = { minIndexForVisible: 0, autoscrollToTopThreshold: 100 }

interface ListedRowProps {
  row: MessageRow
  quoted?: ChatMessage
}

function ListedRow({ row: { date, message }, quoted }: ListedRowProps) {
  const { conversation, isOwn, nameOf, picked } = useConversationView()
  if (!message) return <DateSeparator date={date} />
  const isNamed = isGroup(conversation) && !isOwn(message)
  return (
    // The list turns the parts of a row round.
    <Box>
      {isNamed && (
        <Text variant="semiBoldText11Primary" style={[styles.name, picked && styles.besideBoxes]}>
          {nameOf(message.sender)}
        </Text>
      )}
      <ChatMessageItem item={message} quoted={quoted} />
    </Box>
  )
}

const DateSeparator = memo(function DateSeparator({ date }: { date: string }) {
  const day = dayjs(date)
  if (!day.isValid()) return null
  return (
    <Box style={styles.day}>
      <Text variant="regularText10Black">{day.format('MMMM D, YYYY')}</Text>
    </Box>
  )
})

/** Stands where nobody has written yet. */
export function EmptyMessageComponent() {
  const { t } = useTranslation()
  return (
    <Box style={styles.empty}>
      <Icon name="chat" size={136} />
      <Text variant="semiBoldText15Black">{t('LETS_START_CHATTING')}</Text>
      <Text variant="mediumText12DotColor">{t('START_A_CHAT')}</Text>
    </Box>
  )
}

const styles = StyleSheet.create({
  list: { paddingVertical: 10 },
  name: { marginTop: 6, marginHorizontal: 13 },
  besideBoxes: { marginLeft: 49 },
  day: {
    alignSelf: 'center',
    marginVertical: 10,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 6,
    backgroundColor: newDesignColors.white,
  },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
})
