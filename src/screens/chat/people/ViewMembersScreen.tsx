/*
 * Lists the current members of a group and lets an admin remove those who aren't admins. The rows
 * are put together by `peopleOf` from three sources: the group as the conversation list knows it,
 * the names of its members, and the user's connections, which add surnames and pictures. A removal
 * runs under `useBusy`, goes through `changeMembers`, and closes the screen once the service has
 * accepted it.
 */
import { useSelector } from 'react-redux'

import { getChatMembersThunk } from '#/api/chat'
import { isSameId, type Id } from '#/api/ids'
import { getConnectionsListThunk } from '#/api/people'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { fullName } from '#/core/format'
import { isDone } from '#/core/rest/judge'
import { getOwnUserId } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { useClose } from '#/screens/shared/useClose'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { includesId, titleOf } from '../conversations'
import { useConversation } from '../useConversation'
import { PersonLine } from './ChatConnectionCard'
import { peopleOf } from './connections'
import { changeMembers } from './groups'
import { PeopleRows } from './PeopleRows'

/** Who is in a group. Its admins can take out the others. */
export default function ViewMembersScreen() {
  const { t } = useTranslation()
  const group = useConversation()
  const ownId = useSelector(getOwnUserId)
  // The names are keyed by user id and serve for members who aren't among the connections.
  const names = useAnswer(getChatMembersThunk, { conversationId: group.conversationId! })
  const connections = useAnswer(getConnectionsListThunk, {})
  const { isBusy, run } = useBusy()
  const close = useClose()
  // Asked twice for each row: the user has to be an admin and the person must not be one. With
  // admins 8 and 12, user 8 sees no button beside 8 or 12, so admins can't remove themselves or
  // each other here.
  const isAdmin = (userId?: Id) => includesId(group.groupAdmins, userId)

  const remove = (userId: Id) =>
    run(async () => {
      const reply = await told(titleOf(group), changeMembers(group, 'REMOVE', [userId]))
      // After a refusal the screen stays open with its list, so the removal can be tried again.
      if (!isDone(reply)) return
      close()
      if (reply.data) ShowToast({ title: reply.data })
    })
  if (isBusy || names.isLoading || connections.isLoading) return <LoaderComponent />
  // Only missing names replace the list. Without connections `peopleOf` falls back to the names
  // alone, so that failure isn't shown.
  if (names.failure) return <NothingThere answer={names} text="" />
  return (
    <Box bg={newDesignColors.white} style={{ flex: 1 }}>
      <PeopleRows
        people={peopleOf(group, connections.data, names.data)}
        renderPerson={(person) => (
          <PersonLine person={person} name={isSameId(person.userId, ownId) ? 'You' : undefined}>
            {isAdmin(ownId) && !isAdmin(person.userId) && (
              <IconButton
                name="trash"
                label={`${t('DELETE')} ${decodeEntities(fullName(person))}`}
                color={newDesignColors.red}
                onPress={() => remove(person.userId)}
              />
            )}
          </PersonLine>
        )}
      />
    </Box>
  )
}
