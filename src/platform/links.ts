import { Linking, Share } from 'react-native'

export const openInSystem = (url: string) => Linking.openURL(url)

export const canOpenLink = (url: string) => Linking.canOpenURL(url)

/** Opens the system's share sheet. */
export const shareText = (message: string, title?: string) => Share.share({ message, title })

export { setStringAsync as setClipboard } from 'expo-clipboard'
