/*
 * Turns what the screens want to know or change about leagues, series and teams into requests to
 * the service. Each `question` pairs a name with a function that builds the URL from the caller's
 * ids, and its options tell of pages, row ids or another way to send. The thunks made with
 * `createAsyncThunk` run a function of their own instead, to post a body, to reach the social
 * service or to act on the reply. Slices elsewhere listen for some of the answers and file them by
 * the ids in the thunk's argument, so renaming an argument's field touches them too.
 */
import { createAsyncThunk } from '@reduxjs/toolkit'

import { rowDeleted } from '#/core/answers/answersSlice'
import { getAnswer, postAnswer, question } from '#/core/answers/question'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import { isDone } from '#/core/rest/judge'
import { authToken, editionParams, optional, publicUrl, requestUrl } from '#/core/rest/requestUrl'
import { isEdition, SOCIAL_BASE_URL } from '#/core/settings'
import { getUserLoginDetails } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'

import type {
  AddTeamPlayersPayload,
  AlbumItem,
  AlbumPhoto,
  ArticleItem,
  BattingLeaderRow,
  BowlingLeaderRow,
  FieldingLeaderRow,
  Id,
  LeagueDetails,
  LeagueDocument,
  LeagueListItem,
  LeagueSocialData,
  MatchListItem,
  NewsItem,
  PlayerRankingRow,
  PointsTableGroup,
  ProfileClaim,
  SchedulesList,
  SeriesInfo,
  SeriesList,
  SeriesNumbers,
  SponsorItem,
  TeamDetails,
  TeamPlayersList,
  TeamsList,
  TopStatItem,
  UnapprovedPlayer,
} from './leagueTypes'

/**
 * The argument types build on one another, from league to series to team to leaderboard, so a
 * builder that takes the widest, such as `seriesUrl`, also serves questions with fewer ids.
 */
interface LeagueIds {
  clubId?: Id
}
interface SeriesIds extends LeagueIds {
  seriesId?: Id
}
interface TeamIds extends SeriesIds {
  teamId?: Id
}
/** Lists come in pages; the offset is the number of rows that are held. */
interface Page {
  limit?: number
  /**
   * With 50 rows held, an offset of 50 asks for the rows from the 51st on.
   */
  offSet?: number
}
export interface LeaderboardIds extends TeamIds {
  /** 1 counts the overs of the power plays alone. */
  powerplay?: 0 | 1
}

/** A picture of a page's header, as a data URL. */
export interface HeaderPicture {
  data: string
  type: 'logo' | 'backGround'
}

/**
 * Builds the path from the owner and the kind of picture: 'Club' with 'logo' gives
 * `/media/saveClubLogo`, 'Team' with 'backGround' gives `/media/saveTeamBackGroundImage`. Both
 * words go into the path as they are, so they must keep the service's spelling.
 */
async function savePicture(
  owner: 'Club' | 'Series' | 'Team',
  { data, type }: HeaderPicture,
  ids: Record<string, Id | undefined>,
) {
  const path = `/media/save${owner}${type === 'logo' ? 'Logo' : 'BackGroundImage'}`
  // The ids travel in the URL and the body holds the data URL alone; `type` has done its work in
  // the path.
  return postAnswer(requestUrl(path, ids), { data })
}

/**
 * The rest pattern parts the ids from the picture: `clubId` goes to the URL, while `data` and
 * `type` stay together as `picture`.
 */
export const saveClubsLogoThunk = createAsyncThunk(
  'saveClubsLogoThunk',
  ({ clubId, ...picture }: LeagueIds & HeaderPicture) => savePicture('Club', picture, { clubId }),
)

export const saveSeriesLogoThunk = createAsyncThunk(
  'saveSeriesLogoThunk',
  ({ clubId, seriesId, ...picture }: SeriesIds & HeaderPicture) => savePicture('Series', picture, { clubId, seriesId }),
)

/**
 * A team's picture is saved with the ids of its league and series as well as its own.
 */
export const saveTeamsLogoThunk = createAsyncThunk(
  'saveTeamsLogoThunk',
  ({ clubId, seriesId, teamId, ...picture }: TeamIds & HeaderPicture) =>
    savePicture('Team', picture, { clubId, seriesId, teamId }),
)

// The league

