/*
 * Shows the header and the name of the person whom the route's userId or playerId points to. The
 * ids go from the route into the request, and its answer supplies the name and the picture. The
 * signed-in user's id is compared with the answer's to decide on the edit flag.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { ScrollView } from 'react-native'
import { useSelector } from 'react-redux'

import { useAnswer } from '#/core/answers/useAnswer'
import { getUserLoginDetails } from '#/core/state/selectors'
import type { RootRoutes } from '#/navigation/routes'
import { DetailsHeader } from '#/screens/shared/DetailsHeader'
import { HtmlEntitiesText } from '#/ui/controls/HtmlEntitiesText'
import { LoaderComponent } from '#/ui/controls/LoaderComponent'

import { getUserDetailsThunk } from './profileThunks'

/** The profile of a user or a player. */
export default function UserProfileTabs() {
  const { userId, playerId } = useRoute<RouteProp<RootRoutes, 'UserProfileTabs'>>().params
  const { data: user, isLoading } = useAnswer(getUserDetailsThunk, { userId, playerId })
  const ownId = useSelector(getUserLoginDetails)?.userId
  // The early returns come after the hooks, which have to run in the same order on each render.
  if (isLoading) return <LoaderComponent />
  // Nothing is loading and there is no user: the screen stays blank.
  if (!user) return null
  const name = `${user.firstName} ${user.lastName}`
  return (
    <ScrollView>
      <DetailsHeader
        type="player"
        title={name}
        logoFilePath={user.profileImagePath}
        userId={userId}
        playerId={playerId}
        renderEditFlag={user.userId === ownId}
      />
      <HtmlEntitiesText text={name} variant="semiBoldText17Black" style={{ textAlign: 'center', padding: 10 }} />
    </ScrollView>
  )
}
