import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

interface LeagueDropdownProps<League> {
  leagues: League[]
  selected?: League
  onSelect: (league: League) => void
}

/** The chosen league, over a list of the others while it is open. */
export function LeagueDropdown<League extends { clubName: string }>({
  leagues,
  selected,
  onSelect,
}: LeagueDropdownProps<League>) {
  const [isOpen, setIsOpen] = useState(false)
  const rows = isOpen && leagues.length > 1 ? leagues : []
  return (
    <Box style={styles.place}>
      <Box style={styles.card}>
        <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={[styles.row, styles.chosen]}>
          <HtmlEntitiesText text={selected?.clubName} variant="semiBoldText13Black" isTruncated style={{ flex: 1 }} />
          <Icon name={isOpen ? 'chevronUp' : 'chevronDown'} size={20} />
        </Pressable>
        <ScrollView>
          {rows.map((league, index) => (
            <Pressable
              key={index}
              onPress={() => {
                setIsOpen(false)
                onSelect(league)
              }}
              style={[styles.row, styles.divided]}
            >
              <HtmlEntitiesText text={league.clubName} variant="mediumTextBlack" />
            </Pressable>
          ))}
        </ScrollView>
      </Box>
    </Box>
  )
}

const rowHeight = 45

const styles = StyleSheet.create({
  place: { flex: 1, height: rowHeight + 2 },
  card: {
    position: 'absolute',
    left: 0,
    right: 0,
    maxHeight: 226,
    overflow: 'hidden',
    ...frame,
  },
  row: { minHeight: rowHeight, justifyContent: 'center', paddingHorizontal: 14, paddingVertical: 8 },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  divided: { borderTopWidth: 1, borderColor: newDesignColors.borderColor },
})
