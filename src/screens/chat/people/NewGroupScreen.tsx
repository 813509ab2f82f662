/*
 * Asks for the name of a new group, shows who is picked, and creates it. The picked ids come from
 * chat.selectedConnections, the selection that AddGroupMembersScreen fills, and the cross on a
 * chip changes it there through togglePicked, so both screens agree. The request runs through
 * useSave, and a loader replaces the form until it is over.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { createConverstionThunk, type NewGroup } from '#/api/chat'
import { getConnectionsListThunk } from '#/api/people'
import type { RootState } from '#/app/store'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { fullName, getProfileImageUrl } from '#/core/format'
import { getOwnUserId } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openTab } from '#/navigation/navigate'
import { useClose } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Icon, IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { includesId } from '../conversations'
import type { Person } from './connections'
import { togglePicked } from './groups'

/** Names a group of the people who are picked. Its creator is its admin. */
export default function NewGroupScreen() {
  const { t } = useTranslation()
  const ownId = useSelector(getOwnUserId)
  const picked = useSelector((state: RootState) => state.chat.selectedConnections)
  // The store has only the ids of those picked; names and pictures come from the connections.
  // Until these are loaded there are no chips, though the picked people already count.
  const connections = useAnswer(getConnectionsListThunk, {}).data ?? []
  const [groupName, setGroupName] = useState('')
  const { isSaving, save } = useSave(t('NEW_GROUP'))
  const close = useClose()
  const { isFocused } = useNavigation()
  // Taking out the last person disables the button again, just as clearing the name does.
  const isReady = Boolean(groupName && picked.length)

  // The creator is added to the members here and is the only admin. If "me" has picked "a" and
  // "b", the members are "a", "b" and "me", and the admins are just "me".
  const createNewGroup = () => {
    const data: NewGroup = { groupAdmins: [ownId!], groupName, members: [...picked, ownId!], groupImage: '' }
    // Focus is checked when the second function runs, not at the press. A user who is still here
    // goes to the Chat tab; for one who has moved on, the screen is only closed.
    return save(
      () => createConverstionThunk({ data }),
      () => (isFocused() ? openTab('Chat') : close()),
    )
  }
  // The name is state of this component, not of the form below, so it is still there when the form
  // returns after a failed save.
  if (isSaving) return <LoaderComponent />
  // The chips stand in the order of the connections, not in that of picking. Because handled taps
  // persist, a cross works at the first tap even while the keyboard is open.
  return (
    <Box style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Box style={styles.card}>
          <Box style={styles.picture}>
            <Icon name="camera" size={32} color={newDesignColors.dotColor} />
          </Box>
          <FloatingInput label={t('GROUP_NAME')} value={groupName} onChange={setGroupName} />
          <Text variant="semiBoldText12Black">{t('MEMBERS')}</Text>
          <HStack style={styles.chips}>
            {connections
              .filter(({ userId }) => includesId(picked, userId))
              .map((person) => (
                <Chip key={person.userId} person={person} />
              ))}
          </HStack>
        </Box>
      </ScrollView>
      <IconButton
        name="forward"
        label={t('CREATE_NEW_GROUP')}
        color={newDesignColors.white}
        disabled={!isReady}
        onPress={createNewGroup}
        style={[styles.create, !isReady && { backgroundColor: newDesignColors.grey3 }]}
      />
    </Box>
  )
}

/**
 * The label of the cross is decoded first, as it is a plain string for screen readers, whereas
 * HtmlEntitiesText is given the name as it is.
 */
const Chip = ({ person }: { person: Person }) => (
  <Box w={photo}>
    <Avatar size={photo} logoFilePath={getProfileImageUrl(person.profileImagePath)} />
    <HtmlEntitiesText text={fullName(person)} numberOfLines={2} style={{ textAlign: 'center' }} />
    <Box style={styles.remove}>
      <IconButton
        name="close"
        label={`Remove ${decodeEntities(fullName(person))}`}
        size={14}
        color={newDesignColors.white}
        onPress={() => togglePicked(person)}
      />
    </Box>
  </Box>
)

/**
 * Both the size of the picture and the width of the chip, so a long name wraps within the width of
 * the picture.
 */
const photo = 64

/**
 * The create button reaches 75 up from the bottom, 20 of offset and 55 of height. The page's
 * bottom padding of 90 lets the last chips scroll clear of it, so the two need to change together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: newDesignColors.backgroundColor },
  page: { padding: 13, paddingBottom: 90 },
  card: { ...frame, padding: 15, gap: 15 },
  picture: {
    width: 90,
    height: 90,
    borderRadius: 45,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.grey4,
  },
  chips: { flexWrap: 'wrap', gap: 16 },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.grey,
  },
  create: {
    position: 'absolute',
    right: 15,
    bottom: 20,
    width: 55,
    height: 55,
    margin: 0,
    padding: 0,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.primaryColor,
  },
})
