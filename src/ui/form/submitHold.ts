import { createContext, useContext, useEffect } from 'react'

/** Counts the fields whose values are still on their way. */
export const SubmitHold = createContext<(change: 1 | -1) => void>(() => {})

/** Keeps the form from being submitted without what the field still waits for. */
export function useSubmitHold(isWaiting: boolean) {
  const hold = useContext(SubmitHold)
  useEffect(() => {
    if (!isWaiting) return
    hold(1)
    return () => hold(-1)
  }, [hold, isWaiting])
}
