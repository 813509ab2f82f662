/*
 * Describes the rows of the actions screen as plain data, grouped by section, each computed from
 * the match state when the screen renders. Nothing happens while the rows are built: a row only
 * carries the name of a dialog or a function that gets the session on a tap. Those functions
 * mostly leave a request in the match state or the journal and then go back to scoring, where it's
 * taken up. The order in each list is the order on the screen.
 */
import type { MatchState } from '#/core/state/glTypes'
import { BOWLER_RUNUP_STOPPED, DRS_THIRD_UMPIRE } from '#/core/strings'
import { t } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  getBallsPerOverSeriesType,
  hasBegunSecondTurn,
  hasOnlyOpeners,
  runsForNoBall,
  runsForWide,
  setAddRemoveType,
  setChangeTossState,
  showInningsToStart,
  type MatchSession,
} from '#/scoring/engine'

import type { DialogName } from './dialogs/ActionDialog'
import { isRunupOpen, stopRunup } from './playersAndOvers'
import { openOverScoring, returnToScoring } from './returnToScoring'

/** The rows of the actions screen: when each is offered, and what a tap on it does. */

export interface ActionRow {
  /**
   * Also serves as the row's key on the screen, so two rows of a section must not share a text.
   */
  text: string
  /**
   * Missing means shown; only false hides the row.
   */
  isShown?: boolean
  isDisabled?: boolean
  /** What the action log says of the tap, also when nothing comes of it without a network. */
  log?: string
  /**
   * The screen then runs the action through its network check, after the log has been written.
   */
  needsNetwork?: boolean
  /** A dialog by its name, or what is done at once. */
  action: DialogName | ((session: MatchSession) => void | Promise<void>)
}

// The match

function changeToss(session: MatchSession) {
  // Set before the return, so that the scoring screen finds the request when it comes back into
  // view.
  session.dispatch(setChangeTossState(true))
  returnToScoring()
}

/** The scoring screen then offers the next innings, as if the current one had ended by itself. */
function endInnings(session: MatchSession) {
  const ends = ['isSecondInningsClicked', 'isThirdInningsClicked', 'isFourthInningsClicked'] as const
  // The innings number starts at 1 and the list at 0, so the current number points to the next
  // innings: in innings 1 it gives index 0, "isSecondInningsClicked". In innings 4 there is no
  // entry, and the row is disabled by then.
  const asked = ends[session.continueScoring.currentInningsNumber - 1]
  // The earlier decisions are spread first, so just "asked" is replaced.
  session.journal.decide((decided) => ({ ...decided, asked }))
  returnToScoring()
}

/**
 * Takes the name of the engine method first and the session on the tap, so one function serves
 * both rows. The method is called on the engine itself, which keeps its "this".
 */
const goOn =
  (continueInnings: 'onPressContinueFirstInnings' | 'onPressContinueSecondInnings') => (session: MatchSession) => {
    session.engine[continueInnings]()
    returnToScoring()
  }

/**
 * Rows that don't apply stay in the list, either with isShown false or greyed out. Hidden ones
 * make no sense for the series type or the moment; disabled ones stay visible so that the scorer
 * knows they exist.
 */
export function matchSettings({ continueScoring: match, actions }: MatchState): ActionRow[] {
  const { liveMatchDetails, currentInningsNumber, allInningsData } = match
  const { seriesType } = liveMatchDetails
  // Where no length of an over is set, or it's 0, the text shows that of the series type: 5 for
  // "100b", 6 for "Twenty20".
  const { ballsPerOver, maxBallsPerOver } = actions.actionsData
  const isTest = seriesType === 'Test'
  const is2X = seriesType === '2X'
  const isFirstInnings = currentInningsNumber === 1
  // Two limits are easy to get wrong. The overs are text such as "1.0", turned into a number and
  // compared with "greater than 1", so the length of an over can be changed until the second over
  // begins. The next innings can be started up to innings 4 in a "Test" and up to 2 otherwise; in
  // "2X" that row is shown in the first innings only, and the rows to continue an innings take
  // over.
  return [
    {
      text: t('CHANGE_TOSS'),
      isDisabled: !isFirstInnings || !hasOnlyOpeners(match),
      log: ACTION_LOGS.CHANGE_TOSS,
      needsNetwork: true,
      action: changeToss,
    },
    {
      text: t('CHANGE_MAX_OVERS'),
      isDisabled: !isFirstInnings || isTest,
      log: ACTION_LOGS.CHANGE_MAX_OVERS,
      needsNetwork: true,
      action: 'maxOvers',
    },
    {
      text: `${t('BALLS_PER_OVER')} - ${ballsPerOver || getBallsPerOverSeriesType({ seriesType })}`,
      isDisabled: Number(allInningsData.firstInningsData.overs) > 1,
      log: ACTION_LOGS.CHANGE_BALLS_PER_OVER,
      action: 'ballsPerOver',
    },
    {
      text: t('MAXIMUM_BALLS_PER_OVER') + (maxBallsPerOver ? ` - ${maxBallsPerOver}` : ''),
      log: ACTION_LOGS.CHANGE_MAX_BALLS_PER_OVER,
      needsNetwork: true,
      action: 'maxBallsPerOver',
    },
    {
      text: t('CHANGE_TARGET_RUNS'),
      isDisabled: isFirstInnings || isTest,
      log: ACTION_LOGS.ACTIONS_TARGET_RUNS,
      needsNetwork: true,
      action: 'targetRuns',
    },
    {
      text: t('DELAYED_MATCH'),
      isShown: seriesType !== '100b',
      isDisabled: isTest,
      log: ACTION_LOGS.DELAYED_MATCH,
      needsNetwork: true,
      // Opens over the scoring screen instead of as a dialog here, so it needs the session.
      action: (session) => openOverScoring(session, 'DL Interruptions'),
    },
    { text: t('SHORT_OVER'), log: ACTION_LOGS.SHORT_OVER, needsNetwork: true, action: 'shortOver' },
    { text: DRS_THIRD_UMPIRE, action: ({ ids }) => openScreen('DrsThirdUmpireScreen', ids) },
    {
      text: t('END_SCORING_SESSION'),
      isShown: isTest,
      log: ACTION_LOGS.END_SCORING_SESSION_ACTION,
      needsNetwork: true,
      action: 'matchStatus',
    },
    {
      text: isTest ? showInningsToStart({ currentInningNumber: currentInningsNumber }) : t('START_SECOND_INNINGS'),
      isShown: !is2X || isFirstInnings,
      isDisabled: currentInningsNumber >= (isTest ? 4 : 2),
      log: ACTION_LOGS.START_INNING(currentInningsNumber),
      action: endInnings,
    },
    {
      text: t('CONTINUE_FIRST_INNINGS'),
      isShown: is2X && currentInningsNumber === 2 && !hasBegunSecondTurn(match, match.ballsData.inning2Balls),
      log: ACTION_LOGS.CONTINUE_FIRST_INNING,
      action: goOn('onPressContinueFirstInnings'),
    },
    {
      text: t('CONTINUE_SECOND_INNINGS'),
      isShown: is2X && match.isContinueFirstInnings,
      log: ACTION_LOGS.CONTINUE_SECOND_INNING,
      action: goOn('onPressContinueSecondInnings'),
    },
  ]
}

