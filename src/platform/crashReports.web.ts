import type { ComponentType } from 'react'

/** Crash reports come from phones only. */
export const startCrashReports = (_address: string) => {}

export const withCrashReports = <Props extends Record<string, unknown>>(root: ComponentType<Props>) => root

/** Tells the browser's console, as an error that nobody caught would. */
export const reportCrash = (error: unknown) =>
  void setTimeout(() => {
    throw error
  })
