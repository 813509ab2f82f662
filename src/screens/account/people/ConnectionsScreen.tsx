/*
 * Loads the connections for the ids in the route's parameters and hands the answer to the shared
 * list, which keeps its order and searches without delay.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import { getConnectionsListThunk } from '#/api/people'
import { useAnswer } from '#/core/answers/useAnswer'
import type { RootRoutes } from '#/navigation/routes'

import { PeopleList } from './PeopleList'

/** The people whom somebody is connected with. */
export default function ConnectionsScreen() {
  const { userId, playerId } = useRoute<RouteProp<RootRoutes, 'ConnectionsScreen'>>().params
  return <PeopleList answer={useAnswer(getConnectionsListThunk, { userId, playerId }, { onFocus: true })} />
}
