import { question } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { send } from '#/core/rest/send'

import type { Id, LeagueIds, TeamIds } from './ids'

/** A player who waits until the league lets him in. */
export interface UnapprovedPlayer {
  playerID: number
  fullName: string
  profilepic_file_path?: string
  /** The series that he wants to play in. */
  latestLeagueName?: string
  teamName?: string
  dateOfBirth?: string
  playingRole?: string
  battingStyle?: string
  bowlingStyle?: string
  createDate?: string
  contactNo?: string
  email?: string
}

/** Somebody who says that a player's profile is his. */
export interface ProfileClaim {
  playerId: number
  playerName: string
  profilepic_file_path?: string
  email?: string
  createdDate?: string
}

/** A player as the service's lists name him. */
export interface ListedPlayer {
  playerID: number
  firstName?: string
  lastName?: string
}

/** The players of a club whose names hold a text. */
export const getClubPlayersThunk = ({ clubId, teamId, searchStr }: TeamIds & { searchStr: string }) =>
  send<ListedPlayer[]>(
    requestUrl('/scoring/livescore/getClubPlayers', { clubId, teamId: teamId || undefined, searchStr }),
  )

// Who wants to join

export const getUnApprovedPlayersThunk = question<UnapprovedPlayer[], LeagueIds>(
  'getUnApprovedPlayersThunk',
  ({ clubId }) => requestUrl('/admin/getUnApprovedPlayers', { clubId }),
)

export const approvePlayerThunk = ({ clubId, playerId }: LeagueIds & { playerId: Id }) =>
  send(requestUrl('/admin/approvePlayer', { clubId, playerId }))

/** Turns a waiting player away. */
export const removePlayerThunk = ({ clubId, playerId }: LeagueIds & { playerId: Id }) =>
  send(requestUrl('/admin/deletePlayer', { clubId, playerId }))

export const getProfileClaimsThunk = question<ProfileClaim[], LeagueIds>('getProfileClaimsThunk', ({ clubId }) =>
  requestUrl('/admin/getProfileClaims', { clubId }),
)

export const approveRejectProfileClaimThunk = ({
  clubId,
  playerId,
  action,
}: LeagueIds & { playerId: Id; action: 'approve' | 'reject' }) =>
  send(requestUrl('/admin/approveRejectProfileClaim', { clubId, playerId, action }))
