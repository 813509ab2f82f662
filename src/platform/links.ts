import { File, Paths } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'
import { BackHandler, Linking, Platform, Share } from 'react-native'

/** A phone that doesn't say what has started the app keeps nobody waiting, in milliseconds. */
const START_ANSWERS_WITHIN = 150
let toldLink: string | null = null

// The first to listen is the last to be asked: Back closes the window, and any link may open the next one.
BackHandler.addEventListener('hardwareBackPress', () => {
  toldLink = null
  return false
})

/** The link that has started the app, once: Android tells it again whenever it makes the app's window anew. */
export async function linkOfStart() {
  const silence = new Promise<undefined>((resolve) => setTimeout(resolve, START_ANSWERS_WITHIN, undefined))
  const link = await Promise.race([Linking.getInitialURL(), silence])
  if (link === undefined || link === toldLink) return undefined
  toldLink = link
  return link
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
