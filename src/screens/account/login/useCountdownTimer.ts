import { useEffect, useState } from 'react'

const endOf = (seconds: number) => Date.now() + seconds * 1000

/**
 * The seconds until a code may be sent again. They go by the clock, so that time outside the app counts, too; but a clock that
 * is put back adds none.
 */
export function useCountdownTimer(duration = 60) {
  const [end, setEnd] = useState(() => endOf(duration))
  const [timer, setTimer] = useState(duration)

  useEffect(() => {
    const tick = setInterval(() => {
      const secondsLeft = Math.ceil((end - Date.now()) / 1000)
      setTimer((before) => Math.max(0, Math.min(secondsLeft, before - 1)))
    }, 1000)
    return () => clearInterval(tick)
  }, [end])

  function resetTimer(seconds = duration) {
    setEnd(endOf(seconds))
    setTimer(seconds)
  }
  return { timer, showResendOtpButton: timer === 0, resetTimer }
}
