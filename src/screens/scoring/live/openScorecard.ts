import { openScreen } from '#/navigation/navigate'
import type { MatchSession } from '#/scoring/engine'
import { matchCentreParams } from '#/screens/shared/matchCentre'

/** Opens the match centre of the match being scored. */
export const openScorecard = ({ fixture, ids, continueScoring }: MatchSession) =>
  openScreen('ScoreCardScreen', matchCentreParams({ ...fixture, ...continueScoring.liveMatchDetails, ...ids }))
