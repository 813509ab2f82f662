/*
 * Pins down the arithmetic and notation of scoring with worked numbers: ball chips, rates, overs,
 * the choice of players and the online gate. Most tests hand plain values to a function and
 * compare the exact text, so the number of decimals counts as well. Only the notation tests and
 * the online gate set up state first, the one through the match's settings and the other through
 * the app's store. The first import binds no name and is there for what loading it does.
 */
import '#/app/store'

import { noInternetInitialValues, setNetInfo } from '#/core/state/appSlices'
import { dispatch, getState } from '#/core/state/storeRef'

import {
  battingAverage,
  calculateEconomy,
  calculateOverNumber,
  calculateRemainingOvers,
  calculateRequiredRunRate,
  calculateRunRate,
  calculateRunsForExtras,
  calculateStrikeRate,
  constructScoreString,
  excuteFunction,
  formulaRR,
  getAvailableBattingTeamPlayers,
  getAvailableBowlingTeamPlayers,
  getBallInstance,
  getMatchDataOvers,
  getOverNumber,
  getTotalBalls,
  getPartnershipScore,
  getProjectedScore,
  getTeamsWithOversData,
  quotientText,
  setPredefinedComments,
  stripHtmlTags,
} from './arithmetic'
import { setActionsData } from './options'
import type { BallRecord, BallsData, BallType, InningsDataKey } from './stateTypes'
import { openSession } from './session'

/**
 * Each call opens the match anew. The notation tests write settings through one call and read them
 * through another, so they count on both reaching the state of the same match.
 */
const session = () => openSession({ clubId: 12, matchId: 345 })

/**
 * `over` counts from 0 and `slot` from 1, so `ball(0, 6)` is the sixth ball of the first over.
 * Fields in `more` win over the defaults, and the cast lets a record go without the rest.
 */
const ball = (over: number, slot: number, ballType: BallType = 'Good Ball', more: Partial<BallRecord> = {}) =>
  ({ over, ball: slot, ballType, ballInstance: 1, ...more }) as BallRecord
/**
 * Every list has to be there, if only empty: the position of an innings is read straight from its
 * list, and a missing one would throw.
 */
const balls = (lists: Partial<BallsData>): BallsData => ({
  comments: [],
  inning1Balls: [],
  inning2Balls: [],
  inning3Balls: [],
  inning4Balls: [],
  ...lists,
})

describe('ball notation', () => {
  // Runs before each test of this group, so the table below can count on 1 run for a wide or a
  // no-ball, whatever another test has set.
  beforeEach(() => setActionsData(session(), { wideBallRuns: 1, noballRuns: 1 }))

  // Runs include what the extra itself gives: a wide of 3 reads "wd2". A run out is looked at
  // before the type of ball, hence "W,wd1" for a wide of 2. A stumping off a wide reads "W,wd0"
  // whatever the runs, while "ht" does so for "Wide" but not for "Good Wide".
  test.each<[BallType, number, string, string]>([
    ['Good Ball', 0, '', '0'],
    ['Good Ball', -5, '', '-5'],
    ['Good Ball', 0, 'b', 'W'],
    ['Good Ball', 4, 'rt', 'W,4'],
    ['Bye', 2, 'ro', 'W,2'],
    ['No Ball', 0, 'obf', 'W'],
    ['Wide', 2, 'ro', 'W,wd1'],
    ['Wide', 1, '', 'wd'],
    ['Wide', 3, '', 'wd2'],
    ['Wide', 3, 'ht', 'W,wd0'],
    ['Good Wide', 1, 'ht', 'wd'],
    ['Good Wide', 1, 'st', 'W,wd0'],
    ['No Ball', 1, '', 'nb'],
    ['Good No Ball', 3, '', 'nb2'],
    ['No Ball of Bat', 4, '', 'rn3'],
    ['No Ball Bye', 2, '', 'nb b1'],
    ['Good No Ball Bye', 2, '', 'rn1'],
    ['No Ball Leg Bye', 2, '', 'nb lb1'],
    ['Leg Bye', 1, '', 'lb1'],
    ['Remove Penalties', -5, '', '-p5'],
    ['No Count Ball', 0, '', 'C'],
    ['No Count Ball', 0, 'to', 'W'],
  ])('%s of %i, out "%s", reads %s', (ballType, runs, outMethod, notation) => {
    expect(calculateRunsForExtras(session(), { ballType, runs, outMethod })).toBe(notation)
  })

  // With a wide worth 3, 3 runs leave nothing to show and the chip is a bare "wd"; 8 off the bat
  // of a no-ball worth 2 leave 6.
  test('takes off what the match gives for an extra, also when it is stored as text', () => {
    setActionsData(session(), { wideBallRuns: '3', noballRuns: '2' })
    expect(calculateRunsForExtras(session(), { ballType: 'Wide', runs: 3 })).toBe('wd')
    expect(calculateRunsForExtras(session(), { ballType: 'No Ball of Bat', runs: '8' })).toBe('rn6')
    // Here 1 comes off and not the 2 of the setting: the expected text is the same as in the table
    // above, where a no-ball gives 1.
    expect(calculateRunsForExtras(session(), { ballType: 'No Ball Leg Bye', runs: 2 })).toBe('nb lb1')
  })
})

