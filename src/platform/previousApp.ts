import { NativeModules, Platform } from 'react-native'

const TOKEN = 'X-Auth-Token'

/** Whether an earlier generation of the app may have left something on this device. */
export const hasPreviousApp = true

/** The app's native part, where a build has it. */
const { SharedPreferencesModule, UserDefaultsModule } = NativeModules as {
  SharedPreferencesModule?: { getValue(key: string): Promise<string | null> }
  UserDefaultsModule?: { getAllValues(): Promise<Record<string, string>> }
}

/** The auth token that the previous generation of the app left on an iPhone. */
export async function getLegacyAuthToken() {
  try {
    return (await UserDefaultsModule?.getAllValues())?.[`CapacitorStorage.${TOKEN}`]
  } catch (error) {
    console.log(error)
  }
}

/** The auth token that the previous generation of the app left on this phone. */
export const previousAppToken = async () =>
  Platform.OS === 'android' ? await SharedPreferencesModule?.getValue(TOKEN) : await getLegacyAuthToken()
