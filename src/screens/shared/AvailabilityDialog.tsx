import { useEffect, useRef, useState } from 'react'
import { useSelector } from 'react-redux'

import { type AvailabilityCode, updatePlayerAvailableStatusThunk } from '#/api/fixtures'
import { isDone } from '#/core/rest/judge'
import { getUserLoginDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { availabilities, AvailabilityIcon } from '#/screens/shared/availability'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { toldInModal } from '#/ui/controls/dialogs/told'
import { Radio } from '#/ui/controls/inputs/Radio'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'

interface AvailabilityDialogProps {
  fixture: { clubId?: number | string; fixtureId?: number | string }
  /** Whose answer it is; the user's own without one. */
  playerId?: number
  /** What is chosen at first. */
  initialChoice?: AvailabilityCode
  onClose: () => void
  /** Called once the service has the answer, after the dialog has asked to close. */
  onSaved?: (code: AvailabilityCode) => void
}

/** Asks whether a player can play in a fixture. Draw it while it is open: it begins anew each time. */
export function AvailabilityDialog({ fixture, playerId, initialChoice, onClose, onSaved }: AvailabilityDialogProps) {
  const { t } = useTranslation()
  const ownId = useSelector(getUserLoginDetails)?.playerId
  const [choice, setChoice] = useState(initialChoice)
  const { isBusy, run } = useBusy()
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])

  async function save(playerAvailabilityStatus: AvailabilityCode) {
    const change = updatePlayerAvailableStatusThunk({
      clubId: Number(fixture.clubId),
      fixtureId: Number(fixture.fixtureId),
      playerId: Number(playerId ?? ownId),
      playerAvailabilityStatus,
    })
    if (!isDone(await toldInModal(t(availabilities[playerAvailabilityStatus].title), change))) return
    // Who has closed it may have another one open by now.
    if (isOpen.current) onClose()
    onSaved?.(playerAvailabilityStatus)
  }
  return (
    <ModalComponent
      showModal
      headerTitle={t('SELECT_AVAILABILITY')}
      contentStyle={{ width: '70%' }}
      isBusy={isBusy}
      onClickOk={() => (choice ? void run(() => save(choice)) : onClose())}
      onClickCancel={onClose}
      onClose={onClose}
    >
      {(['A', 'NA', 'NS'] as const).map((code) => (
        <Radio
          key={code}
          isActive={code === choice}
          handlePress={() => !isBusy && setChoice(code)}
          pressableStyle={{ minHeight: 44 }}
        >
          <AvailabilityIcon code={code} />
          <Text variant="mediumTextBlack">{t(availabilities[code].title)}</Text>
        </Radio>
      ))}
    </ModalComponent>
  )
}
