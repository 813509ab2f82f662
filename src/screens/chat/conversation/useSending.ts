import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'

import type { ChatConversation } from '#/api/chat'
import type { ChatMessage, NewMessage } from '#/api/messages'
import type { RootState } from '#/app/store'
import { isDone } from '#/core/rest/judge'
import { getOwnUserId } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'
import { useBusy } from '#/ui/kit/useBusy'

import { sendMessage } from '../chatController'
import { setUnsentText } from '../chatSlice'
import { conversationIdOf, keyOfConversation } from '../conversations'

/** What the user writes into a conversation. One message goes after the other. */
export function useSending(conversation: ChatConversation) {
  const navigation = useNavigation()
  const { isBusy, run } = useBusy()
  const [text, setText] = useState('')
  const [answered, setAnswered] = useState<ChatMessage>()
  // Somebody else may have signed in by the time that a text comes back.
  const ownId = useSelector(getOwnUserId)
  const key = `${ownId} to ${keyOfConversation(conversation)}`

  // A text that couldn't be sent comes back, also when the conversation was left meanwhile.
  const unsent = useSelector((state: RootState) => state.chat.unsentTexts[key])
  const [taken, setTaken] = useState<string>()
  if (unsent !== taken) {
    setTaken(unsent)
    if (unsent) setText(text ? `${unsent}\n${text}` : unsent)
  }
  useEffect(() => {
    if (unsent) dispatch(setUnsentText({ key }))
  }, [unsent, key])

  async function send(content: Pick<NewMessage, 'msgType' | 'text' | 'replyMessageId'>) {
    const reply = await sendMessage(conversation, content)
    if (!isDone(reply)) toastRefusal(reply)
    else if (!conversation.conversationId) {
      const conversationId = conversationIdOf(reply.data)
      navigation.setParams({ conversation: { ...conversation, conversationId } } as never)
    }
    return isDone(reply)
  }
  const sendText = () =>
    run(async () => {
      setText('')
      if (await send({ msgType: 'TEXT', text, replyMessageId: answered?.messageId })) setAnswered(undefined)
      else dispatch(setUnsentText({ key, text }))
    })
  /** Sends what is found, chosen or taken first. */
  const sendFound = (find: () => Promise<Pick<NewMessage, 'msgType' | 'text'> | undefined>) =>
    run(async () => {
      try {
        const found = await find()
        if (found) await send(found)
      } catch (error) {
        console.log('Nothing to send:', error)
      }
    })
  return { isBusy, text, setText, answered, setAnswered, sendText, sendFound }
}
