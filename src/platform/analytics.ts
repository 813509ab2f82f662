type Parameters = Record<string, unknown>

interface AnalyticsService {
  setUserId(id: string): void
  logEvent(name: string, parameters: Parameters): void
}

let service: AnalyticsService | undefined

/** Connects the usage analytics service of the build. Without one, events go nowhere. */
export function connectAnalytics(connected: AnalyticsService) {
  service = connected
}

export const analytics: AnalyticsService = {
  setUserId: (id) => service?.setUserId(id),
  logEvent: (name, parameters) => service?.logEvent(name, parameters),
}
