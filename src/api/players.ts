import { outcomeOf } from '#/core/answers/change'
import { question } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { lookUp, sendQuietly } from '#/core/rest/send'

import { type Id, isSameId, type LeagueIds, type TeamIds } from './ids'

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
  lookUp<ListedPlayer[]>(
    requestUrl('/scoring/livescore/getClubPlayers', { clubId, teamId: teamId || undefined, searchStr }),
  )

// Who wants to join

export type Decision = 'approve' | 'reject'

export const getUnApprovedPlayersThunk = question<UnapprovedPlayer[], LeagueIds>(
  'getUnApprovedPlayersThunk',
  ({ clubId }) => requestUrl('/admin/getUnApprovedPlayers', { clubId }),
)

/** Lets a waiting player in, or turns him away. */
export const decideOnPlayer = ({ clubId, playerId }: LeagueIds & { playerId: Id }, decision: Decision) =>
  outcomeOf({
    tell: () =>
      sendQuietly(
        requestUrl(`/admin/${decision === 'approve' ? 'approvePlayer' : 'deletePlayer'}`, { clubId, playerId }),
      ),
    question: getUnApprovedPlayersThunk,
    about: { clubId },
    isMade: (waiting = []) => !waiting.some(({ playerID }) => isSameId(playerID, playerId)),
  })

export const getProfileClaimsThunk = question<ProfileClaim[], LeagueIds>('getProfileClaimsThunk', ({ clubId }) =>
  requestUrl('/admin/getProfileClaims', { clubId }),
)

export const decideOnClaim = ({ clubId, playerId }: LeagueIds & { playerId: Id }, action: Decision) =>
  outcomeOf({
    tell: () => sendQuietly(requestUrl('/admin/approveRejectProfileClaim', { clubId, playerId, action })),
    question: getProfileClaimsThunk,
    about: { clubId },
    isMade: (claims = []) => !claims.some((claim) => isSameId(claim.playerId, playerId)),
  })
