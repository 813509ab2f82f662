import * as Sentry from '@sentry/react-native'
import type { ComponentType } from 'react'

import { withoutQueries } from './withoutQueries'

/** The reporter's own notes on an event stay as they are: they aren't sent. */
const cleanEvent = <Event extends Sentry.Event>({ sdkProcessingMetadata, ...event }: Event) =>
  ({ ...withoutQueries(event, 12), sdkProcessingMetadata }) as unknown as Event

/** On iOS the system's part of the reporter would record each request again, with its query. */
const systemOptions = { enableNetworkBreadcrumbs: false, enableNetworkTracking: false }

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
    integrations: [
      // All texts, so that what is typed into fields is covered too.
      Sentry.mobileReplayIntegration({ maskAllText: true }),
      Sentry.hermesProfilingIntegration({ platformProfilers: false }),
    ],
    ...systemOptions,
    beforeBreadcrumb: (step) => withoutQueries(step, 1),
    beforeSendTransaction: cleanEvent,
    beforeSend: (event) => (event.message?.includes('Non-critical') ? null : cleanEvent(event)),
  })
}

/** Lets the root component report what it fails at. */
export const withCrashReports = <Props extends Record<string, unknown>>(root: ComponentType<Props>) => Sentry.wrap(root)

/** Reports what the app has caught, as if it had brought the app down. */
export const reportCrash = (error: unknown) => void Sentry.captureException(error)
