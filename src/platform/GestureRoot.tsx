/** What is dragged on Android has to begin here: below a list, the list would take the finger away. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler'
