import { decodeEntities } from '#/core/decodeEntities'
import { useTranslation } from '#/i18n'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'

import type { PlayerOption } from './teamSheet'

interface RemoveNewPlayerModalProps {
  player: PlayerOption
  onRemove: () => void
  onClose: () => void
}

/** A new player is no longer listed once he is left out, so this is asked first. */
export function RemoveNewPlayerModal({ player, onRemove, onClose }: RemoveNewPlayerModalProps) {
  const { t } = useTranslation()
  return (
    <InfoModal
      showModal
      headerTitle={t('REMOVE_NEW_PLAYER')}
      description={`Are you sure you want to remove ${decodeEntities(player.value)} ?`}
      disableCancelButton={false}
      rightButtonTitle={t('CONTINUE')}
      onClickCancel={onClose}
      onClose={onClose}
      onClickOk={() => {
        onRemove()
        onClose()
      }}
    />
  )
}

/** Says that a side is full already. */
export function MaxPlayersModal({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation()
  return (
    <InfoModal
      showModal
      headerTitle={t('MAX_PLAYERS')}
      description={t('ALREADY_SELECTED_MAX_PLAYERS')}
      rightButtonTitle={t('CONTINUE')}
      onClickOk={onClose}
      onClose={onClose}
    />
  )
}
