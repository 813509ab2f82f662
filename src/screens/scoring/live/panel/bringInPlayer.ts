import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { SELECT_BATTER, SELECT_BOWLER } from '#/core/strings'
import { t } from '#/i18n'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  addCareer,
  batterAnnouncement,
  bowlerAnnouncement,
  checkIsGoodBallsPresent,
  isOverComplete,
  overInPlay,
  type BallEntry,
  type BatterFigures,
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

type Batter = Pick<BatterFigures, 'id'>
const ends = (onStrike: Batter, atOtherEnd: Batter) => ({ batsman: onStrike.id ?? 0, runner: atOtherEnd.id ?? 0 })

export async function bringInPlayer(session: MatchSession, role: PlayerRole, player: SelectOption, ask: Ask) {
  addActionsBeforeBallSave(session, ACTION_LOGS.SELECT_PLAYER_SAVE(getPlayerRole(role)))
  await (role === SELECT_BOWLER ? bringInBowler(session, player, ask) : bringInBatter(session, role, player, ask))
  triggerForceUpdateForCreateBall()
}

// The bowler

async function bringInBowler(session: MatchSession, { id, value }: SelectOption, ask: Ask) {
  const bowlerId = Number(id)
  if (hasHadHisOvers(session, bowlerId) && !(await ask(mayBowlOn()))) return

  const changeEnds = () =>
    !isSameOver(session) && checkIsGoodBallsPresent({ data: session.continueScoring.currentRunningOver })
  const isAsked = changeEnds() && session.actions.actionsData.enableOnStrikePopup
  const areEndsRight = !isAsked || (await ask(isOnStrike(session.continueScoring.nonStriker.name)))

  const { striker, nonStriker } = session.continueScoring
  const [batsman, runner] = areEndsRight && changeEnds() ? [nonStriker, striker] : [striker, nonStriker]
  const place = { ...placeOfNextBowler(session), ...ends(batsman, runner) }
  await session.journal.asTap(() => {
    session.journal.settle(({ begun }) => ({ begun }))
    return announce(session, { ...place, bowler: bowlerId, comment: bowlerAnnouncement(value) })
  })
}

function hasHadHisOvers(session: MatchSession, bowlerId: PlayerId) {
  const { liveMatchDetails, isSuperOverClicked } = session.continueScoring
  const isLimited = liveMatchDetails.seriesType !== 'Test' && !isSuperOverClicked
  return isLimited && session.engine.checkBowlerMaxOvers({ bowlerId })
}

const isBowledIn = ({ continueScoring }: MatchSession) =>
  continueScoring.currentInningsBalls.some(({ bowler }) => bowler)

/** Whether the next bowler completes an over that another one has left. */
function isSameOver(session: MatchSession) {
  const { isSuperOverClicked, isBowlerRetired } = session.continueScoring
  return isSuperOverClicked || !isBowledIn(session) ? isBowlerRetired : !isOverComplete(session)
}

function placeOfNextBowler(session: MatchSession) {
  const match = session.continueScoring
  const over = overInPlay(match)
  if (match.isSuperOverClicked) return { over, ball: 1 }
  if (!isBowledIn(session)) return { over: 0, ball: 0 }
  return isSameOver(session)
    ? { over, ball: match.currentRunningOverNumber.completedBallsInCurrentOver }
    : { over: over + 1, ball: 0 }
}

// The batters

async function bringInBatter(session: MatchSession, role: PlayerRole, { id, value }: SelectOption, ask: Ask) {
  const { continueScoring, actions } = session
  const { striker, allInningsData, currentRunningOver } = continueScoring
  const isStriker = role === SELECT_BATTER
  const isAsked =
    actions.actionsData.enableOnStrikePopup &&
    Number(allInningsData.firstInningsData.overs) > 0 &&
    currentRunningOver.length > 0
  const takesFreePlace = !isAsked || (await ask(isOnStrike(isStriker ? value : striker.name)))

  const { striker: onStrike, nonStriker: atOtherEnd, currentInningsBalls } = session.continueScoring
  const newcomer = { id: Number(id) }
  const partner = isStriker ? atOtherEnd : onStrike
  const place = isStriker === takesFreePlace ? ends(newcomer, partner) : ends(partner, newcomer)

  // His record tells at once who bats; his career follows when it comes.
  const hasBegun = checkIsGoodBallsPresent({ data: currentInningsBalls })
  const upload = announce(session, { ...place, ball: hasBegun ? 1 : 0, comment: batterAnnouncement(value) })
  await Promise.all([upload, addCareer(session, newcomer.id)])
}
