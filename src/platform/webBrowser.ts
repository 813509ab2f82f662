import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser'
import { Platform } from 'react-native'

/** Named, since Android gives the service's own pages to this app, which would open them for ever. */
async function browserOfAndroid() {
  const { preferredBrowserPackage, browserPackages } = await getCustomTabsSupportingBrowsersAsync()
  return preferredBrowserPackage ?? browserPackages[0]
}

/** Opens a page in the browser that the system lays over the app. */
export const openInAppBrowser = async (address: string) =>
  openBrowserAsync(address, {
    browserPackage: Platform.OS === 'android' ? await browserOfAndroid() : undefined,
    toolbarColor: '#453AA4',
    secondaryToolbarColor: '#FFFFFF',
    controlsColor: '#FFFFFF',
    dismissButtonStyle: 'close',
    presentationStyle: WebBrowserPresentationStyle.FULL_SCREEN,
    showTitle: true,
    readerMode: false,
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: false,
  })
