/*
 * Gathers players for a team from two sources, new ones typed into a dialog and others found by
 * name, and sends both in one request. One list of ticked ids covers the two: a new player gets a
 * temporary id from newPlayerOf, and playersPayload parts the ids again when Save is pressed.
 * Searching and typing change the state of this screen alone, and close is handed to save as the
 * step that follows.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { FlatList, ScrollView, StyleSheet } from 'react-native'

import { addPlayerToTeamThunk } from '#/api/teams'
import { fullName } from '#/core/format'
import { stickyFooterAdUnitId } from '#/core/settings'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { NewPlayerDialog } from '#/screens/shared/NewPlayerDialog'
import { PlayerRow } from '#/screens/shared/PlayerRow'
import { useClubPlayers } from '#/screens/shared/useClubPlayers'
import { AdBanner } from '#/ui/ads/ads'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { useClose } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'

import { newPlayerOf, playersPayload, type NewTeamPlayer } from './playersPayload'

/** Adds players to a team: new ones, and others of the league. */
export default function CreateTeamPlayers() {
  const { t } = useTranslation()
  // The seriesId may be missing, in which case playersPayload sends 0 as the leagueId.
  const { clubId, teamId, seriesId } = useRoute<RouteProp<RootRoutes, 'CreateTeamPlayers'>>().params
  // Players are added here and not taken out again. Unticking one keeps his row on the screen but
  // leaves him out of what is sent.
  const [newPlayers, setNewPlayers] = useState<NewTeamPlayer[]>([])
  /** Whoever is ticked, new players by their temporary ids. Ticks outlast a search. */
  const [ticked, setTicked] = useState<number[]>([])
  const [name, setName] = useState('')
  // An empty name is passed on as undefined. The list below then gets an empty array, whatever
  // found still holds.
  const { found, isSearching } = useClubPlayers({ clubId }, name || undefined)
  // The dialog is mounted only while this is true, so its own state starts afresh at each opening.
  const [isEntering, setIsEntering] = useState(false)
  const { isSaving, save } = useSave(t('ADD_PLAYERS'), 'modal')
  const close = useClose()

  // Works on the latest ids rather than those of the render, so that toggles in quick succession
  // don't undo each other. From [5, 8], toggling 5 gives [8] and toggling 9 gives [5, 8, 9].
  const toggle = (id: number) =>
    setTicked((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]))

  function send() {
    // With ticks [12, 900], where 900 is the tempId of a new player, playerIds becomes [12] and
    // newPlayers holds that one player. A new player who isn't ticked is dropped.
    const data = playersPayload({ clubId, teamId, seriesId }, ticked, newPlayers)
    return addPlayerToTeamThunk({ clubId, data })
  }

  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <HStack p={13} style={styles.title}>
        <Text variant="semiBoldText15Black">{t('NEW_PLAYERS')}</Text>
        <CustomButton
          type="link"
          title={t('ADD_NEW_PLAYER')}
          textVariant="semiBoldText12Primary"
          prefix={<Icon name="add" size={16} />}
          onPress={() => setIsEntering(true)}
        />
      </HStack>
      {newPlayers.length > 0 && (
        <ScrollView style={styles.newPlayers} contentContainerStyle={styles.rows}>
          {newPlayers.map(({ tempId, fName, lName }) => (
            <PlayerRow
              key={tempId}
              name={fullName({ firstName: fName, lastName: lName })}
              idText="Player ID - N/A"
              isPicked={ticked.includes(tempId)}
              onPress={() => toggle(tempId)}
            />
          ))}
        </ScrollView>
      )}
      <Divider />
      <Text variant="semiBoldText15Black" p={13}>
        {t('EXISTING_PLAYERS')}
      </Text>
      <Divider />
      <Box p={13}>
        <FloatingInput label={t('PLAYER_NAME')} value={name} onChange={setName} />
      </Box>
      <Box style={{ flex: 1 }}>
        {isSearching ? (
          <LoaderComponent />
        ) : (
          <FlatList
            data={name ? found : []}
            extraData={ticked}
            keyExtractor={({ playerID }) => String(playerID)}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.rows}
            renderItem={({ item: { playerID, ...player } }) => (
              <PlayerRow
                name={fullName(player)}
                idText={`Player ID - ${playerID ?? 'N/A'}`}
                isPicked={ticked.includes(playerID)}
                onPress={() => toggle(playerID)}
              />
            )}
          />
        )}
      </Box>
      <HStack p={13} style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} pressableStyle={styles.button} onPress={close} />
        <SubmitButton
          title={t('SAVE_CAMEL_CASE')}
          pressableStyle={styles.button}
          onPress={() => void save(send, close)}
        />
      </HStack>
      <AdBanner adUnitId={stickyFooterAdUnitId.id} />
      {isEntering && (
        <NewPlayerDialog
          clubId={clubId}
          onSave={(typed) => {
            // Made once, outside the state updater, because the id comes from the clock: the row
            // and the tick must share one tempId, and React may run an updater twice.
            const player = newPlayerOf(typed)
            setNewPlayers((players) => [...players, player])
            // Somebody just typed in is ticked at once. Without this, Save would leave him out
            // until his row was pressed.
            toggle(player.tempId)
          }}
          onClose={() => setIsEntering(false)}
        />
      )}
      {isSaving && <LoaderComponent isFullScreen />}
    </Box>
  )
}

/**
 * The new players take only the height they need, up to 40% of the screen's box, and scroll beyond
 * that, which leaves room for the search results. Both lists share the rows style.
 */
const styles = StyleSheet.create({
  title: { alignItems: 'center', justifyContent: 'space-between' },
  newPlayers: { flexGrow: 0, maxHeight: '40%' },
  rows: { gap: 10, paddingHorizontal: 13, paddingBottom: 13 },
  button: { flex: 1 },
})
