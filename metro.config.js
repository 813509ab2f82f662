const { withSentryResolver } = require('@sentry/react-native/metro')
const { getDefaultConfig } = require('expo/metro-config')

const { isLeftOut } = require('./scripts/leftOut')

// Phones record their replays natively, so the crash reporter's recorder for web pages stays out of their bundles.
const config = withSentryResolver(getDefaultConfig(__dirname))
const { resolveRequest } = config.resolver
config.resolver.resolveRequest = (context, name, platform) => {
  // Texts are only read, never made into a document or written again.
  if (name === 'domutils') return { type: 'empty' }
  // Other packages ask for these in two formats, which would put them into the bundle twice.
  const isOneFormat = name === '@sentry/core' || name === 'immer'
  const found = resolveRequest(isOneFormat ? { ...context, isESMImport: true } : context, name, platform)
  if (platform === 'web' || found.type !== 'sourceFile') return found
  if (isLeftOut(found.filePath)) return { type: 'empty' }
  // Phones draw with one renderer. What is asked of the one before it, the new one answers in the same way.
  return {
    ...found,
    filePath: found.filePath.replace('/Renderer/shims/ReactNative.js', '/Renderer/shims/ReactFabric.js'),
  }
}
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
