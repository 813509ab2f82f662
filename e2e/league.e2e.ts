/*
 * Runs the page of a league in a browser as a member, an administrator, a player and a guest. It
 * covers following, sharing, the schedule, the home tab and the results. The tests set replies or
 * refusals on one shared service, act on the page, and then read the recorded requests to see what
 * was sent and how often. Where a reply needs real details of the league, it is fetched from that
 * same service and altered. Many steps wait for the screen to settle or for a text to vanish,
 * because the next press would otherwise meet a sheet or message that is still there.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { isDeepStrictEqual } from 'node:util'

import { picture } from './browser'
import { startForTests } from './service'
import {
  copiedBy,
  eventually,
  goBack,
  isThere,
  openTab,
  pictureAtRest,
  press,
  pressButton,
  see,
  seeNot,
  seeTab,
  settle,
  shown,
  visitLeague,
} from './steps'

const service = startForTests()

/** What an administrator of the league sees, as the service tells it, with some of it changed. */
async function leagueDetails(changes: object) {
  const reply = await fetch(`${service.address}/core/league/getLeagueDetails?clubId=38131`)
  const { data } = (await reply.json()) as { data: object }
  // The changes come last, so they win over both the service's values and the two permissions.
  // Callers await the result before they register it as a reply, so the fetch above has already
  // been answered by then.
  return { ...data, canApprovePlayers: 1, canApproveProfileClaims: 1, ...changes }
}

test('a league is followed and run from its page', async () => {
  // This reply keeps saying 41 and not following, so the 42 seen after the second press can't have
  // come from it.
  await service.replyAlways('/getLeagueSocialData', { pageId: 5, following: 0, followersCount: 41 })
  await service.reply('/getLeagueDetails', await leagueDetails({ approvePlayersCount: 2, profileClaimsCount: 0 }))
  const page = await visitLeague(service)
  await see(page, 'Merrowfield', '41', 'Followers', 'Follow', 'Live Scoring', 'Control Panel', '2')
  const tabs = ['Home', 'Matches', 'Points Table', 'Player Stats', 'Teams', 'Series', 'Albums', 'Documents']
  assert.deepEqual(await page.getByRole('tab').allInnerTexts(), [...tabs, 'Results', 'Schedule'])
  await seeTab(page, 'Matches')
  await picture(page, 'league-results')

  // The refusal holds for one request. It must leave the button and the count as they were, and
  // the second press then succeeds.
  await service.refuse('/followUnfollow', 'Ask the league first.')
  await press(page, 'Follow')
  await see(page, 'Ask the league first.', 'Follow', '41')
  await press(page, 'Follow')
  await see(page, 'Following', '42')
  const { pageIdToFollow, action } = (await service.sent('/followUnfollow')).query
  assert.deepEqual({ pageIdToFollow, action }, { pageIdToFollow: '5', action: 'FOLLOWED' })

  await press(page, 'Control Panel')
  await see(page, 'Create Standard Series', 'Create Advanced Series', 'Create Team', 'Create Schedule')
  await see(page, 'Approve Players (2)', 'Player Profile Claims (0)')
  await pictureAtRest(page, 'league-control-panel')
})

test('a league is shared in the app and outside it', async () => {
  const page = await visitLeague(service)
  // The exact match is needed because a label is otherwise also found by a part of it, such as a
  // longer label containing Share.
  const share = page.getByLabel('Share', { exact: true })
  // The second turn shows that the choice can be opened again after it was used.
  for (const turn of ['first', 'second']) {
    await share.click()
    await see(page, 'Select share option', 'Share using Chat', 'Share Externally')
    await settle(page)
    const text = await copiedBy(page, () => press(page, 'Share Externally'))
    await seeNot(page, 'Select share option')
    assert.equal(
      text,
      `Hey, check this out on the Merrowfield app. It's interesting.\n\nRead more at: ${service.address}/home.do?&clubId=38131`,
      turn,
    )
  }
})

