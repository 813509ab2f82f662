/*
 * Checks that the charts of a match show the right figures, by two ways. One test scores balls
 * with their places on pitch and field and counts the marks in the drawing by their stroke colour;
 * the others let the service answer with set figures, with nothing, or with a match that is over.
 * Filters are then changed and the marks or numbers read again. Sharing is checked by the file
 * that the browser downloads.
 */
import assert from 'node:assert/strict'
import { readFileSync } from 'node:fs'
import { test } from 'node:test'
import type { Page } from 'playwright-core'

import type { ChartDataSets } from '#/api/matchInsights'

import { picture } from './browser'
import { startPlay } from './scorer'
import { startForTests } from './service'
import { pictureAtRest, press, scroll, see, seeNot, visitMatch } from './steps'

/** A match as pictures and charts. */

const service = startForTests()

async function openAnalytics(matchId: number) {
  const page = await visitMatch(service, matchId)
  await press(page, 'Analytics')
  return page
}

/** Scrolls to a card and keeps a picture of it. */
async function showCard(page: Page, title: string, name: string) {
  // The title may occur more than once on the page, and the last one is taken. Scrolling stops as
  // soon as the title is in view, so the page moves on by 420 to bring in the chart under it.
  await page.getByText(title, { exact: true }).last().scrollIntoViewIfNeeded()
  await scroll(page, 420)
  await pictureAtRest(page, `analytics-${name}`)
}

test('what the scorer captured stands in the reports, which can be narrowed and shared', async () => {
  // With both options on, a run key is followed by the pitch and then the field, each with its own
  // SAVE. The loop below depends on that order.
  const page = await startPlay(service, { options: { enablePitchMap: true, enableDirections: true } })
  // The position counts from the top left corner of the element, not of the page.
  const tap = (name: 'Pitch' | 'Field', x: number, y: number) =>
    page.getByLabel(name, { exact: true }).click({ position: { x, y } })
  for (const [key, pitch, field] of [
    ['Single', [160, 480], [200, 100]],
    ['Four', [150, 340], [100, 100]],
  ] as const) {
    await press(page, key)
    await tap('Pitch', pitch[0], pitch[1])
    await press(page, 'SAVE')
    await tap('Field', field[0], field[1])
    await press(page, 'SAVE')
    await see(page, 'Support')
  }
  await press(page, 'Scorecard')
  await press(page, 'Analytics')

  // Marks have no text to look for, so they are told apart by stroke colour. The count is taken at
  // once, without waiting for a chart to be drawn.
  const count = (stroke: string) => page.locator(`path[stroke="${stroke}"]`).count()
  // One run off one ball is 100.00 and four off one ball 400.00, as the single brought the other
  // batter to face.
  await see(page, 'Pitch Map', 'Shots Map', 'Wagon Wheel', '(400.00)', '( 100.00 )')
  assert.equal(await count('#F90505'), 2)
  // One mark for each ball: the light one is the single and the dark one the four, as the filter
  // for fours shows further down.
  assert.deepEqual([await count('#bce7fc'), await count('#272beb')], [1, 1])
  await showCard(page, 'Pitch Map', 'pitch-map')
  await showCard(page, 'Shots Map', 'shots-map')

  // The team that the filter shows now has to be passed in. Only from "Both" is a team chosen
  // first; later calls find Lions already set and go straight to the batter.
  const choosePlayer = async (now: string, player: string) => {
    await page.getByLabel('Filter Pitch Map', { exact: true }).click()
    if (now === 'Both') {
      await press(page, 'Both')
      await press(page, 'Lions')
    }
    await press(page, 'Batter')
    await press(page, player)
    await picture(page, 'analytics-filter-players')
    await press(page, 'Save')
  }
  await choosePlayer('Both', 'Ann Archer')
  // The map is drawn again after Save, so this waits for the number of marks to fall from two to
  // one.
  await page.waitForFunction(() => document.querySelectorAll('path[stroke="#F90505"]').length === 1)
  await choosePlayer('Lions', 'Cal Crane')
  await see(page, 'Graphs are empty. No data available at the moment.')
  await showCard(page, 'Pitch Map', 'no-marks')
  // Brings the marks back, so that the empty charts below come from the badges alone.
  await choosePlayer('Lions', 'All')

  const badge = (name: string) => page.getByRole('checkbox', { name, exact: true }).last()
  // Switching "All" off hides every ball. Adding "4" then brings back only the four, so the light
  // mark of the single stays away.
  await badge('All').click()
  await see(page, 'Graphs are empty. No data available at the moment.')
  await badge('4').click()
  assert.deepEqual([await count('#bce7fc'), await count('#272beb')], [0, 1])
  await showCard(page, 'Wagon Wheel', 'wagon-wheel')

  // Listens before the click, as a download that starts earlier would be missed.
  const download = page.waitForEvent('download')
  await page.getByLabel('Share Wagon Wheel', { exact: true }).click()
  const shared = await download
  assert.equal(shared.suggestedFilename(), 'Share Image.png')
  await shared.saveAs('dist/pictures/analytics-shared.png')
  // A blank picture of this size takes some 2 KB.
  assert.ok(readFileSync('dist/pictures/analytics-shared.png').length > 15_000)
})

