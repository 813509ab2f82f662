import { useMemo, useState } from 'react'

import { isSameId, type Id } from '#/api/ids'
import { getMessagesByIdsThunk, type ChatMessage } from '#/api/messages'
import { useAnswer } from '#/core/answers/useAnswer'

/** Finds the messages that others answer. Those that stand further up than what is held are asked for together. */
export function useQuoted(messages: ChatMessage[]) {
  const held = useMemo(() => new Map(messages.map((message) => [String(message.messageId), message])), [messages])
  /** What was asked for, also where the service had none. */
  const [found, setFound] = useState(new Map<string, ChatMessage | undefined>())
  const missing = useMemo(() => {
    const ids = messages.flatMap(({ replyMessageId }) => replyMessageId || [])
    return [...new Set(ids)].filter((id) => !held.has(String(id)) && !found.has(String(id)))
  }, [messages, held, found])
  const { data } = useAnswer(getMessagesByIdsThunk, missing.length ? { messageIds: missing } : undefined)
  if (data)
    setFound(
      new Map([
        ...found,
        ...missing.map((id) => [String(id), data.find(({ messageId }) => isSameId(messageId, id))] as const),
      ]),
    )
  return (id?: Id) => held.get(String(id)) ?? found.get(String(id))
}
