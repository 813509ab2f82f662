/*
 * Draws the ball, the seam and the stitches in that order, each over the last.
 */
import { Drawing } from '../../kit/Drawing'
import { newDesignColors } from '../../theme/palettes'

/**
 * Two half circles of radius 28, from (32, 4) down to (32, 60) and back, since a single arc can't
 * close a circle.
 */
const ball = 'M32 4a28 28 0 1 0 0 56a28 28 0 1 0 0-56z'
const seam = 'M24 7C33 20 33 44 24 57M40 7C31 20 31 44 40 57'
const stitches = 'M19 18l7-2M18 27l10-1M18 37l10 1M19 46l7 2M45 18l-7-2M46 27l-10-1M46 37l-10 1M45 46l-7 2'

/** The app's sign: a cricket ball with its seam. */
export const Logo = ({ size }: { size: number }) => (
  <Drawing
    width={size}
    height={size}
    board={[64, 64]}
    paths={[
      { d: ball, fill: newDesignColors.primaryColor, stroke: newDesignColors.white, strokeWidth: 1 },
      { d: seam, fill: 'none', stroke: newDesignColors.orange, strokeWidth: 2.4 },
      { d: stitches, fill: 'none', stroke: newDesignColors.white, strokeWidth: 1.6 },
    ]}
  />
)
