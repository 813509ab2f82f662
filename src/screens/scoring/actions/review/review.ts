import { outTypes, wicketTypes } from '#/core/cricketTables'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { showError } from '#/core/state/showError'
import { DRS_THIRD_UMPIRE } from '#/core/strings'
import { t } from '#/i18n'
import {
  ballsInPlay,
  dropRecords,
  newClientId,
  saveDrsReviewThunk,
  type ClientId,
  type MatchSession,
} from '#/scoring/engine'
import { refusalInMatch } from '#/screens/shared/refusalInMatch'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'

/** What the umpires can be asked about, and how they can decide. */
export const subjects = {
  Extra: {
    types: [
      { id: 'nb', value: 'No Ball' },
      { id: 'wd', value: 'Wide' },
    ],
    decisions: ['Yes', 'No'],
  },
  Wicket: {
    types: outTypes.map((id) => ({ id, value: wicketTypes[id] })),
    decisions: ['Out', 'Not Out'],
  },
}
export type Subject = keyof typeof subjects

export interface Review {
  /** Who asked: a team by its name, or the third umpire. */
  by?: SelectOption
  subject: Subject
  type?: SelectOption
  onField?: string
  thirdUmpire?: string
}

export function reviewers(session: MatchSession): SelectOption[] {
  const { teamOneName = '', teamTwoName = '' } = session.fixture
  const teams = [teamOneName, teamTwoName].map((name) => ({ id: name, value: `DRS-${name}` }))
  return [{ id: 'Third Umpire', value: 'Third Umpire Decision' }, ...teams]
}

/** Of whose review nobody knows whether the service has it: the next try is about the same one. */
const unheard = new WeakMap<MatchSession, ClientId>()

/** Writes the review into the commentary, and gives its id; nothing when the ball has had one. */
async function writeDown(session: MatchSession, comment: string) {
  const last = ballsInPlay(session.continueScoring).at(-1)
  if (last && last.clientId === unheard.get(session)) {
    void session.engine.saveBallsInSever([{ ...last, comment, isSaved: false }])
    return last.clientId
  }
  const clientId = newClientId(session.matchId)
  const isRefused = await new Promise<boolean>((resolve) => {
    void session.engine.createBall({
      ballType: 'No Count Ball',
      ballRequestFrom: 'drsUmpireReview',
      clientId,
      comment,
      drsLastBall: resolve,
    })
  })
  return isRefused ? undefined : clientId
}

/** Records the review of the last ball: in the commentary, and with the service. True when both have it. */
export async function saveReview(session: MatchSession, { by, subject, type, onField, thirdUmpire }: Review) {
  if (!by || !type || !onField || !thirdUmpire) {
    showError('Please fill in all required fields before proceeding.', t('ERROR'))
    return false
  }
  const refuse = refusalInMatch(session, DRS_THIRD_UMPIRE)
  const clientId = await writeDown(
    session,
    `<b>${by.id} took DRS for ${subject} - ${type.value} | On-field: ${onField} | Third Umpire: ${thirdUmpire}</b>`,
  )
  if (!clientId) {
    ShowToast({ title: 'A review has already been recorded for this ball.', variant: 'Error' })
    return false
  }

  const data = {
    matchID: session.matchId,
    ballClientId: String(clientId),
    inningNum: session.continueScoring.currentInningsNumber,
    onFieldDecision: onField,
    thirdUmpireDecision: thirdUmpire,
    reviewBy: by.id,
    reviewType: subject,
    [subject === 'Extra' ? 'extraType' : 'wicketType']: type.value,
  }
  const reply = await session.dispatch(saveDrsReviewThunk(data))
  if (reply) unheard.delete(session)
  else unheard.set(session, clientId)
  if (reply?.responseState) return true

  refuse(reply)
  // With its line in the commentary the ball would count as reviewed, and the scorer couldn't try again.
  if (reply) await dropRecords(session, [clientId])
  triggerForceUpdateForCreateBall()
  return false
}
