import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useEffectEvent, useLayoutEffect } from 'react'

import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { Image } from '#/ui/kit/Image'

/** A picture of a conversation over the whole window. */
export default function ImagePreviewScreen() {
  const navigation = useNavigation()
  const close = useEffectEvent(useClose())
  const { imageUrl, onPressMore } = useRoute<RouteProp<RootRoutes, 'ImagePreviewScreen'>>().params
  useLayoutEffect(
    () =>
      navigation.setOptions({
        onPressMore: () => {
          close()
          onPressMore()
        },
      } as object),
    [navigation, onPressMore],
  )
  return <Image source={imageUrl} accessibilityLabel="Picture" contentFit="contain" style={{ flex: 1 }} />
}
