/** @jest-environment node */
import { constants, publicEncrypt } from 'node:crypto'
import { once } from 'node:events'
import { request, type IncomingMessage } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'

import type { ChatConversation } from '#/api/chat'
import type { FixtureListItem, SchedulesList } from '#/api/fixtures'
import type { MatchHeaders, MatchInfo, MatchListItem } from '#/api/matches'
import type { FeedPost } from '#/api/posts'
import type { StoredMessage } from '#/api/messages'
import type { BattingPositions, BowlingPhase, Counts, RunsBreakdownRow } from '#/api/playerInsights'
import type { BallByBallData, ScoreCardData, ScoreCardSummary } from '#/api/scorecards'
import type { SeriesList } from '#/api/series'
import type { BattingLeaderRow, BowlingLeaderRow, CareerRow, CareerStats, PointsTableGroup } from '#/api/statistics'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import type { LoginDetails } from '#/core/session/loginSlice'
import type { BallRecord, BallsData, LiveMatchDetails, MvpPlayer } from '#/scoring/engine/stateTypes'
import { convertPayload, formInitialValues, type SeriesFormValues } from '#/screens/admin/series/seriesForm'
import { summaryPayload, transformMatchData, type MatchSummaryDetails } from '#/screens/scoring/summary/matchSummary'

import { appPublicKey, encryptId } from './keys'
import { createService } from './server'
import { rulesOfMatches } from './seriesSettings'
import { store } from './store'

const service = createService()
let address = ''
let token = ''

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  await new Promise<void>((resolve) => void service.listen(0, resolve))
  address = `http://localhost:${(service.address() as AddressInfo).port}`
  token = (await logIn('sam', 'pass')).data.authToken
})
afterAll(() => void service.close())
beforeEach(() => ask('/test/reset', {}))

/** Node's own client: the project's tests have the phone's `fetch`, which needs a phone. */
async function send(path: string, body?: object, authToken = token, method = body ? 'POST' : 'GET') {
  const url = new URL(path, address)
  url.searchParams.set('X-Auth-Token', authToken)
  const outgoing = request(url, { method, headers: { 'Content-Type': 'application/json' } })
  outgoing.end(body && JSON.stringify(body))
  const [incoming] = (await once(outgoing, 'response')) as [IncomingMessage]
  return { status: incoming.statusCode, body: await text(incoming) }
}
const ask = async <Data>(path: string, body?: object, authToken?: string) =>
  JSON.parse((await send(path, body, authToken)).body) as ResponseEnvelope<Data>

const key = { key: Buffer.from(appPublicKey, 'base64'), format: 'der', type: 'spki' } as const
const encrypt = (value: string) =>
  publicEncrypt({ ...key, padding: constants.RSA_PKCS1_PADDING }, Buffer.from(value)).toString('base64')
const logIn = (userName: string, password: string) =>
  ask<LoginDetails>('/core/user/validateLogin', { checkSum1: encrypt(userName), checkSum2: encrypt(password) })

/** A result as its form sends it. */
function enterResult(fixtureId: number, result: object) {
  const innings = ['t1_1', 't2_1', 't1_2', 't2_2']
  const nothing = innings.flatMap((turn) => ['total', 'wickets', 'balls'].map((name) => [turn + name, 0]))
  return ask(`/core/scoring/livescore/saveLiveMatchInfo?clubId=38131&fixtureId=${fixtureId}`, {
    ...Object.fromEntries(nothing),
    ...{ isMatchSummary: true, isComplete: 1 },
    ...result,
  })
}

