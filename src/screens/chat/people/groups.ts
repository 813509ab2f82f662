import { addRemoveMembersThunk, getChatMembersThunk, type ChatConversation } from '#/api/chat'
import { isSameId, type Id } from '#/api/ids'
import { ask } from '#/core/answers/held'
import { isDone } from '#/core/rest/judge'
import { dispatch, getState } from '#/core/state/storeRef'
import { toggled } from '#/core/toggled'

import { setSelectedConnections } from '../chatSlice'
import { includesId, listedConversation } from '../conversations'
import { changeListed } from '../liveChat'
import type { Person } from './connections'

/** Picks a person for a group, or gives him up again. */
export function togglePicked({ userId }: Person) {
  dispatch(setSelectedConnections(toggled(getState().chat.selectedConnections, userId, isSameId)))
}

/** Adds people to a group, or takes them out. From then on messages reach those who are in it. */
export async function changeMembers(group: ChatConversation, action: 'ADD' | 'REMOVE', people: Id[]) {
  const conversationId = group.conversationId!
  const reply = await addRemoveMembersThunk({ conversationId, action, data: people })
  if (!isDone(reply)) return reply

  const { members = [], chatDeletedMembers = [] } = listedConversation(group) ?? group
  const withPeople = (ids: Id[]) => [...ids, ...people.filter((person) => !includesId(ids, person))]
  changeListed(
    conversationId,
    action === 'ADD'
      ? {
          members: withPeople(members),
          chatDeletedMembers: chatDeletedMembers.filter((member) => !includesId(people, member)),
        }
      : { chatDeletedMembers: withPeople(chatDeletedMembers) },
  )
  await ask(getChatMembersThunk, { conversationId })
  return reply
}
