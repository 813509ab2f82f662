import { inOrder } from '#/scoring/engine/order'
import type {
  BallRecord,
  BallsData,
  BattingOrderEntry,
  ClientId,
  LiveMatchDetails,
  PlayerId,
  PlayerNames,
} from '#/scoring/engine/stateTypes'

import type { Fixture, Player, Team } from './data/leagues'
import type { MatchSummary } from './routes/matchSummary'
import { Refusal } from './routing'
import { pairRulesOf } from './seriesSettings'
import { nextId, store } from './store'

/** One team in a match. */
interface Side {
  teamId: number
  name: string
  players: PlayerId[]
  wicketKeeper: PlayerId
  /** The impact player, and who made room for him; 0 for nobody. */
  impactPlayerIn: PlayerId
  impactPlayerOut: PlayerId
}

export interface Interruption {
  dlId: number
  ballClientId: ClientId
  inningNum: number
  interruptionAt: string
  /** Overs, a point and balls. */
  reducedOvers: string
}

/** What the match record holds beside the two teams. */
type MatchFacts = Omit<
  LiveMatchDetails,
  | `team${'One' | 'Two'}${'' | 'Name'}`
  | `players${1 | 2}${'' | 'BattingOrder'}`
  | `nonPlayingPlayers${1 | 2}`
  | `team${1 | 2}WicketKeeper`
  | `impactPlayerTeam${1 | 2}Out`
>

type Decision = {
  /** 0 when the sides share the points. */
  winner?: number
  /** "superover" when that has brought it. */
  abandoneType?: string
}

/** A match that is being scored. */
export interface LiveMatch {
  fixture: Fixture
  facts: MatchFacts
  /** The side that bats first comes first. */
  sides: [Side, Side]
  battingPositions: Record<PlayerId, number>
  /** The user who scores it. */
  scorer: number
  /** The scorer was changed: balls of anybody else are refused. */
  isHandedOver: boolean
  balls: Map<string, BallRecord>
  interruptions: Interruption[]
  playerOfTheMatch: PlayerId
  /** Addresses of its videos with commas between them, and paths of its documents. */
  streams?: string
  documents?: string[]
  /** Who won where play left the sides level, as the scorer says. */
  decision?: Decision
  /** The result as it was entered by hand. It holds in place of the balls until somebody scores on. */
  summary?: MatchSummary
  /** What was written about the match with it. */
  comment?: string
}

export const nameOf = (id: PlayerId) => {
  const player = store.players.find(({ playerID }) => playerID === id)
  return player ? `${player.firstName} ${player.lastName}` : ''
}

export const namesOf = (ids: PlayerId[]): PlayerNames => Object.fromEntries(ids.map((id) => [id, nameOf(id)]))

const squadOf = (teamId: number) => store.teams.find(({ teamID }) => teamID === teamId)?.squad ?? []

/** The match as the app reads it. */
export function matchRecord({ facts, sides: [one, two], battingPositions }: LiveMatch): LiveMatchDetails {
  const position = (id: PlayerId) => battingPositions[id] || Infinity
  const battingOrder = ({ players }: Side): BattingOrderEntry[] =>
    [...players]
      .sort((a, b) => position(a) - position(b) || a - b)
      .map((playerId) => ({ playerId, name: nameOf(playerId) }))
  const others = ({ teamId, players }: Side) => namesOf(squadOf(teamId).filter((id) => !players.includes(id)))
  return {
    ...facts,
    teamOne: one.teamId,
    teamTwo: two.teamId,
    teamOneName: one.name,
    teamTwoName: two.name,
    players1: namesOf(one.players),
    players2: namesOf(two.players),
    players1BattingOrder: battingOrder(one),
    players2BattingOrder: battingOrder(two),
    nonPlayingPlayers1: others(one),
    nonPlayingPlayers2: others(two),
    team1WicketKeeper: one.wicketKeeper,
    team2WicketKeeper: two.wicketKeeper,
    impactPlayerTeam1Out: one.impactPlayerOut,
    impactPlayerTeam2Out: two.impactPlayerOut,
  }
}

/** A player whom the scorer typed in; one who was taken from the club comes under the id that he already has. */
export interface NewPlayer {
  newPlayerId: number
  firstName: string
  lastName: string
  jerseyNumber?: string
}

/** Takes a new player into a team's squad and gives the id to play under. */
export function signUp({ newPlayerId, firstName, lastName, jerseyNumber = '' }: NewPlayer, teamId: number) {
  const squad = squadOf(teamId)
  const isKnown = store.players.some(({ playerID }) => playerID === newPlayerId)
  const playerID = isKnown ? newPlayerId : nextId(store.players.map((player) => player.playerID))
  if (!isKnown) {
    const player: Player = { playerID, firstName, lastName, jerseyNumber, playingRole: '', profilepic_file_path: '' }
    store.players.push(player)
  }
  if (!squad.includes(playerID)) squad.push(playerID)
  return playerID
}

interface MatchStart {
  /** In the fixture's order. */
  sides: [Pick<Side, 'players' | 'wicketKeeper'>, Pick<Side, 'players' | 'wicketKeeper'>]
  scorer: number
  overs?: number
  battingPositions?: Record<PlayerId, number>
  jerseyNumbers?: LiveMatchDetails['playersLatestJerseyNumbers']
}

