/* global __dirname */
const { existsSync } = require('node:fs')
const { join } = require('node:path')

// Gradle and CocoaPods read this file, and know nothing of the one with the build's settings.
const settings = join(__dirname, '.env.local')
if (existsSync(settings)) process.loadEnvFile(settings)

const { hasAds, hasAnalytics, hasPush } = require('./scripts/kits')

const kit = (isIncluded) => (isIncluded ? {} : { platforms: { android: null, ios: null } })

module.exports = {
  dependencies: {
    // iPhones don't reach the scoreboards, and their store asks every app that links Bluetooth what it is for.
    'react-native-bluetooth-classic': { platforms: { ios: null } },
    // iPhones keep the numbers of their SIM cards to themselves.
    'react-native-sim-cards-manager': { platforms: { ios: null } },
    'react-native-onesignal': kit(hasPush),
    '@react-native-firebase/app': kit(hasAnalytics),
    '@react-native-firebase/analytics': kit(hasAnalytics),
    'react-native-google-mobile-ads': kit(hasAds),
  },
}
