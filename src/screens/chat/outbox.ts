import type { ChatConversation } from '#/api/chat'
import type { Id } from '#/api/ids'
import { contentOf, type ChatMessage, type StoredMessage } from '#/api/messages'
import { isDone } from '#/core/rest/judge'
import { whileSignedIn } from '#/core/session/whileSignedIn'
import { dispatch, getState } from '#/core/state/storeRef'
import type { PickedFile } from '#/platform/files'
import { toastRefusal } from '#/ui/controls/dialogs/told'

import { findStored, sendMessage, type Outgoing } from './chatController'
import { setUnsent } from './chatSlice'
import { uploadMedia } from './conversation/attachments'
import { conversationIdOf, keyOfConversation, titleOf } from './conversations'

/**
 * What the user has written into each conversation, in its order, until it is stored. One message goes after the other,
 * whichever screen is open. What couldn't be sent waits until it is sent again or deleted.
 */

export interface Written {
  message: Outgoing
  /** A picture or video of this device. Once it is uploaded, the message has its path. */
  file?: PickedFile
}

export interface Unsent extends Written {
  id: number
  /** Without one it waits for its turn. What has failed waits for the user. */
  state?: 'sending' | 'failed'
}

let count = 0

const unsentOf = (conversation: ChatConversation) => getState().chat.unsent[keyOfConversation(conversation)] ?? []

const change = (conversation: ChatConversation, unsent: Unsent[]) =>
  dispatch(setUnsent({ key: keyOfConversation(conversation), unsent }))

export const isSending = (conversation: ChatConversation) =>
  unsentOf(conversation).some(({ state }) => state !== 'failed')

/** Sends what waits in a conversation, and something new behind it. Gives the conversation with the id that it has then. */
export function sendInTurn(conversation: ChatConversation, written?: Written) {
  const waiting = unsentOf(conversation).map((one) => (one.state === 'failed' ? { ...one, state: undefined } : one))
  change(conversation, written ? [...waiting, { ...written, id: ++count }] : waiting)
  return run(conversation)
}

async function run(conversation: ChatConversation) {
  let current = conversation
  for (;;) {
    const next = unsentOf(conversation).find(({ state }) => !state)
    if (!next || unsentOf(conversation).some(({ state }) => state === 'sending')) return current
    const { id, message, file } = next
    const changeIt = (changes?: Partial<Unsent>) =>
      change(
        conversation,
        unsentOf(conversation).flatMap((one) => (one.id !== id ? one : changes ? { ...one, ...changes } : [])),
      )

    changeIt({ state: 'sending' })
    const refuse = toastRefusal(titleOf(conversation))
    const isUploaded = !file || message.text
    const { reply, again } = isUploaded ? await sendMessage(current, message) : await upload(message, file)
    // Its writer has deleted it, and those behind it have gone on.
    if (!unsentOf(conversation).some((one) => one.id === id)) return current
    if (!isDone(reply)) {
      changeIt({ message: again, state: 'failed' })
      // Without a reply the line is bad for those behind it, too.
      if (!reply)
        change(
          conversation,
          unsentOf(conversation).map((one) => ({ ...one, state: 'failed' })),
        )
      refuse(reply)
    } else if (isUploaded) {
      current = { ...current, conversationId: conversationIdOf(reply.data as StoredMessage) }
      changeIt()
    } else changeIt({ message: again, state: undefined })
  }
}

async function upload(message: Outgoing, file: PickedFile) {
  const reply = await whileSignedIn(uploadMedia(message.msgType, file))
  return { reply, again: isDone(reply) ? { ...message, text: reply.data! } : message }
}

/** Takes out what turns out to be stored, when only the reply was lost. */
export function dropStored(conversation: ChatConversation) {
  const unsent = unsentOf(conversation)
  const left = unsent.filter(
    ({ state, message }) => state !== 'failed' || message.sentAfter === undefined || !findStored(conversation, message),
  )
  if (left.length < unsent.length) change(conversation, left)
}

export function deleteUnsent(conversation: ChatConversation, messageId: Id) {
  change(
    conversation,
    unsentOf(conversation).filter((one) => idOf(one) !== messageId),
  )
  void run(conversation)
}

const idOf = ({ id }: Unsent) => `unsent ${id}`

/** What isn't stored yet, as its conversation shows it: the newest first, and without a time. */
export const unsentMessages = (unsent: Unsent[] = [], sender: Id, conversationId: Id = '') =>
  unsent
    .map((one) => {
      const { msgType, text, replyMessageId } = one.message
      const content = msgType === 'TEXT' ? { msgType, text } : { ...contentOf(msgType, text), uri: one.file?.uri }
      const status = one.state === 'failed' ? 'Unsent' : 'Sending'
      return {
        ...content,
        messageId: idOf(one),
        conversationId,
        sender,
        status,
        timestamp: '',
        replyMessageId,
      } as ChatMessage
    })
    .reverse()
