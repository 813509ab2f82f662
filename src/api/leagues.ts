import { change, outcomeOf, renew } from '#/core/answers/change'
import { askAside } from '#/core/answers/held'
import { question } from '#/core/answers/question'
import { isDone } from '#/core/rest/judge'
import { plainRequest } from '#/core/rest/plainRequest'
import { editionParams, optional, publicUrl, requestUrl } from '#/core/rest/requestUrl'
import { sendQuietly } from '#/core/rest/send'
import { isEdition, SOCIAL_BASE_URL } from '#/core/settings'
import { getOwnUserId } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'

import { type Id, isSameId, type LeagueIds } from './ids'
import { type HeaderPicture, saveHeaderPicture } from './media'

/** A league of a list of leagues. Links know only its id. */
export interface LeagueListItem {
  clubId: Id
  clubName?: string
  logo_file_path?: string
  location?: string
  /** "Playing", "Following", or the app's own "Recent". */
  role?: string
  sport?: string
  status?: string
  isAcademy?: number
  allowPlayerCustomId?: number
}

/** A league as its page shows it. Paths are those of the service. */
export interface LeagueDetails {
  clubName: string
  location: string
  logoFilePath: string
  backGroundImagePath: string
  aboutClub: string
  /** The name of one of its series. */
  currentSeries: string
  /** 1 when the user administers the league. */
  canApprovePlayers: 0 | 1
  canApproveProfileClaims: 0 | 1
  approvePlayersCount: number
  profileClaimsCount: number
}

export interface LeagueSocialData {
  /** The league's page in the social part of the service. */
  pageId?: Id
  /** 1 when the user follows the league. The social part of the service writes numbers as texts too. */
  following?: Id
  followersCount?: Id
}

export interface SponsorItem {
  title?: string
  imagePath?: string
  link?: string
}

export interface AlbumItem {
  albumId: number
  name: string
  albumDate?: string
  noOfPhotos?: number
  coverPhoto?: { imagePath?: string }
}

export interface AlbumPhoto {
  photoId: number
  description?: string
  imagePath?: string
  /** The page of a video; empty for a photo. */
  videoLink?: string
}

export interface LeagueDocument {
  name: string
  description?: string
  url: string
  /** YYYY/MM/DD */
  date?: string
  /** In kilobytes. */
  size?: number
}

export interface LeagueCreateBody {
  name: string
  sport: string
  email: string
  city: string
  state: string
  /** Its code. */
  country: string
  phone: string
  estimatedCount: number
}

// Lists of leagues

/** The leagues of the edition, or those of the user. */
export const getleaguesThunk = question<LeagueListItem[], object>('getleaguesThunk', () =>
  requestUrl(isEdition() ? '/league/getClubList' : '/player/mygame/my-clubs', editionParams()),
)

/** The leagues of the user, also where the edition lists others. */
export const getOwnLeaguesThunk = question<LeagueListItem[], object>('getOwnLeaguesThunk', () =>
  requestUrl('/player/mygame/my-clubs', editionParams()),
)

/** The leagues of the user, whatever the edition. */
const getLeaguesEverywhere = question<LeagueListItem[], object>('getLeaguesEverywhere', () =>
  requestUrl('/player/mygame/my-clubs'),
)

/** The leagues of a user. */
export const getMyClubsThunk = question<LeagueListItem[], { playerId: Id }>('getMyClubsThunk', ({ playerId: userId }) =>
  requestUrl('/player/mygame/my-clubs', { userId, ...editionParams() }),
)

// One league

export const getleaguesDetailsThunk = question<LeagueDetails, LeagueIds>('getleaguesDetailsThunk', ({ clubId }) =>
  requestUrl('/league/getLeagueDetails', { clubId }),
)

export const getSponsorThunk = question<SponsorItem[], LeagueIds>('getSponsorThunk', ({ clubId }) =>
  requestUrl('/sponsor/getAll', { clubId }),
)

export const getAlbumsThunk = question<AlbumItem[], LeagueIds & { teamId?: Id }>(
  'getAlbumsThunk',
  ({ clubId, teamId }) => requestUrl('/media/getAlbums', { clubId, ...optional({ teamId }) }),
)

export const getAlbumByIdThunk = question<{ photos?: AlbumPhoto[] }[], LeagueIds & { albumId: Id }>(
  'getAlbumByIdThunk',
  ({ clubId, albumId }) => requestUrl('/media/getAlbumById', { clubId, albumId }),
)

export const getDocumentsThunk = question<LeagueDocument[], LeagueIds>('getDocumentsThunk', ({ clubId }) =>
  requestUrl('/user/getDocuments', { clubId }),
)

/** Creates a league, and gives its id and what the service says of it. */
export async function createLeague(league: LeagueCreateBody) {
  let created: { clubId: Id; message?: string } | undefined
  const known = await askAside(getLeaguesEverywhere, {})
  const reply = await outcomeOf({
    tell: () => sendQuietly<typeof created>(requestUrl('/league/createUpdateLeague'), league),
    question: getLeaguesEverywhere,
    about: {},
    isMade(leagues = []) {
      const isNew = ({ clubId, clubName }: LeagueListItem) =>
        clubName === league.name && !known?.data?.some((older) => isSameId(older.clubId, clubId))
      created = isDone(known) ? leagues.find(isNew) : undefined
      return Boolean(created)
    },
  })
  void renew(getleaguesThunk)
  void renew(getOwnLeaguesThunk)
  return reply && { ...reply, data: created ?? (reply.data as typeof created) }
}

export const saveClubsLogoThunk = ({ clubId, ...picture }: LeagueIds & HeaderPicture) =>
  saveHeaderPicture('Club', picture, getleaguesDetailsThunk, { clubId })

// Its followers

/** The social part of the service knows no session: these requests stay outside the REST client and raise no modal. */
const getSocial = <Data>(url: string) => plainRequest<Data>(url, { headers: { 'Content-Type': 'application/json' } })

export const getLeagueSocialThunk = question<LeagueSocialData, LeagueIds>(
  'getLeagueSocialThunk',
  ({ clubId }) =>
    publicUrl(`${SOCIAL_BASE_URL}/social/getLeagueSocialData`, {
      clubId,
      userId: getOwnUserId(getState()),
    }),
  { ids: ['pageId'], send: getSocial },
)

export const isFollowed = ({ following }: LeagueSocialData = {}) => Number(following) === 1

/** Follows a league's page or stops following it. */
export const followUnfollowThunk = ({
  clubId,
  pageIdToFollow,
  action,
}: LeagueIds & {
  pageIdToFollow?: Id
  action: 'FOLLOWED' | 'UNFOLLOWED'
}) =>
  change({
    tell: () => getSocial(requestUrl(`${SOCIAL_BASE_URL}/league/followUnfollow`, { pageIdToFollow, action })),
    question: getLeagueSocialThunk,
    about: { clubId },
    isMade: (now) => isFollowed(now) === (action === 'FOLLOWED'),
    isRepeatable: true,
  })
