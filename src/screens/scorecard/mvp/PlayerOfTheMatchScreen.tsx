/*
 * Holds the choice of one player in local state, sends it when the scorer saves, and then moves on
 * from scoring to the finished match. Cancelling takes the same way out without sending anything,
 * so the choice is optional. A refused save keeps the scorer here with his choice.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { useMatchSession } from '#/core/state/gl'
import { useTranslation } from '#/i18n'
import { updateManOfTheMatchThunk, type PlayerId } from '#/scoring/engine'
import { showInPlaceOfScoring } from '#/screens/shared/matchCentre'
import { ofMatch } from '#/screens/shared/ofMatch'
import { refusalInMatch } from '#/screens/shared/refusalInMatch'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { Box, HStack } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { MvpPlayers } from './MvpPlayers'

/** The scorer of a match that has ended chooses its best player, or leaves it at the result. */
export default ofMatch(function PlayerOfTheMatchScreen() {
  const session = useMatchSession()
  const { t } = useTranslation()
  const navigation = useNavigation()
  const [playerId, setPlayerId] = useState<PlayerId>()
  const [isSaving, setIsSaving] = useState(false)

  const leave = () => {
    // A save can end after the user has gone to another screen; without this check its reply would
    // still navigate from there. The fixture is copied with `isComplete` set to 1, so that the
    // next screen gets the match as ended, whatever the session's own copy says.
    if (navigation.isFocused()) showInPlaceOfScoring(session.ids, { ...session.fixture, isComplete: 1 })
  }
  const save = async () => {
    // The save button is disabled without a choice as well; here the check also narrows the type
    // for the thunk.
    if (!playerId) return
    setIsSaving(true)
    const refuse = refusalInMatch(session, t('PLAYER_OF_THE_MATCH'))
    const reply = await session.dispatch(updateManOfTheMatchThunk(playerId))
    // Cleared before the reply is judged, so the loader goes on a refusal too and the scorer can
    // try again.
    setIsSaving(false)
    // No reply at all counts as a refusal.
    if (reply?.responseState) leave()
    else refuse(reply)
  }

  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={{ padding: 13 }}>
        <MvpPlayers selected={playerId} onSelect={setPlayerId} />
      </ScrollView>
      <HStack p={13} bg={newDesignColors.white} style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} onPress={leave} pressableStyle={styles.button} />
        <SubmitButton title={t('SAVE_CAMEL_CASE')} disabled={!playerId} onPress={save} pressableStyle={styles.button} />
      </HStack>
      {isSaving && <BgLoader />}
    </Box>
  )
})

const styles = StyleSheet.create({ button: { flex: 1, paddingVertical: 14 } })
