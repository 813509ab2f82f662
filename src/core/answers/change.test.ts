import { store } from '#/app/store'

import type { Reply } from '../rest/judge'
import { change } from './change'
import { answers } from './client'
import { ask } from './held'
import { keyOf, question } from './question'

jest.mock('../ciphers', () => ({ getContentToken: () => '' }))

let teams: string[] | undefined
const getTeams = question<string[], { clubId: number }>('getTeams', () => '', {
  send: async () => (teams ? { responseState: true, data: teams } : undefined),
})
const done = { responseState: true }
const refused = { responseState: false, errorMessage: 'No' }

beforeEach(() => void store.dispatch({ type: 'RESET' }))

test.each<[string, Reply | undefined, string[] | undefined, Reply | undefined, isRepeatable: boolean]>([
  ['done', done, ['Lions', 'Tigers'], done, false],
  ['refused', refused, ['Lions'], refused, true],
  ['refused, while somebody else has made the same', refused, ['Lions', 'Tigers'], refused, false],
  ['done by the first of two tries, so that the second is refused', refused, ['Lions', 'Tigers'], done, true],
  ['done, but only the reply was lost', undefined, ['Lions', 'Tigers'], done, false],
  ['lost on its way', undefined, ['Lions'], undefined, false],
  ['lost on a line that brings nothing at all', undefined, undefined, undefined, false],
])('a change that was %s', async (_, reply, after, expected, isRepeatable) => {
  teams = ['Lions']
  await ask(getTeams, { clubId: 12 })
  const tell = async () => {
    teams = after
    return reply
  }
  const isMade = (all: string[]) => all.includes('Tigers')
  expect(await change({ tell, question: getTeams, about: { clubId: 12 }, isMade, isRepeatable })).toEqual(expected)
  // Whoever looks at them next asks anew.
  expect(answers.getQueryState(keyOf(getTeams, { clubId: 12 }))?.isInvalidated).toBe(true)
})
