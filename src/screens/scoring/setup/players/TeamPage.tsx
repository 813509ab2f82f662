/*
 * Lists the players of one team and lets the scorer pick those who play, name a captain and a
 * keeper, sort the list and enter players it lacks. Everything that is picked lives in the team's
 * sheet in the store: the parts read it through useTeamSheet and change it by dispatching, so they
 * stay in step without passing it around. Local state covers just open dialogs and the name of the
 * chosen order. If the team's final eleven is already set, a message takes the place of all this.
 */
import { useCallback, useState } from 'react'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import { dispatch, getState } from '#/core/state/storeRef'
import { ASCENDING_BY_NAMES } from '#/core/strings'
import { useTranslation } from '#/i18n'
import type { PlayerId } from '#/scoring/engine'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { RadioButtonGroupComponent } from '#/ui/controls/inputs/RadioButtonGroupComponent'
import { SelectCard } from '#/ui/controls/inputs/SelectCard'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { dropNewPlayer, enterNewPlayer, selectPlayer, setCaptain, setWicketKeeper, sortTeam } from '../createMatchSlice'
import { maximumPlayers, teamOf, type TeamNumber } from '../matchCreationDetails'
import { NewPlayerForm } from './NewPlayerForm'
import { MaxPlayersModal, RemoveNewPlayerModal } from './newPlayerModals'
import { PlayerCard } from './PlayerCard'
import { isPicked, playerOrders, type PlayerOption, type PlayerOrder } from './teamSheet'

interface TeamProps {
  team: TeamNumber
}

/**
 * Subscribes to one team's sheet only, so a component that uses it isn't drawn again merely
 * because the other team's sheet was replaced.
 */
const useTeamSheet = (team: TeamNumber) => useSelector((state: RootState) => state.createMatch.teamSheets[team])
const useMatchDetails = () => useSelector((state: RootState) => state.createMatch.matchDetails)

/** A team's players, to pick the eleven, its captain and its keeper from. */
export function TeamPage({ clubId, team }: TeamProps & { clubId: number }) {
  const { t } = useTranslation()
  const details = useMatchDetails()
  const sheet = useTeamSheet(team)
  const { players, playingEleven, newPlayers } = sheet
  // Once full, the cards of players who aren't picked are disabled, and the button for a new
  // player opens a notice instead of the form.
  const isFull = playingEleven.length >= maximumPlayers(details)
  // The entered player whom the scorer tapped, while the dialog asks whether to remove him.
  const [leaving, setLeaving] = useState<PlayerOption>()

  // Must stay the same function between renders, as PlayerCard is memoized and a new onSelect
  // would draw every card again. That is why it depends on the team alone.
  const select = useCallback(
    (id: PlayerId) => {
      // Read at the time of the tap. The sheet from the render can't be used here, since this
      // callback is kept and would go on seeing an old one.
      const current = getState().createMatch.teamSheets[team]
      const isNew = current.newPlayers.some(({ newPlayerId }) => newPlayerId === id)
      // Entered players carry their temporary id in the list too. A tap on one doesn't toggle him
      // like the others but opens the dialog, and he is dropped only if that is confirmed.
      if (isNew) setLeaving(current.players.find((player) => player.id === id))
      else dispatch(selectPlayer({ team, id }))
    },
    [team],
  )
  // Undefined for a player of the team's own list. For an entered one it supplies the jersey
  // number when the match details have none.
  const newPlayer = (id: PlayerId) => newPlayers.find(({ newPlayerId }) => newPlayerId === id)

  // One element for two places: in the header when there are players, and in the empty notice when
  // there are none, so it appears once either way.
  const newPlayerButton = <NewPlayerButton clubId={clubId} team={team} isFull={isFull} />
  // A missing or empty final eleven lets the picking go on. This return has to stay below the
  // hooks above, because React needs them to run in the same order on each render.
  const finalPlayers = teamOf(details, team).finalEleven?.length
  if (finalPlayers) {
    const [before, after] = [t('MATCH_CAPTAIN_FINALIZED_PLAYERS_PREFIX'), t('MATCH_CAPTAIN_FINALIZED_PLAYERS_SUFFIX')]
    // The words first: on a small phone the picture takes all the room.
    return (
      <EmptyDataComponent title={`${before} ${finalPlayers} ${after}`} style={{ flexDirection: 'column-reverse' }} />
    )
  }
  return (
    <>
      <TabList
        data={players}
        keyOf={({ id }) => id}
        header={
          <Box p={13} pb={10} style={{ gap: 8 }}>
            <Leaders team={team} />
            <PlayerSorting team={team} />
            {players.length > 0 && newPlayerButton}
          </Box>
        }
        empty={
          <EmptyDataComponent
            hideImage
            title={t('THE_TEAM_HAS_NO_PLAYERS_START_ADDING_THEM_NOW_TO_BEGIN_THE_MATCH')}
            style={{ gap: 10, paddingTop: 0 }}
          >
            {newPlayerButton}
          </EmptyDataComponent>
        }
        renderRow={({ id, value }) => (
          <Box px={13} pb={10}>
            <PlayerCard
              playerId={id}
              isNew={Boolean(newPlayer(id))}
              name={value}
              role="batter"
              jerseyNumber={details?.playersLatestJerseyNumbers?.[id] ?? newPlayer(id)?.jerseyNumber}
              isPicked={isPicked(sheet, id)}
              isDisabled={isFull && !isPicked(sheet, id)}
              asksBattingPosition
              onSelect={select}
            />
          </Box>
        )}
      />
      {leaving && (
        <RemoveNewPlayerModal
          player={leaving}
          onRemove={() => dispatch(dropNewPlayer({ team, id: leaving.id }))}
          onClose={() => setLeaving(undefined)}
        />
      )}
    </>
  )
}

