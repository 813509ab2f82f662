import type { ResponseEnvelope } from '#/core/rest/envelope'
import {
  noInternetInitialValues,
  setError,
  setErrorTitle,
  setIsErrorModalOpen,
  setNoInternetInfo,
} from '#/core/state/appSlices'
import { dispatch, getState } from '#/core/state/storeRef'
import { t } from '#/i18n'

/** Tells the scorer why something wasn't saved. Without a reply the REST client may have told him already. */
export function showRefusal(reply?: Partial<ResponseEnvelope>) {
  const { error, login } = getState()
  if (reply) {
    dispatch(setError(reply.errorMessage ?? ''))
    dispatch(setErrorTitle(t('ERROR')))
    dispatch(setIsErrorModalOpen(true))
  } else if (!error.isErrorModalOpen && !login.isSessionExpired) {
    dispatch(setNoInternetInfo({ ...noInternetInitialValues, show: true }))
  }
}
