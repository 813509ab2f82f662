import { inningsKeys } from '#/core/settings'
import {
  getStoredValueForKey,
  isOnDevice,
  removeStoredValue,
  storedKeys,
  storedText,
  storeValueForKey,
} from '#/core/storage'

import { mapInnings, withAllInnings } from './scorebook'
import type { BallRecord, InningsKey, SavedBallsRecord } from './stateTypes'

/**
 * The matches that the device keeps. To write a whole match for each ball takes too long: it stands under one key as it
 * was at some time, and under another one what has changed since.
 */

export interface MatchIds {
  clubId?: number | string
  matchId?: number | string
}

export const savedBallsKey = ({ clubId, matchId }: MatchIds) => `match-${clubId}-${matchId}save-balls`
const isSavedBallsKey = (key: string) => key.startsWith('match-') && key.endsWith('save-balls')
const changesKey = (savedBallsKey: string) => savedBallsKey.replace(/save-balls$/, 'new-balls')

interface WholeMatch extends SavedBallsRecord {
  /** Names this writing of the match. Those of earlier versions have no name. */
  writing?: number
}

interface Changes {
  /** The whole match that they belong to. An app killed between its two writes leaves changes that count no more. */
  writing?: number
  /** How many records of an innings are as they were, and what stands behind them now. */
  innings: Partial<Record<InningsKey, { unchanged: number; end: BallRecord[] }>>
}

interface StoredMatch {
  key: string
  changesText: string
  whole: WholeMatch
  /** The match as it is now. */
  match: SavedBallsRecord
}

/** The match that was last read or written. The device has it still so if the text of its changes is the same. */
let latest: StoredMatch | undefined

function read(key: string): StoredMatch | undefined {
  const changesText = storedText(changesKey(key)) ?? ''
  if (changesText && latest?.key === key && latest.changesText === changesText) return latest

  const stored = getStoredValueForKey<WholeMatch>(key)
  if (!stored || typeof stored !== 'object' || !Object.keys(stored).length) return undefined
  const whole = withAllInnings(stored)
  const changes = getStoredValueForKey<Changes>(changesKey(key))
  const innings = changes && changes.writing === whole.writing ? changes.innings : {}
  const { writing, ...facts } = whole
  const match = mapInnings(facts, (balls, inningsKey) => {
    const change = innings[inningsKey]
    return change ? balls.slice(0, change.unchanged).concat(change.end) : balls
  })
  latest = { key, changesText, whole, match }
  return latest
}

/** What has become of the innings since the match was written whole. A record that has changed is another object. */
function changesOf(whole: WholeMatch, match: SavedBallsRecord) {
  const changes: Changes['innings'] = {}
  for (const key of inningsKeys) {
    const [old, balls] = [whole[key], match[key]]
    const firstChange = balls.findIndex((ball, i) => ball !== old[i])
    const unchanged = firstChange < 0 ? balls.length : firstChange
    if (unchanged < Math.max(old.length, balls.length)) changes[key] = { unchanged, end: balls.slice(unchanged) }
  }
  return changes
}

const isInningsKey = (key: string) => (inningsKeys as readonly string[]).includes(key)
const hasSameFacts = ({ writing, ...whole }: WholeMatch, match: SavedBallsRecord) =>
  (Object.keys({ ...whole, ...match }) as (keyof SavedBallsRecord)[]).every(
    (key) => isInningsKey(key) || whole[key] === match[key],
  )

const CHANGED_BALLS_AT_MOST = 60

function write(key: string, match: SavedBallsRecord) {
  const stored = read(key)
  if (stored && isOnDevice(key) && hasSameFacts(stored.whole, match)) {
    const changes = changesOf(stored.whole, match)
    const count = Object.values(changes).reduce((sum, { end }) => sum + end.length, 0)
    if (count <= CHANGED_BALLS_AT_MOST) return writeChanges(key, stored.whole, changes, match)
  }
  const whole = { ...match, writing: Math.random() }
  storeValueForKey(key, JSON.stringify(whole))
  if (isOnDevice(key)) writeChanges(key, whole, {}, match)
  // A full device keeps the match as it has it, and so the changes that belong to that.
  else latest = { key, changesText: stored?.changesText ?? '', whole, match }
}

function writeChanges(key: string, whole: WholeMatch, innings: Changes['innings'], match: SavedBallsRecord) {
  const changesText = JSON.stringify({ writing: whole.writing, innings })
  storeValueForKey(changesKey(key), changesText)
  latest = { key, changesText, whole, match }
}

export const readSavedBalls = (match: MatchIds) => read(savedBallsKey(match))?.match

/** False when the device has no room: the match as it is now lasts until the app is closed. */
export function writeSavedBalls(match: MatchIds, balls: SavedBallsRecord) {
  const key = savedBallsKey(match)
  write(key, balls)
  return isOnDevice(key) && isOnDevice(changesKey(key))
}

/** All matches by their key. */
export const allSavedBalls = () =>
  Object.fromEntries(
    storedKeys()
      .filter(isSavedBallsKey)
      .flatMap((key) => {
        const match = read(key)?.match
        return match ? [[key, match] as const] : []
      }),
  )

export function removeSavedBalls(key: string) {
  removeStoredValue(changesKey(key))
  removeStoredValue(key)
}
