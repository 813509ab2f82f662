import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'

import { askForPhotos, openAppSettings } from '#/platform/mediaPicker'
import { shareView } from '#/platform/viewPictures'

import { InfoModal } from '../controls/InfoModal'
import { newDesignColors } from '../theme/palettes'

export interface ViewShotHandle {
  /** Takes a picture of what the component contains, and opens the share sheet with it. */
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
  const [isBlocked, setIsBlocked] = useState(false)

  const captureHandler = async () => {
    try {
      // The share sheet opens all the same: not every app in it needs the photos.
      setIsBlocked((await askForPhotos()) === 'blocked')
      console.log('Share response:', await shareView(view, { name: title, message }))
    } catch (error) {
      console.log('Share error:', error)
    }
  }
  useImperativeHandle(ref, () => ({ captureHandler }))

  const close = () => setIsBlocked(false)
  return (
    <>
      <View ref={view} collapsable={false} style={[{ backgroundColor: newDesignColors.white }, style]}>
        {children}
      </View>
      {isBlocked && (
        <InfoModal
          showModal
          headerTitle="Permission Required"
          description="Storage access has been blocked. Please enable it in settings."
          disableCancelButton={false}
          rightButtonTitle="Open Settings"
          onClickOk={() => {
            close()
            void openAppSettings()
          }}
          onClickCancel={close}
          onClose={close}
          hideCloseIcon
        />
      )}
    </>
  )
}
