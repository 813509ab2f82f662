import { getGlState, glDispatch } from '#/core/state/gl'
import type { GlState } from '#/core/state/glTypes'
import { BOWLER_RUNUP_STOPPED_SUCCESSFULLY } from '#/core/strings'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  ballsInPlay,
  CricketController,
  noBatter,
  noBowler,
  setBowler,
  setIsBowlerRetired,
  setIsPlusOneBallClicked,
  setNonStriker,
  setShowBowlerRunup,
  setStriker,
} from '#/scoring/engine'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'

import { returnToScoring } from './returnToScoring'

/** What the scorer can end in the middle of an over. */

const engine = new CricketController()

/** Completes the over under way. Before its players are chosen there is none. */
export async function endOverEarly() {
  const { striker, nonStriker, bowler } = getGlState().continueScoring
  if (striker.id && nonStriker.id && bowler.id) {
    glDispatch(setIsPlusOneBallClicked(false))
    await engine.endOver()
  }
  returnToScoring()
}

/** The batter leaves without being out, and may come back. The innings' last record tells of it. */
export async function retireBatter(place: 'striker' | 'nonStriker') {
  const match = getGlState().continueScoring
  const { id } = match[place]
  const last = ballsInPlay(match).at(-1)
  if (id && last) {
    const log = ACTION_LOGS.SAVE_RETIRE_BATTER(id)
    const retirement = { outMethod: 'rt', outPerson: id }
    if (last.outMethod) {
      // A record holds one dismissal, and this one's must not be lost.
      addActionsBeforeBallSave(log)
      await engine.createBall({ ballType: 'No Count Ball', ...retirement, passPreviousBall: true })
    } else {
      glDispatch((place === 'striker' ? setStriker : setNonStriker)(noBatter()))
      await engine.saveBallsInSever([{ ...last, ...retirement, isSaved: false, actionsBeforeBall: [log] }])
    }
  }
  returnToScoring()
}

/** The bowler has begun a run-up that no ball has followed yet. */
export const isRunupOpen = ({ actions: { actionsData, showBowlerRunup } }: GlState) =>
  Boolean(actionsData.enableCaptureBallRunup) && !showBowlerRunup

/** The bowler leaves; the next one completes his over. */
export async function retireBowler() {
  if (isRunupOpen(getGlState())) await engine.createBall({ ballType: 'Bowler Run-up Stop' })
  addActionsBeforeBallSave(ACTION_LOGS.SAVE_RETIRE_BOWLER)
  glDispatch(setIsBowlerRetired(true))
  glDispatch(setBowler(noBowler()))
  returnToScoring()
}

/** The bowler has broken off his run-up. */
export async function stopRunup() {
  glDispatch(setShowBowlerRunup(true))
  await engine.createBall({
    ballType: 'Bowler Run-up Stop',
    onCreateSuccessCallback: () => ShowToast({ title: BOWLER_RUNUP_STOPPED_SUCCESSFULLY }),
  })
  returnToScoring()
}
