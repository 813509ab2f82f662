import { showRefusal } from '#/core/rest/tellFailure'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  allBalls,
  CricketController,
  getBallsThunk,
  newClientId,
  saveDLInterruptionsThunk,
  withClientId,
  type ClientId,
  type DLInterruption,
} from '#/scoring/engine'

import { inningsScore } from '../../live/card/teamScores'
import { saveEverything } from '../../live/unsavedBalls'
import { reloadMatch } from '../../reloadMatch'
import { commentOnMatch, takeBackComment } from '../comments/comments'

/**
 * Interruptions by rain. The service keeps them and works out what they mean for the chase. Each has a line in the
 * commentary whose client id it holds.
 */

export interface LostOvers {
  overs: number
  balls: number
}

const engine = new CricketController()

const pickedMatch = () => {
  const { clubId = 0, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  return { clubId, matchId }
}

/** Where play stands, such as "85/3 (12.4)". */
function pointOfPlay() {
  const state = getGlState()
  const { runs, wickets, overs } = inningsScore(state, state.continueScoring.currentInningsNumber)
  return `${runs}/${wickets} (${overs})`
}

/** An interruption's line in the commentary. */
const lineOf = (clientId: ClientId) => allBalls(getGlState().continueScoring.ballsData).find(withClientId([clientId]))

/** The innings that an interruption fell into. Where the service doesn't list it, the line in the commentary tells. */
export const inningsOf = ({ inningNum, ballClientId }: DLInterruption) =>
  inningNum ?? lineOf(ballClientId)?.inningsNumber

/** What tells an interruption from others: when and where it fell, also if it is changed much later. */
function placeOf(interruption?: DLInterruption) {
  const { matchId } = pickedMatch()
  return {
    ballClientId: interruption?.ballClientId ?? String(newClientId(matchId)),
    inningNum: (interruption && inningsOf(interruption)) ?? getGlState().continueScoring.currentInningsNumber,
    interruptionAt: interruption?.interruptionAt ?? pointOfPlay(),
    matchID: matchId,
  }
}

/** The commentary counts whole overs only. */
const commentOn = ({ overs }: LostOvers) => `<b>Interruption occurred - ${overs}.0 overs reduced</b>`

/** Adds an interruption, or corrects what was lost to one. Tells whether the service has taken it. */
export async function saveInterruption(lost: LostOvers, edited?: DLInterruption) {
  addActionsBeforeBallSave(ACTION_LOGS.SAVE_DELAYED_MATCH(lost.overs, lost.balls))
  const place = placeOf(edited)
  const clientId = place.ballClientId
  if (!edited) await commentOnMatch(commentOn(lost), { clientId, passPreviousBall: true, isDelayedMatch: true })

  const data = {
    ...place,
    oversLost: `${lost.overs}.${lost.balls}`,
    ...(edited && { id: edited.dlId, action: 'edit' }),
  }
  const isSaved = await send(data)
  if (isSaved && edited) await correctComment(clientId, commentOn(lost))
  if (!isSaved && !edited) await takeBackComment(clientId)
  await reloadMatch(pickedMatch())
  triggerForceUpdateForCreateBall()
  return isSaved
}

export async function deleteInterruption(interruption: DLInterruption) {
  const { ballClientId = 0, dlId } = interruption
  addActionsBeforeBallSave(ACTION_LOGS.DELETE_DELAYED_MATCH(ballClientId))
  const { inningNum, interruptionAt, matchID } = placeOf(interruption)
  const isDeleted = await send({ action: 'delete', ballClientId, id: dlId, inningNum, interruptionAt, matchID })
  if (isDeleted) {
    await takeBackComment(ballClientId)
    // Balls that only the device has would be missing from what the service sends: they go there first.
    if (await saveEverything()) await glDispatch(getBallsThunk(pickedMatch()))
    await reloadMatch(pickedMatch())
  }
  triggerForceUpdateForCreateBall()
  return isDeleted
}

async function send(data: object) {
  const reply = await glDispatch(saveDLInterruptionsThunk({ clubId: pickedMatch().clubId, data }))
  if (!reply?.responseState) showRefusal(reply)
  return Boolean(reply?.responseState)
}

async function correctComment(clientId: ClientId, comment: string) {
  const line = lineOf(clientId)
  if (line) await engine.saveBallsInSever([{ ...line, comment, isSaved: false }])
}
