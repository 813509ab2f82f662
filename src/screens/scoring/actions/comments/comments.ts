import { decodeEntities } from '#/core/decodeEntities'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  ballsInPlay,
  eliminateCountBalls,
  isRunupMark,
  setSelectedComment,
  stripHtmlTags,
  type BallEntry,
  type BallRecord,
  type MatchSession,
} from '#/scoring/engine'

import { commentsList } from './phrases'

/** Comments are pieces of HTML: what a person types must not act as such. */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;')

/** Writes a comment that stands between the balls. */
export const commentOnMatch = (session: MatchSession, comment: string, entry: Partial<BallEntry> = {}) =>
  session.engine.createBall({
    ballType: 'No Count Ball',
    ballRequestFrom: 'matchLevelComment',
    comment,
    ...entry,
  })

/** Something happened on the pitch: it is no mark and no other comment. */
const isPlay = (ball: BallRecord) =>
  !isRunupMark(ball) && (ball.ballType !== 'No Count Ball' || Boolean(ball.outMethod))

const lastBall = ({ continueScoring }: MatchSession) =>
  eliminateCountBalls(ballsInPlay(continueScoring)).findLast(isPlay)

/** What the scorer has written about the last ball: a ball has one comment. */
export const remarkOnLastBall = (session: MatchSession) => decodeEntities(stripHtmlTags(lastBall(session)?.comment))

/** Writes a comment on the last ball. While there is none, it is one on the match. */
export async function commentOnLastBall(session: MatchSession, comment: string) {
  const ball = lastBall(session)
  if (ball) await session.engine.saveBallsInSever([{ ...ball, comment, isSaved: false }])
  else await commentOnMatch(session, comment)
}

/** What the device can't upload now goes with the next ball. */
export async function saveComment(session: MatchSession, text: string, isOnMatch: boolean) {
  addActionsBeforeBallSave(session, ACTION_LOGS.COMMENT_SAVE(text))
  await session.journal.asTap(() => (isOnMatch ? commentOnMatch : commentOnLastBall)(session, escaped(text)))
  session.dispatch(setSelectedComment(''))
  triggerForceUpdateForCreateBall()
}

const phrases = commentsList.flatMap(({ data }) => data)

/** The phrases that hold what is typed. */
export const suggestions = (typed: string) =>
  typed ? phrases.filter((phrase) => phrase.toLowerCase().includes(typed.toLowerCase())) : []
