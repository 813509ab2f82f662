import { StatusBar } from 'expo-status-bar'

/** The app draws beneath the status bar; headers at the top edge leave it room themselves. */
export const StatusbarComponent = () => <StatusBar style="light" />
