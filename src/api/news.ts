/*
 * Asks for a league's news and articles, ten at a time unless told otherwise. Both news questions
 * share one address builder, which adds the login token and the offset.
 */
import { question } from '#/core/answers/question'
import { authToken, optional, publicUrl, requestUrl } from '#/core/rest/requestUrl'

import type { Id, LeagueIds, Paging } from './ids'

export interface NewsItem {
  title: string
  /** MM/DD/YYYY */
  date: string
  /** A full address. */
  image?: string
  videoUrl?: string
  /** HTML or plain text. */
  news?: string
  newsLink?: string
}

export interface ArticleItem {
  articleId: Id
  title: string
  date: string
  image?: string
  article?: string
}

/** News carry the token under another name, and only with a login. */
const newsUrl = ({ clubId, limit = 10, offSet }: LeagueIds & Paging) =>
  publicUrl('/media/getNews', optional({ authToken: authToken(), clubId, limit, offSet }))

/**
 * News items have no id field, so title, date and link together are named as ids. The page size
 * matches newsUrl's default limit; change both together.
 */
export const getNewsThunk = question<NewsItem[], LeagueIds & Paging>('getNewsThunk', newsUrl, {
  pageSize: 10,
  ids: ['title', 'date', 'newsLink'],
})

export const getInternationalNewsThunk = question<NewsItem[], LeagueIds & Paging>(
  'getInternationalNewsThunk',
  newsUrl,
  {
    pageSize: 10,
    ids: ['title', 'date', 'newsLink'],
  },
)

/**
 * Sends only the club and the limit, 10 by default.
 */
export const getArticlesThunk = question<ArticleItem[], LeagueIds & Paging>(
  'getArticlesThunk',
  ({ clubId, limit = 10 }) => requestUrl('/media/getArticles', { clubId, limit }),
)
