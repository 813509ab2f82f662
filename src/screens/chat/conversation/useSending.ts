import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import type { ChatConversation } from '#/api/chat'
import type { ChatMessage } from '#/api/messages'
import { getOwnUserId } from '#/core/state/selectors'
import { useBusy } from '#/ui/kit/useBusy'

import { keyOfConversation } from '../conversations'
import { dropStored, isSending, sendInTurn, unsentMessages, type Written } from '../outbox'

/** What the user writes into a conversation, and what of it isn't among its messages yet. */
export function useSending(conversation: ChatConversation, messages?: ChatMessage[]) {
  const { conversationId } = conversation
  const navigation = useNavigation()
  const { isBusy, run } = useBusy()
  const [text, setText] = useState('')
  const [answered, setAnswered] = useState<ChatMessage>()
  const ownId = useSelector(getOwnUserId)
  const unsent = useSelector((state: RootState) => state.chat.unsent[keyOfConversation(conversation)])
  const unsentRows = useMemo(() => unsentMessages(unsent, ownId!, conversationId), [unsent, ownId, conversationId])

  const compare = useEffectEvent(() => dropStored(conversation))
  useEffect(() => compare(), [messages])

  async function send(written?: Written) {
    const current = await sendInTurn(conversation, written)
    if (current.conversationId !== conversationId) navigation.setParams({ conversation: current } as never)
  }
  function sendText() {
    if (isSending(conversation)) return
    setText('')
    setAnswered(undefined)
    void send({ message: { msgType: 'TEXT', text, replyMessageId: answered?.messageId } })
  }
  /** Sends what is found, chosen or taken first. */
  const sendFound = (find: () => Promise<Written | undefined>) =>
    run(async () => {
      try {
        const found = await find()
        if (found) void send(found)
      } catch (error) {
        console.log('Nothing to send:', error)
      }
    })
  return {
    isBusy: isBusy || unsentRows.some(({ status }) => status === 'Sending'),
    text,
    setText,
    answered,
    setAnswered,
    sendText,
    sendFound,
    sendAgain: () => void send(),
    unsent: unsentRows,
  }
}
