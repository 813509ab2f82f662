import { keyValueStore } from '#/core/storage'
import { openMatch } from '#/scoring/engine/openMatch'
import { service } from '#/scoring/engine/testing/fakeService'
import { newMatch, open, play, score } from '#/scoring/engine/testing/scorer'

import { openPickedMatch } from './loadMatch'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

test.each(['getLiveMatchInfo', 'getBalls'])(
  'a phone that is new to a match goes on from where it stands, though an answer of %s is lost',
  async (name) => {
    await newMatch()
    await open()
    await play('G4')
    keyValueStore.getAllKeys().forEach((key) => keyValueStore.delete(key))
    openMatch(0)

    let losses = name === 'getBalls' ? 1 : 2
    service.misbehave = (path) => ({ isLost: path.endsWith(`/${name}`) && losses-- > 0 })
    expect(await openPickedMatch()).toBe(true)
    expect(score()).toBe('4/0 (0.1)')
  },
)
