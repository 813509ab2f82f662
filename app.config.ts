import type { ExpoConfig } from 'expo/config'
import { withProjectBuildGradle, type ConfigPlugin } from 'expo/config-plugins'

import { version } from './package.json'
import { hasAds, hasAnalytics, hasPush } from './scripts/kits'

/** The web sites whose pages open in the app. */
const linkHosts = String(process.env.EXPO_PUBLIC_LINK_ORIGINS ?? '')
  .split(',')
  .filter(Boolean)
  .map((origin) => new URL(origin).host)

const editionName = process.env.EXPO_PUBLIC_EDITION_NAME ?? 'Merrowfield'

/** What the vendors' kits need of the native projects, in builds that include them. */
const kits: NonNullable<ExpoConfig['plugins']> = []
if (hasPush) {
  // Xcode makes it "production" in what goes to the store. Messages are texts, which need no extension of the app.
  kits.push(['onesignal-expo-plugin', { mode: 'development', disableNSE: true, disableLocation: true }])
}
if (hasAnalytics) {
  kits.push(
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
  )
}
if (hasAds) {
  // Without ids of its own a build shows the vendor's test ads.
  kits.push([
    'react-native-google-mobile-ads',
    {
      androidAppId: process.env.AD_APP_ANDROID || 'ca-app-pub-3940256099942544~3347511713',
      iosAppId: process.env.AD_APP_IOS || 'ca-app-pub-3940256099942544~1458002511',
    },
  ])
}

/** The reader of SIM cards names an older system to build against than the packages that it builds on take. */
const withSimCards: ConfigPlugin = (project) =>
  withProjectBuildGradle(project, (file) => {
    file.modResults.contents += `
ext.SimCardsManager_compileSdkVersion = ext.compileSdkVersion
ext.SimCardsManager_targetSdkVersion = ext.targetSdkVersion
ext.SimCardsManager_minSdkVersion = ext.minSdkVersion
`
    return file
  })

/** The stores take each number once, and none below the last: 5.0.1 is 50001. */
const buildNumber = version.split('.').reduce((code, part) => code * 100 + Number(part), 0)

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
    versionCode: buildNumber,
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
    ...(hasAnalytics && { googleServicesFile: `${process.env.ANALYTICS_FILES}/google-services.json` }),
    permissions: [
      'ACCESS_NETWORK_STATE',
      'POST_NOTIFICATIONS',
      'BLUETOOTH_CONNECT',
      'BLUETOOTH_SCAN',
      'READ_PHONE_STATE',
      'READ_PHONE_NUMBERS',
    ],
    // The template asks for it, to draw over other apps.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  ios: {
    bundleIdentifier: process.env.APP_ID ?? 'com.orvello.merrowfield',
    buildNumber: String(buildNumber),
    supportsTablet: true,
    // The share sheet offers to save a picture, and without this text iOS ends the app there.
    infoPlist: { NSPhotoLibraryAddUsageDescription: 'Save pictures of matches and charts.' },
    ...(hasAnalytics && { googleServicesFile: `${process.env.ANALYTICS_FILES}/GoogleService-Info.plist` }),
    ...(linkHosts.length && { associatedDomains: linkHosts.map((host) => `applinks:${host}`) }),
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  plugins: [
    ...kits,
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-localization',
    [
      'expo-image-picker',
      {
        photosPermission: 'Choose pictures and videos for profiles, leagues, teams and messages.',
        cameraPermission: 'Take pictures and videos for profiles, leagues, teams and messages.',
        microphonePermission: 'Record videos with sound for messages.',
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Send your position in a message.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
      },
    ],
    'expo-video',
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.EXPO_PUBLIC_MAPS_KEY_ANDROID }],
    ['expo-splash-screen', { image: './assets/icon.png', backgroundColor: '#001b52', imageWidth: 160 }],
    [
      'expo-build-properties',
      {
        android: { usesCleartextTraffic: process.env.APP_CLEARTEXT === '1' },
        ios: {
          // Newer iPhones end apps at launch that don't start by scenes.
          enableSceneSupport: true,
          // What the analytics kit has in Swift can't be linked otherwise.
          ...(hasAnalytics && { useFrameworks: 'static' }),
        },
      },
    ],
  ],
}

export default withSimCards(config)
