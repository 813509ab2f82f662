import { useRef, useState } from 'react'

/** Marks a screen as busy while something runs. Nothing else begins meanwhile, so that a double press counts once. */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false)
  const isRunning = useRef(false)

  async function run(work: () => Promise<unknown>) {
    if (isRunning.current) return
    isRunning.current = true
    setIsBusy(true)
    try {
      await work()
    } finally {
      isRunning.current = false
      setIsBusy(false)
    }
  }
  return { isBusy, run }
}
