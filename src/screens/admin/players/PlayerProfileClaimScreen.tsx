/*
 * Fits the claims on player profiles to the shared approvals page. The clubId of the route loads
 * the claims and goes out again with each decision, along with the playerId that the page hands
 * back. The page also reloads the answer afterwards.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import { decideOnClaim, getProfileClaimsThunk, type ProfileClaim } from '#/api/players'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'

import { ApprovalsPage } from './ApprovalsPage'
import type { Applicant } from './ApprovePlayersComponent'

/**
 * A claim has a single row of facts. Its playerId is that of the claimed player, so two claims can
 * carry the same one.
 */
const applicantOf = ({ playerId, playerName, profilepic_file_path, email, createdDate }: ProfileClaim): Applicant => ({
  playerId,
  name: playerName,
  picture: profilepic_file_path,
  facts: [
    [
      { label: 'Email', value: email },
      { label: 'Registered on', value: createdDate },
    ],
  ],
})

/** The users who say that a player's profile is theirs. */
export default function PlayerProfileClaimScreen() {
  const { t } = useTranslation()
  const { clubId } = useRoute<RouteProp<RootRoutes, 'PlayerProfileClaimScreen'>>().params
  const answer = useAnswer(getProfileClaimsThunk, { clubId })
  return (
    <ApprovalsPage
      clubId={clubId}
      answer={answer}
      applicants={answer.data?.map(applicantOf)}
      emptyText={t('NO_PROFILE_CLAIMS')}
      count="profileClaimsCount"
      decide={(playerId, decision) => decideOnClaim({ clubId, playerId }, decision)}
    />
  )
}
