export const hasPush: boolean
export const hasAnalytics: boolean
export const hasAds: boolean
