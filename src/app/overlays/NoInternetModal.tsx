/*
 * Draws a notice about the network from a record in the store, which brings the title and message
 * along with the flag.
 */
import { useSelector } from 'react-redux'

import { noInternetInitialValues, setNoInternetInfo } from '#/core/state/appSlices'
import { getNoInternetInfo } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'

/** Says that something needs the network. */
export function NoInternetModal() {
  const { t } = useTranslation()
  const { show, title, message } = useSelector(getNoInternetInfo)
  // Hands over the whole initial record, so the texts start over together with `show`.
  const close = () => dispatch(setNoInternetInfo(noInternetInitialValues))
  if (!show) return null
  return (
    <InfoModal
      showModal
      headerTitle={title}
      description={message}
      rightButtonTitle={t('OK')}
      onClickOk={close}
      onClose={close}
    />
  )
}
