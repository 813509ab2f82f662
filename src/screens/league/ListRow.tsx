import { StyleSheet } from 'react-native'

import type { Id } from '#/api/ids'
import { decodeEntities } from '#/core/decodeEntities'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

interface ListRowProps {
  title: string
  logo?: string
  /** Stands in for a missing logo with its initials. */
  initials?: string
  facts: [label: string, fact?: Id][]
  onPress: () => void
}

/** A team or a series in its list; a press opens what can be done with it. */
export const ListRow = ({ title, logo, initials = title, facts, onPress }: ListRowProps) => (
  <Pressable onPress={onPress} style={rowStyles.row}>
    <Avatar size={45} logoFilePath={logo} title={initials} />
    <Box style={rowStyles.texts}>
      <HtmlEntitiesText text={title} variant="semiBoldText13Black" />
      {facts.map(([label, fact]) => (
        <Text key={label} variant="mediumText11DotColor">
          {label}: {decodeEntities(fact)}
        </Text>
      ))}
    </Box>
    <Icon name="more" size={20} />
  </Pressable>
)

/** A card with texts beside a picture. */
export const rowStyles = StyleSheet.create({
  row: {
    ...frame,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 13,
    marginBottom: 10,
    padding: 12,
  },
  texts: { flex: 1, gap: 3 },
})
