/*
 * Shows the time left as minutes and seconds and calls onTimeUp once when a given end time is
 * reached. The end is worked out from startedAt, and each tick measures the distance to it anew
 * from the clock, so a late or skipped tick corrects itself. Ticks are chained timeouts, and a
 * return to the foreground triggers one as well.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { ViewStyle } from 'react-native'

import { onAppStateChange } from '#/platform/appState'
import { HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

interface TimerComponentProps {
  /** In milliseconds. */
  startedAt: number
  durationInMinutes?: number
  onTimeUp: () => void
}

/** Counts down to the end of a test. Its time runs on while the phone shows something else. */
export function TimerComponent({ startedAt, durationInMinutes = 10, onTimeUp }: TimerComponentProps) {
  const endsAt = startedAt + durationInMinutes * 60_000
  const [secondsLeft, setSecondsLeft] = useState(() => secondsUntil(endsAt))
  const finish = useEffectEvent(onTimeUp)

  useEffect(() => {
    let nextTick: ReturnType<typeof setTimeout> | undefined
    let isOver = false
    function tick() {
      // Without this, coming back to the app after the end would call finish a second time.
      if (isOver) return
      clearTimeout(nextTick)
      const seconds = secondsUntil(endsAt)
      setSecondsLeft(seconds)
      isOver = seconds === 0
      // The wait lasts until the shown number is due to change: with 9,400 ms left, seconds is 10
      // and the next tick comes after 400 ms.
      if (isOver) finish()
      else nextTick = setTimeout(tick, endsAt - Date.now() - (seconds - 1) * 1000)
    }
    tick()
    // A phone in the background doesn't tick.
    const stop = onAppStateChange((state) => state === 'active' && tick())
    return () => {
      clearTimeout(nextTick)
      stop()
    }
  }, [endsAt])

  return (
    <HStack style={corner}>
      <Icon name="clock" color={newDesignColors.white} />
      <Text variant="mediumText12White">{clockText(secondsLeft)}</Text>
    </HStack>
  )
}

const secondsUntil = (time: number) => Math.max(0, Math.ceil((time - Date.now()) / 1000))

const clockText = (seconds: number) => `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`

const corner: ViewStyle = { position: 'absolute', right: 13, bottom: 10, alignItems: 'center', gap: 5 }
