export { hideAsync as hideSplash } from 'expo-splash-screen'
