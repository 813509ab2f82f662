import { ScrollView } from 'react-native'
import { useSelector } from 'react-redux'

import { getUserDetails, getUserLoginDetails } from '#/core/state/selectors'
import { DetailsHeader } from '#/screens/shared/DetailsHeader'
import { HtmlEntitiesText } from '#/ui/controls/HtmlEntitiesText'

import type { UserDetails } from './accountTypes'

/** The profile of a user, whose details are loaded before it opens. */
export default function UserProfileTabs() {
  const user: UserDetails | undefined = useSelector(getUserDetails)
  const ownId = useSelector(getUserLoginDetails)?.userId
  if (!user) return null
  const name = `${user.firstName} ${user.lastName}`
  return (
    <ScrollView>
      <DetailsHeader
        type="player"
        title={name}
        logoFilePath={user.profileImagePath}
        playerId={user.playerID}
        userId={user.userId}
        renderEditFlag={user.userId === ownId}
      />
      <HtmlEntitiesText text={name} variant="semiBoldText17Black" style={{ textAlign: 'center', padding: 10 }} />
    </ScrollView>
  )
}
