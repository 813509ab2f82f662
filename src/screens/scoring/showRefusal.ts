import type { ResponseEnvelope } from '#/core/rest/envelope'
import { noInternetInitialValues, setNoInternetInfo } from '#/core/state/appSlices'
import { showError } from '#/core/state/showError'
import { dispatch, getState } from '#/core/state/storeRef'
import { t } from '#/i18n'

/** Tells the scorer why something wasn't saved. Without a reply the REST client may have told him already. */
export function showRefusal(reply?: Partial<ResponseEnvelope>) {
  const { error, login } = getState()
  if (reply) showError(reply.errorMessage ?? '', t('ERROR'))
  else if (!error.isErrorModalOpen && !login.isSessionExpired) {
    dispatch(setNoInternetInfo({ ...noInternetInitialValues, show: true }))
  }
}
