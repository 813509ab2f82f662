import { useNavigation } from '@react-navigation/native'
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { getChatMembersThunk } from '#/api/chat'
import { isSameId, type Id } from '#/api/ids'
import { getMessagesThunk, type ChatMessage } from '#/api/messages'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { getOwnUserId } from '#/core/state/selectors'
import { toggled } from '#/core/toggled'
import type { HeaderNavigation } from '#/navigation/headers'
import { useClose } from '#/screens/shared/useClose'
import type { ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { AboveKeyboard } from '#/ui/kit/AboveKeyboard'
import { Box } from '#/ui/kit/Box'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { isSupport } from '../conversations'
import { deleteUnsent } from '../outbox'
import { useBlocking } from '../useBlocking'
import { useConversation } from '../useConversation'
import { AttachmentSheet } from './AttachmentSheet'
import { ChatMessagesList, EmptyMessageComponent } from './ChatMessagesList'
import { ConversationOptions } from './ConversationOptions'
import { ConversationContext, type ConversationView } from './conversationView'
import { EmojiPicker } from './EmojiPicker'
import { messagesOf } from './heldMessages'
import { BlockedNotice, MessageActionsBar, type Selection } from './MessageActionsBar'
import { MessageInputBar } from './MessageInputBar'
import { MessageSheet } from './MessageSheet'
import { useFollowing } from './useFollowing'
import { useMembership } from './useMembership'
import { useSending } from './useSending'

/** What people write to each other, and what they can do with it. */
export default function ConversationScreen() {
  const navigation = useNavigation<HeaderNavigation>()
  const conversation = useConversation()
  const { conversationId, otherUserId, otherUserName } = conversation
  // Before there is a conversation nobody can have written anything, but to the support account.
  const isAsked = conversationId || isSupport(conversation)
  const answer = useAnswer(getMessagesThunk, isAsked ? messagesOf(conversation) : undefined)
  const members = useAnswer(getChatMembersThunk, conversationId ? { conversationId } : undefined).data
  const ownId = useSelector(getOwnUserId)
  useFollowing(conversation)
  useMembership(conversation)

  const sending = useSending(conversation, answer.data)
  // A long upload keeps nobody from these.
  const { run } = useBusy()
  const close = useClose()
  const blocking = useBlocking(conversation, { run, onDone: (isBlocked) => !isBlocked && close() })
  const [selection, setSelection] = useState<Selection>()
  const [pressed, setPressed] = useState<ChatMessage>()
  const [isShowingOptions, setIsShowingOptions] = useState(false)
  const [isPickingEmojis, setIsPickingEmojis] = useState(false)
  const messageSheet = useRef<ActionSheetHandle>(null)
  const attachmentSheet = useRef<ActionSheetHandle>(null)

  const isSelecting = Boolean(selection)
  useLayoutEffect(
    () =>
      navigation.setOptions({
        onPressMore: () => setIsShowingOptions(true),
        onPressCancel: isSelecting ? () => setSelection(undefined) : undefined,
      }),
    [navigation, isSelecting],
  )

  const toggle = useCallback(
    (id: Id) => setSelection((current) => current && { ...current, ids: toggled(current.ids, id, isSameId) }),
    [],
  )
  const nameOf = useCallback(
    (id: Id) => {
      if (isSameId(id, ownId)) return 'You'
      return decodeEntities(members?.[id] ?? (isSameId(id, otherUserId) ? otherUserName : ''))
    },
    [ownId, members, otherUserId, otherUserName],
  )
  const picked = selection?.ids
  const view = useMemo<ConversationView>(
    () => ({
      conversation,
      picked,
      toggle,
      nameOf,
      isOwn: ({ sender }) => isSameId(sender, ownId),
      onLongPressCallback: (message) => {
        setPressed(message)
        messageSheet.current?.open()
      },
      openOptions: () => setIsShowingOptions(true),
    }),
    [conversation, picked, toggle, nameOf, ownId],
  )

  const messages = [...sending.unsent, ...(answer.data ?? [])]
  return (
    <ConversationContext value={view}>
      <AboveKeyboard style={styles.screen}>
        <Box onTouchStart={Keyboard.dismiss} style={styles.messages}>
          {answer.isLoading ? (
            <LoaderComponent />
          ) : messages.length ? (
            <ChatMessagesList messages={messages} loadMore={answer.loadMore} />
          ) : answer.failure ? (
            <NothingThere answer={answer} text="" />
          ) : (
            <EmptyMessageComponent />
          )}
        </Box>
        {blocking.isBlocked ? (
          <BlockedNotice onPressUnBlock={blocking.change} />
        ) : selection ? (
          <MessageActionsBar selection={selection} messages={messages} end={() => setSelection(undefined)} />
        ) : (
          <MessageInputBar
            message={sending.text}
            setMessage={sending.setText}
            isSending={sending.isBusy}
            onClickSendMessage={sending.sendText}
            answered={sending.answered}
            answeredName={sending.answered && nameOf(sending.answered.sender)}
            endReply={() => sending.setAnswered(undefined)}
            openAttachments={() => attachmentSheet.current?.open()}
            openEmojis={() => setIsPickingEmojis(true)}
          />
        )}
      </AboveKeyboard>
      <AttachmentSheet ref={attachmentSheet} sendFound={sending.sendFound} />
      <MessageSheet
        ref={messageSheet}
        message={pressed}
        onReply={sending.setAnswered}
        onSelect={(action) => setSelection({ action, ids: [] })}
        onSendAgain={sending.sendAgain}
        onDeleteUnsent={({ messageId }) => deleteUnsent(conversation, messageId)}
      />
      <ConversationOptions
        conversation={conversation}
        blocking={blocking}
        run={run}
        isOpen={isShowingOptions}
        onClose={() => setIsShowingOptions(false)}
      />
      {isPickingEmojis && (
        <EmojiPicker
          onEmojiSelected={(emoji) => sending.setText((text) => text + emoji)}
          onClose={() => setIsPickingEmojis(false)}
        />
      )}
    </ConversationContext>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: newDesignColors.backgroundColor },
  messages: { flex: 1 },
})
