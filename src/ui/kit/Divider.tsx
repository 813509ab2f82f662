import { newDesignColors } from '../theme/palettes'
import { Box, type BoxProps } from './Box'

/** A thin line across the space it is given. */
export const Divider = (props: BoxProps) => <Box h={1} bg={newDesignColors.borderColor} {...props} />
