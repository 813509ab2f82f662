/*
 * Centres a drawing, a line of text and optional children in the room it gets. The drawing is made
 * of vector paths kept here as data, coloured from the theme. `FailureNotice` passes its retry
 * button in as children, while `NothingThere` uses it with text alone.
 */
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { Box } from '../../kit/Box'
import { Drawing } from '../../kit/Drawing'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'

interface EmptyDataComponentProps {
  title?: string
  /**
   * Also changes the spacing: 50 of padding above replaces the drawing, and the text loses the
   * margin of 20 that parted them.
   */
  hideImage?: boolean
  style?: StyleProp<ViewStyle>
  /** Stands below the text. */
  children?: ReactNode
}

/** Stands where a list has nothing to show. */
export const EmptyDataComponent = ({ title, hideImage = false, style, children }: EmptyDataComponentProps) => (
  <Box
    px={20}
    pb={10}
    pt={hideImage ? 50 : 0}
    style={[{ flex: 1, alignItems: 'center', justifyContent: 'center' }, style]}
  >
    {!hideImage && <Drawing paths={bareStumps} board={[237, 218]} width={237} height={218} />}
    <Text variant="mediumText12Black" mt={hideImage ? 0 : 20} style={{ lineHeight: 20, textAlign: 'center' }}>
      {title}
    </Text>
    {children}
  </Box>
)

/**
 * Spread into the stroked paths. A width written after the spread wins, so the stumps are 8 wide
 * while the bails keep 4.
 */
const line = { stroke: newDesignColors.primaryColor, strokeWidth: 4 }

/** Three stumps on an empty ground, the ball and a bail beside them. */
const bareStumps = [
  { d: 'M118 22a88 88 0 1 0 .1 0z', fill: newDesignColors.selectedPollColor },
  { d: 'M14 176c34-15 175-15 209 0c-34 18-175 18-209 0z', fill: newDesignColors.paleGreen },
  { d: 'M96 66V170M118 66V170M140 66V170', ...line, strokeWidth: 8 },
  { d: 'M94 54h20M162 172l17-10', ...line },
  { d: 'M60 157a13 13 0 1 0 .1 0z', fill: newDesignColors.orange },
  { d: 'M54 160c6 5 6 15 0 20', stroke: newDesignColors.white, strokeWidth: 2 },
  { d: 'M36 74h26M46 84h30M172 92h30M184 102h26', stroke: newDesignColors.white, strokeWidth: 5 },
]
