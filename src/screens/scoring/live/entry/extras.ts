/*
 * Describes each extra of the keypad as data: its key, its sheet of choices and what is logged on
 * opening and saving. The sheet's sections are functions of the match state, so that the choices
 * follow the options in force when they are built. The choices themselves, with their runs and
 * ball types, come from `deliveries`; this code decides which groups appear and in what order.
 */
import type { MatchState } from '#/core/state/glTypes'
import { NO_BALL, NO_BALL_AS_GOOD_BALL, WIDE, WIDE_AS_GOOD_BALL } from '#/core/strings'
import { ACTION_LOGS, runsForNoBall, runsForWide } from '#/scoring/engine'

import {
  allRuns,
  byes,
  legByes,
  noBalls,
  penaltiesAgainst,
  penaltiesFor,
  wides,
  type Delivery,
  type Choice,
  type RunSource,
} from './deliveries'

/** The keypad's keys for what doesn't come off the bat, each with a sheet of choices. */

export interface Section {
  /** Empty where the sheet's own title says it all. */
  title: string
  choices: Choice[]
}

const options = ({ actions }: MatchState) => actions.actionsData

/**
 * The group that counts as a good ball comes first, and only while the option is on. Without
 * `most`, `wides` falls back to its own limit of 8, so a wide worth 1 gives totals from 1 to 9.
 */
export const wideSections = (state: MatchState, most?: number): Section[] => [
  ...(options(state).wideAsGoodBall ? [{ title: WIDE_AS_GOOD_BALL, choices: wides(state, 'Good Wide', most) }] : []),
  { title: WIDE, choices: wides(state, 'Wide', most) },
]

/**
 * Both groups share the run source. With byes or leg byes the first choice, a no-ball alone, is
 * there but disabled, as no run was made that way.
 */
export const noBallSections = (state: MatchState, source: RunSource, most?: number): Section[] => [
  ...(options(state).noBallAsGoodBall
    ? [{ title: NO_BALL_AS_GOOD_BALL, choices: noBalls(state, source, { areLegal: true, most }) }]
    : []),
  { title: NO_BALL, choices: noBalls(state, source, { most }) },
]

/**
 * Offers 0 to 13 and then -1 to -10, all as good balls.
 */
export const runSection = (): Section => ({ title: 'Runs', choices: allRuns() })
export const penaltySections = (): Section[] => [
  { title: 'Penalties +', choices: penaltiesFor() },
  { title: 'Penalties -', choices: penaltiesAgainst() },
]

export interface Extra {
  /** On the key. */
  label: string
  /** Over the sheet. */
  title: string
  /**
   * Only an extra with `hasRunSources` makes use of the source; the others ignore it.
   */
  sections: (state: MatchState, source: RunSource) => Section[]
  /** What the match gives for one, where its scorer can change that. */
  worth?: { label: string; runs: (state: MatchState) => number }
  /** Its runs can be made in several ways. */
  hasRunSources?: boolean
  openingLog: string
  /**
   * Gets the chosen delivery. Where a sheet mixes ball types, as with 'Wide' and 'Good Wide', the
   * type is logged along with the runs.
   */
  savingLog: (delivery: Delivery) => string
}

export const extras: Extra[] = [
  {
    label: 'Wide',
    title: 'Wides',
    worth: { label: 'Wide', runs: runsForWide },
    // The wrapper drops the run source, which would otherwise land in the `most` parameter.
    sections: (state) => wideSections(state),
    openingLog: ACTION_LOGS.OPEN_WIDES_MODAL,
    savingLog: ({ ballType, runs }) => ACTION_LOGS.SAVE_WIDES(ballType, runs),
  },
  {
    label: 'NB',
    title: 'No Ball',
    worth: { label: 'NB', runs: runsForNoBall },
    hasRunSources: true,
    sections: (state, source) => noBallSections(state, source),
    openingLog: ACTION_LOGS.OPEN_NOBALL_MODAL,
    savingLog: ({ ballType, runs }) => ACTION_LOGS.SAVE_NOBALL(ballType, runs),
  },
  {
    label: 'Byes',
    title: 'Byes',
    sections: () => [{ title: '', choices: byes() }],
    openingLog: ACTION_LOGS.OPEN_BYES_MODAL,
    savingLog: ({ runs }) => ACTION_LOGS.SAVE_BYES(runs),
  },
  {
    label: 'LB',
    title: 'Leg Byes',
    sections: () => [{ title: '', choices: legByes() }],
    openingLog: ACTION_LOGS.OPEN_LEG_BYES_MODAL,
    savingLog: ({ runs }) => ACTION_LOGS.SAVE_LEG_BYES(runs),
  },
  {
    label: 'Penalties',
    title: 'Penalties',
    sections: () => [runSection(), ...penaltySections()],
    openingLog: ACTION_LOGS.OPEN_PENALTY_MODAL,
    savingLog: ({ ballType, runs }) => ACTION_LOGS.SAVE_PENALTY(ballType, runs),
  },
]
