import { Platform } from 'react-native'

/** Where the local service answers when no address is set: an Android emulator reaches its host by 10.0.2.2. */
export const localServiceOrigin = Platform.OS === 'android' ? 'http://10.0.2.2:4180' : 'http://localhost:4180'
