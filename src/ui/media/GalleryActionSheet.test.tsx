/*
 * Runs the sheet with the device modules mocked, and checks what reaches the two callbacks and
 * which messages appear. The step that picks documents isn't mocked, so its size limit and file
 * names are tested along with the sheet. A test first sets the answers of the device, then calls
 * choose, which renders, opens the sheet and presses a row.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { createRef } from 'react'

import { platform } from '#/platform/device'
import { keepFile } from '#/platform/files'
import * as picker from '#/platform/mediaPicker'
import { openAppSettings } from '#/platform/permissions'

import { renderInApp } from '../testing'
import { GalleryActionSheet, type GalleryActionSheetHandle } from './GalleryActionSheet'

jest.mock('#/platform/device', () => ({ ...jest.requireActual('#/platform/device'), platform: jest.fn() }))
// The reader is a plain function, so the reset before each test doesn't take its answer away, as
// it does with keepFile.
jest.mock('#/platform/files', () => ({ keepFile: jest.fn(), readBase64: async () => 'AAAA' }))
jest.mock('#/platform/mediaPicker')
jest.mock('#/platform/permissions')

const device = jest.mocked(picker)
const getData = jest.fn()
const getImages = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  // This drops answers as well as recorded calls, so the defaults for platform and keepFile have
  // to be set after it.
  jest.resetAllMocks()
  jest.mocked(platform).mockReturnValue('Android')
  jest.mocked(keepFile).mockImplementation(async (_, name) => `/kept/${name}`)
})
// Timers still waiting run out inside act, so that the state they set is applied before the test
// is over.
afterEach(() => act(() => jest.runAllTimersAsync()))

async function choose(title: string) {
  const sheet = createRef<GalleryActionSheetHandle>()
  renderInApp(
    <GalleryActionSheet ref={sheet} enableDocUpload includeBase64Prefix getData={getData} getImages={getImages} />,
  )
  act(() => sheet.current!.openModal())
  fireEvent.press(screen.getByText(title))
  // The async variant lets promises settle while the fake clock moves; the row's action is a chain
  // of them.
  await act(() => jest.advanceTimersByTimeAsync(100))
}

const photo = { uri: 'file:///photo.jpg', name: 'photo.jpg', type: 'image/jpeg', size: 9 }

test('hands over a photo as a file and as a text', async () => {
  device.askForCamera.mockResolvedValue('granted')
  device.takePhoto.mockResolvedValue([photo])
  await choose('Use Camera')
  expect(getData).toHaveBeenCalledWith([photo])
  expect(getImages).toHaveBeenCalledWith(['data:image/jpeg;base64,AAAA'])
})

// An empty list stands for a cancelled choice: handOver returns before it calls either function.
test('a cancelled choice reaches nobody', async () => {
  device.mayReadPhotos.mockResolvedValue(true)
  device.pickPhoto.mockResolvedValue([])
  await choose('Load from library')
  expect(getData).not.toHaveBeenCalled()
  expect(getImages).not.toHaveBeenCalled()
})

test.each([
  ['blocked', 'Camera access has been blocked. Please enable it in settings.', 'Open Settings'],
  ['refused', 'Camera access is required to take photos.', 'OK'],
] as const)('a camera that is %s is told', async (access, message, button) => {
  device.askForCamera.mockResolvedValue(access)
  await choose('Use Camera')
  expect(screen.getByText(message)).toBeOnTheScreen()
  fireEvent.press(screen.getByText(button))
  // Both buttons close the alert; only the one for a blocked camera goes on to the settings.
  expect(screen.queryByText(message)).toBeNull()
  expect(openAppSettings).toHaveBeenCalledTimes(access === 'blocked' ? 1 : 0)
  expect(device.takePhoto).not.toHaveBeenCalled()
})

test.each([
  ['Android', true],
  ['iOS', false],
] as const)('refused photos are told on Android only: %s', async (system, isTold) => {
  jest.mocked(platform).mockReturnValue(system)
  device.mayReadPhotos.mockResolvedValue(false)
  await choose('Load from library')
  expect(screen.queryByText('Permission Required') !== null).toBe(isTold)
  expect(device.pickPhoto).not.toHaveBeenCalled()
})

// The limit is 500 * 1024 = 512,000 bytes and is itself allowed, so one byte more fails. In the
// first name, the folder part is cut off and the two spaces become a single underscore.
test('documents are kept under safe names, and one that is too large spoils the choice', async () => {
  const pdf = (name: string, size: number) => ({ uri: 'cache', name, type: 'application/pdf', size })
  device.pickPdfs.mockResolvedValue([pdf('../club  rules 2026.pdf', 512_000), pdf('plan.pdf', 1)])
  await choose('Upload Documents')
  expect(getData.mock.lastCall[0].map(({ uri }: { uri: string }) => uri)).toEqual([
    '/kept/club_rules_2026.pdf',
    '/kept/plan.pdf',
  ])

  // Forgets the call of the first choice, which would fail the check below that nothing was handed
  // over.
  getData.mockClear()
  device.pickPdfs.mockResolvedValue([pdf('plan.pdf', 1), pdf('large.pdf', 512_001)])
  // The helper renders a new sheet, so the first one is taken down before.
  screen.unmount()
  await choose('Upload Documents')
  expect(getData).not.toHaveBeenCalled()
  expect(screen.getByText('File exceeds size limit')).toBeOnTheScreen()
})