describe('signing in', () => {
  test.each([
    ['sam', 'wrong'],
    ['nobody', 'pass'],
    // An account whose registration was never completed has no password.
    ['new@merrowfield.example', ''],
  ])('%s with the password "%s" is refused', async (userName, password) => {
    await ask('/core/user/registerUserWithEmail?email=new@merrowfield.example')
    const reply = await logIn(userName, password)
    expect(reply).toMatchObject({ responseState: false, data: null, errorMessage: expect.any(String) })
  })

  test('a token is needed for what belongs to a user', async () => {
    expect(await ask('/core/user/getUserDetails')).toMatchObject({ data: { userId: 7, firstName: 'Sam' } })
    const reply = await ask('/core/user/getUserDetails', undefined, '7.forged')
    expect(reply).toMatchObject({ responseState: false, errorCode: 'RE001' })
  })

  test('signing out ends one session of the user, and no other', async () => {
    const { authToken } = (await logIn('sam', 'pass')).data
    await ask('/core/user/logOut', undefined, authToken)
    expect(await ask('/core/user/getUserDetails', undefined, authToken)).toMatchObject({ errorCode: 'RE001' })
    expect(await ask('/core/user/getUserDetails')).toMatchObject({ responseState: true })
  })

  test('a profile form changes its own fields only', async () => {
    await ask('/core/user/updateUserProfile', { firstName: 'Samuel', userId: 8, password: 'new' })
    expect((await logIn('sam', 'pass')).data).toMatchObject({ userId: 7, fName: 'Samuel' })
  })

  test('a guest may change nothing', async () => {
    const rights = async (authToken?: string) =>
      Object.entries((await ask<object>('/core/league/getLeagueDetails?clubId=38131', undefined, authToken)).data)
        .filter(([name]) => name.startsWith('can'))
        .map(([, value]) => value as number)
    expect([await rights(), await rights('')]).toEqual([
      [1, 1],
      [0, 0],
    ])
  })
})

describe('the balls of a match', () => {
  const url = (request: string) => `/core/scoring/livescore/${request}?clubId=38131&matchId=9001`
  /** Client ids are too long for a number, and differ in their last digit only. */
  const clientId = (number: number) => `900117700000000${String(number).padStart(2, '0')}`
  const ball = (number: number, fields: Partial<BallRecord> = {}) => ({
    clientId: clientId(number),
    inningsNumber: 1,
    over: 0,
    ball: number,
    runs: 0,
    ...fields,
  })
  const save = (...balls: object[]) => ask<Record<string, number>>(url('saveBalls'), balls)
  const firstInnings = async () => (await ask<BallsData>(url('getBalls'))).data.inning1Balls

  test('come back in the order of play, whatever order they arrived in', async () => {
    await save(ball(1), ball(3), ball(4, { over: 1, ball: 1 }))
    await save(ball(2), ball(9, { inningsNumber: 2 }))
    await save(ball(10, { over: 0, ball: 2, isNewBall: true }))
    const balls = await firstInnings()
    expect(balls.map((record) => record.clientId)).toEqual([1, 2, 10, 3, 4].map(clientId))
    expect(balls.every(({ isSaved, ballId }) => isSaved && ballId > 0)).toBe(true)
  })

  test('are replaced by one with the same id, which keeps its number', async () => {
    await save(ball(1))
    const [before] = await firstInnings()
    await save(ball(1, { runs: 4 }))
    expect(await firstInnings()).toEqual([{ ...before, runs: 4 }])
  })

  test('are refused whole when two of them have one id', async () => {
    jest.spyOn(console, 'error').mockImplementationOnce(() => {})
    expect((await send(url('saveBalls'), [ball(1), ball(2), ball(2)])).status).toBe(500)
    expect(await firstInnings()).toEqual([])
  })

  test('are kept only where a test lets the service acknowledge them', async () => {
    await ask('/test/answers', { path: '/saveBalls', acknowledge: [clientId(2)] })
    expect(Object.keys((await save(ball(1), ball(2))).data)).toEqual([clientId(2)])
    expect((await firstInnings()).map((record) => record.clientId)).toEqual([clientId(2)])
  })

  test.each([
    ['level, but for the super over', {}, [4], { winner: 501, abandoneType: 'superover' }, 'Lions won the super over'],
    ['level, and the points shared', {}, [4], { winner: 0, abandoneType: '' }, 'Match tied'],
    ['past a target that rain has lowered', { t2Target: 3, t2RevisedOvers: 1 }, [3], {}, 'Tigers won by 3 wickets'],
    // What the wicket costs one side, and gives the other
    ['pair cricket', { seriesType: 'PairCricket', runsGainPerWicket: '3' }, [6, -2], {}, 'Lions won by 3 runs'],
    ['pair cricket that goes on when it is won', { seriesType: 'PairCricket' }, [6, 1], {}, 'Tigers won by 3 runs'],
  ])('bring the result that the scorer has seen: %s', async (_, facts, chase, ending, result) => {
    await ask('/test/match', { matchId: 9001, ...facts })
    const scored = (number: number, inningsNumber: number, runs: number) =>
      ball(number, { inningsNumber, runs: Math.abs(runs), ballType: runs < 0 ? 'Remove Penalties' : 'Good Ball' })
    await save(scored(1, 1, 4), ...chase.map((runs, i) => scored(2 + i, 2, runs)))
    await ask(url('saveLiveMatchInfo'), { isComplete: 1, matchID: 9001, ...ending })
    const headers = await ask('/core/match/getMatchInfoHeaders?clubId=38131&matchId=9001')
    expect(headers.data).toMatchObject({ result })
  })

  test('give a chase that rain shortens its target', async () => {
    await save(ball(1, { runs: 20, ballType: 'Good Ball' }), ball(2, { inningsNumber: 2 }))
    const interruption = { ballClientId: clientId(2), inningNum: 2, interruptionAt: '0/0 (0.0)', oversLost: '1.0' }
    await ask(url('saveDLInterruption'), { matchID: 9001, ...interruption })
    expect((await ask(url('getLiveMatchInfo'))).data).toMatchObject({ overs: 2, t2RevisedOvers: 1, t2Target: 11 })
  })

  test('are refused from a scorer who has handed the match over', async () => {
    await ask(`${url('saveChangeScorer')}&scorer=8`)
    expect(await save(ball(1))).toMatchObject({ errorCode: 'IPE500', rootCause: 'Scorer Changed' })
  })
})

