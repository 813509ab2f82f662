import { useNavigation } from '@react-navigation/native'

/** Goes back from the screen, as long as it is in front: by the time of an answer the user may be elsewhere. */
export function useClose() {
  const { isFocused, goBack } = useNavigation()
  return () => {
    if (isFocused()) goBack()
  }
}