test('a guest follows a league without running it', async () => {
  // The service would allow creating a schedule here, so it is being a guest that hides the
  // button.
  await service.replyAlways('/getSchedule', { canCreate: 1, fixtureList: [] })
  const page = await visitLeague(service, { isGuest: true })
  assert.equal(await isThere(page, 'Live Scoring'), 0)
  assert.equal(await isThere(page, 'Control Panel'), 0)
  await openTab(page, 'Schedule')
  await see(page, 'No matches scheduled yet. Stay tuned for updates!')
  assert.equal(await isThere(page, 'Create Schedule'), 0)
  await pressButton(page, 'Share')
  await see(page, 'Share Externally')
  assert.equal(await isThere(page, 'Share using Chat'), 0)
  await pictureAtRest(page, 'league-guest')
})

/**
 * The day is read once, so that the date of the fixture and the clock set in a later test agree.
 */
const today = new Date()
const fixture = {
  clubId: 38131,
  fixtureId: 601,
  seriesId: 72,
  seriesName: 'Midweek League',
  date: today.toLocaleDateString('en-US', { day: '2-digit', month: '2-digit', year: 'numeric' }),
  time: '06:30:00.000 PM',
  location: 'Merrow Park',
  teamOneName: 'Otters',
  teamTwoName: 'Kestrels',
  matchType: 'l',
}
/**
 * The three counts differ, so each can be told apart on the screen: 4 available, 1 not available,
 * 2 not sure.
 */
const own = {
  ...fixture,
  isPlaying: 1,
  playerRole: 'CAPTAIN',
  countOfPlayerStatus: { countOfAvailablePlayers: 4, countOfNotAvailablePlayers: 1, countOfNotSurePlayers: 2 },
}

test('a player says in the schedule whether he can play', async () => {
  await service.reply('/getSchedule', { canCreate: 0, fixtureList: [own] }, 9)
  const page = await visitLeague(service)
  // For the next minute it is two hours and a half until the match.
  await page.clock.setSystemTime(new Date(today.getFullYear(), today.getMonth(), today.getDate(), 15, 59, 1))
  // The match is at 18:30 and the clock says 15:59:01, which leaves 2:30:59, shown without the
  // seconds. The clock is set before the tab opens, so the time left is worked out from it.
  await openTab(page, 'Schedule')
  await see(page, 'Captain', '4', '1', '2', '2 h 30 min')
  await picture(page, 'league-availability')

  await press(page, 'Otters')
  await see(page, 'View Team Members Availability')
  await settle(page)
  await press(page, 'Give your availability')
  await see(page, 'Select Availability')
  // No answer may be chosen beforehand, as the player has not given one.
  assert.equal(await page.getByRole('radio', { checked: true }).count(), 0)
  await settle(page)
  await press(page, 'Not Sure')
  await picture(page, 'league-availability-dialog')
  await service.refuse('/createUpdatePlayerAvailableStatus', 'Too late')
  await press(page, 'Save')
  await see(page, 'Too late')
  await press(page, 'Ok')
  await seeNot(page, 'Too late')
  // After the refusal the dialog is still open with Not Sure chosen, so Save is pressed again
  // without choosing anew. That choice is sent as NS.
  await service.reply('/createUpdatePlayerAvailableStatus', null)
  await press(page, 'Save')
  await seeNot(page, 'Select Availability')
  const { query } = await service.sent('/createUpdatePlayerAvailableStatus')
  assert.deepEqual([query.fixtureId, query.playerAvailabilityStatus, query.playerId], ['601', 'NS', '700'])
})

