import { deliveries, newMatch, open, session } from '#/scoring/engine/testing/scorer'

import { finishDelivery, finishIfTakenAway, finishOpenDeliveries } from './enterDelivery'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

let mockIsScored = true
let mockLeft: object[] = []
jest.mock('#/navigation/navigate', () => ({
  backToScoring: jest.fn(),
  isScored: () => mockIsScored,
  openDeliveries: () => mockLeft,
}))

const four = () => ({ ballType: 'Good Ball', runs: 4, isFour: true }) as const

test('a ball whose way is asked for is written once, also when a message takes the scorer away from the match', async () => {
  await newMatch()
  await open()
  const [left, dropped, saved] = [four(), four(), four()]
  mockIsScored = false
  finishIfTakenAway(session(), left)
  // Two screens may ask for the way of one ball.
  finishIfTakenAway(session(), left)
  expect(deliveries()).toHaveLength(1)

  // Who closes the picture himself has thought better of the ball.
  mockIsScored = true
  finishIfTakenAway(session(), dropped)
  expect(deliveries()).toHaveLength(1)

  finishDelivery(session(), saved, { pitchMap: '1;2' })
  mockIsScored = false
  finishIfTakenAway(session(), saved)
  expect(deliveries()).toMatchObject([{ runs: 4 }, { runs: 4, pitchMap: '1;2' }])

  // He comes back to the match by another way.
  mockLeft = [saved, four()]
  finishOpenDeliveries(session())
  finishOpenDeliveries(session())
  expect(deliveries()).toHaveLength(3)
})
