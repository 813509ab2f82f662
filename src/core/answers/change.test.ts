/*
 * Checks what `change` returns when the service's reply is good, refused or missing. The variable
 * `teams` plays the service's data: `getTeams` answers from it, and `tell` alters it and returns a
 * reply that may disagree with it. Each test asks once beforehand, because the outcome may depend
 * on what was held before.
 */
import { store } from '#/app/store'

import type { Reply } from '../rest/judge'
import { change, isAdded } from './change'
import { answers } from './client'
import { ask } from './held'
import { keyOf, question } from './question'

jest.mock('../ciphers', () => ({ getContentToken: () => '' }))

let teams: string[] | undefined
const getTeams = question<string[], { clubId: number }>('getTeams', () => '', {
  // Undefined `teams` stands for a line that brings nothing, so the question that follows a lost
  // reply fails as well.
  send: async () => (teams === undefined ? undefined : { responseState: true, data: teams }),
})
const done = { responseState: true }
const found = { responseState: true, message: { text: 'Data updated successfully' } }
const refused = { responseState: false, errorMessage: 'No' }

beforeEach(() => void store.dispatch({ type: 'RESET' }))

// The columns are the reply, the teams afterwards, the expected result and `isRepeatable`. Tigers
// after a refusal count as success only where the change is repeatable.
test.each<[string, Reply | undefined, string[] | undefined, Reply | undefined, isRepeatable: boolean]>([
  ['done', done, ['Lions', 'Tigers'], done, false],
  ['refused', refused, ['Lions'], refused, true],
  ['refused, while somebody else has made the same', refused, ['Lions', 'Tigers'], refused, false],
  ['done by the first of two tries, so that the second is refused', refused, ['Lions', 'Tigers'], found, true],
  ['done, but only the reply was lost', undefined, ['Lions', 'Tigers'], found, false],
  ['lost on its way', undefined, ['Lions'], undefined, false],
  ['lost on a line that brings nothing at all', undefined, undefined, undefined, false],
])('a change that was %s', async (_, reply, after, expected, isRepeatable) => {
  teams = ['Lions']
  await ask(getTeams, { clubId: 12 })
  const tell = async () => {
    teams = after
    return reply
  }
  const isMade = (all: string[] = []) => all.includes('Tigers')
  expect(await change({ tell, question: getTeams, about: { clubId: 12 }, isMade, isRepeatable })).toEqual(expected)
  // Whoever looks at them next asks anew.
  expect(answers.getQueryState(keyOf(getTeams, { clubId: 12 }))?.isInvalidated).toBe(true)
})

test.each([null, {}])(
  'what the service writes otherwise, or not at all (%j), is found as it is shown',
  async (nothing) => {
    const about = { clubId: 13 }
    teams = nothing as never
    await ask(getTeams, about)
    // Resolves to undefined, a lost reply, so the service is asked again. The name comes back
    // encoded and must be decoded before `isMade` compares it.
    const tell = async () => void (teams = ['St John&#39;s'])
    const isMade = isAdded((all: string[]) => all.filter((name) => name === "St John's"))
    expect(await change({ tell, question: getTeams, about, isMade })).toEqual(found)
  },
)
