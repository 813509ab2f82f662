/*
 * Bowls whole matches out of pseudo-random numbers and writes the balls into `match.balls`.
 * `playMatch` seeds one source of luck with the match id and passes it, with a stream of drawn
 * deliveries, to `playInnings` for one innings after another; the totals that come back set the
 * target of the last. All draws advance the same state, so adding, dropping or moving one changes
 * those after it. Ball ids come from the store's counter.
 */
import { getWicketTypes } from '#/core/cricketTables'
import type { BallRecord, BallType, PlayerId } from '#/scoring/engine/stateTypes'
import { directionText } from '#/screens/scoring/capture/field'
import { pitchMapText, tapPitch } from '#/screens/scoring/capture/pitch'
import { striker } from '#/ui/field/field'

import { ballsPerOver } from './figures'
import type { LiveMatch } from './liveMatches'
import { store } from './store'

/** Plays matches of the sample data, ball by ball. */

/** Numbers from 0 to 1 that look like chance, and are the same for the same match. */
export function luckOf(matchId: number) {
  let state = matchId
  return () => {
    // `Math.imul` keeps the low 32 bits exactly and `>>> 0` makes them unsigned, so the quotient
    // stays below 1, as `oneOf` needs to stay within its list.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return state / 2 ** 32
  }
}
type Luck = ReturnType<typeof luckOf>

const oneOf = <Item>(items: Item[], luck: Luck) => items[Math.floor(luck() * items.length)]!

interface Delivery {
  runs: number
  ballType?: BallType
  outMethod?: string
}
const times = (count: number, delivery: Delivery): Delivery[] => Array<Delivery>(count).fill(delivery)

/** What becomes of a hundred balls. */
const chances = [
  ...times(35, { runs: 0 }),
  ...times(33, { runs: 1 }),
  ...times(8, { runs: 2 }),
  ...times(1, { runs: 3 }),
  ...times(10, { runs: 4 }),
  ...times(3, { runs: 6 }),
  ...times(2, { runs: 1, ballType: 'Wide' }),
  ...times(1, { runs: 1, ballType: 'No Ball' }),
  ...times(1, { runs: 1, ballType: 'Bye' }),
  ...times(1, { runs: 1, ballType: 'Leg Bye' }),
  ...['b', 'ct', 'ctw', 'lbw', 'ro'].map((outMethod) => ({ runs: 0, outMethod })),
]
/**
 * Endless, so the reader has to stop. Leaving a `for...of` loop closes a generator, hence a new
 * one for each innings, on the same luck.
 */
function* deliveries(luck: Luck) {
  while (true) yield oneOf(chances, luck)
}

const pitchMaps = Array.from({ length: 40 }, (_, i) => {
  const pitched = { x: 90 + ((i * 37) % 120), y: 215 + ((i * 53) % 240) }
  return pitchMapText(tapPitch(tapPitch({}, pitched), { x: 80 + ((i * 29) % 140), y: 100 + ((i * 31) % 100) }))
})

/** Where a shot went: the more runs, the further. */
function shot(runs: number, luck: Luck) {
  // One run gives a length from 250 + 170 = 420 up to 570; for four the sum starts at 930 and is
  // cut off at 980.
  const [angle, length] = [luck() * 2 * Math.PI, Math.min(980, 250 + runs * 170 + luck() * 150)]
  return directionText({ x: striker.x + length * Math.sin(angle), y: striker.y + length * Math.cos(angle) })
}

/** What a scorer writes about the boundaries. */
const shouts: Partial<Record<number, string>> = {
  4: 'Races away to the fence.',
  6: '<b>SIX!</b> All the way over the rope.',
}

interface Innings {
  number: number
  batting: PlayerId[]
  bowlers: PlayerId[]
  keeper: PlayerId
  ballsPerOver?: number
  /** After so many legal balls it ends. */
  balls?: number
  target?: number
}

