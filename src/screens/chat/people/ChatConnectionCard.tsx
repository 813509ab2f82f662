import { memo, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { decodeEntities } from '#/core/decodeEntities'
import { fullName, getProfileImageUrl } from '#/core/format'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { CheckBox } from '#/ui/controls/inputs/CheckBox'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { HStack, Pressable } from '#/ui/kit/Box'

import type { Person } from './connections'

/** All rows of people in chats are so high. */
export const rowHeight = 60

interface PersonLineProps {
  person: Person
  /** Stands in place of the name. */
  name?: string
  /** Stands at the end of the row. */
  children?: ReactNode
}

/** What a row says of a person. */
export const PersonLine = ({ person, name = fullName(person), children }: PersonLineProps) => (
  <HStack style={styles.row}>
    <Avatar size={40} logoFilePath={getProfileImageUrl(person.profileImagePath)} />
    <HtmlEntitiesText text={name} variant="mediumText16Black" numberOfLines={2} style={styles.name} />
    {children}
  </HStack>
)

interface ChatConnectionCardProps {
  item: Person
  onPressCallback: (person: Person) => void
  /** Ticks the person or not, where several are picked. */
  isConnectionSelected?: boolean
}

/** Somebody whom the user knows. */
export const ChatConnectionCard = memo(function ChatConnectionCard({
  item,
  onPressCallback,
  isConnectionSelected: isTicked,
}: ChatConnectionCardProps) {
  const press = () => onPressCallback(item)
  return (
    <Pressable accessibilityRole={isTicked === undefined ? 'button' : 'none'} onPress={press}>
      <PersonLine person={item}>
        {isTicked !== undefined && (
          <CheckBox
            checked={isTicked}
            onPress={press}
            accessibilityLabel={decodeEntities(fullName(item))}
            checkBoxStyle={styles.box}
          />
        )}
      </PersonLine>
    </Pressable>
  )
})

const styles = StyleSheet.create({
  row: { height: rowHeight, alignItems: 'center', gap: 12, paddingHorizontal: 15 },
  name: { flex: 1 },
  box: { width: 24, height: 24, borderRadius: 4 },
})
