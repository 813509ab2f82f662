/*
 * Draws the card from which a post or a poll is started: the user's picture beside a pill that
 * asks what is on their mind, and two buttons below, parted by a thin line. The pill and the first
 * button share one handler, the second button has its own. Both handlers just open an editing
 * screen in 'Add' mode, so no draft or other state is kept here.
 */
import { StyleSheet } from 'react-native'

import type { LoginDetails } from '#/core/session/loginSlice'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import type { IconName } from '#/ui/icons/icons'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

/**
 * Needs nothing from the user, so it stands outside the component. The pill and the button use the
 * same function and can't come to lead to different screens.
 */
const writePost = () => openScreen('ManagePostScreen', { mode: 'Add' })
const writePoll = () => openScreen('ManagePollScreen', { mode: 'Add' })

/** Where the signed-in user begins a post or a poll. */
export function Composer({ user: { fName = '', lName = '', profileImage } }: { user: Partial<LoginDetails> }) {
  // A name that is undefined has become '' by now, so the card doesn't greet anybody as
  // "undefined".
  const { t } = useTranslation()
  return (
    <Box style={styles.card}>
      <HStack style={styles.question}>
        <Avatar size={30} fontSize={13} title={`${fName} ${lName}`} logoFilePath={profileImage} />
        <Pressable onPress={writePost} style={styles.field}>
          <HtmlEntitiesText text={`What's on your mind, ${fName} ${lName} ?`} variant="mediumText12DotColor" />
        </Pressable>
      </HStack>
      <HStack style={styles.actions}>
        <Action icon="addSquare" title={t('ADD_POST')} onPress={writePost} />
        <Box w={1} bg={newDesignColors.borderColor} />
        <Action icon="poll" title={t('ADD_POLL')} onPress={writePoll} />
      </HStack>
    </Box>
  )
}

/**
 * Both actions have flex: 1, so they share equally what the line between them leaves of the row.
 */
const Action = ({ icon, title, onPress }: { icon: IconName; title: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.action}>
    <Icon name={icon} size={18} />
    <Text variant="mediumText12Primary">{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  card: { gap: 6, paddingTop: 13, backgroundColor: newDesignColors.white },
  question: { alignItems: 'center', gap: 10, paddingHorizontal: 13 },
  field: {
    flex: 1,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: newDesignColors.borderColor,
  },
  actions: { paddingVertical: 4 },
  action: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 40 },
})
