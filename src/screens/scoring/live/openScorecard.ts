import { getGlState } from '#/core/state/gl'
import { openScreen } from '#/navigation/navigate'
import { selectMatch } from '#/screens/shared/selectMatch'

/** Opens the match centre of the match being scored. */
export function openScorecard() {
  const { selectedFixture, liveMatchDetails } = getGlState().continueScoring
  if (selectedFixture) openScreen('ScoreCardScreen', selectMatch({ ...selectedFixture, ...liveMatchDetails }))
}
