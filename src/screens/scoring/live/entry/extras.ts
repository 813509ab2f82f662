import { getGlState } from '#/core/state/gl'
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
  title?: string
  choices: Choice[]
}

export interface Extra {
  /** On the key. */
  label: string
  title: string
  sections: (source: RunSource) => Section[]
  /** What the match gives for one, where its scorer can change that. */
  worth?: { label: string; runs: () => number }
  /** Its runs can be made in several ways. */
  hasRunSources?: boolean
  openingLog: string
  savingLog: (delivery: Delivery) => string
}

const options = () => getGlState().actions.actionsData

export const extras: Extra[] = [
  {
    label: 'Wide',
    title: 'Wides',
    worth: { label: 'Wide', runs: runsForWide },
    sections: () => [
      ...(options().wideAsGoodBall ? [{ title: WIDE_AS_GOOD_BALL, choices: wides('Good Wide') }] : []),
      { title: WIDE, choices: wides('Wide') },
    ],
    openingLog: ACTION_LOGS.OPEN_WIDES_MODAL,
    savingLog: ({ ballType, runs }) => ACTION_LOGS.SAVE_WIDES(ballType, runs),
  },
  {
    label: 'NB',
    title: 'No Ball',
    worth: { label: 'NB', runs: runsForNoBall },
    hasRunSources: true,
    sections: (source) => [
      ...(options().noBallAsGoodBall
        ? [{ title: NO_BALL_AS_GOOD_BALL, choices: noBalls(source, { areLegal: true }) }]
        : []),
      { title: NO_BALL, choices: noBalls(source) },
    ],
    openingLog: ACTION_LOGS.OPEN_NOBALL_MODAL,
    savingLog: ({ ballType, runs }) => ACTION_LOGS.SAVE_NOBALL(ballType, runs),
  },
  {
    label: 'Byes',
    title: 'Byes',
    sections: () => [{ choices: byes() }],
    openingLog: ACTION_LOGS.OPEN_BYES_MODAL,
    savingLog: ({ runs }) => ACTION_LOGS.SAVE_BYES(runs),
  },
  {
    label: 'LB',
    title: 'Leg Byes',
    sections: () => [{ choices: legByes() }],
    openingLog: ACTION_LOGS.OPEN_LEG_BYES_MODAL,
    savingLog: ({ runs }) => ACTION_LOGS.SAVE_LEG_BYES(runs),
  },
  {
    label: 'Penalties',
    title: 'Penalties',
    sections: () => [
      { title: 'Runs', choices: allRuns() },
      { title: 'Penalties +', choices: penaltiesFor() },
      { title: 'Penalties -', choices: penaltiesAgainst() },
    ],
    openingLog: ACTION_LOGS.OPEN_PENALTY_MODAL,
    savingLog: ({ ballType, runs }) => ACTION_LOGS.SAVE_PENALTY(ballType, runs),
  },
]
