import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useEffectEvent, useLayoutEffect } from 'react'

import type { HeaderNavigation } from '#/navigation/headers'
import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { Image } from '#/ui/kit/Image'

/** A picture of a conversation over the whole window. */
export default function ImagePreviewScreen() {
  const navigation = useNavigation<HeaderNavigation>()
  const close = useEffectEvent(useClose())
  const { imageUrl, onPressMore } = useRoute<RouteProp<RootRoutes, 'ImagePreviewScreen'>>().params
  useLayoutEffect(
    () =>
      navigation.setOptions({
        onPressMore: () => {
          close()
          onPressMore()
        },
      }),
    [navigation, onPressMore],
  )
  return <Image source={imageUrl} accessibilityLabel="Picture" contentFit="contain" style={{ flex: 1 }} />
}
