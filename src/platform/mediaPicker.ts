import { getDocumentAsync } from 'expo-document-picker'
import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode as Form,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker'
import { Platform } from 'react-native'

import { fileSize, type PickedFile } from './files'
import { askFor } from './permissions'

/** Each picker gives an empty list when the user chooses nothing. */

const photo: ImagePickerOptions = { mediaTypes: 'images', quality: 0.8 }

/** iPhones keep photos in a form that few others can show, and some photos and videos only online. */
const fromLibrary: ImagePickerOptions = {
  ...photo,
  preferredAssetRepresentationMode: Form.Compatible,
  shouldDownloadFromNetwork: true,
}

/** Some pickers don't name the kind of a file. Android's makes a JPEG of every photo but a PNG, and names what it was. */
function typeOf({ type, mimeType }: ImagePickerAsset) {
  if (type === 'video') return mimeType ?? 'video/mp4'
  return mimeType && (Platform.OS !== 'android' || mimeType === 'image/png') ? mimeType : 'image/jpeg'
}

/** Some pickers don't name the size of a file either. */
const pickedFiles = ({ assets }: ImagePickerResult): Promise<PickedFile[]> =>
  Promise.all(
    (assets ?? []).map(async (asset) => {
      const { uri, type: kind, fileName, fileSize: size } = asset
      const type = typeOf(asset)
      const name = fileName ?? `${kind ?? 'image'}_${Date.now()}.${type.split('/')[1] ?? 'jpg'}`
      return { uri, name, type, size: size || (await fileSize(uri)) }
    }),
  )

export const pickPhoto = async () => pickedFiles(await launchImageLibraryAsync(fromLibrary))

/** A photo or a video. */
export const pickMedia = async () =>
  pickedFiles(await launchImageLibraryAsync({ ...fromLibrary, mediaTypes: ['images', 'videos'] }))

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