// The players

function changePlayers(session: MatchSession, type: 'Add' | 'Remove') {
  // Adding and removing open the same view, so the type must be set first to tell them apart.
  session.dispatch(setAddRemoveType(type))
  openOverScoring(session, 'add/remove players')
}

/**
 * Needs the state for just two rows: players from the club are offered only if the match has a
 * club structure, and the stopped run-up only while it's open.
 */
export const players = (state: MatchState): ActionRow[] => [
  {
    text: t('ADD_PLAYERS'),
    needsNetwork: true,
    // The log is written inside the action, not through the "log" field, so it's recorded only
    // once the network check lets the action run.
    action: (session) => {
      addActionsBeforeBallSave(session, ACTION_LOGS.ADD_PLAYER_ACTIONS)
      changePlayers(session, 'Add')
    },
  },
  {
    text: t('ADD_IMPACT_PLAYER'),
    needsNetwork: true,
    // Logs within the action too, for the same effect: no entry without a network.
    action: (session) => {
      addActionsBeforeBallSave(session, ACTION_LOGS.IMPACT_PLAYER_ACTION)
      openOverScoring(session, 'Add Impact Player')
    },
  },
  {
    text: t('REMOVE_PLAYERS'),
    log: ACTION_LOGS.REMOVE_PLAYERS_MODAL,
    needsNetwork: true,
    // Here the entry comes from the "log" field, so a tap is recorded even if the network check
    // stops it.
    action: (session) => changePlayers(session, 'Remove'),
  },
  {
    text: t('ADD_PLAYERS_FROM_CLUB'),
    isShown: Boolean(state.continueScoring.liveMatchDetails.clubStructure),
    log: ACTION_LOGS.ADD_CLUB_PLAYERS_MODAL,
    // Leaves for a screen of its own and doesn't pass through scoring, so the ids of the match are
    // all it needs.
    action: ({ ids }) => openScreen('AddPlayersFromClub', ids),
  },
  {
    text: t('REPLACE_WICKET_KEEPER'),
    log: ACTION_LOGS.REPLACE_WK_ACTION,
    needsNetwork: true,
    action: (session) => openOverScoring(session, 'Replace Wicket Keeper'),
  },
  { text: t('RETIRE_BATTER'), log: ACTION_LOGS.RETIRE_BATTER, needsNetwork: true, action: 'retireBatter' },
  { text: t('RETIRE_BOWLER'), log: ACTION_LOGS.RETIRE_BOWLER, needsNetwork: true, action: 'retireBowler' },
  {
    text: t('BOWLER_RUNUP_STOPPED'),
    isShown: isRunupOpen(state),
    log: `Clicked on ${BOWLER_RUNUP_STOPPED}`,
    action: stopRunup,
  },
]

// Extras and overlays

export const worthOfExtras = (state: MatchState): ActionRow[] => [
  {
    text: `${t('CHANGE_RUNS_FOR_WIDE')} - ${runsForWide(state)} run(s)`,
    log: ACTION_LOGS.CHANGE_RUNS_FOR_WIDE,
    action: 'runsForWide',
  },
  {
    text: `${t('CHANGE_RUNS_FOR_NO_BALL')} - ${runsForNoBall(state)} run(s)`,
    log: ACTION_LOGS.CHANGE_RUNS_FOR_NOBALL,
    action: 'runsForNoBall',
  },
]

/**
 * Needs no state, yet is a function so that the text is translated at each render and not once
 * when the module loads.
 */
export const overlays = (): ActionRow[] => [
  {
    text: t('OVERLAY_CONTROLS'),
    log: ACTION_LOGS.CLICKED_OVERLAY_CONTROLS,
    action: ({ ids }) => openScreen('Overlay Controls', ids),
  },
]
