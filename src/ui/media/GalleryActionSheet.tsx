/*
 * Offers the photo library, the camera and, if enabled, documents, and hands what the user picks
 * to the parent. The parent opens it through the ref, which passes the call on to the inner action
 * sheet. Photos from both sources meet in handOver, while documents go to getData alone. A refused
 * permission sets the alert state, which draws a dialog; an error on the way to a photo ends in a
 * toast.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react'

import { platform } from '#/platform/device'
import { readBase64, type PickedFile } from '#/platform/files'
import { askForCamera, mayReadPhotos, pickPhoto, takePhoto } from '#/platform/mediaPicker'
import { openAppSettings } from '#/platform/permissions'

import { ActionSheetComponent, type ActionSheetHandle } from '../controls/dialogs/ActionSheetComponent'
import { InfoModal } from '../controls/dialogs/InfoModal'
import { ShowToast } from '../controls/dialogs/ShowToast'
import { pickDocuments } from './documents'

export interface GalleryActionSheetHandle {
  openModal: () => void
}

interface GalleryActionSheetProps {
  ref: Ref<GalleryActionSheetHandle>
  /** Offers documents as well. */
  enableDocUpload?: boolean
  /** Receives the picked photo or documents. */
  getData?: (files: PickedFile[]) => void
  /** Receives a picked photo's content in base64. */
  getImages?: (images: string[]) => void
  /** Makes each text a data URL. */
  includeBase64Prefix?: boolean
}

/**
 * The keys serve as the values of the alert state. Where opensSettings is true, the dialog has a
 * cancel button and its main button leads to the settings.
 */
const alerts = {
  photosRefused: {
    title: 'Permission Required',
    message: 'Please allow access to files and media in settings',
    opensSettings: true,
  },
  cameraBlocked: {
    title: 'Permission Required',
    message: 'Camera access has been blocked. Please enable it in settings.',
    opensSettings: true,
  },
  cameraRefused: {
    title: 'Permission Denied',
    message: 'Camera access is required to take photos.',
    opensSettings: false,
  },
}

/** Asks for a photo or for documents. What it is given goes to its functions; when nothing is, they aren't called. */
export function GalleryActionSheet({
  ref,
  enableDocUpload = false,
  getData,
  getImages,
  includeBase64Prefix = false,
}: GalleryActionSheetProps) {
  const sheet = useRef<ActionSheetHandle>(null)
  const [alert, setAlert] = useState<keyof typeof alerts>()
  useImperativeHandle(ref, () => ({ openModal: () => sheet.current?.open() }), [])

  // Empty content stays empty instead of becoming a bare "data:image/jpeg;base64," prefix, which
  // the filter in handOver would let through.
  const readImage = async ({ uri, type }: PickedFile) => {
    const content = await readBase64(uri)
    return content && includeBase64Prefix ? `data:${type};base64,${content}` : content
  }
  // The contents are read before either function is called, so a failed read reaches neither and
  // rejects to the caller. Empty contents are dropped, so getImages may receive fewer entries than
  // getData and the two can't be matched by index. Without getImages nothing is read.
  const handOver = async (photos: PickedFile[]) => {
    if (!photos.length) return
    const images = getImages ? await Promise.all(photos.map(readImage)) : []
    getData?.(photos)
    getImages?.(images.filter(Boolean))
  }

  // A refusal is told on Android only; elsewhere the choice just ends. Awaiting handOver inside
  // the try lets the catch see its failures too.
  const loadFromLibrary = async () => {
    try {
      if (await mayReadPhotos()) await handOver(await pickPhoto())
      else if (platform() === 'Android') setAlert('photosRefused')
    } catch {
      ShowToast({ title: 'Failed to access photos', variant: 'Error' })
    }
  }
  const useCamera = async () => {
    try {
      const access = await askForCamera()
      if (access === 'granted') await handOver(await takePhoto())
      else setAlert(access === 'blocked' ? 'cameraBlocked' : 'cameraRefused')
    } catch {
      ShowToast({ title: 'Failed to access camera', variant: 'Error' })
    }
  }
  // Needs no try around the picking: pickDocuments catches its own errors and returns an empty
  // list, as it does for a file that is too large.
  const uploadDocuments = async () => {
    const documents = await pickDocuments()
    if (documents.length) getData?.(documents)
  }

  const closeAlert = () => setAlert(undefined)
  return (
    <>
      <ActionSheetComponent
        ref={sheet}
        actionSheetItems={[
          { title: 'Load from library', action: loadFromLibrary },
          { title: 'Use Camera', action: useCamera },
          ...(enableDocUpload ? [{ title: 'Upload Documents', action: uploadDocuments }] : []),
        ]}
      />
      {alert && (
        <InfoModal
          showModal
          headerTitle={alerts[alert].title}
          description={alerts[alert].message}
          disableCancelButton={!alerts[alert].opensSettings}
          rightButtonTitle={alerts[alert].opensSettings ? 'Open Settings' : 'OK'}
          onClickOk={() => {
            // Closing first is fine: the alert constant keeps this render's value, so the next
            // line still finds its entry.
            closeAlert()
            if (alerts[alert].opensSettings) void openAppSettings()
          }}
          onClickCancel={closeAlert}
          onClose={closeAlert}
          hideCloseIcon
        />
      )}
    </>
  )
}
