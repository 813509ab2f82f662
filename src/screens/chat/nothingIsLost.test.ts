import fc from 'fast-check'

import type * as storeModule from '#/app/store'
import type { ChatConversation } from '#/api/chat'
import type { Id } from '#/api/ids'
import type * as messagesModule from '#/api/messages'
import type * as heldModule from '#/core/answers/held'
import type * as questionModule from '#/core/answers/question'

import type * as heldMessagesModule from './conversation/heldMessages'
import type * as liveChatModule from './liveChat'
import type * as outboxModule from './outbox'
import type * as socketModule from './SocketApis'
import { askChatService, chatService, type Line } from './testing/chatService'

/**
 * Random people who write to each other, leave, return and lose their lines. Once the lines are good, each text stands in its
 * conversation once, on all phones in the same order. `npm run soak` lets hundreds of them write.
 */

const rounds = process.env.SOAK ? 500 : 15

const sam = 7
const ann = 8
const eli = 9
const members = { 1: [sam, ann], 2: [sam, ann, eli], 3: [sam, eli] }
type ConversationId = keyof typeof members

const steps = fc.array(
  fc.record({
    who: fc.constantFrom(sam, ann, eli),
    does: fc.oneof(
      { weight: 8, arbitrary: fc.constant('write' as const) },
      { weight: 3, arbitrary: fc.record({ opens: fc.constantFrom(1, 1, 2, 3) as fc.Arbitrary<ConversationId> }) },
      { weight: 1, arbitrary: fc.constant('leave' as const) },
      { weight: 1, arbitrary: fc.constant('try again' as const) },
      {
        weight: 4,
        arbitrary: fc.record({
          line: fc.constantFrom<Line>('good', 'slow', 'off', 'broken', 'without answers', 'stale'),
        }),
      },
    ),
    wait: fc.constantFrom(1, 300, 1500, 6000),
  }),
  { maxLength: 50, size: 'max' },
)

type Step = typeof steps extends fc.Arbitrary<(infer One)[]> ? One : never

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)

