import { withinTime } from '#/platform/withinTime'

/** Nobody waits for an answer for longer, in milliseconds. */
const longestWait = 30_000

interface Limits {
  signal?: AbortSignal
  takesItsTime?: boolean
}

/** Ends an exchange that takes too long, also where the platform doesn't heed the signal. */
export function inTime<Result>(
  exchange: (signal?: AbortSignal) => Promise<Result>,
  { signal, takesItsTime }: Limits = {},
) {
  if (takesItsTime) return exchange(signal)
  const controller = new AbortController()
  signal?.addEventListener('abort', () => controller.abort())
  return withinTime(longestWait, exchange(controller.signal)).finally(() => controller.abort())
}
