/*
 * Checks the comparison of versions by itself, then the dialog with a faked service, from the
 * first look to repeated returns to the app.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'

import { STORE_PAGE_IOS } from '#/core/settings'
import { onAppStateChange } from '#/platform/appState'
import { openInSystem } from '#/platform/links'
import { renderInApp } from '#/ui/testing'

import { ForceUpdateModal } from './ForceUpdateModal'
import { compareVersions } from './versions'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => '' }))
jest.mock('#/platform/links', () => ({ openInSystem: jest.fn() }))
jest.mock('#/platform/appState', () => ({ onAppStateChange: jest.fn(() => () => {}) }))

test.each([
  ['5.0.10', true],
  ['5.1', true],
  ['6', true],
  ['5.0.1', false],
  ['5.0.1.0', false],
  ['4.9.9', false],
  ['soon', false],
])('version %s is higher than 5.0.1: %s', (asked, isHigher) => {
  expect(compareVersions(asked, '5.0.1')).toBe(isHigher)
})

const answer = (data: object[]) => {
  global.fetch = async () => ({ ok: true, status: 200, json: async () => ({ responseState: true, data }) }) as Response
}

test('asks for an update as long as the service wants a higher version for this system', async () => {
  // The 9 is meant for the other system and must be passed over.
  answer([
    { name: 'QXAPI_APK_VERSION', value: '9' },
    { name: 'QXAPI_IOS_VERSION', value: '5.0.1' },
  ])
  renderInApp(<ForceUpdateModal />)
  await act(async () => {})
  expect(screen.queryByText('App Update')).toBeNull()

  // The listener that the dialog registered when it appeared; calling it plays the system's part.
  const [changeAppState] = jest.mocked(onAppStateChange).mock.lastCall!
  const comeBack = () =>
    act(async () => {
      // Without leaving first, becoming active wouldn't start another look.
      changeAppState('background')
      changeAppState('active')
    })
  for (const [appUrl, page] of [
    ['', STORE_PAGE_IOS],
    ['https://store.example/new', 'https://store.example/new'],
  ]) {
    answer([{ name: 'QXAPI_IOS_VERSION', value: '5.0.2', appUrl }])
    await comeBack()
    fireEvent.press(await screen.findByText('Update'))
    expect(openInSystem).toHaveBeenLastCalledWith(page)
    // The press closes the dialog, so the next round proves that a return brings it back.
    expect(screen.queryByText('App Update')).toBeNull()
  }
})
