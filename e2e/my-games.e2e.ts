import assert from 'node:assert/strict'
import { describe, test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { startForTests } from './service'
import {
  eventually,
  fromTheTop,
  goBack,
  openTab,
  press,
  pressButton,
  see,
  seeNot,
  seeTab,
  visit,
  visitMyGames,
} from './steps'

const service = startForTests()

/** Opens the app for Sam, player 700, at a moment of the tests' choice. */
const visitThen = () => visitMyGames(service, { time: new Date('2026-05-12T15:59:10') })

test('leagues that were opened come first', async () => {
  await service.replyAlways('/getClubList', [
    { clubId: 38131, clubName: 'Merrowfield League', location: 'Merrowfield', role: 'Playing', sport: 'Cricket' },
    { clubId: 12, clubName: 'Hills &amp; Dales', location: 'Riverside', role: 'Following', sport: 'Cricket' },
    { clubId: 5, clubName: 'Harbour Volley', location: 'Port Alder', role: 'Playing', sport: 'Volleyball' },
  ])
  const page = await visitThen()
  const [merrowfield, hills, harbour] = ['Merrowfield League', 'Hills & Dales', 'Harbour Volley'] as const
  await see(page, 'Leagues', 'Schedule', 'Matches', 'Teams', merrowfield, hills, harbour)
  assert.deepEqual(await fromTheTop(page, harbour, hills, merrowfield), [merrowfield, hills, harbour])
  await picture(page, 'my-leagues')

  await press(page, harbour)
  await see(page, 'Old App', 'Please click here to continue.')
  await picture(page, 'my-leagues-other-sport')
  await pressButton(page, 'Close')
  await seeNot(page, 'Old App')
  assert.deepEqual(await fromTheTop(page, harbour, hills, merrowfield), [merrowfield, hills, harbour])

  await press(page, hills)
  await eventually(async () => (await service.sent('/getLeagueDetails')).query.clubId === '12' || undefined)
  await page.clock.runFor(1000)
  await goBack(page)
  assert.deepEqual(await fromTheTop(page, merrowfield, harbour, hills), [hills, harbour, merrowfield])
  await see(page, 'Following')
  assert.equal(await page.getByText('Recent', { exact: true }).count(), 0)
  await picture(page, 'my-leagues-recent')
  await page.clock.runFor(1000)
  await press(page, hills)
  await page.clock.runFor(1000)
  const recent = await page.evaluate(
    () => Object.entries(localStorage).find(([key]) => key.endsWith('recentLeagues'))?.[1],
  )
  assert.deepEqual(
    (JSON.parse(recent!) as { clubId: number }[]).map(({ clubId }) => clubId),
    [12, 5],
  )
})

const fixture = {
  clubId: 38131,
  fixtureId: 502,
  seriesId: 72,
  seriesName: 'Midweek League',
  location: 'Merrow Park',
  teamOne: 21,
  teamTwo: 22,
  teamOneName: 'Otters',
  teamTwoName: 'Harriers',
  time: '06:30:00.000 PM',
  date: '05/12/2026',
  matchDate: '05/12/2026',
  playerRole: 'all rounder',
  countOfPlayerStatus: {
    countOfAvailablePlayers: 5,
    countOfNotAvailablePlayers: 2,
    countOfNotSurePlayers: 1,
    isTeamFinalized: false,
  },
}

const limitTo = async (page: Page, day: string) => {
  await pressButton(page, 'Filters')
  await press(page, 'Filter by date')
  await page.locator('input[type=date]').fill(day)
  await press(page, 'Save')
  await seeNot(page, 'Cancel')
  await press(page, 'Save')
  await seeNot(page, 'Clear Filters')
}

describe('the schedule', () => {
  test('tells how a fixture stands, and can be limited to a day', async () => {
    await service.reply('/my-schedules', [fixture])
    const page = await visitThen()
    await openTab(page, 'Schedule')
    await see(page, 'Midweek League', 'All Rounder', 'Otters', 'Harriers', '06:30 PM', 'May 12, 2026', '5', '2', '1')
    await page.getByText('Starts in 2 h 30 min').waitFor()
    await picture(page, 'my-schedule')

    await press(page, 'All Leagues')
    await press(page, 'Merrowfield League')
    const { clubId, limit } = (await service.sent('/getSeriesList')).query
    assert.deepEqual([clubId, limit], ['38131', '100'])
    await see(page, 'Midweek League')

    const nothing = 'No matches are scheduled right now. Stay tuned for updates.'
    await limitTo(page, '2026-12-05')
    await see(page, nothing)
    await picture(page, 'my-schedule-filtered')
    await limitTo(page, '2026-05-12')
    await see(page, 'Midweek League')

    const finalized = { ...fixture, countOfPlayerStatus: { ...fixture.countOfPlayerStatus, isTeamFinalized: true } }
    await service.reply('/my-schedules', [finalized, { ...fixture, fixtureId: 503, time: '03:59:59.000 PM' }])
    await openTab(page, 'Leagues')
    await openTab(page, 'Schedule')
    await see(page, 'Finalized', '03:59 PM')
    assert.equal(await page.getByText('Starts in').count(), 0)
  })

  test('takes the user’s own answer once there is one', async () => {
    await service.replyAlways('/my-schedules', [fixture, { ...fixture, fixtureId: 504, teamTwoName: 'Kestrels' }])
    const page = await visitThen()
    await openTab(page, 'Schedule')
    const answerFor = async (team: string) => {
      await press(page, team)
      await see(page, 'View Team Members Availability')
      await page.clock.runFor(500)
      await press(page, 'Give your availability')
      await page.clock.runFor(500)
      await see(page, 'Select Availability')
    }
    const answers = '/createUpdatePlayerAvailableStatus'
    await answerFor('Harriers')
    await press(page, 'Save')
    await seeNot(page, 'Select Availability')
    assert.deepEqual(await service.requests(answers), [])

    await answerFor('Harriers')
    await press(page, 'Not Sure')
    await service.refuse(answers, 'The list is closed.')
    await press(page, 'Save')
    await see(page, 'The list is closed.')
    await picture(page, 'my-availability-refused')
    await press(page, 'Ok')
    await seeNot(page, 'The list is closed.')
    await page.getByRole('radio', { name: 'Not Sure', checked: true }).waitFor()

    await service.clearRequests()
    await press(page, 'Save')
    await seeNot(page, 'Select Availability')
    const { playerAvailabilityStatus, playerId, fixtureId } = (await service.sent(answers)).query
    assert.deepEqual([playerAvailabilityStatus, playerId, fixtureId], ['NS', '700', '502'])
    await service.sent('/my-schedules')

    await answerFor('Kestrels')
    assert.equal(await page.getByRole('radio', { checked: true }).count(), 0)
    await picture(page, 'my-availability')
  })
})

describe('the playing eleven', () => {
  const player = (playerId: number, name: string, statusCode: string) => {
    const [fName, lName] = name.split(' ')
    return { playerId, fName, lName, statusCode, playingXI: false }
  }
  const status = {
    fixturePlayerStatus: [
      player(301, 'Arun Mehta', 'A'),
      player(302, 'Bill Carter', 'A'),
      player(303, 'Chloe Dunn', 'NA'),
      player(304, 'Dev Patel', ''),
      player(305, 'Emma Frost', 'NS'),
    ],
    isCaptian: true,
    maximumPlayers: 3,
  }
  async function openTeam(matchId?: number) {
    await service.replyAlways('/my-schedules', [{ ...fixture, matchId }])
    await service.replyAlways('/getAvailabilityStatus', status)
    await service.replyAlways('/createUpdatePlayerAvailableStatus', undefined)
    const page = await visitThen()
    await openTab(page, 'Schedule')
    await press(page, 'Harriers')
    await see(page, 'View Team Members Availability')
    await page.clock.runFor(500)
    await press(page, 'View Team Members Availability')
    await page.clock.runFor(1000)
    await see(page, 'Available Players')
    return page
  }
  const card = (page: Page, name: string) => page.getByRole('button').filter({ hasText: name }).last()
  async function answer(page: Page, name: string, text?: string, { isHeld = false } = {}) {
    await card(page, name).hover()
    await page.mouse.down()
    if (isHeld) await page.clock.runFor(600)
    await page.mouse.up()
    if (text) await press(page, text)
    await press(page, 'Save')
    await seeNot(page, 'Select Availability')
    await seeNot(page, 'Please wait...')
  }

  test('is named by the captain', async () => {
    const page = await openTeam()
    const titles = ['Available Players', 'Not Available Players', 'Yet To Respond Players', 'Not Sure Players']
    assert.deepEqual(await fromTheTop(page, ...[...titles].reverse()), titles)
    assert.deepEqual(
      await page.getByText(/^Count: /).allInnerTexts(),
      [2, 1, 1, 1].map((count) => `Count: (${count})`),
    )
    const finalize = page.getByRole('button', { name: /Finalize Players/ })
    assert.equal(await finalize.isEnabled(), false)
    await picture(page, 'team-availability')

    // Before the choice has begun, a tap only notes an answer.
    await answer(page, 'Bill Carter', 'Available')
    assert.equal(await finalize.innerText(), 'Finalize Players')

    await answer(page, 'Arun Mehta', 'Available', { isHeld: true })
    await see(page, 'Finalize Players (1)')
    // What he chose last is chosen already.
    await answer(page, 'Bill Carter')
    await answer(page, 'Dev Patel')
    await see(page, 'Finalize Players (3)')
    await picture(page, 'team-availability-full')
    for (const name of ['Chloe Dunn', 'Emma Frost']) {
      assert.equal(await card(page, name).evaluate((element) => getComputedStyle(element).opacity), '0.5')
      await card(page, name).click()
      assert.equal(await page.getByText('Select Availability').count(), 0)
    }
    await answer(page, 'Bill Carter', 'Available')
    await see(page, 'Finalize Players (2)')

    await service.refuse('/finalizePlayingXI', 'The match has begun.')
    await finalize.click()
    await see(page, 'The match has begun.')
    await press(page, 'Ok')
    await see(page, 'Finalize Players (2)')
    await finalize.click()
    await seeNot(page, 'Available Players')
    assert.deepEqual((await service.requests('/finalizePlayingXI')).at(-1)!.body, [301, 304])
    await see(page, 'Harriers')
  })

  test('stands once the match has been created', async () => {
    const page = await openTeam(9)
    assert.equal(await page.getByText(/Finalize Players/).count(), 0)
    await card(page, 'Arun Mehta').click({ force: true })
    await page.clock.runFor(500)
    assert.equal(await page.getByText('Select Availability').count(), 0)
  })
})

test('teams stand in their groups and open their pages', async () => {
  const otters = {
    teamID: 21,
    teamName: 'Otters',
    seriesId: 72,
    seriesName: 'Midweek League',
    clubId: 38131,
    clubName: 'Merrowfield League',
    sport: 'Cricket',
  }
  await service.replyAlways('/my-teams', { Spring: [otters], 'Old Boys': [] })
  const page = await visitThen()
  await openTab(page, 'Teams')
  await see(page, 'Spring', 'Otters', 'League: Merrowfield League', 'Series: Midweek League', 'Old Boys')
  assert.equal(await page.getByText('No Teams Present').count(), 0)
  await press(page, 'Old Boys')
  await see(page, 'No Teams Present', 'Otters')
  await picture(page, 'my-teams')
  await press(page, 'Otters')
  const { clubId, seriesId, teamId } = (await service.sent('/getTeam')).query
  assert.deepEqual([clubId, seriesId, teamId], ['38131', '72', '21'])
})

test('each way to a list leads there, also the second time', async () => {
  const page = await visitThen()
  const openFromMenu = async (row: string) => {
    await pressButton(page, 'Menu')
    await page.clock.runFor(500)
    await press(page, row)
    await page.clock.runFor(500)
  }
  await seeTab(page, 'Leagues')
  for (const other of ['Teams', 'Leagues']) {
    await openFromMenu('My Matches')
    await seeTab(page, 'Matches')
    await openTab(page, other)
    await seeTab(page, other)
  }
  await openTab(page, 'Teams')
  await openTab(page, 'International')
  await openTab(page, 'My Games')
  await seeTab(page, 'Teams')
  await openTab(page, 'Matches')
  await picture(page, 'my-matches')
  await page.getByText('Midweek League').first().click()
  await see(page, 'Scorecard')
})

test('a fixture tells who plays and who umpires, and leads to its teams', async () => {
  const umpires = { umpire1Name: 'Una Grant', umpire2: 'Kestrels', umpire2TPName: 'Karin Calder' }
  const planned = { ...fixture, ...umpires, clubId: 12, matchId: 0, matchType: 'l', ground: 'Merrow Park' }
  const undecided = { ...planned, fixtureId: 503, teamTwo: 0, teamTwoName: 'TBD', date: 'TBD', time: 'TBD', ground: '' }
  await service.replyAlways('/getSchedule', { fixtureList: [planned, undecided] })
  const page = await visit(service, '/home.do?clubId=38131')
  await see(page, 'Documents')
  await press(page, 'Matches')
  await press(page, 'Schedule')
  const openDetails = async (index: number) => {
    await page.getByText('Otters').nth(index).click()
    await press(page, 'Schedule Details')
    await see(page, 'Fixture Details', 'Otters', 'Match Detail', '0', 'League', 'Midweek League')
  }
  await openDetails(1)
  await see(page, 'TBD')
  await picture(page, 'fixture-details-open')
  await goBack(page)
  await seeNot(page, 'Fixture Details')
  await openDetails(0)
  await see(page, '6:30 PM', 'May 12, 2026', 'Una Grant, Karin Calder (Kestrels)', 'Ground')
  await picture(page, 'fixture-details')
  await press(page, 'Harriers')
  const { clubId, teamId } = (await service.sent('/getTeam')).query
  assert.deepEqual([clubId, teamId], ['12', '22'])
})
