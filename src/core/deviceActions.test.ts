/*
 * Tries out the device helpers with the network and the system's link opener replaced by mocks, so
 * that only their own decisions are tested.
 */
import { openInSystem } from '#/platform/links'

import { getCountry, getFileSize, openLink } from './deviceActions'

jest.mock('#/platform/links', () => ({ canOpenLink: async () => true, openInSystem: jest.fn() }))

const fetchMock = jest.fn()
global.fetch = fetchMock

// The total behind the slash comes first: 2560000 bytes are 2500 KB, or 2.44 MB. Without a range
// the content length counts.
test.each([
  // Only the first bytes are asked for, so the length of the answer says nothing about the file.
  [{ 'Content-Range': 'bytes 0-1024/2560000', 'Content-Length': '1025' }, '2.44 MB'],
  [{ 'Content-Length': '51200' }, '50 KB'],
  [{}, 'Unknown size'],
])('a file with %j is of %s', async (headers, size) => {
  fetchMock.mockResolvedValue({ headers: new Headers(headers) })
  expect(await getFileSize('https://files.example/rules.pdf')).toBe(size)
})

test('the country is that of the caller, unless the build names an address', async () => {
  fetchMock.mockResolvedValue({ json: async () => ({ country: 'IN' }) })
  expect(await getCountry()).toBe('IN')
  expect(new URL(fetchMock.mock.lastCall[0]).pathname).toBe('/ip')
})

test('only pages of the web are opened', async () => {
  // Refused links are logged, which would clutter the test output.
  jest.spyOn(console, 'log').mockImplementation()
  // The mocked `canOpenLink` agrees to everything, so it is `isWebAddress` that turns the first
  // three away. Capitals in the scheme are accepted.
  for (const link of ['javascript:alert(1)', 'file:///data', 'tel:112', 'HTTPS://club.example']) await openLink(link)
  expect(jest.mocked(openInSystem).mock.calls).toEqual([['HTTPS://club.example']])
})
