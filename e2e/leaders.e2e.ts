/*
 * Drives the leaderboards of a league, a team and a series in a browser and compares what they
 * show with figures worked out by hand. Replies are registered with the shared service before the
 * page that needs them is opened, and the requests recorded there show which filters the app sent.
 * Going back from one leaderboard is often the start of the next step, so the tests also depend on
 * the earlier page keeping its state. Clearing the recorded requests separates what a step causes
 * from what came before it.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import { startForTests } from './service'
import {
  fromTheTop,
  goBack,
  isThere,
  openTab,
  pictureAtRest,
  press,
  pressButton,
  see,
  seeNot,
  seeTab,
  shown,
  visit,
  visitLeague,
} from './steps'

const service = startForTests()

const leader = (type: string, category: string, value: number) => ({
  type,
  category,
  value,
  playerName: `Leader of ${category}`,
  playerId: 101,
  teamName: 'Otters',
})

/** The leaders of the league, one for each thing. */
async function openLeaders(...leaders: ReturnType<typeof leader>[]) {
  // The leaders have to be registered before the visit, or the page could load with other ones.
  await service.reply('/getAllTopStats', leaders, 9)
  const page = await visitLeague(service)
  await openTab(page, 'Player Stats')
  return page
}

/**
 * The innings also serve as matches and the runs as the highest score, so a test gives just the
 * four numbers that averages and strike rates are worked out from.
 */
const batter = (
  playerID: number,
  firstName: string,
  [innings, notOuts, runsScored, ballsFaced]: [number, number, number, number],
) => ({
  playerID,
  firstName,
  lastName: '',
  teamName: 'Otters &amp; Friends',
  matches: innings,
  innings,
  notOuts,
  runsScored,
  ballsFaced,
  fours: 0,
  sixers: 0,
  fifties: 0,
  hundreds: 0,
  highestScore: runsScored,
})
/**
 * Averages are runs divided by innings less not outs: Ann 199 / 4 = 49.75, Ben 210 / 5 = 42.00,
 * Dan 0 / 1 = 0.00, while Cal was never out and has no divisor. Strike rates are runs per hundred
 * balls: Cal 160.00, Ann 124.375 shown as 124.38, Ben 100.00, Dan 0.
 */
const batters = [
  batter(101, 'Ann', [5, 1, 199, 160]),
  batter(102, 'Ben', [5, 0, 210, 210]),
  batter(103, 'Cal', [3, 3, 80, 50]),
  batter(104, 'Dan', [1, 0, 0, 2]),
]

test('batters are ranked by what they did best', async () => {
  await service.reply('/getBattingStats', batters, 9)
  const page = await openLeaders(leader('Batting', 'Most Runs', 210), leader('Batting', 'Most Fifties', 3))
  await press(page, 'Leader of Most Runs')
  const names = ['Ann', 'Ben', 'Cal', 'Dan']
  await see(page, '210 Runs • 5 inn', '199 Runs • 5 inn', '80 Runs • 3 inn', '49.75', '42.00', '0.00')
  await see(page, 'Most Runs')
  // Ann with 199 runs is expected above Ben with 210. This is the order in which the batters were
  // sent, and also that of their averages.
  assert.deepEqual(await fromTheTop(page, ...names), names)
  await pictureAtRest(page, 'leaders-batting')

  await openTab(page, 'Best Batting Average')
  await see(page, '49.75 Avg • 5 inn')
  await see(page, 'Best Batting Average')
  assert.deepEqual(await fromTheTop(page, ...names), names)
  await openTab(page, 'Best Batting Strike Rate')
  await see(page, '160.00', '124.38', '100.00')
  await see(page, 'Best Batting Strike Rate')
  // This order differs from the one sent, so it shows that the rows are sorted anew for the chosen
  // tab.
  assert.deepEqual(await fromTheTop(page, ...names), ['Cal', 'Ann', 'Ben', 'Dan'])
  await pictureAtRest(page, 'leaders-strike-rate')
  await press(page, 'Cal')
  // Waiting for this request makes sure that the player was really opened before the test goes
  // back.
  await service.sent('/getUserDetails')
  await goBack(page)
  await seeTab(page, 'Best Batting Strike Rate')

  await pressButton(page, 'Filter')
  await see(page, 'Series')
  await press(page, 'Team')
  await press(page, 'Otters')
  await press(page, 'Powerplay')
  await pictureAtRest(page, 'leaders-powerplay')
  // The second press does not undo the first: the request after Save is expected to carry
  // powerPlay as '1'.
  await press(page, 'Powerplay')
  await pictureAtRest(page, 'leaders-filter')
  // Opening the leaderboard has already asked for batting stats, so the old requests are dropped
  // to read the one that Save causes.
  await service.clearRequests()
  await press(page, 'Save')
  const { teamId, powerPlay, seriesId } = (await service.sent('/getBattingStats')).query
  assert.deepEqual([Boolean(teamId), powerPlay, seriesId], [true, '1', '72'])
  await see(page, '210 Runs • 5 inn')

  await service.clearRequests()
  await press(page, 'Dan')
  await service.sent('/getUserDetails')
  await goBack(page)
  // The filter does not outlast a visit to a player: the request made on return names neither team
  // nor powerplay.
  const { query } = await service.sent('/getBattingStats')
  assert.deepEqual([query.teamId, query.powerPlay], [undefined, undefined])
})

