/*
 * Draws the standings of one group: a heading row, then a divider and a row for each team.
 * `counts` drives both the headings and the cells, and all rows share the same flex styles, which
 * is what keeps the columns in line. Places are numbered from the order of `data`; nothing is
 * sorted here. The net run rate stands outside `counts` because it has its own format, width and
 * color.
 */
import { Fragment } from 'react'
import { StyleSheet } from 'react-native'

import { isSameId, type Id } from '#/api/ids'
import type { PointsTableRow } from '#/api/statistics'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { Text, type TextProps } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

/**
 * Pairs of a heading and the field below it, in the order of the columns. The heading is also the
 * React key, so it must be unique. `as const` keeps the field names literal, which lets
 * `team[field]` be type-checked.
 */
const counts = [
  ['M', 'matches'],
  ['W', 'won'],
  ['L', 'lost'],
  ['Tie', 'tie'],
  ['N/R', 'noResult'],
  ['PTS', 'points'],
] as const

/** The rate may come in digits. */
const rateText = (rate?: Id) => (rate === undefined || rate === '' ? '' : Number(rate).toFixed(3))

const titleText: TextProps = { variant: 'semiBoldText11Black' }
const plainText: TextProps = { variant: 'regularText11Black' }
const markedText: TextProps = { variant: 'boldText11DotColor', color: newDesignColors.primaryColor }

interface PointsTableComponentProps {
  data: PointsTableRow[]
  /** The team that is marked. */
  selectedTeamId?: Id
  /**
   * Without it the teams can't be pressed.
   */
  onPressTeam?: (team: PointsTableRow) => void
}

/** The teams of one group, in the service's order. */
export function PointsTableComponent({ data, selectedTeamId, onPressTeam }: PointsTableComponentProps) {
  // A plain `Box` gives no touch feedback where a press would lead nowhere. It gets the same
  // `onPress`, which does nothing without a handler.
  const TeamCell = onPressTeam ? Pressable : Box
  return (
    <Box style={styles.table}>
      <HStack style={styles.row}>
        <HStack style={styles.team}>
          <Text {...titleText} style={styles.place}>
            No
          </Text>
          <Text {...titleText} style={styles.name}>
            Team Name
          </Text>
        </HStack>
        <HStack style={styles.counts}>
          {counts.map(([title]) => (
            <Text key={title} {...titleText} style={styles.count}>
              {title}
            </Text>
          ))}
          <Text {...titleText} style={styles.rate}>
            NRR
          </Text>
        </HStack>
      </HStack>
      {data.map((team, index) => {
        // Without a selected team no ids are compared and no row is marked.
        const isMarked = Boolean(selectedTeamId) && isSameId(team.teamID, selectedTeamId)
        // Spread into each text of the row. The rate sets its color after the spread, so it stays
        // red in the marked row too.
        const text = isMarked ? markedText : plainText
        return (
          <Fragment key={team.teamID}>
            <Divider />
            <HStack style={styles.row}>
              <TeamCell onPress={() => onPressTeam?.(team)} style={styles.team}>
                <Text {...text} style={styles.place}>
                  {index + 1}
                </Text>
                <HtmlEntitiesText {...text} text={team.teamName} style={styles.name} />
              </TeamCell>
              <HStack style={styles.counts}>
                {counts.map(([title, field]) => (
                  <Text key={title} {...text} style={styles.count}>
                    {team[field]}
                  </Text>
                ))}
                <Text {...text} color={newDesignColors.red} style={styles.rate}>
                  {rateText(team.netRunRate)}
                </Text>
              </HStack>
            </HStack>
          </Fragment>
        )
      })}
    </Box>
  )
}

/**
 * `team` and `counts` share a row 35 to 65. Within `counts`, six columns of 1 and the rate's 1.75
 * make 7.75 parts, so the rate gets about 23% of that side. The place has a fixed width, and the
 * name takes what is left of the team's side.
 */
const styles = StyleSheet.create({
  table: { ...frame, paddingHorizontal: 8 },
  row: { alignItems: 'center', paddingVertical: 10 },
  team: { flex: 35, flexDirection: 'row', alignItems: 'center' },
  place: { width: 22, textAlign: 'center' },
  name: { flex: 1, minWidth: 0, paddingLeft: 4 },
  counts: { flex: 65, alignItems: 'center' },
  count: { flex: 1, textAlign: 'center' },
  // Phones would break a rate like -0.524 in two where it doesn't fit.
  rate: { flex: 1.75, textAlign: 'right' },
})
