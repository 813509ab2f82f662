/*
 * Shows the news item from the route's params, passing its news field as the text and an empty
 * link if it has none.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import type { RootRoutes } from '#/navigation/routes'

import { ArticlePage } from './ArticlePage'

export default function NewsDetailsScreen() {
  const { news, newsLink = '', ...item } = useRoute<RouteProp<RootRoutes, 'NewsDetailsScreen'>>().params.item
  return <ArticlePage {...item} text={news} link={newsLink} />
}
