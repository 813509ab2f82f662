import { findFixture } from '../lookups'
import { Refusal, type Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

export const fixtureRoutes: Routes = {
  'GET /core/player/createUpdatePlayerAvailableStatus': (request) => {
    signedIn(request)
    const { playerId, playerAvailabilityStatus = '' } = request.query
    if (!['A', 'NA', 'NS'].includes(playerAvailabilityStatus)) throw new Refusal('Choose an answer.')
    store.availability.set(`${findFixture(request).fixtureId} ${playerId}`, playerAvailabilityStatus)
  },
  'GET /core/admin/deleteFixture': (request) => {
    signedIn(request)
    const fixture = findFixture(request)
    store.fixtures = store.fixtures.filter((other) => other !== fixture)
  },
}
