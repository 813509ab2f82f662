/*
 * Checks that the link of a start is told once, until Back is pressed.
 */
import { BackHandler, Linking } from 'react-native'

import type * as links from './links'

/**
 * The module adds its Back listener while it loads, so the spy has to be there first.
 */
const goBack = jest.spyOn(BackHandler, 'addEventListener')
const { linkOfStart } = jest.requireActual<typeof links>('./links')

async function start(link: string | null) {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValueOnce(link)
  return linkOfStart()
}

test('a link opens once, however often its window is made anew, and again after Back has closed that', async () => {
  expect([await start('app://a'), await start('app://a')]).toEqual(['app://a', undefined])
  expect([await start('app://b'), await start('app://b')]).toEqual(['app://b', undefined])
  // Runs that listener by hand: it forgets the link, and false lets Back go on.
  expect(goBack.mock.calls[0]![1]({} as never)).toBe(false)
  expect(await start('app://b')).toBe('app://b')
})
