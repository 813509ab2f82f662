import type { BallRecord, BallType } from './stateTypes'

/** How the types of records count. */

/** Legal deliveries: they fill the over. */
export const goodBallsArr: BallType[] = [
  'Good Ball',
  'Good Wide',
  'Bye',
  'Leg Bye',
  'Good No Ball Bye',
  'Good No Ball Leg Bye',
  'Good No Ball',
  'Good No Ball of Bat',
  'Bowler Count Ball',
]

/** Faced by the batter. */
export const goodBallsBatsmanArr: BallType[] = [
  'Good Ball',
  'Good Wide',
  'No Ball',
  'No Ball of Bat',
  'Bye',
  'Leg Bye',
  'Good No Ball',
  'Good No Ball of Bat',
  'No Ball Leg Bye',
  'Good No Ball Leg Bye',
  'No Ball Bye',
  'Good No Ball Bye',
]

/** A ball in the bowler's figures. */
export const goodBallsBowlerArr = goodBallsArr

/** All of its runs are the bowler's. */
export const goodBallsBowlerRunsArr: BallType[] = [
  'Good Ball',
  'Wide',
  'Good Wide',
  'No Ball',
  'No Ball of Bat',
  'Good No Ball',
  'Good No Ball of Bat',
  'Good No Ball Bye',
  'Good No Ball Leg Bye',
]

export const noBallsArray: BallType[] = [
  'No Ball',
  'No Ball of Bat',
  'No Ball Bye',
  'No Ball Leg Bye',
  'Good No Ball',
  'Good No Ball of Bat',
  'Good No Ball Bye',
  'Good No Ball Leg Bye',
]

const penalties: BallType[] = ['Add Penalties', 'Remove Penalties']
const runupMarks: BallType[] = ['Bowler Run-up Start', 'Bowler Run-up Stop']

/** No deliveries. */
export const balltypes: BallType[] = ['Auto Comment Ball', ...runupMarks]

export const isLegalBall = ({ ballType }: BallRecord) => goodBallsArr.includes(ballType)
export const isRunupMark = ({ ballType }: Pick<BallRecord, 'ballType'>) => runupMarks.includes(ballType)
export const isComment = ({ ballType }: Pick<BallRecord, 'ballType'>) => ballType === 'Auto Comment Ball'
/** A comment or a note: what it came from tells what it is about, such as a review or the end of a pair. */
export const isRemark = (ball: Pick<BallRecord, 'ballType'>) => isComment(ball) || ball.ballType === 'No Count Ball'
export const isPenalty = ({ ballType }: Pick<BallRecord, 'ballType'>) => penalties.includes(ballType)
export const isDelivery = (ball: Pick<BallRecord, 'ballType'>) =>
  !isRemark(ball) && !isRunupMark(ball) && !isPenalty(ball)
export const isSuperOverBall = ({ isSuperOver }: BallRecord) => isSuperOver === 1

/** The start of a run-up that nothing has followed yet but notes. */
export function openRunup(balls: BallRecord[]) {
  const last = balls.findLast(({ ballType }) => ballType !== 'No Count Ball')
  return last?.ballType === 'Bowler Run-up Start' ? last : undefined
}

/** The batter is out. One who retires not out may come back. */
export const isDismissal = ({ outMethod }: Pick<BallRecord, 'outMethod'>) => Boolean(outMethod) && outMethod !== 'rt'

/** One of the two records that end a pair in pair cricket: both batters leave, whoever of them the record names. */
export const endsPair = ({ outMethod, ballRequestFrom }: BallRecord) =>
  outMethod === 'rto' && ballRequestFrom === 'ScoringApp'

const noBallsWithByes: BallType[] = ['No Ball Bye', 'No Ball Leg Bye']

/** The runs that the batter has made. A record may hold the worth of its no-ball as a text. */
export function runsOffBat({ ballType, runs, noBallCustomRuns }: BallRecord) {
  if (ballType === 'Good Ball') return runs
  return ballType.endsWith('No Ball of Bat') ? runs - (Number(noBallCustomRuns) || 0) : 0
}

/** The runs that count against the bowler: off a no-ball with byes that no-ball alone. */
export function runsConceded({ ballType, runs }: BallRecord) {
  if (noBallsWithByes.includes(ballType)) return 1
  return goodBallsBowlerRunsArr.includes(ballType) ? runs : 0
}
