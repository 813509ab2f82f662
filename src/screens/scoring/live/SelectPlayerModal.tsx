import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import {
  ALL_OVERS,
  CURRENT_OVER,
  SELECT_BATTER,
  SELECT_BOWLER,
  SELECT_PREV_BOWLER,
  SELECT_RUNNER,
} from '#/core/strings'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave, setAddRemoveType } from '#/scoring/engine'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { Radio } from '#/ui/controls/inputs/Radio'
import { SelectCard } from '#/ui/controls/inputs/SelectCard'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

import { likelyPlayer } from './offeredPlayers'
import type { PlayerRole } from './playerRoles'

interface SelectPlayerModalProps {
  title: string
  role: PlayerRole
  players: SelectOption[]
  /** Whom the chosen player replaces. Without one he takes a free place. */
  currentPlayerName?: string
  saveTitle?: string
  onSave: (player: SelectOption, overType: string) => void
  onCancel: () => void
  /** Asked to close; also after a save. */
  onClose: () => void
}

const currentPlayerLabels: Record<PlayerRole, string> = {
  [SELECT_BATTER]: 'Current Batter',
  [SELECT_RUNNER]: 'Current Runner',
  [SELECT_BOWLER]: 'Current Bowler',
  [SELECT_PREV_BOWLER]: 'Current Bowler',
}

/** The overs that a new bowler can take over. The previous bowler has none in the current one. */
const overTypes: Partial<Record<PlayerRole, string[]>> = {
  [SELECT_BOWLER]: [CURRENT_OVER, ALL_OVERS],
  [SELECT_PREV_BOWLER]: [ALL_OVERS],
}

/** Lets the scorer choose a player. Shown only while it is open, so that every opening starts afresh. */
export function SelectPlayerModal({
  title,
  role,
  players,
  currentPlayerName,
  saveTitle,
  onSave,
  onCancel,
  onClose,
}: SelectPlayerModalProps) {
  const session = useMatchSession()
  const { t } = useTranslation()
  const likely = useGlSelector((state) => likelyPlayer(state, role, players))
  const offeredOvers = (currentPlayerName && overTypes[role]) || []

  const [player, setPlayer] = useState(currentPlayerName ? players[0] : likely)
  const [overType, setOverType] = useState(offeredOvers[0] ?? CURRENT_OVER)

  /** Two quick presses choose one player. */
  const isSaved = useRef(false)
  const save = () => {
    if (!player || isSaved.current) return
    isSaved.current = true
    onSave(player, overType)
    onClose()
  }
  const addPlayers = () => {
    onClose()
    addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_ADD_PLAYERS)
    session.dispatch(setAddRemoveType('Add'))
    openScreen('add/remove players', session.ids)
  }

  return (
    <ModalComponent
      showModal
      headerTitle={title}
      rightButtonTitle={saveTitle}
      onClickOk={save}
      onClickCancel={onCancel}
      onClose={onClose}
      contentStyle={{ width: '80%' }}
    >
      <Box style={{ gap: 10 }}>
        {!!currentPlayerName && (
          <Box style={styles.current}>
            <Text variant="mediumText">{currentPlayerLabels[role]}</Text>
            <HtmlEntitiesText text={currentPlayerName} variant="cardText" isTruncated />
          </Box>
        )}

        <SelectCard title={role} options={players} value={player} onChange={setPlayer} listStyle={{ width: '70%' }} />

        {offeredOvers.length > 0 && (
          <HStack style={{ gap: 20 }}>
            {offeredOvers.map((offered) => (
              <Radio
                key={offered}
                label={offered}
                isActive={offered === overType}
                handlePress={() => setOverType(offered)}
                pressableStyle={{ minHeight: 44 }}
              />
            ))}
          </HStack>
        )}

        <Pressable onPress={addPlayers} style={styles.link}>
          <Icon name="add" size={16} />
          <Text variant="mediumText12Primary">{t('ADD_PLAYERS')}</Text>
        </Pressable>
      </Box>
    </ModalComponent>
  )
}

const styles = StyleSheet.create({
  current: { ...frame, minHeight: 53, justifyContent: 'center', gap: 6, paddingHorizontal: 15 },
  link: { flexDirection: 'row', alignSelf: 'flex-end', alignItems: 'center', gap: 4, minHeight: 44 },
})
