const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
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