/**
 * Some figures are left out on purpose: leg byes and no balls must show as 0. The 22 of the
 * partnership is more than the batters' 12 and 8, so it can't be their sum, while its 16 balls are
 * 10 and 6.
 */
const figures: ChartDataSets = {
  ...{ team1Name: 'Lions', team1TotalRuns: 120, team1TotalWickets: 6 },
  ...{ team2Name: 'Tigers', team2TotalRuns: 90, team2TotalWickets: 9 },
  overs: 3,
  team1RRChartData: [4, 6, 5],
  team2RRChartData: [8, 12, 9],
  extras: { team1: { byes: 1, wides: 2 }, team2: { byes: 3 } },
  partnershipResponse: {
    team1Name: 'Lions',
    team2Name: 'Tigers',
    team1Partnership: [
      {
        ...{ player1Name: 'Ann', player1Runs: 12, player1Balls: 10 },
        ...{ player2Name: 'Ben', player2Runs: 8, player2Balls: 6, total: 22 },
      },
    ],
  },
}

test('the figures of a match stand in its charts', async () => {
  await service.reply('/getChartDataSets', figures, 9)
  // Both lists are added up by place: 10 and 5 give 15.00% for ball 1, and ball 2 has just the 20
  // of the first list.
  await service.reply('/insights/match/batting', { a: [10, 20], b: [5] }, 9)
  const page = await openAnalytics(9001)

  await see(page, 'Lions (120/6)', 'Tigers (90/9)', 'Ball 1 (15.00%)', 'Ball 2 (20.00%)')
  await see(page, 'Byes (4)', 'Leg Byes (0)', 'Wides (2)', 'No Balls (0)')
  await see(page, '22 (16)', '12(10)', '8(6)')
  await showCard(page, 'Run Rate Chart', 'run-rate')
  await showCard(page, 'Patnership', 'partnership')

  await page.getByLabel('Filter Extras', { exact: true }).click()
  await press(page, 'Both')
  await press(page, 'Tigers')
  await picture(page, 'analytics-filter')
  await press(page, 'Save')
  // Of the 4 byes 3 were in the figures of Tigers, and the 2 wides were all in those of Lions.
  await see(page, 'Byes (3)', 'Wides (0)')
})

test('without an answer nobody says that there were no extras', async () => {
  // The browser asks again by itself after a cut line.
  await service.answer({ path: '/getChartDataSets', times: 999, drop: true })
  const page = await openAnalytics(9001)
  // Waits for the message first, since the other text would also be missing while the page still
  // loads.
  await see(page, 'Extras', 'No Data Found')
  await seeNot(page, 'No Extras Bowled')
  await picture(page, 'analytics-nothing')
})

test('the summary of a match is shared on the ground that one likes', async () => {
  const page = await visitMatch(service, 2001)
  await press(page, 'Summary')
  await see(page, 'Otters won by 3 wickets')
  await page.getByLabel('Colour 4').click()
  await picture(page, 'summary')
  await page.getByLabel('Share Summary', { exact: true }).click()
  // The first press only opens the choice of how to share. The download comes with the next one,
  // so listening from here is early enough.
  const download = page.waitForEvent('download')
  await press(page, 'Share Externally')
  assert.equal((await download).suggestedFilename(), 'Score Card Summary.png')
})
