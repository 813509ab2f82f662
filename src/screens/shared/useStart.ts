import { useEffect, useEffectEvent, useReducer, useState } from 'react'

/**
 * What a form starts with, asked for when its screen opens: what was known before would be saved over what others have
 * changed since. There is nothing until it has come; `loadAgain` is for what came without anything to start with.
 */
export function useStart<Start>(load: () => Promise<Start>) {
  const [loaded, setLoaded] = useState<{ start: Start }>()
  const [tries, countTry] = useReducer((count: number) => count + 1, 1)
  const begin = useEffectEvent(load)
  useEffect(() => {
    let isOpen = true
    void begin().then((start) => isOpen && setLoaded({ start }))
    return () => void (isOpen = false)
  }, [tries])
  const loadAgain = () => {
    setLoaded(undefined)
    countTry()
  }
  return loaded && { ...loaded, loadAgain }
}