test('a leader opens the leaderboard at what he leads in', async () => {
  const page = await openLeaders(
    ...['Most Runs', 'Most Fifties', 'Best Batting Strike Rate'].map((category) => leader('Batting', category, 3)),
    leader('Bowling', 'Most Wickets', 9),
    leader('Feilding', 'Most Catches', 4),
  )
  // This is pressed once, before the loop, so the second leader is found only if the longer list
  // is still open after going back.
  await press(page, 'View more')
  // The tab can be worded differently from the category: Most Fifties has to lead to Most 50s.
  for (const [name, tab] of [
    ['Most Fifties', 'Most 50s'],
    ['Best Batting Strike Rate', 'Best Batting Strike Rate'],
  ] as const) {
    await press(page, `Leader of ${name}`)
    await seeTab(page, tab)
    await pictureAtRest(page, `leaders-opened-${tab.toLowerCase().replaceAll(' ', '-')}`)
    await goBack(page)
  }
  for (const [name, tabs] of [
    ['Most Wickets', ['Best Bowling Average', '4 Wickets Haul']],
    ['Most Catches', ['Best Wicket Keeper', 'Overall Fielding Stats', 'Most Indirect Run Outs']],
  ] as const) {
    await press(page, `Leader of ${name}`)
    // The leader's own category comes first, followed by other tabs of the same leaderboard.
    // Picture names are made from the tab, so 4 Wickets Haul gives leaders-4-wickets-haul.
    for (const tab of [name, ...tabs]) {
      await openTab(page, tab)
      await pictureAtRest(page, `leaders-${tab.toLowerCase().replaceAll(' ', '-')}`)
    }
    await goBack(page)
  }
})

test('bowlers and fielders are found in the series of all years, batters in those of the chosen one', async () => {
  const page = await openLeaders(
    leader('Batting', 'Most Runs', 210),
    leader('Bowling', 'Most Wickets', 9),
    leader('Feilding', 'Most Catches', 4),
  )
  await page.getByLabel('Select Year').last().click()
  await press(page, '2026')
  // The number is how often Evening Sixes may appear among the series once 2026 is chosen: not at
  // all for batters, once for bowlers and for fielders.
  for (const [name, offered] of [
    ['Most Runs', 0],
    ['Most Wickets', 1],
    ['Most Catches', 1],
  ] as const) {
    await press(page, `Leader of ${name}`)
    await seeTab(page, name)
    await pressButton(page, 'Filter')
    await press(page, 'Series')
    // Seeing Spring Cup first proves that the choices are on the screen, so a count of zero below
    // can't come from a list that has yet to appear.
    await see(page, 'Spring Cup')
    assert.equal(await isThere(page, 'Evening Sixes'), offered, name)
    await press(page, 'Spring Cup')
    await press(page, 'Cancel')
    await seeNot(page, 'Powerplay')
    await goBack(page)
  }
})

