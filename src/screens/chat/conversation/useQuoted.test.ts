import { renderHook, waitFor } from '@testing-library/react-native'

import '#/app/store'
import type { Id } from '#/api/ids'
import type { ChatMessage } from '#/api/messages'

import { useQuoted } from './useQuoted'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))

const message = (messageId: Id, replyMessageId?: Id) =>
  ({ messageId, replyMessageId, msgType: 'TEXT', sender: 7, timestamp: '' }) as unknown as ChatMessage

test('what answers quote is asked for once, as far as it is not held', async () => {
  const asked: string[] = []
  // Message 3 was deleted.
  global.fetch = async (_, options) => {
    const body = options!.body as string
    asked.push(body)
    const data = (JSON.parse(body) as number[]).filter((id) => id !== 3).map((id) => message(id))
    return { ok: true, status: 200, json: async () => ({ responseState: true, data }) } as Response
  }
  const page = [message(60, 3), message(59, 2), message(58, 2), message(57, 56), message(56)]
  const { result, rerender } = renderHook(useQuoted, { initialProps: page })
  const quoted = () => [1, 2, 3, 56].map((id) => result.current(id)?.messageId)
  await waitFor(() => expect(quoted()).toEqual([undefined, 2, undefined, 56]))

  rerender([...page, message(55, 1)])
  expect(quoted()).toEqual([undefined, 2, undefined, 56])
  await waitFor(() => expect(quoted()).toEqual([1, 2, undefined, 56]))
  expect(asked).toEqual(['[3,2]', '[1]'])
})
