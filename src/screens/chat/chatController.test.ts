import { waitFor } from '@testing-library/react-native'

import { store } from '#/app/store'
import { getChatConversationsListThunk, type ChatConversation } from '#/api/chat'
import { getMessagesThunk, plainContent, readMessage, type StoredMessage } from '#/api/messages'
import { holdRows } from '#/core/answers/growing'
import { encryptText } from '#/core/chatCipher'
import { setLoginDetails, setUserInStore, type LoginDetails } from '#/core/session/loginSlice'
import { QXSupportUser } from '#/core/settings'
import { setNetInfo } from '#/core/state/appSlices'

import { sendMessage, type Outgoing } from './chatController'
import { heldMessages, joinMessage } from './conversation/heldMessages'
import { listedConversation } from './conversations'
import { SocketApis } from './SocketApis'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('#/platform/random', () => ({}))

const ann: ChatConversation = { conversationId: 1, members: [7, 8], otherUserId: 8, otherUserName: 'Ann Archer' }
const lions: ChatConversation = { conversationId: 2, members: [7, 8, 9], chatDeletedMembers: [8], groupName: 'Lions' }
const una: ChatConversation = { otherUserId: 10, members: [], otherUserName: 'Una Grant' }

const message = (messageId: number, text: string, sender = 7): StoredMessage => ({
  ...{ messageId, conversationId: 1, sender, msgType: 'TEXT', text: encryptText(text) },
  timestamp: '2026-05-01T10:00:00Z',
})

/** What the service has stored, and for which paths its replies get lost. */
let stored: StoredMessage[]
let cut: string | undefined
const created: Record<string, unknown>[] = []
const relayed = jest.fn()

function reply(url: string, body?: string) {
  if (url.includes('/createMessage')) {
    const { text: _, ...data } = JSON.parse(body!) as StoredMessage
    created.push(data)
    stored.push({ ...message(100 + stored.length, ''), ...JSON.parse(body!), conversationId: data.conversationId ?? 5 })
    return stored.at(-1)
  }
  return url.includes('/getMessages') ? stored : []
}

beforeEach(() => {
  store.dispatch({ type: 'RESET' })
  store.dispatch(setUserInStore('token'))
  // Without a network a reply that is missing isn't asked for again.
  store.dispatch(setNetInfo(false))
  store.dispatch(setLoginDetails({ userId: 7 } as LoginDetails))
  stored = [message(1, 'Yes')]
  cut = undefined
  created.length = 0
  relayed.mockClear()
  holdRows(getChatConversationsListThunk, {}, [ann, lions])
  jest.spyOn(SocketApis, 'getInstance').mockResolvedValue({ sendMessage: relayed } as unknown as SocketApis)
  global.fetch = (async (url: string, { body }: RequestInit) => {
    const data = reply(url, body as string)
    if (cut && url.includes(cut)) throw new TypeError('Network request failed')
    return { ok: true, status: 200, json: async () => ({ responseState: true, data }) }
  }) as never
})

test.each<[string, ChatConversation, object, object, string[] | undefined]>([
  ['a person', ann, {}, { conversationId: 1 }, ['8']],
  ['a person, as a reply', ann, { replyMessageId: 1 }, { conversationId: 1, receiver: 8, replyMessageId: 1 }, ['8']],
  ['a person, from elsewhere', ann, { isForwarded: true }, { conversationId: 1, receiver: 8 }, ['8']],
  [
    'a group, and not to who has left it',
    lions,
    { replyMessageId: 1 },
    { conversationId: 2, replyMessageId: 1 },
    ['9'],
  ],
  ['somebody for the first time', una, {}, { receiver: 10 }, ['10']],
  ['the support account for the first time', QXSupportUser, {}, { receiver: QXSupportUser.userId }, undefined],
])('sends a message to %s', async (_, conversation, details, asked, members) => {
  const sent = await sendMessage(conversation, { msgType: 'TEXT', text: 'Nets at six', ...details })
  expect(created).toEqual([{ msgType: 'TEXT', ...asked }])
  await waitFor(() => expect(relayed).toHaveBeenCalledWith({ senderId: 7, members, message: stored.at(-1) }))
  const { conversationId } = sent.reply!.data!
  expect(heldMessages({ ...conversation, conversationId })![0]).toMatchObject({ text: 'Nets at six' })
})

test('a message joins its own conversation, which comes first', async () => {
  holdRows(getMessagesThunk, { conversationId: 2 }, [])
  await sendMessage(lions, { msgType: 'TEXT', text: 'Nets at six' })
  expect(heldMessages(lions)).toHaveLength(1)
  expect(listedConversation(lions)).toMatchObject({ lastMsg: stored.at(-1)!.text, unReadCount: 0 })
})

