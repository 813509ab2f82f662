/*
 * Waits for a screen's module, then gives `later` a component that renders its default export
 * inside `ScreenGuard`, so the guard needs no place in the screens themselves.
 */
import type { ComponentType, ReactElement, ReactNode } from 'react'

import { later } from '#/ui/later'

import { ScreenGuard } from './ScreenGuard'

/** A screen that loads when it is first opened. */
export const screenLater = (
  load: () => Promise<{ default: ComponentType }>,
  standIn?: (notice: ReactElement) => ReactNode,
) =>
  later(async () => {
    const { default: Screen } = await load()
    return function GuardedScreen() {
      return (
        <ScreenGuard>
          <Screen />
        </ScreenGuard>
      )
    }
  }, standIn)
