import { type ChatMessageStatus, updateMessageStatusThunk } from '#/api/chat'
import { dispatch, getState } from '#/core/state/storeRef'

import { setAddNewMessage } from './chatSlice'
import { SocketApis, type StatusChange } from './SocketApis'

interface ReceivedMessages {
  conversationId?: number | string
  otherUserId: (number | string)[]
}

/** The connection whose status changes are applied already. */
let followed: SocketApis | undefined

export class ChatController {
  /** Tells the other members that their messages arrived: read while a conversation is open, else delivered. */
  async updateMessageStatus({ conversationId, otherUserId }: ReceivedMessages) {
    if (!conversationId) return
    const { appState, loginDetails } = getState().login
    const status: ChatMessageStatus = appState ? 'Read' : 'Delivered'
    const socket = await SocketApis.getInstance()
    socket.updateMessageStatusEvent({
      senderId: String(loginDetails?.userId),
      conversationId,
      members: otherUserId,
      status,
    })
    const reply = await updateMessageStatusThunk({ conversationId, status })
    console.log('updateMessageStatus', reply?.responseState ? reply.data : 'Failed to call API')
  }

  /** Keeps the ticks of the open conversation's messages up to date, as long as the connection lasts. */
  async socketMessageStatusChanged() {
    const socket = await SocketApis.getInstance()
    if (followed === socket || getState().chat.selectedChatItem?.groupName) return
    followed = socket
    socket.messageStatusChangedEvent(({ conversationId, status }: StatusChange) => {
      const messages = getState().chat.chatMessages
      if (!messages) return
      dispatch(
        setAddNewMessage(
          messages.map((message) =>
            (message.converstationId ?? message.conversationId) === conversationId && message.status !== 'Read'
              ? { ...message, status }
              : message,
          ),
        ),
      )
    })
  }
}
