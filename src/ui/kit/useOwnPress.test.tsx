/*
 * Checks which presses count, by sending events with chosen times and places to controls that
 * replace each other.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'

import { Pressable, type PressableProps } from './Box'
import { Text } from './Text'

let balls = 0

/** A dialog whose answer gives way to a key below it. */
function Screen() {
  const [isAsking, setIsAsking] = useState(true)
  if (!isAsking) return <Button key="key" text="Four" onPress={() => balls++} />
  return <Button key="answer" text="Yes" onPress={() => setIsAsking(false)} />
}
const Button = ({ text, ...press }: { text: string } & PressableProps) => (
  <Pressable {...press}>
    <Text>{text}</Text>
  </Pressable>
)

/**
 * It runs on across tests, as the last press is remembered between them; the 10 seconds in
 * `beforeEach` keep them apart.
 */
let timestamp = 0

/** Presses so many milliseconds after the press before, whenever the app gets to it. */
const press = (text: string, after: number, pageX = 100, detail?: number) => {
  timestamp += after
  fireEvent.press(screen.getByText(text), { nativeEvent: { pageX, pageY: 400, detail, timestamp } })
}

beforeEach(() => {
  balls = 0
  render(<Screen />)
  press('Yes', 10_000)
})

// The second press comes 300 after the answer but only 150 after the first, and each ignored press
// extends the series. Only the pause of 400 ends it.
test('a double press on a dialog enters no ball below it', () => {
  press('Four', 150, 104)
  press('Four', 150)
  expect(balls).toBe(0)
  press('Four', 400)
  expect(balls).toBe(1)
})

// 80 points away is no double press, and the quick ones after it belong to the same key.
test('quick presses of one key all count, and so does a quick one elsewhere', () => {
  press('Four', 150, 180)
  press('Four', 100, 180)
  press('Four', 100, 181)
  expect(balls).toBe(3)
})

// 100 is below the bounce limit of 200; 250 is above it and counts.
test('where bounces do harm a double press counts once', () => {
  render(<Button text="Six" ignoresBounces onPress={() => balls++} />)
  press('Six', 1000)
  press('Six', 100)
  expect(balls).toBe(1)
  press('Six', 250)
  expect(balls).toBe(2)
})

test('a browser tells a double press from two quick ones', () => {
  press('Four', 150, 100, 2)
  expect(balls).toBe(0)
  press('Four', 150, 100, 1)
  expect(balls).toBe(1)
})
