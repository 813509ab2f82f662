/** Nobody waits for an answer for longer, in milliseconds. */
const longestWait = 30_000

interface Limits {
  signal?: AbortSignal
  takesItsTime?: boolean
}

/** Ends an exchange that takes too long, also where the platform doesn't heed the signal. */
export function inTime<Result>(
  exchange: (signal: AbortSignal) => Promise<Result>,
  { signal, takesItsTime }: Limits = {},
): Promise<Result> {
  return new Promise((resolve, reject) => {
    const controller = new AbortController()
    const giveUp = () => {
      controller.abort()
      reject(new Error('No answer in time'))
    }
    const timer = takesItsTime ? undefined : setTimeout(giveUp, longestWait)
    signal?.addEventListener('abort', giveUp)
    exchange(controller.signal)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer))
  })
}
