import { glDispatch } from '#/core/state/gl'

import { isDismissal } from '../ballTypes'
import { worthOfExtra } from '../extraRuns'
import { batterFigures, bowlerFigures, dismissedBatters, inningsRuns, maidenOvers, oversText } from '../figures'
import { endsPair, isPairCricket } from '../formats/pairCricket'
import {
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
import { getStoreData } from '../storeData'
import type { BallRecord, BallType, InningsData, PlayerId } from '../stateTypes'

/** Makes the state of play out of the records of one innings: its position, figures, score and strike. */

interface Innings {
  data: BallRecord[]
}

export function calculateBalls({ data }: Innings) {
  calculateOverNumber({ data })
  calculateStrikerNonStrikerAndBowlingData({ data })
  calculateInningsScoreAndStore({ data })
  calculateOutPlayersAndStore({ data })
  changeStrike({ ballObject: data.at(-1) })
}

/** Lets play go on in an innings. In a super over only `data`, its own records, count. */
export function playOn(inningsNumber: number, data = getStoreData().ballsData[inningsKey(inningsNumber)]) {
  glDispatch(setCurrentInningsNumber(inningsNumber))
  glDispatch(setCurrentInningsBalls(getStoreData().ballsData[inningsKey(inningsNumber)]))
  calculateBalls({ data })
}

export function calculateOverNumber({ data }: Innings) {
  glDispatch(setCurrentRunningOverNumber(positionOf(data)))
  glDispatch(setCurrentRunningOver(runningOver(data)))
}

/** In pair cricket a dismissal costs runs, and the batter stays. */
const hasLeft = (player: PlayerId, last: BallRecord) =>
  endsPair(last) || (Boolean(last.outMethod) && last.outPerson === player && !(isPairCricket() && isDismissal(last)))

export function calculateStrikerNonStrikerAndBowlingData({ data }: Innings) {
  const last = data.at(-1)
  const { battingTeamPlayers } = getStoreData()
  const figures = (player?: PlayerId) =>
    !player || hasLeft(player, last!) ? noBatter() : batterFigures(data, player, battingTeamPlayers[player] ?? '')

  glDispatch(setStriker(figures(last?.batsman)))
  glDispatch(setNonStriker(figures(last?.runner)))
  calculateBowlersData({ data })
}

export const figuresOfBowler = (data: BallRecord[], bowler?: PlayerId) => {
  const { bowlingTeamPlayers, ballsPerOver } = getStoreData()
  return bowler ? bowlerFigures(data, bowler, bowlingTeamPlayers[bowler] ?? '', ballsPerOver) : noBowler()
}

/** The bowler of the last record, and the one who ended the over before it. */
export function calculateBowlersData({ data }: Innings) {
  const last = data.at(-1)
  const endOfLastOver = data.findLast(({ over }) => last && over === last.over - 1)
  glDispatch(setBowler(figuresOfBowler(data, last?.bowler)))
  glDispatch(setPrevBowler(figuresOfBowler(data, endOfLastOver?.bowler)))
}

export const getSelectedBowlerData = ({ id }: { id: PlayerId }) =>
  figuresOfBowler(getStoreData().currentInningsBalls, id)

export const calculateMaidenOver = ({ overs }: { overs: BallRecord[] }) =>
  maidenOvers(overs, getStoreData().ballsPerOver)

export const calculateInningsScore = ({ data }: Innings) => inningsRuns(data)

export const calculateInningsScoreAndStore = ({ data }: Innings) =>
  glDispatch(setCurrentInningsScore(inningsRuns(data)))

export const calculateOutPlayers = ({ data }: Innings) => dismissedBatters(data)

export const calculateOutPlayersAndStore = ({ data }: Innings) => glDispatch(setOutPlayersList(dismissedBatters(data)))

export function swapPlayers() {
  const { striker, nonStriker } = getStoreData()
  glDispatch(setStriker(nonStriker))
  glDispatch(setNonStriker(striker))
}

/** Nobody runs for a penalty. */
const unrun: BallType[] = ['Add Penalties', 'Remove Penalties']

/** The batters change places when they ran an odd number. */
export function changeStrike({ ballObject }: { ballObject?: BallRecord }) {
  if (!ballObject?.ballType || unrun.includes(ballObject.ballType)) return
  const runs = ballObject.runs - worthOfExtra(ballObject.ballType)
  if (runs > 0 && runs % 2 === 1) swapPlayers()
}

/** The bowler has bowled a fifth of the match's overs, which is all that one may. */
export function checkBowlerMaxOvers({ bowlerId }: { bowlerId: PlayerId }) {
  const { currentInningsBalls, ballsPerOver, matchData } = getStoreData()
  const { balls } = bowlerFigures(currentInningsBalls, bowlerId, '', ballsPerOver)
  return Math.ceil(matchData.overs / 5) <= Math.floor(balls / ballsPerOver)
}

// Totals

export const totalsOf = (data: BallRecord[]): InningsData => ({
  overs: oversText(positionOf(data), getStoreData().ballsPerOver),
  score: inningsRuns(data),
  wickets: dismissedBatters(data).length,
})

/** Writes the totals of the current innings as the state of play has them. */
export function updateAllInningsData() {
  const { inningsNumber, currentOverNumber, ballsPerOver, currentInningScore, outPlayersList, matchInningsData } =
    getStoreData()
  const key = inningsDataKeys[inningsNumber - 1]
  if (!key) return
  const totals = {
    overs: oversText(currentOverNumber, ballsPerOver),
    score: currentInningScore,
    wickets: outPlayersList.length,
  }
  glDispatch(setAllInningsData({ ...matchInningsData, [key]: totals }))
}
