/*
 * Lists the people whom the user knows, under a row that leads to the making of a group. Pressing
 * a person turns them into a conversation and opens it, or the listed one if there is one already.
 * The row goes to AddGroupMembersScreen instead, to pick several.
 */
import { StyleSheet } from 'react-native'

import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { Box, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { openConversation } from '../openConversation'
import { ChatConnectionCard, rowHeight } from './ChatConnectionCard'
import { conversationWith, type Person } from './connections'
import { Connections } from './PeopleRows'

/**
 * Kept outside the component so that it is the same function on each render; a new one each time
 * would defeat the memo of ChatConnectionCard.
 */
const open = (person: Person) => openConversation(conversationWith(person))

/** Begins a chat with somebody, or a group. */
export default function NewChatScreen() {
  return (
    <Box style={styles.screen}>
      <Connections
        header={<NewGroupRow />}
        renderPerson={(person) => <ChatConnectionCard item={person} onPressCallback={open} />}
      />
    </Box>
  )
}

/**
 * Takes its height from rowHeight, like the rows of people below it.
 */
function NewGroupRow() {
  const { t } = useTranslation()
  return (
    <Pressable onPress={() => openScreen('AddGroupMembersScreen', { type: 'createGroup' })} style={styles.newGroup}>
      <Box w={42} h={42} rounded={21} bg={newDesignColors.primaryColor} style={styles.disc}>
        <Icon name="userAdd" size={22} color={newDesignColors.white} />
      </Box>
      <Text variant="semiBoldText12Black" style={{ flex: 1 }}>
        {t('CREATE_NEW_GROUP')}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: newDesignColors.white },
  newGroup: { height: rowHeight, flexDirection: 'row', alignItems: 'center', gap: 11, paddingHorizontal: 14 },
  disc: { alignItems: 'center', justifyContent: 'center' },
})