describe('rates', () => {
  // These quotients are exact halves that binary fractions can miss. 201/200 is 1.005, which
  // `toFixed(2)` would make "1.00", and 1 run in 6.4 overs is 6/40 = 0.15, which `toFixed(1)`
  // would make "0.1".
  test('round the exact quotient, halves away from zero', () => {
    expect(quotientText(1, 8, 2)).toBe('0.13')
    expect(quotientText(201, 200, 2)).toBe('1.01')
    expect(quotientText(-1, 8, 2)).toBe('-0.13')
    expect(calculateEconomy({ runsConceded: 1, oversBowled: '6.4' })).toBe('0.2')
  })

  // The rates are worked out while the table is built, before any test runs, so one that throws
  // stops the whole file. Overs are turned into balls first: "2.3" is 15 balls, and 10 runs give
  // 10 × 6 / 15 = 4.0. A batter with runs who was never out has no average, shown as "--.--", but
  // without runs he has "0.00".
  test.each<[string, string | undefined, string | undefined]>([
    ['strike rate', calculateStrikeRate({ runsScored: 7, ballsFaced: 3 }), '233.33'],
    ['strike rate before the first ball', calculateStrikeRate({ runsScored: 0, ballsFaced: 0 }), '0.00'],
    ['economy', calculateEconomy({ runsConceded: 10, oversBowled: '2.3' }), '4.0'],
    ['economy before the first ball', calculateEconomy({ runsConceded: 5, oversBowled: '0.0' }), '0.0'],
    ['average without a run', battingAverage({ runsScored: 0, innings: 0, notOuts: 0 }), '0.00'],
    ['average of one never out', battingAverage({ runsScored: '45', innings: '3', notOuts: '3' }), '--.--'],
    ['run rate', calculateRunRate({ totalRuns: 22, overs: 3.4 }), '6.00'],
    ['run rate without a run', calculateRunRate({ totalRuns: 0, overs: 2 }), '0'],
    ['run rate of nothing', calculateRunRate({}), '0.00'],
    [
      'required rate once the target is passed',
      calculateRequiredRunRate({ target: 100, currentScore: 101, oversBowled: '10.0', totalOvers: 20 }),
      '-0.10',
    ],
    [
      'required rate when the overs are gone',
      calculateRequiredRunRate({ target: 100, currentScore: 50, oversBowled: '20.0', totalOvers: 20 }),
      '0.00',
    ],
    [
      'projected score before the first over',
      getProjectedScore({ runs: 50, oversMap: {}, matchOvers: 20, completedOvers: '5.0' }),
      undefined,
    ],
  ])('%s', (_, rate, expected) => expect(rate).toBe(expected))

  // The first chase needs 110 runs in 15 overs, 7.33. `t2RevisedOvers` is in balls: 60 are 10
  // overs, of which 5 are left for 90 - 40 = 50 runs. Once the target is passed the answer is
  // "0.00", where `calculateRequiredRunRate` goes below zero.
  test('the chase of a shortened match goes after the revised target', () => {
    const chase = { completedOvers: '5.0', currentRuns: 40, target: 150 }
    expect(formulaRR({ matchHeadersInfo: { matchOvers: 20 }, ...chase })).toBe('7.33')
    const revised = { matchOvers: 20, t2RevisedOvers: 60, t2Target: 90 }
    expect(formulaRR({ matchHeadersInfo: revised, ...chase })).toBe('10.00')
    expect(formulaRR({ matchHeadersInfo: revised, ...chase, currentRuns: 92 })).toBe('0.00')
  })

  // The 200 runs of the start are set aside before projecting: 2 runs from 1 ball make 120 in the
  // 60 balls of the match, and 200 come on top. The partnership leaves them out too.
  test('nobody makes the starting score of pair cricket again, over after over', () => {
    const start = { ball: 0, ballType: 'Add Penalties', runs: 200, runsDisplay: '200P' } as const
    const oversMap = { 0: { balls: [{ ball: 1, ballType: 'Good Ball', runs: 2, runsDisplay: '2' } as const, start] } }
    expect(getProjectedScore({ runs: 202, oversMap, matchOvers: 10, completedOvers: '0.1' })).toBe('320')
    expect(getPartnershipScore(oversMap)).toEqual({ partnershipRuns: 2, partnershipBalls: 1 })
  })

  // "19.3" is 19 × 5 + 3 = 98 balls, with 2 left of 100. The 4 runs still needed are 4 × 5 / 2 =
  // 10.00 for a set of five, the rate so far is 147 × 5 / 98 = 7.50, and the projection is 147 ×
  // 100 / 98 = 150.
  test('followers of "100b" read the rates of its sets of five balls', () => {
    const [seriesType, overs, oversMap] = ['100b', '19.3', { 0: {} }]
    const chase = { completedOvers: overs, currentRuns: 147, target: 151, seriesType }
    expect(formulaRR({ matchHeadersInfo: { matchOvers: 20 }, ...chase })).toBe('10.00')
    expect(calculateRunRate({ totalRuns: 147, overs, seriesType })).toBe('7.50')
    expect(getProjectedScore({ runs: 147, oversMap, matchOvers: 20, completedOvers: overs, seriesType })).toBe('150')
  })

  // The balls of an over stand newest first, so the 6 below the "W" was hit before the wicket.
  // What counts is the wide's 1 and the 2, together 3 runs, from one ball because a wide isn't a
  // legal one.
  test('the partnership runs back to the last wicket, without comments and runs taken away', () => {
    const oversMap = {
      0: { overNum: 0, balls: [{ ballType: 'Good Ball', runs: 4, runsDisplay: '4' }] },
      1: {
        overNum: 1,
        balls: [
          { ballType: 'Wide', runs: '1', runsDisplay: 'wd' },
          { ballType: 'Auto Comment Ball', runs: 0 },
          { ballType: 'Good Ball', runs: 2, runsDisplay: '2' },
          { ballType: 'Remove Penalties', runs: 5, runsDisplay: '5P' },
          { ballType: 'Good Ball', runs: 0, runsDisplay: 'W' },
          { ballType: 'Good Ball', runs: 6, runsDisplay: '6' },
        ],
      },
    } as const
    // The cast lets these shortened records pass the type check; they hold just the fields the sum
    // needs.
    expect(getPartnershipScore(oversMap as never)).toEqual({ partnershipRuns: 3, partnershipBalls: 1 })
    expect(getProjectedScore({ runs: 50, oversMap: oversMap as never, matchOvers: 20, completedOvers: '5.0' })).toBe(
      '200',
    )
  })
})

