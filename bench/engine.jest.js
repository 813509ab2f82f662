/** Runs the engine's benchmark where the engine's tests run: `npx jest -c bench/engine.jest.js`. */
module.exports = { ...require('../jest.config'), rootDir: '..', testMatch: ['<rootDir>/bench/engine.ts'] }
