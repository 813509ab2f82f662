import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { ALL_OVERS, CURRENT_BALL, CURRENT_OVER } from '#/core/strings'
import {
  ACTION_LOGS,
  addCareer,
  allBalls,
  dropRecords,
  inningsKey,
  isDelivery,
  isLegalBall,
  isRemark,
  isRunupMark,
  replacePlayers,
  updateScoreboard,
  withClientId,
  type BallRecord,
  type BallType,
  type ContinueScoringState,
  type MatchSession,
  type PlayerId,
  type PlayerNames,
} from '#/scoring/engine'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

import { isUsuallyBoundary, mayBeBoundary, withBoundary } from '../live/entry/deliveries'

/** How the scorer puts balls right that were bowled before. */

/** What the form says of a ball. The runs are as typed. */
export interface BallForm {
  batsman: PlayerId
  runner: PlayerId
  bowler: PlayerId
  runs: string
  ballType: BallType
  outMethod: string
  outPerson: PlayerId
  wicketTaker1: PlayerId
  wicketTaker2: PlayerId
}
export function formOf(ball: BallRecord): BallForm {
  const { batsman, runner, bowler, runs, ballType, outMethod, outPerson, wicketTaker1, wicketTaker2 } = ball
  return { batsman, runner, bowler, runs: String(runs), ballType, outMethod, outPerson, wicketTaker1, wicketTaker2 }
}

/**
 * Another player takes the place of one, also in the dismissal. Who takes the place of his partner changes places with
 * him: nobody is at both ends.
 */
export function withPlayer(form: BallForm, field: 'batsman' | 'runner' | 'bowler', player: PlayerId): BallForm {
  const { batsman, runner, outPerson, wicketTaker1, wicketTaker2 } = form
  if (field !== 'bowler' && player === (field === 'batsman' ? runner : batsman)) {
    return { ...form, batsman: runner, runner: batsman }
  }
  const replaced = (id: PlayerId) => (id && id === form[field] ? player : id)
  const dismissal =
    field === 'bowler'
      ? { wicketTaker1: replaced(wicketTaker1), wicketTaker2: replaced(wicketTaker2) }
      : { outPerson: replaced(outPerson) }
  return { ...form, ...dismissal, [field]: player }
}

/** Which balls get another player too. */
export const bowlerScopes = [CURRENT_BALL, CURRENT_OVER, ALL_OVERS] as const
export interface Scope {
  isAllBalls: boolean
  bowler: (typeof bowlerScopes)[number]
}

// What there is to choose from

/** The innings that have a record. */
export const inningsToEdit = ({ ballsData }: ContinueScoringState) =>
  [1, 2, 3, 4].filter((number) => ballsData[inningsKey(number)].length)

/** The balls of an innings that can be changed, without those of a super over. */
export const ballsToEdit = ({ ballsData }: ContinueScoringState, inningsNumber: number) =>
  ballsData[inningsKey(inningsNumber)].filter((ball) => !ball.isSuperOver && !isRemark(ball) && !isRunupMark(ball))

/** How many overs of an innings have begun: a new bowler begins one before its first ball. */
export const oversBegun = ({ ballsData }: ContinueScoringState, inningsNumber: number) =>
  (ballsData[inningsKey(inningsNumber)].findLast((record) => !record.isSuperOver)?.over ?? 0) + 1

export const ballsInOver = (balls: BallRecord[], over: number) =>
  balls.filter((ball) => ball.over === over).sort((a, b) => a.ball - b.ball)

/** The players of the team that one of them plays for. */
export function teammates({ liveMatchDetails }: ContinueScoringState, player: PlayerId): SelectOption[] {
  const { players1 = {}, players2 = {}, nonPlayingPlayers1 = {}, impactPlayerTeam1Out } = liveMatchDetails
  // His balls stay with one who has left the match since.
  const isOfTeamOne = player in players1 || player in nonPlayingPlayers1 || player === impactPlayerTeam1Out
  return optionsOf(isOfTeamOne ? players1 : players2)
}
const optionsOf = (players: PlayerNames) =>
  Object.entries(players).map(([id, name]) => ({ id: Number(id), value: name.trim() }))

