import { useState, type Ref } from 'react'

import { useTranslation } from '#/i18n'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { SettingsModal } from '#/ui/controls/dialogs/SettingsModal'

import { fromGallery, ownPosition, photoFromCamera, videoFromCamera } from './attachments'
import type { useSending } from './useSending'

interface AttachmentSheetProps {
  ref: Ref<ActionSheetHandle>
  sendFound: ReturnType<typeof useSending>['sendFound']
}

/** What can be sent besides texts. */
export function AttachmentSheet({ ref, sendFound }: AttachmentSheetProps) {
  const { t } = useTranslation()
  /** What the system's settings don't allow. */
  const [blocked, setBlocked] = useState('')
  return (
    <>
      <ActionSheetComponent
        ref={ref}
        title={t('SELECT_ATTACHMENT_SOURCE')}
        titleVariant="boldText14Black"
        iconSize={44}
        height={345}
        actionSheetItems={[
          { title: t('CAMERA'), imageSource: 'camera', action: () => sendFound(() => photoFromCamera(setBlocked)) },
          {
            title: t('RECORD_VIDEO'),
            imageSource: 'video',
            action: () => sendFound(() => videoFromCamera(setBlocked)),
          },
          {
            title: t('GALLERY'),
            subTitle: t('SHARE_PHOTOS_AND_VIDEOS'),
            imageSource: 'image',
            action: () => sendFound(fromGallery),
          },
          {
            title: t('LOCATION'),
            subTitle: t('SHARE_YOUR_LOCATION'),
            imageSource: 'place',
            action: () => sendFound(() => ownPosition(setBlocked)),
          },
        ]}
      />
      {!!blocked && <SettingsModal text={blocked} onClose={() => setBlocked('')} />}
    </>
  )
}
