/*
 * Walks through the tabs of a league page in a browser: points table, leaders, teams, series,
 * albums and documents. The tests share one service, whose replies they set and whose recorded
 * requests they read to see what a press has sent. Deletions are tried both refused and granted,
 * and loading is tried with a failing service and without a network. Choices of year and series
 * pass from one tab to another, so the order in which tabs are opened matters.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import { picture } from './browser'
import { startForTests } from './service'
import {
  goBack,
  isThere,
  openTab,
  pictureAtRest,
  press,
  see,
  seeNot,
  seeTab,
  settle,
  shown,
  visitLeague,
} from './steps'

const service = startForTests()

/**
 * Everything follows from three matches without ties: two wins give one loss and four points.
 */
const standing = (teamID: number, teamName: string, won: number, netRunRate: number) => ({
  team: { teamID, teamName, matches: 3, won, lost: 3 - won, tie: 0, noResult: 0, points: 2 * won, netRunRate },
})

test('the points table opens the page of a team, and stays whole', async () => {
  // The three groups are three cases: one with teams, one with an empty list, and one without a
  // list. The empty one is shown with a message, the last is left out.
  const groups = [
    {
      groupName: 'League Points Table',
      teams: [standing(11, 'Red Hawks', 2, 0.25), standing(12, 'Blue Jays &amp; Friends of Merrowfield', 1, -1.5)],
    },
    { groupName: 'Group B', teams: [] },
    { groupName: 'Group C' },
  ]
  await service.reply('/getPointsTable', groups, 9)
  const page = await visitLeague(service)
  await openTab(page, 'Points Table')
  // Net run rates are shown with three decimals, so 0.25 becomes 0.250, and the &amp; in a team's
  // name is read as a plain &.
  await see(page, 'Midweek League', '0.250', '-1.500', 'Blue Jays & Friends of Merrowfield', 'Group B')
  await see(page, 'League standings will show up once matches are scored.')
  assert.equal(await isThere(page, 'League Points Table'), 0)
  assert.equal(await isThere(page, 'Group C'), 0)
  await pictureAtRest(page, 'league-points')

  await press(page, 'Red Hawks')
  const { teamId, seriesId } = (await service.sent('/getTeam')).query
  assert.deepEqual([teamId, seriesId], ['11', '72'])
  // The team page must finish its own requests before they are cleared, or a late one could be
  // taken for a request of the points table.
  await settle(page)
  await service.clearRequests()
  await goBack(page)
  // The table is loaded again on return, and the team just visited must not narrow it.
  assert.equal((await service.sent('/getPointsTable')).query.teamId, undefined)
})

const leader = (type: string, category: string, value: number, playerName: string) => ({
  type,
  category,
  value,
  playerName,
  playerId: 101,
  teamName: 'Otters &amp; Harriers',
})

test('leaders are shown by what they lead in', async () => {
  const rankings = ['Ann Archer', 'Ben Brook', 'Cal Crane', 'Dan Drake', 'Ida Irwin']
  // There are two batting leaders, one bowling leader and five ranked players, so that two of the
  // three groups have more to show than they do at first.
  const leaders = [
    leader('Batting', 'Most Runs', 120, 'Maximiliana Featherstonehaugh-Cholmondeley'),
    leader('Batting', 'Most Fours', 14, 'Ben Brook'),
    leader('Bowling', 'Most Wickets', 9, 'Eli East'),
    ...rankings.map((name, index) => leader('Rankings', 'Rankings', index + 1, name)),
  ]
  await service.reply('/getAllTopStats', leaders, 9)
  const page = await visitLeague(service)
  await openTab(page, 'Player Stats')
  await see(page, '120 Runs', '9 Wickets', '3 Rank')
  // The rankings stop at the third place until more is asked for. The single bowling leader needs
  // no View more, which leaves two of them.
  assert.deepEqual([await isThere(page, '4 Rank'), await isThere(page, 'View more')], [0, 2])
  await pictureAtRest(page, 'league-leaders')

  await shown(page, 'View more').first().click()
  await see(page, '120', '14', 'Most Fours')
  // The batting list is open by now, so this press opens the rankings and brings up the fifth
  // place.
  await press(page, 'View more')
  await see(page, '5 Rank')
  await shown(page, '5 Rank').scrollIntoViewIfNeeded()
  await pictureAtRest(page, 'league-leaders-all')
})

test('a team is deleted only if the service does it', async () => {
  const page = await visitLeague(service)
  await openTab(page, 'Teams')
  await see(page, 'Otters', 'Captain: Sam Field', 'Vice Captain: N/A', 'Create Team')
  await page.getByLabel('Select Year').click()
  await press(page, '2025')
  await see(page, 'Merrow Shield', 'Harriers')
  await page.getByLabel('Select Year').click()
  await press(page, 'All Years')
  await page.getByLabel('Select Series').click()
  await press(page, 'Spring Cup')

  // The second value is the service's reason for refusing. Where it is undefined, the team is
  // expected to go.
  for (const [name, refusal] of [
    ['Red Hawks', "Red Hawks have matches and can't be deleted."],
    ['Cranes', undefined],
  ] as const) {
    await press(page, name)
    await see(page, 'Team Details', 'Edit Team')
    await pictureAtRest(page, 'league-team-sheet')
    await press(page, 'Delete Team')
    await see(page, 'Are you sure you want to Delete Team?')
    await pictureAtRest(page, 'league-team-delete')
    await service.clearRequests()
    // The double click checks that an impatient user sends one deletion, which is counted at the
    // end of the turn.
    await shown(page, 'OK').dblclick()
    if (refusal) {
      await see(page, refusal)
      await picture(page, 'league-team-refused')
      await press(page, 'Ok')
      await see(page, name)
    } else {
      // Blue Jays shows that the list is there, so the missing name below means a deleted team and
      // not an empty screen. The list is asked for again with the chosen series, 70.
      await see(page, 'Blue Jays')
      assert.equal((await service.sent('/getTeamsList')).query.seriesId, '70')
      assert.equal(await isThere(page, name), 0)
    }
    assert.equal((await service.requests('/deleteTeam')).length, 1)
  }
})

