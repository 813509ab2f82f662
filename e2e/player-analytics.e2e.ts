/*
 * Opens the analytics of a signed-in player in a browser and checks the sentences, charts and
 * requests against the figures that the service answers with. A test that needs figures of its own
 * sets them first and opens the tab afterwards. What the page shows is awaited before requests are
 * read or pictures kept. The tests share one service, and some lean on the answers it has without
 * being told.
 */
import assert from 'node:assert/strict'
import { readFileSync } from 'node:fs'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { askedFor, startForTests } from './service'
import { goBack, openTab, pictureAtRest, press, pressButton, see, seeNot, settle, shown, visit } from './steps'

/** How a player gets his runs and wickets, and how he gets out. */

const service = startForTests()

/**
 * Comes back once Wagon Wheel shows, so a caller can go straight to the cards. A page passed in is
 * used as it stands, with the league it has looked at before; without one a new visit begins.
 */
async function openOwnAnalytics(visited?: Page) {
  const page = visited ?? (await visit(service))
  await pressButton(page, 'Menu')
  await press(page, 'View Profile')
  await openTab(page, 'Analytics')
  await see(page, 'Wagon Wheel')
  return page
}

/**
 * The keys of the object become the insight in the query, so one call gives several cards their
 * figures. It has to end before the tab opens.
 */
const tell = async (kind: 'batting' | 'bowling', insights: Record<string, unknown>) => {
  for (const [insight, data] of Object.entries(insights)) {
    await service.replyAlways(`/insights/player/${kind}?insight=${insight}`, data)
  }
}

/** Brings a text to the middle of the screen and keeps a picture. */
async function showAt(page: Page, text: string, name: string) {
  await shown(page, text)
    .last()
    .evaluate((element) => element.scrollIntoView({ block: 'center' }))
  await pictureAtRest(page, `player-analytics-${name}`)
}

test('a batter sees how he gets his runs, and how he gets out', async () => {
  await tell('batting', {
    outtypes: { bowled: 4, caught: 9, lbw: 0, runout: 2 },
    batsmanOutVSBalls: { '0-10': 3, '11-20': 3, '21-30': 1 },
    batsmanOutBetweenRuns: { '0-9': 5, '10-19': 2 },
    battingPosition: {
      innings: [2, 0, 6, 6],
      runs: [31, 0, 120, 118],
      averages: [15.5, 0, 24, 29.5],
      strikeRates: [88.24, 0, 101.7, 131],
    },
    batsmanRunsBreakDown: [
      { runs: 0, total: 0, noOfTimes: 40 },
      { runs: 1, total: 36, noOfTimes: 36 },
      { runs: 2, total: 20, noOfTimes: 10 },
      { runs: 4, total: 48, noOfTimes: 12 },
      { runs: 6, total: 12, noOfTimes: 2 },
    ],
  })
  const page = await openOwnAnalytics()
  await pictureAtRest(page, 'player-analytics')
  // Ways to get out add up to 15: 9 caught are 60%, 2 run out 13%. Of 7 dismissals, 3 fall in 0-10
  // balls and 3 in 11-20, and the later range is named, with 43%. Positions 3 and 4 tie at 6
  // innings and again the later is named, while 120 runs put position 3 first for runs. The share
  // of 4s goes by runs, 48 of 116, but that of 0s goes by balls, 40 of 100.
  await see(
    page,
    'Have 60% probability to get dismissed by being caught out',
    'Have 13% probability to get dismissed by being runout out',
    'Bowled (4)',
    'Have 43% probability of getting out between 11-20 balls',
    'Scored between 0-9 runs 71% of time before getting out',
    'Frequently bats at position 4',
    'Scored most runs batting at position 3',
    'Averages 29.5 when batting at position 4',
    'Strikes at 131.00 when batting at position 4',
    'Most likely to hit 4s, 41% of the times',
    'Most likely to play 0s, 40% of the times',
  )
  await see(page, '1s (31.03%)', '2s (17.24%)', '4s (41.38%)', '6s (10.34%)')
  // A way to get out that never happened gets no entry.
  await seeNot(page, 'LBW (0)')
  await showAt(page, 'Performance By Match Innings', 'innings')
  await showAt(page, 'Bowled (4)', 'out-types')
  await showAt(page, 'Have 43% probability of getting out between 11-20 balls', 'out-between')
  await showAt(page, 'Frequently bats at position 4', 'positions')
  await showAt(page, '1s (31.03%)', 'runs')
})

/**
 * The index runs from 0 and the name from 1, so figures at index 4 belong to Ball 5.
 */
const ofBalls = <Figures>(figuresOf: (index: number) => Figures) =>
  [0, 1, 2, 3, 4, 5].map((index) => ({ ball: `Ball ${index + 1}`, ...figuresOf(index) }))