test('an empty schedule offers to add matches to those who may', async () => {
  // Replies are used up in the order they were registered: the first request may not create, those
  // after it may.
  await service.reply('/getSchedule', { canCreate: 0, fixtureList: [] })
  await service.reply('/getSchedule', { canCreate: 1, fixtureList: [] }, 9)
  const page = await visitLeague(service)
  await openTab(page, 'Schedule')
  await see(page, 'No matches scheduled yet. Stay tuned for updates!')
  await settle(page)
  // A second request would already have taken the other reply, so exactly one must have been made
  // by now.
  assert.equal((await service.requests('/getSchedule')).length, 1)
  assert.equal(await isThere(page, 'Create Schedule'), 0)
  // Leaving the tab and returning makes the app ask again, and this time adding matches is
  // allowed.
  await openTab(page, 'Results')
  await openTab(page, 'Schedule')
  await see(page, 'No matches scheduled yet, add some matches to shape your league!', 'Create Schedule')
  await picture(page, 'league-schedule-empty')
})

test('a schedule is deleted once, and only if the service does it', async () => {
  await service.reply('/getSchedule', { canCreate: 1, fixtureList: [{ ...fixture, canUpdate: 1, canDelete: 1 }] }, 9)
  const page = await visitLeague(service)
  await openTab(page, 'Schedule')
  await see(page, 'Otters', 'Create Schedule')
  await picture(page, 'league-schedule')
  // The replies are wrapped in functions so that each is registered in its own turn, not both
  // before the first deletion.
  for (const [outcome, prepare] of [
    ['Match has begun', () => service.refuse('/deleteFixture', 'Match has begun')],
    ['Fixture Deleted Successfully', () => service.reply('/deleteFixture', null)],
  ] as const) {
    await prepare()
    await press(page, 'Otters')
    await see(page, 'Schedule Details', 'Edit Schedule')
    await settle(page)
    await press(page, 'Delete Schedule')
    await see(page, 'Are You Sure Want to Delete Schedule?')
    await settle(page)
    // Cleared just before the deletion, so the counts below belong to this turn alone.
    await service.clearRequests()
    // The double click must still send a single deletion.
    await shown(page, 'Delete').last().dblclick()
    await see(page, outcome)
    // The first word of the outcome names the picture: league-delete-match, then
    // league-delete-fixture.
    await picture(page, `league-delete-${outcome.split(' ')[0]!.toLowerCase()}`)
    assert.equal((await service.requests('/deleteFixture')).length, 1)
    // The schedule is loaded again after a refusal as well as after a deletion.
    await service.sent('/getSchedule')
    await seeNot(page, outcome)
  }
})

test('the home tab tells of the current series and shows what others wrote as text', async () => {
  // Both the script and the failing image would set hasRun on the window if the text were put into
  // the page as it is. The check below looks for that name.
  const aboutClub =
    '<p>Cricket <b>since 1987</b></p><script>window.hasRun = true</script><img src="x" onerror="hasRun = true">'
  await service.reply('/getLeagueDetails', await leagueDetails({ currentSeries: 'Spring Cup', aboutClub }), 3)
  await service.reply('/getNumbers', { matches: 12, sixers: 7 }, 3)
  await service.reply('/getLeagueSocialData', { pageId: 5, following: 1, followersCount: 41 })
  const page = await visitLeague(service)
  await openTab(page, 'Home')
  await see(page, 'Spring Cup', 'since 1987', '12', '7', 'Merrow Bakery', 'News', 'Blogs')
  // The reply holds just two numbers, and those left out are shown as 0.
  assert.equal(await isThere(page, '0'), 21)
  assert.equal(await page.evaluate(() => 'hasRun' in window), false)
  // The league names its current series only by Spring Cup, and the numbers have to be asked for
  // by its id, 70.
  assert.equal((await service.requests('/getNumbers')).at(-1)!.query.seriesId, '70')
  await picture(page, 'league-home')
  await shown(page, 'Blogs').scrollIntoViewIfNeeded()
  await pictureAtRest(page, 'league-home-news')
})

test('without a network a tab does not claim that there is nothing', async () => {
  const page = await visitLeague(service)
  await page.context().setOffline(true)
  for (const name of ['Schedule', 'Teams']) {
    await openTab(page, name)
    await see(page, 'No Internet Connection')
    await picture(page, `league-offline-${name.toLowerCase()}`)
  }
  await page.context().setOffline(false)
  // The app hears of the network a moment later.
  await eventually(async () => {
    await openTab(page, 'Home')
    await openTab(page, 'Teams')
    await settle(page)
    // A count of zero is turned into undefined, which makes eventually try again. Every try goes
    // through Home first, so that Teams is opened anew.
    return (await isThere(page, 'Otters')) || undefined
  })
  await openTab(page, 'Matches')
  await see(page, 'Red Hawks')
})

