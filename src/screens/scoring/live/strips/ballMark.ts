import type { ViewStyle } from 'react-native'

import { noBallsArray, type BallRecord } from '#/scoring/engine'
import { newDesignColors } from '#/ui/theme/palettes'

function markColor({ ballType, runs, isFour, isSix, outMethod }: BallRecord) {
  if (isFour) return '#3498db'
  if (isSix) return '#2ecc71'
  if (outMethod !== '') return '#e74c3c'
  if (ballType === 'Wide' || ballType === 'Good Wide') return '#f39c12'
  if (noBallsArray.includes(ballType)) return '#674ed4'
  if (ballType === 'Add Penalties' || ballType === 'Remove Penalties') return '#e06227'
  if (runs === 0) return '#d2d44e'
  return [1, 2, 3].includes(runs) ? '#9ecceb' : undefined
}

/** The look of a ball's round mark: a ring in its colour, filled once the service has the ball. */
export function ballMarkStyle(ball: BallRecord): ViewStyle {
  const color = markColor(ball)
  if (!color) return { backgroundColor: newDesignColors.grey1 }
  return {
    borderColor: color,
    borderWidth: ball.isSaved ? 0 : 1,
    backgroundColor: ball.isSaved ? color : newDesignColors.backgroundColor,
  }
}
