/*
 * Fits the players who want to join a league to the shared approvals page. The clubId of the route
 * loads them, applicantOf turns each record into an applicant, and the same clubId goes out with
 * each decision. The screen keeps no list of its own: the page reloads the answer it is given.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import { decideOnPlayer, getUnApprovedPlayersThunk, type UnapprovedPlayer } from '#/api/players'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'

import { ApprovalsPage } from './ApprovalsPage'
import type { Applicant } from './ApprovePlayersComponent'

/**
 * Each inner array is one row of the card. Labels within a row must differ, since they serve as
 * the keys there. The email has a row to itself.
 */
const applicantOf = (player: UnapprovedPlayer): Applicant => ({
  playerId: player.playerID,
  name: player.fullName,
  picture: player.profilepic_file_path,
  facts: [
    [
      { label: 'Series Name', value: player.latestLeagueName },
      { label: 'Joining Team', value: player.teamName, isMarked: true },
    ],
    [
      { label: 'Date of birth', value: player.dateOfBirth },
      { label: 'Playing role', value: player.playingRole },
    ],
    [
      { label: 'Batting style', value: player.battingStyle },
      { label: 'Bowling style', value: player.bowlingStyle },
    ],
    [
      { label: 'Registered on', value: player.createDate },
      { label: 'Phone No', value: player.contactNo },
    ],
    [{ label: 'Email', value: player.email }],
  ],
})

/** The players who want to join a league. */
export default function ApprovePlayersScreen() {
  const { t } = useTranslation()
  const { clubId } = useRoute<RouteProp<RootRoutes, 'ApprovePlayersScreen'>>().params
  // Without data, applicants is undefined rather than an empty list.
  const answer = useAnswer(getUnApprovedPlayersThunk, { clubId })
  return (
    <ApprovalsPage
      clubId={clubId}
      answer={answer}
      applicants={answer.data?.map(applicantOf)}
      emptyText={t('PLAYER_APPROVAL_EMPTY')}
      count="approvePlayersCount"
      decide={(playerId, decision) => decideOnPlayer({ clubId, playerId }, decision)}
    />
  )
}
