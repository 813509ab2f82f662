import { createLiveMatchThunk } from '#/api/liveMatches'
import { events, report } from '#/core/analytics'
import { showRefusal } from '#/core/rest/tellFailure'
import { getGlState, glDispatch } from '#/core/state/gl'
import { dispatch, getState } from '#/core/state/storeRef'
import { backToHub, openScreen } from '#/navigation/navigate'
import {
  fetchSchedulesThunk,
  setSelectedFixtureDetails,
  setSelectedFixtureInStore,
  type FixtureDetails,
} from '#/scoring/engine'

import { createLiveMatchPayload } from './createLiveMatchPayload'
import { resetMatchCreation, setIsCreating } from './createMatchSlice'
import type { LiveSchedules } from './hub/schedules'

/** Opens the fixture for scoring. If the service refuses, everything stays as it was chosen. */
export async function createMatch() {
  const setup = getState().createMatch
  const { clubId, fixtureId } = getGlState().liveScoring.selectedFixtureDetails
  dispatch(setIsCreating(true))
  const reply = await createLiveMatchThunk({ clubId, fixtureId, data: createLiveMatchPayload(setup) })
  if (reply?.responseState) {
    report(events.matchCreateSuccessful)
    await openCreatedMatch({ clubId, fixtureId })
    dispatch(resetMatchCreation())
  } else {
    showRefusal(reply)
    dispatch(setIsCreating(false))
  }
}

/** The lists name the new match's id. Without it the scorer is left with the lists. */
async function openCreatedMatch({ clubId, fixtureId }: Partial<FixtureDetails>) {
  const schedules = await glDispatch(fetchSchedulesThunk({ clubId }))
  const { myMatches = [] } = (schedules?.data ?? {}) as LiveSchedules
  const match = myMatches.find((fixture) => Number(fixture.fixtureId) === Number(fixtureId))
  backToHub()
  if (!match) return
  glDispatch(setSelectedFixtureDetails(match))
  glDispatch(setSelectedFixtureInStore(match))
  openScreen('ScoringScreen')
}
