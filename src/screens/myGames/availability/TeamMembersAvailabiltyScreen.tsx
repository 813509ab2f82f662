/*
 * Shows a team's players in groups by their answers and lets the captain pick those who will play.
 * A pressed card sets `asked`, which opens the dialog; the saved answer then passes through
 * `noteAnswer` into `choice`, and `finalize` sends the chosen ids. What is shown as chosen is
 * `choice` if there is one, otherwise the players named in the loaded answer. The rules for
 * joining, leaving and full teams are in the pure functions of `playingEleven`.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { type AvailabilityCode, finalizePlayingXIThunk, getAvailabilityStatusThunk } from '#/api/fixtures'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { AvailabilityDialog } from '#/screens/shared/AvailabilityDialog'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'
import { toldInModal } from '#/ui/controls/dialogs/told'

import { PlayerGroup } from './PlayerGroup'
import { afterAnswer, canChange, groupPlayers, namedBefore, type Selection } from './playingEleven'

/** Who of a team can play in a fixture. Until its match is created, the captain answers for others and names the players. */
export default function TeamMembersAvailabiltyScreen() {
  const { t } = useTranslation()
  const { clubId, fixtureId, matchId } = useRoute<RouteProp<RootRoutes, 'TeamMembersAvailabiltyScreen'>>().params
  const answer = useAnswer(getAvailabilityStatusThunk, { clubId, fixtureId })
  const { fixturePlayerStatus: players = [], isCaptian, maximumPlayers } = answer.data ?? {}
  // A maximum of 0 counts as missing too and gives 11 places.
  const places = maximumPlayers || 11
  // A `matchId` that is absent, 0 or not a number means that there is no match yet:
  // `Number(undefined)` is NaN, and NaN > 0 is false.
  const isCaptain = Boolean(isCaptian) && !(Number(matchId) > 0)

  // The captain's own choice, once he has begun, outlasts whatever is loaded later.
  const named = namedBefore(answer.data)
  // Undefined means that the captain hasn't changed anything, which differs from an empty
  // selection: Cancel stores an empty one, so the players named before don't come back.
  const [choice, setChoice] = useState<Selection>()
  const selection = choice ?? named
  // Remembers how the card was pressed until the answer is saved, since only then does a long
  // press take effect.
  const [asked, setAsked] = useState<{ playerId: number; isHeld: boolean }>()
  // The dialog for the next player starts with the answer given last.
  const [lastCode, setLastCode] = useState<AvailabilityCode>()
  const { isBusy, run } = useBusy()
  const close = useClose()

  // With 11 of 11 places taken, a press on a twelfth player does nothing, while the chosen ones
  // can still be asked about.
  const ask = (playerId: number, isHeld: boolean) => {
    if (isCaptain && canChange(selection, playerId, places)) setAsked({ playerId, isHeld })
  }
  const noteAnswer = ({ playerId, isHeld }: NonNullable<typeof asked>, code: AvailabilityCode) => {
    setLastCode(code)
    // The default for `now` applies as long as there is no choice, so the first answer builds on
    // the named players. From an empty start, holding player 5 and answering "A" gives [5] and
    // turns choosing on; a mere tap with the same answer leaves the selection empty. Once choosing
    // is on, taps add players as well.
    setChoice((now = named) => afterAnswer({ ...now, isOn: now.isOn || isHeld }, playerId, code))
  }
  const finalize = () =>
    run(async () => {
      const change = finalizePlayingXIThunk({ clubId, fixtureId, data: selection.players })
      // The screen closes only on success; after a failure it stays open with the selection
      // intact.
      if (isDone(await toldInModal(t('TEAM_MEMBERS_AVAILABILITY'), change))) close()
    })

  // Has to stand below all hooks, because React needs them to run in the same order on every
  // render.
  if (!players.length) return <NothingThere answer={answer} text={t('TEAM_PLAYERS_EMPTY_NORMAL')} />

  const count = selection.players.length
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={styles.groups}>
        {groupPlayers(players).map(([code, group]) => (
          <PlayerGroup
            key={code}
            code={code}
            players={group}
            isChosen={(playerId) => selection.players.includes(playerId)}
            isOut={(playerId) => !canChange(selection, playerId, places)}
            onAsk={isCaptain ? ask : undefined}
          />
        ))}
      </ScrollView>
      {isCaptain && (
        <Box style={styles.footer}>
          <Text variant="mediumText11DotColor">{t('SELECTION_IN_TEAM_AVAILABLIBILTY')}</Text>
          <HStack style={{ gap: 10 }}>
            {count > 0 && <CancelButton title={t('CANCEL')} onPress={() => setChoice({ players: [], isOn: false })} />}
            <SubmitButton
              title={`${named.isOn ? 'Edit ' : ''}Finalize Players${count ? ` (${count})` : ''}`}
              disabled={!count}
              pressableStyle={{ flex: 2 }}
              onPress={() => void finalize()}
            />
          </HStack>
        </Box>
      )}
      {asked && (
        <AvailabilityDialog
          fixture={{ clubId, fixtureId }}
          playerId={asked.playerId}
          initialChoice={lastCode}
          onClose={() => setAsked(undefined)}
          onSaved={(code) => noteAnswer(asked, code)}
        />
      )}
      {isBusy && <BgLoader />}
    </Box>
  )
}

const styles = StyleSheet.create({
  groups: { gap: 10, padding: 13 },
  footer: { gap: 10, padding: 13, backgroundColor: newDesignColors.white },
})
