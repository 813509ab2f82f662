import { outTypes, wicketTypes } from '#/core/cricketTables'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import { ALL_OVERS, CURRENT_BALL, CURRENT_OVER } from '#/core/strings'
import {
  ACTION_LOGS,
  announcesBatter,
  announcesBowler,
  batterAnnouncement,
  bowlerAnnouncement,
  CricketController,
  eliminateCountBalls,
  getPlayerStatsThunk,
  inningsKey,
  isComment,
  isRunupMark,
  setShowBowlerRunup,
  type BallRecord,
  type BallType,
  type ContinueScoringState,
  type PlayerId,
} from '#/scoring/engine'
import type { SelectOption } from '#/ui/controls/SelectModalComponent'

import { recomputeMatch } from '../reloadMatch'

/** How the scorer puts balls right that were bowled before. */

const engine = new CricketController()

export const ballTypes: BallType[] = [
  'Wide',
  'No Ball',
  'No Ball of Bat',
  'Bye',
  'Leg Bye',
  'Good Ball',
  'In Progress',
  'Add Penalties',
  'Remove Penalties',
  'Good No Ball Bye',
  'Good No Ball Leg Bye',
  'No Ball Bye',
  'No Ball Leg Bye',
  'Bowler Count Ball',
  'No Count Ball',
]
export const dismissals: SelectOption[] = outTypes.map((id) => ({ id, value: wicketTypes[id].trim() }))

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