describe('overs', () => {
  // The format decides the length of an over: 37 balls are 6 × 6 + 1, or 7 × 5 + 2 in "100b".
  // Reading the text back with another format would give another count.
  test.each([
    [37, undefined, '6.1'],
    [37, 'One Day', '6.1'],
    [37, '100b', '7.2'],
    [100, '100b', '20.0'],
    [0, '100b', '0.0'],
  ])('%d balls of the format %s are %s, and back', (balls, seriesType, overs) => {
    expect(calculateOverNumber(balls, seriesType)).toBe(overs)
    expect(getTotalBalls(overs, seriesType)).toBe(balls)
  })

  test('may be missing, or a whole number', () => {
    expect([calculateOverNumber(undefined), getTotalBalls(null), getTotalBalls(7)]).toEqual(['0.0', 0, 42])
  })

  // "7.3" overs are 45 balls, or 38 in "100b", which leaves 20 and 18. After 48 balls the
  // difference is -3, shown as 0 for both balls and overs.
  test('the chase sentence never asks for runs from balls that are gone', () => {
    const left = (totalBallsBowled: number, seriesType?: string) =>
      constructScoreString({
        target: 25,
        seriesType,
        res: calculateRemainingOvers({ totalOvers: '7.3', totalBallsBowled, seriesType }),
      })
    expect(left(25)).toBe('Need 25 runs from 20 balls (3.2 - Ov)')
    expect(left(20, '100b')).toBe('Need 25 runs from 18 balls')
    expect(left(48)).toBe('Need 25 runs from 0 balls (0 - Ov)')
  })

  const superOver = { isSuperOver: 1 } as const
  // `over` is the index of the last record's over, so a lone wide in over 1 gives "1.0". A super
  // over sees its flagged records alone and starts from zero, though they carry over 20. In "100b"
  // the answer is a number, 3 × 5 + 2 = 17, and not a text.
  test.each<[string, InningsDataKey, Partial<BallsData>, { isSuperOver?: boolean; seriesType?: string }, unknown]>([
    ['nothing bowled', 'firstInningsData', {}, {}, '0.0'],
    ['a wide opens the over', 'firstInningsData', { inning1Balls: [ball(0, 6), ball(1, 1, 'Wide')] }, {}, '1.0'],
    ['the last legal ball', 'secondInningsData', { inning2Balls: [ball(4, 5), ball(4, 6)] }, {}, '5.0'],
    [
      'a super over after twenty overs',
      'firstInningsData',
      { inning1Balls: [ball(19, 6), ball(20, 1, 'Good Ball', superOver), ball(20, 2, 'Good Ball', superOver)] },
      { isSuperOver: true },
      '0.2',
    ],
    ['"100b" counts balls', 'firstInningsData', { inning1Balls: [ball(3, 1), ball(3, 2)] }, { seriesType: '100b' }, 17],
    [
      'the start of a "100b" super over',
      'firstInningsData',
      { inning1Balls: [ball(19, 5)] },
      { seriesType: '100b', isSuperOver: true },
      0,
    ],
  ])('position: %s', (_, inningsKey, lists, options, expected) => {
    expect(getOverNumber({ inningsKey, ballsData: balls(lists), ...options })).toBe(expected)
  })

  // The same slot 6 is read against two lengths: under way at 8 balls an over, complete in a super
  // over, where the match's own setting doesn't apply.
  test('an over of eight balls ends with the eighth, a super over with the sixth', () => {
    const position = { inningsKey: 'firstInningsData', actionsData: { ballsPerOver: 8 } } as const
    expect(getOverNumber({ ...position, ballsData: balls({ inning1Balls: [ball(2, 6)] }) })).toBe('2.6')
    expect(getOverNumber({ ...position, ballsData: balls({ inning1Balls: [ball(2, 8)] }) })).toBe('3.0')
    const lastBall = ball(0, 6, 'Good Ball', { isSuperOver: 1 })
    expect(getOverNumber({ ...position, isSuperOver: true, ballsData: balls({ inning1Balls: [lastBall] }) })).toBe(
      '1.0',
    )
  })

  // A new record in the slot of the last one gets the next instance. After a run-up mark it takes
  // over the mark's number, here 2, and an automatic comment shares that of the ball before it.
  test('records of one slot are counted, marks and comments are not', () => {
    const instance = (last: BallRecord[], ballType: BallType = 'Good Ball') =>
      getBallInstance({ ballNumber: 3, currentRunningOver: last, ballType })
    expect(instance([])).toBe(1)
    expect(instance([ball(0, 2)])).toBe(1)
    expect(instance([ball(0, 3, 'Wide')])).toBe(2)
    expect(instance([ball(0, 3, 'Bowler Run-up Start', { ballInstance: 2 })])).toBe(2)
    expect(instance([ball(0, 3, 'Wide')], 'Auto Comment Ball')).toBe(1)
  })

  // A super over goes before a revision, and no overs at all before everything else. For "100b"
  // the 13.5 revised overs count as 13 sets, 13 × 5 = 65 balls.
  test.each([
    [{ overs: 0 }, ''],
    [{ overs: 20 }, '/ 20'],
    [{ overs: 20, seriesType: 'Test' }, ''],
    [{ overs: 20, seriesType: '100b' }, '/ 100b'],
    [{ overs: 20, seriesType: '100b', isDls: true, revisedOvers: 13.5 }, '/ 65b'],
    [{ overs: 20, isDls: true, revisedOvers: 12 }, '/ 12'],
    [{ overs: 20, isDls: true, revisedOvers: 12, isSuperOverClicked: true }, '/ 1'],
  ])('the header of %o reads "%s"', (match, label) => {
    expect(getMatchDataOvers({ inningsKey: 'secondInningsData', ...match })).toBe(label)
  })
})

