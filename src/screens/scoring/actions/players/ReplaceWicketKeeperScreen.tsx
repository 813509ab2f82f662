/*
 * Offers the players of both teams as radio buttons and passes the choices to `replaceKeepers`,
 * which saves them and writes the comments for the followers. `keepers` starts empty and gains a
 * team's field only when the scorer chooses there, so a team left alone isn't part of the request.
 * Cancelling logs the action and leaves; saving closes the screen only when the service has
 * accepted the change.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getLiveMatchDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { useClose } from '#/screens/shared/useClose'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { RadioButtonGroupComponent } from '#/ui/controls/inputs/RadioButtonGroupComponent'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { teamNumbers } from '../../setup/matchCreationDetails'
import { keeperField, replaceKeepers, type NewKeepers } from './keepers'
import { teamOfMatch } from './picks'

/** Either team or both get another wicket-keeper in the middle of the match. */
export default ofMatch(function ReplaceWicketKeeperScreen() {
  const close = useClose()
  const session = useMatchSession()
  const { t } = useTranslation()
  const match = useGlSelector(getLiveMatchDetails)
  // Fields stand in the order of the first choice made in each team, and `replaceKeepers` writes
  // its comments in that order. A later change keeps the field's place: after choices in team 2,
  // team 1 and team 2 again, team 2 still comes first, with its latest keeper.
  const [keepers, setKeepers] = useState<NewKeepers>({})
  const [isSaving, setIsSaving] = useState(false)

  const cancel = () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.CANCEL_REPLACE_WK)
    close()
  }
  const save = async () => {
    setIsSaving(true)
    const isSaved = await replaceKeepers(session, keepers)
    setIsSaving(false)
    if (isSaved) close()
  }
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={{ padding: 13, gap: 12 }}>
        {teamNumbers.map((team) => {
          // The defaults let a team without a name or players still render, since `Object.entries`
          // throws on undefined.
          const { name = '', players = {} } = teamOfMatch(match, team)
          return (
            <Box key={team} style={styles.team}>
              <HtmlEntitiesText text={name} variant="semiBoldText15Black" isTruncated />
              <RadioButtonGroupComponent
                data={Object.entries(players).map(([id, value]) => ({ id, value }))}
                onSelect={({ id }) => setKeepers({ ...keepers, [keeperField(team)]: String(id) })}
              />
            </Box>
          )
        })}
      </ScrollView>
      <HStack p={13} bg={newDesignColors.white} style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} onPress={cancel} pressableStyle={styles.button} />
        <SubmitButton title={t('DONE')} onPress={save} pressableStyle={styles.button} />
      </HStack>
      {isSaving && <BgLoader />}
    </Box>
  )
})

const styles = StyleSheet.create({
  team: { ...frame, padding: 15, gap: 8 },
  button: { flex: 1, paddingVertical: 14 },
})
