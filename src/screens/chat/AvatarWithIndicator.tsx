/*
 * Draws a conversation's picture with a small mark at its lower right corner. The picture depends
 * on the kind of conversation and on whether it has an image; the mark depends on selection first
 * and then on status. Both are laid out in one square box.
 */
import { StyleSheet } from 'react-native'

import type { ChatConversation } from '#/api/chat'
import { getProfileImageUrl } from '#/core/format'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { Logo } from '#/ui/controls/cards/Logo'
import { Box } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { newDesignColors } from '#/ui/theme/palettes'

import { isGroup, isSupport } from './conversations'

interface AvatarWithIndicatorProps {
  conversation: ChatConversation
  /**
   * The side of the square. The icon of a group follows it: 48 gives a radius of 24 and an icon of
   * 28.8, while the marks keep their size.
   */
  size?: number
  isSelected?: boolean
  /**
   * Hides the whole mark, that of a selection included.
   */
  showStatus?: boolean
}

/** The picture of a conversation, and whether the other one is there. */
export function AvatarWithIndicator({
  conversation,
  size = 48,
  isSelected = false,
  showStatus = true,
}: AvatarWithIndicatorProps) {
  // The box has exactly the size of the picture, since the mark is positioned against its edges.
  return (
    <Box w={size} h={size}>
      <ConversationPicture conversation={conversation} size={size} />
      {showStatus && <ConversationStatusIndicator isSelected={isSelected} status={conversation.status} />}
    </Box>
  )
}

/**
 * The order matters: an image of its own comes first, then the logo for support, then the general
 * profile picture for a single person. Only groups without an image get as far as the icon.
 */
function ConversationPicture({ conversation, size }: { conversation: ChatConversation; size: number }) {
  const { groupImage, otherUserImagePath } = conversation
  const path = isGroup(conversation) ? groupImage : otherUserImagePath
  if (path) return <Avatar size={size} logoFilePath={path} />
  if (isSupport(conversation)) return <Logo size={size} />
  if (!isGroup(conversation)) return <Avatar size={size} logoFilePath={getProfileImageUrl()} />
  return (
    <Box
      w={size}
      h={size}
      rounded={size / 2}
      bg={newDesignColors.grey3}
      style={{ alignItems: 'center', justifyContent: 'center' }}
    >
      <Icon name="users" size={size * 0.6} />
    </Box>
  )
}

/**
 * A selection hides the status, as both use the same corner. A status that is missing or unknown
 * shows nothing, rather than passing for away.
 */
function ConversationStatusIndicator({ isSelected, status }: { isSelected: boolean; status?: string }) {
  if (isSelected)
    return (
      <Box accessibilityLabel="Selected" bg={newDesignColors.primaryColor} style={[styles.corner, styles.disc]}>
        <Icon name="check" size={12} color={newDesignColors.white} />
      </Box>
    )
  if (status === 'active') return <Box accessibilityLabel="Online" style={[styles.corner, styles.dot]} />
  if (status !== 'inActive') return null
  return (
    <Box accessibilityLabel="Away" bg={newDesignColors.white} style={[styles.corner, styles.disc]}>
      <Icon name="clock" size={14} color={newDesignColors.dotColor} />
    </Box>
  )
}

/**
 * The marks stick out by 1 to the right and below. Each radius is half the width, which makes a
 * circle; the border of 2 leaves 8 of the dot's 12 in green.
 */
const styles = StyleSheet.create({
  corner: { position: 'absolute', right: -1, bottom: -1 },
  disc: { width: 16, height: 16, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  dot: {
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: newDesignColors.white,
    backgroundColor: newDesignColors.lightGreen,
  },
})
