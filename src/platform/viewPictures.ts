import type { RefObject } from 'react'
import { Platform, type View } from 'react-native'
import Share from 'react-native-share'
import { captureRef } from 'react-native-view-shot'

export interface SharedPicture {
  name: string
  /** Goes with the picture to the app that it is shared with. */
  message: string
}

/** Takes a picture of a view and opens the system's share sheet with it. The view has to be opaque. */
export async function shareView(view: RefObject<View | null>, { name, message }: SharedPicture) {
  const options = { format: 'png', quality: 0.9, fileName: name } as const
  // The other way of an iPhone shows nothing of what lies under a transparent view.
  const file = await captureRef(view, { ...options, useRenderInContext: Platform.OS === 'ios' })
  const url = file.startsWith('/') ? `file://${file}` : file
  return Share.open({ url, type: 'image/png', title: 'Share Image', message, failOnCancel: false })
}
