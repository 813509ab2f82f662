/*
 * Lets the user pick conversations and sends the selected messages to each of them, after turning
 * away those who skipped the login. The messages come with the route, the conversations from a
 * held answer, and the picks are kept as state. Sending goes through `forwardable` and then one
 * `sendAll` per conversation. Where something is refused, the conversation stays picked and its
 * remainder is kept, so that pressing the button again sends just what is missing. When everything
 * is taken, the screen closes or gives way to the chat tab.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { FlatList } from 'react-native'
import { useSelector } from 'react-redux'

import { getChatConversationsListThunk, getRecentlyActiveListThunk, type ChatConversation } from '#/api/chat'
import { useAnswer } from '#/core/answers/useAnswer'
import { getSkipLogin } from '#/core/state/selectors'
import { toggled } from '#/core/toggled'
import { useTranslation } from '#/i18n'
import { openTab } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/told'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { SkipLoginComponent } from '#/ui/controls/placeholders/SkipLoginComponent'
import { Box } from '#/ui/kit/Box'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { ChatConversationCard } from '../ChatConversationCard'
import type { Outgoing } from '../chatController'
import { keyOfConversation, withSupportFirst } from '../conversations'
import { FloatingNext } from './FloatingNext'
import { forwardable, sendAll } from './forwarding'

export default function ShareWithScreen() {
  // The picker is a component of its own so that its hooks and requests don't run for somebody
  // without a login.
  return useSelector(getSkipLogin) ? <SkipLoginComponent /> : <ConversationPicker />
}

/** Sends messages on to the conversations that the user picks. */
function ConversationPicker() {
  const { t } = useTranslation()
  const { selectedMessages, shareExternally } = useRoute<RouteProp<RootRoutes, 'ShareWithScreen'>>().params
  const answer = useAnswer(getChatConversationsListThunk, {})
  // `void` drops the promise, since an effect may return nothing but a cleanup function.
  useEffect(() => void getRecentlyActiveListThunk(), [])
  const rows = useMemo(() => withSupportFirst(answer.data), [answer.data])
  const [picked, setPicked] = useState<ChatConversation[]>([])
  /** What is still to be sent where something wasn't taken, by `keyOfConversation`. The others get everything. */
  const [left, setLeft] = useState<Record<string, Outgoing[] | undefined>>({})
  const { isBusy, run } = useBusy()
  const close = useClose()
  const { isFocused } = useNavigation()

  // Conversations are compared by key, because a refreshed list can bring new objects for the same
  // ones. The updater form needs no dependencies, so the cards get the same function at each
  // render.
  const toggle = useCallback(
    (conversation: ChatConversation) =>
      setPicked((current) =>
        toggled(current, conversation, (one, other) => keyOfConversation(one) === keyOfConversation(other)),
      ),
    [],
  )
  const send = () =>
    run(async () => {
      const refuse = toastRefusal(t('SHARE'))
      const messages = forwardable(selectedMessages)
      if (!messages.length) return ShowToast({ title: t('WHAT_CAN_BE_SHARED'), variant: 'Error' })
      // The conversations are served side by side, while `sendAll` keeps the order within each.
      // One refusal doesn't hold up the others, as it comes back as an outcome and not as an
      // exception.
      const outcomes = await Promise.all(
        picked.map((conversation) => sendAll(conversation, left[keyOfConversation(conversation)] ?? messages)),
      )
      const failed = outcomes.filter((outcome) => outcome.left)
      // While the screen slides out, nothing can be sent again.
      setPicked(failed.map(({ conversation }) => conversation))
      if (failed.length) {
        // Say A takes both of two messages and B refuses the second: A gets `undefined` and stays
        // out of `picked`, B keeps the second one. The `undefined` also wipes an older remainder
        // of A, so picking A again sends everything.
        const now = outcomes.map((outcome) => [keyOfConversation(outcome.conversation), outcome.left])
        setLeft({ ...left, ...Object.fromEntries(now) })
        // With several refusals only the first one's reason is told.
        return refuse(failed[0]!.reply)
      }
      // Somebody who has left this screen during the sending isn't taken to the chat tab.
      if (shareExternally || !isFocused()) close()
      else openTab('Chat')
      ShowToast({ title: 'Shared' })
    })

  if (isBusy || answer.isLoading) return <LoaderComponent />
  const keys = picked.map(keyOfConversation)
  return (
    <Box bg={newDesignColors.white} style={{ flex: 1 }}>
      <FlatList
        data={rows}
        keyExtractor={keyOfConversation}
        renderItem={({ item }) => (
          <ChatConversationCard
            item={item}
            onPressCallback={toggle}
            isConversationSelected={keys.includes(keyOfConversation(item))}
          />
        )}
        initialNumToRender={15}
        maxToRenderPerBatch={30}
        windowSize={10}
        removeClippedSubviews
        contentContainerStyle={{ paddingBottom: 76 }}
      />
      {picked.length > 0 && <FloatingNext title={`Send (${picked.length})`} onPress={send} />}
    </Box>
  )
}