test('nobody to rank, and two hundred', async () => {
  await service.reply('/getBattingStats', [])
  const page = await openLeaders(leader('Batting', 'Most Runs', 210))
  await press(page, 'Leader of Most Runs')
  await see(page, 'Batting stats not available.')
  await pictureAtRest(page, 'leaders-none')

  // Runs fall by one from player to player, from 500 for Player 1 to 301 for Player 200, so the
  // last row is known beforehand.
  const many = Array.from({ length: 200 }, (_, index) =>
    batter(1000 + index, `Player ${index + 1}`, [2, 0, 500 - index, 400]),
  )
  await service.reply('/getBattingStats', many)
  // Saving the filter unchanged makes the app ask again, which brings in the new reply.
  await pressButton(page, 'Filter')
  await press(page, 'Save')
  await see(page, '500 Runs • 2 inn')
  // The wheel acts on what lies under the mouse, so the mouse is first put over the list.
  await page.mouse.move(180, 500)
  // The last player is not found at once, so the list is scrolled until he is. The limit of 100
  // turns ends the loop if he never comes.
  for (let turns = 0; turns < 100 && !(await isThere(page, 'Player 200')); turns++) await page.mouse.wheel(0, 600)
  await shown(page, 'Player 200').scrollIntoViewIfNeeded()
  await pictureAtRest(page, 'leaders-many')

  await page.context().setOffline(true)
  await pressButton(page, 'Filter')
  await press(page, 'Powerplay')
  await press(page, 'Powerplay')
  await press(page, 'Save')
  await see(page, 'No Internet Connection')
  await pictureAtRest(page, 'leaders-offline')
  await page.context().setOffline(false)
  // Nothing is pressed after the network returns: the leaderboard has to come back by itself.
  await see(page, 'Most Sixes')
})

test('the pages of a team and a series open their own leaderboards', async () => {
  await service.reply('/getAllTopStats', [leader('Batting', 'Most Runs', 210), leader('Rankings', 'Rankings', 1)], 9)
  // The series page has no team, so its requests must leave teamId out, while those of the team
  // page carry 21.
  for (const [address, teamId] of [
    ['/viewTeam.do?teamId=21&seriesId=72&clubId=38131', '21'],
    ['/viewSeries.do?seriesId=72&clubId=38131', undefined],
  ] as const) {
    const page = await visit(service, address)
    await openTab(page, 'Player Stats')
    await press(page, 'Leader of Most Runs')
    await see(page, 'Most Sixes')
    const { query } = await service.sent('/getBattingStats')
    assert.deepEqual([query.seriesId, query.teamId], ['72', teamId])
    await pressButton(page, 'Filter')
    await see(page, 'Team', 'Powerplay')
    // The page has already settled the series, so the filter offers no choice of it.
    assert.equal(await isThere(page, 'Series'), 0)
    await press(page, 'Cancel')
    await seeNot(page, 'Powerplay')
    await goBack(page)

    await press(page, '1 Rank')
    await see(page, 'Oth')
    assert.equal((await service.sent('/getPlayerRankings')).query.teamId, teamId)
    assert.equal(await page.getByLabel('Select Series').count(), 0)
    await pictureAtRest(page, `leaders-rankings-${teamId ? 'team' : 'series'}`)
  }
})

test('rankings keep the order of the service', async () => {
  // Names count down from Player 45 while totals climb from 1135 to 1443, so sorting by either,
  // best or lowest name first, would change the order on the screen.
  const rankings = Array.from({ length: 45 }, (_, index) => ({
    playerID: 1000 + index,
    firstName: `Player ${45 - index}`,
    lastName: 'Featherstonehaugh',
    battingPoints: 7 * index,
    bowlingPoints: 110,
    fieldingPoints: 25,
    otherPoints: 0,
    total: 1135 + 7 * index,
  }))
  await service.reply('/getPlayerRankings', rankings, 9)
  const page = await openLeaders(leader('Rankings', 'Rankings', 1))
  await press(page, '1 Rank')
  await see(page, 'Midweek League', 'Player 45 Featherstonehaugh')
  await pictureAtRest(page, 'leaders-rankings')

  await page.getByLabel('Select Series').last().click()
  await press(page, 'Spring Cup')
  await see(page, 'Player 45 Featherstonehaugh')
  assert.equal((await service.sent('/getPlayerRankings')).query.seriesId, '70')
  // Choosing the series that is already chosen must not ask again. Without clearing, the request
  // of the first choice would be counted here.
  await service.clearRequests()
  await page.getByLabel('Select Series').last().click()
  await press(page, 'Spring Cup')
  // Winter Nets is another choice in the list, so its absence tells that the list has closed
  // before the requests are counted.
  await seeNot(page, 'Winter Nets')
  assert.equal((await service.requests('/getPlayerRankings')).length, 0)

  await press(page, 'Player 44 Featherstonehaugh')
  // Player 44 stands at index 1, hence the id 1001.
  assert.equal((await service.sent('/getUserDetails')).query.playerId, '1001')
})
