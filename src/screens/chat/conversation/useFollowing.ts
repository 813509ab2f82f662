import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { useSelector } from 'react-redux'

import { getUserStatusAndActivityDateThunk, updateMessageStatusThunk, type ChatConversation } from '#/api/chat'
import { getIsConnected } from '#/core/state/selectors'
import { onAppStateChange } from '#/platform/appState'

import { follow, followIncomingMessages, stopFollowing } from '../liveChat'
import { SocketApis } from '../SocketApis'

/** By then the screen stands. */
const SET_UP_MILLIS = 1000

/** Keeps an open conversation up to date while it is on top, and tells the others that their messages are read. */
export function useFollowing(conversation: ChatConversation) {
  const { conversationId, otherUserId } = conversation

  const askStatus = () => void (otherUserId && getUserStatusAndActivityDateThunk({ receiver: otherUserId }))
  const open = useEffectEvent(() => {
    if (conversationId) void updateMessageStatusThunk({ conversationId, status: 'Delivered' })
    askStatus()
  })
  useEffect(() => open(), [])

  const bringUpToDate = useEffectEvent(() => follow(conversation))
  const returnToFront = useEffectEvent(async () => {
    askStatus()
    if (await follow(conversation)) void updateMessageStatusThunk({ conversationId: conversationId!, status: 'READ' })
  })
  const isConnected = useSelector(getIsConnected) !== false
  const isFollowed = useIsFocused() && isConnected
  useEffect(() => {
    if (!isFollowed) return
    void bringUpToDate()
    return stopFollowing
  }, [isFollowed, conversationId])

  useEffect(() => {
    if (!isFollowed) return
    let hasConnection = false
    const timer = setTimeout(() => {
      hasConnection = true
      followIncomingMessages().catch((error) => console.log('No connection for the chat:', error))
    }, SET_UP_MILLIS)
    const stop = onAppStateChange((state) => state === 'active' && void returnToFront())
    return () => {
      clearTimeout(timer)
      stop()
      if (hasConnection) void SocketApis.unSubscribe()
    }
  }, [isFollowed])
}
