import type { MatchState } from '#/core/state/glTypes'
import { BYE, LEG_BYE, OFF_THE_BAT } from '#/core/strings'
import { runsForNoBall, runsForWide, type BallRecord, type BallType } from '#/scoring/engine'

/** What the keys and chips stand for. The options of the match say what a wide and a no-ball are worth. */
type Options = Pick<MatchState, 'actions'>

/** What the scorer says of a delivery; the engine adds the rest of the record. */
export type Delivery = Pick<BallRecord, 'ballType' | 'runs' | 'isFour' | 'isSix'>

/** A delivery that can be entered with one press. */
export interface Choice {
  label: string
  delivery: Delivery
  isDisabled?: boolean
}

const extra = (label: string, ballType: BallType, runs: number): Choice => ({
  label,
  delivery: { ballType, runs, isFour: false, isSix: false },
})

const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i)

/** Runs off the bat from a legal ball. */
export const runs = (count: number): Choice => ({
  label: String(count),
  delivery: { ballType: 'Good Ball', runs: count, isFour: count === 4, isSix: count === 6 },
})

/** Every number of runs that a delivery may be worth; a number below nothing takes runs off the score. */
export const allRuns = () => [...numbers(0, 13), ...numbers(1, 10).map((count) => -count)].map(runs)

export const byes = () => numbers(1, 9).map((count) => extra(`B${count}`, 'Bye', count))
export const legByes = () => numbers(1, 9).map((count) => extra(`LB${count}`, 'Leg Bye', count))

const withRuns = (label: string, count: number) => (count ? `${label}+${count}` : label)

/** A wide alone and with up to `most` runs. */
export const wides = (state: Options, ballType: 'Wide' | 'Good Wide', most = 8) =>
  numbers(0, most).map((count) => extra(withRuns('WD', count), ballType, runsForWide(state) + count))

/** How the runs from a no-ball were made. */
export const runSources = [OFF_THE_BAT, BYE, LEG_BYE] as const
export type RunSource = (typeof runSources)[number]

/** A no-ball alone and with up to `most` runs. One with byes costs a single run besides, whatever no-balls are worth. */
export function noBalls(state: Options, source: RunSource, { areLegal = false, most = 9 } = {}) {
  const name = areLegal ? 'Good No Ball' : 'No Ball'
  if (source === OFF_THE_BAT) {
    return numbers(0, most).map((count) =>
      extra(withRuns('NB', count), count ? `${name} of Bat` : name, runsForNoBall(state) + count),
    )
  }
  return numbers(0, most).map((count) => ({
    ...extra(withRuns('NB', count), `${name} ${source}`, 1 + count),
    isDisabled: !count,
  }))
}

const penalties = [...numbers(1, 10), 20, 50, 100, 150]
export const penaltiesFor = () => penalties.map((count) => extra(`+P${count}`, 'Add Penalties', count))
export const penaltiesAgainst = () => penalties.map((count) => extra(`-P${count}`, 'Remove Penalties', count))

// Boundaries

const noBallsOffTheBat: BallType[] = ['No Ball', 'No Ball of Bat', 'Good No Ball', 'Good No Ball of Bat']

const runsOffTheBat = (state: Options, { ballType, runs }: Delivery) =>
  noBallsOffTheBat.includes(ballType) ? runs - runsForNoBall(state) : runs

/** Whether the runs may have been run or hit to the boundary: only the scorer knows. */
export function mayBeBoundary(state: Options, delivery: Delivery) {
  if (noBallsOffTheBat.includes(delivery.ballType)) return runsOffTheBat(state, delivery) >= 4
  return delivery.ballType === 'Good Ball' && (delivery.runs === 4 || delivery.runs === 6)
}

/** What four and six runs off the bat are, where the scorer isn't asked. */
export const isUsuallyBoundary = (state: Options, delivery: Delivery) =>
  mayBeBoundary(state, delivery) && [4, 6].includes(runsOffTheBat(state, delivery))

export function withBoundary(state: Options, delivery: Delivery, isBoundary: boolean): Delivery {
  const isSix = runsOffTheBat(state, delivery) >= 6
  return { ...delivery, isFour: isBoundary && !isSix, isSix: isBoundary && isSix }
}
