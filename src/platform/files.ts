import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto'
import { Directory, File, Paths } from 'expo-file-system'
import { startActivityAsync } from 'expo-intent-launcher'
import { shareAsync } from 'expo-sharing'
import { Platform } from 'react-native'

/** A file that the user chose, as it lies on the device. */
export interface PickedFile {
  uri: string
  name: string
  type?: string
  /** In bytes. */
  size: number
}

export const readBase64 = (uri: string) => new File(uri).base64()

/** In bytes; 0 when there is no such file. */
export const fileSize = async (uri: string) => new File(uri).size ?? 0

/** The file as a part of a form, which `sendForm` sends. */
export const formPart = async (uri: string, { name, type }: Pick<PickedFile, 'name' | 'type'>) =>
  ({ uri, name, type }) as unknown as Blob

function createFolder(...path: string[]) {
  const folder = new Directory(Paths.document, ...path)
  folder.create({ intermediates: true, idempotent: true })
  return folder
}

/** Keeps a picked file for the app, in a folder of its own so that it takes no other's place. */
export async function keepFile(uri: string, name: string) {
  const file = new File(uri)
  await file.move(new File(createFolder('picked', randomUUID()), name))
  return file.uri
}

/** What is on its way, by address: a second tap waits for the first one's file. */
const downloads = new Map<string, Promise<File>>()

/**
 * The file of an address, downloaded once. Its folder is its own, since many are called "scoresheet.pdf", and it moves
 * there when it is whole.
 */
async function download(url: string, name: string) {
  const folder = createFolder('opened', await digestStringAsync(CryptoDigestAlgorithm.SHA256, url))
  const file = new File(folder, name)
  if (file.exists) return file
  // What a broken download has left is written over.
  const whole = await File.downloadFileAsync(url, new File(folder, `${name}.part`), { idempotent: true })
  await whole.move(file)
  return file
}

function fileOf(url: string, name: string) {
  const file = downloads.get(url) ?? download(url, name).finally(() => downloads.delete(url))
  downloads.set(url, file)
  return file
}

/** Opens a file of the service in the app that the system has for it. */
export async function openRemoteFile(url: string, name: string) {
  const file = await fileOf(url, name)
  if (Platform.OS === 'ios') return shareAsync(file.uri)
  const mayRead = 1
  await startActivityAsync('android.intent.action.VIEW', { data: file.contentUri, type: file.type, flags: mayRead })
}
