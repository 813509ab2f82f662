import { type ChatConversation, getChatConversationsListThunk } from '#/api/chat'
import { ask } from '#/core/answers/held'
import { getUserLoginDetails } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { ChatController } from '#/screens/chat/ChatController'
import { SocketApis } from '#/screens/chat/SocketApis'

/** How many conversations hold messages that weren't read. */
export const unReadChatCount = (conversations: ChatConversation[] = []) =>
  conversations.filter(({ unReadCount }) => (unReadCount ?? 0) > 0).length

/** The connection that is listened to already. */
let followed: SocketApis | undefined

/** Keeps the chat badge up to date while the tabs are shown, and tells senders that their messages arrived. */
export async function followIncomingMessages() {
  if (!getUserLoginDetails(getState())) return
  const chat = new ChatController()
  const socket = await SocketApis.getInstance()
  if (followed !== socket) {
    followed = socket
    socket.getMessage(({ message }) => {
      void chat.updateMessageStatus({ conversationId: message.conversationId, otherUserId: [message.sender] })
    })
  }
  await ask(getChatConversationsListThunk, {})
  await chat.socketMessageStatusChanged()
}
