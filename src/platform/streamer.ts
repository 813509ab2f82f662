import * as Application from 'expo-application'
import { NativeModules, PermissionsAndroid, Platform } from 'react-native'

import { askForCamera, mayReadPhotos } from './mediaPicker'
import type { Access } from './permissions'
import type { LiveStream } from './streamerTypes'

/**
 * The app's native part, which films, sends and records; no build has it yet. On iPhones it also asks for the microphone
 * and holds the screen sideways.
 */
const { StreamNativeModule } = NativeModules as {
  StreamNativeModule?: { startStreaming(...settings: string[]): void }
}

const videoSize = '1280 * 720'

export const streamer = {
  canFilm: Boolean(StreamNativeModule),

  /** Asks for what a stream needs, one after the other. */
  async askPermissions(): Promise<Access> {
    const answers = [await askForCamera(), await askForStorage(), await askForMicrophone()]
    if (answers.includes('blocked')) return 'blocked'
    return answers.includes('refused') ? 'refused' : 'granted'
  },

  start({ streamKey, server, overlayUrl, publicUrl, recordingName = '' }: LiveStream) {
    const appId = Application.applicationId ?? ''
    StreamNativeModule?.startStreaming(streamKey, server, appId, overlayUrl, videoSize, publicUrl, recordingName)
  },
}

async function askForStorage(): Promise<Access> {
  if (Platform.OS === 'ios') return (await mayReadPhotos()) ? 'granted' : 'refused'
  // From Android 11 on an app writes its recordings without asking.
  if (Number(Platform.Version) >= 30) return 'granted'
  return askAndroid('WRITE_EXTERNAL_STORAGE')
}

const askForMicrophone = async (): Promise<Access> => (Platform.OS === 'ios' ? 'granted' : askAndroid('RECORD_AUDIO'))

async function askAndroid(permission: 'WRITE_EXTERNAL_STORAGE' | 'RECORD_AUDIO'): Promise<Access> {
  const { PERMISSIONS, RESULTS, request } = PermissionsAndroid
  const answer = await request(PERMISSIONS[permission])
  if (answer === RESULTS.GRANTED) return 'granted'
  return answer === RESULTS.NEVER_ASK_AGAIN ? 'blocked' : 'refused'
}
