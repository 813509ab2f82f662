/*
 * Shows the blog article from the route's params; its web link is built from the league's id and
 * the article's, so both must be known.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import type { RootRoutes } from '#/navigation/routes'
import { articleLink } from '#/screens/shared/webLinks'

import { ArticlePage } from './ArticlePage'

export default function BlogDetailsScreen() {
  const { clubId, item } = useRoute<RouteProp<RootRoutes, 'BlogDetailsScreen'>>().params
  const { articleId, article, title, date, image } = item
  return <ArticlePage {...{ title, date, image }} text={article} link={articleLink({ clubId, articleId })} />
}