describe('players', () => {
  const jerseyNumbers = { 101: '7' }

  // Ids come as numbers and as text, so they have to be compared in one form: "102" rules out
  // player 102. A player without a shirt number gets "(0)" when a list of numbers is given.
  test('neither the batters at the crease nor those out can come in, whatever form their ids have', () => {
    const playersBattingOrder = [101, 102, 103, 104].map((playerId) => ({ playerId, name: `A${playerId - 100}` }))
    const available = getAvailableBattingTeamPlayers({
      playersBattingOrder,
      outPlayersList: ['102' as never],
      strikerId: 103,
      nonStrikerId: null,
      jerseyNumbers,
    })
    expect(available).toEqual([
      { id: '101', value: 'A1 (7)' },
      { id: '104', value: 'A4 (0)' },
    ])
  })

  test('the bowler of the last over is left out', () => {
    const players = { 101: 'Zaheer', 102: 'Anil' }
    expect(getAvailableBowlingTeamPlayers({ players, bowlerId: 102, jerseyNumbers })).toEqual([
      { id: '101', value: 'Zaheer (7)' },
    ])
    // Without a last bowler nobody is left out, and without shirt numbers the bare names are
    // shown. Anil comes first although his id is the higher one.
    expect(getAvailableBowlingTeamPlayers({ players }).map(({ value }) => value)).toEqual(['Anil', 'Zaheer'])
  })
})

