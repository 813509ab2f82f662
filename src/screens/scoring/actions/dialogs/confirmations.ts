import type { MatchState } from '#/core/state/glTypes'
import { t } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, type MatchSession } from '#/scoring/engine'

import { endOverEarly, retireBowler } from '../playersAndOvers'
import { returnToScoring } from '../returnToScoring'

/** A question that is answered with one of two buttons. */
export interface Confirmation {
  title: () => string
  text: (state: MatchState) => string
  no: () => string
  yes: () => string
  refuse: (session: MatchSession) => void
  confirm: (session: MatchSession) => Promise<void>
}

export const confirmations = {
  shortOver: {
    title: () => 'End Over',
    text: () =>
      'Caution! The current over is not complete yet. The over would still be counted in the Bowler’s and team account. Please click yes to end this over and continue scoring the next over.',
    no: () => t('NO'),
    yes: () => t('YES'),
    refuse: (session) => addActionsBeforeBallSave(session, ACTION_LOGS.CANCEL_SHORT_OVER),
    confirm: (session) => {
      addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_SHORT_OVER)
      return endOverEarly(session)
    },
  },
  retireBowler: {
    title: () => t('RETIRE_BOWLER'),
    text: ({ continueScoring }) => `Do you want to retire '${continueScoring.bowler.name}'`,
    no: () => t('CANCEL'),
    yes: () => t('SAVE_CAMEL_CASE'),
    refuse: (session) => {
      addActionsBeforeBallSave(session, ACTION_LOGS.CANCEL_RETIRE_BOWLER)
      returnToScoring()
    },
    confirm: retireBowler,
  },
} satisfies Record<string, Confirmation>
export type ConfirmationName = keyof typeof confirmations
