const { env } = process

/** The vendors' kits that a build includes. Those without their settings stay out of the native projects. */
exports.hasPush = Boolean(env.EXPO_PUBLIC_PUSH_APP_ID)
exports.hasAnalytics = Boolean(env.ANALYTICS_FILES)
/** Editions show none: see `isEdition` in `src/core/settings.ts`. */
exports.hasAds = !(Number(env.EXPO_PUBLIC_EDITION_CLUB_ID ?? 38131) > 0 || env.EXPO_PUBLIC_EDITION_ASSOCIATION)
