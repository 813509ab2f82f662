import { safeToNumber } from '#/core/format'

import { isSuperOverBall } from '../ballTypes'
import {
  setBattingTeamName,
  setBattingTeamPlayers,
  setBowlingTeamName,
  setBowlingTeamPlayers,
  setPlayersBattingOrder,
} from '../liveScoringState'
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { BallRecord, LiveMatchDetails, PlayerId, PlayerNames } from '../stateTypes'

/** Which side bats. Team one is the side that bats first. */

const isInTeam = (players: PlayerNames | undefined, player?: PlayerId) =>
  Boolean(players && Object.hasOwn(players, String(player)))

/** Lets team one bat, or with any other number team two. Without one nobody knows yet who does. */
export function setTeamsData(session: MatchSession, team?: number) {
  const { matchData } = getStoreData(session)
  const one = { players: matchData.players1, name: matchData.teamOneName, order: matchData.players1BattingOrder }
  const two = { players: matchData.players2, name: matchData.teamTwoName, order: matchData.players2BattingOrder }
  const nobody = { players: {}, name: '', order: [] }
  const [batting, bowling] = team === 1 ? [one, two] : team ? [two, one] : [nobody, nobody]
  session.dispatch(setBattingTeamPlayers(batting.players ?? {}))
  session.dispatch(setBattingTeamName(batting.name))
  session.dispatch(setPlayersBattingOrder(batting.order))
  session.dispatch(setBowlingTeamPlayers(bowling.players ?? {}))
  session.dispatch(setBowlingTeamName(bowling.name))
}

/** The team that bats in an innings. After a follow-on the sides of innings 3 and 4 change places. */
export function battingTeam(inningsNumber: number, { isFollowon }: LiveMatchDetails) {
  if (inningsNumber < 3) return inningsNumber
  const followsOn = safeToNumber(isFollowon) === 1
  return (inningsNumber === 3) === followsOn ? 2 : 1
}

/** The side of a super over's innings is the one whose player bats in its last record. A note alone names nobody. */
export function calculateTeamsDataForSuperOver(session: MatchSession, { data }: { data: BallRecord[] }) {
  const last = data.findLast(({ batsman, runner }) => batsman || runner)
  if (last)
    setTeamsData(session, isInTeam(getStoreData(session).matchData.players1, last.batsman || last.runner) ? 1 : 2)
}

/** The side that has bowled the super over's first innings. */
export function teamToAnswerInSuperOver(session: MatchSession) {
  const { ballsData, matchData } = getStoreData(session)
  return isInTeam(matchData.players1, ballsData.inning1Balls.findLast(isSuperOverBall)?.bowler) ? 1 : 2
}

export function getTeamNameByPlayerId(session: MatchSession, player: PlayerId) {
  const { players1, players2, teamOneName, teamTwoName } = getStoreData(session).matchData
  if (isInTeam(players1, player)) return teamOneName
  return isInTeam(players2, player) ? teamTwoName : null
}
