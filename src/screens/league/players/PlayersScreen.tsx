/*
 * Lists a team's players and lets those with the right add or remove them. Pressing a row stores
 * the player in `chosen` and opens the action sheet. Its remove action only sets `question`; the
 * deletion starts when the dialog is confirmed, and runs through `useBusy`. During that time the
 * rows are emptied so that the loader can take their place, and the button for adding is hidden.
 */
import { useRef, useState } from 'react'
import { useSelector } from 'react-redux'

import type { Id } from '#/api/ids'
import { deletePlayerFromTeamThunk, getTeamPlayersThunk, type TeamPlayer } from '#/api/teams'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { fullName } from '#/core/format'
import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { PlayerRow } from '#/screens/shared/PlayerRow'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { ModalMessage } from '#/ui/controls/dialogs/InfoModal'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'
import { toldInModal } from '#/ui/controls/dialogs/told'

interface PlayersScreenProps {
  clubId: Id
  seriesId?: Id
  teamId: Id
  /** So many players may be in the team; 0 for any number. */
  maximum?: number
}

/**
 * Which dialog is open; undefined means neither. As both read this one state, they can't be open
 * together.
 */
type Question = 'isFull' | 'removes'

/** The players of a team, with what its administrators can do with them. */
export function PlayersScreen({ clubId, seriesId, teamId, maximum = 0 }: PlayersScreenProps) {
  const { t } = useTranslation()
  const isGuest = Boolean(useSelector(getSkipLogin))
  const answer = useAnswer(getTeamPlayersThunk, { clubId, teamId }, { onFocus: true })
  // Until there is data, the list is empty and both rights are undefined, so neither adding nor
  // removing is offered.
  const { teamPlayers = [], canAddPlayer, canRemovePlayer } = answer.data ?? {}
  const sheet = useRef<ActionSheetHandle>(null)
  const [chosen, setChosen] = useState<TeamPlayer>()
  const [question, setQuestion] = useState<Question>()
  const { isBusy: isRemoving, run } = useBusy()
  const close = () => setQuestion(undefined)

  function add() {
    // With a maximum of 15, a team of 15 gets the dialog and a team of 14 goes on to the screen
    // for adding. A maximum of 0 skips the check. The count is that of the last answer.
    if (maximum > 0 && teamPlayers.length >= maximum) setQuestion('isFull')
    else openScreen('CreateTeamPlayers', { clubId, seriesId, teamId })
  }
  // Needs `chosen` to be set. That holds because the question is asked from the action sheet,
  // which opens only after a row has been pressed.
  async function removeChosen() {
    close()
    // The request takes a list of numeric ids, so the one player is wrapped in an array.
    const data = [Number(chosen!.playerID)]
    // Awaited so that the promise given to `run` doesn't settle before the deletion has been dealt
    // with.
    await toldInModal(t('REMOVE_PLAYER'), deletePlayerFromTeamThunk({ clubId, teamId, data }))
  }

  // Built anew on each render, so the actions read the player chosen last. Before the first press
  // `chosen` is undefined, which does no harm as the actions read it only when they are called.
  const actions = [
    { title: t('PLAYER_DETAILS'), action: () => openScreen('UserProfileTabs', { playerId: chosen!.playerID }) },
    ...(canRemovePlayer ? [{ title: t('REMOVE_FROM_TEAM'), action: () => setQuestion('removes') }] : []),
    { title: t('CANCEL'), action: () => {} },
  ]
  return (
    <>
      {Boolean(canAddPlayer) && !isGuest && !isRemoving && (
        <SubmitButton
          type="link"
          title={t('ADD_NEW_PLAYER')}
          onPress={add}
          prefix={<Icon name="circledAdd" size={16} color={newDesignColors.primaryColor} />}
          pressableStyle={{ alignSelf: 'flex-end', marginHorizontal: 13, marginVertical: 10 }}
        />
      )}
      <TabList
        data={isRemoving ? [] : teamPlayers}
        keyOf={({ playerID }) => playerID}
        renderRow={(player) => (
          <Box px={13} pb={10}>
            <PlayerRow
              name={fullName(player)}
              role={player.playingRole}
              jerseyNumber={player.jerseyNumber}
              picture={player.profilepic_file_path}
              idText={`Player ID - ${player.playerID ?? 'N/A'}`}
              onPress={() => {
                // The sheet is opened in the same press; its title and actions follow with the
                // render that this change of state causes.
                setChosen(player)
                sheet.current?.open()
              }}
            />
          </Box>
        )}
        empty={
          isRemoving ? <LoaderComponent /> : <NothingThere answer={answer} text={t('TEAM_PLAYERS_EMPTY')} hideImage />
        }
        onRefresh={answer.reload}
      />

      <ActionSheetComponent ref={sheet} title={chosen && decodeEntities(fullName(chosen))} actionSheetItems={actions} />
      <ModalComponent
        showModal={question === 'isFull'}
        headerTitle={t('MAX_PLAYERS_PER_ROASTER')}
        rightButtonTitle={t('OK')}
        onClickOk={close}
        onClickCancel={close}
        onClose={close}
      >
        <ModalMessage text={t('YOU_HAVE_ALREADY_SELECTED_MAXIMUM_PLAYERS')} />
      </ModalComponent>
      <ModalComponent
        showModal={question === 'removes'}
        headerTitle={t('REMOVE_PLAYER')}
        rightButtonTitle={t('OK')}
        onClickOk={() => void run(removeChosen)}
        onClickCancel={close}
        onClose={close}
      >
        <ModalMessage text={t('ARE_YOU_SURE_YOU_WANT_TO_REMOVE_PLAYER_FROM_TEAM')} />
      </ModalComponent>
    </>
  )
}
