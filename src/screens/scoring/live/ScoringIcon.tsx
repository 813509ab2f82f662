import { Drawing } from '#/ui/kit/Drawing'
import { newDesignColors } from '#/ui/theme/palettes'

/** Icons that only the scorer sees, on a board of 24 by 24. */
const lines = {
  undo: 'M9 5L4 10l5 5M4 10h10.5a5 5 0 0 1 0 10H10',
  swap: 'M7.5 19.5V5M3.5 9l4-4 4 4M16.5 4.5V19M12.5 15l4 4 4-4',
}

interface ScoringIconProps {
  name: keyof typeof lines
  size?: number
  color?: string
}

export const ScoringIcon = ({ name, size = 24, color = newDesignColors.primaryColor }: ScoringIconProps) => (
  <Drawing paths={[{ d: lines[name], stroke: color, strokeWidth: 2 }]} board={[24, 24]} width={size} height={size} />
)
