import { t } from '#/i18n'

import { noInternetInitialValues, setNoInternetInfo } from '../state/appSlices'
import { screenInFront } from '../state/screenInFront'
import { showError } from '../state/showError'
import { dispatch, getState } from '../state/storeRef'
import { SOMETHING_WRONG } from '../strings'
import type { Reply } from './judge'

/** Why something wasn't done, in the service's words where it has any. */
export const failureText = (reply?: Reply) =>
  reply?.errorMessage ||
  reply?.message?.text ||
  (getState().netInfo.isConnected === false ? t('NO_INTERNET_CONNECTION') : SOMETHING_WRONG)

type Tell = (text: string) => unknown

/** Opens the error modal. */
const inModal: Tell = (text) => showError(text, t('ERROR'))

/**
 * Taken when something is begun, and called when it wasn't done. Who is still there reads why; where the REST client has told
 * him already, nothing is added, and without a network the modal for that opens. Who has left for something else reads what it
 * is about as well, in passing.
 */
export function refusalOf(name: string, inPassing: Tell, tell: Tell = inModal) {
  const isHere = screenInFront()
  return (reply?: Reply) => {
    const { error, login, netInfo } = getState()
    if (!reply && login.isSessionExpired) return
    if (!isHere()) inPassing(`${name}: ${failureText(reply)}`)
    else if (reply) tell(failureText(reply))
    else if (error.isErrorModalOpen) return
    else if (netInfo.isConnected) tell(failureText())
    else dispatch(setNoInternetInfo({ ...noInternetInitialValues, show: true }))
  }
}
