import { threadSleep } from '#/core/format'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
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
  CricketController,
  getPlayerStatsThunk,
  isOverComplete,
  isPickedMatch,
  noBatter,
  overInPlay,
  setIsBowlerRetired,
  setNonStriker,
  setShowBowlerRunup,
  setStateAfterBowlerSelection,
  setStriker,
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

const announce = (entry: Partial<Parameters<CricketController['createBall']>[0]>) =>
  new CricketController().createBall({
    ballType: 'Auto Comment Ball',
    ballRequestFrom: 'PlayerDetailsApp',
    isSelectPlayer: true,
    ...entry,
  })

export async function bringInPlayer(role: PlayerRole, player: SelectOption, ask: Ask) {
  if (getGlState().actions.actionsData.enableCaptureBallRunup) glDispatch(setShowBowlerRunup(true))
  addActionsBeforeBallSave(ACTION_LOGS.SELECT_PLAYER_SAVE(getPlayerRole(role)))
  await (role === SELECT_BOWLER ? bringInBowler(player, ask) : bringInBatter(role, player, ask))
  triggerForceUpdateForCreateBall()
}

// The bowler

async function bringInBowler({ id, value }: SelectOption, ask: Ask) {
  const engine = new CricketController()
  const bowlerId = Number(id)
  if (hasHadHisOvers(bowlerId) && !(await ask(mayBowlOn()))) return

  const place = placeOfNextBowler()
  const { continueScoring: match, actions } = getGlState()
  const changeEnds = !match.isBowlerRetired && checkIsGoodBallsPresent({ data: match.currentRunningOver })
  glDispatch(
    setStateAfterBowlerSelection({
      bowler: engine.getSelectedBowlerData({ id: bowlerId }),
      isBolwerMaxOvers: false,
      strikeChangeCondition: changeEnds,
    }),
  )
  triggerForceUpdateForCreateBall()

  const isAsked = changeEnds && actions.actionsData.enableOnStrikePopup
  if (isAsked && !(await ask(isOnStrike(match.striker.name)))) engine.swapPlayers()
  await announce({ ...place, bowler: bowlerId, comment: bowlerAnnouncement(value) })
}

function hasHadHisOvers(bowlerId: PlayerId) {
  const { liveMatchDetails, isSuperOverClicked } = getGlState().continueScoring
  const isLimited = liveMatchDetails.seriesType !== 'Test' && !isSuperOverClicked
  return isLimited && new CricketController().checkBowlerMaxOvers({ bowlerId })
}

/** The next over, or the rest of one that its bowler has left. */
function placeOfNextBowler() {
  const state = getGlState()
  const match = state.continueScoring
  const over = overInPlay(match)
  if (match.isSuperOverClicked) return { over, ball: 1 }
  if (!match.currentInningsBalls.some(({ bowler }) => bowler)) return { over: 0, ball: 0 }

  const isGoingOn = !isOverComplete(state)
  glDispatch(setIsBowlerRetired(isGoingOn))
  return isGoingOn
    ? { over, ball: match.currentRunningOverNumber.completedBallsInCurrentOver }
    : { over: over + 1, ball: 0 }
}

// The batters

async function bringInBatter(role: PlayerRole, { id, value }: SelectOption, ask: Ask) {
  const { continueScoring: match, actions } = getGlState()
  const { striker, nonStriker, allInningsData, currentRunningOver, battingTeamPlayers } = match
  const isStriker = role === SELECT_BATTER
  const isAsked =
    actions.actionsData.enableOnStrikePopup &&
    Number(allInningsData.firstInningsData.overs) > 0 &&
    currentRunningOver.length > 0
  const takesFreePlace = !isAsked || (await ask(isOnStrike(isStriker ? value : striker.name)))

  const newcomer = { ...noBatter(), id: Number(id), name: battingTeamPlayers[id] ?? value }
  const partner = isStriker ? nonStriker : striker
  const [onStrike, atOtherEnd] = isStriker === takesFreePlace ? [newcomer, partner] : [partner, newcomer]
  glDispatch(setStriker(onStrike))
  glDispatch(setNonStriker(atOtherEnd))
  triggerForceUpdateForCreateBall()

  const { clubId, matchId } = getGlState().liveScoring.selectedFixtureDetails
  const career = await careerOf(newcomer.id)
  // Another match, which the scorer may have opened meanwhile, has nothing to do with him.
  if (!isPickedMatch({ clubId, matchId })) return
  const hasBegun = checkIsGoodBallsPresent({ data: getGlState().continueScoring.currentInningsBalls })
  await announce({ ball: hasBegun ? 1 : 0, comment: batterAnnouncement(value, career) })
}

/** The figures that go with the announcement. It is as good without them, so play doesn't wait long. */
export async function careerOf(playerId: PlayerId) {
  if (!getIsConnected(getState())) return undefined
  const { seriesType } = getGlState().continueScoring.liveMatchDetails
  const reply = await Promise.race([glDispatch(getPlayerStatsThunk({ playerId, seriesType })), threadSleep(2000)])
  return reply?.data
}
