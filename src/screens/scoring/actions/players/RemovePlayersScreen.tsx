/*
 * Lists both teams one below the other with a checkbox per player, collects the ticked ids per
 * team and sends them through `savePicks` in a single call with the mode fixed to 'Remove'. The
 * names come from the live match in the shared state, minus those who bat or bowl at the moment,
 * so these can't be ticked. While the save runs, a loader takes the place of the whole page;
 * success then closes the screen, and failure brings the page back.
 */
import { Fragment, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getLiveMatchDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { excuteFunction, type PlayerId } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { useClose } from '#/screens/shared/useClose'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { CheckBox } from '#/ui/controls/inputs/CheckBox'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { newDesignColors } from '#/ui/theme/palettes'

import { teamNumbers } from '../../setup/matchCreationDetails'
import { playerOptions } from '../../setup/players/teamSheet'
import { inTheMiddle, noPicks, teamOfMatch } from './picks'
import { savePicks } from './savePicks'

/** Players of both teams leave the running match in one step. */
export default ofMatch(function RemovePlayersScreen() {
  const close = useClose()
  const session = useMatchSession()
  const { t } = useTranslation()
  const match = useGlSelector(getLiveMatchDetails)
  const busyPlayers = useGlSelector(inTheMiddle)
  const [picks, setPicks] = useState(noPicks)
  const [isSaving, setIsSaving] = useState(false)

  const save = async () => {
    setIsSaving(true)
    const isSaved = await savePicks(session, 'Remove', picks)
    setIsSaving(false)
    if (isSaved) close()
  }
  // This return has to stay below the hooks, as React needs the same hooks to run on each render.
  // The ticks are held in `picks` and not in the boxes, so they are still there when a failed save
  // brings the list back.
  if (isSaving) return <LoaderComponent />
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={styles.list}>
        {teamNumbers.map((team) => {
          const { name, players } = teamOfMatch(match, team)
          const leaving = picks[team].Remove
          // Both levels are copied, so the other team's picks and the rest of this team's stay as
          // they are. `noPicks` uses one shared empty object for both teams, so changing it in
          // place would carry ticks from one team to the other.
          const setLeaving = (ids: PlayerId[]) => setPicks({ ...picks, [team]: { ...picks[team], Remove: ids } })
          const offered = playerOptions(players).filter(({ id }) => !busyPlayers.includes(id))
          return (
            <Fragment key={team}>
              {team === 2 && <Divider style={{ height: 3 }} />}
              <HtmlEntitiesText text={name} variant="semiBoldText15Black" isTruncated />
              <Divider />
              {offered.map(({ id, value }) => (
                <CheckBox
                  key={id}
                  label={value}
                  checked={leaving.includes(id)}
                  onPress={(isLeaving) =>
                    setLeaving(isLeaving ? [...leaving, id] : leaving.filter((other) => other !== id))
                  }
                  style={{ minHeight: 44 }}
                />
              ))}
            </Fragment>
          )
        })}
      </ScrollView>
      <HStack p={13} bg={newDesignColors.white} style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} onPress={close} pressableStyle={styles.button} />
        <SubmitButton
          title={t('DONE')}
          onPress={() => excuteFunction({ callback: () => void save() })}
          pressableStyle={styles.button}
        />
      </HStack>
    </Box>
  )
})

const styles = StyleSheet.create({
  list: { padding: 13, gap: 8 },
  button: { flex: 1, paddingVertical: 14 },
})
