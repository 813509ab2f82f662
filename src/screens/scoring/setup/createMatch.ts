import { createLiveMatchThunk, fetchSchedulesThunk } from '#/api/liveMatches'
import { events, report } from '#/core/analytics'
import { ask } from '#/core/answers/held'
import { withinPatience } from '#/core/format'
import { dispatch, getState } from '#/core/state/storeRef'
import { t } from '#/i18n'
import { backToHub, closeSetup, openScreen, screenInFront } from '#/navigation/navigate'
import { openSession, type FixtureDetails } from '#/scoring/engine'
import { showRefusal } from '#/ui/controls/dialogs/told'

import { createLiveMatchPayload } from './createLiveMatchPayload'
import { resetMatchCreation, setIsCreating } from './createMatchSlice'

/** Opens the fixture for scoring. If the service refuses, everything stays as it was chosen. */
export async function createMatch({ clubId, fixtureId }: FixtureDetails) {
  const isInFront = screenInFront()
  const setup = getState().createMatch
  const isSetupOpen = () => getState().createMatch.matchDetails === setup.matchDetails
  dispatch(setIsCreating(true))
  const refuse = showRefusal(t('CREATE_MATCH'))
  const reply = await createLiveMatchThunk({ clubId, fixtureId, data: createLiveMatchPayload(setup) })
  // Of this try or of an earlier one, the reply may be all that was lost.
  const match = await findCreatedMatch({ clubId, fixtureId })
  if (reply?.responseState || match) {
    report(events.matchCreateSuccessful)
    if (isInFront()) {
      backToHub()
      if (match) openScreen('ScoringScreen', openSession(match).ids)
    }
    if (isSetupOpen()) {
      dispatch(resetMatchCreation())
      closeSetup()
    }
  } else {
    refuse(reply)
    if (isSetupOpen()) dispatch(setIsCreating(false))
  }
}

/** The lists name the new match's id. Without it the scorer is left with the lists. */
async function findCreatedMatch({ clubId, fixtureId }: Pick<FixtureDetails, 'clubId' | 'fixtureId'>) {
  const schedules = await withinPatience(ask(fetchSchedulesThunk, { clubId, type: 'scoring' }))
  return schedules?.data?.myMatches?.find((fixture) => Number(fixture.fixtureId) === Number(fixtureId))
}
