import { startSuperOver } from '#/scoring/engine'
import { batters, engine, match, newMatch, open, play, session } from '#/scoring/engine/testing/scorer'

import { nextPanel } from './live/panel/nextPanel'
import { reloadMatch } from './reloadMatch'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const stateOfPlay = () => ({
  innings: [match().currentInningsNumber, match().battingTeamName, match().isSuperOverClicked],
  players: [...batters(), match().bowler.id],
  next: nextPanel(session()),
})

async function expectPlayToGoOn() {
  const before = stateOfPlay()
  await reloadMatch(session())
  expect(stateOfPlay()).toEqual(before)
}

test('play goes on where it was, also before the first ball of an innings or a super over', async () => {
  await newMatch({ overs: 1 })
  await open()
  await play('G0')
  engine.swapEnds()
  await expectPlayToGoOn()
  await play('G0 G0 G0 G0 G0')

  await engine.onClickStartNextInnings({ inningsNumber: 2 })
  await expectPlayToGoOn()
  await open(201, 202, 101)
  await play('G0 G0 G0 G0 G0 G0')

  startSuperOver(session(), 2)
  await expectPlayToGoOn()
  await open(201, 202, 101)
  await play('G1 G0 G0 G0 G0 G0')
  await engine.onClickStartNextInnings({ inningsNumber: 2 })
  await expectPlayToGoOn()
})