/**
 * The keys double as field names of the team sheet, where Leaders looks up the current choice, so
 * they must match it. The titles are translation keys, and choose makes the action to dispatch.
 */
const leaders = {
  captain: { title: 'CAPTAIN', choose: setCaptain },
  wicketKeeper: { title: 'WICKET_KEEPER', choose: setWicketKeeper },
} as const
type Leader = keyof typeof leaders

/** The captain and the keeper, from everybody who is listed. */
function Leaders({ team }: TeamProps) {
  const { t } = useTranslation()
  // The options are all listed players and not just the picked ones, so a captain may be named
  // before he is picked. Continue on the screen checks for him later.
  const sheet = useTeamSheet(team)
  return (
    <HStack style={{ gap: 10 }}>
      {(Object.keys(leaders) as Leader[]).map((leader) => (
        <SelectCard
          key={leader}
          title={t(leaders[leader].title)}
          options={sheet.players}
          value={sheet[leader]}
          onChange={(player) => dispatch(leaders[leader].choose({ team, player: player as PlayerOption }))}
          style={{ flex: 1 }}
          hideCloseIcon={false}
        />
      ))}
    </HStack>
  )
}

function PlayerSorting({ team }: TeamProps) {
  const { t } = useTranslation()
  const sheet = useTeamSheet(team)
  // Only names the order on the button. Nothing is sorted on mounting, so this first value
  // describes the list as it comes from the store.
  const [order, setOrder] = useState<PlayerOrder>(ASCENDING_BY_NAMES)
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  // The order serves as both id and text, which is why the id that comes back on selecting can be
  // taken for a PlayerOrder.
  const option = (value: PlayerOrder) => ({ id: value, value })
  return (
    <HStack style={{ alignItems: 'center', justifyContent: 'space-between' }}>
      <Text variant="semiBoldText15Black">{t('SELECT_PLAYERS')}</Text>
      <Pressable
        onPress={() => setIsOpen(true)}
        style={{ minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 6 }}
      >
        <Text variant="mediumText11Primary">{order === ASCENDING_BY_NAMES ? t('ASCENDING_BY_NAMES') : order}</Text>
        <Icon name="settings" size={18} color={newDesignColors.primaryColor} />
      </Pressable>
      {isOpen && (
        <ModalComponent showModal hideCloseIcon disableFooter bodyStyle={{ marginVertical: 10 }} onClose={close}>
          <RadioButtonGroupComponent
            data={playerOrders(sheet).map(option)}
            value={option(order)}
            onSelect={({ id }) => {
              // The label and the list are set apart, here and in the store. Both must change
              // together, or the button would name an order that the list isn't in.
              setOrder(id as PlayerOrder)
              dispatch(sortTeam({ team, order: id as PlayerOrder }))
              close()
            }}
          />
        </ModalComponent>
      )}
    </HStack>
  )
}

interface NewPlayerButtonProps extends TeamProps {
  clubId: number
  isFull: boolean
}

/** Enters players whom the team's list lacks, where the league allows it. */
function NewPlayerButton({ clubId, team, isFull }: NewPlayerButtonProps) {
  const { t } = useTranslation()
  const details = useMatchDetails()
  // With nobody listed, adding a player is the main thing to do, so the button is drawn filled and
  // centred. Otherwise it is a link at the right edge.
  const isListEmpty = !useTeamSheet(team).players.length
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  // Also hides the button while there are no match details. It comes after the hooks, which may
  // not be skipped in some renders.
  if (!details?.canAddPlayers) return null
  return (
    <>
      <CustomButton
        type={isListEmpty ? 'normal' : 'link'}
        title={t('ADD_NEW_PLAYER')}
        textVariant={isListEmpty ? 'semiBoldText12White' : 'semiBoldText12Primary'}
        prefix={<Icon name="add" size={18} color={isListEmpty ? newDesignColors.white : undefined} />}
        pressableStyle={{ minHeight: 40, alignSelf: isListEmpty ? 'center' : 'flex-end' }}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && isFull && <MaxPlayersModal onClose={close} />}
      {isOpen && !isFull && (
        <NewPlayerForm
          clubId={clubId}
          onSave={(player) => dispatch(enterNewPlayer({ team, player }))}
          onClose={close}
        />
      )}
    </>
  )
}