test('the side that bats first is team one of the match, but not of the fixture', async () => {
  const match = '?clubId=38131&matchId=9001'
  const info = async () => (await ask<LiveMatchDetails>(`/core/scoring/livescore/getLiveMatchInfo${match}`)).data
  const before = await info()
  const toss = { matchID: 9001, tossWon: 501, battingFirst: 502 }
  expect(await ask(`/core/scoring/livescore/saveLiveMatchInfo${match}`, toss)).toEqual({
    responseState: true,
    data: true,
  })
  expect(await info()).toMatchObject({
    teamOne: 502,
    teamOneName: 'Tigers',
    players1: before.players2,
    players2: before.players1,
    players1BattingOrder: before.players2BattingOrder,
    team1WicketKeeper: before.team2WicketKeeper,
  })
  const schedules = await ask<{ myMatches: object[] }>('/core/scoring/livescore/schedules?clubId=38131')
  expect(schedules.data.myMatches).toMatchObject([{ matchId: 9001, teamOne: 501, teamTwo: 502 }])
})

describe('what matches come to', () => {
  const league = 'clubId=38131'
  const matches = async (query: string) =>
    (await ask<MatchListItem[]>(`/core/match/getMatches?${league}&${query}`)).data.map(({ matchId }) => matchId)

  test('lists come in parts, by series with its divisions, by team and by year', async () => {
    const all = await matches('seriesId=60')
    expect(all.length).toBeGreaterThan(100)
    expect(await matches('seriesId=60&limit=50&offSet=50')).toEqual(all.slice(50, 100))
    expect(await matches('seriesId=61')).toHaveLength(6)
    expect(await matches('seriesId=72&teamId=21&year=2026')).toHaveLength(7)
    expect(await matches('seriesId=72&year=2025')).toEqual([])
  })

  test('numbers, leaders and the points table count the same matches', async () => {
    const series = async <Data>(path: string) => (await ask<Data>(`/core/${path}?${league}&seriesId=72`)).data
    const numbers = await series<Record<string, number>>('series/getNumbers')
    const bowlers = await series<BowlingLeaderRow[]>('stats/getBowlingStats')
    const batters = await series<BattingLeaderRow[]>('stats/getBattingStats')
    const [table] = await series<PointsTableGroup[]>('team/getPointsTable')
    const total = <Item>(items: Item[] = [], value: (item: Item) => number) =>
      items.reduce((sum, item) => sum + value(item), 0)
    expect(total(bowlers, ({ wickets }) => wickets) + numbers.runOuts!).toBe(numbers.wickets)
    expect(total(batters, ({ innings, notOuts }) => innings - notOuts)).toBe(numbers.wickets)
    expect(total(table?.teams, ({ team }) => team.won)).toBe(12)
    expect(total(table?.teams, ({ team }) => team.lost)).toBe(12)
    expect(total(table?.teams, ({ team }) => team.netRunRate)).toBeCloseTo(0, 0)
  })

  test('a career is made of the same innings as the leaderboards', async () => {
    const career = await ask<CareerStats>('/core/player/getPlayerBattingStats?playerId=1002')
    const { overAllStats, inningsWiseStats, bowlingStylesStats } = career.data.Twenty20!
    // The one series of this type that the player has been in.
    const batters = await ask<BattingLeaderRow[]>(`/core/stats/getBattingStats?${league}&seriesId=72`)
    const { runsScored, ballsFaced } = batters.data.find(({ playerID }) => playerID === 1002)!
    const total = (rows: CareerRow[] = []) => rows.reduce((sum, row) => sum + Number(row.runsScored), 0)
    expect(runsScored).toBeGreaterThan(0)
    expect(overAllStats).toMatchObject([{ runsScored, ballsFaced }])
    expect([inningsWiseStats, bowlingStylesStats].map(total)).toEqual([runsScored, runsScored])
  })

  test('the insights of a player come from the same balls as his career', async () => {
    const told = async <Data>(path: string, more = '') =>
      (await ask<Data>(`/core${path}?playerId=309&seriesType=Twenty20${more}`)).data
    const career = async (path: string) => (await told<CareerStats>(path)).Twenty20!.overAllStats![0]!
    const [batting, bowling] = [
      await career('/player/getPlayerBattingStats'),
      await career('/player/getPlayerBowlingStats'),
    ]
    const sum = (counts: Record<string, number> | number[]) => Object.values(counts).reduce((one, other) => one + other)
    const outs = Number(batting.innings) - Number(batting.notOuts)

    for (const insight of ['outtypes', 'batsmanOutVSBalls', 'batsmanOutBetweenRuns']) {
      expect(sum(await told<Counts>('/insights/player/batting', `&insight=${insight}`))).toBe(outs)
    }
    const strokes = await told<RunsBreakdownRow[]>('/insights/player/batting', '&insight=batsmanRunsBreakDown')
    expect(sum(strokes.map(({ total }) => total))).toBe(batting.runsScored)
    expect(sum(strokes.map(({ noOfTimes }) => noOfTimes))).toBe(batting.ballsFaced)
    const { innings, runs } = await told<BattingPositions>('/insights/player/batting', '&insight=battingPosition')
    expect([sum(innings!), sum(runs!)]).toEqual([batting.innings, batting.runsScored])

    const phases = await told<BowlingPhase[]>('/insights/player/bowling', '&insight=bowlerPerformVSDiffPhases')
    expect(sum([0, ...phases.map((phase) => phase.wickets)])).toBe(bowling.wickets)
    expect(sum([0, ...phases.map((phase) => phase.runs)])).toBe(bowling.runsConceded)
  })

  test('a result that is entered by hand is told everywhere, also of a team whose players nobody has named', async () => {
    const squad = store.teams.find(({ teamID }) => teamID === 21)!.squad
    await ask('/core/admin/deletePlayerFromTeam?teamId=21', [...squad])
    await enterResult(502, {
      battingFirst: 22,
      t1_1total: 120,
      t1_1balls: 118,
      t2_1total: 121,
      t2_1wickets: 3,
      t2_1balls: 110,
    })
    const [match] = (await ask<MatchListItem[]>(`/core/match/getMatches?${league}&seriesId=72&teamId=21`)).data.filter(
      ({ result }) => result === 'Otters won by 7 wickets',
    )
    expect(match).toMatchObject({ teamOneName: 'Harriers', t1total: 120, t2balls: 110, isComplete: 1 })
    const headers = await ask(`/core/match/getMatchInfoHeaders?${league}&matchId=${match?.matchId}`)
    expect(headers.data).toMatchObject({
      result: 'Otters won by 7 wickets',
      innings1Total: { runs: 120, wickets: 0, overs: '19.4' },
    })
  })
})

