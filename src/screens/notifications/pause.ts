import dayjs from 'dayjs'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)

/** Whether a pause that ends then still runs. The service means UTC, also where it doesn't say so. */
export const isNotificationPaused = (expiryTime?: string) =>
  Boolean(expiryTime) && dayjs().isBefore(dayjs.utc(expiryTime))

/** That time as the clocks here show it: "Mar 05, 2026, 04:30 PM". */
export const formatUTCToLocal = (expiryTime: string) => dayjs.utc(expiryTime).local().format('MMM DD, YYYY, hh:mm A')
