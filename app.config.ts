import type { ExpoConfig } from 'expo/config'

import { version } from './package.json'

/** The web sites whose pages open in the app. */
const linkHosts = String(process.env.EXPO_PUBLIC_LINK_ORIGINS ?? '')
  .split(',')
  .filter(Boolean)
  .map((origin) => new URL(origin).host)

const editionName = process.env.EXPO_PUBLIC_EDITION_NAME ?? 'Merrowfield'

const config: ExpoConfig = {
  name: editionName,
  slug: 'orvello',
  version,
  scheme: process.env.APP_SCHEME ?? 'orvello-edition',
  orientation: 'portrait',
  icon: './assets/icon.png',
  platforms: ['ios', 'android', 'web'],
  android: {
    package: process.env.APP_ID ?? 'com.orvello.merrowfield',
    adaptiveIcon: { foregroundImage: './assets/icon.png', backgroundColor: '#001b52' },
    intentFilters: linkHosts.length
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            category: ['BROWSABLE', 'DEFAULT'],
            data: linkHosts.map((host) => ({ scheme: 'https', host })),
          },
        ]
      : [],
    permissions: ['ACCESS_NETWORK_STATE', 'POST_NOTIFICATIONS', 'BLUETOOTH_CONNECT', 'BLUETOOTH_SCAN'],
  },
  ios: {
    bundleIdentifier: process.env.APP_ID ?? 'com.orvello.merrowfield',
    supportsTablet: true,
    // The share sheet offers to save a picture, and without this text iOS ends the app there.
    infoPlist: { NSPhotoLibraryAddUsageDescription: 'Save pictures of matches and charts.' },
    ...(linkHosts.length && { associatedDomains: linkHosts.map((host) => `applinks:${host}`) }),
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  plugins: [
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-localization',
    [
      'expo-image-picker',
      {
        photosPermission: 'Choose pictures for profiles, leagues, teams and messages.',
        cameraPermission: 'Take pictures for profiles, leagues, teams and messages.',
        microphonePermission: false,
      },
    ],
    ['expo-splash-screen', { image: './assets/icon.png', backgroundColor: '#001b52', imageWidth: 160 }],
    ['expo-build-properties', { android: { usesCleartextTraffic: process.env.APP_CLEARTEXT === '1' } }],
  ],
}

export default config