test('a bowler sees how he gets his wickets, and what he gives away', async () => {
  await tell('bowling', {
    bowlerPerformVSDiffPhases: [
      { overs: '1-6', noOfOvers: 10, runs: 52, wickets: 4, extras: 5, economy: 5.2 },
      { overs: '7-15', noOfOvers: 12, runs: 90, wickets: 8, extras: 3, economy: 7.5 },
      { overs: '16-20', noOfOvers: 5, runs: 45, wickets: 0, extras: 2, economy: 9 },
    ],
    bowlerBattingPositionVSWickets: [3, 2, 1, 4, 0, 2, 1, 0, 1, 0, 0],
    bowlerBallByBallExtras: ofBalls((ball) => ({ noOfNoBalls: 0, noOfWides: [2, 0, 0, 1, 0, 0][ball] })),
    bowlerBallByBallWicketsBoundary: ofBalls((ball) => ({
      noOfBoundaries: [1, 0, 3, 0, 4, 0][ball],
      noOfWickets: [1, 1, 1, 0, 0, 2][ball],
    })),
  })
  // The best haul is the largest one with a count above 0: four wickets, once, since five has 0.
  await service.replyAlways('/playerWicketHauls', {
    ...{ playerId: 700, zeroWicketHaul: 7, oneWicketHaul: 5, twoWicketHauls: 3 },
    ...{ threeWicketHauls: 0, fourWicketHauls: 1, fiveWicketHauls: 0 },
  })
  // Looks at league 12 first and goes back, so that the request for the hauls can be checked for
  // carrying that league.
  const page = await visit(service, '/home.do?clubId=12')
  await goBack(page)
  await openOwnAnalytics(page)
  await openTab(page, 'Bowling')
  // Overs per wicket decide the two sentences on performance: 12 / 8 is 1.5 and 10 / 4 is 2.5, and
  // the phase with 0 wickets is left out, having no such rate. Extras are ranked by number, 5
  // against 2, not by rate: 7-15 has the rarest extras, one in 4 overs, and is not named. Of 14
  // wickets, positions 1-3 give 6, 4-6 give 6 and the rest 2. Ball 5 has 4 of 8 boundaries, ball 6
  // has 2 of 5 wickets.
  await see(
    page,
    'Best economy rate:  5.2/over between 1-6 overs.',
    'Poor economy rate - 9/over between 16-20 overs.',
    'Best bowling performance: 1 wicket in 1.5 overs in 7-15 overs slot',
    'Poor bowling performance: 1 wicket in 2.5 overs in 1-6 overs slot',
    'Gave most number of extras between 1-6 overs at the rate of 1 extra per 2 overs',
    'Gave least number of extras between 16-20 overs at the rate of 1 extra per 2.5 overs',
    'Best wicket haul 1 in 4 Wkts',
    '43% Top order wickets',
    '43% Middle order wickets',
    '14% Lower order wickets',
    'Most likely to give a Wide every 1st ball of the over.',
    'Have 50% probability to give a boundary for 5th ball of the over.',
    'Have 40% probability to take a wicket on the 6th ball of the over.',
  )
  assert.equal(await page.getByText('No ball every').count(), 0)
  // The league that he has looked at last.
  assert.equal(askedFor(await service.sent('/playerWicketHauls')).clubId, '12')
  await showAt(page, 'Out type', 'bowling-out-types')
  await showAt(page, 'Poor economy rate - 9/over between 16-20 overs.', 'phases')
  await showAt(page, '43% Top order wickets', 'order')
  await showAt(page, 'Most likely to give a Wide every 1st ball of the over.', 'balls')
})

/** A shot to the same place for all to see. */
const shot = (runsScored: number, bowlerBowlingStyle: string, index: number) => ({
  direction: `22;357;35-${300 + 150 * index}.50,${400 + 60 * index}.25`,
  runsScored,
  bowlerBowlingStyle,
  battingStyle: 'Right Handed Batter',
})

