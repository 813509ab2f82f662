import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { fullName } from '#/core/format'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { HStack, Pressable } from '#/ui/kit/Box'
import { frame } from '#/ui/theme/frame'

interface PersonRowProps {
  person: { firstName?: string; lastName?: string }
  /** A path of the service or a full address; the initials stand in for a missing one. */
  picture?: string
  avatarSize?: number
  onPress: () => void
  /** Stands beside the person and takes its own presses. */
  children?: ReactNode
}

/** A person of a list. */
export const PersonRow = ({ person, picture, avatarSize = 50, onPress, children }: PersonRowProps) => (
  <HStack style={styles.row}>
    <Pressable onPress={onPress} style={styles.person}>
      <Avatar size={avatarSize} title={fullName(person)} logoFilePath={picture} />
      <HtmlEntitiesText text={fullName(person)} variant="semiBoldText13Black" style={styles.name} />
    </Pressable>
    {children}
  </HStack>
)

const styles = StyleSheet.create({
  row: { ...frame, alignItems: 'center', gap: 10, padding: 12 },
  // Without it a long word would push the button away.
  name: { flex: 1, minWidth: 0 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
})
