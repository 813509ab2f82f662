import dayjs from 'dayjs'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)

/** A time of the service, which means UTC, as the clocks here show it: "Mar 05, 2026, 04:30 PM". */
export const formatUTCToLocal = (expiryTime: string) => dayjs.utc(expiryTime).local().format('MMM DD, YYYY, hh:mm A')
