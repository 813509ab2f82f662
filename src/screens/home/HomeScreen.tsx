import { useSelector } from 'react-redux'

import { getConnectionSuggestionsThunk } from '#/api/people'
import { getHomePageFeedThunk } from '#/api/posts'
import { getAllLiveStreamingMatchesThunk } from '#/api/streams'
import { useAnswer } from '#/core/answers/useAnswer'
import { EditionSettings } from '#/core/settings'
import { getUserLoginDetails } from '#/core/state/selectors'

import { Composer } from './Composer'
import { ConnectionSuggestionsList } from './ConnectionSuggestionsList'
import { LiveStreamsCarousel } from './LiveStreamsCarousel'
import { PostFeed } from './PostFeed'

/** What goes on around the game: posts, polls, videos, and people to follow. */
export default function HomeScreen() {
  const user = useSelector(getUserLoginDetails)
  const streams = useAnswer(getAllLiveStreamingMatchesThunk, { limit: 3 })
  const suggestions = useAnswer(getConnectionSuggestionsThunk, user && {})
  return (
    <PostFeed
      answer={useAnswer(getHomePageFeedThunk, {})}
      others={user ? [streams, suggestions] : [streams]}
      header={
        <>
          {user && !EditionSettings.hideSocial && <Composer user={user} />}
          {!!streams.data?.length && <LiveStreamsCarousel streams={streams.data} />}
          <ConnectionSuggestionsList people={suggestions.data} />
        </>
      }
    />
  )
}
