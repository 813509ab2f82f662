import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getIsConnected } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { SELECT_BATTER, SELECT_BOWLER } from '#/core/strings'
import { t } from '#/i18n'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  batterAnnouncement,
  bowlerAnnouncement,
  checkIsGoodBallsPresent,
  getPlayerStatsThunk,
  isOverComplete,
  noBatter,
  overInPlay,
  setIsBowlerRetired,
  setNonStriker,
  setShowBowlerRunup,
  setStateAfterBowlerSelection,
  setStriker,
  waitForAnswer,
  type BallEntry,
  type MatchSession,
  type PlayerId,
} from '#/scoring/engine'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

import { getPlayerRole, type PlayerRole } from '../playerRoles'

/**
 * What the choice of a player means for the match. Each choice ends in one comment record: it announces the player and
 * tells, also after a restart, who bats at which end and who bowls which over.
 */

export interface PlayerQuestion {
  title: string
  text: string
  no: string
}
/** Asks the scorer; true for "Yes". */
export type Ask = (question: PlayerQuestion) => Promise<boolean>

const isOnStrike = (name: string): PlayerQuestion => ({
  title: t('ON_STRIKE_BATTER'),
  text: `Is ${name} on Strike?`,
  no: t('NO'),
})
const mayBowlOn = (): PlayerQuestion => ({
  title: t('BOWLER_OVERS'),
  text: t('BOWLER_BOWLED_MAX_OVERS'),
  no: t('CANCEL'),
})

const announce = (session: MatchSession, entry: Partial<BallEntry>) =>
  session.engine.createBall({
    ballType: 'Auto Comment Ball',
    ballRequestFrom: 'PlayerDetailsApp',
    isSelectPlayer: true,
    ...entry,
  })

export async function bringInPlayer(session: MatchSession, role: PlayerRole, player: SelectOption, ask: Ask) {
  if (session.actions.actionsData.enableCaptureBallRunup) session.dispatch(setShowBowlerRunup(true))
  addActionsBeforeBallSave(session, ACTION_LOGS.SELECT_PLAYER_SAVE(getPlayerRole(role)))
  await (role === SELECT_BOWLER ? bringInBowler(session, player, ask) : bringInBatter(session, role, player, ask))
  triggerForceUpdateForCreateBall()
}

// The bowler

async function bringInBowler(session: MatchSession, { id, value }: SelectOption, ask: Ask) {
  const engine = session.engine
  const bowlerId = Number(id)
  if (hasHadHisOvers(session, bowlerId) && !(await ask(mayBowlOn()))) return

  const place = placeOfNextBowler(session)
  const { continueScoring: match, actions } = session
  const changeEnds = !match.isBowlerRetired && checkIsGoodBallsPresent({ data: match.currentRunningOver })
  session.dispatch(
    setStateAfterBowlerSelection({
      bowler: engine.getSelectedBowlerData({ id: bowlerId }),
      isBolwerMaxOvers: false,
      strikeChangeCondition: changeEnds,
    }),
  )
  triggerForceUpdateForCreateBall()

  const isAsked = changeEnds && actions.actionsData.enableOnStrikePopup
  if (isAsked && !(await ask(isOnStrike(session.continueScoring.striker.name)))) engine.swapPlayers()
  await announce(session, { ...place, bowler: bowlerId, comment: bowlerAnnouncement(value) })
}

function hasHadHisOvers(session: MatchSession, bowlerId: PlayerId) {
  const { liveMatchDetails, isSuperOverClicked } = session.continueScoring
  const isLimited = liveMatchDetails.seriesType !== 'Test' && !isSuperOverClicked
  return isLimited && session.engine.checkBowlerMaxOvers({ bowlerId })
}

/** The next over, or the rest of one that its bowler has left. */
function placeOfNextBowler(session: MatchSession) {
  const match = session.continueScoring
  const over = overInPlay(match)
  if (match.isSuperOverClicked) return { over, ball: 1 }
  if (!match.currentInningsBalls.some(({ bowler }) => bowler)) return { over: 0, ball: 0 }

  const isGoingOn = !isOverComplete(session)
  session.dispatch(setIsBowlerRetired(isGoingOn))
  return isGoingOn
    ? { over, ball: match.currentRunningOverNumber.completedBallsInCurrentOver }
    : { over: over + 1, ball: 0 }
}

// The batters

async function bringInBatter(session: MatchSession, role: PlayerRole, { id, value }: SelectOption, ask: Ask) {
  const { continueScoring, actions } = session
  const { striker, nonStriker, allInningsData, currentRunningOver, battingTeamPlayers } = continueScoring
  const isStriker = role === SELECT_BATTER
  const isAsked =
    actions.actionsData.enableOnStrikePopup &&
    Number(allInningsData.firstInningsData.overs) > 0 &&
    currentRunningOver.length > 0
  const takesFreePlace = !isAsked || (await ask(isOnStrike(isStriker ? value : striker.name)))

  const newcomer = { ...noBatter(), id: Number(id), name: battingTeamPlayers[id] ?? value }
  const partner = isStriker ? nonStriker : striker
  const [onStrike, atOtherEnd] = isStriker === takesFreePlace ? [newcomer, partner] : [partner, newcomer]
  session.dispatch(setStriker(onStrike))
  session.dispatch(setNonStriker(atOtherEnd))
  triggerForceUpdateForCreateBall()

  const career = await careerOf(session, newcomer.id)
  // A scorer who has left the match and come back is asked again who bats.
  const now = session.continueScoring
  if (![now.striker.id, now.nonStriker.id].includes(newcomer.id)) return
  const hasBegun = checkIsGoodBallsPresent({ data: now.currentInningsBalls })
  await announce(session, { ball: hasBegun ? 1 : 0, comment: batterAnnouncement(value, career) })
}

/** The figures that go with the announcement. It is as good without them, so play doesn't wait long. */
export async function careerOf(session: MatchSession, playerId: PlayerId) {
  if (!getIsConnected(getState())) return undefined
  const { seriesType } = session.continueScoring.liveMatchDetails
  const reply = await waitForAnswer(session, session.dispatch(getPlayerStatsThunk({ playerId, seriesType })), 2000)
  return reply?.data
}
