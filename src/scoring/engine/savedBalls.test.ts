import type * as savedBalls from './savedBalls'
import { emptyScorebook, mapInnings, withoutBalls } from './scorebook'
import type { BallRecord, SavedBallsRecord } from './stateTypes'

/** The device's storage, which outlives the app, and a copy of it from after each single write. */
let storage: Record<string, string>
let writes: (typeof storage)[]
const keep = (changed: typeof storage) => void writes.push((storage = changed))
/** The longest text that it takes. */
let room = Infinity

/** The app as it starts, with nothing in memory. */
function startApp() {
  jest.resetModules()
  jest.doMock('#/platform/keyValueStore', () => ({
    keyValueStore: {
      set: (key: string, value: string) => {
        if (value.length > room) throw new Error('No space left')
        keep({ ...storage, [key]: value })
      },
      getString: (key: string) => storage[key],
      delete: (key: string) => keep(Object.fromEntries(Object.entries(storage).filter(([name]) => name !== key))),
      getAllKeys: () => Object.keys(storage),
    },
  }))
  return jest.requireActual<typeof savedBalls>('./savedBalls')
}

const ids = { clubId: 12, matchId: 345 }
const ball = (clientId: number) =>
  ({ clientId, runs: clientId % 7, isSaved: false, comment: '', outMethod: '' }) as BallRecord
const balls = (first: number, count: number) => Array.from({ length: count }, (_, i) => ball(first + i))
const empty = { ...emptyScorebook(), ...ids, isComplete: 0, teamOneName: 'Lions' } as unknown as SavedBallsRecord
const saved = (match: SavedBallsRecord, from: number) =>
  mapInnings(match, (innings) => innings.map((one) => (Number(one.clientId) < from ? one : { ...one, isSaved: true })))

beforeEach(() => {
  storage = {}
  writes = []
})

test('an app that is killed after any of its writes finds the match as it was before or after it', () => {
  let app = startApp()
  let match = empty
  const change = (next: SavedBallsRecord) => {
    const before = match
    match = next
    writes = []
    app.writeSavedBalls(ids, match)
    const end = storage
    for (const moment of writes) {
      storage = moment
      const found = JSON.stringify(startApp().readSavedBalls(ids))
      expect([before, match].map((form) => JSON.stringify(form))).toContain(found)
    }
    storage = end
    expect(startApp().readSavedBalls(ids)).toEqual(match)
  }

  change(match)
  for (let id = 1; id <= 150; id++) {
    change({ ...match, inning1Balls: [...match.inning1Balls, ball(id)] })
    change(saved(match, id))
    if (id % 40 === 0) change(withoutBalls(match, [id, id - 1]))
    if (id === 70) change({ ...match, inning1Balls: [ball(1000), ...match.inning1Balls] })
    if (id === 90) change({ ...match, inning2Balls: balls(2000, 30) })
    if (id === 95) change({ ...match, inning2Balls: [] })
    if (id === 100) change({ ...match, isComplete: 1 })
    if (id === 120) {
      app = startApp()
      match = app.readSavedBalls(ids)!
    }
  }
})

test('a device without room for the whole match keeps what it has, and takes the match when it has room', () => {
  const app = startApp()
  const match = { ...empty, inning1Balls: balls(1, 50) }
  app.writeSavedBalls(ids, { ...match, inning1Balls: [] })
  app.writeSavedBalls(ids, match)

  room = 2000
  jest.spyOn(console, 'log').mockImplementation(() => {})
  const later = { ...match, inning2Balls: balls(100, 90) }
  const latest = { ...later, inning3Balls: balls(200, 1) }
  for (const form of [later, latest]) {
    expect(app.writeSavedBalls(ids, form)).toBe(false)
    expect(app.readSavedBalls(ids)).toEqual(form)
    expect(startApp().readSavedBalls(ids)).toEqual(match)
  }
  app.writeSavedBalls({ ...ids, matchId: 346 }, latest)
  expect(app.allSavedBalls()).toEqual({ 'match-12-345save-balls': latest, 'match-12-346save-balls': latest })

  room = Infinity
  expect(app.writeSavedBalls(ids, latest)).toBe(true)
  expect(startApp().readSavedBalls(ids)).toEqual(latest)
})

test('a ball late in a long match costs the device a small part of it', () => {
  const app = startApp()
  let match: SavedBallsRecord = { ...empty, inning1Balls: balls(1, 1000) }
  app.writeSavedBalls(ids, match)
  const whole = JSON.stringify(match).length
  const sizes = balls(2000, 200).map((one) => {
    const before = storage
    match = { ...match, inning1Balls: [...match.inning1Balls, one] }
    app.writeSavedBalls(ids, match)
    return Object.keys(storage).reduce((sum, key) => sum + (storage[key] === before[key] ? 0 : storage[key]!.length), 0)
  })
  expect(sizes.reduce((sum, size) => sum + size, 0) / sizes.length).toBeLessThan(whole / 10)
})

test('a match of an earlier version opens, takes balls, and is gone when it is removed', () => {
  const match = { ...empty, inning1Balls: balls(1, 5) }
  const withoutTexts = match.inning1Balls.map((one) => ({ ...one, comment: null, outMethod: undefined }))
  const { inning2Balls, ...stored } = { ...match, inning1Balls: withoutTexts, inning3Balls: null }
  storage = { 'match-12-345save-balls': JSON.stringify(stored), 'match-12-345deleted-balls': '[9]' }
  expect(startApp().readSavedBalls(ids)).toEqual(match)

  const app = startApp()
  const next = { ...app.readSavedBalls(ids)!, inning2Balls: balls(6, 1) }
  app.writeSavedBalls(ids, next)
  expect(startApp().allSavedBalls()).toEqual({ 'match-12-345save-balls': next })

  app.removeSavedBalls('match-12-345save-balls')
  expect(storage).toEqual({ 'match-12-345deleted-balls': '[9]' })
  expect(app.readSavedBalls(ids)).toBeUndefined()
})