/** Who may have batted and bowled. Before the first ball of a match these are the sides in play. */
export const sidesOf = (match: ContinueScoringState, { batsman, runner, bowler }: BallForm) => ({
  batting: batsman || runner ? teammates(match, batsman || runner) : optionsOf(match.battingTeamPlayers),
  fielding: bowler ? teammates(match, bowler) : optionsOf(match.bowlingTeamPlayers),
})

// Saving

const noBoundary = { isFour: false, isSix: false }

/** The record's runs hold what a wide or no-ball is worth beyond one run. */
function deliveryOf(session: MatchSession, { runs, ballType }: Pick<BallForm, 'runs' | 'ballType'>) {
  const delivery = {
    ...noBoundary,
    ballType,
    runs: Number(runs) + session.engine.getRunsWithWideOrNoBall(ballType),
  }
  return withBoundary(session, delivery, isUsuallyBoundary(session, delivery))
}

/** What the form changes about the delivery. Runs that the scorer leaves alone stay as they are. */
function correctedDelivery(session: MatchSession, ball: BallRecord, form: BallForm) {
  if (form.runs !== String(ball.runs)) return deliveryOf(session, form)
  const delivery = { ...noBoundary, ballType: form.ballType, runs: ball.runs }
  return withBoundary(session, delivery, (ball.isFour || ball.isSix) && mayBeBoundary(session, delivery))
}

/** A dismissal can become another one here, but it can't be taken away. */
const dismissalOf = (ball: BallRecord, form: BallForm) => {
  const { outMethod, outPerson, wicketTaker1, wicketTaker2 } = form.outMethod ? form : ball
  return { outMethod, outPerson, wicketTaker1, wicketTaker2 }
}

export const isUnchanged = (ball: BallRecord, form: BallForm) =>
  JSON.stringify(formOf(ball)) === JSON.stringify({ ...form, ...dismissalOf(ball, form) })

/** A correction as it is sent, with what the scorer did before. */
function logged(session: MatchSession, copy: BallRecord): BallRecord {
  const { actionsBeforeBall } = session.continueScoring
  return { ...copy, isSaved: false, actionsBeforeBall: [...actionsBeforeBall, ACTION_LOGS.EDIT_BALL_SAVE(copy)] }
}

const changesBowler = (ball: BallRecord, form: BallForm) => form.bowler !== ball.bowler

function corrected(session: MatchSession, ball: BallRecord, form: BallForm, scope: Scope) {
  const { batsman, runner, bowler } = form
  const players = { batsman, runner, bowler }
  const ballRequestFrom = changesBowler(ball, form) ? originOfBowler[scope.bowler] : 'EditBallApp'
  return logged(session, {
    ...ball,
    ...players,
    ...correctedDelivery(session, ball, form),
    ...dismissalOf(ball, form),
    ballRequestFrom,
  })
}

const originOfBowler = {
  [CURRENT_BALL]: 'ChangeBowlerBallApp',
  [CURRENT_OVER]: 'ChangeBowlerOverApp',
  [ALL_OVERS]: 'EditBallApp',
} as const

const recordsOf = (session: MatchSession, { inningsNumber }: BallRecord) =>
  session.continueScoring.ballsData[inningsKey(inningsNumber)]

/** The batters who give way to others in the whole innings: old and new. Starting runs have none who could. */
const newBatters = (ball: BallRecord, form: BallForm, { isAllBalls }: Scope) =>
  ([ball.batsman, ball.runner] as const)
    .map((old, index) => ({ old, now: index ? form.runner : form.batsman }))
    .filter(({ old, now }) => isAllBalls && old && old !== now)