describe('the points table', () => {
  const changeSeries = (changes: Partial<SeriesFormValues>) => {
    const values = { ...formInitialValues(), name: 'Midweek League', ...changes }
    const settings = { ...convertPayload(values), token, leagueId: encryptId(38131) }
    return send(`/core/league/series/${encryptId(72)}/standard`, settings, token, 'PUT')
  }
  const tables = async () =>
    (await ask<PointsTableGroup[]>('/core/team/getPointsTable?clubId=38131&seriesId=72')).data.map(({ teams = [] }) =>
      teams.map(({ team }) => team),
    )
  test('goes by the points and groups that are set, without matches that are played again', async () => {
    await changeSeries({ groups: '2', winPoints: '3' })
    await enterResult(502, { isAbandoned: 1, winner: -2 })
    const [teams, ...others] = await tables()
    expect([teams?.length, others]).toEqual([4, []])
    for (const team of teams!) expect(team).toMatchObject({ matches: 6, points: 3 * team.won })
  })

  test('gives a bonus for a clear win, and makes the run rate of no abandoned match', async () => {
    await changeSeries({ bonusPoints: '5' })
    const rowOf = async (teamId: number) => (await tables())[0]!.find(({ teamID }) => teamID === teamId)!
    const before = await rowOf(21)
    const played = { battingFirst: 21, t1_1balls: 120, t2_1balls: 120, t2_1total: 100 }
    await enterResult(506, { ...played, t1_1total: 300, isAbandoned: 1, abandoneType: 'abandoned', winner: 21 })
    expect(await rowOf(21)).toEqual({ ...before, matches: 7, won: before.won + 1, points: before.points + 2 })
    await enterResult(502, { ...played, t1_1total: 125 })
    expect((await rowOf(21)).points).toBe(before.points + 4)
    await enterResult(504, { ...played, t1_1total: 126 })
    expect((await rowOf(21)).points).toBe(before.points + 11)
  })

  test('ranks teams by what is set, and those that it leaves level by what comes next', async () => {
    // Now Otters and Harriers have three wins each, two of them by Otters against Harriers.
    await enterResult(502, { battingFirst: 21, t1_1total: 101, t1_1balls: 120, t2_1total: 100, t2_1balls: 120 })
    await enterResult(507, { battingFirst: 22, t1_1total: 300, t1_1balls: 120, t2_1total: 100, t2_1balls: 120 })
    for (const [order, names] of [
      ['nrr', 'Harriers Badgers Otters Kestrels'],
      ['wins,nrr', 'Badgers Kestrels Harriers Otters'],
      ['points,H2H,nrr', 'Badgers Kestrels Otters Harriers'],
    ] as const) {
      await changeSeries({ rankingOrder: order.split(',').map((id) => ({ id, value: id })) })
      expect((await tables())[0]!.map(({ teamName }) => teamName).join(' ')).toBe(names)
    }
  })
})

