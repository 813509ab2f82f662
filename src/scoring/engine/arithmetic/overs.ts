import { customRound, safeToNumber } from '#/core/format'
import { inningsKeys } from '#/core/settings'

import { isLegalBall, isRunupMark, isSuperOverBall } from '../ballTypes'
import { inningsDataKeys } from '../scorebook'
import type { ActionsData, BallRecord, BallsData, BallType, ContinueScoringState, InningsDataKey } from '../stateTypes'

/**
 * Counting overs and balls. An overs text holds whole overs, a point and the balls of the over under way: "3.4" is
 * three overs and four balls, not a decimal number.
 */
type OversText = string

export const getBallsPerOverSeriesType = ({ seriesType }: { seriesType?: string }) => (seriesType === '100b' ? 5 : 6)

/** The legal balls of the over under way. A super over has those of the format, whatever the scorer chose for the match. */
export const ballsOfOver = ({ isSuperOverClicked, liveMatchDetails, ballsPerOver }: ContinueScoringState) =>
  isSuperOverClicked ? getBallsPerOverSeriesType(liveMatchDetails) : ballsPerOver

const oversText = (balls: number, ballsPerOver: number): OversText =>
  `${Math.floor(balls / ballsPerOver)}.${balls % ballsPerOver}`

/** The balls that an overs text or number stands for. */
export const ballCount = (overs: OversText | number | null | undefined, ballsPerOver: number) => {
  const [whole, balls] = String(overs ?? '').split('.')
  return (parseInt(whole!, 10) || 0) * ballsPerOver + (parseInt(balls!, 10) || 0)
}

/** Balls as the overs of a format: 63 are "10.3", and "12.3" in "100b". */
export const calculateOverNumber = (balls?: number | null, seriesType?: string) =>
  oversText(balls ?? 0, getBallsPerOverSeriesType({ seriesType }))

/** The way back: "12.3" overs of "100b" are 63 balls. */
export const getTotalBalls = (overs?: OversText | number | null, seriesType?: string) =>
  ballCount(overs, getBallsPerOverSeriesType({ seriesType }))

/** A bowler's balls as overs of his match. */
export const calculateBallsInOver = (match: ContinueScoringState, balls?: number) =>
  oversText(balls || 0, ballsOfOver(match) || 6)

/** Six balls an over, whatever the format. */
export const formulaOverToBalls = (overs?: OversText | number | null) => ballCount(overs, 6)

/** The legal balls of one turn where each side bats twice over the overs of one innings ("2X"). */
export const getHalfBallsLength = ({ overs, ballsPerOver }: { overs: number; ballsPerOver: number }) =>
  Math.floor((overs * ballsPerOver) / 2)

/** What an innings has left of its overs, counted in balls: 5 less "1.4" is "3.2". */
export const oversLeft = ({
  overs,
  oversBowled,
  ballsPerOver,
}: {
  overs: number
  oversBowled?: OversText
  ballsPerOver: number
}) => oversText(Math.max(0, ballCount(overs, ballsPerOver) - ballCount(oversBowled, ballsPerOver)), ballsPerOver)

export function calculateRemainingOvers({
  totalOvers,
  totalBallsBowled,
  seriesType,
  ballsPerOver = getBallsPerOverSeriesType({ seriesType }),
}: {
  totalOvers: OversText | number
  totalBallsBowled: number
  seriesType?: string
  ballsPerOver?: number
}) {
  const remainingBalls = ballCount(totalOvers, ballsPerOver) - totalBallsBowled
  return { remainingBalls, remainingOvers: oversText(remainingBalls, ballsPerOver) }
}

/** The chase in words. Once more balls are bowled than the overs allow, none are left. */
export function constructScoreString({
  target,
  res: { remainingBalls, remainingOvers },
  seriesType,
}: {
  target: number
  res: ReturnType<typeof calculateRemainingOvers>
  seriesType?: string
}) {
  const balls = Math.max(0, remainingBalls)
  const need = `Need ${target} runs from ${balls} balls`
  return seriesType === '100b' ? need : `${need} (${balls && Number(remainingOvers)} - Ov)`
}

