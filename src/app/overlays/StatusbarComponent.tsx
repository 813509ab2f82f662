import { StatusBar } from 'expo-status-bar'

/**
 * The app draws beneath the status bar; headers at the top edge leave it room themselves. Its signs are light over them,
 * and dark on the white screens before there is a login.
 */
export const StatusbarComponent = ({ isOverHeader }: { isOverHeader: boolean }) => (
  <StatusBar style={isOverHeader ? 'light' : 'dark'} />
)
