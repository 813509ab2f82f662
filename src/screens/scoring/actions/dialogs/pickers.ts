import { getInningsData } from '#/core/cricketTables'
import type { MatchState } from '#/core/state/glTypes'
import { t } from '#/i18n'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  keepEnds,
  setMaxBallsPerOver,
  storeBluetoothActions,
  type ActionsData,
  type MatchSession,
} from '#/scoring/engine'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

import { numberOptions } from '../../setup/numberOptions'
import { publishScores, updateMatchSummary } from '../endOfMatch'
import { ignoreInLastOvers, lastOversOf, type ExtraKind } from '../extrasRule'
import { beginBreak, breaks, changeMaxOvers } from '../liveMatch'
import { retireBatter } from '../playersAndOvers'
import { returnToScoring } from '../returnToScoring'

/** A question that is answered with one tap on a list. */
export interface Picker {
  title: () => string
  options: (state: MatchState) => SelectOption[]
  /** The id of the option that is marked. */
  marked?: (state: MatchState) => SelectOption['id'] | undefined
  pick: (session: MatchSession, id: SelectOption['id']) => void | Promise<void>
}

/** Sets scoring options of the match. */
function choose(session: MatchSession, options: ActionsData, log: string) {
  addActionsBeforeBallSave(session, log)
  keepEnds(session)
  storeBluetoothActions(session, options)
  session.engine.calculateCurrentInningsData()
  returnToScoring()
}

/** A cap on the balls of an over can't stay when it would end every over early. */
function chooseBallsPerOver(session: MatchSession, ballsPerOver: number) {
  const { maxBallsPerOver = Infinity } = session.actions.actionsData
  const options =
    Number(maxBallsPerOver) > ballsPerOver ? { ballsPerOver } : { ballsPerOver, maxBallsPerOver: undefined }
  choose(session, options, ACTION_LOGS.SAVE_BALLS_PER_OVER(ballsPerOver))
}

const wholeOversBowled = ({ continueScoring: match }: MatchState) => {
  const { allInningsData, currentInningsNumber: currentInningNumber } = match
  return Math.floor(Number(getInningsData({ allInningsData, currentInningNumber })?.overs ?? NaN))
}

const lastOvers = (kind: ExtraKind): Picker => ({
  title: () => `Ignore ${lastOversOf[kind].plural} as good ball for last Overs`,
  options: ({ continueScoring }) => numberOptions(continueScoring.liveMatchDetails.overs ?? 1),
  marked: ({ actions }) => actions.actionsData[lastOversOf[kind].option],
  pick: (session, overs) => ignoreInLastOvers(session, kind, Number(overs)),
})

export const pickers = {
  // The options keep what extras are worth as texts.
  runsForWide: {
    title: () => t('CHANGE_RUNS_FOR_WIDE'),
    options: () => numberOptions(10),
    pick: (session, runs) =>
      choose(session, { wideBallRuns: String(runs) }, ACTION_LOGS.SAVE_CHANGE_RUNS_FOR_WIDE(runs)),
  },
  runsForNoBall: {
    title: () => t('CHANGE_RUNS_FOR_NO_BALL'),
    options: () => numberOptions(10),
    pick: (session, runs) =>
      choose(session, { noballRuns: String(runs) }, ACTION_LOGS.SAVE_CHANGE_RUNS_FOR_NOBALL(runs)),
  },
  lastOversOfWides: lastOvers('Wide'),
  lastOversOfNoBalls: lastOvers('No-ball'),
  maxOvers: {
    title: () => t('CHANGE_MAX_OVERS'),
    options: (state) => numberOptions(100).filter(({ id }) => Number(id) > wholeOversBowled(state)),
    pick: (session, overs) => changeMaxOvers(session, Number(overs)),
  },
  ballsPerOver: {
    title: () => t('BALLS_PER_OVER'),
    options: () => numberOptions(10),
    pick: (session, balls) => chooseBallsPerOver(session, Number(balls)),
  },
  maxBallsPerOver: {
    title: () => t('MAXIMUM_BALLS_PER_OVER'),
    options: ({ continueScoring }) => numberOptions(20).slice(continueScoring.ballsPerOver),
    pick: (session, balls) => {
      session.dispatch(setMaxBallsPerOver(Number(balls)))
      choose(session, { maxBallsPerOver: Number(balls) }, ACTION_LOGS.SAVE_MAX_BALLS_PER_OVER(balls))
    },
  },
  retireBatter: {
    title: () => t('RETIRE_BATTER'),
    options: ({ continueScoring: { striker, nonStriker } }) => [
      { id: 'striker', value: striker.name },
      { id: 'nonStriker', value: nonStriker.name },
    ],
    pick: (session, place) => retireBatter(session, place as 'striker' | 'nonStriker'),
  },
  matchStatus: {
    title: () => t('MATCH_STATUS'),
    options: () => breaks.map((status) => ({ id: status, value: status })),
    marked: ({ continueScoring }) => continueScoring.liveMatchDetails.status,
    pick: (session, status) => beginBreak(session, String(status)),
  },
  endMatch: {
    title: () => t('END_MATCH'),
    options: () => [
      { id: 'publish', value: 'Publish Scores' },
      { id: 'update', value: t('UPDATE_MATCH_SUMMARY') },
    ],
    marked: () => 'update',
    pick: (session, way) => (way === 'publish' ? publishScores(session) : updateMatchSummary(session)),
  },
} satisfies Record<string, Picker>
export type PickerName = keyof typeof pickers
