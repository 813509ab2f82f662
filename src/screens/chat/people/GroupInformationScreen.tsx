/*
 * Shows the picture and title of a conversation, and below them what can be done about it. A
 * single useBusy serves the whole page: muting, leaving and reporting all go through its run, and
 * a loader stands in place of the page meanwhile. A group also gets its number of members and two
 * buttons, which open the screens for adding and viewing members with this conversation as their
 * parameter.
 */
import { ScrollView, StyleSheet } from 'react-native'

import type { ChatConversation } from '#/api/chat'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import type { IconName } from '#/ui/icons/icons'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { AvatarWithIndicator } from '../AvatarWithIndicator'
import { currentMembers, isGroup, titleOf } from '../conversations'
import { useConversation } from '../useConversation'
import { useMuting } from '../useMuting'
import { GroupActions } from './GroupActions'

/** Who a conversation is with, and what can be done about it. */
export default function GroupInformationScreen() {
  const conversation = useConversation()
  const { isBusy, run } = useBusy()
  // Called before the early return below, as hooks must run in the same order on each render. Its
  // state therefore belongs to this screen and outlasts the loader, while GroupActions is mounted
  // anew.
  const muting = useMuting(conversation, { run })
  if (isBusy) return <LoaderComponent />
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <GroupInfo conversation={conversation} />
      <GroupActions conversation={conversation} muting={muting} run={run} />
      {muting.dialog}
    </ScrollView>
  )
}

/**
 * For a conversation that isn't a group the card ends after the title. The members are counted
 * with currentMembers, the same list that AddGroupMembersScreen keeps out of its picker, so the
 * number and the people left to pick agree.
 */
function GroupInfo({ conversation }: { conversation: ChatConversation }) {
  const { t } = useTranslation()
  const title = titleOf(conversation)
  // The title is turned into a boolean first, because an empty string would itself be rendered
  // into the Box, and React Native wants strings inside a Text.
  return (
    <Box style={styles.card}>
      {!!title && <AvatarWithIndicator conversation={conversation} size={82} showStatus={false} />}
      <Text variant="semiBoldText15Black" style={{ textAlign: 'center' }}>
        {title}
      </Text>
      {isGroup(conversation) && (
        <>
          <HStack style={styles.line}>
            <Text variant="regularText14DotColor">{t('GROUP')}</Text>
            <Box w={4} h={4} rounded={2} bg={newDesignColors.dotColor} />
            <Text variant="regularText14DotColor">{`${currentMembers(conversation).length} ${t('MEMBERS')}`}</Text>
          </HStack>
          <HStack style={styles.buttons}>
            <ActionButton
              icon="userAdd"
              label={t('ADD_MEMBERS')}
              onPress={() => openScreen('AddGroupMembersScreen', { type: 'AddMember', conversation })}
            />
            <ActionButton
              icon="users"
              label={t('VIEW_MEMBERS')}
              onPress={() => openScreen('ViewMembersScreen', { conversation })}
            />
          </HStack>
        </>
      )}
    </Box>
  )
}

interface ActionButtonProps {
  icon: IconName
  label: string
  onPress: () => void
}

/**
 * With flex 1 the two buttons of the row get equal widths, however long their labels are.
 */
const ActionButton = ({ icon, label, onPress }: ActionButtonProps) => (
  <Pressable onPress={onPress} style={styles.button}>
    <Icon name={icon} />
    <Text variant="mediumText12Black" style={{ textAlign: 'center' }}>
      {label}
    </Text>
  </Pressable>
)

/**
 * The card centres its children, which would shrink the row of buttons to its content. Stretching
 * the row gives it the full width for the buttons to share.
 */
const styles = StyleSheet.create({
  page: { gap: 13, padding: 13 },
  card: { ...frame, alignItems: 'center', gap: 10, padding: 15 },
  line: { alignItems: 'center', gap: 8 },
  buttons: { alignSelf: 'stretch', gap: 13 },
  button: { ...frame, flex: 1, alignItems: 'center', gap: 6, padding: 12 },
})