/** The leagues of the edition, or those of the user. */
export const getleaguesThunk = question<LeagueListItem[], object>('getleaguesThunk', () =>
  requestUrl(isEdition() ? '/league/getClubList' : '/player/mygame/my-clubs', editionParams()),
)

/**
 * `leagueSlice` stores the fulfilled answer under the `clubId` of the argument, whichever league
 * is selected by then.
 */
export const getleaguesDetailsThunk = question<LeagueDetails, LeagueIds>('getleaguesDetailsThunk', ({ clubId }) =>
  requestUrl('/league/getLeagueDetails', { clubId }),
)

/** News carry the token under another name, and only with a login. */
const newsUrl = ({ clubId, limit = 10, offSet }: LeagueIds & Page) =>
  publicUrl('/media/getNews', optional({ authToken: authToken(), clubId, limit, offSet }))
/**
 * The page size equals the default `limit` in `newsUrl`; change the two together, or a full page
 * no longer has the size that is declared here.
 */
export const getNewsThunk = question<NewsItem[], LeagueIds & Page>('getNewsThunk', newsUrl, { pageSize: 10 })
/**
 * Asks the same URL as `getNewsThunk`; only the name of the question differs.
 */
export const getInternationalNewsThunk = question<NewsItem[], LeagueIds & Page>('getInternationalNewsThunk', newsUrl, {
  pageSize: 10,
})

export const getArticlesThunk = question<ArticleItem[], LeagueIds & Page>(
  'getArticlesThunk',
  ({ clubId, limit = 10 }) => requestUrl('/media/getArticles', { clubId, limit }),
)

export const getSponsorThunk = question<SponsorItem[], LeagueIds>('getSponsorThunk', ({ clubId }) =>
  requestUrl('/sponsor/getAll', { clubId }),
)

/**
 * A league's own albums are asked for without a team, which is why `teamId` goes through
 * `optional` while `clubId` doesn't.
 */
export const getAlbumsThunk = question<AlbumItem[], LeagueIds & { teamId?: Id }>(
  'getAlbumsThunk',
  ({ clubId, teamId }) => requestUrl('/media/getAlbums', { clubId, ...optional({ teamId }) }),
)

/**
 * The answer is a list whose elements may carry photos, not the list of photos itself, so a caller
 * has to unwrap it and allow for an element without any.
 */
export const getAlbumByIdThunk = question<{ photos?: AlbumPhoto[] }[], LeagueIds & { albumId: Id }>(
  'getAlbumByIdThunk',
  ({ clubId, albumId }) => requestUrl('/media/getAlbumById', { clubId, albumId }),
)

export const getDocumentsThunk = question<LeagueDocument[], LeagueIds>('getDocumentsThunk', ({ clubId }) =>
  requestUrl('/user/getDocuments', { clubId }),
)

/** The social part of the service knows no session: these requests stay outside the REST client and raise no modal. */
async function getSocial<Data>(url: string) {
  // A plain `fetch` rejects only when the request itself fails, for instance without a network; a
  // status such as 404 still resolves, hence the check below.
  const response = await fetch(url, { headers: { 'Content-Type': 'application/json' } })
  // The body is read before the status is judged, so that a failed response can still supply its
  // `errorMessage`. A body that isn't JSON rejects right here.
  const reply = (await response.json()) as ResponseEnvelope<Data>
  // Both the HTTP status and the envelope must agree: a 200 with a false `responseState` throws as
  // well. Without a message in the reply, a 500 throws "Status 500".
  if (!response.ok || !reply.responseState) throw new Error(reply.errorMessage ?? `Status ${response.status}`)
  return reply
}

/**
 * The user id is read from the store when the URL is built, and is undefined while nobody is
 * logged in. `send` puts `getSocial` in charge of the request.
 */
export const getLeagueSocialThunk = question<LeagueSocialData, LeagueIds>(
  'getLeagueSocialThunk',
  ({ clubId }) =>
    publicUrl(`${SOCIAL_BASE_URL}/social/getLeagueSocialData`, {
      clubId,
      userId: getUserLoginDetails(getState())?.userId,
    }),
  { send: getSocial },
)

/** Follows a league's page or stops following it. A failure rejects, for the caller to undo. */
export const followUnfollowThunk = createAsyncThunk(
  'followUnfollowThunk',
  ({ pageIdToFollow, action }: { pageIdToFollow?: Id; action: 'FOLLOWED' | 'UNFOLLOWED' }) =>
    getSocial(requestUrl(`${SOCIAL_BASE_URL}/league/followUnfollow`, { pageIdToFollow, action })),
)

