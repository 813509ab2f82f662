/*
 * Shows the chosen league as a row that opens a list of leagues over the rest of the screen.
 * Opening first measures where the box stands, and the popover is drawn only once that answer has
 * come. The parent owns the choice; the component keeps just the popover's place.
 */
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'

import { Popover } from '#/ui/controls/dialogs/PopoverMenu'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

interface LeagueDropdownProps<League> {
  leagues: League[]
  selected?: League
  onSelect: (league: League) => void
}

/** The chosen league. A press lays the list of all over it and what stands below. */
export function LeagueDropdown<League extends { clubName: string }>({
  leagues,
  selected,
  onSelect,
}: LeagueDropdownProps<League>) {
  const box = useRef<View>(null)
  // The position also serves as the open flag, so the list can't show without a place.
  const [place, setPlace] = useState<ViewStyle>()
  const close = () => setPlace(undefined)
  // The last two arguments of measure are the position on the screen and not in the parent, which
  // the popover needs since it lies over the app. The width makes the list as wide as the box.
  const open = () => box.current?.measure((_x, _y, width, _height, left, top) => setPlace({ left, top, width }))
  // Drawn twice, in the box and at the head of the popover, so the same row stays in sight and a
  // press on it closes the list. With fewer than two leagues this row is all that the popover
  // shows.
  const chosen = (
    <Pressable aria-expanded={Boolean(place)} onPress={place ? close : open} style={[styles.row, styles.chosen]}>
      <HtmlEntitiesText text={selected?.clubName} variant="semiBoldText13Black" isTruncated style={{ flex: 1 }} />
      <Icon name={place ? 'chevronUp' : 'chevronDown'} size={20} />
    </Pressable>
  )
  return (
    <View ref={box} style={[frame, styles.box]}>
      {chosen}
      {place && (
        // Over the app, since Android scrolls nothing that reaches out of what it stands in.
        <Popover role="dialog" accessibilityLabel="Leagues" place={place} onClose={close} style={[frame, styles.list]}>
          {chosen}
          <ScrollView>
            {leagues.length > 1 &&
              leagues.map((league, index) => (
                <Pressable
                  key={index}
                  onPress={() => {
                    close()
                    onSelect(league)
                  }}
                  style={[styles.row, styles.divided]}
                >
                  <HtmlEntitiesText text={league.clubName} variant="mediumTextBlack" />
                </Pressable>
              ))}
          </ScrollView>
        </Popover>
      )}
    </View>
  )
}

const rowHeight = 45

const styles = StyleSheet.create({
  box: { flex: 1, height: rowHeight + 2 },
  list: { maxHeight: 226, overflow: 'hidden' },
  row: { minHeight: rowHeight, justifyContent: 'center', paddingHorizontal: 14, paddingVertical: 8 },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  divided: { borderTopWidth: 1, borderColor: newDesignColors.borderColor },
})
