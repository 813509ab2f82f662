const { resolver } = require('jest-expo/ios/jest-preset')

const { isLeftOut } = require('./leftOut')

const resolve = require(resolver)
const nothing = require.resolve('metro-runtime/src/modules/empty-module')

/** Unit tests do without what phones do without. */
module.exports = (name, options) => {
  const found = resolve(name, options)
  return isLeftOut(found) ? nothing : found
}
