/*
 * Draws a coin that spins for a fixed time and then hands a randomly chosen team to onDraw. A tap
 * starts two things side by side: a timer that picks the winner and an animation that is only for
 * show. They end together because both last TURN * TURNS milliseconds. The front side shows the
 * changing face, while the back keeps the second team.
 */
import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, Platform, StyleSheet } from 'react-native'

import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, Pressable } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

/**
 * Milliseconds for one turn; with 10 turns the coin spins for 2500 ms.
 */
const TURN = 250
const TURNS = 10

interface FlipCoinProps {
  teams: [SelectOption, SelectOption]
  /** Gets the winner when the coin has come down. */
  onDraw: (team: SelectOption) => void
}

/** A coin with a team on each side. Tapped again while it spins, it starts over. */
export function FlipCoin({ teams, onDraw }: FlipCoinProps) {
  // The initialiser function creates the value once, so renders during a spin keep the same
  // animation.
  const [spin] = useState(() => new Animated.Value(0))
  const [face, setFace] = useState('Toss')
  const draw = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Leaving the screen in mid-spin cancels the draw, so onDraw is not called for a coin that is
  // gone.
  useEffect(() => () => clearTimeout(draw.current), [])

  const flip = () => {
    // Without this, a second tap would leave the first timer running and onDraw would be called
    // twice.
    clearTimeout(draw.current)
    setFace(teams[0].value)
    draw.current = setTimeout(() => {
      // The winner is picked when the coin lands, not when it is tapped.
      const winner = teams[Math.random() < 0.5 ? 0 : 1]
      setFace(winner.value)
      onDraw(winner)
    }, TURN * TURNS)

    // Puts the coin back to its starting angle, also when an earlier spin is still under way.
    spin.setValue(0)
    const turn = Animated.timing(spin, {
      toValue: 1,
      duration: TURN,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    })
    // The loop goes back to 0 before each turn, and since 0 and 360 degrees look alike the spin
    // has no visible jump.
    Animated.loop(turn, { iterations: TURNS }).start()
  }

  const rotateY = spin.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  // At 0.25 the coin has turned 90 degrees and stands edge on. The front fades out just after
  // that, by 0.3 (108 degrees), and is back at 0.75 (270 degrees), the next edge.
  const front = spin.interpolate({ inputRange: [0, 0.25, 0.3, 0.71, 0.75, 1], outputRange: [1, 1, 0, 0, 1, 1] })
  // Fully visible at half a turn. Its view is mirrored with scaleX -1, because text on a coin
  // turned by 180 degrees would otherwise read backwards.
  const back = spin.interpolate({ inputRange: [0, 0.25, 0.5, 0.71, 1], outputRange: [0, 0, 1, 0, 0] })
  return (
    <Pressable accessibilityLabel="Toss" onPress={flip}>
      <Animated.View style={[styles.coin, { transform: [{ rotateY }] }]}>
        <Animated.View style={[styles.side, { opacity: front }]}>
          <HtmlEntitiesText text={face} variant="boldTextBlack" numberOfLines={3} style={styles.name} />
        </Animated.View>
        <Animated.View style={[styles.side, { opacity: back, transform: [{ scaleX: -1 }] }]}>
          <HtmlEntitiesText text={teams[1].value} variant="boldTextBlack" numberOfLines={3} style={styles.name} />
        </Animated.View>
        <Box style={styles.rim} />
      </Animated.View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  coin: { width: 120, height: 120, borderRadius: 60, backgroundColor: newDesignColors.brightGold },
  side: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 14 },
  name: { textAlign: 'center' },
  rim: { ...StyleSheet.absoluteFill, borderWidth: 4, borderRadius: 60, borderColor: newDesignColors.yellow },
})
