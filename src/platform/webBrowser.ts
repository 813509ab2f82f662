import { openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser'

/** Opens a page in the browser that the system lays over the app. */
export const openInAppBrowser = (address: string) =>
  openBrowserAsync(address, {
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