/** Plays an innings until its balls, its batters or the deliveries run out, or the target is reached. */
export function playInnings(match: LiveMatch, innings: Innings, course: Iterable<Delivery>, luck: Luck) {
  const { number, batting, bowlers, keeper, ballsPerOver = 6, balls = Infinity, target = Infinity } = innings
  const { matchId, seriesType, matchDate } = match.facts
  // At two o'clock; but no match has balls that are yet to be bowled.
  const started = Math.min(Date.parse(`${matchDate} UTC`) + 14 * 3_600_000, Date.now() - 20 * 60_000)
  let [batsman = 0, runner = 0, ...waiting] = batting
  const changeEnds = () => ([batsman, runner] = [runner, batsman])
  let [legalBalls, total, ballInstance] = [0, 0, 1]

  for (const { runs, ballType = 'Good Ball', outMethod = '' } of course) {
    const over = Math.floor(legalBalls / ballsPerOver)
    const bowler = bowlers[over % bowlers.length]!
    const fielder = outMethod === 'ctw' ? keeper : oneOf(bowlers, luck)
    // The id ends in a time in milliseconds, 40 seconds later for each ball that the match already
    // holds, those of earlier innings included. `timeSinceLastUpdate` in the lists reads the last
    // 13 digits.
    const clientId = `${matchId}${started + match.balls.size * 40_000}`
    // Of eleven batters two are in and nine wait, so the tenth wicket finds nobody left.
    const isAllOut = !!outMethod && !waiting.length
    match.balls.set(clientId, {
      ball: (legalBalls % ballsPerOver) + 1,
      ballId: store.nextBallId++,
      ballInstance,
      ballRequestFrom: 'fromCreateBall',
      ballType,
      batsman,
      bowler,
      clientId,
      comment: outMethod ? `<b>OUT!</b> ${getWicketTypes(outMethod)}.` : (shouts[runs] ?? ''),
      inningsNumber: number,
      isFour: ballType === 'Good Ball' && runs === 4,
      isSix: ballType === 'Good Ball' && runs === 6,
      isSaved: true,
      isAllOut,
      noBallCustomRuns: 1,
      outMethod,
      outPerson: outMethod ? batsman : 0,
      over,
      runner,
      runs,
      seriesType,
      wicketTaker1: !outMethod ? 0 : outMethod === 'ro' ? fielder : bowler,
      wicketTaker2: outMethod.startsWith('ct') ? fielder : 0,
      actionsBeforeBall: [],
      isSuperOver: 0,
      ...(ballType === 'Good Ball' && { pitchMap: oneOf(pitchMaps, luck), direction: shot(runs, luck) }),
    } satisfies BallRecord)

    total += runs
    if (isAllOut || total >= target) break
    if (outMethod) [batsman = 0, ...waiting] = waiting
    const isLegal = ballType !== 'Wide' && ballType !== 'No Ball'
    // A wide or no-ball leaves the count of legal balls alone: after a wide at ball 3, the next
    // delivery is ball 3 again, as instance 2.
    ballInstance = isLegal ? 1 : ballInstance + 1
    if (isLegal && runs % 2) changeEnds()
    if (!isLegal) continue
    legalBalls += 1
    if (legalBalls >= balls) break
    // After a single off the last ball of an over the ends change twice, so the same batter faces
    // again.
    if (legalBalls % ballsPerOver === 0) changeEnds()
  }
  return total
}

/** Plays a match from the first ball to the last. */
export function playMatch(match: LiveMatch) {
  const { seriesType, overs, matchId } = match.facts
  const luck = luckOf(matchId)
  const perOver = ballsPerOver(match.facts)
  const totals = [0, 0]
  const last = seriesType === 'Test' ? 4 : 2
  for (let number = 1; number <= last; number++) {
    const row = (number - 1) % 2
    const [batting, bowling] = row ? match.sides.toReversed() : match.sides
    // In a Test, 200 and 180 against 150 leave 380 - 150 + 1 = 231 to get in innings 4.
    const target = number === last ? totals[0]! - totals[1]! + 1 : undefined
    // After 150 and 100 against 300 the target would be -49: the second side is ahead already and
    // need not bat again.
    if (target !== undefined && target <= 0) break
    totals[row]! += playInnings(
      match,
      {
        number,
        batting: batting!.players,
        bowlers: bowling!.players.filter((id) => id !== bowling!.wicketKeeper).slice(-5),
        keeper: bowling!.wicketKeeper,
        ballsPerOver: perOver,
        balls: overs * perOver,
        target,
      },
      deliveries(luck),
      luck,
    )
  }
}
