import { customEvent, type AnalyticsPayload } from '#/core/analytics'

/** Sends a usage event under its own name. */
export const report = (payload: AnalyticsPayload) => void customEvent({ event: payload.event_name, payload })