test('a first message joins what the other one has written meanwhile', async () => {
  const sending = sendMessage(una, { msgType: 'TEXT', text: 'Nets at six' })
  holdRows(getChatConversationsListThunk, {}, [{ ...una, conversationId: 5 }])
  holdRows(getMessagesThunk, { conversationId: 5, receiverId: 10 }, [
    { ...message(90, '', 10), text: 'Hello' } as never,
  ])
  await sending
  expect(heldMessages({ ...una, conversationId: 5 })).toMatchObject([{ text: 'Nets at six' }, { text: 'Hello' }])
})

test('a message reaches who is in the group by then', async () => {
  const reply = global.fetch
  const data = [ann, { ...lions, members: [7, 8, 9, 10], chatDeletedMembers: [9] }]
  global.fetch = (async (url: string, options: RequestInit) =>
    url.includes('/getConversationsList')
      ? { ok: true, status: 200, json: async () => ({ responseState: true, data }) }
      : reply(url, options)) as never
  await sendMessage(lions, { msgType: 'TEXT', text: 'Nets at six' })
  await waitFor(() => expect(relayed.mock.calls.map(([{ members }]) => members)).toEqual([['8', '10']]))
})

test('what two people write at once stands in the order of the service', async () => {
  holdRows(getMessagesThunk, { conversationId: 1, receiverId: 8 }, [readMessage(message(2, 'Earlier', 8))])
  const sending = sendMessage(ann, { msgType: 'TEXT', text: 'First' })
  joinMessage(ann, { ...message(300, 'Second', 8), timestamp: '2026-05-01T10:00:01Z' })
  await sending
  expect(heldMessages(ann)!.map(plainContent)).toEqual(['Second', 'First', 'Earlier'])
})

test('a message stands where the service has it, whatever its time and the clock of this phone', () => {
  holdRows(getMessagesThunk, { conversationId: 1, receiverId: 8 }, [])
  const join = (id: number, timestamp?: string, timeNow?: string) =>
    joinMessage(ann, { ...message(id, ''), timestamp, timeNow })
  join(1)
  join(2, undefined, '2026-05-01T10:00:05Z')
  join(3, '2026-05-01T10:00:07Z', '2026-05-01T10:00:08Z')
  join(4, '2026-05-01T10:00:06Z', '2026-05-01T10:00:09Z')
  expect(heldMessages(ann)!.map(({ messageId }) => messageId)).toEqual([3, 4, 2, 1])
  const times = heldMessages(ann)!.map(({ timestamp }) => timestamp.slice(17))
  expect(times).toEqual(['08Z', '09Z', '05Z', expect.stringMatching(/^\d\d\.\d{3}Z$/)])
})

describe('a message of which the reply was lost', () => {
  const yes: Outgoing = { msgType: 'TEXT', text: 'Yes' }
  const hold = () => holdRows(getMessagesThunk, { conversationId: 1, receiverId: 8 }, stored.map(readMessage).reverse())

  test('is looked for at once', async () => {
    hold()
    cut = '/createMessage'
    expect((await sendMessage(ann, yes)).reply).toMatchObject({ data: { messageId: 101 } })
    expect(relayed).toHaveBeenCalledTimes(1)
    expect(heldMessages(ann)).toHaveLength(2)
  })

  test.each([
    ['a conversation', ann, [message(1, 'Yes'), message(2, 'Hello?', 8)]],
    ['one that only seemed to be new', una, []],
  ])('is not sent twice into %s', async (_, conversation, before) => {
    stored = [...before]
    if (conversation === ann) hold()
    cut = '/'
    let { reply, again } = await sendMessage(conversation, yes)
    expect(reply).toBeUndefined()
    // Nobody knows as long as the line is bad.
    ;({ reply, again } = await sendMessage(conversation, again))
    expect(reply).toBeUndefined()
    cut = undefined
    stored.push(message(200, 'Really?', 8))
    expect((await sendMessage(conversation, again)).reply).toMatchObject({ responseState: true })
    expect(created).toHaveLength(1)
    expect(relayed).toHaveBeenCalledTimes(1)
    // The same words once more are another message.
    await sendMessage(conversation, yes)
    expect(created).toHaveLength(2)
  })

  test.each([
    ['with somebody', ann],
    ['that only seemed to be new', una],
  ])(
    'is sent again where it did not arrive, whatever was said before, in a conversation %s',
    async (_, conversation) => {
      stored = [message(1, 'Yes'), message(2, 'No'), message(3, 'Yes', 8)]
      if (conversation === ann) hold()
      cut = '/'
      const { again } = await sendMessage(conversation, yes)
      stored.pop()
      cut = undefined
      await sendMessage(conversation, again)
      expect(created).toHaveLength(2)
    },
  )
})

test('nothing is sent into a conversation that does not load', async () => {
  cut = '/getMessages'
  expect((await sendMessage(ann, { msgType: 'TEXT', text: 'Yes' })).reply).toBeUndefined()
  expect(created).toHaveLength(0)
})
