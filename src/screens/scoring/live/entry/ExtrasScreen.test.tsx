/*
 * Renders the screen with a faked route and navigation, presses texts on it and checks what the
 * opener's callback receives. The route's params are one shared object, so each test sets `type`
 * before it renders.
 */
import { fireEvent, screen } from '@testing-library/react-native'

import { renderInApp } from '#/ui/testing'

import ExtrasScreen from './ExtrasScreen'

const mockGoBack = jest.fn()
const mockCallBack = jest.fn()
/**
 * Changed in place by the tests. Jest lifts `jest.mock` above the other code and lets its factory
 * use outer variables if their names begin with "mock".
 */
const mockParams: { type?: string; callBack: typeof mockCallBack } = { callBack: mockCallBack }
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useNavigation: () => ({ goBack: mockGoBack }),
  useRoute: () => ({ params: mockParams }),
}))
beforeEach(() => jest.clearAllMocks())

/**
 * Takes the first match, as "More" stands in several sections when there is no type; the first
 * belongs to the runs.
 */
const press = (text: string) => fireEvent.press(screen.getAllByText(text)[0]!)

test('a choice closes the screen and goes to its opener once', () => {
  mockParams.type = undefined
  renderInApp(<ExtrasScreen />)
  expect(screen.queryByText('6')).toBeNull()
  press('More')
  press('Less')
  press('More')
  press('6')
  expect(mockGoBack).toHaveBeenCalledTimes(1)
  expect(mockCallBack.mock.calls).toEqual([[{ ballType: 'Good Ball', runs: 6, isFour: false, isSix: true }]])
  expect(screen.queryByText('More')).toBeNull()
})

test.each([
  ['Off the Bat', ['No'], { ballType: 'No Ball of Bat', runs: 5, isFour: false, isSix: false }],
  ['Bye', [], { ballType: 'No Ball Bye', runs: 5, isFour: false, isSix: false }],
])('only runs off the bat can be a boundary: %s', (source, answers, delivery) => {
  // "NB+4" comes to 5 runs, the four and one for the no-ball. Off the bat it brings up the
  // question, here answered with "No"; as a bye it goes straight to the callback.
  mockParams.type = 'No Ball'
  renderInApp(<ExtrasScreen />)
  expect(screen.queryByText('WD')).toBeNull()
  press(source)
  press('NB+4')
  answers.forEach(press)
  expect(mockCallBack.mock.calls).toEqual([[delivery]])
})