/** A user with the app on a phone of his own. */
function startPhone(userId: number) {
  const { token, changeLine, isCutOff } = chatService.addPhone(userId)
  let open: ChatConversation | undefined
  const route = () => (open ? { name: 'ConversationScreen', params: { conversation: open } } : { name: 'Chat' })

  jest.resetModules()
  jest.doMock('#/core/ciphers', () => ({ getContentToken: () => '' }))
  jest.doMock('#/platform/appState', () => ({ isInFront: () => true }))
  jest.doMock('#/navigation/navigate', () => ({ navigationRef: { isReady: () => true, getCurrentRoute: route } }))
  jest.doMock('#/ui/controls/dialogs/told', () => ({ toastRefusal: () => () => {} }))
  jest.doMock('./conversation/attachments', () => ({}))
  // What is imported later would be the next phone's.
  jest.doMock('socket.io-client', () => ({ io: chatService.connect }))
  jest.doMock('#/platform/sharedBundle', () => ({ loadLater: async () => messages }))
  const { store } = jest.requireActual<typeof storeModule>('#/app/store')
  Object.assign(jest.requireActual('#/core/state/glConfig').glConfig.logging, {
    useGlRLog: false,
    useStoreLogger: false,
  })
  const { setUserInStore, setLoginDetails, endSessionInStore } = jest.requireActual('#/core/session/loginSlice')
  const { setNetInfo } = jest.requireActual('#/core/state/appSlices')
  const { answers } = jest.requireActual('#/core/answers/client')
  const { InfiniteQueryObserver } = jest.requireActual('@tanstack/react-query')
  const { howToAsk } = jest.requireActual<typeof questionModule>('#/core/answers/question')
  const { ask } = jest.requireActual<typeof heldModule>('#/core/answers/held')
  const { getChatConversationsListThunk } = jest.requireActual('#/api/chat')
  const { getMessagesThunk } = jest.requireActual<typeof messagesModule>('#/api/messages')
  const messages = jest.requireActual<typeof heldMessagesModule>('./conversation/heldMessages')
  const { heldMessages, messagesOf } = messages
  const { follow, followIncomingMessages, stopFollowing } = jest.requireActual<typeof liveChatModule>('./liveChat')
  const { SocketApis } = jest.requireActual<typeof socketModule>('./SocketApis')
  const { dropStored, sendInTurn, isSending } = jest.requireActual<typeof outboxModule>('./outbox')
  // The app's packages bring one of their own.
  global.fetch = askChatService as never
  let isConnected = true
  const conversationOf = (conversationId: ConversationId): ChatConversation => ({
    conversationId,
    members: members[conversationId],
    ...(conversationId === 2
      ? { groupName: 'Lions' }
      : { otherUserId: members[conversationId].find((member) => member !== userId) }),
  })
  /** What the screen in front keeps up. */
  let leaveScreen = () => {}
  function showScreen() {
    leaveScreen()
    leaveScreen = () => {}
    const conversation = open
    if (!conversation) {
      void ask(getChatConversationsListThunk, {})
      return void followIncomingMessages()
    }
    const observer = new InfiniteQueryObserver(answers, {
      ...howToAsk(getMessagesThunk, messagesOf(conversation)),
      refetchOnMount: false,
    })
    const stop = observer.subscribe(() => dropStored(conversation))
    if (isConnected) void follow(conversation)
    const timer = setTimeout(() => isConnected && void followIncomingMessages(), 1000)
    leaveScreen = () => {
      stop()
      clearTimeout(timer)
      stopFollowing()
      void SocketApis.unSubscribe()
    }
  }

  return {
    userId,
    isCutOff,
    signIn() {
      open = undefined
      leaveScreen()
      void SocketApis.unSubscribe()
      store.dispatch(endSessionInStore())
      store.dispatch(setLoginDetails({ userId }))
      store.dispatch(setUserInStore(token))
      store.dispatch(setNetInfo(true))
      showScreen()
    },
    goTo(conversationId?: ConversationId) {
      if (conversationId && !members[conversationId].includes(userId)) return
      open = conversationId && conversationOf(conversationId)
      showScreen()
    },
    /** He can't while something is on its way. */
    write(text: string) {
      if (!open || isSending(open)) return undefined
      void sendInTurn(open, { message: { msgType: 'TEXT', text } })
      return Number(open.conversationId)
    },
    /** Sends again whatever wasn't sent, wherever he wrote it. */
    tryAgain() {
      for (const conversationId of [1, 2, 3] as const)
        if (members[conversationId].includes(userId)) void sendInTurn(conversationOf(conversationId))
    },
    changeLine(line: Line) {
      changeLine(line)
      if (isConnected === (line !== 'off')) return
      isConnected = line !== 'off'
      store.dispatch(setNetInfo(isConnected))
      if (open) showScreen()
    },
    opened: () => open?.conversationId as ConversationId | undefined,
    /** What his phone has of a conversation; nothing when it failed to load. */
    messages: (conversationId: ConversationId) => heldMessages(conversationOf(conversationId)),
    unsent: () => Object.values(store.getState().chat.unsent).flat(),
  }
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-05-01T10:00:00Z') })
  jest.spyOn(console, 'log').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

const idsOf = (messages: { messageId: Id }[] = []) => messages.map(({ messageId }) => messageId)

async function checkTalks(plan: Step[], phones: Map<number, ReturnType<typeof startPhone>>) {
  chatService.reset()
  phones.forEach((phone) => phone.signIn())
  const written: { text: string; conversationId: number }[] = []
  for (const { who, does, wait } of plan) {
    const phone = phones.get(who)!
    const { opens, line } = typeof does === 'object' ? { opens: undefined, line: undefined, ...does } : {}
    // Whoever leaves before the phone has noticed that it is cut off takes with him what he handed over last.
    if (phone.isCutOff() && (opens || does === 'leave')) await pass(25_000)
    if (does === 'write') {
      const text = `Text ${written.length}`
      const conversationId = phone.write(text)
      if (conversationId) written.push({ text, conversationId })
    } else if (does === 'try again') phone.tryAgain()
    else if (line) phone.changeLine(line)
    else phone.goTo(opens)
    await pass(wait)
  }
  phones.forEach((phone) => phone.changeLine('good'))
  await pass(30_000)
  phones.forEach((phone) => phone.tryAgain())
  await pass(30_000)

  // Nobody has to look again for what others have written.
  for (const phone of phones.values()) {
    const conversationId = phone.opened()
    const shown = conversationId && phone.messages(conversationId)
    const ofOthers = shown
      ? chatService.newMessages(conversationId).filter(({ sender }) => sender !== phone.userId)
      : []
    expect(idsOf(shown || [])).toEqual(expect.arrayContaining(idsOf(ofOthers)))
  }
  // A phone on which a chat never loaded has read nothing in it.
  for (const conversationId of [1, 3] as const)
    for (const { sender, status } of chatService.newMessages(conversationId)) {
      const reader = members[conversationId].find((member) => member !== sender)!
      if (status === 'Read') expect(phones.get(reader)!.messages(conversationId)).toBeDefined()
    }

  for (const conversationId of [1, 2, 3] as const) {
    const present = members[conversationId].map((userId) => phones.get(userId)!)
    present.forEach((phone) => phone.goTo(conversationId))
    await pass(30_000)
    const stored = chatService.newMessages(conversationId).reverse()
    const texts = written.filter((one) => one.conversationId === conversationId).map(({ text }) => text)
    for (const phone of present) {
      const shown = phone.messages(conversationId)!.slice(0, stored.length)
      expect(idsOf(shown)).toEqual(idsOf(stored))
      expect(shown.map(({ text }) => text).sort()).toEqual(texts.sort())
      const own = shown.filter(({ sender }) => sender === phone.userId)
      if (conversationId !== 2) expect(own.filter(({ status }) => status !== 'Read')).toEqual([])
    }
  }
  phones.forEach((phone) => expect(phone.unsent()).toEqual([]))
}

test(
  'each text arrives once, and stands in the same order on all phones',
  async () => {
    chatService.reset()
    const phones = new Map([sam, ann, eli].map((userId) => [userId, startPhone(userId)]))
    await fc.assert(
      fc.asyncProperty(steps, (plan) => checkTalks(plan, phones)),
      {
        numRuns: rounds,
        examples: [
          [
            [
              { who: ann, does: { opens: 1 }, wait: 6000 },
              { who: ann, does: { line: 'without answers' }, wait: 1 },
              { who: ann, does: 'write', wait: 6000 },
            ],
          ],
          [
            [
              { who: sam, does: { opens: 1 }, wait: 1 },
              { who: ann, does: { opens: 1 }, wait: 6000 },
              { who: sam, does: { line: 'stale' }, wait: 1 },
              { who: sam, does: 'write', wait: 6000 },
            ],
          ],
        ],
      },
    )
  },
  rounds * 10_000,
)
