/*
 * Fades a view in from clear to opaque once, on mount; the caller's style comes first, so the
 * animated opacity wins.
 */
import { useEffect, useState } from 'react'
import { Animated, type ViewProps } from 'react-native'

import { move } from './motion'

/** A box that appears gently. */
export function FadeIn({ style, ...box }: ViewProps) {
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => move(opacity, 1).start(), [opacity])
  return <Animated.View {...box} style={[style, { opacity }]} />
}
