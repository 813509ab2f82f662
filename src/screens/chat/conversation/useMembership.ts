import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'

import { getChatConversationsListThunk, type ChatConversation } from '#/api/chat'
import { useAnswer } from '#/core/answers/useAnswer'
import { getOwnUserId } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { useClose } from '#/screens/shared/useClose'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'

import { findConversation, includesId, isGroup } from '../conversations'

const EVERY_MILLIS = 30_000

/** Closes a group once the user has been taken out of it, which only the list of conversations tells. */
export function useMembership(conversation: ChatConversation) {
  const { t } = useTranslation()
  const ownId = useSelector(getOwnUserId)
  const every = isGroup(conversation) ? EVERY_MILLIS : undefined
  const { data: list } = useAnswer(getChatConversationsListThunk, {}, { every })
  const listed = findConversation(list, conversation)
  const isMember = Boolean(listed) && !includesId(listed!.chatDeletedMembers, ownId)
  const isOnTop = useIsFocused()
  const close = useClose()
  // A list from before the group was made doesn't know of it yet.
  const wasMember = useRef(false)
  useEffect(() => {
    if (isMember) wasMember.current = true
    if (isMember || !wasMember.current || !list || !every || !isOnTop) return
    wasMember.current = false
    close()
    ShowToast({ title: t('TAKEN_OUT_OF_GROUP'), variant: 'Error' })
  })
}
