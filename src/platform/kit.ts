import { TurboModuleRegistry } from 'react-native'

/**
 * Loads a vendor's kit, in builds that include its native part. The app goes on without one that fails, and without its
 * native part a kit must not even be loaded.
 */
export async function loadKit<Kit>(nativePart: string, load: () => Promise<Kit>) {
  try {
    if (TurboModuleRegistry.get(nativePart)) return await load()
  } catch (error) {
    console.warn(`${nativePart} can't be used:`, error)
  }
}
