/*
 * Joins three answers into one page: the posts fill the list, while live matches and suggested
 * people stand in the header above them. PostFeed gets the answers behind the header too, so that
 * it can wait for them and reload them with the posts. A press on the tab of the page that is
 * already open asks for the newest posts.
 */
import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useSelector } from 'react-redux'

import { getConnectionSuggestionsThunk } from '#/api/people'
import { getHomePageFeedThunk } from '#/api/posts'
import { getAllLiveStreamingMatchesThunk } from '#/api/streams'
import { askNewest } from '#/core/answers/growing'
import { useAnswer } from '#/core/answers/useAnswer'
import { EditionSettings } from '#/core/settings'
import { getUserLoginDetails } from '#/core/state/selectors'
import type { TabRoutes } from '#/navigation/routes'
import { toldWaiting } from '#/ui/controls/dialogs/told'

import { Composer } from './Composer'
import { ConnectionSuggestionsList } from './ConnectionSuggestionsList'
import { LiveStreamsCarousel } from './LiveStreamsCarousel'
import { PostFeed } from './PostFeed'

/**
 * Names the same thunk and arguments as the feed below; the two have to change together.
 */
const seeNewest = () => toldWaiting(askNewest(getHomePageFeedThunk, {}))

/** What goes on around the game: posts, polls, videos, and people to follow. */
export default function HomeScreen() {
  const user = useSelector(getUserLoginDetails)
  const streams = useAnswer(getAllLiveStreamingMatchesThunk, { limit: 3 })
  // Without a user there is no argument object, and the answer is also left out of `others`, so
  // guests don't wait for it.
  const suggestions = useAnswer(getConnectionSuggestionsThunk, user && {})

  const navigation = useNavigation<BottomTabNavigationProp<TabRoutes>>()
  // `addListener` returns the function that removes the listener, and the effect passes it on as
  // its cleanup. Coming from another tab also fires the event, but then the page isn't focused yet
  // and nothing is asked.
  useEffect(
    // A browser has no pull to refresh.
    () => navigation.addListener('tabPress', () => void (navigation.isFocused() && seeNewest())),
    [navigation],
  )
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
