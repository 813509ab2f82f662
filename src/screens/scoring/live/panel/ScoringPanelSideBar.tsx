/*
 * Shows either the undo button or three pulsing dots beside the panel. The dots take the button's
 * place while an undo is under way, so it can't be pressed a second time meanwhile.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'

import { useGlSelector } from '#/core/state/gl'
import type { MatchState } from '#/core/state/glTypes'
import { Box, HStack } from '#/ui/kit/Box'
import { move } from '#/ui/kit/motion'
import { newDesignColors } from '#/ui/theme/palettes'

import { UndoButton } from './UndoButton'

/**
 * Both flags must be set. When the match waits without an undo, the button stays where it is.
 */
const isTakingBack = ({ continueScoring }: MatchState) => continueScoring.isUndoClicked && continueScoring.isWaiting

/** Three dots that light up one after another. */
function BusyDots() {
  // Created once through the lazy initial state, so a redraw doesn't swap the value that the
  // running loop drives.
  const [lit] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const loop = Animated.loop(move(lit, 3, 900))
    loop.start()
    return () => loop.stop()
  }, [lit])
  return (
    <HStack aria-busy aria-label="Undo" style={styles.dots}>
      {[0, 1, 2].map((dot) => {
        // Each dot owns one unit of the run to 3. With lit at 1.5 the second dot has opacity 1,
        // while the clamp holds the others at 0.3.
        const opacity = lit.interpolate({
          inputRange: [dot, dot + 0.5, dot + 1],
          outputRange: [0.3, 1, 0.3],
          extrapolate: 'clamp',
        })
        return <Animated.View key={dot} style={[styles.dot, { opacity }]} />
      })}
    </HStack>
  )
}

/** Keeps the undo within reach while there are no keys. */
export const ScoringPanelSideBar = () => (
  <Box w={60} style={{ justifyContent: 'center' }}>
    {useGlSelector(isTakingBack) ? <BusyDots /> : <UndoButton />}
  </Box>
)

const styles = StyleSheet.create({
  dots: { justifyContent: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: newDesignColors.primaryColor },
})