/** The other records of the innings that the new players batted or bowled in too. */
function alsoChanged(session: MatchSession, ball: BallRecord, form: BallForm, scope: Scope) {
  const { clientId, over, isSuperOver } = ball
  const balls = recordsOf(session, ball).filter((other) => !other.isSuperOver === !isSuperOver)
  const isOthers = Boolean(ball.bowler) && changesBowler(ball, form) && scope.bowler !== CURRENT_BALL
  const where = scope.bowler === CURRENT_OVER ? { over, origin: originOfBowler[CURRENT_OVER] } : {}
  return replacePlayers(session, balls, {
    batters: newBatters(ball, form, scope),
    bowler: isOthers ? { old: ball.bowler, now: form.bowler, ...where } : undefined,
  }).filter((other) => other.clientId !== clientId)
}

/** A run-up is under way to the ball after this one, which is to be bowled again: it counts no more. */
function dropRunup(session: MatchSession, ball: BallRecord, ballType: BallType) {
  const balls = recordsOf(session, ball)
  const marks = balls.slice(balls.findLastIndex((other) => !isRunupMark(other)) + 1)
  const last = marks.at(-1)
  if (ballType === 'Good Ball' || last?.over !== ball.over || last.ball !== ball.ball + 1) return

  void dropRecords(
    session,
    marks.map(({ clientId }) => clientId),
  )
}

export type Outcome = 'Saved' | 'Sent with the next ball' | 'Not saved'

/**
 * Puts changed records in the place of a ball and of others. The scorebook has them at once; only the upload takes its
 * time. Tells what became of it: a correction that the service refuses is taken back.
 */
async function correct(
  session: MatchSession,
  { clientId }: BallRecord,
  ballType: BallType,
  copiesOf: (ball: BallRecord) => BallRecord[],
): Promise<Outcome> {
  // Since the scorer opened the form, the service may have given the record its number.
  const find = () => allBalls(session.continueScoring.ballsData).find(withClientId([clientId]))
  const ball = find()
  if (!ball) return 'Not saved'

  dropRunup(session, ball, ballType)
  const copies = copiesOf(ball)
  const upload = session.engine.saveBallsInSever(copies)
  updateScoreboard(session)
  await upload
  triggerForceUpdateForCreateBall()
  const now = find()
  if (!now || !isUnchanged(now, formOf(copies[0]!))) return 'Not saved'
  return now.isSaved ? 'Saved' : 'Sent with the next ball'
}

/** Saves what the form says of a ball, and of the others that its new players took part in. */
export async function saveCorrection(session: MatchSession, ball: BallRecord, form: BallForm, scope: Scope) {
  const outcome = await correct(session, ball, form.ballType, (present) => [
    corrected(session, present, form, scope),
    ...alsoChanged(session, present, form, scope),
  ])
  for (const { now } of newBatters(ball, form, scope)) void addCareer(session, now)
  return outcome
}

/** The delivery with a number, if there is one: the legal one, or else a wide or no-ball that was bowled before it. */
export function ballAt(match: ContinueScoringState, inningsNumber: number, over: number, ball: number) {
  const balls = ballsToEdit(match, inningsNumber).filter(
    (other) => other.over === over && other.ball === ball && isDelivery(other),
  )
  return balls.find(isLegalBall) ?? balls[0]
}

/** Writes down a ball that was missed. */
export async function addBall(
  session: MatchSession,
  place: Pick<BallRecord, 'inningsNumber' | 'over' | 'ball'>,
  form: BallForm,
) {
  const { batsman, runner, bowler } = form
  await session.engine.createBall({
    ...place,
    batsman,
    runner,
    bowler,
    ...deliveryOf(session, form),
    ballRequestFrom: 'EditBallApp',
    isEditBall: true,
    isNewBall: true,
  })
}

/** Writes another ball over one that is there. It keeps its id and loses its dismissal. */
export const overwriteBall = (session: MatchSession, ball: BallRecord, form: BallForm) =>
  correct(session, ball, form.ballType, (present) => {
    const { batsman, runner, bowler } = form
    const noDismissal = { outMethod: '', outPerson: 0, wicketTaker1: 0, wicketTaker2: 0 } as const
    const delivery = { batsman, runner, bowler, ...deliveryOf(session, form), ...noDismissal }
    return [logged(session, { ...present, ...delivery, ballRequestFrom: 'AddNewBallFromEdit' })]
  })
