/*
 * Lets the user tick people among the connections and passes the ticked ids on in one of two ways.
 * For the type 'createGroup' the next step is NewGroupScreen; otherwise the ids are sent off at
 * once as new members of the group at hand. The ticks live in the store, in
 * chat.selectedConnections, so NewGroupScreen can read and change the same selection.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import type { Id } from '#/api/ids'
import { isDone } from '#/core/rest/judge'
import { dispatch } from '#/core/state/storeRef'
import { t } from '#/i18n'
import { openScreen, screenInFront } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box } from '#/ui/kit/Box'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { setSelectedConnections } from '../chatSlice'
import { currentMembers, includesId } from '../conversations'
import { useConversation } from '../useConversation'
import { ChatConnectionCard } from './ChatConnectionCard'
import type { Person } from './connections'
import { FloatingNext } from './FloatingNext'
import { changeMembers, togglePicked } from './groups'
import { Connections } from './PeopleRows'

/** Picks people for a new group, or for one that there is. */
export default function AddGroupMembersScreen() {
  const { type } = useRoute<RouteProp<RootRoutes, 'AddGroupMembersScreen'>>().params
  // The effect does nothing but return its cleanup, so the ticks last as long as this screen is
  // mounted, even with NewGroupScreen above it, and are emptied when it goes.
  useEffect(() => () => void dispatch(setSelectedConnections([])), [])
  return (
    <Box bg={newDesignColors.white} style={{ flex: 1 }}>
      {type === 'createGroup' ? <MembersOfNewGroup /> : <NewMembers />}
    </Box>
  )
}

/**
 * The ids that the picker hands over are ignored here, because NewGroupScreen reads them from the
 * store.
 */
const MembersOfNewGroup = () => <PeoplePicker onPressNext={() => openScreen('NewGroupScreen')} />

function NewMembers() {
  const group = useConversation()
  const members = currentMembers(group)
  const { isBusy, run } = useBusy()
  const close = useClose()
  const add = (people: Id[]) =>
    run(async () => {
      // Taken before the request, so that the check after it is about the screen from which the
      // people were added.
      const isInFront = screenInFront()
      const reply = await told(t('ADD_GROUP_MEMBERS'), changeMembers(group, 'ADD', people))
      if (!isDone(reply)) return
      // Who has left may be picking others by now.
      if (isInFront()) dispatch(setSelectedConnections([]))
      close()
      if (reply.data) ShowToast({ title: reply.data })
    })
  // The loader unmounts the picker, but not the ticks in the store. After a refusal the same
  // people are still ticked for another try.
  if (isBusy) return <LoaderComponent />
  return <PeoplePicker isOffered={({ userId }) => !includesId(members, userId)} onPressNext={add} />
}

interface PeoplePickerProps {
  isOffered?: (person: Person) => boolean
  onPressNext: (people: Id[]) => void
}

/**
 * The button is there only once somebody is ticked: one gives "Add 1 Member", three give "Add 3
 * Members".
 */
function PeoplePicker({ isOffered, onPressNext }: PeoplePickerProps) {
  const picked = useSelector((state: RootState) => state.chat.selectedConnections)
  return (
    <>
      <Connections
        isOffered={isOffered}
        renderPerson={(person) => (
          <ChatConnectionCard
            item={person}
            onPressCallback={togglePicked}
            isConnectionSelected={includesId(picked, person.userId)}
          />
        )}
      />
      {picked.length > 0 && (
        <FloatingNext
          title={`Add ${picked.length} ${picked.length === 1 ? 'Member' : 'Members'}`}
          onPress={() => onPressNext(picked)}
        />
      )}
    </>
  )
}
