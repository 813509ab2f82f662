import { endsPair, isDismissal, isRunupMark } from '../ballTypes'
import { worthOfExtra } from '../extraRuns'
import { batterFigures, bowlerFigures, dismissedBatters, inningsRuns, maidenOvers, oversText } from '../figures'
import { isPairCricket } from '../formats/pairCricket'
import {
  ballsInPlay,
  nameOf,
  noBatter,
  noBowler,
  setAllInningsData,
  setBowler,
  setCurrentInningsBalls,
  setCurrentInningsNumber,
  setCurrentInningsScore,
  setCurrentRunningOver,
  setCurrentRunningOverNumber,
  setNonStriker,
  setOutPlayersList,
  setPrevBowler,
  setStriker,
} from '../liveScoringState'
import { positionOf, runningOver } from '../runningOver'
import { inningsDataKeys, inningsKey } from '../scorebook'
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { BallRecord, BallType, Decisions, InningsData, PlayerId } from '../stateTypes'

/** Makes the state of play out of the records of one innings: its position, figures, score and strike. */

interface Innings {
  data: BallRecord[]
}

export function calculateBalls(session: MatchSession, { data }: Innings) {
  calculateOverNumber(session, { data })
  calculateStrikerNonStrikerAndBowlingData(session, { data })
  calculateInningsScoreAndStore(session, { data })
  calculateOutPlayersAndStore(session, { data })
  changeStrike(session, { ballObject: data.at(-1) })
}

/** Lets play go on in an innings. In a super over only `data`, its own records, count; `over` is its number. */
export function playOn(
  session: MatchSession,
  inningsNumber: number,
  data = getStoreData(session).ballsData[inningsKey(inningsNumber)],
  over = 0,
) {
  session.dispatch(setCurrentInningsNumber(inningsNumber))
  session.dispatch(setCurrentInningsBalls(getStoreData(session).ballsData[inningsKey(inningsNumber)]))
  calculateBalls(session, { data })
  const beginning = { completeOvers: over, completedBallsInCurrentOver: 0 }
  if (!data.length) session.dispatch(setCurrentRunningOverNumber(beginning))
}

export function calculateOverNumber(session: MatchSession, { data }: Innings) {
  session.dispatch(setCurrentRunningOverNumber(positionOf(data)))
  session.dispatch(setCurrentRunningOver(runningOver(data)))
}

/** In pair cricket a dismissal costs runs, and the batter stays. */
const hasLeft = (session: MatchSession, player: PlayerId, last: BallRecord) =>
  endsPair(last) ||
  (Boolean(last.outMethod) && last.outPerson === player && !(isPairCricket(session) && isDismissal(last)))

export function calculateStrikerNonStrikerAndBowlingData(session: MatchSession, { data }: Innings) {
  const last = data.at(-1)
  const figures = (player?: PlayerId) =>
    !player || hasLeft(session, player, last!)
      ? noBatter()
      : batterFigures(data, player, nameOf(session.continueScoring, player))

  session.dispatch(setStriker(figures(last?.batsman)))
  session.dispatch(setNonStriker(figures(last?.runner)))
  calculateBowlersData(session, { data })
}

const figuresOfBowler = (session: MatchSession, data: BallRecord[], bowler?: PlayerId) => {
  const { ballsPerOver } = getStoreData(session)
  return bowler ? bowlerFigures(data, bowler, nameOf(session.continueScoring, bowler), ballsPerOver) : noBowler()
}

/** The bowler of the last record, unless he has left, and the one who ended the over before it. */
export function calculateBowlersData(session: MatchSession, { data }: Innings) {
  const last = data.at(-1)
  const endOfLastOver = data.findLast(({ over }) => last && over === last.over - 1)
  // The end of a run-up names the bowler who has made way for another one.
  const bowler = getStoreData(session).isBowlerRetired ? undefined : data.findLast((ball) => !isRunupMark(ball))?.bowler
  session.dispatch(setBowler(figuresOfBowler(session, data, bowler)))
  session.dispatch(setPrevBowler(figuresOfBowler(session, data, endOfLastOver?.bowler)))
}

