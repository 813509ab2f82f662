import type { RefObject } from 'react'
import { Platform, type View } from 'react-native'
import Share from 'react-native-share'
import { captureRef } from 'react-native-view-shot'

export interface SharedPicture {
  /** Of the file. */
  name: string
  /** Goes with the picture to the app that it is shared with. */
  message: string
}

/** Takes a picture of a view and opens the system's share sheet with it. The view has to be opaque. */
export async function shareView(view: RefObject<View | null>, { name, message }: SharedPicture) {
  const url = await captureRef(view, {
    format: 'png',
    quality: 0.9,
    // Other apps may not read the file that the capture would write on some Android phones.
    result: 'data-uri',
    // The other way of an iPhone shows nothing of what lies under a transparent view.
    useRenderInContext: Platform.OS === 'ios',
  })
  const file = { url, filename: name, type: 'image/png', useInternalStorage: true }
  return Share.open({ ...file, title: 'Share Image', message, failOnCancel: false })
}
