import { waitFor } from '@testing-library/react-native'

import { store } from '#/app/store'
import { getChatConversationsListThunk, type ChatConversation } from '#/api/chat'
import { getMessagesThunk, type StoredMessage } from '#/api/messages'
import { holdRows } from '#/core/answers/growing'
import { heldAnswer } from '#/core/answers/held'
import { setLoginDetails, type LoginDetails } from '#/core/session/loginSlice'
import { navigationRef } from '#/navigation/navigate'
import { isInFront } from '#/platform/appState'

import { heldMessages, messagesOf } from './conversation/heldMessages'
import { follow, followIncomingMessages } from './liveChat'
import { SocketApis } from './SocketApis'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('#/platform/appState')
jest.mock('#/navigation/navigate', () => ({ navigationRef: { isReady: () => true, getCurrentRoute: jest.fn() } }))

const eli: ChatConversation = { conversationId: 3, members: [7, 9], otherUserId: 9, unReadCount: 0 }
const ann: ChatConversation = { conversationId: 1, members: [7, 8], otherUserId: 8, unReadCount: 2 }
const timeNow = '2026-05-01T10:00:00Z'
const message: StoredMessage = { messageId: 50, conversationId: 1, sender: 8, msgType: 'TEXT', text: 'x', timeNow }

const statuses = jest.fn()
let receive: (event: { message: StoredMessage }) => void
let changeStatus: (event: object) => void

beforeEach(async () => {
  store.dispatch({ type: 'RESET' })
  store.dispatch(setLoginDetails({ userId: 7 } as LoginDetails))
  statuses.mockClear()
  const socket = {
    getMessage: (listener: typeof receive) => void (receive = listener),
    messageStatusChangedEvent: (listener: typeof changeStatus) => void (changeStatus = listener),
    onConnect: jest.fn(),
    updateMessageStatusEvent: statuses,
  }
  jest.spyOn(SocketApis, 'getInstance').mockResolvedValue(socket as unknown as SocketApis)
  global.fetch = async () => ({ ok: true, status: 200, json: async () => ({ responseState: true }) }) as Response
  await followIncomingMessages()
})

const list = () => heldAnswer(getChatConversationsListThunk, {})!

test.each([
  ['its own conversation is open', ann, true, 'Read', 0],
  ['the app is not in front', ann, false, 'Delivered', 3],
  ['another conversation is open', eli, true, 'Delivered', 3],
  ['no conversation is open', undefined, true, 'Delivered', 3],
])('a message that comes while %s', async (_, open, isSeen, status, unReadCount) => {
  jest.mocked(isInFront).mockReturnValue(isSeen)
  const route = open ? { name: 'ConversationScreen', params: { conversation: open } } : { name: 'Chat' }
  jest.mocked(navigationRef.getCurrentRoute).mockReturnValue(route as never)
  holdRows(getChatConversationsListThunk, {}, [eli, ann])
  holdRows(getMessagesThunk, messagesOf(ann), [])
  holdRows(getMessagesThunk, messagesOf(eli), [])
  if (open) await follow(open)
  statuses.mockClear()

  receive({ message })
  await waitFor(() => expect(statuses).toHaveBeenCalled())
  expect(statuses).toHaveBeenCalledWith({ senderId: '7', conversationId: 1, members: [8], status })
  const listed = { conversationId: 1, lastMsg: 'x', lastMsgTimeStamp: timeNow, unReadCount }
  expect(list()).toEqual([expect.objectContaining(listed), eli])
  expect([heldMessages(ann)!.length, heldMessages(eli)!.length]).toEqual([1, 0])
})

test('nothing comes from a third person or from whom the user has blocked, and everything where others have blocked somebody', async () => {
  const group: ChatConversation = { conversationId: 2, groupName: 'Lions', members: [7, 8, 9], chatBlockedMembers: [9] }
  const conversations = [{ ...ann, chatBlockedMembers: [8] }, { ...eli, chatBlockedMembers: [7] }, group]
  holdRows(getChatConversationsListThunk, {}, conversations)
  conversations.forEach((conversation) => holdRows(getMessagesThunk, messagesOf(conversation), []))
  receive({ message: { ...message, conversationId: 3 } })
  receive({ message })
  receive({ message: { ...message, conversationId: 3, sender: 9 } })
  receive({ message: { ...message, conversationId: 2, sender: 9 } })
  await waitFor(() => expect(statuses).toHaveBeenCalledTimes(2))
  expect(conversations.map((conversation) => heldMessages(conversation)!.length)).toEqual([0, 1, 1])
})

test.each(['conversationId', 'converstationId'])(
  'a message was read in the conversation that "%s" names',
  async (name) => {
    holdRows(getChatConversationsListThunk, {}, [ann])
    holdRows(getMessagesThunk, messagesOf(ann), [{ ...message, sender: 7, status: 'Sent' } as never])
    changeStatus({ [name]: 1, status: 'Read' })
    await waitFor(() => expect(heldMessages(ann)).toMatchObject([{ status: 'Read' }]))
  },
)