test('a match that is being scored stands among the matches, and no longer among those to come', async () => {
  const { fixtureList } = (await ask<SchedulesList>('/core/match/getSchedule?clubId=38131')).data
  const own = (await ask<FixtureListItem[]>('/core/player/mygame/my-schedules')).data
  for (const list of [fixtureList!, own]) expect(new Set(list.map(({ matchId }) => matchId))).toEqual(new Set([0]))
  const { cricketMatches } = (await ask<{ cricketMatches: MatchListItem[] }>('/core/player/mygame/my-matches-all')).data
  expect(cricketMatches[0]).toMatchObject({ matchId: 9100, isComplete: 0 })
})

test('the sample matches are as long as their series say, and stay so when an administrator saves them', () => {
  for (const { seriesId, maxOvers, maximumPlayers } of store.fixtures) {
    expect({ seriesId, maxOvers, maximumPlayers }).toEqual({ seriesId, ...rulesOfMatches(seriesId) })
  }
})

describe('a match that is under way', () => {
  const match = 'clubId=38131&matchId=9100'
  const told = async <Data>(path: string) => (await ask<Data>(`/core/${path}?${match}`)).data
  const ball = (number: number, fields: Partial<BallRecord>) => ({
    ...{ clientId: `9100${1_900_000_000_000 + number}`, ballType: 'Good Ball', over: 0, ball: 1, outMethod: '' },
    ...fields,
  })
  const save = (...balls: object[]) => ask(`/core/scoring/livescore/saveBalls?${match}`, balls)

  test('keeps all that the form for results reads and sends back, also after a follow-on', async () => {
    await ask('/test/match', { matchId: 9100, seriesType: 'Test', isFollowon: 1 })
    await save(...[2, 3, 4].map((number) => ball(number, { inningsNumber: number as 2, runs: number })))
    const page = () => Promise.all([told<MatchHeaders>('match/getMatchInfoHeaders'), told('scoreCard/getScoreCard')])
    const before = await page()
    expect(before[0].matchDocLinks).toHaveLength(2)
    const details = await told<MatchSummaryDetails>('match/allSports/matchSummaryDetails')
    expect(details.innings3Total).toMatchObject({ runs: 4 })
    const payload = summaryPayload(transformMatchData(details), 'Test')
    await ask(`/core/scoring/livescore/saveLiveMatchInfo?${match}`, payload)
    expect(await page()).toEqual(before)
  })

  test('has the totals that were entered until somebody scores on, and keeps what was written', async () => {
    const details = () => told<MatchSummaryDetails>('match/allSports/matchSummaryDetails')
    const form = { ...transformMatchData(await details()), t1_1total: '30', summary: 'Rain at tea' }
    await ask(`/core/scoring/livescore/saveLiveMatchInfo?${match}`, summaryPayload(form))
    await save(ball(1, { inningsNumber: 1, ballType: 'Auto Comment Ball' }))
    expect(await details()).toMatchObject({ innings1Total: { runs: 30 } })
    await save(ball(2, { inningsNumber: 1, runs: 4 }))
    expect(await details()).toMatchObject({ innings1Total: { runs: 25 }, comment: 'Rain at tea' })
  })

  test('keeps the figures of whoever makes room for an impact player', async () => {
    const { players1, nonPlayingPlayers2, teamTwo } = await told<LiveMatchDetails>('scoring/livescore/getLiveMatchInfo')
    const [batsman = 0, runner = 0] = Object.keys(players1!).map(Number)
    const [substitute] = Object.keys(nonPlayingPlayers2!).map(Number)
    const change = { matchID: 9100, teamId: teamTwo, impactPlayerIn: String(substitute), impactPlayerOut: '301' }
    await save(ball(1, { inningsNumber: 2, runs: 6, batsman: 301, runner: 302, bowler: batsman }))
    await save(ball(2, { inningsNumber: 1, runs: 6, isSuperOver: 1, batsman: 301, runner: 302, bowler: batsman }))
    await ask(`/core/scoring/livescore/saveLiveMatchInfo?${match}`, change)
    await save(ball(3, { inningsNumber: 2, runs: 4, batsman: substitute, runner: 302, bowler: runner }))

    const after = await told<LiveMatchDetails>('scoring/livescore/getLiveMatchInfo')
    expect(after.nonPlayingPlayers2).toHaveProperty('301')
    const ranking = await told<MvpPlayer[]>('scoring/livescore/getManOfTheMatchInfo')
    expect(ranking.find(({ playerId }) => playerId === 301)).toMatchObject({ runsScored: 6, ballsFaced: 1 })
    const { innings2 } = await told<ScoreCardData>('scoreCard/getScoreCard')
    const rowOf = (id?: number) => innings2?.batting?.find(({ playerID }) => playerID === id)
    expect(rowOf(301)).toMatchObject({ impactPlayerIn: false, impactPlayerOut: true, runsScored: 6 })
    expect(rowOf(substitute)).toMatchObject({ impactPlayerIn: true, impactPlayerOut: false, runsScored: 4 })
  })

  test('has no player of the match before somebody has chosen him', async () => {
    await ask('/test/match', { matchId: 9100, isComplete: 1 })
    expect(await told<MatchInfo>('match/getMatchInfo')).not.toHaveProperty('manOfTheMatch')
    await ask(`/core/scoring/livescore/updateManOfTheMatch?${match}&playerId=402`)
    expect(await told<MatchInfo>('match/getMatchInfo')).toMatchObject({ manOfTheMatch: { playerName: 'Mia North' } })
  })

  test('tells of its super over, under the name of the side that bats in it', async () => {
    const { players2 } = await told<LiveMatchDetails>('scoring/livescore/getLiveMatchInfo')
    const [batsman, runner] = Object.keys(players2!).map(Number)
    await save(ball(1, { inningsNumber: 1, over: 20, runs: 6, isSuperOver: 1, batsman, runner }))
    const feed = await told<BallByBallData>('scoreCard/getBallByBall')
    expect(feed.superOverInnings1Balls).toMatchObject({ teamName: 'Otters', runs: 6, overs: '0.1' })
    expect(feed.innings1Balls?.oversMap).not.toHaveProperty('20')
  })

  test('says what is still needed, also after rain and in a super over', async () => {
    const { players1, players2 } = await told<LiveMatchDetails>('scoring/livescore/getLiveMatchInfo')
    const [one, two] = [players1, players2].map((players) => Number(Object.keys(players!)[0]))
    const status = async () => (await told<ScoreCardSummary>('scoreCard/getScoreCardSummary')).matchStatus
    expect(await status()).toBe('Harriers bat first')
    await save(ball(1, { inningsNumber: 2, runs: 4, batsman: two }))
    expect(await status()).toBe('Otters need 18 runs to win')
    await ask('/test/match', { matchId: 9100, seriesType: '2X' })
    expect(await status()).toBe('Harriers bat first')
    await ask('/test/match', { matchId: 9100, seriesType: 'Twenty20' })
    await ask('/test/match', { matchId: 9100, isDls: true, t2Target: 6, t2RevisedOvers: 5 })
    expect(await status()).toBe('Otters need 2 runs to win')
    await save(ball(2, { inningsNumber: 1, over: 0, runs: 3, isSuperOver: 1, batsman: two }))
    expect(await status()).toBe('Otters bat first')
    await save(ball(3, { inningsNumber: 2, over: 0, runs: 3, isSuperOver: 1, batsman: one }))
    expect(await status()).toBe('Harriers need 1 run to win')
  })
})

