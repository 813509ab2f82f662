import '#/app/store'
import { streamer } from '#/platform/streamer'
import type { FixtureDetails } from '#/scoring/engine'
import { getStoredValueForKey } from '#/core/storage'

import { fakeService, success } from '../testing/fakeService'
import { streamFailure, linkStreamingDevice, recordingName, streamFromPhone } from './streaming'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/platform/streamer', () => ({ streamer: { canFilm: true, askPermissions: jest.fn(), start: jest.fn() } }))

test.each([
  [{ teamOneName: 'Red Hawks', teamTwoName: 'Blue Jays United' }, 'Red-Hawks-Blue-Jays United_5.mp4'],
  [{ teamOneName: '../../Hawks\n', teamTwoName: 'A\\B' }, '..-..-Hawks--A-B_5.mp4'],
  [{ clubId: 7, fixtureId: 501 }, '7_501_5.mp4'],
])('names the recording of %o', (fixture, expected) => {
  expect(recordingName(fixture, 5)).toBe(expected)
})

test.each([
  ['Stream already running', 'Stream already running'],
  ['NullPointerException in stream', 'Something went wrong, please try again'],
  ['Error ID 5521, contact support', 'Something went wrong, please try againError ID 5521'],
])('tells of "%s"', (message, expected) => {
  expect(streamFailure(message)).toBe(expected)
})

const fixture = { clubId: 7, fixtureId: 501, matchId: 0, date: '', streamKey: 'key' } as FixtureDetails
const stream = { streamKey: 'k', server: 'rtmp://ingest/live2', youtubePublicUrl: 'u', fixtureId: 501, clubId: 7 }

test('nothing is asked of the service before the phone may film', async () => {
  const asked = fakeService({ '-youtube-stream/': success(stream) })
  jest.mocked(streamer.askPermissions).mockResolvedValueOnce('blocked').mockResolvedValueOnce('granted')
  expect(await streamFromPhone({ fixture, section: 'UPCOMING_GAMES' })).toBe('blocked')
  expect(asked).toEqual([])
  await streamFromPhone({ fixture, section: 'LIVE_GAMES' }, 'match.mp4')
  expect(asked).toEqual(['-youtube-stream/?fixtureId=501&clubId=7&streamKey=key'])
  expect(streamer.start).toHaveBeenCalledWith(
    expect.objectContaining({ server: 'ingest/live2', recordingName: 'match.mp4' }),
  )
})

test('a device takes over the own stream, and gets a new one for any other match', async () => {
  const asked = fakeService({ 'continue-youtube-stream/': success(stream), 'create-youtube-stream/': success(stream) })
  await linkStreamingDevice({ fixture, section: 'PICK_FROM_WHERE_YOU_LEFT' }, 'FX 1')
  await linkStreamingDevice({ fixture, section: 'LIVE_GAMES' }, '007')
  expect(asked).toEqual([
    'continue-youtube-stream/?fixtureId=501&clubId=7&streamKey=key&deviceId=FX+1',
    'create-youtube-stream/?fixtureId=501&clubId=7&deviceId=007&clearBackGround=1',
  ])
  expect(getStoredValueForKey('deviceId')).toBe('007')
})
