import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

import { expoEnvironment, projectFolder, run } from './prepare.mjs'

/**
 * Makes the native projects with all of the vendors' kits and with none, and looks into them for what each kit needs.
 * Only the vendors' own tools can compile them.
 */
const allKits = {
  EXPO_PUBLIC_PUSH_APP_ID: 'push',
  ANALYTICS_FILES: './analytics',
  EXPO_PUBLIC_EDITION_CLUB_ID: '0',
}
const noKits = { EXPO_PUBLIC_PUSH_APP_ID: '', ANALYTICS_FILES: '', EXPO_PUBLIC_EDITION_CLUB_ID: '1' }

const packages = ['react-native-onesignal', '@react-native-firebase/analytics', 'react-native-google-mobile-ads']
const needs = {
  android: [...packages, "apply plugin: 'com.google.gms.google-services'", 'com.google.android.gms.ads.APPLICATION_ID'],
  ios: [...packages, 'aps-environment', 'FirebaseApp.configure()', 'GADApplicationIdentifier'],
}

/** What starts an iPhone's app by scenes, with any kits. */
const sceneParts = ['EXExpoAppSceneDelegate', 'ExpoReactNativeFactoryProvider']

function makeProjects(folder, settings) {
  const options = { cwd: folder, env: { ...expoEnvironment, ...settings, CI: '1' } }
  run(`git ls-files -z | xargs -0 cp --parents -t ${folder}`)
  symlinkSync(join(projectFolder, 'node_modules'), join(folder, 'node_modules'))
  mkdirSync(join(folder, 'analytics'))
  writeFileSync(join(folder, 'analytics/google-services.json'), '{}')
  writeFileSync(join(folder, 'analytics/GoogleService-Info.plist'), '<plist version="1.0"><dict/></plist>')
  run('npx expo prebuild --no-install --template ./node_modules/expo/template.tgz', options)
  for (const platform of Object.keys(needs)) {
    run(`npx expo-modules-autolinking react-native-config --json --platform ${platform} > ${platform}/linked`, options)
  }
}

function textsBelow(folder) {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true }).filter((file) => file.isFile())
  return files.map((file) => readFileSync(join(file.parentPath, file.name), 'latin1')).join('\n')
}

for (const settings of [allKits, noKits]) {
  const folder = mkdtempSync(join(tmpdir(), 'orvello-'))
  makeProjects(folder, settings)
  for (const [platform, words] of Object.entries(needs)) {
    const texts = textsBelow(join(folder, platform))
    const wrong = words.filter((word) => texts.includes(word) !== (settings === allKits))
    if (platform === 'ios') wrong.push(...sceneParts.filter((word) => !texts.includes(word)))
    if (!wrong.length) continue
    console.error(
      `The ${platform} project ${settings === allKits ? 'with' : 'without'} kits is wrong about ${wrong.join(', ')}`,
    )
    process.exitCode = 1
  }
  rmSync(folder, { recursive: true })
}
