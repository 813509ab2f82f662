import { BATTER, BOWLER, RUNNER } from '#/core/strings'

import { setActionsBeforeBall } from './liveScoringState'
import type { MatchSession } from './session'
import type { BallRecord, ClientId } from './stateTypes'

/**
 * What the scorer did between two balls. The entries gather in the live-scoring state and travel to the service inside
 * the next record; the app never shows them.
 */

type Value = number | string

function editedBall(ball: Partial<BallRecord>) {
  const fields = {
    ballId: ball.ballId,
    [BATTER]: ball.batsman,
    [RUNNER]: ball.runner,
    [BOWLER]: ball.bowler,
    inningsNumber: ball.inningsNumber,
    over: ball.over,
    ball: ball.ball,
    outMethod: ball.outMethod,
    outPerson: ball.outPerson,
    ClientId: ball.clientId,
  }
  return `clicked on Edit Ball Edit Save ${ball.ballType} ${ball.runs} runs,  ${pairs(fields)}`
}

const pairs = (fields: Record<string, Value | undefined>) =>
  Object.entries(fields)
    .map(([label, value]) => `${label} - ${value}`)
    .join(', ')

/** The texts of the log, as its readers at the service know them: with their slips. */
export const ACTION_LOGS = {
  // The scoring screen
  RUNS_CLICK: (key: Value) => `${key} clicked`,
  OPEN_WIDES_MODAL: 'clicked on Wides Modal',
  SAVE_WIDES: (ballType: string, runs: Value) => `clicked on Wides Save ${ballType} ${runs} runs`,
  OPEN_NOBALL_MODAL: 'clicked on NoBall Modal',
  SAVE_NOBALL: (ballType: string, runs: Value) => `clicked on NoBall Save ${ballType} ${runs} runs`,
  OPEN_BYES_MODAL: 'clicked on Byes Modal',
  SAVE_BYES: (runs: Value) => `clicked on Byes Save with ${runs} runs`,
  OPEN_LEG_BYES_MODAL: 'clicked on Leg Byes Modal',
  SAVE_LEG_BYES: (runs: Value) => `clicked on Leg Byes Save with ${runs} runs`,
  OPEN_PENALTY_MODAL: 'clicked on Penalty Modal',
  SAVE_PENALTY: (ballType: string, runs: Value) => `clicked on Save ${ballType} ${runs} runs`,
  OPEN_WICKET_SCREEN: 'clicked on Wicket',
  SAVE_WICKET: (outMethod: string) => `clicked on Wicket Save ${outMethod}`,
  ADD_ONE_BALL: 'clicked on +1 Ball',
  SWAP_PLAYERS: 'clicked on Swap Players',
  WAGON_WHEEL_OPENED: 'Wagon Wheel opened',
  WAGON_WHEEL_CANCEL: 'Wagon Wheel Cancel',
  SAVE_WAGON_WHEEL: 'clicked on Save Wagon Wheel',
  PITCHMAP_OPENED: 'pitchMap Directions opened',
  PITCHMAP_CANCEL: 'pitchMap Directions Cancel',
  SAVE_PITCHMAP: 'clicked on Save Pitchmap',
  SELECT_BATSMAN: 'clicked on selectBatsman',
  SELECT_RUNNER: 'clicked on selectRunner',
  SELECT_BOWLER: 'clicked on selectBowler',
  SELECT_PLAYER_SAVE: (role: string) => `clicked on Select Player Save ${role}`,
  SELECT_PLAYER_CANCEL: (role: string) => `clicked on Select Player Cancel ${role}`,
  EDIT_SELECT_BATSMAN: 'clicked on Edit selectBatsman',
  EDIT_SELECT_RUNNER: 'clicked on Edit selectRunner',
  EDIT_SELECT_BOWLER: 'clicked on Edit selectBowler',
  COMMENT_BUTTON: 'clicked on Comment',
  COMMENT_SAVE: (comment: string) => `clicked on Comment Save: "${comment}"`,
  MATCH_COMMENT_SAVE: 'clicked on Match level Comment Save',
  COMMENT_CANCEL: 'clicked on Comment Cancel',
  SETTINGS_SCREEN: 'clicked on Settings',
  SUPPORT_BUTTON: 'clicked on Support',
  APP_INIT: (version: string) => `Initializing scoring page with App version ${version}`,

  // Corrections
  EDIT_BALLS_OPENED: 'clicked on Edit Balls',
  EDIT_BALL_SAVE: editedBall,
  EDIT_ADD_BALL_OPENED: 'Clicked on Add Ball in Edit Balls',
  EDIT_ADD_BALL_SAVE: editedBall,
  EDIT_BALL_DELETE: 'clicked on Edit Balls Deleted balls',
  EDIT_BALL_DELETE_SAVE: (clientId: ClientId) => `Clicked on delete ball confirm - clientId : ${clientId}`,

  // The actions screen and its dialogs
  END_MATCH_ACTION: 'clicked on Actions End Match',
  END_MATCH_WINNER: (teamId: Value) => `End Match Winner - ${teamId}`,
  SAVE_END_MATCH_REGULAR: 'clicked on Save Regular End Match',
  SAVE_END_MATCH_SUMMARY: 'clicked on Save Update Match Summary End Match',
  END_SCORING_SESSION_ACTION: 'clicked on Actions End Scoring Session',
  SAVE_END_SCORING_SESSION: 'clicked on Save End Scoring Session',
  CANCEL_END_SCORING_SESSION: 'clicked on Cancel End Scoring Session',
  IMPACT_PLAYER_ACTION: 'clicked on Actions Impact Player',
  SAVE_IMPACT_PLAYERS: (playerIn: Value, playerOut: Value) =>
    `clicked on Save Impact Players: In-${playerIn}, out-${playerOut}`,
  CANCEL_IMPACT_PLAYERS: 'clicked on Cancel Impact Players',
  REPLACE_WK_ACTION: 'clicked on Actions Replace Wicket Keeper',
  /** Takes the new keepers by their field of the match, such as `team1WicketKeeper`. */
  REPLACE_WK: (keepers: Record<string, Value>) => `clicked on Replace Wicket ${pairs(keepers)}`,
  CANCEL_REPLACE_WK: 'clicked on Cancel Replace Wicket Keeper',
  RETIRE_BATTER: 'clicked on Retire Batter',
  SAVE_RETIRE_BATTER: (playerId: Value) => `clicked on Save Retire Batter: ${playerId}`,
  CANCEL_RETIRE_BATTER: 'clicked on Cancel Retire Batter',
  RETIRE_BOWLER: 'clicked on Retire Bowler',
  SAVE_RETIRE_BOWLER: 'clicked on Save Retire Bowler',
  CANCEL_RETIRE_BOWLER: 'clicked on Cancel Retire Bowler',
  CHANGE_TOSS: 'clicked on Change Toss',
  SAVE_TOSS: (tossWon: Value, battingFirst: Value) => `clicked on Save Toss: ${tossWon} Batting: ${battingFirst}`,
  CANCEL_TOSS: 'clicked on Cancel Toss',
  START_INNING: (inningsNumber: Value) => `clicked on Start Inning ${inningsNumber}`,
  CONTINUE_FIRST_INNING: 'Clicked on Actions Continue First Innings',
  CONTINUE_SECOND_INNING: 'Clicked on Actions Continue Second Innings',
  CHANGE_MAX_OVERS: 'clicked on Change max overs',
  SAVE_MAX_OVERS: (overs: Value) => `clicked on Save Change Max Overs to ${overs}`,
  CANCEL_MAX_OVERS: 'clicked on Cancel Change Max Overs',
  CHANGE_BALLS_PER_OVER: 'clicked on Change Balls Per Over',
  SAVE_BALLS_PER_OVER: (balls: Value) => `clicked on Save Change Balls Per Over to ${balls}`,
  CANCEL_BALLS_PER_OVER: 'clicked on Cancel Change Balls Per Over',
  CHANGE_MAX_BALLS_PER_OVER: 'clicked on Change Max Balls Per Over',
  SAVE_MAX_BALLS_PER_OVER: (balls: Value) => `clicked on Save Change Max Balls Per Over to ${balls}`,
  CANCEL_MAX_BALLS_PER_OVER: 'clicked on Cancel Change Max Balls Per Over',
  CHANGE_RUNS_FOR_WIDE: 'clicked on Change runs for wide',
  SAVE_CHANGE_RUNS_FOR_WIDE: (runs: Value) => `clicked on Save Change Runs for Wide: ${runs}`,
  CANCEL_CHANGE_RUNS_FOR_WIDE: 'clicked on Cancel Change runs for wide',
  CHANGE_RUNS_FOR_NOBALL: 'clicked on Change runs for Noball',
  SAVE_CHANGE_RUNS_FOR_NOBALL: (runs: Value) => `clicked on Save Change Runs for NoBall: ${runs}`,
  CANCEL_CHANGE_RUNS_FOR_NOBALL: 'clicked on Cancel Change runs for Noball',
  CLICKED_EXTRAS_TYPE: (extras: string) => `Clicked on Count extras as good ball type - ${extras}`,
  SAVE_IGNORE_LAST_OVERS: (extras: 'Wides' | 'NoBalls', overs: Value) =>
    `Clicked on gnore${extras}LastOvers - ${overs}`,
  CLICKED_OVERLAY_CONTROLS: 'Clicked on overlay controls',
  ACTIONS_TARGET_RUNS: 'clicked on Actions Target Runs',
  SAVE_TARGET_RUNS: (target: Value, overs: Value) => `clicked on Save Target Runs: ${target}, Overs: ${overs}`,
  CANCEL_TARGET_RUNS: 'clicked on Cancel Target Runs',
  DELAYED_MATCH: 'clicked on Delayed Match',
  SAVE_DELAYED_MATCH: (overs: Value, balls: Value) =>
    `clicked on Save Delayed Match - Overs: ${overs}, Balls: ${balls}`,
  DELETE_DELAYED_MATCH: (clientId: ClientId) => `clicked on Delete Delayed Match - ballClientId: ${clientId}`,
  SHORT_OVER: 'clicked on Short over',
  SAVE_SHORT_OVER: 'clicked on Save Short over',
  CANCEL_SHORT_OVER: 'clicked on Cancel Short over',

  // Players who join or leave during the match
  ADD_PLAYER_ACTIONS: 'Clicked on Add Players from Actions',
  SAVE_ADD_PLAYERS: 'clicked on Save Add Players',
  REMOVE_PLAYERS_MODAL: 'clicked on Remove Players',
  ADD_CLUB_PLAYERS_MODAL: 'clicked on Add Players From Club Modal',
  SAVE_ADD_CLUB_PLAYERS_TEAM1: (ids: Value[]) => `clicked on Save Add Players from Club Team1 - ${ids.join(', ')}`,
  SAVE_ADD_CLUB_PLAYERS_TEAM2: (ids: Value[]) => `clicked on Save Add Players from Club Team2 - ${ids.join(', ')}`,
  CANCEL_ADD_CLUB_PLAYERS: 'clicked on Cancel Add Players from Club',
  TEAM1_ADD_PLAYERS: (ids: Value[]) => `Add Players Team1 : ${ids.join(',')}`,
  TEAM2_ADD_PLAYERS: (ids: Value[]) => `Add Players Team2 : ${ids.join(',')}`,
  TEAM1_REMOVE_PLAYERS: (ids: Value[]) => `Remove Players Team1 : ${ids.join(',')}`,
  TEAM2_REMOVE_PLAYERS: (ids: Value[]) => `Remove Players Team2 : ${ids.join(',')}`,

  // The engine
  DELETE_BALLS: 'clicked on delete Balls',
  DELETE_BALLS_IN_SERVER: 'Delete ball in server ',
  DELETE_BALLS_IN_SERVER_AFTER_NETWORK_RESTORE: 'Delete ball in server after network restore',
} as const

/** Logs what the scorer just did, with the time. */
export function addActionsBeforeBallSave(session: MatchSession, action: string) {
  const now = new Date()
  const time = [now.getHours(), now.getMinutes(), now.getSeconds(), now.getMilliseconds()].join(':')
  session.dispatch(setActionsBeforeBall(`${time} - ${action}`))
}

/** An entry that names the club and the record, or the records, that it is about. */
export const aboutBalls = (entry: string, clubId: Value | undefined, clientIds: ClientId | ClientId[]) =>
  `clubId - ${clubId} , ${entry} - ${Array.isArray(clientIds) ? 'clientIds' : 'clientId'} : ${clientIds}`

/** The log as a new record carries it: its last entry names the record. */
export function getActionLogWithClientId(session: MatchSession, clientId: ClientId) {
  const log = session.continueScoring.actionsBeforeBall
  return log.map((entry, i) => (i === log.length - 1 ? aboutBalls(entry, session.clubId, clientId) : entry))
}
