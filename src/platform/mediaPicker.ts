import { getDocumentAsync } from 'expo-document-picker'
import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker'

import { fileSize, type PickedFile } from './files'
import { askFor } from './permissions'

/** Each picker gives an empty list when the user chooses nothing. */

const photo: ImagePickerOptions = { mediaTypes: 'images', quality: 0.8 }

/** Some pickers name neither the kind of a file nor its size. */
const pickedFiles = ({ assets }: ImagePickerResult): Promise<PickedFile[]> =>
  Promise.all(
    (assets ?? []).map(async ({ uri, type: kind, mimeType, fileName, fileSize: size }) => {
      const type = mimeType ?? (kind === 'video' ? 'video/mp4' : 'image/jpeg')
      const name = fileName ?? `${kind ?? 'image'}_${Date.now()}.${type.split('/')[1] ?? 'jpg'}`
      return { uri, name, type, size: size || (await fileSize(uri)) }
    }),
  )

export const pickPhoto = async () => pickedFiles(await launchImageLibraryAsync(photo))

/** A photo or a video. */
export const pickMedia = async () =>
  pickedFiles(await launchImageLibraryAsync({ ...photo, mediaTypes: ['images', 'videos'] }))

export const takePhoto = async () => pickedFiles(await launchCameraAsync(photo))

export const recordVideo = async () => pickedFiles(await launchCameraAsync({ mediaTypes: 'videos' }))

export async function pickPdfs(): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({ type: 'application/pdf', multiple: true, base64: false })
  return (assets ?? []).map(({ uri, name, mimeType: type, size = 0 }) => ({ uri, name, type, size }))
}

/** Asks for the photo library where the system wants that. Access to some photos is access. */
export const mayReadPhotos = async () => (await requestMediaLibraryPermissionsAsync()).granted

export const askForCamera = () => askFor(getCameraPermissionsAsync, requestCameraPermissionsAsync)

export const askForPhotos = () => askFor(getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync)
