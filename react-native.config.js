/** iPhones don't reach the scoreboards, and their store asks every app that links Bluetooth what it is for. */
module.exports = {
  dependencies: { 'react-native-bluetooth-classic': { platforms: { ios: null } } },
}
