import { safeToNumber } from '#/core/format'
import { otherMeta } from '#/core/state/appSlices'

import { ballsOfOver } from './arithmetic/overs'
import { runsForNoBall } from './options'
import type { MatchSession } from './session'

/** What the engine works on, as it stands now. Every step reads it again and sees what the steps before it wrote. */
export function getStoreData(session: MatchSession) {
  const { continueScoring: match, actions } = session
  return {
    matchData: match.liveMatchDetails,
    ballsData: match.ballsData,
    ballsPerOver: ballsOfOver(match),
    inningsNumber: match.currentInningsNumber,
    currentInningsBalls: match.currentInningsBalls,
    currentInningScore: match.currentInningsScore,
    currentRunningOver: match.currentRunningOver,
    currentOverNumber: match.currentRunningOverNumber,
    matchInningsData: match.allInningsData,
    striker: match.striker,
    nonStriker: match.nonStriker,
    bowler: match.bowler,
    prevBowler: match.prevBowler,
    battingTeamPlayers: match.battingTeamPlayers,
    bowlingTeamPlayers: match.bowlingTeamPlayers,
    outPlayersList: match.outPlayersList,
    isSuperOverClicked: match.isSuperOverClicked,
    isContinueFirstInnings: match.isContinueFirstInnings,
    isContinueSecondInnings: match.isContinueSecondInnings,
    isBowlerRetired: match.isBowlerRetired,
    actionsBeforeBall: match.actionsBeforeBall,

    actionsData: actions.actionsData,
    noballRuns: runsForNoBall(session),
    maxBallsPerOver: safeToNumber(actions.actionsData.maxBallsPerOver) || undefined,
    showBowlerRunup: actions.showBowlerRunup,
    isSecondInningsClicked: actions.isSecondInningsClicked,
    isThirdInningsClicked: actions.isThirdInningsClicked,
    isFourthInningsClicked: actions.isFourthInningsClicked,

    isConnected: otherMeta.isConnected,
  }
}
