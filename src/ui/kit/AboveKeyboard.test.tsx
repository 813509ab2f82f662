/*
 * Lays out the component with made-up measures, announces a keyboard and checks the padding that
 * results.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { DeviceEventEmitter, StyleSheet, Text, View } from 'react-native'

import { AboveKeyboard } from './AboveKeyboard'

test('what stands below a header ends where the keyboard begins', async () => {
  const [headerHeight, height, keyboardTop] = [90, 600, 400]
  // The last argument is the place's distance from the top of the screen, here the header's
  // height.
  jest
    .spyOn(View.prototype as unknown as View, 'measure')
    .mockImplementation((report) => report(0, 0, 360, height, 0, headerHeight))
  render(
    <AboveKeyboard testID="content">
      <Text>Send</Text>
    </AboveKeyboard>,
  )
  const content = screen.getByTestId('content')
  // The outer view measures itself on this event, which sets the offset to 90.
  fireEvent(content.parent!.parent!, 'layout')
  fireEvent(content, 'layout', { persist() {}, nativeEvent: { layout: { x: 0, y: 0, width: 360, height } } })
  act(() => {
    DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates: { screenY: keyboardTop } })
  })
  // 90 + 600 - 400 = 290: the content ends at 690 on the screen, and the keyboard covers all below
  // 400.
  await waitFor(() =>
    expect(StyleSheet.flatten(content.props.style).paddingBottom).toBe(headerHeight + height - keyboardTop),
  )
})
