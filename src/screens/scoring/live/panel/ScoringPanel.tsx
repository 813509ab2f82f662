/*
 * Turns the state of the match into one panel: nextPanel yields a key, the key picks a render
 * function, and its result fills the space above the tabs. Choosing a player runs beside this: a
 * button sets a role, the role opens the player modal, and saving hands the player to
 * bringInPlayer together with ask, whose dialog is drawn here too. The side bar joins every panel
 * but the keypad.
 */
import { useState } from 'react'

import { rcc, triggerForceUpdateForCreateBall, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { SELECT_BATTER, SELECT_BOWLER, SELECT_RUNNER } from '#/core/strings'
import { useTranslation } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, type MatchSession } from '#/scoring/engine'
import { Box, HStack } from '#/ui/kit/Box'

import { BallTypesPanel } from '../entry/BallTypesPanel'
import { isBusy } from '../isBusy'
import { useIsSmallPhone } from '../useIsSmallPhone'
import { offeredPlayers } from '../offeredPlayers'
import { getPlayerRole, type PlayerRole } from '../playerRoles'
import { SelectPlayerModal } from '../SelectPlayerModal'
import { BottomTabs } from './BottomTabs'
import { bringInPlayer } from './bringInPlayer'
import { EndMatchPanel } from './EndMatchPanel'
import type { SetIsLoading } from './endMatch'
import { InningsComponent } from './InningsComponent'
import { nextPanel } from './nextPanel'
import { PanelButton } from './PanelButton'
import { ScoringPanelSideBar } from './ScoringPanelSideBar'
import { SuperOver } from './SuperOver'
import { useQuestion } from './useQuestion'

/**
 * Covers the three roles that the buttons below pass to choose. A further role there needs an
 * entry here, since choose asserts that the text exists.
 */
const logs: Partial<Record<PlayerRole, string>> = {
  [SELECT_BATTER]: ACTION_LOGS.SELECT_BATSMAN,
  [SELECT_RUNNER]: ACTION_LOGS.SELECT_RUNNER,
  [SELECT_BOWLER]: ACTION_LOGS.SELECT_BOWLER,
}

/**
 * The spread merges the new flag into what was decided before, so earlier decisions survive. The
 * forced update comes last, after the decision has been handed to the journal.
 */
function addOneBall(session: MatchSession) {
  addActionsBeforeBallSave(session, ACTION_LOGS.ADD_ONE_BALL)
  session.journal.decide((decided) => ({ ...decided, isPlusOneBallClicked: true }))
  triggerForceUpdateForCreateBall()
}

interface ScoringPanelProps {
  setIsLoading: SetIsLoading
  /** Gets the reason why the scoring session couldn't be ended. */
  onFailure: (reason: string) => void
}

/** The lower half of the scoring screen: the one thing that the match waits for, and the way to everything else. */
export function ScoringPanel({ setIsLoading, onFailure }: ScoringPanelProps) {
  const session = useMatchSession()
  useSelectiveForceUpdate(rcc.scoring.scoringPanel)
  const { t } = useTranslation()
  const isSmallPhone = useIsSmallPhone()
  const panel = useGlSelector(nextPanel)
  const [isOpening, setIsOpening] = useState(false)
  // Two things can hold the player buttons back: the store, and the local flag that
  // InningsComponent raises around its await. When the match moves on to a player choice before
  // that await ends, the button is already drawn but can't be pressed yet.
  const isDisabled = useGlSelector(isBusy) || isOpening
  // Undefined means that no player is being chosen, and the modal isn't mounted at all.
  const [role, setRole] = useState<PlayerRole>()
  const { ask, dialog } = useQuestion()

  const choose = (chosen: PlayerRole) => () => {
    addActionsBeforeBallSave(session, logs[chosen]!)
    setRole(chosen)
  }
  // An element kept in a variable, because two panels show the same button: selectBowler on its
  // own, and overEnd above the extra ball.
  const selectBowler = <PanelButton title={t('SELECT_BOWLER')} disabled={isDisabled} onPress={choose(SELECT_BOWLER)} />

  // Functions rather than elements, so that a redraw builds only the chosen panel. The keys must
  // match the values of nextPanel, since the lookup below calls what it finds without a check.
  const panels = {
    superOver: () => <SuperOver setIsLoading={setIsLoading} />,
    endMatch: () => <EndMatchPanel setIsLoading={setIsLoading} />,
    continueFirstInnings: () => (
      <PanelButton title={t('CONTINUE_FIRST_INNINGS')} onPress={session.engine.onPressContinueFirstInnings} />
    ),
    continueSecondInnings: () => (
      <PanelButton title={t('CONTINUE_SECOND_INNINGS')} onPress={session.engine.onPressContinueSecondInnings} />
    ),
    startSecondInnings: () => (
      <PanelButton
        title={t('START_SECOND_INNINGS')}
        onPress={() => session.engine.onClickStartNextInnings({ inningsNumber: 2 })}
      />
    ),
    innings: () => <InningsComponent {...{ setIsLoading, setIsOpening, onFailure }} />,
    selectBatter: () => (
      <PanelButton title={t('SELECT_BATTER')} disabled={isDisabled} onPress={choose(SELECT_BATTER)} />
    ),
    selectRunner: () => (
      <PanelButton title={t('SELECT_RUNNER')} disabled={isDisabled} onPress={choose(SELECT_RUNNER)} />
    ),
    selectBowler: () => selectBowler,
    overEnd: () => (
      <>
        {selectBowler}
        <PanelButton isSecondary title={t('PLUS_ONE_BALL')} disabled={isDisabled} onPress={() => addOneBall(session)} />
      </>
    ),
    keypad: () => <BallTypesPanel />,
  }

  return (
    <Box style={{ flex: 1, minHeight: 210 }}>
      <HStack px={10} py={isSmallPhone ? 4 : 10} style={{ flex: 1, gap: 10 }}>
        <Box style={{ flex: 1, gap: isSmallPhone ? 6 : 10 }}>{panels[panel]()}</Box>
        {panel !== 'keypad' && <ScoringPanelSideBar />}
      </HStack>
      <BottomTabs />

      {role && (
        <SelectPlayerModal
          title={role}
          role={role}
          players={offeredPlayers(session, role)}
          onSave={(player) => bringInPlayer(session, role, player, ask)}
          onCancel={() => {
            // Only a cancel is logged. The modal's onClose clears the role without a word in the
            // action log.
            addActionsBeforeBallSave(session, ACTION_LOGS.SELECT_PLAYER_CANCEL(getPlayerRole(role)))
            setRole(undefined)
          }}
          onClose={() => setRole(undefined)}
        />
      )}
      {dialog}
    </Box>
  )
}
