/*
 * Shows the error held in the store as a dialog, and nothing while its flag is off. Closing puts
 * the state back to an empty text and the usual title, so the next error doesn't inherit this
 * one's.
 */
import { useSelector } from 'react-redux'

import { setError, setErrorTitle, setIsErrorModalOpen } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'
import { SCORER_CHANGED, SCORING_SCREEN_V1 } from '#/core/strings'
import { useTranslation } from '#/i18n'
import { backToHub, isOpen } from '#/navigation/navigate'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Text } from '#/ui/kit/Text'

import type { RootState } from '../store'

/** Tells of a failure anywhere in the app. Only its button closes it. */
export function ErrorComponent() {
  const { t } = useTranslation()
  const { error, errorTitle, isErrorModalOpen } = useSelector((state: RootState) => state.error)
  if (!isErrorModalOpen) return null

  // `errorTitle` is the value from this drawing, so resetting the title in the store first doesn't
  // spoil the comparison below. The scoring screen must be open too; elsewhere the dialog just
  // closes.
  const close = () => {
    dispatch(setError(''))
    dispatch(setErrorTitle(t('ERROR')))
    dispatch(setIsErrorModalOpen(false))
    // Somebody else scores the match now.
    if (errorTitle === SCORER_CHANGED && isOpen(SCORING_SCREEN_V1)) backToHub()
  }

  return (
    <ModalComponent
      showModal
      headerTitle={errorTitle}
      contentStyle={{ width: '70%' }}
      hideCloseIcon
      disableCancelButton
      rightButtonTitle="Ok"
      onClickOk={close}
    >
      <Text variant="textSmallGray" style={{ textAlign: 'center' }}>
        {error}
      </Text>
    </ModalComponent>
  )
}
