import { File, Paths } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'
import { Linking, Platform, Share } from 'react-native'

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
