import { setError, setErrorTitle, setIsErrorModalOpen } from './appSlices'
import { dispatch } from './storeRef'

/** Opens the error modal over whatever is shown. It serves for other messages, too. Without a title it says "Error". */
export function showError(text: string, title?: string) {
  dispatch(setError(text))
  if (title) dispatch(setErrorTitle(title))
  dispatch(setIsErrorModalOpen(true))
}
