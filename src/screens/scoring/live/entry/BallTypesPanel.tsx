/*
 * Draws the scorer's keypad and turns presses into deliveries. A run key enters its delivery at
 * once; an extra's key opens a sheet, and the choice made there waits for the boundary question if
 * its runs may have been a boundary. Both ways end in `enter`. While a run-up is due, a single
 * button takes the place of the keys, and it creates its ball through the engine directly.
 */
import { useState } from 'react'

import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getIsConnected } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { BALLS_WAIT, BOWLER_RUNUP_STARTED } from '#/core/strings'
import { useTranslation } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, eliminateCountBalls, type MatchSession } from '#/scoring/engine'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'
import { Box, HStack } from '#/ui/kit/Box'

import { isBusy } from '../isBusy'
import { PanelButton } from '../panel/PanelButton'
import { UndoButton } from '../panel/UndoButton'
import { BoundaryQuestion } from './BoundaryQuestion'
import { mayBeBoundary, runs, type Delivery } from './deliveries'
import { enterDelivery } from './enterDelivery'
import { extras, type Extra } from './extras'
import { useExtrasAsGoodBalls } from './extrasAsGoodBalls'
import { ExtrasSheet } from './ExtrasSheet'
import { Key } from './Key'
import { WicketsButton } from './WicketsButton'

const runNames: Record<number, string> = { 0: 'Dot', 1: 'Single', 2: 'Double', 3: 'Triple', 4: 'Four', 6: 'Six' }

/**
 * Goes by what `eliminateCountBalls` leaves of the running over: while that is empty, the over
 * still counts as not begun.
 */
const isOverBegun = (session: MatchSession) =>
  eliminateCountBalls(session.continueScoring.currentRunningOver).length > 0

/** The keypad: one press for each delivery. */
export function BallTypesPanel() {
  const session = useMatchSession()
  const { t } = useTranslation()
  const isDisabled = useGlSelector(isBusy)
  // Two flags must hold together, the setting that captures run-ups and the sign that one is to be
  // shown now. If either is off, the keys are there.
  const isRunupDue = useGlSelector(
    ({ actions }) => actions.actionsData.enableCaptureBallRunup && actions.showBowlerRunup,
  )
  // Compared by identity with the entries of `extras`, so at most one sheet is open; undefined
  // closes them all.
  const [openExtra, setOpenExtra] = useState<Extra>()
  // Holds the chosen delivery back until the question is answered. Nothing has been entered for it
  // so far.
  const [inQuestion, setInQuestion] = useState<Delivery>()
  const [isOfflineNoticeOpen, setIsOfflineNoticeOpen] = useState(false)
  useExtrasAsGoodBalls()

  /** Once an over, the scorer hears that play can go on without a network. */
  const mentionOffline = () => {
    if (!getIsConnected(getState()) && !isOverBegun(session)) setIsOfflineNoticeOpen(true)
  }
  const enter = (delivery: Delivery) => {
    // Has to come before the delivery is entered. Afterwards the over could already count as
    // begun, and the notice would stay away.
    mentionOffline()
    enterDelivery(session, delivery)
  }
  const startRunup = async () => {
    mentionOffline()
    // The update is forced after the ball has been created, so that what is redrawn can include
    // it. If `createBall` rejects, the update isn't reached.
    await session.engine.createBall({ ballType: 'Bowler Run-up Start' })
    triggerForceUpdateForCreateBall()
  }

  const runKey = (count: number) => {
    const { label, delivery } = runs(count)
    const press = () => {
      // The press is logged first, so that the log entry is there when the ball is saved.
      addActionsBeforeBallSave(session, ACTION_LOGS.RUNS_CLICK(label))
      enter(delivery)
    }
    return (
      <Key key={label} label={label} subLabel={runNames[count]} kind="runs" disabled={isDisabled} onPress={press} />
    )
  }
  const extraKey = (extra: Extra) => {
    const open = () => {
      addActionsBeforeBallSave(session, extra.openingLog)
      setOpenExtra(extra)
    }
    return <Key key={extra.label} kind="other" label={extra.label} disabled={isDisabled} onPress={open} />
  }

  return (
    <>
      {isRunupDue ? (
        <HStack style={row}>
          <Box style={{ flex: 4 }}>
            <PanelButton title={BOWLER_RUNUP_STARTED} disabled={isDisabled} onPress={startRunup} />
          </Box>
          <UndoButton />
        </HStack>
      ) : (
        <>
          <HStack style={row}>
            {[0, 1, 2].map(runKey)}
            <UndoButton />
          </HStack>
          <HStack style={row}>
            {[3, 4, 6].map(runKey)}
            <WicketsButton />
          </HStack>
          <HStack style={row}>{extras.map(extraKey)}</HStack>
        </>
      )}

      {extras.map((extra) => (
        <ExtrasSheet
          key={extra.label}
          extra={extra}
          isOpen={extra === openExtra}
          onClose={() => setOpenExtra(undefined)}
          onChoose={(delivery) => {
            // Logs the delivery as it was chosen, before an answer about the boundary can change
            // it. The sheet has already closed itself by now, so the question doesn't open on top
            // of it.
            addActionsBeforeBallSave(session, extra.savingLog(delivery))
            if (mayBeBoundary(session, delivery)) setInQuestion(delivery)
            else enter(delivery)
          }}
        />
      ))}
      <BoundaryQuestion
        delivery={inQuestion}
        onAnswer={(delivery) => {
          // The question stays open for as long as `inQuestion` is set, so the answer has to clear
          // it.
          setInQuestion(undefined)
          enter(delivery)
        }}
      />
      <InfoModal
        showModal={isOfflineNoticeOpen}
        headerTitle={t('NO_INTERNET_CONNECTION')}
        description={BALLS_WAIT}
        rightButtonTitle={t('OK')}
        onClickOk={() => setIsOfflineNoticeOpen(false)}
        onClose={() => setIsOfflineNoticeOpen(false)}
      />
    </>
  )
}

const row = { flex: 1, gap: 8 }
