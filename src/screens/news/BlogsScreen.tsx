/*
 * Asks for the articles of the league in the route and shows them as blog cards. A press passes
 * the whole item on, so the details screen draws it without asking again, and the league's id goes
 * along for the link.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import { getArticlesThunk } from '#/api/news'
import { useAnswer } from '#/core/answers/useAnswer'
import { openScreen } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { articleLink } from '#/screens/shared/webLinks'

import { ArticleList } from './ArticleList'

/** The blog of a league: its latest articles. */
export default function BlogsScreen() {
  const { clubId } = useRoute<RouteProp<RootRoutes, 'BlogsScreen'>>().params
  return (
    <ArticleList
      type="blog"
      answer={useAnswer(getArticlesThunk, { clubId })}
      onPress={(item) => openScreen('BlogDetailsScreen', { clubId, item })}
      linkOf={({ articleId }) => articleLink({ clubId, articleId })}
    />
  )
}
