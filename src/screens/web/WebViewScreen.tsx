import { useRoute, type RouteProp } from '@react-navigation/native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import type { RootRoutes } from '#/navigation/routes'
import { WebPage } from '#/platform/WebPage'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { forgetOthersScript, handOffScript } from './loginHandOff'

const greeting = `window.ReactNativeWebView.postMessage('WebView initialized'); true;`

/** A web page inside the app. Those of the service know who is signed in. */
export default function WebViewScreen() {
  const { link, title = link } = useRoute<RouteProp<RootRoutes, 'WebViewScreen'>>().params
  const { top } = useSafeAreaInsets()
  return (
    <Box pt={top} bg={newDesignColors.primaryColor} style={{ flex: 1 }}>
      <WebPage
        address={link}
        title={title}
        firstScript={forgetOthersScript() + greeting}
        scriptFor={handOffScript}
        onMessage={(message) => __DEV__ && console.log(message)}
      />
    </Box>
  )
}
