import { showRefusal } from '#/core/rest/tellFailure'
import { getGlState, glDispatch } from '#/core/state/gl'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  CricketController,
  getBallsThunk,
  getLiveMatchInfoThunk,
  isPickedMatch,
  saveLiveMatchInfoThunk,
} from '#/scoring/engine'

import { recomputeMatch } from '../../reloadMatch'
import { teamNumbers, type TeamNumber } from '../../setup/matchCreationDetails'
import { teamOfMatch } from './picks'

export const keeperField = (team: TeamNumber) => `team${team}WicketKeeper` as const

/** Who keeps wicket from now on, by the field of the match, in the order of the scorer's choices. */
export type NewKeepers = Partial<Record<ReturnType<typeof keeperField>, string>>

/** Changes the wicket-keepers, and tells the followers. True when the service has taken them. */
export async function replaceKeepers(keepers: NewKeepers) {
  const { clubId = 0, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  const before = getGlState().continueScoring.liveMatchDetails
  addActionsBeforeBallSave(ACTION_LOGS.REPLACE_WK(keepers))
  const reply = await glDispatch(saveLiveMatchInfoThunk({ clubId, matchId, data: { matchID: matchId, ...keepers } }))
  if (!reply?.responseState) {
    showRefusal(reply)
    return false
  }

  await glDispatch(getLiveMatchInfoThunk({ clubId, matchId }))
  await glDispatch(getBallsThunk({ clubId, matchId }))
  // A scorer who hasn't waited may be in another match by now.
  if (!isPickedMatch({ clubId, matchId })) return true
  recomputeMatch()
  for (const [field, keeper] of Object.entries(keepers)) {
    const team = teamNumbers.find((number) => keeperField(number) === field)!
    const { name, players } = teamOfMatch(before, team)
    const [from, to] = [before[keeperField(team)], keeper].map((id) => players?.[id] ?? '')
    await new CricketController().createBall({
      ballType: 'No Count Ball',
      ballRequestFrom: 'wicketKeeperComment',
      comment: `${name ?? ''} has changed the wicket-keeper from  ${from} to  ${to}`,
    })
  }
  return true
}