/** Numbers the records that share a slot. A run-up mark or a comment is no instance of its own. */
export function getBallInstance({
  ballNumber,
  currentRunningOver,
  ballType,
}: {
  ballNumber: number
  currentRunningOver: BallRecord[]
  ballType: BallType
}) {
  const last = currentRunningOver.at(-1)
  if (last?.ball !== ballNumber) return 1
  return (last.ballInstance ?? 1) + (isRunupMark(last) || ballType === 'Auto Comment Ball' ? 0 : 1)
}

/** The records of a list that belong to a super over. */
export const checkIsSuperOverBallsPresent = ({ data }: { data: BallRecord[] }) => data.filter(isSuperOverBall)

export const checkIsGoodBallsPresent = ({ data }: { data: BallRecord[] }) => data.some(isLegalBall)

interface InningsPosition {
  inningsKey: InningsDataKey
  ballsData: BallsData
  isSuperOver?: boolean
}

const isOfFirstTwo = (key: InningsDataKey) => inningsDataKeys.indexOf(key) < 2

/** The last over of an innings, or of its super over, and the legal balls in it. */
function lastOver({ inningsKey, ballsData, isSuperOver }: InningsPosition) {
  const balls = ballsData[inningsKeys[inningsDataKeys.indexOf(inningsKey)]!]
  const records = isSuperOver && isOfFirstTwo(inningsKey) ? checkIsSuperOverBallsPresent({ data: balls }) : balls
  const over = records.at(-1)?.over ?? 0
  const legalBalls = records.filter((ball) => ball.over === over && isLegalBall(ball))
  return { over, legalBalls }
}

/** The legal balls of an innings of five-ball overs. The format has two innings. */
export function calculateOverNumberFor100Balls(position: InningsPosition) {
  if (!isOfFirstTwo(position.inningsKey)) return undefined
  const { over, legalBalls } = lastOver(position)
  return (position.isSuperOver ? 0 : over * 5) + Math.min(5, legalBalls.length)
}

/**
 * How far an innings is by its legal balls: a wide that opens an over doesn't move it, and the last legal ball of an
 * over makes it the next whole number. In "100b" it is a count of balls.
 */
export function getOverNumber({
  actionsData,
  seriesType,
  ...position
}: InningsPosition & { actionsData?: ActionsData; seriesType?: string }) {
  if (seriesType === '100b') return calculateOverNumberFor100Balls(position)
  const { over, legalBalls } = lastOver(position)
  const slot = legalBalls.at(-1)?.ball ?? 0
  const oversBefore = position.isSuperOver ? 0 : over
  const ballsPerOver = position.isSuperOver ? 6 : safeToNumber(actionsData?.ballsPerOver) || 6
  return slot >= ballsPerOver ? `${oversBefore + 1}.0` : `${oversBefore}.${slot}`
}

/** What follows the overs in the score header, such as "/ 20". */
export function getMatchDataOvers({
  isDls,
  overs,
  seriesType,
  inningsKey,
  revisedOvers,
  ballsPerOver,
  isSuperOverClicked,
}: {
  isDls?: boolean
  overs?: number
  seriesType?: string
  inningsKey: InningsDataKey
  revisedOvers?: number
  ballsPerOver?: number
  isSuperOverClicked?: boolean
}) {
  const isHundred = seriesType === '100b'
  if (!overs) return ''
  if (isSuperOverClicked) return isHundred ? '/ 5' : '/ 1'
  if (isHundred) {
    const isRevised = isDls && revisedOvers && inningsKey === 'secondInningsData'
    return `/ ${(isRevised ? customRound(revisedOvers) : overs) * (ballsPerOver || 5)}b`
  }
  if (seriesType === 'Test') return ''
  return `/ ${isDls && revisedOvers && inningsKey !== 'firstInningsData' ? revisedOvers : overs}`
}
