/*
 * Lays out facts as rows of label over value, inside one framed card. A lone cell is wrapped into
 * a list first, so single facts and side-by-side ones take the same path.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { Box, HStack } from '../../kit/Box'
import { frame } from '../../theme/frame'
import { newDesignColors } from '../../theme/palettes'
import { HtmlEntitiesText } from '../texts/HtmlEntitiesText'

interface DetailsCell {
  /**
   * Also the React key of its cell, so labels must differ within a row.
   */
  label: string
  /**
   * Null and undefined leave the line empty, while 0 shows as "0".
   */
  value?: string | number | null
}

interface DetailsStatsCardProps {
  /** One below the other; those of a list stand side by side. */
  data: (DetailsCell | DetailsCell[])[]
  /** Stands below them in the card. */
  children?: ReactNode
}

/** A card of facts, each under its name. */
export const DetailsStatsCard = ({ data, children }: DetailsStatsCardProps) => (
  <Box style={styles.card}>
    {data.map((row, index) => (
      <HStack key={index} style={[styles.row, (index < data.length - 1 || Boolean(children)) && styles.divided]}>
        {[row].flat().map(({ label, value }, place) => {
          // In a row of two, place 0 stays left and place 1 goes to the right edge.
          const textStyle = place % 2 ? styles.right : undefined
          return (
            <Box key={label} style={styles.cell}>
              <HtmlEntitiesText text={label} variant="mediumText11DotColor" style={textStyle} />
              <HtmlEntitiesText text={String(value ?? '')} variant="semiBoldText12Black" style={textStyle} />
            </Box>
          )
        })}
      </HStack>
    ))}
    {children}
  </Box>
)

/**
 * Cells align at their lower ends, so values stay level when one label wraps.
 */
const styles = StyleSheet.create({
  card: { ...frame, paddingHorizontal: 13 },
  row: {
    alignItems: 'flex-end',
    gap: 12,
    paddingVertical: 10,
  },
  divided: { borderBottomWidth: 1, borderColor: newDesignColors.borderColor },
  cell: { flex: 1, gap: 4 },
  right: { textAlign: 'right' },
})
