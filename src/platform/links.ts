import { File, Paths } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'
import { Linking, Platform, Share } from 'react-native'

/** A phone that doesn't say what has started the app keeps nobody waiting, in milliseconds. */
const START_ANSWERS_WITHIN = 150
let isStartTold = false

/** The link that has started the app, once: Android tells it again whenever it makes the app's window anew. */
export async function linkOfStart() {
  if (isStartTold) return undefined
  isStartTold = true
  const silence = new Promise<undefined>((resolve) => setTimeout(resolve, START_ANSWERS_WITHIN, undefined))
  return Promise.race([Linking.getInitialURL(), silence])
}

export const openInSystem = (url: string) => Linking.openURL(url)

export const canOpenLink = (url: string) => Linking.canOpenURL(url)

/** Android hands four bytes of each character on, and a megabyte at most. */
const longestText = 100_000

/** Opens the system's share sheet. A text that is too long for it, such as a whole match, goes as a file. */
export async function shareText(message: string, title?: string) {
  if (Platform.OS !== 'android' || message.length <= longestText) return Share.share({ message, title })
  const file = new File(Paths.cache, 'shared.txt')
  file.write(message)
  return shareAsync(file.uri, { mimeType: 'text/plain', dialogTitle: title })
}

export { setStringAsync as setClipboard } from 'expo-clipboard'
