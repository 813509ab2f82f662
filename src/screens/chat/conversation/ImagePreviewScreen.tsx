import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useLayoutEffect } from 'react'

import { closeScreen } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { Image } from '#/ui/kit/Image'

/** A picture of a conversation over the whole window. */
export default function ImagePreviewScreen() {
  const navigation = useNavigation()
  const { imageUrl, onPressMore } = useRoute<RouteProp<RootRoutes, 'ImagePreviewScreen'>>().params
  useLayoutEffect(
    () =>
      navigation.setOptions({
        onPressMore: () => {
          closeScreen('ImagePreviewScreen')
          onPressMore()
        },
      } as object),
    [navigation, onPressMore],
  )
  return <Image source={imageUrl} accessibilityLabel="Picture" contentFit="contain" style={{ flex: 1 }} />
}