test.each([
  ['100 Ball', { seriesType: '100b', overs: 16, startingScore: '' }],
  ['Pair Cricket', { seriesType: 'PairCricket', overs: 16, startingScore: '200', oversPerPair: '4' }],
])('a match of a new "%s" series is played by its rules', async (seriesType, rules) => {
  const league = encryptId(38131)
  const values = {
    ...formInitialValues(),
    seriesType,
    name: 'Plate',
    maxOvers: '16',
    startScore: '200',
    pairOvers: '4',
  }
  await ask(`/core/league/${league}/series/standard`, { token, leagueId: league, ...convertPayload(values) })
  const { seriesList } = (await ask<SeriesList>('/core/series/getSeriesList?clubId=38131')).data
  const { seriesID } = seriesList!.find(({ seriesName }) => seriesName === 'Plate')!
  await ask(`/core/series/${encryptId(seriesID)}/fixture`, {
    ...{ token, leagueId: league, teamOneId: encryptId(21), teamTwoId: encryptId(22) },
    ...{ startDateTime: '2027-03-5T09:05:00.000Z', umpires: [], scorers: [] },
  })
  const fixtures = await ask<{ matchesReadyToStart: { fixtureId: number; seriesName: string }[] }>(
    '/core/scoring/livescore/schedules?clubId=38131',
  )
  const { fixtureId } = fixtures.data.matchesReadyToStart.find(({ seriesName }) => seriesName === 'Plate')!
  await ask(`/core/scoring/livescore/createLiveMatch?fixtureId=${fixtureId}`, {
    ...{ team1Players: [301], team2Players: [401], team1NewPlayers: [], team2NewPlayers: [] },
    playersBattingPosition: {},
  })
  const match = await ask(`/core/scoring/livescore/getLiveMatchInfo?matchId=345`)
  expect(match.data).toMatchObject({ seriesName: 'Plate', ...rules })
})

