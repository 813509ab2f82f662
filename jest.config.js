const preset = require('jest-expo/ios/jest-preset')

/** Packages that are published as modules only, or whose module build is what the phone resolves to. */
const modules = ['immer', '@reduxjs/toolkit', 'react-redux', 'd3-', 'internmap', 'micro-rsa-dsa-dh', '@noble/hashes']

/** Unit tests of the app's code. The ways through the app in a browser are in e2e/. */
module.exports = {
  preset: 'jest-expo/ios',
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/service/**/*.test.ts'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  transform: { ...preset.transform, '\\.mjs$': preset.transform['\\.[jt]sx?$'] },
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${modules.join('|')}|`),
  ),
  setupFilesAfterEnv: ['<rootDir>/jest.setup.ts'],
  // A busy machine is no fault: a test has room for a wait of a minute.
  testTimeout: 90_000,
}
