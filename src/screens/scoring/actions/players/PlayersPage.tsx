/*
 * Shows one team's page: a list of players to tick, a link that flips between adding and removing,
 * and a button that saves. It keeps no picks itself; a change builds a fresh `TeamPicks` and hands
 * it to the parent through `onChange`, which passes it back in as `picks`. Players typed in by
 * hand share the list with the known ones, but they sit in `newPlayers` as well as in `Add`, and a
 * tap on one opens a dialog instead of unticking it. `NewPlayerLink` decides between the entry
 * form and the notice that the team is full.
 */
import { useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import type { MatchState } from '#/core/state/glTypes'
import { useTranslation } from '#/i18n'
import type { NewPlayer, PlayerId } from '#/scoring/engine'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import type { TeamNumber } from '../../setup/matchCreationDetails'
import { NewPlayerForm } from '../../setup/players/NewPlayerForm'
import { MaxPlayersModal, RemoveNewPlayerModal } from '../../setup/players/newPlayerModals'
import { PlayerCard } from '../../setup/players/PlayerCard'
import { playerOptions, type PlayerOption } from '../../setup/players/teamSheet'
import { inTheMiddle, teamOfMatch, type Mode, type TeamPicks } from './picks'

const liveMatch = ({ continueScoring }: MatchState) => continueScoring.liveMatchDetails

/**
 * A newly entered player isn't in the match's own lists, so the option is built from the names in
 * the form. `enterPlayer` takes a `Required<NewPlayer>`, so the 0 only covers the optional type.
 */
const optionOf = ({ newPlayerId = 0, firstName, lastName }: NewPlayer): PlayerOption => ({
  id: newPlayerId,
  value: `${firstName} ${lastName}`,
})

interface PlayersPageProps {
  team: TeamNumber
  mode: Mode
  picks: TeamPicks
  onChange: (picks: TeamPicks) => void
  onSwitchMode: () => void
  onSave: () => void
}

/** The players of a team who can join the match, or those who can leave it. */
export function PlayersPage({ team, mode, picks, onChange, onSwitchMode, onSave }: PlayersPageProps) {
  const { t } = useTranslation()
  const match = useGlSelector(liveMatch)
  const busyPlayers = useGlSelector(inTheMiddle)
  const [leaving, setLeaving] = useState<PlayerOption>()

  const isAdding = mode === 'Add'
  const { name, players, nonPlayingPlayers, size } = teamOfMatch(match, team)
  // A maximum of 0, or none, means no limit, since no size reaches Infinity.
  const maximum = match.maximumPlayers || Infinity
  // Picks count towards the limit. With a maximum of 12, a size of 11 and one pick, 11 + 1 >= 12
  // holds, so the unticked cards are disabled and the link for a new player opens the notice
  // instead of the form. Ticked cards stay active so that a place can be freed again.
  const isFull = isAdding && size + picks.Add.length >= maximum
  const newcomers = picks.newPlayers.map(optionOf)
  // Newcomers follow the known players. In the list for removal, those who bat or bowl are left
  // out, so they can't be ticked in the first place.
  const listed = isAdding
    ? [...playerOptions(nonPlayingPlayers), ...newcomers]
    : playerOptions(players).filter(({ id }) => !busyPlayers.includes(id))

  const setPicked = (ids: PlayerId[]) => onChange({ ...picks, [mode]: ids })
  // A tap on a newcomer asks first, because dropping one also discards what was typed in. For
  // other players a tap toggles the id in the list of the current mode and leaves the other mode's
  // list alone.
  const select = (id: PlayerId) => {
    const newcomer = newcomers.find((player) => player.id === id)
    if (newcomer) setLeaving(newcomer)
    else if (picks[mode].includes(id)) setPicked(picks[mode].filter((other) => other !== id))
    else setPicked([...picks[mode], id])
  }
  // The player enters both lists in one `onChange`. Two separate calls would each start from the
  // same old `picks`, and the second would undo the first.
  const enterPlayer = (player: Required<NewPlayer>) =>
    onChange({
      ...picks,
      newPlayers: [...picks.newPlayers, player],
      Add: [...picks.Add, player.newPlayerId],
    })
  // The id leaves both lists together, so `Add` can't keep an id whose name is gone from
  // `newPlayers`.
  const dropPlayer = ({ id }: PlayerOption) =>
    onChange({
      ...picks,
      newPlayers: picks.newPlayers.filter(({ newPlayerId }) => newPlayerId !== id),
      Add: picks.Add.filter((other) => other !== id),
    })

  return (
    <>
      <FlatList
        data={listed}
        extraData={picks}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={{ padding: 13, gap: 10 }}
        ListHeaderComponent={
          <HStack style={styles.heading}>
            <Text variant="semiBoldText15Black" style={{ flexShrink: 1 }}>
              {t(isAdding ? 'AVAILABLE_FOR_SELECTION' : 'CURRENTLY_PLAYING')}
            </Text>
            {isAdding && match.canAddPlayers && <NewPlayerLink isFull={isFull} onSave={enterPlayer} />}
          </HStack>
        }
        ListFooterComponent={
          <HStack style={styles.footer}>
            <Text variant="mediumText12DotColor">{t(isAdding ? 'TO_REMOVE_PLAYERS' : 'TO_ADD_PLAYERS')}</Text>
            <CustomButton
              type="link"
              title={t('CLICK_HERE')}
              textVariant="semiBoldText12Primary"
              pressableStyle={styles.link}
              onPress={onSwitchMode}
            />
          </HStack>
        }
        renderItem={({ item: { id, value } }) => {
          const isPicked = picks[mode].includes(id)
          return (
            <PlayerCard
              playerId={id}
              isNew={newcomers.some((player) => player.id === id)}
              name={value}
              role="batter"
              jerseyNumber={match.playersLatestJerseyNumbers?.[id]}
              isPicked={isPicked}
              isDisabled={isFull && !isPicked}
              onSelect={select}
            />
          )
        }}
      />
      <HStack p={13} bg={newDesignColors.white} style={{ alignItems: 'center', gap: 10 }}>
        <Box style={{ flex: 1, gap: 3 }}>
          <HtmlEntitiesText text={name} variant="semiBoldText13Black" isTruncated />
          <Text variant="mediumText11DotColor" isTruncated>{`${size} ${t('ACTIVE_PLAYER')}`}</Text>
        </Box>
        <SubmitButton
          title={`${mode} (${picks[mode].length}) player(s)`}
          disabled={isAdding ? size >= maximum : !picks.Remove.length}
          pressableStyle={styles.save}
          onPress={onSave}
        />
      </HStack>
      {leaving && (
        <RemoveNewPlayerModal
          player={leaving}
          onRemove={() => dropPlayer(leaving)}
          onClose={() => setLeaving(undefined)}
        />
      )}
    </>
  )
}

/** Enters a player whom the team's list lacks. */
function NewPlayerLink({ isFull, onSave }: { isFull: boolean; onSave: (player: Required<NewPlayer>) => void }) {
  const { clubId } = useMatchSession()
  const { t } = useTranslation()
  // One flag serves both the notice and the form. `isFull` decides which of them it shows, so a
  // full team is reported before the scorer types anything.
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <>
      <CustomButton
        type="link"
        title={t('ADD_NEW_PLAYER')}
        textVariant="semiBoldText12Primary"
        prefix={<Icon name="add" size={18} />}
        pressableStyle={styles.link}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && isFull && <MaxPlayersModal onClose={close} />}
      {isOpen && !isFull && <NewPlayerForm clubId={clubId} onSave={onSave} onClose={close} />}
    </>
  )
}

const styles = StyleSheet.create({
  heading: { minHeight: 44, alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  footer: { flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  link: { minHeight: 44 },
  save: { paddingVertical: 14, paddingHorizontal: 20 },
})
