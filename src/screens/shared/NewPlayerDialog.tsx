/*
 * Collects the details of a new player in a modal form and hands them over once the required
 * fields are filled. A fixed list of field descriptions drives both what is drawn and what is
 * checked, and the props decide on each render which of them apply. The typed texts and the names
 * of fields with a complaint are two separate states. Typing updates the text and may lift a
 * complaint; confirming checks the shown fields and then either lists the complaints or calls
 * onSave and after it onClose.
 */
import { useState } from 'react'
import type { KeyboardTypeOptions } from 'react-native'

import { CLUB_IDS } from '#/core/settings'
import { useTranslation, type TextKey } from '#/i18n'
import { ModalComponent, type ModalComponentProps } from '#/ui/controls/dialogs/ModalComponent'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

/** What is typed; empty where there is nothing. */
export type TypedPlayer = Record<FieldName, string>
type FieldName = 'firstName' | 'lastName' | 'jerseyNumber' | 'email' | 'phoneNumber' | 'customPlayerId'

interface PlayerField {
  name: FieldName
  label: TextKey
  /** Said when a field that must be filled is empty. */
  missing?: string
  keyboardType?: KeyboardTypeOptions
  /**
   * Marks a field that is asked for only when isForMatch is set; a field without the mark is asked
   * for in both cases.
   */
  isForMatches?: boolean
}

const fields: PlayerField[] = [
  { name: 'firstName', label: 'FIRST_NAME', missing: 'Please enter first name' },
  { name: 'lastName', label: 'LAST_NAME', missing: 'Please enter last name' },
  { name: 'jerseyNumber', label: 'JERSEY_NUMBER', isForMatches: true },
  { name: 'email', label: 'EMAIL', keyboardType: 'email-address' },
  { name: 'phoneNumber', label: 'PHONE_NUMBER', keyboardType: 'phone-pad', isForMatches: true },
]
const associationId: PlayerField = { name: 'customPlayerId', label: 'KTLID', missing: 'Please enter KTL ID' }

/**
 * Used as the starting state, so each key needs a string here: the inputs read player[name] from
 * the first render.
 */
const noPlayer: TypedPlayer = {
  firstName: '',
  lastName: '',
  jerseyNumber: '',
  email: '',
  phoneNumber: '',
  customPlayerId: '',
}

interface NewPlayerDialogProps extends Omit<ModalComponentProps, 'onClose' | 'children'> {
  /** Some leagues have ids of their own for players. */
  clubId?: number | string
  /** Also asks for what a scorer wants to know. */
  isForMatch?: boolean
  onSave: (player: TypedPlayer) => void
  onClose: () => void
}

/** Enters a player whom the lists lack. Each opening starts with empty fields. */
export function NewPlayerDialog({ clubId, isForMatch = false, onSave, onClose, ...modal }: NewPlayerDialogProps) {
  const { t } = useTranslation()
  const [player, setPlayer] = useState(noPlayer)
  const [complaints, setComplaints] = useState<FieldName[]>([])
  // Without isForMatch this leaves firstName, lastName and email. Number() lets '12' and 12 count
  // as the same club.
  const shown = [
    ...fields.filter(({ isForMatches }) => isForMatch || !isForMatches),
    ...(CLUB_IDS.includes(Number(clubId)) ? [associationId] : []),
  ]

  const change = (name: FieldName) => (text: string) => {
    setPlayer({ ...player, [name]: text })
    if (text) setComplaints(complaints.filter((other) => other !== name))
  }
  const save = () => {
    // Only shown fields can block saving. A hidden one keeps its empty string and is handed over
    // that way.
    const empty = shown.filter(({ name, missing }) => missing && !player[name]).map(({ name }) => name)
    // Set before the early return, so that the messages appear when something is empty and old
    // ones vanish when nothing is.
    setComplaints(empty)
    if (empty.length) return
    onSave(player)
    onClose()
  }
  return (
    <ModalComponent
      showModal
      headerTitle={t('ADD_NEW_PLAYER')}
      contentStyle={{ maxHeight: '65%' }}
      onClickOk={save}
      onClickCancel={onClose}
      onClose={onClose}
      {...modal}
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
