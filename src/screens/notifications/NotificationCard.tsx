/*
 * Draws a notification with picture, name, message and age, coloured differently until it has been
 * read. The main part is one pressable area, and children stand outside it, so a press on a button
 * there doesn't also open the notification.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import type { NotificationItem } from '#/api/notifications'
import { fullName, getProfileImageUrl } from '#/core/format'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

interface NotificationCardProps {
  item: NotificationItem
  onPress: () => void
  /** Stands beside it and takes its own presses. The notification's age then goes below its text. */
  children?: ReactNode
}

export function NotificationCard({ item, onPress, children }: NotificationCardProps) {
  const { message, profilePicPath, timeDifference, readUnreadStatus } = item
  const name = fullName(item)
  // Kept in state because the whole card shrinks, children included, though just the main part
  // reacts to the press.
  const [isPressed, setIsPressed] = useState(false)
  // The double negation turns an empty string into false. React Native can't draw a bare string
  // outside a Text. The name below is guarded in the same way.
  const age = !!timeDifference && <Text variant="mediumText11DotColor">{timeDifference}</Text>
  // Any status but 1 gets the unread colour, a missing one too.
  return (
    <HStack style={[styles.card, readUnreadStatus !== 1 && styles.unread, isPressed && styles.pressed]}>
      <Pressable
        onPress={onPress}
        onPressIn={() => setIsPressed(true)}
        onPressOut={() => setIsPressed(false)}
        style={styles.notification}
      >
        <Avatar size={40} logoFilePath={getProfileImageUrl(profilePicPath)} />
        <Box style={styles.texts}>
          {!!name && <HtmlEntitiesText text={name} variant="semiBoldText13Black" />}
          <HtmlEntitiesText text={message} variant="regularText12Black" />
          {children && age}
        </Box>
        {!children && age}
      </Pressable>
      {children}
    </HStack>
  )
}

/**
 * The padding at the left, top and bottom belongs to the pressable part rather than the card, so
 * presses near those edges count as well.
 */
const styles = StyleSheet.create({
  card: { ...frame, alignItems: 'center', gap: 10, paddingRight: 12 },
  notification: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 12, paddingLeft: 12 },
  unread: { backgroundColor: newDesignColors.secondaryColor2 },
  pressed: { transform: [{ scale: 0.95 }] },
  texts: { flex: 1, gap: 4 },
})
