import { useState } from 'react'
import type { KeyboardTypeOptions } from 'react-native'

import { CLUB_IDS } from '#/core/settings'
import { useGlSelector } from '#/core/state/gl'
import { getSelectedFixtureDetails } from '#/core/state/selectors'
import { useTranslation, type TextKey } from '#/i18n'
import type { NewPlayer } from '#/scoring/engine'
import { FloatingInput } from '#/ui/controls/FloatingInput'
import { ModalComponent } from '#/ui/controls/ModalComponent'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

type FieldName = Exclude<keyof NewPlayer, 'newPlayerId'>

interface FormField {
  name: FieldName
  label: TextKey
  /** Said when a field that must be filled is empty. */
  missing?: string
  keyboardType?: KeyboardTypeOptions
}

const fields: FormField[] = [
  { name: 'firstName', label: 'FIRST_NAME', missing: 'Please enter first name' },
  { name: 'lastName', label: 'LAST_NAME', missing: 'Please enter last name' },
  { name: 'jerseyNumber', label: 'JERSEY_NUMBER' },
  { name: 'email', label: 'EMAIL', keyboardType: 'email-address' },
  { name: 'phoneNumber', label: 'PHONE_NUMBER', keyboardType: 'phone-pad' },
]
const associationId: FormField = { name: 'customPlayerId', label: 'KTLID', missing: 'Please enter KTL ID' }

const noPlayer: Record<FieldName, string> = {
  firstName: '',
  lastName: '',
  jerseyNumber: '',
  email: '',
  phoneNumber: '',
  customPlayerId: '',
}

/** He stands under a temporary id until the service creates him. */
const withTemporaryId = (player: typeof noPlayer) => ({ ...player, newPlayerId: Date.now() })

interface NewPlayerFormProps {
  onSave: (player: Required<NewPlayer>) => void
  onClose: () => void
}

/** Enters a player whom the team's list lacks. Each opening starts with empty fields. */
export function NewPlayerForm({ onSave, onClose }: NewPlayerFormProps) {
  const { t } = useTranslation()
  const { clubId = 0 } = useGlSelector(getSelectedFixtureDetails)
  const [player, setPlayer] = useState(noPlayer)
  const [complaints, setComplaints] = useState<FieldName[]>([])
  const shown = CLUB_IDS.includes(Number(clubId)) ? [...fields, associationId] : fields

  const change = (name: FieldName) => (text: string) => {
    setPlayer({ ...player, [name]: text })
    if (text) setComplaints(complaints.filter((other) => other !== name))
  }
  const save = () => {
    const empty = shown.filter(({ name, missing }) => missing && !player[name]).map(({ name }) => name)
    setComplaints(empty)
    if (empty.length) return
    onSave(withTemporaryId(player))
    onClose()
  }
  return (
    <ModalComponent
      showModal
      headerTitle={t('ADD_NEW_PLAYER')}
      disableCancelButton
      rightButtonTitle={t('CONTINUE')}
      contentStyle={{ maxHeight: '65%' }}
      onClickOk={save}
      onClose={onClose}
    >
      <Box style={{ gap: 10 }}>
        {shown.map(({ name, label, missing, keyboardType }) => (
          <Box key={name} style={{ gap: 4 }}>
            <FloatingInput
              label={t(label)}
              required={Boolean(missing)}
              showEditIcon={false}
              keyboardType={keyboardType}
              value={player[name]}
              onChange={change(name)}
            />
            {complaints.includes(name) && <Text variant="mediumText9Red">{missing}</Text>}
          </Box>
        ))}
      </Box>
    </ModalComponent>
  )
}
