import { loadAsync } from 'expo-font'

/** The family that a font's face is known by. */
export const fontFamily = (face: string) => face

/** Loads the app's fonts, which are part of the download. */
export const loadFonts = (): Promise<void> | void =>
  loadAsync({
    'Inter-Light': require('@expo-google-fonts/inter/300Light/Inter_300Light.ttf'),
    'Inter-Regular': require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
    'Inter-Medium': require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'),
    'Inter-SemiBold': require('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'),
    'Inter-Bold': require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
    'Montserrat-Bold': require('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf'),
  })
