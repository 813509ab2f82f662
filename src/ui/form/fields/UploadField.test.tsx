/*
 * Tests the upload field inside a whole form, from the press on the card to the rows of stored
 * files. Picking, reading and the network are replaced, while the upload code between them runs as
 * it is. A test sets what is picked and what the service answers, then looks at the rows, the
 * messages and the requests.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import { pickPdfs, pickPhoto } from '#/platform/mediaPicker'

import { laterParts } from '../../later'
import { renderInApp } from '../../testing'
import { FormComponent } from '../FormComponent'

// Jest lifts these mocks above the imports, so the field gets them from the start.
jest.mock('#/platform/files', () => ({
  keepFile: async (uri: string) => uri,
  // The content carries the name of its file, so that a request body tells which file was sent.
  readBase64: async (uri: string) => {
    if (uri === 'unreadable') throw new Error('No such file')
    return `<${uri}>`
  },
}))
jest.mock('#/platform/mediaPicker', () => ({
  mayReadPhotos: async () => true,
  pickPhoto: jest.fn(),
  pickPdfs: jest.fn(),
}))
jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const fetchMock = jest.fn()
global.fetch = fetchMock
/**
 * The status is 200 for refusals as well: what went wrong stands in the body.
 */
const reply = (body: object) => ({ ok: true, status: 200, json: async () => body })
const stored = (path: string) => reply({ responseState: true, data: path })

// Loads these parts before the timers are faked for each test.
beforeAll(() => Promise.all([...laterParts].map((fetchPart) => fetchPart())))
beforeEach(() => {
  jest.useFakeTimers()
  fetchMock.mockReset()
})
// Lets timers that are still waiting run out inside `act`, so that none reaches into the next
// test.
afterEach(() => act(() => jest.runAllTimersAsync()))

function draw(files: string[], settings = {}) {
  renderInApp(
    <FormComponent formConfig={[{ type: 'upload', identifier: 'files', ...settings }]} initialValues={{ files }} />,
  )
}

const file = (uri: string, type?: string) => ({ uri, name: uri, type, size: 1 })

async function choose(title: string) {
  fireEvent.press(screen.getByText(/^Upload Image/))
  fireEvent.press(screen.getByText(title))
  await act(() => jest.advanceTimersByTimeAsync(100))
}

/**
 * Reads the names off the delete buttons: "Remove " has 7 characters. A file without such a button
 * isn't listed.
 */
const rows = () => screen.queryAllByLabelText(/^Remove/).map(({ props }) => props.accessibilityLabel.slice(7))

test('a file that was removed while another is uploaded stays away', async () => {
  // Resolving by hand keeps the upload open while a file is removed.
  let finish = (_: object) => {}
  fetchMock.mockReturnValue(new Promise((resolve) => (finish = resolve)))
  jest.mocked(pickPhoto).mockResolvedValue([file('new', 'image/png')])
  draw(['/docs/a.pdf', '/docs/b.pdf', '/docs/c.pdf'])
  await choose('Load from library')
  expect(screen.getByText('Uploading')).toBeOnTheScreen()

  fireEvent.press(screen.getByLabelText('Remove b.pdf'))
  await act(async () => finish(stored('/docs/new.png')))
  // Fails if the finished upload writes back the list as it was when it began: b.pdf would be
  // there again.
  expect(rows()).toEqual(['a.pdf', 'c.pdf', 'new.png'])
})

test('files that fail are told and do not take the others with them', async () => {
  // One file fails on reading, one is stored and one is turned down by the service.
  const files = [file('unreadable', 'application/pdf'), file('good', 'application/pdf'), file('refused')]
  jest.mocked(pickPdfs).mockResolvedValue(files)
  fetchMock.mockImplementation(async (_, { body }) =>
    body === '"application/pdf;base64,<good>"' ? stored('/docs/good.pdf') : reply({ responseState: false }),
  )
  draw([])
  await choose('Upload Documents')
  await waitFor(() => expect(rows()).toEqual(['good.pdf']))
  expect(screen.getByText('Failed to upload')).toBeOnTheScreen()
  // Two requests for three files, as the unreadable one never gets that far. The file without a
  // type is sent as `application/octet-stream`.
  expect(fetchMock.mock.calls.map(([url, { body }]) => [/\/media\/\w+/.exec(url)![0], body])).toEqual([
    ['/media/uploadDocument', '"application/pdf;base64,<good>"'],
    ['/media/uploadDocument', '"application/octet-stream;base64,<refused>"'],
  ])
})

// The message of the service is shown if there is one. An answer without a path counts as a
// failure even if it claims success.
test.each([
  ['a refusal', { responseState: false, data: '', errorMessage: 'Too large' }, 'Too large'],
  ['an error text', { data: 'x', error: 'Not a picture' }, 'Not a picture'],
  ['a success without a path', { responseState: true, data: null }, 'Failed to upload'],
])('%s adds no file', async (_, body, message) => {
  jest.mocked(pickPhoto).mockResolvedValue([file('photo', 'image/jpeg')])
  fetchMock.mockResolvedValue(reply(body))
  draw([])
  await choose('Load from library')
  await waitFor(() => expect(screen.getByText(message)).toBeOnTheScreen())
  expect(rows()).toEqual([])
})

test('a read-only field shows its files and changes nothing', () => {
  draw(['/docs/a.pdf'], { readonly: true })
  expect(screen.getByText('a.pdf')).toBeOnTheScreen()
  // The name is on the screen, but without a delete button.
  expect(rows()).toEqual([])
  fireEvent.press(screen.getByText('Upload Image/ Document'))
  expect(screen.queryByText('Load from library')).toBeNull()
})
