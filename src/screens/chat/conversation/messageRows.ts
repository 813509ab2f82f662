import dayjs from 'dayjs'

import type { ChatMessage } from '#/api/messages'

/** The messages of a day on the clocks of this place, the oldest first. */
interface DayOfMessages {
  /** "YYYY-MM-DD" */
  date: string
  data: ChatMessage[]
}

/** Messages stay in their order, whatever their times say; but a day has one place. */
export function groupMessagesByDate(messages: ChatMessage[]): DayOfMessages[] {
  const days = new Map<string, ChatMessage[]>()
  for (const message of messages) {
    const date = dayjs(message.timestamp).format('YYYY-MM-DD')
    const day = days.get(date)
    if (day) day.push(message)
    else days.set(date, [message])
  }
  return [...days].map(([date, data]) => ({ date, data }))
}

export type MessageRow = { date: string; message?: undefined } | { message: ChatMessage; date?: undefined }

/** The rows of a list that begins at its bottom: the newest message first, and each day's heading after its messages. */
export const messageRows = (newestFirst: ChatMessage[]): MessageRow[] =>
  groupMessagesByDate(newestFirst.toReversed())
    .flatMap(({ date, data }) => [{ date }, ...data.map((message) => ({ message }))])
    .reverse()

export const keyOfRow = ({ date, message }: MessageRow) => (message ? String(message.messageId) : `date-${date}`)
