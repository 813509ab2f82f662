import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  ballsInPlay,
  CricketController,
  eliminateCountBalls,
  inningsKey,
  isRunupMark,
  setBallsData,
  setCurrentInningsBalls,
  setCurrentRunningOver,
  setSelectedComment,
  withClientId,
  withoutBalls,
  type BallEntry,
  type BallRecord,
  type ClientId,
} from '#/scoring/engine'

import { commentsList } from './phrases'

/** Comments are pieces of HTML: what a person types must not act as such. */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;')

/** Writes a comment that stands between the balls. */
export const commentOnMatch = (comment: string, entry: Partial<BallEntry> = {}) =>
  new CricketController().createBall({
    ballType: 'No Count Ball',
    ballRequestFrom: 'matchLevelComment',
    comment,
    ...entry,
  })

/** Takes a comment out of the match. What follows has to work out the state of play. */
export function takeBackComment(clientId: ClientId) {
  const { ballsData, currentInningsNumber, currentRunningOver } = getGlState().continueScoring
  const isComment = withClientId([clientId])
  const others = withoutBalls(ballsData, [clientId])
  glDispatch(setBallsData(others))
  glDispatch(setCurrentInningsBalls(others[inningsKey(currentInningsNumber)]))
  glDispatch(setCurrentRunningOver(currentRunningOver.filter((ball) => !isComment(ball))))
  return new CricketController().deleteBall(undefined, undefined, [clientId])
}

/** Something happened on the pitch: it is no mark and no other comment. */
const isPlay = (ball: BallRecord) =>
  !isRunupMark(ball) && (ball.ballType !== 'No Count Ball' || Boolean(ball.outMethod))

/** Writes a comment on the last ball. While there is none, it is one on the match. */
export async function commentOnLastBall(comment: string) {
  const ball = eliminateCountBalls(ballsInPlay(getGlState().continueScoring)).findLast(isPlay)
  if (ball) await new CricketController().saveBallsInSever([{ ...ball, comment, isSaved: false }])
  else await commentOnMatch(comment)
}

/** What the device can't upload now goes with the next ball. */
export async function saveComment(text: string, isOnMatch: boolean) {
  addActionsBeforeBallSave(ACTION_LOGS.COMMENT_SAVE(text))
  await (isOnMatch ? commentOnMatch : commentOnLastBall)(escaped(text))
  glDispatch(setSelectedComment(''))
  triggerForceUpdateForCreateBall()
}

const phrases = commentsList.flatMap(({ data }) => data)

/** The phrases that hold what is typed. */
export const suggestions = (typed: string) =>
  typed ? phrases.filter((phrase) => phrase.toLowerCase().includes(typed.toLowerCase())) : []
