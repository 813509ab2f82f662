/*
 * Loads the followers of the user in the route and shows a loader in place of the whole list while
 * the answer is loading. The list then sorts them by first name and searches 300 ms after the last
 * keystroke.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import { getFollowersListThunk } from '#/api/people'
import { useAnswer } from '#/core/answers/useAnswer'
import type { RootRoutes } from '#/navigation/routes'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'

import { byFirstName } from './names'
import { PeopleList } from './PeopleList'

/** The people who follow somebody. */
export default function FollowersScreen() {
  const { userId } = useRoute<RouteProp<RootRoutes, 'FollowersScreen'>>().params
  const answer = useAnswer(getFollowersListThunk, { playerId: userId }, { onFocus: true })
  if (answer.isLoading) return <LoaderComponent />
  return <PeopleList answer={answer} arrange={byFirstName} searchDelay={300} />
}
