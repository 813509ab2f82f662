/*
 * Draws a bar with one segment for each place in the side and colours as many as there are players
 * picked, both numbers coming from the store. With 3 of 11 picked, indexes 0 to 2 are coloured and
 * index 2 carries the 3; with none picked, no index equals -1 and no number shows.
 */
import type { ViewStyle } from 'react-native'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { maximumPlayers, type TeamNumber } from '../matchCreationDetails'

/** A place for each player of the side. The last one that is taken says how many are. */
export function SelectionProgress({ team }: { team: TeamNumber }) {
  const picked = useSelector((state: RootState) => state.createMatch.teamSheets[team].playingEleven.length)
  const maximum = useSelector((state: RootState) => maximumPlayers(state.createMatch.matchDetails))
  return (
    <HStack accessible accessibilityLabel={`${picked} / ${maximum}`} style={{ gap: 3 }}>
      {Array.from({ length: maximum }, (_, index) => (
        <Box
          key={index}
          bg={index < picked ? newDesignColors.primaryColor : newDesignColors.grey3}
          style={[place, index === 0 && first, index === maximum - 1 && last]}
        >
          {index === picked - 1 && <Text variant="semiBoldText11White">{picked}</Text>}
        </Box>
      ))}
    </HStack>
  )
}

const place: ViewStyle = { flex: 1, height: 18, alignItems: 'center', justifyContent: 'center' }
/**
 * Only the outer corners of the bar are round. In a side of one, the single segment gets both
 * styles.
 */
const first: ViewStyle = { borderTopLeftRadius: 9, borderBottomLeftRadius: 9 }
const last: ViewStyle = { borderTopRightRadius: 9, borderBottomRightRadius: 9 }
