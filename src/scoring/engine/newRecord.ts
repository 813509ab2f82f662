import { safeToNumber } from '#/core/format'

import { getActionLogWithClientId } from './actionLog'
import { checkIsAllOut } from './arithmetic/players'
import { isDismissal } from './ballTypes'
import { newClientId } from './clientId'
import type { MatchSession } from './session'
import { getStoreData } from './storeData'
import type { BallRecord } from './stateTypes'

type Fields = Partial<Omit<BallRecord, 'ballId' | 'isSaved' | 'isAllOut' | 'seriesType'>> &
  Pick<BallRecord, 'ballType' | 'over' | 'ball'>

/** A record as the service wants it. What isn't given is empty; the players and the innings are those of the moment. */
export function newRecord(session: MatchSession, fields: Fields): BallRecord {
  const match = getStoreData(session)
  const {
    clientId = newClientId(session.matchId),
    outMethod = '',
    actionsBeforeBall = getActionLogWithClientId(session, clientId),
  } = fields
  const dismissed = match.outPlayersList.length + (isDismissal({ outMethod }) ? 1 : 0)
  return withoutMissingFields({
    ball: fields.ball,
    ballId: 0,
    ballInstance: fields.ballInstance,
    ballRequestFrom: fields.ballRequestFrom ?? 'fromCreateBall',
    ballType: fields.ballType,
    batsman: fields.batsman ?? match.striker.id ?? 0,
    bowler: fields.bowler ?? match.bowler.id ?? 0,
    clientId,
    comment: fields.comment ?? '',
    inningsNumber: fields.inningsNumber ?? match.inningsNumber,
    isFour: fields.isFour ?? false,
    isSix: fields.isSix ?? false,
    isSaved: false,
    isAllOut: checkIsAllOut({ outPlayersLength: dismissed, battingTeamPlayers: match.battingTeamPlayers }),
    noBallCustomRuns: match.noballRuns,
    outMethod,
    outPerson: fields.outPerson ?? 0,
    over: fields.over,
    runner: fields.runner ?? match.nonStriker.id ?? 0,
    runs: safeToNumber(fields.runs),
    seriesType: match.matchData.seriesType,
    wicketTaker1: fields.wicketTaker1 ?? 0,
    wicketTaker2: fields.wicketTaker2 ?? 0,
    actionsBeforeBall,
    reviewClientId: fields.reviewClientId,
    isNewBall: fields.isNewBall,
    isSuperOver: 'isSuperOver' in fields ? fields.isSuperOver : match.isSuperOverClicked ? 1 : 0,
    direction: fields.direction,
    pitchMap: fields.pitchMap,
    substituteName: fields.substituteName,
  })
}

/** A field that doesn't apply is left out, here as in what is sent and stored. */
const withoutMissingFields = (ball: BallRecord) =>
  Object.fromEntries(Object.entries(ball).filter(([, value]) => value !== undefined)) as unknown as BallRecord
