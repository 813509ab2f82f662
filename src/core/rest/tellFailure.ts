import { t } from '#/i18n'

import { noInternetInitialValues, setNoInternetInfo } from '../state/appSlices'
import { showError } from '../state/showError'
import { dispatch, getState } from '../state/storeRef'
import type { Reply } from './judge'

/** Why something wasn't done, in the service's words where it has any. */
export const failureText = (reply?: Reply) =>
  reply?.errorMessage ||
  reply?.message?.text ||
  t(getState().netInfo.isConnected === false ? 'NO_INTERNET_CONNECTION' : 'SOMETHING_WRONG')

/**
 * Tells the user why something wasn't done: in the error modal, unless `tell` shows it elsewhere. Where the REST client
 * has told him already, nothing is added; without a network the modal for that opens.
 */
export function showRefusal(reply?: Reply, tell = (text: string) => showError(text, t('ERROR'))) {
  const { error, login, netInfo } = getState()
  if (reply) tell(failureText(reply))
  else if (error.isErrorModalOpen || login.isSessionExpired) return
  else if (netInfo.isConnected) tell(failureText())
  else dispatch(setNoInternetInfo({ ...noInternetInitialValues, show: true }))
}
