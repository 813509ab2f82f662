import type { RefObject } from 'react'
import type { View } from 'react-native'

import { loadLater } from './sharedBundle'
import type { SharedPicture } from './viewPictures'

/** The browser's share sheet gets the picture; where there is none, the browser saves it. */
export async function shareView(view: RefObject<View | null>, { name, message }: SharedPicture) {
  const { captureRef } = await loadLater(() => import('react-native-view-shot'))
  const address = await captureRef(view, { format: 'png', quality: 0.9, result: 'data-uri' })
  const picture = new File([await (await fetch(address)).blob()], `${name}.png`, { type: 'image/png' })
  const shared = { files: [picture], title: 'Share Image', text: message }
  if (navigator.canShare?.(shared)) return navigator.share(shared)
  const href = URL.createObjectURL(picture)
  Object.assign(document.createElement('a'), { href, download: picture.name }).click()
  URL.revokeObjectURL(href)
}
