import {
  BATTER,
  BOWLER,
  PREV_BOWLER,
  RUNNER,
  SELECT_BATTER,
  SELECT_BOWLER,
  SELECT_PREV_BOWLER,
  SELECT_RUNNER,
} from '#/core/strings'

/** Whose place a chosen player takes, in the words of the dialog. */
export type PlayerRole = typeof SELECT_BATTER | typeof SELECT_RUNNER | typeof SELECT_BOWLER | typeof SELECT_PREV_BOWLER

const words: Record<PlayerRole, string> = {
  [SELECT_BATTER]: BATTER,
  [SELECT_RUNNER]: RUNNER,
  [SELECT_BOWLER]: BOWLER,
  [SELECT_PREV_BOWLER]: PREV_BOWLER,
}

/** The role as the action log names it. */
export const getPlayerRole = (role: PlayerRole) => words[role]