export const getSelectedBowlerData = (session: MatchSession, { id }: { id: PlayerId }) =>
  figuresOfBowler(session, getStoreData(session).currentInningsBalls, id)

export const calculateMaidenOver = (session: MatchSession, { overs }: { overs: BallRecord[] }) =>
  maidenOvers(overs, getStoreData(session).ballsPerOver)

export const calculateInningsScore = ({ data }: Innings) => inningsRuns(data)

export const calculateInningsScoreAndStore = (session: MatchSession, { data }: Innings) =>
  session.dispatch(setCurrentInningsScore(inningsRuns(data)))

export const calculateOutPlayers = ({ data }: Innings) => dismissedBatters(data)

export const calculateOutPlayersAndStore = (session: MatchSession, { data }: Innings) =>
  session.dispatch(setOutPlayersList(dismissedBatters(data)))

export function swapPlayers(session: MatchSession) {
  const { striker, nonStriker } = getStoreData(session)
  session.dispatch(setStriker(nonStriker))
  session.dispatch(setNonStriker(striker))
}

/** Nobody runs for a penalty. */
const unrun: BallType[] = ['Add Penalties', 'Remove Penalties']

/** The batters change places when they run an odd number. */
function haveCrossed(session: MatchSession, { ballType, runs }: BallRecord) {
  const run = unrun.includes(ballType) ? 0 : runs - worthOfExtra(session, ballType)
  return run > 0 && run % 2 === 1
}

/** After a record the batters are where they ran, unless the scorer has settled that they are elsewhere. */
const areCrossed = (session: MatchSession, last: BallRecord) => {
  const { ends } = session.journal.decided
  return ends?.after === last.clientId ? ends.areCrossed : haveCrossed(session, last)
}

export function changeStrike(session: MatchSession, { ballObject }: { ballObject?: BallRecord }) {
  if (ballObject?.ballType && areCrossed(session, ballObject)) swapPlayers(session)
}

const settledEnds = (session: MatchSession, isSwapped: boolean) => (decided: Decisions) => {
  const last = ballsInPlay(session.continueScoring).at(-1)
  if (!last) return decided
  return { ...decided, ends: { after: last.clientId, areCrossed: areCrossed(session, last) !== isSwapped } }
}

/** The scorer sends the batters to the other ends. That holds until the next record. */
export const swapEnds = (session: MatchSession) => session.journal.decide(settledEnds(session, true))

/** Leaves the batters where they are, whatever the runs of the last ball are worth from now on. */
export const keepEnds = (session: MatchSession) => session.journal.settle(settledEnds(session, false))

/** The bowler has bowled a fifth of the match's overs, which is all that one may. */
export function checkBowlerMaxOvers(session: MatchSession, { bowlerId }: { bowlerId: PlayerId }) {
  const { currentInningsBalls, ballsPerOver, matchData } = getStoreData(session)
  const { balls } = bowlerFigures(currentInningsBalls, bowlerId, '', ballsPerOver)
  return Math.ceil(matchData.overs / 5) <= Math.floor(balls / ballsPerOver)
}

// Totals

export const totalsOf = (session: MatchSession, data: BallRecord[]): InningsData => ({
  overs: oversText(positionOf(data), getStoreData(session).ballsPerOver),
  score: inningsRuns(data),
  wickets: dismissedBatters(data).length,
})

/** Writes the totals of the current innings as the state of play has them. */
export function updateAllInningsData(session: MatchSession) {
  const { inningsNumber, currentOverNumber, ballsPerOver, currentInningScore, outPlayersList, matchInningsData } =
    getStoreData(session)
  const key = inningsDataKeys[inningsNumber - 1]
  if (!key) return
  const totals = {
    overs: oversText(currentOverNumber, ballsPerOver),
    score: currentInningScore,
    wickets: outPlayersList.length,
  }
  session.dispatch(setAllInningsData({ ...matchInningsData, [key]: totals }))
}
