/*
 * Opens and closes the video streams of fixtures and lists matches with their video links. A
 * stream has no record of its own: its key, address, channel and streamer are fields of the
 * fixture, and whether the key is filled decides in which list the fixture appears. The list of
 * streamed matches is made up from the match ids.
 */
import type { LiveStreamMatch } from '#/api/streams'
import type { FixtureDetails } from '#/scoring/engine/stateTypes'

import { fixturesOf, matchesOf, matchListItem, page } from '../lists'
import type { LiveMatch } from '../liveMatches'
import { findFixture } from '../lookups'
import type { Handler, Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

/** Opens the stream of a fixture, or gives the one that is open. */
const stream: Handler = (request) => {
  const { firstName, lastName } = signedIn(request)
  const fixture = findFixture(request)
  const { fixtureId, clubId, streamKey = `stream-${fixtureId}` } = fixture
  const youtubePublicUrl = `https://video.example/${streamKey}`
  // Writing to the fixture is what moves it to myStreams when the schedules are next read.
  Object.assign(fixture, { streamKey, youtubePublicUrl, channel: '1', streamerName: `${firstName} ${lastName}` })
  return { streamKey, feedUrl: 'rtmp://ingest.example/live', youtubePublicUrl, fixtureId, clubId }
}

/**
 * An empty key counts as no stream, so clearing it is enough to close one.
 */
const isStreamed = ({ streamKey }: FixtureDetails) => !!streamKey

const streamedMatches = 45

/** Of some matches there is no video yet. */
function streamedMatch(match: LiveMatch): LiveStreamMatch {
  // isComplete is taken out because the reply spells it iscomplete.
  const { clubId, matchId, isComplete, ...item } = matchListItem(match)
  const { clubName, location } = store.leagues.find((league) => league.clubId === clubId)!
  // Match 2002 leaves 2 and gets the text 'null' in its link; 2003 gets 'stream2003'.
  const video = matchId! % 5 !== 2 ? `stream${matchId}` : 'null'
  return {
    ...item,
    ...{ clubId, matchId, clubName, city: location, state: '', country: 'England', iscomplete: isComplete },
    live_streaming_link: `https://video.example/watch?v=${video}`,
  }
}

export const streamRoutes: Routes = {
  'GET /core/scoring/livestream/schedules': (request) => {
    // One list is split by one test, so no fixture is in both parts or in neither.
    const fixtures = fixturesOf(request)
    return {
      myStreams: fixtures.filter(isStreamed),
      readyToStream: fixtures.filter((fixture) => !isStreamed(fixture)),
      otherInprogressStreams: [],
    }
  },
  'GET /core/scoring/livestream/getAllLiveStreamingMatches/': (request) =>
    page(request, matchesOf(request).slice(0, streamedMatches)).map(streamedMatch),
  'GET /core/scoring/livestream/create-youtube-stream/': stream,
  'GET /core/scoring/livestream/continue-youtube-stream/': stream,
  'GET /core/match/deleteLiveMatchLink/': (request) => {
    signedIn(request)
    Object.assign(findFixture(request), { streamKey: '', youtubePublicUrl: '', channel: '', streamerName: '' })
  },
}
