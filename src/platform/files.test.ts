/*
 * Runs `openRemoteFile` on a file system that is a map from path to content. Downloads are
 * recorded by address, and what was opened is read back through the mocked `shareAsync`.
 */
import { shareAsync } from 'expo-sharing'

import { openRemoteFile } from './files'

/** The files of the device: their content by their path. */
const mockFiles = new Map<string, string>()
const mockDownloads: string[] = []

jest.mock('expo-file-system', () => {
  class Place {
    uri: string
    constructor(...path: (string | Place)[]) {
      this.uri = path.map((piece) => (typeof piece === 'string' ? piece : piece.uri)).join('/')
    }
    create() {}
    get exists() {
      return mockFiles.has(this.uri)
    }
    async move(place: Place) {
      mockFiles.set(place.uri, mockFiles.get(this.uri)!)
      mockFiles.delete(this.uri)
    }
    static async downloadFileAsync(url: string, place: Place) {
      mockDownloads.push(url)
      // Partial content is there before the failure, as after a lost connection, so a test can
      // notice if it is opened.
      mockFiles.set(place.uri, 'half')
      // Just the first download of a test can fail; a second try succeeds.
      if (url.includes('broken') && mockDownloads.length === 1) throw new Error('The connection was lost')
      mockFiles.set(place.uri, `content of ${url}`)
      return place
    }
  }
  return { File: Place, Directory: Place, Paths: { document: 'documents' } }
})
jest.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: {},
  // Readable in place of a hash: `/1/scoresheet.pdf` becomes `_1_scoresheet_pdf`, so these
  // addresses still get different folders.
  digestStringAsync: async (_: unknown, text: string) => text.replace(/\W/g, '_'),
  randomUUID: () => `${mockDownloads.length}`,
}))
jest.mock('expo-intent-launcher', () => ({}))
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }))

const opened = () => mockFiles.get((shareAsync as jest.Mock).mock.lastCall[0])
beforeEach(() => {
  mockFiles.clear()
  // Emptied in place, as the mock holds this same array.
  mockDownloads.length = 0
})

test('files of one name are kept apart, and each is downloaded once', async () => {
  // The third round repeats the first address and must find its file: three openings, two
  // downloads.
  for (const match of [1, 2, 1]) {
    await openRemoteFile(`/${match}/scoresheet.pdf`, 'scoresheet.pdf')
    expect(opened()).toBe(`content of /${match}/scoresheet.pdf`)
  }
  expect(mockDownloads).toHaveLength(2)
})

test('half a file is never opened', async () => {
  await expect(openRemoteFile('/broken.pdf', 'broken.pdf')).rejects.toThrow()
  await openRemoteFile('/broken.pdf', 'broken.pdf')
  expect(opened()).toBe('content of /broken.pdf')
})

test('two quick taps download once', async () => {
  // The second call starts while the first is pending and shares its promise.
  await Promise.all([openRemoteFile('/a.pdf', 'a.pdf'), openRemoteFile('/a.pdf', 'a.pdf')])
  expect(mockDownloads).toHaveLength(1)
})
