import { useTranslation } from '#/i18n'
import type { NewPlayer } from '#/scoring/engine'
import { NewPlayerDialog } from '#/screens/shared/NewPlayerDialog'

interface NewPlayerFormProps {
  clubId?: number
  onSave: (player: Required<NewPlayer>) => void
  onClose: () => void
}

/** Enters a player for the match. He stands under a temporary id until the service creates him. */
export function NewPlayerForm({ clubId, onSave, onClose }: NewPlayerFormProps) {
  const { t } = useTranslation()
  return (
    <NewPlayerDialog
      clubId={clubId}
      isForMatch
      disableCancelButton
      rightButtonTitle={t('CONTINUE')}
      onSave={(player) => onSave({ ...player, newPlayerId: Date.now() })}
      onClose={onClose}
    />
  )
}
