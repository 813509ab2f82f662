import { getActionLogWithClientId } from './actionLog'
import {
  balltypes,
  goodBallsArr,
  goodBallsBatsmanArr,
  goodBallsBowlerArr,
  goodBallsBowlerMaidensArr,
  goodBallsBowlerRunsArr,
  noBallsArray,
} from './ballTypes'
import { createBall } from './createBall'
import { getRunsWithWideOrNoBall } from './extraRuns'
import { onClickStartNextInnings } from './formats/nextInnings'
import { calculatePenalityyRuns } from './formats/pairCricket'
import { calculateTeamsDataForSuperOver, getTeamNameByPlayerId, setTeamsData } from './formats/sides'
import { calculateSuperOverBalls, checkForSuperOver, checkIsSuperOver } from './formats/superOver'
import {
  onPressContinueFirstInnings,
  onPressContinueSecondInnings,
  showContinueFirstInningsButton,
  showContinueSecondInningsButton,
  startSecondInningsIn2XSeries,
} from './formats/twoTurns'
import { addMaxBallToCompleteOver, endOver } from './overEnd'
import { editBowlerAndPrevBowler, editStrikerAndNonStriker } from './playerEdits'
import * as innings from './recompute/innings'
import * as match from './recompute/match'
import { sendScoreToScoreboard } from './scoreboard/link'
import { getStoreData } from './storeData'
import { deleteBall } from './undo'
import { getUnsavedBalls, saveBallsInSever } from './outbox/sendBalls'

/** The scoring engine as its callers know it. It holds no state, so anybody may make one at any time. */
export class CricketController {
  // How types of records count
  balltypes = balltypes
  goodBallsArr = goodBallsArr
  goodBallsBatsmanArr = goodBallsBatsmanArr
  goodBallsBowlerArr = goodBallsBowlerArr
  goodBallsBowlerRunsArr = goodBallsBowlerRunsArr
  goodBallsBowlerMaidensArr = goodBallsBowlerMaidensArr
  noBallsArray = noBallsArray

  getStoreData = getStoreData

  // Records in and out
  createBall = createBall
  deleteBall = deleteBall
  endOver = endOver
  addMaxBallToCompleteOver = addMaxBallToCompleteOver
  editStrikerAndNonStriker = editStrikerAndNonStriker
  editBowlerAndPrevBowler = editBowlerAndPrevBowler
  getUnsavedBalls = getUnsavedBalls
  saveBallsInSever = saveBallsInSever
  getActionLogWithClientId = getActionLogWithClientId
  getRunsWithWideOrNoBall = getRunsWithWideOrNoBall
  sendScoreToScoreboard = sendScoreToScoreboard

  // The state of play
  calculateCurrentInningsData = match.calculateCurrentInningsData
  getClientIdFromBallsData = match.getClientIdFromBallsData
  calculateBalls = innings.calculateBalls
  calculateOverNumber = innings.calculateOverNumber
  calculateStrikerNonStrikerAndBowlingData = innings.calculateStrikerNonStrikerAndBowlingData
  calculateBowlersData = innings.calculateBowlersData
  calculateMaidenOver = innings.calculateMaidenOver
  calculateInningsScore = innings.calculateInningsScore
  calculateInningsScoreAndStore = innings.calculateInningsScoreAndStore
  calculateOutPlayers = innings.calculateOutPlayers
  calculateOutPlayersAndStore = innings.calculateOutPlayersAndStore
  updateAllInningsData = innings.updateAllInningsData
  changeStrike = innings.changeStrike
  swapPlayers = innings.swapPlayers
  getSelectedBowlerData = innings.getSelectedBowlerData
  checkBowlerMaxOvers = innings.checkBowlerMaxOvers

  // Innings and formats
  setTeamsData = setTeamsData
  getTeamNameByPlayerId = getTeamNameByPlayerId
  onClickStartNextInnings = onClickStartNextInnings
  checkForSuperOver = checkForSuperOver
  checkIsSuperOver = checkIsSuperOver
  calculateSuperOverBalls = calculateSuperOverBalls
  calculateTeamsDataForSuperOver = calculateTeamsDataForSuperOver
  calculatePenalityyRuns = calculatePenalityyRuns
  startSecondInningsIn2XSeries = startSecondInningsIn2XSeries
  showContinueFirstInningsButton = showContinueFirstInningsButton
  showContinueSecondInningsButton = showContinueSecondInningsButton
  onPressContinueFirstInnings = onPressContinueFirstInnings
  onPressContinueSecondInnings = onPressContinueSecondInnings
}
