import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { useSelector } from 'react-redux'

import { getUserStatusAndActivityDateThunk, updateMessageStatusThunk, type ChatConversation } from '#/api/chat'
import { isSameId } from '#/api/ids'
import { getIsConnected, getOwnUserId } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { onAppStateChange } from '#/platform/appState'

import { currentMembers, includesId, isGroup } from '../conversations'
import { followIncomingMessages, updateMessageStatus } from '../liveChat'
import { SocketApis } from '../SocketApis'
import { heldMessages, refreshMessages } from './heldMessages'

/** By then the screen stands. */
const SET_UP_MILLIS = 1000

/** Keeps an open conversation up to date while it is on top, and tells the others that their messages are read. */
export function useFollowing(conversation: ChatConversation) {
  const { conversationId, otherUserId, chatBlockedMembers } = conversation

  const open = useEffectEvent((status: 'Delivered' | 'READ') => {
    if (conversationId) void updateMessageStatusThunk({ conversationId, status })
    // Without any the screen asks for them itself.
    if (heldMessages(conversation)) void refreshMessages(conversation)
    if (otherUserId) void getUserStatusAndActivityDateThunk({ receiver: otherUserId })
  })
  useEffect(() => open('Delivered'), [])

  const reportRead = useEffectEvent(async () => {
    if (!conversationId || includesId(chatBlockedMembers, otherUserId)) return
    const ownId = getOwnUserId(getState())
    const others = currentMembers(conversation).filter((member) => !isSameId(member, ownId))
    await updateMessageStatus(conversationId, (isGroup(conversation) ? others : [otherUserId!]).map(String))
  })
  const isConnected = useSelector(getIsConnected)
  const isOnTop = useIsFocused()
  useEffect(() => {
    if (!isOnTop || isConnected === false) return
    let hasConnection = false
    const setUp = async () => {
      hasConnection = true
      await followIncomingMessages().catch((error) => console.log('No connection for the chat:', error))
      await reportRead()
    }
    const timer = setTimeout(setUp, SET_UP_MILLIS)
    const stop = onAppStateChange((state) => {
      if (state !== 'active') return
      open('READ')
      void reportRead()
    })
    return () => {
      clearTimeout(timer)
      stop()
      if (hasConnection) void SocketApis.unSubscribe()
    }
  }, [isOnTop, isConnected])
}
