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
  type PermissionResponse,
} from 'expo-image-picker'
import { Linking } from 'react-native'

import type { PickedFile } from './files'

/** Each picker gives an empty list when the user chooses nothing. */

const photo: ImagePickerOptions = { mediaTypes: 'images', quality: 0.8 }

const photoFiles = ({ assets }: ImagePickerResult): PickedFile[] =>
  (assets ?? []).map(({ uri, mimeType: type = 'image/jpeg', fileName, fileSize = 0 }) => ({
    uri,
    name: fileName ?? `image_${Date.now()}.${type.split('/')[1] ?? 'jpg'}`,
    type,
    size: fileSize,
  }))

export const pickPhoto = async () => photoFiles(await launchImageLibraryAsync(photo))

export const takePhoto = async () => photoFiles(await launchCameraAsync(photo))

export async function pickPdfs(): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({ type: 'application/pdf', multiple: true, base64: false })
  return (assets ?? []).map(({ uri, name, mimeType: type, size = 0 }) => ({ uri, name, type, size }))
}

/** Asks for the photo library where the system wants that. Access to some photos is access. */
export const mayReadPhotos = async () => (await requestMediaLibraryPermissionsAsync()).granted

/** "blocked": the system doesn't ask again, and only its settings help. */
export type Access = 'granted' | 'refused' | 'blocked'

type Ask = () => Promise<PermissionResponse>

async function ask(know: Ask, request: Ask): Promise<Access> {
  const { granted, canAskAgain } = await know()
  if (granted) return 'granted'
  if (!canAskAgain) return 'blocked'
  return (await request()).granted ? 'granted' : 'refused'
}

export const askForCamera = () => ask(getCameraPermissionsAsync, requestCameraPermissionsAsync)

export const askForPhotos = () => ask(getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync)

/** Opens the app's own page in the system's settings. */
export const openAppSettings = () => Linking.openSettings()
