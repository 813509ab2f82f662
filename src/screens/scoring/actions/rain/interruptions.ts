import { t } from '#/i18n'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  allBalls,
  dropRecords,
  getDLInterruptionsThunk,
  newClientId,
  saveDLInterruptionsThunk,
  saveEverything,
  withClientId,
  type ClientId,
  type DLInterruption,
  type MatchSession,
} from '#/scoring/engine'

import { inningsScore } from '../../live/card/teamScores'
import { isChanged } from '../../changeMatch'
import { commentOnMatch } from '../comments/comments'

/**
 * Interruptions by rain. The service keeps them and works out what they mean for the chase. Each has a line in the
 * commentary whose client id it holds.
 */

export interface LostOvers {
  overs: number
  balls: number
}

/** Where play stands, such as "85/3 (12.4)". */
function pointOfPlay(session: MatchSession) {
  const { runs, wickets, overs } = inningsScore(session, session.continueScoring.currentInningsNumber)
  return `${runs}/${wickets} (${overs})`
}

/** An interruption's line in the commentary. */
const lineOf = (session: MatchSession, clientId: ClientId) =>
  allBalls(session.continueScoring.ballsData).find(withClientId([clientId]))

/** The innings that an interruption fell into. Where the service doesn't list it, the line in the commentary tells. */
export const inningsOf = (session: MatchSession, { inningNum, ballClientId }: DLInterruption) =>
  inningNum ?? lineOf(session, ballClientId)?.inningsNumber

/** What tells an interruption from others: when and where it fell, also if it is changed much later. */
function placeOf(session: MatchSession, interruption?: DLInterruption) {
  return {
    ballClientId: interruption?.ballClientId ?? String(newClientId(session.matchId)),
    inningNum: (interruption && inningsOf(session, interruption)) ?? session.continueScoring.currentInningsNumber,
    interruptionAt: interruption?.interruptionAt ?? pointOfPlay(session),
    matchID: session.matchId,
  }
}

/** The commentary counts whole overs only. */
const commentOn = ({ overs }: LostOvers) => `<b>Interruption occurred - ${overs}.0 overs reduced</b>`

/** Adds an interruption, or corrects what was lost to one. Tells whether the service has taken it. */
export async function saveInterruption(session: MatchSession, lost: LostOvers, edited?: DLInterruption) {
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_DELAYED_MATCH(lost.overs, lost.balls))
  const place = placeOf(session, edited)
  const clientId = place.ballClientId
  if (!edited)
    await commentOnMatch(session, commentOn(lost), { clientId, passPreviousBall: true, isDelayedMatch: true })

  const data = {
    ...place,
    oversLost: `${lost.overs}.${lost.balls}`,
    ...(edited && { id: edited.dlId, action: 'edit' }),
  }
  const isSaved = await send(session, data, (all) =>
    all.some(
      (one) => String(one.ballClientId) === String(clientId) && Number(one.reducedOvers) === Number(data.oversLost),
    ),
  )
  if (isSaved && edited) await correctComment(session, clientId, commentOn(lost))
  if (!isSaved && !edited) await dropRecords(session, [clientId])
  return isSaved
}

export async function deleteInterruption(session: MatchSession, interruption: DLInterruption) {
  const { ballClientId = 0, dlId } = interruption
  addActionsBeforeBallSave(session, ACTION_LOGS.DELETE_DELAYED_MATCH(ballClientId))
  const { inningNum, interruptionAt, matchID } = placeOf(session, interruption)
  const isDeleted = await send(
    session,
    { action: 'delete', ballClientId, id: dlId, inningNum, interruptionAt, matchID },
    (others) => others.every((one) => one.dlId !== dlId),
  )
  if (isDeleted) {
    await dropRecords(session, [ballClientId])
    await saveEverything(session)
    session.loader.renewBalls()
  }
  return isDeleted
}

/** The list of interruptions tells whether the service has taken a change of which nothing was heard. */
function send(session: MatchSession, data: object, isMade: (interruptions: DLInterruption[]) => boolean) {
  return isChanged(session, t('DELAYED_MATCH'), session.dispatch(saveDLInterruptionsThunk(data)), async () => {
    const list = await session.dispatch(getDLInterruptionsThunk())
    return Boolean(list?.data) && isMade(list!.data)
  })
}

async function correctComment(session: MatchSession, clientId: ClientId, comment: string) {
  const line = lineOf(session, clientId)
  if (line) await session.engine.saveBallsInSever([{ ...line, comment, isSaved: false }])
}
