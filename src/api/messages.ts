import { question } from '#/core/answers/question'
import { decryptText, encryptText } from '#/core/chatCipher'
import { optional, requestUrl } from '#/core/rest/requestUrl'
import { send, sendQuietly, tellAgain } from '#/core/rest/send'

import {
  chatUrl,
  chatUrlWithBothTokens,
  shownTime,
  type ChatMessageStatus,
  type ChatMessageType,
  type MessageTimes,
} from './chat'
import type { Id } from './ids'

interface MessageFrame {
  messageId: Id
  conversationId: Id
  /** The service's other spelling of the same id, on some messages. */
  converstationId?: Id
  sender: Id
  receiver?: Id
  status?: ChatMessageStatus
  timestamp: string
  /** The message that it answers. */
  replyMessageId?: Id
}

/** A message as it travels and is stored: its content is enciphered, and is a text for every kind. */
export interface StoredMessage extends Omit<MessageFrame, 'timestamp'>, MessageTimes {
  msgType: ChatMessageType
  text?: string | null
}

/** Degrees, as they were sent. */
export interface MapPosition {
  lat: string
  long: string
}

/** Something of another client: a link, and the path of a picture. */
interface SharedObject {
  text: string
  image?: string
}

/** What a message says. Without a text nothing in it could be read. */
export type MessageContent =
  | { msgType: 'TEXT'; text?: string; isURL?: boolean }
  | { msgType: 'IMAGE' | 'VIDEO'; text?: string; /** The file of this device, until it is stored. */ uri?: string }
  | { msgType: 'FILE'; text?: string; fileType?: string }
  | { msgType: 'LOCATION'; text?: MapPosition }
  | { msgType: 'OBJECT'; text?: SharedObject }

/** A message as the app shows it. */
export type ChatMessage = Omit<MessageFrame, 'status'> &
  MessageContent & {
    /** The last two are those of a message that isn't stored. */
    status?: ChatMessageStatus | 'Sending' | 'Unsent'
    /** By which it stands among the others, where another time is shown. */
    storedAt?: string
  }

export const isUnsent = ({ status }: ChatMessage) => status === 'Sending' || status === 'Unsent'

/** A path of the service. Others write it, so nothing may stand between the service's address and its first "/". */
const asPath = (text: unknown) => (typeof text === 'string' && text.startsWith('/') ? text : undefined)

/** A map ends the app when its position isn't one. */
function readPosition(text = ''): MapPosition | undefined {
  const [lat = '', long = '', ...more] = text.split(',')
  const isWithin = (degrees: string, limit: number) => degrees.trim() !== '' && Math.abs(Number(degrees)) <= limit
  return !more.length && isWithin(lat, 90) && isWithin(long, 180) ? { lat, long } : undefined
}

function readObject(json = ''): SharedObject | undefined {
  try {
    const { text, image } = JSON.parse(json) as Record<string, unknown>
    return typeof text === 'string' ? { text, image: asPath(image) } : undefined
  } catch {
    return undefined
  }
}

/** Whether the whole of a text is the address of a page. A time, a date or a figure is none. */
export const isValidURL = (text = '') =>
  /^(https?:\/\/)?([\w-]+\.)+[\w-]+(\/[\w\-.~:/?#[\]@!$&'()*+,;=]*)?$/.test(text) && !/^[\d.-]+$/.test(text)

/** Reads what a message says. */
export function contentOf(msgType: ChatMessageType, text?: string): MessageContent {
  switch (msgType) {
    case 'TEXT':
      return { msgType, text, isURL: isValidURL(text) }
    case 'FILE':
      return { msgType, text: asPath(text), fileType: asPath(text)?.slice(text!.lastIndexOf('/') + 1) }
    case 'LOCATION':
      return { msgType, text: readPosition(text) }
    case 'OBJECT':
      return { msgType, text: readObject(text) }
    default:
      return { msgType, text: asPath(text) }
  }
}

/** Paths of documents may travel as they are. */
const isPlainPath = (msgType: ChatMessageType, text: unknown): text is string =>
  ['IMAGE', 'VIDEO', 'FILE'].includes(msgType) && typeof text === 'string' && text.includes('documentsRep')

export const readMessage = ({ msgType, text, ...frame }: StoredMessage): ChatMessage => ({
  ...frame,
  timestamp: shownTime(frame),
  ...contentOf(msgType, isPlainPath(msgType, text) ? text : decryptText(text)),
})

/** What a message says, as it is written before it is enciphered. */
export function plainContent({ msgType, text }: MessageContent) {
  if (msgType === 'LOCATION') return text && `${text.lat},${text.long}`
  return msgType === 'OBJECT' ? text && JSON.stringify(text) : text
}

/** The messages of a conversation, which has no id before its first one. */
export interface MessagesOf {
  conversationId?: Id
  receiverId?: Id
}

const pageSize = 50

/** The newest come first. The service sends each page the other way round. */
export const getMessagesThunk = question<ChatMessage[], MessagesOf>(
  'getMessagesThunk',
  ({ conversationId, receiverId: receiver, offSet }) =>
    chatUrl('/getMessages', optional({ conversationId, receiver, offSet, limit: pageSize })),
  {
    ids: ['messageId'],
    pageSize,
    isMoving: true,
    isFeed: true,
    async send(url, options) {
      const reply = await send<StoredMessage[]>(url, undefined, options)
      const messages = Array.isArray(reply?.data) ? reply.data : []
      return reply && { ...reply, data: messages.map(readMessage).reverse() }
    },
  },
)

/** Messages that replies answer, wherever they stand. */
export const getMessagesByIdsThunk = question<ChatMessage[], { messageIds: Id[] }>(
  'getMessagesByIdsThunk',
  () => chatUrlWithBothTokens('/getMessagesByIds'),
  {
    async send(url, _, { messageIds }) {
      const reply = await send<StoredMessage[]>(url, messageIds, { isQuiet: true })
      return reply && { ...reply, data: reply.data?.map(readMessage) }
    },
  },
)

export interface NewMessage {
  msgType: ChatMessageType
  /** As it is read; it is enciphered here. */
  text: string
  conversationId?: Id
  /** Whom it is for, where the conversation doesn't say. */
  receiver?: Id
  replyMessageId?: Id
}

/** Stores a message. The reply holds it as it is to be passed on; without one it may be stored all the same. */
export const createMessageThunk = ({ text, msgType, ...details }: NewMessage) =>
  send<StoredMessage>(
    chatUrlWithBothTokens('/createMessage'),
    { text: encryptText(text), msgType, ...optional({ ...details }) },
    { isQuiet: true },
  )

/** Deletes messages for the signed-in user alone, or for everybody. */
export const deleteMessagesThunk = ({ data, deleteType }: { data: Id[]; deleteType: 'me' | 'all' }) =>
  tellAgain(() => sendQuietly(chatUrlWithBothTokens('/deleteMessages', { deleteType }), data))

/** What a web page says of itself. */
interface UrlMetadata {
  title?: string
  image?: string
}

/** A preview that doesn't come is no failure to tell. */
export const getUrlMetaDataThunk = question<UrlMetadata, { urlStr: string }>(
  'getUrlMetaDataThunk',
  () => requestUrl('/media/urlMetaData'),
  { send: (url, _, { urlStr }) => send(url, { urlStr }, { isQuiet: true }) },
)
