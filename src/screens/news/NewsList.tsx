/*
 * Fits ArticleList to news: a press opens the details with the whole item, the link is the item's
 * own, and reaching the end loads the answer's next page. The fixed props come after the spread
 * ones and so win over them.
 */
import type { ReactElement } from 'react'

import type { NewsItem } from '#/api/news'
import type { AnswerView } from '#/core/answers/useAnswer'
import type { AdUnit } from '#/core/settings'
import { openScreen } from '#/navigation/navigate'

import { ArticleList } from './ArticleList'

interface NewsListProps {
  answer: AnswerView<NewsItem[]>
  header?: ReactElement
  adUnits?: AdUnit[]
  onRefresh?: () => unknown
}

export const NewsList = (props: NewsListProps) => (
  <ArticleList
    {...props}
    type="news"
    onPress={(item) => openScreen('NewsDetailsScreen', { item })}
    linkOf={({ newsLink = '' }) => newsLink}
    onEndReached={props.answer.loadMore}
  />
)
