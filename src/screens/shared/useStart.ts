import { useEffect, useEffectEvent, useState } from 'react'

/**
 * What a form starts with, asked for when its screen opens: what was known before would be saved over what others have
 * changed since. There is nothing until it has come.
 */
export function useStart<Start>(load: () => Promise<Start>) {
  const [loaded, setLoaded] = useState<{ start: Start }>()
  const begin = useEffectEvent(load)
  useEffect(() => {
    let isOpen = true
    void begin().then((start) => isOpen && setLoaded({ start }))
    return () => void (isOpen = false)
  }, [])
  return loaded
}
