import { t } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, type MatchSession } from '#/scoring/engine'

import { changeMatch } from '../../changeMatch'
import { teamNumbers, type TeamNumber } from '../../setup/matchCreationDetails'
import { teamOfMatch } from './picks'

export const keeperField = (team: TeamNumber) => `team${team}WicketKeeper` as const

/** Who keeps wicket from now on, by the field of the match, in the order of the scorer's choices. */
export type NewKeepers = Partial<Record<ReturnType<typeof keeperField>, string>>

/** Changes the wicket-keepers, and tells the followers. True when the service has taken them. */
export async function replaceKeepers(session: MatchSession, keepers: NewKeepers) {
  const before = session.continueScoring.liveMatchDetails
  addActionsBeforeBallSave(session, ACTION_LOGS.REPLACE_WK(keepers))
  if (!(await changeMatch(session, t('REPLACE_WICKET_KEEPER'), keepers))) return false

  session.loader.renewBalls()
  for (const [field, keeper] of Object.entries(keepers)) {
    const team = teamNumbers.find((number) => keeperField(number) === field)!
    const { name, players } = teamOfMatch(before, team)
    const [from, to] = [before[keeperField(team)], keeper].map((id) => players?.[id] ?? '')
    await session.engine.createBall({
      ballType: 'No Count Ball',
      ballRequestFrom: 'wicketKeeperComment',
      comment: `${name ?? ''} has changed the wicket-keeper from  ${from} to  ${to}`,
    })
  }
  return true
}
