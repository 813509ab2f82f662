import { GlStore } from '#/core/state/gl'
import type { MatchState } from '#/core/state/glTypes'

import { addActionsBeforeBallSave } from './actionLog'
import { CricketController } from './CricketController'
import { takeInHand } from './inHand'
import { Journal } from './journal'
import { readKnownMatch } from './knownMatches'
import { continueScoringSlice, setBallsData, setLiveMatchDetails } from './liveScoringState'
import { MatchLoader } from './loader'
import { actionsSlice, getSelectedMatchActions, setActionsData, setOptionsOfMatch } from './options'
import { OfflineController } from './OfflineController'
import { readSavedBalls, type MatchIds } from './savedBalls'
import { commentSlice } from './sideSlices'
import type { FixtureDetails } from './stateTypes'
import { storedScorebook } from './storedMatch'

/**
 * A match that was opened for scoring, with all that is its own: ids, scorebook and state of play, options, and what waits
 * on the device. Whoever does something in a match takes its session at the tap and keeps it through all waits: by the time
 * of an answer, the scorer may have another match before him.
 */
export class MatchSession extends GlStore<MatchState> implements MatchState {
  readonly clubId: number
  readonly matchId: number
  readonly engine = new CricketController(this)
  /** The match as the device keeps it. */
  readonly device = new OfflineController(this)
  readonly journal: Journal
  readonly loader: MatchLoader

  /** `fixture` is the match as the lists name it. */
  constructor(public fixture: Partial<FixtureDetails> & MatchIds) {
    const { clubId, matchId } = fixture
    super({} as MatchState, `${clubId}-${matchId} `)
    this.clubId = Number(clubId)
    this.matchId = Number(matchId)
    this.add(continueScoringSlice)
    this.add(actionsSlice)
    this.add(commentSlice)

    this.journal = new Journal(this)
    this.loader = new MatchLoader(this)
    // Without a network there is what the device knows.
    this.dispatch(setBallsData(storedScorebook(this)))
    const known = readKnownMatch(this)
    // Who opens it by its ids alone still has its names and its date.
    const { teamOneName, teamTwoName, matchDate: date } = readSavedBalls(this) ?? {}
    this.fixture = { teamOneName, teamTwoName, date, ...known?.fixture, ...fixture }
    if (known) {
      this.dispatch(setLiveMatchDetails(known.details))
      setOptionsOfMatch(this, known.details)
    } else setActionsData(this, getSelectedMatchActions(this.matchId))
    if (networkReport) addActionsBeforeBallSave(this, networkReport)
  }

  /** What names the match in routes and requests. */
  get ids() {
    const { clubId, matchId } = this
    return { clubId, matchId }
  }

  get continueScoring() {
    return this.getState().continueScoring
  }
  get actions() {
    return this.getState().actions
  }
  get Comment() {
    return this.getState().Comment
  }
}

const sessions = new Map<string, MatchSession>()

let networkReport = ''

/** Every match tells in its action log of the network that its balls had. */
export function logNetwork(report: string) {
  networkReport = report
  for (const session of sessions.values()) addActionsBeforeBallSave(session, report)
}

/**
 * The session of a match. It lasts as long as the app runs: who opens a match again finds what is still under way in it.
 */
export function openSession(match: Partial<FixtureDetails> & MatchIds) {
  const key = `${match.clubId}-${match.matchId}`
  const open = sessions.get(key)
  if (open) open.fixture = { ...open.fixture, ...match }
  const session = open ?? new MatchSession(match)
  sessions.set(key, session)
  return session
}

/** The session of a match, if it was opened. */
export const openedSession = ({ clubId, matchId }: MatchIds) => sessions.get(`${clubId}-${matchId}`)

/** As if the app had just started. */
export function forgetSessions() {
  for (const { loader } of sessions.values()) loader.close()
  sessions.clear()
  takeInHand(undefined)
}