// Its matches, tables and statistics

export const getSeriesListThunk = question<SeriesList, LeagueIds & { limit?: number }>(
  'getSeriesListThunk',
  ({ clubId, limit }) => requestUrl('/series/getSeriesList', { clubId, ...optional({ limit }) }),
)

/**
 * Callers pass `seriesID`, but the service is sent `seriesId`. Without a series the teams of the
 * whole league are asked for.
 */
export const getTeamsListThunk = question<TeamsList, LeagueIds & { seriesID?: Id }>(
  'getTeamsListThunk',
  ({ clubId, seriesID }) => requestUrl('/team/getTeamsList', { clubId, ...optional({ seriesId: seriesID }) }),
)

/**
 * A match is told apart by its club and match ids together. The answer is the array of rows
 * itself, so no `rows` option is needed, and `pageSize` repeats the default `limit` of 50.
 */
export const getLeagueMatchesThunk = question<MatchListItem[], TeamIds & Page>(
  'getLeagueMatchesThunk',
  ({ clubId, seriesId, teamId, limit = 50, offSet }) =>
    requestUrl('/match/getMatches', { clubId, ...optional({ seriesId, teamId, limit, offSet }) }),
  { pageSize: 50, ids: ['clubId', 'matchId'] },
)

/**
 * Here the rows sit inside an object, next to `canCreate`, so `rows` names the field that holds
 * them. The `fixtureId` in `ids` is also what `deleteFixtureThunk` names a deleted row by.
 */
export const getLeagueSchedulesThunk = question<SchedulesList, TeamIds & Page & { year?: Id }>(
  'getLeagueSchedulesThunk',
  ({ clubId, seriesId, teamId, limit = 50, year, offSet }) =>
    requestUrl('/match/getSchedule', { clubId, ...optional({ seriesId, teamId, limit, year, offSet }) }),
  { rows: 'fixtureList', pageSize: 50, ids: ['fixtureId'] },
)

/** What is told of a series, or of one team in it. */
const seriesUrl =
  (path: string) =>
  ({ clubId, seriesId, teamId, powerplay }: LeaderboardIds) =>
    requestUrl(path, { clubId, seriesId, ...optional({ teamId, powerPlay: powerplay }) })

/**
 * `seriesUrl` is called once, when the module loads, and returns the function that builds the URL
 * for each request.
 */
export const getPointsTableThunk = question<PointsTableGroup[], TeamIds>(
  'getPointsTableThunk',
  seriesUrl('/team/getPointsTable'),
)
export const getNumbersThunk = question<SeriesNumbers, SeriesIds>('getNumbersThunk', seriesUrl('/series/getNumbers'))
/**
 * Typed with `TeamIds`, so a caller can't ask for power plays here; only the three leaderboards
 * below take `powerplay`.
 */
export const getPlayerStatsThunk = question<TopStatItem[], TeamIds>(
  'getPlayerStatsThunk',
  seriesUrl('/stats/getAllTopStats'),
)
export const getPlayerRankingsThunk = question<PlayerRankingRow[], TeamIds>(
  'getPlayerRankingsThunk',
  seriesUrl('/league/getPlayerRankings'),
)
/**
 * The caller's `powerplay` is sent as `powerPlay`, the spelling that `seriesUrl` gives it.
 */
export const getBattingStatsThunk = question<BattingLeaderRow[], LeaderboardIds>(
  'getBattingStatsThunk',
  seriesUrl('/stats/getBattingStats'),
)
export const getBowlingStatsThunk = question<BowlingLeaderRow[], LeaderboardIds>(
  'getBowlingStatsThunk',
  seriesUrl('/stats/getBowlingStats'),
)
/**
 * "Feilding" is part of the path that is requested and of the `type` in `TopStatItem`, so
 * correcting the spelling here alone would change the request.
 */
export const getFeildingStatsThunk = question<FieldingLeaderRow[], LeaderboardIds>(
  'getFeildingStatsThunk',
  seriesUrl('/stats/getFeildingStats'),
)

/**
 * Deletes on the service first and then takes the row out of the answers that are held, so the
 * list needn't be loaded again.
 */
