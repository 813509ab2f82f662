import { getGlState } from '#/core/state/gl'
import { openScreen } from '#/navigation/navigate'
import { matchCentreParams } from '#/screens/shared/matchCentre'

/** Opens the match centre of the match being scored. */
export function openScorecard() {
  const { selectedFixture, liveMatchDetails } = getGlState().continueScoring
  if (selectedFixture) openScreen('ScoreCardScreen', matchCentreParams({ ...selectedFixture, ...liveMatchDetails }))
}
