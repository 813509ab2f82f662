type Reply = object | ((params: URLSearchParams) => unknown)

/** Answers requests by the end of their path. Whatever has no answer fails, as without a network. */
export function fakeService(replies: Record<string, Reply | undefined>) {
  const asked: string[] = []
  global.fetch = jest.fn(async (address) => {
    const { pathname, searchParams } = new URL(String(address), 'http://service')
    searchParams.delete('v')
    searchParams.delete('X-Auth-Token')
    const [path = pathname, reply] = Object.entries(replies).find(([end]) => pathname.endsWith(end)) ?? []
    asked.push(`${path}?${searchParams}`)
    const body = typeof reply === 'function' ? await reply(searchParams) : reply
    if (!body) throw new TypeError('Network request failed')
    return { ok: true, status: 200, json: async () => body } as Response
  })
  return asked
}

export const success = (data?: unknown) => ({ responseState: true, data })
