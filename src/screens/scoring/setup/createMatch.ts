import { createLiveMatchThunk } from '#/api/liveMatches'
import { events, report } from '#/core/analytics'
import { showRefusal } from '#/core/rest/tellFailure'
import { glDispatch } from '#/core/state/gl'
import { dispatch, getState } from '#/core/state/storeRef'
import { backToHub, closeSetup, openScreen, screenInFront } from '#/navigation/navigate'
import { fetchSchedulesThunk, openSession, type FixtureDetails } from '#/scoring/engine'

import { createLiveMatchPayload } from './createLiveMatchPayload'
import { resetMatchCreation, setIsCreating } from './createMatchSlice'
import type { LiveSchedules } from './hub/schedules'

/** Opens the fixture for scoring. If the service refuses, everything stays as it was chosen. */
export async function createMatch({ clubId, fixtureId }: FixtureDetails) {
  const isInFront = screenInFront()
  const setup = getState().createMatch
  const isSetupOpen = () => getState().createMatch.matchDetails === setup.matchDetails
  dispatch(setIsCreating(true))
  const reply = await createLiveMatchThunk({ clubId, fixtureId, data: createLiveMatchPayload(setup) })
  if (reply?.responseState) {
    report(events.matchCreateSuccessful)
    const match = await findCreatedMatch({ clubId, fixtureId })
    if (isInFront()) {
      backToHub()
      if (match) openScreen('ScoringScreen', openSession(match).ids)
    }
    if (isSetupOpen()) {
      dispatch(resetMatchCreation())
      closeSetup()
    }
  } else {
    showRefusal(reply)
    if (isSetupOpen()) dispatch(setIsCreating(false))
  }
}

/** The lists name the new match's id. Without it the scorer is left with the lists. */
async function findCreatedMatch({ clubId, fixtureId }: Pick<FixtureDetails, 'clubId' | 'fixtureId'>) {
  const schedules = await glDispatch(fetchSchedulesThunk({ clubId }))
  const { myMatches = [] } = (schedules?.data ?? {}) as LiveSchedules
  return myMatches.find((fixture) => Number(fixture.fixtureId) === Number(fixtureId))
}
