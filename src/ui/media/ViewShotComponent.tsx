import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'

import { askForPhotos } from '#/platform/mediaPicker'
import { shareView } from '#/platform/viewPictures'

import { SettingsModal } from '../controls/dialogs/SettingsModal'
import { newDesignColors } from '../theme/palettes'

export interface ViewShotHandle {
  /** Takes a picture of what the component contains, and opens the share sheet with it. Ends when the user is done. */
  captureHandler: () => Promise<void>
}

interface ViewShotComponentProps {
  ref: Ref<ViewShotHandle>
  /** Names the file. */
  title: string
  message: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Something that can be shared as a picture. */
export function ViewShotComponent({ ref, title, message, style, children }: ViewShotComponentProps) {
  const view = useRef<View>(null)
  const [closeAlert, setCloseAlert] = useState<() => void>()

  const captureHandler = async () => {
    try {
      // The share sheet opens all the same: not every app in it needs the photos.
      const alertClosed =
        (await askForPhotos()) === 'blocked' && new Promise<void>((close) => setCloseAlert(() => close))
      console.log('Share response:', await shareView(view, { name: title, message }))
      await alertClosed
    } catch (error) {
      console.log('Share error:', error)
    }
  }
  useImperativeHandle(ref, () => ({ captureHandler }))

  const close = () => {
    closeAlert?.()
    setCloseAlert(undefined)
  }
  return (
    <>
      <View ref={view} collapsable={false} style={[{ backgroundColor: newDesignColors.white }, style]}>
        {children}
      </View>
      {closeAlert && (
        <SettingsModal text="Storage access has been blocked. Please enable it in settings." onClose={close} />
      )}
    </>
  )
}
