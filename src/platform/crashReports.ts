import * as Sentry from '@sentry/react-native'
import type { ComponentType } from 'react'

/** Starts crash reports, traces and replays. Without an address nothing is sent. */
export function startCrashReports(address: string) {
  if (!address) return
  Sentry.init({
    dsn: address,
    debug: false,
    enableNative: true,
    enableNativeCrashHandling: true,
    tracesSampleRate: 1,
    enableAutoPerformanceTracing: true,
    enableUserInteractionTracing: true,
    profilesSampleRate: 1,
    replaysSessionSampleRate: 0.1,
    replaysOnErrorSampleRate: 1,
    integrations: [Sentry.mobileReplayIntegration(), Sentry.hermesProfilingIntegration({ platformProfilers: false })],
    beforeSend: (event) => (event.message?.includes('Non-critical') ? null : event),
  })
}

/** Lets the root component report what it fails at. */
export const withCrashReports = <Props extends Record<string, unknown>>(root: ComponentType<Props>) => Sentry.wrap(root)