describe('planned answers', () => {
  test('go wrong as often as they are told to, and only on their path', async () => {
    await ask('/test/answers', { path: '/getAllCountries', times: 2, status: 503, body: '<html>' })
    expect((await send('/core/conf/app/getVersionsV2')).status).toBe(200)
    for (const expected of [503, 503, 200]) {
      expect((await send('/core/country/getAllCountries')).status).toBe(expected)
    }
  })

  test('tell requests of one path apart by their parameters', async () => {
    await ask('/test/answers', { path: '/getTeamsList?clubId=1&seriesID=2', status: 503 })
    const status = async (query: string) => (await send(`/core/team/getTeamsList${query}`)).status
    expect(await status('?clubId=1')).toBe(200)
    expect(await status('?clubId=1&seriesID=3')).toBe(200)
    expect(await status('?seriesID=2&clubId=1')).toBe(503)
  })

  test('can be a cut connection, after which nothing has happened', async () => {
    const match = '?clubId=38131&matchId=9001'
    await ask('/test/answers', { drop: true })
    await expect(send(`/core/scoring/livescore/saveLiveMatchInfo${match}`, { status: 'live' })).rejects.toThrow()
    const info = await ask<LiveMatchDetails>(`/core/scoring/livescore/getLiveMatchInfo${match}`)
    expect(info.data.status).toBe('')
  })
})

