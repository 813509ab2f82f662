import type { MatchState } from '#/core/state/glTypes'
import { BOWLER_RUNUP_STOPPED_SUCCESSFULLY } from '#/core/strings'
import { screenInFront } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave, ballsInPlay, type MatchSession } from '#/scoring/engine'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'

import { returnToScoring } from './returnToScoring'

/** What the scorer can end in the middle of an over. */

/** Completes the over under way. Before its players are chosen there is none. */
export async function endOverEarly(session: MatchSession) {
  const isInFront = screenInFront()
  const { striker, nonStriker, bowler } = session.continueScoring
  if (striker.id && nonStriker.id && bowler.id) await session.engine.endOver()
  returnToScoring(isInFront)
}

/** The batter leaves without being out, and may come back. The innings' last record tells of it. */
export async function retireBatter(session: MatchSession, place: 'striker' | 'nonStriker') {
  const isInFront = screenInFront()
  const match = session.continueScoring
  const { id } = match[place]
  const last = ballsInPlay(match).at(-1)
  if (id && last) {
    const log = ACTION_LOGS.SAVE_RETIRE_BATTER(id)
    const retirement = { outMethod: 'rt', outPerson: id }
    if (last.outMethod) {
      // A record holds one dismissal, and this one's must not be lost.
      addActionsBeforeBallSave(session, log)
      await session.engine.createBall({
        ballType: 'No Count Ball',
        ...retirement,
        passPreviousBall: true,
      })
    } else {
      const retired = { ...last, ...retirement, isSaved: false, actionsBeforeBall: [log] }
      await session.journal.asTap(() => session.engine.saveBallsInSever([retired]))
    }
  }
  returnToScoring(isInFront)
}

/** The bowler has begun a run-up that no ball has followed yet. */
export const isRunupOpen = ({ actions: { actionsData, showBowlerRunup } }: MatchState) =>
  Boolean(actionsData.enableCaptureBallRunup) && !showBowlerRunup

/** The bowler leaves; the next one completes his over. */
export async function retireBowler(session: MatchSession) {
  const isInFront = screenInFront()
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_RETIRE_BOWLER)
  await session.journal.asTap(() => {
    const stop = isRunupOpen(session) ? session.engine.createBall({ ballType: 'Bowler Run-up Stop' }) : undefined
    session.journal.settle((decided) => ({ ...decided, isBowlerRetired: true }))
    return stop
  })
  returnToScoring(isInFront)
}

/** The bowler has broken off his run-up. */
export async function stopRunup(session: MatchSession) {
  const isInFront = screenInFront()
  await session.engine.createBall({
    ballType: 'Bowler Run-up Stop',
    onCreateSuccessCallback: () => ShowToast({ title: BOWLER_RUNUP_STOPPED_SUCCESSFULLY }),
  })
  returnToScoring(isInFront)
}