test('results are limited by the choices above them', async () => {
  const page = await visitLeague(service)
  // Waits until the latest request for matches carries exactly these choices. The strict
  // comparison tells a missing key from an undefined one, so a caller has to write teamId:
  // undefined where no team is expected. The year is expected to be left out unless given.
  const asks = (expected: object) =>
    eventually(async () => {
      const { seriesId, teamId, year } = (await service.requests('/getMatches')).at(-1)!.query
      return isDeepStrictEqual({ seriesId, teamId, year }, { year: undefined, ...expected }) || undefined
    })
  await see(page, 'All Years', 'All Series')
  await page.getByLabel('Select Year').click()
  await press(page, '2025')
  await see(page, 'Merrow Shield')
  // Choosing a year picks a series of that year, and the request names the series and not the
  // year.
  await asks({ seriesId: '64', teamId: undefined })
  await page.getByLabel('Select Team').click()
  await pictureAtRest(page, 'league-teams-choice')
  await press(page, 'Otters')
  await asks({ seriesId: '64', teamId: '35' })
  await pictureAtRest(page, 'league-results-test')

  await page.getByLabel('Select Series').click()
  await press(page, 'Evening Sixes')
  // Otters was chosen for the former series, so changing the series has to drop the team.
  await asks({ seriesId: '60', teamId: undefined })
  await see(page, 'Evening Sixes', 'Completed')
  await page.mouse.move(180, 700)
  // The pauses give further results time to load while the list is being scrolled to its end.
  for (let turn = 0; turn < 60; turn++) {
    await page.mouse.wheel(0, 900)
    await page.waitForTimeout(40)
  }
  await picture(page, 'league-results-end')
  // A first page is asked for without an offset, so filtering leaves the later pages: one from 50
  // and one from 100, with none asked for twice or beyond the end.
  const offsets = (await service.requests('/getMatches')).map(({ query }) => query.offSet).filter(Boolean)
  assert.deepEqual(offsets, ['50', '100'])

  await page.mouse.click(180, 400)
  await see(page, 'Scorecard')
  await settle(page)
  // The requests made while scrolling are dropped, so that the three expected below can only come
  // from going back.
  await service.clearRequests()
  await goBack(page)
  // The list is as long as it was, and all of it comes anew.
  await eventually(async () => (await service.requests('/getMatches'))[2])
  await pictureAtRest(page, 'league-results-back')
  // All three pages are asked for again, in order, so the place in the list can be kept.
  assert.deepEqual(
    (await service.requests('/getMatches')).map(({ query }) => query.offSet),
    [undefined, '50', '100'],
  )
})

test('an administrator deletes a scorecard', async () => {
  const page = await visitLeague(service)
  // This refuses the first deletion, and the second turn of the loop finds the service willing.
  await service.refuse('/deleteScoreCard', 'It counts already')
  for (const outcome of ['refused', 'done']) {
    // Hidden elements are passed over, and the first visible button belongs to the topmost match.
    await page.getByLabel('More', { exact: true }).filter({ visible: true }).first().click()
    await see(page, 'Admin Actions')
    await settle(page)
    await press(page, 'Delete Scorecard')
    await see(page, 'Delete Match', 'Are you sure to delete the match?')
    await pictureAtRest(page, 'league-delete-scorecard')
    await service.clearRequests()
    await press(page, 'Yes')
    await seeNot(page, 'Delete Match')
    // A refusal shows its reason, while a deletion is followed by a new request for the matches.
    if (outcome === 'refused') await see(page, 'It counts already')
    else await service.sent('/getMatches')
    assert.equal((await service.requests('/deleteScoreCard')).length, 1)
  }
})
