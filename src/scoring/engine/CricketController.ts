import { getActionLogWithClientId } from './actionLog'
import {
  balltypes,
  goodBallsArr,
  goodBallsBatsmanArr,
  goodBallsBowlerArr,
  goodBallsBowlerRunsArr,
  noBallsArray,
} from './ballTypes'
import { createBall } from './createBall'
import { getRunsWithWideOrNoBall } from './extraRuns'
import {
  onClickStartNextInnings,
  onPressContinueFirstInnings,
  onPressContinueSecondInnings,
} from './formats/nextInnings'
import { calculatePenalityyRuns } from './formats/pairCricket'
import { calculateTeamsDataForSuperOver, getTeamNameByPlayerId, setTeamsData } from './formats/sides'
import { calculateSuperOverBalls, checkForSuperOver, checkIsSuperOver } from './formats/superOver'
import {
  showContinueFirstInningsButton,
  showContinueSecondInningsButton,
  startSecondInningsIn2XSeries,
} from './formats/twoTurns'
import { addMaxBallToCompleteOver, endOver } from './overEnd'
import { editBowlerAndPrevBowler, editStrikerAndNonStriker } from './playerEdits'
import * as innings from './recompute/innings'
import * as match from './recompute/match'
import { sendScoreToScoreboard } from './scoreboard/link'
import type { MatchSession } from './session'
import { getStoreData } from './storeData'
import { deleteBall } from './undo'
import { getUnsavedBalls, saveBallsInSever, saveWaitingBalls } from './outbox/sendBalls'

/** What a match is asked and told: the scoring engine as its callers know it. It holds no state but the match's own. */
export class CricketController {
  constructor(private readonly session: MatchSession) {}

  private readonly of =
    <Args extends unknown[], Result>(run: (session: MatchSession, ...args: Args) => Result) =>
    (...args: Args) =>
      run(this.session, ...args)

  // How types of records count
  balltypes = balltypes
  goodBallsArr = goodBallsArr
  goodBallsBatsmanArr = goodBallsBatsmanArr
  goodBallsBowlerArr = goodBallsBowlerArr
  goodBallsBowlerRunsArr = goodBallsBowlerRunsArr
  noBallsArray = noBallsArray

  getStoreData = this.of(getStoreData)

  // Records in and out
  createBall = this.of(createBall)
  deleteBall = this.of(deleteBall)
  endOver = this.of(endOver)
  addMaxBallToCompleteOver = this.of(addMaxBallToCompleteOver)
  editStrikerAndNonStriker = this.of(editStrikerAndNonStriker)
  editBowlerAndPrevBowler = this.of(editBowlerAndPrevBowler)
  getUnsavedBalls = this.of(getUnsavedBalls)
  saveBallsInSever = this.of(saveBallsInSever)
  saveWaitingBalls = this.of(saveWaitingBalls)
  getActionLogWithClientId = this.of(getActionLogWithClientId)
  getRunsWithWideOrNoBall = this.of(getRunsWithWideOrNoBall)
  sendScoreToScoreboard = this.of(sendScoreToScoreboard)

  // The state of play
  calculateCurrentInningsData = this.of(match.calculateCurrentInningsData)
  getClientIdFromBallsData = this.of(match.getClientIdFromBallsData)
  calculateBalls = this.of(innings.calculateBalls)
  calculateOverNumber = this.of(innings.calculateOverNumber)
  calculateStrikerNonStrikerAndBowlingData = this.of(innings.calculateStrikerNonStrikerAndBowlingData)
  calculateBowlersData = this.of(innings.calculateBowlersData)
  calculateMaidenOver = this.of(innings.calculateMaidenOver)
  calculateInningsScore = innings.calculateInningsScore
  calculateInningsScoreAndStore = this.of(innings.calculateInningsScoreAndStore)
  calculateOutPlayers = innings.calculateOutPlayers
  calculateOutPlayersAndStore = this.of(innings.calculateOutPlayersAndStore)
  updateAllInningsData = this.of(innings.updateAllInningsData)
  changeStrike = this.of(innings.changeStrike)
  swapPlayers = this.of(innings.swapPlayers)
  swapEnds = this.of(innings.swapEnds)
  getSelectedBowlerData = this.of(innings.getSelectedBowlerData)
  checkBowlerMaxOvers = this.of(innings.checkBowlerMaxOvers)

  // Innings and formats
  setTeamsData = this.of(setTeamsData)
  getTeamNameByPlayerId = this.of(getTeamNameByPlayerId)
  onClickStartNextInnings = this.of(onClickStartNextInnings)
  checkForSuperOver = this.of(checkForSuperOver)
  checkIsSuperOver = this.of(checkIsSuperOver)
  calculateSuperOverBalls = this.of(calculateSuperOverBalls)
  calculateTeamsDataForSuperOver = this.of(calculateTeamsDataForSuperOver)
  calculatePenalityyRuns = this.of(calculatePenalityyRuns)
  startSecondInningsIn2XSeries = this.of(startSecondInningsIn2XSeries)
  showContinueFirstInningsButton = this.of(showContinueFirstInningsButton)
  showContinueSecondInningsButton = this.of(showContinueSecondInningsButton)
  onPressContinueFirstInnings = this.of(onPressContinueFirstInnings)
  onPressContinueSecondInnings = this.of(onPressContinueSecondInnings)
}