test('the shots of a batter are narrowed by their runs and by the bowler, and shared', async () => {
  const shots = [
    ...[1, 4, 0].map((runs, index) => shot(runs, 'Right Arm Fast', index)),
    ...[4, 6, 5].map((runs, index) => shot(runs, 'Left Arm Orthodox', index + 3)),
  ]
  await service.replyAlways('/playerBattingWagonWheel', shots)
  const page = await openOwnAnalytics()
  /** How many shots are drawn in the colours of 0, 1, 4 and 6 runs. */
  const seeShots = (...counts: number[]) =>
    page.waitForFunction((wanted) => {
      // Runs in the browser, so the wanted counts come in as an argument. One path may hold
      // several shots, therefore the M commands are counted, not the elements. Without a path the
      // joined string is empty, split gives one piece and the count is 0.
      const drawn = ['#e0720a', '#bce7fc', '#272beb', '#bb0505'].map((color) => {
        const paths = [...document.querySelectorAll(`path[stroke="${color}"]`)]
        return (
          paths
            .map((path) => path.getAttribute('d'))
            .join('')
            .split('M').length - 1
        )
      })
      return String(drawn) === wanted
    }, String(counts))
  // The six shots are 0, 1, 4, 4, 5 and 6 runs; the 5 is in none of these counts.
  await seeShots(1, 1, 2, 1)
  assert.deepEqual(askedFor(await service.sent('/playerBattingWagonWheel')), { playerId: '700', clubId: '38131' })

  const badge = (name: string) => page.getByRole('checkbox', { name, exact: true }).click()
  await badge('All')
  await badge('4')
  await seeShots(0, 0, 2, 0)

  // What is picked stays picked, and counts once it is saved.
  await pressButton(page, 'Filter Wagon Wheel')
  await press(page, 'Bowlig Style')
  await press(page, 'Left Arm Orthodox')
  await press(page, 'Cancel')
  await seeShots(0, 0, 2, 0)
  await pressButton(page, 'Filter Wagon Wheel')
  await see(page, 'Left Arm Orthodox', 'Twenty20 (16-25 overs)', 'Overall', 'Ovarall')
  await pictureAtRest(page, 'player-analytics-filter')
  await press(page, 'Save')
  // Of the two 4s one was bowled Left Arm Orthodox. The service answers with the same six shots,
  // so the page itself sorts out the style.
  await seeShots(0, 0, 1, 0)
  // The series type goes along once the filter is saved, as the first request had none. The
  // bowling style isn't sent.
  const asked = { playerId: '700', clubId: '38131', seriesType: 'Twenty20' }
  assert.deepEqual(askedFor(await service.sent('/playerBattingWagonWheel')), asked)
  await pictureAtRest(page, 'player-analytics-shots')

  // The wait starts before the press, or a quick download could be missed.
  const download = page.waitForEvent('download')
  await pressButton(page, 'Share Wagon Wheel')
  await (await download).saveAs('dist/pictures/player-analytics-shared.png')
  // A blank picture of this size takes some 2 KB.
  assert.ok(readFileSync('dist/pictures/player-analytics-shared.png').length > 15_000)
})

test('a card says what it is limited to, and follows its own filter alone', async () => {
  const page = await openOwnAnalytics()
  await see(page, 'Frequently bats at position 11')
  await pressButton(page, 'Filter Out type')
  await press(page, 'Series Type')
  await press(page, 'Women')
  await press(page, 'Year')
  await press(page, '2025')
  await press(page, 'Innings')
  await press(page, 'Innings 2')
  await press(page, 'Save')
  await see(page, 'No information available to display this chart.', 'Women', '2025', '2')
  // Keeps the requests that carry the saved filter; a second one would mean that another card had
  // followed it too.
  const filtered = (await service.requests()).map(askedFor).filter(({ seriesType }) => seriesType === 'Women')
  assert.deepEqual(filtered, [
    { playerId: '700', insight: 'outtypes', seriesType: 'Women', innings: '2', year: '2025' },
  ])
  await showAt(page, 'Women', 'empty')
  // Leaving the tab and coming back drops the filter: the card has its figures again.
  await openTab(page, 'Bowling')
  await openTab(page, 'Batting')
  await see(page, 'Have 100% probability to get dismissed by being bowled out')
})

test('without a network it is told why there are no charts, and a late answer changes nothing else', async () => {
  const page = await openOwnAnalytics()
  await see(page, 'Frequently bats at position 11')
  await service.answer({ path: '/insights/player/batting?insight=outtypes', delayMs: 2000 })
  for (const type of ['Test', 'One Day (26-50 overs)']) {
    await pressButton(page, 'Filter Out type')
    await press(page, 'Series Type')
    await press(page, type)
    await press(page, 'Save')
    await settle(page)
  }
  await see(page, 'No information available to display this chart.')
  // The answer to the first filter, Test, was held for 2000 ms and has had its time now. The card
  // must still show what belongs to the second filter.
  await page.waitForTimeout(2000)
  await see(page, 'No information available to display this chart.')

  await page.context().setOffline(true)
  await openTab(page, 'Bowling')
  await see(page, 'No Internet Connection', 'Try again')
  await pictureAtRest(page, 'player-analytics-offline')
  await page.context().setOffline(false)
  // What the network held back comes by itself.
  await page.getByText(/^Gets a dismissal \d+% by/).waitFor()
})
