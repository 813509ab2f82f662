import fc from 'fast-check'

import { newMatch, session } from '#/scoring/engine/testing/scorer'

import { openFirstInnings } from '../startingRuns'
import { firstSeed, formats, matchesToPlay, randomScorer } from './testing/randomScorer'

/** Random matches, played by whatever the screen offers. Each comes to its end, and a restart changes nothing. */

jest.setTimeout(600_000)
jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/core/format', () => ({ ...jest.requireActual('#/core/format'), threadSleep: () => Promise.resolve() }))

test.each(formats)('%s', async (_, format) => {
  const matchEnds = fc.asyncProperty(fc.gen(), async (gen) => {
    const makeMove = randomScorer((...options) => gen(fc.constantFrom, ...options))
    await newMatch(format)
    await openFirstInnings(session())
    for (let count = 0; await makeMove(); count++) expect(count).toBeLessThan(1000)
  })
  await fc.assert(matchEnds, { numRuns: matchesToPlay(6, 500), seed: firstSeed, endOnFailure: true })
})
