/*
 * Builds one invitation text with both stores' links when the module loads, and opens the rating
 * page of the store that fits the platform.
 */
import { STORE_PAGE_ANDROID, STORE_PAGE_IOS } from '#/core/settings'
import { APPSTORE_TEXT, ORVELLO, PLAYSTORE_TEXT, SHARE_TEXT, THANKS } from '#/core/strings'
import { platform } from '#/platform/device'
import { openInSystem, shareText } from '#/platform/links'

const shareMessage = [
  `Hey, ${SHARE_TEXT}`,
  `${PLAYSTORE_TEXT}\n  "${STORE_PAGE_ANDROID}"`,
  `${APPSTORE_TEXT}\n  "${STORE_PAGE_IOS}?mt=8"`,
  ` ${THANKS} \n ${ORVELLO}`,
].join(' \n \n')

export const shareApp = () => shareText(shareMessage)

/** Opens the store's page for rating the app. */
export async function rateApp() {
  try {
    // The iOS address starts its query with `?`; the Android one is continued with `&`, so its
    // constant has to contain a query already.
    await openInSystem(
      platform() === 'iOS' ? `${STORE_PAGE_IOS}?action=write-review` : `${STORE_PAGE_ANDROID}&reviewId=0`,
    )
  } catch (error) {
    console.log('Failed to open store link:', error)
  }
}
