import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useLayoutEffect, useMemo, useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { getChatConversationsListThunk, getRecentlyActiveListThunk, type ChatConversation } from '#/api/chat'
import { useAnswer } from '#/core/answers/useAnswer'
import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import type { ChatTabOptions, HeaderNavigation } from '#/navigation/headers'
import { openScreen } from '#/navigation/navigate'
import { ModalMessage } from '#/ui/controls/dialogs/InfoModal'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { told } from '#/ui/controls/dialogs/told'
import { SearchComponent } from '#/ui/controls/inputs/SearchComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { SkipLoginComponent } from '#/ui/controls/placeholders/SkipLoginComponent'
import { usePull } from '#/ui/controls/tabs/TabList'
import { Box, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { deleteConversation } from './chatController'
import { ChatConversationCard } from './ChatConversationCard'
import { ChatHeader } from './ChatHeader'
import {
  findConversation,
  isGroup,
  keyOfConversation,
  searchConversations,
  titleOf,
  withSupportFirst,
} from './conversations'
import { followIncomingMessages } from './liveChat'
import { openConversation } from './openConversation'
import { useBlocking } from './useBlocking'
import { useMuting } from './useMuting'

export default function ChatScreen() {
  return useSelector(getSkipLogin) ? <SkipLoginComponent /> : <ConversationList />
}

function ConversationList() {
  const { t } = useTranslation()
  const answer = useAnswer(getChatConversationsListThunk, {}, { onFocus: true })
  const [searchQuery, setSearchQuery] = useState('')
  const [picked, setPicked] = useState<ChatConversation>()
  const { isBusy, run } = useBusy()
  const rows = useMemo(
    () => searchConversations(withSupportFirst(answer.data), searchQuery),
    [answer.data, searchQuery],
  )

  useFocusEffect(
    useCallback(() => {
      void getRecentlyActiveListThunk()
      followIncomingMessages().catch((error) => console.log('No connection for the chat:', error))
      return () => setPicked(undefined)
    }, []),
  )

  const toggle = useCallback(
    (conversation: ChatConversation) =>
      setPicked((current) => {
        if (!current) return conversation
        return keyOfConversation(current) === keyOfConversation(conversation) ? undefined : current
      }),
    [],
  )
  const refreshControl = usePull(() => Promise.all([answer.reload(), getRecentlyActiveListThunk()]))

  return (
    <Box style={styles.screen}>
      {picked && (
        <Selection
          conversation={findConversation(answer.data, picked) ?? picked}
          run={run}
          end={() => setPicked(undefined)}
        />
      )}
      {isBusy || answer.isLoading ? (
        <LoaderComponent />
      ) : (
        <>
          <SearchComponent
            searchQuery={searchQuery}
            setSearchQuery={setSearchQuery}
            placeholder={t('SEARCH')}
            showCloseIcon
            style={styles.search}
          />
          <FlatList
            data={rows}
            keyExtractor={keyOfConversation}
            renderItem={({ item }) => (
              <ChatConversationCard
                item={item}
                onPressCallback={openConversation}
                onLongPressCallback={toggle}
                isConversationSelected={Boolean(picked) && keyOfConversation(picked!) === keyOfConversation(item)}
              />
            )}
            refreshControl={refreshControl}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
          />
          <Pressable accessibilityLabel="New chat" onPress={() => openScreen('NewChatScreen')} style={styles.newChat}>
            <Icon name="add" color={newDesignColors.white} />
          </Pressable>
        </>
      )}
    </Box>
  )
}

interface SelectionProps {
  conversation: ChatConversation
  run: ReturnType<typeof useBusy>['run']
  end: () => void
}

/** The header over the list while a conversation is picked, and what its buttons ask. */
function Selection({ conversation, run, end }: SelectionProps) {
  const { t } = useTranslation()
  const navigation = useNavigation<HeaderNavigation<ChatTabOptions>>()
  const act = (work: () => Promise<unknown>) =>
    run(async () => {
      await work()
      end()
    })
  const blocking = useBlocking(conversation, { run: act })
  const muting = useMuting(conversation, { run: act })
  const [isDeleting, setIsDeleting] = useState(false)
  const isStored = Boolean(conversation.conversationId)

  useLayoutEffect(() =>
    navigation.setOptions({
      selectionHeader: () => (
        <ChatHeader
          isMuted={muting.isMuted}
          onBlock={isGroup(conversation) ? undefined : blocking.ask}
          onMute={isStored ? muting.press : undefined}
          onDelete={isStored ? () => setIsDeleting(true) : undefined}
        />
      ),
    }),
  )
  useEffect(() => () => navigation.setOptions({ selectionHeader: undefined }), [navigation])

  const close = () => setIsDeleting(false)
  const deleteIt = () =>
    act(async () => {
      close()
      await told(titleOf(conversation), deleteConversation(conversation))
    })
  return (
    <>
      {blocking.dialog}
      {muting.dialog}
      <ModalComponent
        showModal={isDeleting}
        headerTitle={t('DELETE_COMPLETE_CONVERSATION')}
        rightButtonTitle={t('DELETE')}
        onClose={close}
        onClickCancel={close}
        onClickOk={deleteIt}
      >
        <ModalMessage text={t('DELETE_WARNING_PERMANENT')} />
        <ModalMessage text={t('DELETE_WARNING_RECIPIENT')} />
      </ModalComponent>
    </>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: newDesignColors.white },
  search: { margin: 13, marginBottom: 5 },
  list: { paddingBottom: 76 },
  newChat: {
    position: 'absolute',
    right: 15,
    bottom: 15,
    width: 55,
    height: 55,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.primaryColor,
  },
})
