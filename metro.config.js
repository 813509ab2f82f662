const { withSentryResolver } = require('@sentry/react-native/metro')
const { getDefaultConfig } = require('expo/metro-config')

// Phones record their replays natively, so the crash reporter's recorder for web pages stays out of their bundles.
const config = withSentryResolver(getDefaultConfig(__dirname))
const { resolveRequest } = config.resolver
/** Other packages ask for these in two formats, which would put them into the bundle twice. */
const oneFormat = ['@sentry/core', 'immer']
config.resolver.resolveRequest = (context, name, platform) =>
  resolveRequest(oneFormat.includes(name) ? { ...context, isESMImport: true } : context, name, platform)
// The browser's fonts.
config.resolver.assetExts.push('woff2')
// A module runs when something first needs it, not when the app starts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } })
// The build's settings are written into the modules, so other settings need other modules.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
)

module.exports = config
