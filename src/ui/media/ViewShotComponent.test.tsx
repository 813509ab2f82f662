/*
 * Checks how sharing a picture of a view goes on when access to the photos is blocked, and when
 * the share sheet fails. The component is rendered anew before each test, and the tests drive it
 * through the shared ref, with permission, settings and sharing mocked.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { createRef } from 'react'

import { askForPhotos } from '#/platform/mediaPicker'
import { openAppSettings } from '#/platform/permissions'
import { shareView } from '#/platform/viewPictures'

import { renderInApp } from '../testing'
import { ViewShotComponent, type ViewShotHandle } from './ViewShotComponent'

jest.mock('#/platform/mediaPicker', () => ({ askForPhotos: jest.fn() }))
jest.mock('#/platform/permissions', () => ({ openAppSettings: jest.fn() }))
jest.mock('#/platform/viewPictures', () => ({ shareView: jest.fn() }))
const ask = jest.mocked(askForPhotos)
const share = jest.mocked(shareView)

const ref = createRef<ViewShotHandle>()
beforeEach(() => {
  // Clears recorded calls, but leaves answers that were set on the mocks.
  jest.clearAllMocks()
  jest.spyOn(console, 'log').mockImplementation()
  renderInApp(
    <ViewShotComponent ref={ref} title="Card" message="Look">
      {null}
    </ViewShotComponent>,
  )
})

test('without access to the photos the picture is shared all the same, and the way to the settings stays open', async () => {
  ask.mockResolvedValue('blocked')
  const onDone = jest.fn()
  // The promise isn't returned to act, since it stays pending until the alert is closed and act
  // would wait for it.
  await act(async () => void ref.current!.captureHandler().then(onDone))
  expect(share).toHaveBeenCalledWith(expect.anything(), { name: 'Card', message: 'Look' })
  expect(onDone).not.toHaveBeenCalled()
  await act(async () => fireEvent.press(screen.getByText('Open Settings')))
  expect(openAppSettings).toHaveBeenCalled()
  expect(onDone).toHaveBeenCalled()
})

test('a share sheet that fails ends quietly', async () => {
  ask.mockResolvedValue('granted')
  share.mockRejectedValue(new Error('Dismissed'))
  // Awaited directly: captureHandler catches the rejection, and if it let it through, the test
  // would fail here.
  await act(() => ref.current!.captureHandler())
  expect(screen.queryByText('Permission Required')).toBeNull()
})
