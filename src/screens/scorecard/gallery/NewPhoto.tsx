/*
 * Takes a gallery photo from picking to saving. The owner calls `pick` through the ref, which
 * opens the action sheet; the picked image lands in `photo`, and holding one is what shows the
 * dialog for its title and description. OK hands image and texts to `onSave`, while Cancel or
 * closing the dialog drops both.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react'

import type { GalleryImagePayload } from '#/api/gallery'
import { useTranslation } from '#/i18n'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { Box } from '#/ui/kit/Box'
import { GalleryActionSheet, type GalleryActionSheetHandle } from '#/ui/media/GalleryActionSheet'

export interface NewPhotoHandle {
  pick: () => void
}

interface NewPhotoProps {
  ref: Ref<NewPhotoHandle>
  /** Says whether it was saved. If not, the texts wait for the next try. */
  onSave: (photo: GalleryImagePayload) => Promise<boolean>
}

const noTexts = { title: '', description: '' }

/** Lets the user pick a photo and describe it. */
export function NewPhoto({ ref, onSave }: NewPhotoProps) {
  const { t } = useTranslation()
  const picker = useRef<GalleryActionSheetHandle>(null)
  const [photo, setPhoto] = useState<string>()
  const [texts, setTexts] = useState(noTexts)
  useImperativeHandle(ref, () => ({ pick: () => picker.current?.openModal() }), [])

  const cancel = () => {
    setPhoto(undefined)
    setTexts(noTexts)
  }
  const save = async () => {
    if (!photo) return
    // The image is cleared before the upload is awaited, so the dialog closes without waiting for
    // the answer. The texts stay until `onSave` answers true: after a refusal the next picked
    // photo opens with them already filled in.
    setPhoto(undefined)
    if (await onSave({ ...texts, data: photo })) setTexts(noTexts)
  }
  return (
    <>
      <GalleryActionSheet ref={picker} getImages={([picked]) => setPhoto(picked)} />
      <ModalComponent
        showModal={Boolean(photo)}
        headerTitle={t('DETAILS')}
        onClose={cancel}
        onClickCancel={cancel}
        onClickOk={() => void save()}
      >
        <Box style={{ gap: 10 }}>
          <FloatingInput
            label={t('TITLE')}
            value={texts.title}
            isDefalutFocused
            onChange={(title) => setTexts({ ...texts, title })}
          />
          <FloatingInput
            label={t('DESCRIPTION')}
            value={texts.description}
            onChange={(description) => setTexts({ ...texts, description })}
          />
        </Box>
      </ModalComponent>
    </>
  )
}