// The Tigers' innings has no overs yet and is left out. A super over keeps its own label even in a
// Test, where the others are numbered.
test('the innings of a followed match are named by side, and by number in a Test', () => {
  const side = { teamName: 'Lions', oversMap: { 0: { overNum: 0, balls: [] } } }
  const feed = {
    innings2Balls: side,
    innings1Balls: { teamName: 'Tigers', oversMap: {} },
    superOverInnings1Balls: side,
  }
  expect(getTeamsWithOversData(feed, 'Test')).toEqual([
    { title: 'Lions (Innings2)', key: 'innings2Balls' },
    { title: 'Lions (Super over)', key: 'superOverInnings1Balls' },
  ])
})

// Only the second phrase for this direction starts with the name. A title without phrases gives an
// empty list and not an error.
test('predefined comments name the batter where there is one', () => {
  const named = setPredefinedComments({ title: 'THIRD MAN', batsmanName: 'Kumar' })
  expect(named).toHaveLength(2)
  expect(named[1]!.desc).toMatch(/^Kumar /)
  expect(setPredefinedComments({ title: 'Extra cover' })).toEqual([])
})

test('tags are taken out of a comment, an unclosed one too', () => {
  expect(stripHtmlTags(' <b>Ali</b>, out. <br')).toBe('Ali, out.')
})

// The state of the network is read from the store at each call, so it has to be set before. The
// single call at the end also shows that the callback refused offline isn't kept and run later.
test('what needs the service runs online and shows the notice offline', () => {
  const callback = jest.fn()
  dispatch(setNetInfo(false))
  excuteFunction({ callback, noInternetInfo: { title: 'End Match' } })
  expect(callback).not.toHaveBeenCalled()
  expect(getState().noInternetSlice).toEqual({ ...noInternetInitialValues, title: 'End Match', show: true })
  dispatch(setNetInfo(true))
  excuteFunction({ callback })
  expect(callback).toHaveBeenCalledTimes(1)
})
