import { ORVELLO } from '#/core/strings'

import { Logo } from '../controls/cards/Logo'
import { Box, HStack } from '../kit/Box'
import { Drawing, type DrawnPath } from '../kit/Drawing'
import { Text } from '../kit/Text'
import { newDesignColors } from '../theme/palettes'
import type { Point } from './pitch'

/** A text of a picture. All measures are those of its board. */
export interface PictureLabel extends Point {
  /** Begins at its place and stands on that line. */
  text: string
  size: number
  color?: string
}

interface PictureProps {
  board: [width: number, height: number]
  /** In points. */
  width: number
  paths: DrawnPath[]
  labels: PictureLabel[]
  /** Where the app's sign stands, with its name beside it. */
  logos: (Point & { size: number; opacity?: number })[]
}

/** A drawing with texts. These are texts of the app, which look the same on all phones. */
export function Picture({ board, width, paths, labels, logos }: PictureProps) {
  const scale = width / board[0]
  const height = board[1] * scale
  return (
    <Box w={width} h={height} style={{ overflow: 'hidden' }}>
      <Drawing board={board} width={width} height={height} paths={paths} />
      {logos.map(({ x, y, size, opacity }, index) => (
        <HStack
          key={index}
          style={{ position: 'absolute', left: x * scale, top: y * scale, gap: 0.22 * size * scale, opacity }}
        >
          <Logo size={size * scale} />
          <Text variant="boldText10White" style={{ fontSize: 0.64 * size * scale, lineHeight: size * scale }}>
            {ORVELLO}
          </Text>
        </HStack>
      ))}
      {labels.map(({ text, x, y, size, color = newDesignColors.white }, index) => (
        <Text
          key={index}
          variant="semiBoldText10White"
          color={color}
          numberOfLines={1}
          style={{
            position: 'absolute',
            left: x * scale,
            top: (y - size) * scale,
            fontSize: size * scale,
            lineHeight: 1.2 * size * scale,
          }}
        >
          {text}
        </Text>
      ))}
    </Box>
  )
}