export const deleteFixtureThunk = createAsyncThunk(
  'deleteFixtureThunk',
  async ({ clubId, fixtureId }: LeagueIds & { fixtureId: Id }, { dispatch }) => {
    const reply = await getAnswer(requestUrl('/admin/deleteFixture', { clubId, fixtureId }))
    // The thunk can fulfil with a reply that isn't done; the row then stays. Callers get the reply
    // and have to judge it too, since fulfilment alone doesn't mean deletion.
    if (isDone(reply)) dispatch(rowDeleted({ fixtureId }))
    return reply
  },
)
/**
 * Unlike the deletion of a fixture, this dispatches no `rowDeleted`, so a caller that shows teams
 * has to bring its list up to date.
 */
export const deleteTeamThunk = createAsyncThunk('deleteTeamThunk', ({ clubId, teamId }: LeagueIds & { teamId: Id }) =>
  getAnswer(requestUrl('/admin/deleteTeam', { clubId, teamId })),
)

// A series and a team

export const getSeriesDetailsThunk = question<SeriesInfo, SeriesIds>('getSeriesDetailsThunk', ({ clubId, seriesId }) =>
  requestUrl('/series/getSeriesDetails', { clubId, seriesId }),
)

/**
 * `leagueTeamSlice` stores the fulfilled answer under the `teamId` of the argument.
 */
export const getTeamThunk = question<TeamDetails, TeamIds>('getTeamThunk', ({ clubId, seriesId, teamId }) =>
  requestUrl('/team/getTeam', { clubId, seriesId, teamId }),
)

/**
 * The players come with flags that tell whether the user may add or remove some.
 */
export const getTeamPlayersThunk = question<TeamPlayersList, LeagueIds & { teamId?: Id }>(
  'getTeamPlayersThunk',
  ({ clubId, teamId }) => requestUrl('/team/getTeamPlayers', { clubId, teamId }),
)

/**
 * The league goes into the URL; the players, known and new, go into the body. The payload has a
 * `clubId` of its own, which isn't compared with the one in the URL.
 */
export const addPlayerToTeamThunk = createAsyncThunk(
  'addPlayerToTeamThunk',
  ({ clubId, data }: LeagueIds & { data: AddTeamPlayersPayload }) =>
    postAnswer(requestUrl('/admin/addPlayerToTeam', { clubId }), data),
)

/**
 * The array of numbers is itself the body, with no object around it.
 */
export const deletePlayerFromTeamThunk = createAsyncThunk(
  'deletePlayerFromTeamThunk',
  ({ clubId, teamId, data }: LeagueIds & { teamId: Id; data: number[] }) =>
    postAnswer(requestUrl('/admin/deletePlayerFromTeam', { clubId, teamId }), data),
)

// Who wants to join

export const getUnApprovedPlayersThunk = question<UnapprovedPlayer[], LeagueIds>(
  'getUnApprovedPlayersThunk',
  ({ clubId }) => requestUrl('/admin/getUnApprovedPlayers', { clubId }),
)

export const getProfileClaimsThunk = question<ProfileClaim[], LeagueIds>('getProfileClaimsThunk', ({ clubId }) =>
  requestUrl('/admin/getProfileClaims', { clubId }),
)

/**
 * Changes something on the service although it is a `question`: its ids all fit into the URL, so
 * there is no body to post.
 */
export const approvePlayerThunk = question<unknown, LeagueIds & { playerId: Id }>(
  'approvePlayerThunk',
  ({ clubId, playerId }) => requestUrl('/admin/approvePlayer', { clubId, playerId }),
)

/** Turns a waiting player away. */
export const removePlayerThunk = question<unknown, LeagueIds & { playerId: Id }>(
  'removePlayerThunk',
  ({ clubId, playerId }) => requestUrl('/admin/deletePlayer', { clubId, playerId }),
)

/**
 * One path serves both outcomes, and `action` goes into the URL word for word, so its two values
 * must stay as the service knows them.
 */
export const approveRejectProfileClaimThunk = question<
  unknown,
  LeagueIds & { playerId: Id; action: 'approve' | 'reject' }
>('approveRejectProfileClaimThunk', ({ clubId, playerId, action }) =>
  requestUrl('/admin/approveRejectProfileClaim', { clubId, playerId, action }),
)
