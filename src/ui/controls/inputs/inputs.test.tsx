/*
 * Renders buttons, inputs, cards and avatars inside the app's surroundings, and checks what a
 * person sees and what the callbacks receive.
 */
import { fireEvent, screen } from '@testing-library/react-native'

import { DEFAULT_PROFILE, RESOURCE_URL } from '#/core/settings'

import { renderInApp } from '../../testing'
import { CustomButton } from '../buttons/CustomButton'
import { Avatar } from '../cards/Avatar'
import { CheckBox } from './CheckBox'
import { FloatingInput } from './FloatingInput'
import { FloatingInputWithOutEditIcon } from './FloatingInputWithOutEditIcon'
import { InfoCardDropdown } from './InfoCardDropdown'

test.each([{ loading: true }, { disabled: true }])('a button that is %p ignores presses', (state) => {
  const onPress = jest.fn()
  renderInApp(<CustomButton title="Login" onPress={onPress} {...state} />)
  fireEvent.press(screen.getByRole('button'))
  expect(onPress).not.toHaveBeenCalled()
})

// `checked` stays false throughout, so a second press that got through would call `onPress` again.
test('a thumb that bounces ticks a box, and doesn’t clear it again', () => {
  const onPress = jest.fn()
  renderInApp(<CheckBox label="Wide" checked={false} onPress={onPress} />)
  // Each press carries the same place and timestamp, which makes the second one look like a bounce
  // of the first.
  const press = () =>
    fireEvent.press(screen.getByText('Wide'), { nativeEvent: { pageX: 100, pageY: 400, timestamp: 1 } })
  press()
  press()
  expect(onPress).toHaveBeenCalledTimes(1)
})

describe('a card that turns into a field', () => {
  test('takes a press, text, and rests again when it is left', () => {
    const onChange = jest.fn()
    renderInApp(<FloatingInput label="Team" value="Lions" onChange={onChange} />)
    fireEvent.press(screen.getByText('Lions'))
    fireEvent.changeText(screen.getByLabelText('Team'), 'Tigers')
    expect(onChange).toHaveBeenCalledWith('Tigers')
    // Finding nothing by label afterwards shows that the field is gone and the card is at rest.
    fireEvent(screen.getByLabelText('Team'), 'blur')
    expect(screen.queryByLabelText('Team')).toBeNull()
  })

  // The comma becomes a point only on the decimal keyboard. For an e-mail address the space at the
  // end goes, but one in the middle stays, as in "ann a".
  test.each([
    ['decimal-pad', '19,4', '19.4'],
    ['default', '19,4', '19,4'],
    ['email-address', 'ann@merrow.example ', 'ann@merrow.example'],
    ['email-address', 'ann a', 'ann a'],
  ] as const)('with the keyboard "%s" takes "%s" as "%s"', (keyboardType, typed, taken) => {
    const onChange = jest.fn()
    // Starts as an open field, so text can be typed without a press first.
    renderInApp(<FloatingInput label="Overs" isDefalutFocused keyboardType={keyboardType} onChange={onChange} />)
    fireEvent.changeText(screen.getByLabelText('Overs'), typed)
    expect(onChange).toHaveBeenCalledWith(taken)
  })

  test('only reports presses when it is read-only', () => {
    const onClick = jest.fn()
    renderInApp(<FloatingInput label="Team" value="Lions" readonly onClick={onClick} />)
    fireEvent.press(screen.getByText('Lions'))
    expect(onClick).toHaveBeenCalled()
    expect(screen.queryByLabelText('Team')).toBeNull()
    expect(screen.queryByLabelText('Edit')).toBeNull()
  })

  // The dots match the six letters of "sesame", and the plain text must be nowhere on the card.
  test.each([{ secureTextEntry: true }, { type: 'password' as const }])('hides a password at rest: %p', (secret) => {
    renderInApp(<FloatingInput label="Password" value="sesame" {...secret} />)
    expect(screen.queryByText('sesame')).toBeNull()
    expect(screen.getByText('••••••')).toBeOnTheScreen()
  })
})

test('the sign-in field shows its value at once and takes text after a press', () => {
  renderInApp(<FloatingInputWithOutEditIcon label="Password" value="sesame" type="password" error="Wrong" />)
  // A function, because the press renders the field again and its props have to be read afresh.
  const field = () => screen.getByLabelText('Password').props
  // The field is there before any press because the value isn't empty; it just can't be edited
  // yet.
  expect(field()).toMatchObject({ value: 'sesame', editable: false, secureTextEntry: true })
  fireEvent.press(screen.getByText('Password'))
  expect(field().editable).toBe(true)
  expect(screen.getByText('Wrong')).toBeOnTheScreen()
})

describe('an avatar', () => {
  // Two words give their first letters; a single word gives its first two, in capitals.
  test.each([
    ['red lions', 'RL'],
    ['Tigers', 'TI'],
  ])('of %s without a picture shows %s', (title, initials) => {
    renderInApp(<Avatar size={30} title={title} logoFilePath="" />)
    expect(screen.getByText(initials)).toBeOnTheScreen()
  })

  // A bare path is put behind `RESOURCE_URL`, and a full address under it stays as it is. Other
  // hosts get the default picture. The last row begins with the same characters as `RESOURCE_URL`
  // but names another host, so comparing beginnings alone isn't enough.
  test.each([
    ['/images/p.png', `${RESOURCE_URL}/images/p.png`],
    [`${RESOURCE_URL}/images/p.png`, `${RESOURCE_URL}/images/p.png`],
    [DEFAULT_PROFILE, DEFAULT_PROFILE],
    ['https://elsewhere.example/p.png', DEFAULT_PROFILE],
    [`${RESOURCE_URL}.elsewhere.example/p.png`, DEFAULT_PROFILE],
  ])('loads %s from %s', (path, address) => {
    // The picture has no text to search for, so its address is looked up in the rendered tree.
    const { toJSON } = renderInApp(<Avatar size={30} logoFilePath={path} />)
    expect(JSON.stringify(toJSON())).toContain(`"uri":"${address}"`)
  })
})

// The entity `&amp;` must come out as a plain "&", and a value of 0 must leave the card with its
// title only.
test('a choice shows names as they are written, and no value for zero', () => {
  const { rerender } = renderInApp(<InfoCardDropdown title="Team" value="Red &amp; Blue" onPress={() => {}} />)
  expect(screen.getByText('Red & Blue')).toBeOnTheScreen()
  rerender(<InfoCardDropdown title="Overs" value={0} onPress={() => {}} />)
  expect(screen.queryByText('0')).toBeNull()
})