/** Another player takes the place of one, also in the dismissal. */
export function withPlayer(form: BallForm, field: 'batsman' | 'runner' | 'bowler', player: PlayerId): BallForm {
  const replaced = (id: PlayerId) => (id && id === form[field] ? player : id)
  const { outPerson, wicketTaker1, wicketTaker2 } = form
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

/** The innings that have a ball. */
export function inningsToEdit(match: ContinueScoringState) {
  const { isSuperOverClicked, currentInningsNumber, ballsData } = match
  const last = isSuperOverClicked ? 2 : currentInningsNumber
  return [1, 2, 3, 4].filter((number) => number <= last && ballsData[inningsKey(number)].length)
}

/** The balls of an innings that can be changed, without those of a super over. */
export const ballsToEdit = ({ ballsData }: ContinueScoringState, inningsNumber: number) =>
  ballsData[inningsKey(inningsNumber)].filter(
    (ball) => !ball.isSuperOver && !isComment(ball) && !isRunupMark(ball) && ball.ballType !== 'No Count Ball',
  )

export const ballsOfOver = (balls: BallRecord[], over: number) =>
  balls.filter((ball) => ball.over === over).sort((a, b) => a.ball - b.ball)

/** The players of the team that one of them plays for. */
export function teammates({ liveMatchDetails }: ContinueScoringState, player: PlayerId): SelectOption[] {
  const { players1 = {}, players2 = {} } = liveMatchDetails
  return Object.entries(player in players1 ? players1 : players2).map(([id, value]) => ({ id: Number(id), value }))
}

export const nameOf = ({ liveMatchDetails: { players1, players2 } }: ContinueScoringState, player: PlayerId) =>
  ({ ...players1, ...players2 })[player]?.trim() ?? ''

// Saving

/** The record's runs hold what a wide or no-ball is worth beyond one run. */
export const runsOf = (typed: string, ballType: BallType) => ({
  runs: Number(typed) + engine.getRunsWithWideOrNoBall(ballType),
  isFour: Number(typed) === 4,
  isSix: Number(typed) === 6,
})

function corrected(ball: BallRecord, { runs, outMethod, outPerson, wicketTaker1, wicketTaker2, ...form }: BallForm) {
  const { actionsBeforeBall } = getGlState().continueScoring
  const copy: BallRecord = {
    ...ball,
    ...form,
    ...(runs !== String(ball.runs) && runsOf(runs, ball.ballType)),
    ...(outMethod && { outMethod, outPerson, wicketTaker1, wicketTaker2 }),
    ballRequestFrom: 'EditBallApp',
    isSaved: false,
  }
  return { ...copy, actionsBeforeBall: [...actionsBeforeBall, ACTION_LOGS.EDIT_BALL_SAVE(copy)] }
}

const careerOf = async (playerId: PlayerId) => {
  const { seriesType } = getGlState().liveScoring.selectedFixtureDetails
  return (await glDispatch(getPlayerStatsThunk({ playerId, seriesType })))?.data
}

/** The other balls of the innings that the new players batted or bowled in too. */
async function alsoChanged(ball: BallRecord, form: BallForm, { isAllBalls, bowler: scope }: Scope) {
  const batters = [
    [ball.batsman, form.batsman],
    [ball.runner, form.runner],
  ].filter(([old, now]) => isAllBalls && old !== now) as [PlayerId, PlayerId][]
  const isNewBowler = form.bowler !== ball.bowler && scope !== CURRENT_BALL
  if (!batters.length && !isNewBowler) return []
  const careers = await Promise.all(batters.map(([, now]) => careerOf(now)))

  const match = getGlState().continueScoring
  const newBatter = (player: PlayerId) => batters.find(([old]) => old === player)?.[1] ?? player
  const newBowler = (player: PlayerId) => (player === ball.bowler ? form.bowler : player)
  return match.ballsData[inningsKey(ball.inningsNumber)].flatMap((other): BallRecord[] => {
    if (other.clientId === ball.clientId || !other.isSuperOver !== !ball.isSuperOver) return []
    const copy = { ...other }
    copy.batsman = newBatter(other.batsman)
    copy.runner = newBatter(other.runner)
    copy.outPerson = newBatter(other.outPerson)
    batters.forEach(([old, now], index) => {
      if (announcesBatter(other, nameOf(match, old)))
        copy.comment = batterAnnouncement(nameOf(match, now), careers[index])
    })
    if (isNewBowler && (scope === ALL_OVERS || other.over === ball.over)) {
      copy.bowler = newBowler(other.bowler)
      copy.wicketTaker1 = newBowler(other.wicketTaker1)
      copy.wicketTaker2 = newBowler(other.wicketTaker2)
      if (announcesBowler(other, nameOf(match, ball.bowler)))
        copy.comment = bowlerAnnouncement(nameOf(match, form.bowler))
    }
    const isChanged = (Object.keys(copy) as (keyof BallRecord)[]).some((field) => copy[field] !== other[field])
    return isChanged ? [{ ...copy, isSaved: false }] : []
  })
}

export const isUnchanged = (ball: BallRecord, form: BallForm) => JSON.stringify(formOf(ball)) === JSON.stringify(form)

/** A run-up is under way to the ball after this one, which is to be bowled again: it counts no more. */
async function dropRunup(ball: BallRecord, ballType: BallType) {
  const balls = getGlState().continueScoring.ballsData[inningsKey(ball.inningsNumber)]
  const last = balls.at(-1)
  const isStale = last && isRunupMark(last) && last.over === ball.over && last.ball === ball.ball + 1
  if (!isStale || ballType === 'Good Ball') return
  await engine.deleteBall()
  glDispatch(setShowBowlerRunup(true))
}

/** Saves what the form says of a ball, and of the others that its new players took part in. */
export async function saveCorrection(ball: BallRecord, form: BallForm, scope: Scope) {
  await dropRunup(ball, form.ballType)
  const others = await alsoChanged(ball, form, scope)
  // The scorebook has the corrections at once; only the upload takes its time.
  const upload = engine.saveBallsInSever([corrected(ball, form), ...others])
  recomputeMatch()
  await upload
  triggerForceUpdateForCreateBall()
}

/** The delivery at a place, if there is one. */
export const ballAt = (match: ContinueScoringState, inningsNumber: number, over: number, ball: number) =>
  eliminateCountBalls(ballsToEdit(match, inningsNumber)).find((other) => other.over === over && other.ball === ball)

/** Writes down a ball that was missed. */
export async function addBall(place: Pick<BallRecord, 'inningsNumber' | 'over' | 'ball'>, form: BallForm) {
  const { batsman, runner, bowler, ballType, runs } = form
  await engine.createBall({
    ...place,
    batsman,
    runner,
    bowler,
    ballType,
    ...runsOf(runs, ballType),
    ballRequestFrom: 'EditBallApp',
    isEditBall: true,
    isNewBall: true,
  })
  glDispatch(setShowBowlerRunup(true))
}

/** Writes another ball over one that is there. It keeps its id and loses its dismissal. */
export async function overwriteBall(ball: BallRecord, form: BallForm) {
  await dropRunup(ball, form.ballType)
  const noDismissal = { outMethod: '', outPerson: 0, wicketTaker1: 0, wicketTaker2: 0 } as const
  const copy = { ...corrected(ball, form), ...runsOf(form.runs, form.ballType), ...noDismissal }
  const upload = engine.saveBallsInSever([{ ...copy, ballRequestFrom: 'AddNewBallFromEdit' }])
  recomputeMatch()
  await upload
  triggerForceUpdateForCreateBall()
}