test('series are deleted, and a series without teams asks for some', async () => {
  const page = await visitLeague(service)
  await openTab(page, 'Teams')
  await page.getByLabel('Select Year').click()
  await press(page, '2025')
  // The year was chosen in the Teams tab and has to hold here too, which is why Midweek League is
  // gone.
  await openTab(page, 'Series')
  await see(page, 'Merrow Shield', 'Evening Sixes')
  assert.equal(await isThere(page, 'Midweek League'), 0)
  await picture(page, 'league-series-year')
  await page.getByLabel('Select Year').click()
  await press(page, 'All Years')
  await see(page, 'Midweek League')

  await openTab(page, 'Teams')
  await page.getByLabel('Select Series').click()
  await press(page, 'Winter Nets')
  await see(page, 'No teams yet, Add some teams to get the league started!', 'Create Team')
  await picture(page, 'league-teams-empty')

  await openTab(page, 'Series')
  await press(page, 'Premier League')
  await see(page, 'View Adavanced Series', 'Update Adavanced Series', 'Add Division')
  await pictureAtRest(page, 'league-series-sheet')
  // A click beside the sheet closes it without choosing anything.
  await page.mouse.click(180, 200)
  await seeNot(page, 'Add Division')
  // The division is refused because it has teams, while the series goes. Both show their outcome
  // in a message that passes by itself.
  for (const [name, kind, outcome] of [
    ['Division A (Premier League)', 'Division', "Division A has teams and can't be deleted."],
    ['Winter Nets', 'Series', 'Series deleted successfully'],
  ] as const) {
    await press(page, name)
    await settle(page)
    await press(page, `Delete ${kind}`)
    await see(page, `Are you sure you want to delete this ${kind}`)
    await settle(page)
    await press(page, 'Delete')
    await see(page, outcome)
    await picture(page, `league-series-delete-${kind.toLowerCase()}`)
    await see(page, 'Midweek League')
    // The message has to be gone before the next turn, so that it can't be mistaken for a new one.
    await seeNot(page, outcome)
  }
  assert.equal(await isThere(page, 'Winter Nets'), 0)
  await openTab(page, 'Matches')
  // Winter Nets was the chosen series when it was deleted, so the choice has to fall back to All
  // Series and show matches again.
  await see(page, 'All Series', 'Lions')
  await openTab(page, 'Series')

  await press(page, 'Spring Cup')
  await settle(page)
  await press(page, 'Delete Series')
  await settle(page)
  // The network is cut only after the question is open, so it is the deletion itself that fails.
  // Spring Cup must then stay in the list.
  await page.context().setOffline(true)
  await press(page, 'Delete')
  await see(page, 'No Internet', 'Spring Cup')
  await pictureAtRest(page, 'league-series-offline')
})

test('a guest sees what series and teams are, and changes nothing', async () => {
  const page = await visitLeague(service, { isGuest: true })
  await openTab(page, 'Series')
  await press(page, 'Midweek League')
  await see(page, 'View Series')
  // Both counts are taken after View Series has appeared, when the sheet is open.
  assert.deepEqual([await isThere(page, 'Edit Series'), await isThere(page, 'Create Series')], [0, 0])
})

test('albums and documents', async () => {
  await service.reply(
    '/getDocuments',
    [{ name: 'Rules', description: '', url: '/d/rules.pdf', size: 1536, date: '2025/03/07' }],
    9,
  )
  const page = await visitLeague(service)
  await openTab(page, 'Albums')
  await see(page, 'Opening day', 'Club dinner', 'CD')
  await pictureAtRest(page, 'league-albums')
  await openTab(page, 'Documents')
  await see(page, 'Rules', 'Date: Mar 07, 2025', '1.50 MB')
  await picture(page, 'league-documents')
})

test('a league whose series could not be loaded keeps the tab that is chosen', async () => {
  // The failure is set to last for many requests, so that asking again doesn't get past it before
  // the reset.
  await service.answer({ path: '/getSeriesList', status: 500, times: 999 })
  const page = await visitLeague(service)
  await press(page, 'Ok')
  await service.reset()
  await openTab(page, 'Points Table')
  await see(page, 'Kestrels')
  // The tab is checked after its content has loaded, as the page must not jump to another tab once
  // the service answers again.
  await seeTab(page, 'Points Table')
})

test('without a network no tab claims that there is nothing', async () => {
  const page = await visitLeague(service)
  // The page is loaded before the network goes, so it is the tabs that have to cope with its
  // absence.
  await page.context().setOffline(true)
  for (const tab of ['Teams', 'Points Table', 'Albums']) {
    await openTab(page, tab)
    await see(page, 'No Internet Connection')
  }
  await picture(page, 'league-tabs-offline')
  await page.context().setOffline(false)
  // Teams failed to load before, so opening it once more has to fetch it.
  await openTab(page, 'Teams')
  await see(page, 'Otters')
})
