import { useGlSelector } from '#/core/state/gl'
import { getSelectedFixtureDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import type { NewPlayer } from '#/scoring/engine'
import { NewPlayerDialog } from '#/screens/shared/NewPlayerDialog'

interface NewPlayerFormProps {
  onSave: (player: Required<NewPlayer>) => void
  onClose: () => void
}

/** Enters a player for the match. He stands under a temporary id until the service creates him. */
export function NewPlayerForm({ onSave, onClose }: NewPlayerFormProps) {
  const { t } = useTranslation()
  const { clubId } = useGlSelector(getSelectedFixtureDetails)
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