describe('posts', () => {
  const feed = async (offSet = 0, authToken?: string) =>
    (await ask<FeedPost[]>(`/QXAPI/post/get/homePageFeed?limit=10&offSet=${offSet}`, undefined, authToken)).data
  const firstPost = async () => (await feed())[0]!

  test('come page by page, and without a session too', async () => {
    const pages = await Promise.all([0, 10, 20, 23].map((offSet) => feed(offSet, '')))
    expect(pages.map((page) => page.length)).toEqual([10, 10, 3, 0])
    expect(pages.flat().map(({ postId }) => postId)).toEqual(Array.from({ length: 23 }, (_, index) => 423 - index))
  })

  test('a dislike that is sent twice is taken back; a like is given once', async () => {
    const like = (value: number) => ask(`/QXAPI/post/like?postId=423&likeDislike=${value}`)
    expect(await firstPost()).toMatchObject({ likedCount: '3', disLikedCount: '1', isDisLiked: '1' })
    await like(0)
    await like(1)
    await like(1)
    expect(await firstPost()).toMatchObject({ likedCount: '4', disLikedCount: '0', isLiked: '1', isDisLiked: '0' })
  })

  test('what only its author may see nobody else does, and nobody else changes it', async () => {
    await ask('/QXAPI/post/create', { content: '<p>Note to self</p>', hashTags: [], shareWith: 'me' })
    const { postId } = await firstPost()
    const ann = (await logIn('ann', 'pass')).data.authToken
    expect([postId, (await feed(0, ann))[0]!.postId]).toEqual([424, 423])
    expect(await ask('/QXAPI/post/delete?postId=418', undefined, ann)).toMatchObject({ responseState: false })
  })

  test('a vote counts once, and changes the shares', async () => {
    const vote = () => ask('/core/poll/voteForPoll?pollId=51&optionSelected=62')
    expect([await vote(), await vote()]).toMatchObject([{ responseState: true }, { responseState: false }])
    const { data } = await ask<{ pollsPercentage: number }[]>('/core/poll/getPollPercentages', [51])
    expect(data.map(({ pollsPercentage }) => pollsPercentage)).toEqual([25, 75, 0])
  })
})

describe('chat', () => {
  const chat = '/chat-v1/chat'
  const rowOf = async (conversationId: number, authToken?: string) =>
    (await ask<ChatConversation[]>(`${chat}/getConversationsList`, undefined, authToken)).data.find(
      (row) => row.conversationId === conversationId,
    )
  const textsOf = async (query: string) =>
    (await ask<StoredMessage[]>(`${chat}/getMessages?${query}`)).data.map(({ messageId }) => messageId)

  test('each of two users has his own view of what they write', async () => {
    const ann = (await logIn('ann', 'pass')).data.authToken
    expect(await rowOf(1)).toMatchObject({ otherUserName: 'Ann Archer', unReadCount: 2 })
    expect(await rowOf(1, ann)).toMatchObject({ otherUserName: 'Sam Field', unReadCount: 0 })

    const { data } = await ask<StoredMessage>(`${chat}/createMessage`, {
      conversationId: 1,
      msgType: 'TEXT',
      text: 'x',
    })
    expect(await rowOf(1, ann)).toMatchObject({ unReadCount: 1, lastMsg: 'x' })
    await ask(`${chat}/updateMessageStatus?conversationId=1&status=Read`, undefined, ann)
    await ask(`${chat}/updateMessageStatus?conversationId=1&status=Delivered`, undefined, ann)
    expect(await rowOf(1, ann)).toMatchObject({ unReadCount: 0 })
    const { data: stored } = await ask<StoredMessage[]>(`${chat}/getMessagesByIds`, [data.messageId] as object)
    expect(stored).toMatchObject([{ status: 'Read' }])

    await ask(`${chat}/clearAllMessages?conversationId=1`)
    expect(await textsOf('conversationId=1')).toEqual([])
    expect((await ask<unknown[]>(`${chat}/getMessages?conversationId=1`, undefined, ann)).data).toHaveLength(50)
  })

  test('only who wrote a message deletes it for everyone', async () => {
    const remove = (authToken?: string) => ask(`${chat}/deleteMessages?deleteType=all`, [120], authToken)
    expect(await remove()).toMatchObject({ responseState: false })
    expect(await textsOf('conversationId=1')).toContain(120)
    await remove((await logIn('ann', 'pass')).data.authToken)
    expect(await textsOf('conversationId=1')).not.toContain(120)
  })

  test('pages go back from the newest message, and others are not let in', async () => {
    const [newest, before] = [await textsOf('conversationId=1&limit=50'), await textsOf('receiver=8&offSet=50')]
    expect([newest.length, newest.at(-1), before.at(-1)]).toEqual([50, 120, 70])
    expect(await textsOf('conversationId=1&offSet=100')).toHaveLength(20)
    const una = (await logIn('una', 'pass')).data.authToken
    expect((await ask(`${chat}/getMessages?conversationId=1`, undefined, una)).data).toEqual([])
    expect(await ask(`${chat}/createMessage`, { conversationId: 1, msgType: 'TEXT', text: 'x' }, una)).toMatchObject({
      responseState: false,
    })
  })
})
