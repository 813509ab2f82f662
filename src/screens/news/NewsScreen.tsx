/*
 * Asks for the news of the league in the route and leaves cards, paging and presses to NewsList,
 * without header or adverts between cards.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import { getNewsThunk } from '#/api/news'
import { useAnswer } from '#/core/answers/useAnswer'
import type { RootRoutes } from '#/navigation/routes'

import { NewsList } from './NewsList'

/** The news of a league. */
export default function NewsScreen() {
  const { clubId } = useRoute<RouteProp<RootRoutes, 'NewsScreen'>>().params
  return <NewsList answer={useAnswer(getNewsThunk, { clubId })} />
}
