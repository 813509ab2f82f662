/*
 * Shows an answer full of people as a searchable list whose rows open a profile or offer to follow
 * or connect. The typed text passes through a delay, then the name search, then the caller's
 * arrangement, which therefore gets only the matches. A row reports its offer to the list, which
 * sends the request and loads the answer again, so that fresh data decides what the row offers
 * next. Requests to connect are also kept in local state, which is gone once the list unmounts.
 */
import { useEffect, useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { isSameId } from '#/api/ids'
import { getUserSocialDataThunk, type SocialUserItem } from '#/api/people'
import { type AnswerView, useAnswer } from '#/core/answers/useAnswer'
import { getProfileImageUrl } from '#/core/format'
import { isDone } from '#/core/rest/judge'
import { EditionSettings } from '#/core/settings'
import { getOwnUserId } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { askToConnect, followPerson } from '#/screens/shared/relate'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'
import { PersonRow } from '#/screens/shared/PersonRow'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { SearchComponent } from '#/ui/controls/inputs/SearchComponent'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { connectionStatus, followConnectText } from '../relations'
import { searchPeople } from './names'

interface PeopleListProps {
  answer: AnswerView<SocialUserItem[]>
  arrange?: (people: SocialUserItem[]) => SocialUserItem[]
  /** The search begins when nothing has been typed for so many milliseconds. */
  searchDelay?: number
}

/** People with a search field above them. */
export function PeopleList({ answer, arrange = (people) => people, searchDelay = 0 }: PeopleListProps) {
  const ownId = useSelector(getOwnUserId)
  const [text, setText] = useState('')
  // The field shows the text at once, while the rows are filtered by this later value.
  const wanted = useSettled(text, searchDelay)
  const { isBusy, run } = useBusy()
  /** Whom the user has asked to connect: the list doesn't know. */
  const [asked, setAsked] = useState<number[]>([])

  // Only a request that went through is noted, so after a refusal the button keeps its offer.
  const connect = async (userId: number) => {
    if (isDone(await askToConnect(userId))) setAsked([...asked, userId])
  }
  const act = (userId: number, offer: 'FOLLOW' | 'CONNECT') =>
    run(async () => {
      // The reload has to wait for the request, or it could fetch the relations as they were
      // before. It also follows a refused request to connect.
      await (offer === 'FOLLOW' ? followPerson(userId) : connect(userId))
      await answer.reload()
    })
  return (
    <>
      <FlatList
        ListHeaderComponent={<SearchComponent searchQuery={text} setSearchQuery={setText} placeholder="Search..." />}
        data={arrange(searchPeople(answer.data ?? [], wanted))}
        keyExtractor={({ userId }, index) => String(userId || index)}
        renderItem={({ item }) => (
          <KnownPerson
            person={item}
            isOwn={isSameId(item.userId, ownId)}
            isAsked={asked.includes(item.userId)}
            onOpen={() => void userProfileNavigationHandler({ id: item.userId })}
            onAct={(offer) => act(item.userId, offer)}
          />
        )}
        ListEmptyComponent={<NothingThere answer={answer} text="" hideImage />}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
      {isBusy && <BgLoader />}
    </>
  )
}

/** A value once it has stayed the same for a while. */
function useSettled<Value>(value: Value, delay: number) {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    // Each new value clears the timer of the one before. With a delay of 300, "a" and "an" typed
    // 100 ms apart set only "an", 300 ms after the second key.
    const timer = setTimeout(() => setSettled(value), delay)
    return () => clearTimeout(timer)
  }, [value, delay])
  // Without a delay the value itself is returned, which spares a render with the old one.
  return delay ? settled : value
}

interface KnownPersonProps {
  person: SocialUserItem
  isOwn: boolean
  isAsked: boolean
  onOpen: () => void
  onAct: (offer: 'FOLLOW' | 'CONNECT') => void
}

/**
 * A row ends in one of three ways: nothing for the user's own, a button while there is something
 * to offer, and otherwise a box that keeps its size even where the chat icon is hidden.
 */
function KnownPerson({ person, isOwn, isAsked, onOpen, onAct }: KnownPersonProps) {
  const { t } = useTranslation()
  // On the person's page the request can be taken back.
  const social = useAnswer(getUserSocialDataThunk, isAsked ? { playerId: person.userId } : undefined, { onFocus: true })
  // A person just asked counts as pending until the social data arrives. From then on its status
  // decides, so a request taken back frees the button again.
  const isPending = isAsked && (!social.data || connectionStatus(social.data) === 'PENDING')
  const offer = followConnectText(person)
  const isOutlined = offer === 'FOLLOW'
  return (
    <PersonRow person={person} picture={getProfileImageUrl(person.profileImagePath)} avatarSize={45} onPress={onOpen}>
      {!isOwn && !offer && (
        <Box w={24} h={24}>
          {!EditionSettings.hideChat && <Icon name="chat" />}
        </Box>
      )}
      {!isOwn && offer && (
        <SubmitButton
          title={t(isPending ? 'PENDING' : offer)}
          disabled={isPending}
          onPress={() => onAct(offer)}
          textStyle={{ color: isOutlined ? newDesignColors.dotColor : newDesignColors.white }}
          pressableStyle={[styles.button, isOutlined && styles.outlined]}
        />
      )}
    </PersonRow>
  )
}

const styles = StyleSheet.create({
  list: { gap: 10, padding: 13 },
  button: { minWidth: 84, paddingVertical: 7 },
  outlined: { backgroundColor: newDesignColors.white, borderColor: newDesignColors.dotColor },
})
