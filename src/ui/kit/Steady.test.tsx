/*
 * Checks when `Steady` keeps a row as drawn and when it draws it again. `row` builds a new tree
 * with a copied `match` and a new handler on each call, so two trees can only be found alike by
 * comparing their contents.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'

import { Box, Pressable } from './Box'
import { Steady } from './Steady'
import { Text } from './Text'

interface RowProps {
  match: { teams: string[]; result?: string }
  onPress: () => void
  onMore?: () => void
  resultOf?: (match: RowProps['match']) => string | undefined
  badge?: ReactElement<{ onPress: () => void }>
}
const drawn = jest.fn()

function Row({ match, onPress, onMore, resultOf = ({ result }) => result, badge }: RowProps) {
  drawn()
  return (
    <Pressable onPress={onPress}>
      <Text>{match.teams.join(' v ')}</Text>
      <Text>{resultOf(match)}</Text>
      {onMore && <Text>More</Text>}
      {badge}
    </Pressable>
  )
}

const lions = { teams: ['Lions', 'Tigers'] }
const row = (props: Partial<RowProps>, heading = 'Today') => (
  <Steady>
    <Box>
      <Text>{heading}</Text>
      <Row match={{ ...lions }} onPress={() => {}} {...props} />
    </Box>
  </Steady>
)

test('a row that shows the same is left as it stands, and its press does what the newest drawing says', () => {
  const pressed: number[] = []
  const { rerender } = render(row({ onPress: () => pressed.push(1) }))
  rerender(row({ onPress: () => pressed.push(2) }))
  // One call covers both renderings: the second brings another handler, but handlers aren't
  // compared by identity. The press then still reaches the second one, because the kept row looks
  // up its handler when pressed.
  expect(drawn).toHaveBeenCalledTimes(1)
  fireEvent.press(screen.getByText('Lions v Tigers'))
  expect(pressed).toEqual([2])
})

// The result, `onMore` and `resultOf` cases each add a key, so the count of keys already tells
// them apart.
test.each([
  ['another value within its data', row({ match: { teams: ['Lions', 'Bears'] } }), 'Lions v Bears'],
  ['one more value', row({ match: { ...lions, result: 'Lions won' } }), 'Lions won'],
  ['a handler that it had not', row({ onMore: () => {} }), 'More'],
  ['another function that says what it shows', row({ resultOf: () => 'Tied' }), 'Tied'],
  ['another text beside it', row({}, 'Yesterday'), 'Yesterday'],
])('a row shows %s', (_, changed, text) => {
  const { rerender } = render(row({}))
  rerender(changed)
  expect(screen.getByText(text)).toBeOnTheScreen()
})

// The badge comes in a prop other than `children`, where handlers aren't rewired. Its `onPress` is
// therefore compared by identity, and a new function makes the whole row draw again.
test('what is handed to a row with a handler of its own is drawn anew, so that it does what is meant now', () => {
  const pressed: number[] = []
  const badge = (value: number) => (
    <Pressable onPress={() => pressed.push(value)}>
      <Text>Badge</Text>
    </Pressable>
  )
  const { rerender } = render(row({ badge: badge(1) }))
  rerender(row({ badge: badge(2) }))
  fireEvent.press(screen.getByText('Badge'))
  expect(pressed).toEqual([2])
})
