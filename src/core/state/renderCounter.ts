/*
 * Keeps draw counts by component name in module state, so components with the same name share one
 * count. The hook starts a counter on mount, adds one after each draw while it runs, and clears it
 * on unmount. Only the running flag reaches React through the listeners; counts change silently.
 */
import { useEffect, useSyncExternalStore } from 'react'

import { glRLog, isRenderCounterLoggingEnabled } from './glConfig'

/** A debugging aid: how often each registered component draws. `glConfig` decides what of it is printed. */

const counts: Record<string, number> = {}
/**
 * Undefined until first started or paused, so pausing an unknown name still goes through and
 * prints a count of 0.
 */
const counting: Record<string, boolean> = {}
const listeners = new Set<() => void>()

const notifyListeners = () => listeners.forEach((listener) => listener())

function log(name: string, text: string, ...rest: unknown[]) {
  if (isRenderCounterLoggingEnabled(name)) glRLog('rcc', `[${name}]${text}`, ...rest)
}

function start(name: string) {
  if (counting[name]) return
  counting[name] = true
  log(name, ' Render counter started.')
  notifyListeners()
}

function pause(name: string) {
  if (counting[name] === false) return
  counting[name] = false
  log(name, ' Render counter paused. Final count:', counts[name] ?? 0)
  notifyListeners()
}

/**
 * Also stops the counting, so a later `start` begins from 0, whereas after `pause` it goes on from
 * the old count.
 */
function reset(name: string) {
  counts[name] = 0
  counting[name] = false
  log(name, ' Render counter reset. Count is now 0.')
  notifyListeners()
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

const complain = (action: string) => () => console.error(`Invalid component name for ${action}`)
const noCounter = {
  isCounting: false,
  startCounter: complain('startCounter'),
  pauseCounter: complain('pauseCounter'),
  resetCounter: complain('resetCounter'),
}

/** Counts the draws of the calling component under its name. */
export function useRenderCounter(name: string, autoStart = true) {
  const isNamed = typeof name === 'string' && name !== ''
  // Counts stay out of this snapshot: if each one caused a draw, that draw would be counted and
  // cause the next.
  const isCounting = useSyncExternalStore(subscribe, () => (isNamed && counting[name]) || false)

  useEffect(() => {
    if (!isNamed || !autoStart) return
    start(name)
    return () => reset(name)
  }, [name, isNamed, autoStart])

  // Has no dependency list, so it runs after every draw. It must stay below the starting effect:
  // effects run in order, and so the first draw is counted already.
  useEffect(() => {
    if (!isNamed || !counting[name]) return
    counts[name] = (counts[name] ?? 0) + 1
    log(name, ' Component rendered. Current render count:', counts[name])
  })

  if (!isNamed) return noCounter
  return {
    isCounting,
    startRCCounter: (counter = name) => start(counter),
    pauseRCCounter: (counter = name) => pause(counter),
    resetRCCounter: (counter = name) => reset(counter),
  }
}