/** The teams of a fixture. As long as one of them is open, nobody can play it. */
export function teamsOf({ teamOne, teamTwo }: Fixture) {
  const [one, two] = [teamOne, teamTwo].map((id) => store.teams.find(({ teamID }) => teamID === id))
  if (!one || !two) throw new Refusal('Choose both teams of this match first.')
  return [one, two] as const
}

/** Opens a fixture for scoring. */
export function startMatch(fixture: Fixture, matchId: number, start: MatchStart) {
  const { teamOne, teamTwo, teamOneName = '', teamTwoName = '', seriesName = '' } = fixture
  const match: LiveMatch = {
    fixture: Object.assign(fixture, { matchId }),
    facts: {
      matchId,
      seriesType: fixture.seriesType,
      seriesName,
      overs: start.overs ?? fixture.maxOvers,
      playersLatestJerseyNumbers: start.jerseyNumbers ?? {},
      battingFirst: 0,
      tossWon: 0,
      isFollowon: 0,
      isDls: false,
      t2Target: 0,
      t2RevisedOvers: 0,
      isComplete: 0,
      status: '',
      matchDate: fixture.date,
      leagueExtrasInfo: undefined,
      ...pairRulesOf(fixture),
      maximumPlayers: fixture.maximumPlayers,
      canAddPlayers: true,
      clubStructure: true,
    },
    sides: [
      { teamId: teamOne, name: teamOneName, impactPlayerIn: 0, impactPlayerOut: 0, ...start.sides[0] },
      { teamId: teamTwo, name: teamTwoName, impactPlayerIn: 0, impactPlayerOut: 0, ...start.sides[1] },
    ],
    battingPositions: start.battingPositions ?? {},
    scorer: start.scorer,
    isHandedOver: false,
    balls: new Map(),
    interruptions: [],
    playerOfTheMatch: 0,
  }
  store.matches.push(match)
  return match
}

/** Opens a fixture with the first players of both squads, in the shirts that they own. */
export function startWithSquads(fixture: Fixture, matchId: number, scorer: number) {
  const [one, two] = teamsOf(fixture)
  const side = ({ squad, wicketKeeper }: Team) => ({ players: squad.slice(0, fixture.maximumPlayers), wicketKeeper })
  const shirt = (id: PlayerId) => [id, store.players.find(({ playerID }) => playerID === id)!.jerseyNumber]
  return startMatch(fixture, matchId, {
    scorer,
    sides: [side(one), side(two)],
    jerseyNumbers: Object.fromEntries([...one.squad, ...two.squad].map(shirt)),
  })
}

/** The changes that a scorer saves: any facts of the match, and these. */
export type MatchChanges = Partial<MatchFacts> &
  Decision & {
    players1?: (string | number)[]
    players2?: (string | number)[]
    newPlayers1?: NewPlayer[]
    newPlayers2?: NewPlayer[]
    team1WicketKeeper?: string | number
    team2WicketKeeper?: string | number
    teamId?: number
    impactPlayerIn?: string | number
    impactPlayerOut?: string | number
  }

function changeFacts(facts: MatchFacts, changes: Record<string, unknown>) {
  const held = facts as Record<string, unknown>
  for (const [name, value] of Object.entries(changes)) {
    if (Object.hasOwn(held, name)) held[name] = typeof held[name] === 'number' ? Number(value) : value
  }
}

export function changeMatch(match: LiveMatch, changes: MatchChanges) {
  const { facts, sides, fixture } = match
  changeFacts(facts, changes)
  const { isComplete, status, seriesType } = facts
  Object.assign(fixture, { isComplete, status, seriesType })

  const { winner, abandoneType } = changes
  if (winner !== undefined) match.decision = { winner, abandoneType }

  const [one, two] = sides
  for (const [side, players, newPlayers, keeper] of [
    [one, changes.players1, changes.newPlayers1, changes.team1WicketKeeper],
    [two, changes.players2, changes.newPlayers2, changes.team2WicketKeeper],
  ] as const) {
    if (players) side.players = players.map(Number)
    if (newPlayers) side.players.push(...newPlayers.map((player) => signUp(player, side.teamId)))
    if (keeper) side.wicketKeeper = Number(keeper)
  }

  const substituted = sides.find(({ teamId }) => teamId === changes.teamId)
  if (substituted && changes.impactPlayerIn) {
    substituted.impactPlayerIn = Number(changes.impactPlayerIn)
    substituted.impactPlayerOut = Number(changes.impactPlayerOut)
    substituted.players = substituted.players
      .filter((id) => id !== substituted.impactPlayerOut)
      .concat(substituted.impactPlayerIn)
  }

  if (facts.battingFirst === two.teamId) sides.reverse()
}

// Balls

/** Client ids count up with the time; as texts, since numbers would lose digits. */
const byClientId = (a: BallRecord, b: BallRecord) =>
  String(a.clientId).localeCompare(String(b.clientId), 'en', { numeric: true })

export function ballsData({ balls }: LiveMatch): BallsData {
  const innings = (number: number) =>
    inOrder([...balls.values()].filter(({ inningsNumber }) => inningsNumber === number).sort(byClientId))
  return {
    comments: [],
    inning1Balls: innings(1),
    inning2Balls: innings(2),
    inning3Balls: innings(3),
    inning4Balls: innings(4),
  }
}
