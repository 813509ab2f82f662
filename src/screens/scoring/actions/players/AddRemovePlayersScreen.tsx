/*
 * Holds the picks of both teams while the scorer moves between two tabs, each of which shows a
 * `PlayersPage`. The pages report changed picks upwards and ask for a save or a change of mode;
 * this component owns the picks and passes those of both teams to `savePicks` in one go. The mode,
 * 'Add' or 'Remove', lives in the shared state rather than here, so it applies to both tabs at
 * once.
 */
import { useState } from 'react'

import { rcc, triggerForceUpdate, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getAddRemovePlayersType, getLiveMatchDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { excuteFunction, setAddRemoveType } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { useClose } from '#/screens/shared/useClose'
import { SecondaryHeaderComponent } from '#/ui/controls/headers/SecondaryHeaderComponent'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { TeamTabs } from '../../setup/players/TeamTabs'
import { noPicks } from './picks'
import { PlayersPage } from './PlayersPage'
import { savePicks } from './savePicks'

/** Players join either team of the running match, or leave it. */
export default ofMatch(function AddRemovePlayersScreen() {
  const close = useClose()
  const session = useMatchSession()
  useSelectiveForceUpdate(rcc.scoring.addRemovePlayersScreen)
  const { t } = useTranslation()
  const mode = useGlSelector(getAddRemovePlayersType)
  const { teamOneName, teamTwoName } = useGlSelector(getLiveMatchDetails)
  const [picks, setPicks] = useState(noPicks)
  const [isSaving, setIsSaving] = useState(false)

  const save = async () => {
    setIsSaving(true)
    const isSaved = await savePicks(session, mode, picks)
    setIsSaving(false)
    // After a failure the screen stays open with the picks intact, so the scorer can press again.
    if (isSaved) close()
  }
  // Each mode has its own list within the picks, so switching back finds the earlier ticks as they
  // were.
  const switchMode = () => {
    session.dispatch(setAddRemoveType(mode === 'Add' ? 'Remove' : 'Add'))
    // This is the key that `useSelectiveForceUpdate` is given above. The dispatch comes first, so
    // that the new mode is in place by then.
    triggerForceUpdate([rcc.scoring.addRemovePlayersScreen])
  }
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <SecondaryHeaderComponent title={t(mode === 'Add' ? 'ADD_PLAYERS' : 'REMOVE_PLAYERS')} />
      <Box style={{ flex: 1 }}>
        <TeamTabs
          teamNames={{ 1: teamOneName || 'Team One', 2: teamTwoName || 'Team Two' }}
          renderPage={(team) => (
            <PlayersPage
              team={team}
              mode={mode}
              picks={picks[team]}
              onChange={(changed) => setPicks({ ...picks, [team]: changed })}
              onSwitchMode={switchMode}
              onSave={() => excuteFunction({ callback: save })}
            />
          )}
        />
        {isSaving && <BgLoader isInPlace />}
      </Box>
    </Box>
  )
})
