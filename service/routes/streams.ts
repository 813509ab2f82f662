import type { FixtureDetails } from '#/scoring/engine/stateTypes'

import { findFixture, openFixtures } from '../lookups'
import type { Handler, Routes } from '../routing'
import { signedIn } from '../session'

/** Opens the stream of a fixture, or gives the one that is open. */
const stream: Handler = (request) => {
  const { firstName, lastName } = signedIn(request)
  const fixture = findFixture(request)
  const { fixtureId, clubId, streamKey = `stream-${fixtureId}` } = fixture
  const youtubePublicUrl = `https://video.example/${streamKey}`
  Object.assign(fixture, { streamKey, youtubePublicUrl, channel: '1', streamerName: `${firstName} ${lastName}` })
  return { streamKey, feedUrl: 'rtmp://ingest.example/live', youtubePublicUrl, fixtureId, clubId }
}

const isStreamed = ({ streamKey }: FixtureDetails) => !!streamKey

export const streamRoutes: Routes = {
  'GET /core/scoring/livestream/schedules': (request) => {
    const fixtures = openFixtures(request)
    return {
      myStreams: fixtures.filter(isStreamed),
      readyToStream: fixtures.filter((fixture) => !isStreamed(fixture)),
      otherInprogressStreams: [],
    }
  },
  'GET /core/scoring/livestream/create-youtube-stream/': stream,
  'GET /core/scoring/livestream/continue-youtube-stream/': stream,
  'GET /core/match/deleteLiveMatchLink/': (request) => {
    signedIn(request)
    Object.assign(findFixture(request), { streamKey: '', youtubePublicUrl: '', channel: '', streamerName: '' })
  },
}
