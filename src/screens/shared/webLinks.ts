/*
 * Builds addresses of web pages from ids by plain string templates, without any request.
 */
import { ARTICLE_BASE_URL, RESOURCE_URL } from '#/core/settings'

type Id = number | string

// The pages of the service's web site. The app opens their addresses itself.

export const leagueLink = (clubId: Id) => `${RESOURCE_URL}/home.do?&clubId=${clubId}`

/**
 * Only the name is encoded, since it is free text in which a space or an `&` would break the
 * query.
 */
export const seriesLink = ({ clubId, seriesId, name = '' }: { clubId: Id; seriesId: Id; name?: string }) =>
  `${RESOURCE_URL}/viewSeries.do?&clubId=${clubId}&seriesId=${seriesId}&seriesName=${encodeURIComponent(name)}`

/**
 * A missing series leaves its parameter empty instead of writing "undefined" into the address.
 */
export const teamLink = ({ clubId, seriesId, teamId }: { clubId: Id; seriesId?: Id; teamId: Id }) =>
  `${RESOURCE_URL}/viewTeam.do?teamId=${teamId}&seriesId=${seriesId ?? ''}&clubId=${clubId}`

export const scorecardLink = ({ clubId, matchId }: { clubId: Id; matchId: Id }) =>
  `${RESOURCE_URL}/viewScorecard.do?&matchId=${matchId}&clubId=${clubId}`

export const articleLink = ({ clubId, articleId }: { clubId: Id; articleId: Id }) =>
  `${ARTICLE_BASE_URL}articleId=${articleId}&clubId=${clubId}`
