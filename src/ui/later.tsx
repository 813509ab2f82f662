import { useEffect, useState, type ComponentType, type ReactElement, type ReactNode } from 'react'

import { loadLater } from '#/platform/sharedBundle'

import { FailureNotice } from './controls/placeholders/FailureNotice'
import { LoaderComponent } from './controls/placeholders/LoaderComponent'

/** Fetches each part that loads later. A part that has come may add some of its own. */
export const laterParts = new Set<() => Promise<unknown>>()

const tryAgainMillis = 3000

/**
 * A part of the app that loads when it is first drawn; in a browser it is a file of its own. Until it has come, a notice
 * says so in its place, or whatever `standIn` makes of that. React's `lazy` would never try a lost file again, and take
 * down all that stands around it.
 */
export function later<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  standIn: (notice: ReactElement, props: Props) => ReactNode = (notice) => notice,
) {
  let Part: ComponentType<Props> | undefined
  let loading: Promise<boolean> | undefined

  /** Tells whether it has come. */
  const preload = () =>
    (loading ??= loadLater(load).then(
      (loaded) => {
        Part = loaded
        return true
      },
      () => {
        loading = undefined
        return false
      },
    ))
  laterParts.add(preload)

  function Later(props: Props) {
    const [hasCome, setHasCome] = useState<boolean>()
    // The part may come between this drawing and the effect.
    const isDrawn = Boolean(Part)
    useEffect(() => {
      if (isDrawn) return
      const fetch = () => void preload().then(setHasCome)
      fetch()
      const timer = setInterval(fetch, tryAgainMillis)
      return () => clearInterval(timer)
    }, [isDrawn])

    if (Part) return <Part {...props} />
    const notice =
      hasCome === false ? (
        <FailureNotice hideImage onTryAgain={() => preload().then(setHasCome)} />
      ) : (
        <LoaderComponent />
      )
    return standIn(notice, props)
  }
  return Object.assign(Later, { preload })
}
