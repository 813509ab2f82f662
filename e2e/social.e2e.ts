import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import type { LiveStreamMatch } from '#/api/streams'

import { askedFor, startForTests } from './service'
import {
  eventually,
  goBack,
  isThere,
  openTab,
  pictureAtRest,
  press,
  pressButton,
  scroll,
  see,
  seeNot,
  shown,
  visitMyGames,
} from './steps'

/** What a user is told, whom he finds, and what he can watch. */

const service = startForTests()

const asked = async (path: string) => (await service.requests(path)).map(askedFor)

/** The number on the bell. */
const seeBell = (page: Page, count: string) =>
  page.getByRole('button', { name: count, exact: true }).filter({ visible: true }).first().waitFor()

test('a request to connect is answered once, and what is known of the news stays without a network', async () => {
  const page = await visitMyGames(service)
  await seeBell(page, '3')
  await pressButton(page, 'Notifications')
  await see(page, 'Connection Requests', 'Una Grant', 'General', 'is now following you')
  await pictureAtRest(page, 'notifications')

  await page.getByRole('button', { name: 'Confirm Request', exact: true }).dblclick()
  await seeNot(page, 'Una Grant')
  assert.deepEqual(await asked('/connetDisconnectUser'), [{ connectUserId: '10', action: 'CONNECT' }])

  await openTab(page, 'Matches')
  await pressButton(page, 'More')
  await pictureAtRest(page, 'notifications-menu')
  await press(page, 'Read All')
  await eventually(async () => (await asked('/updateNotification')).find(({ category }) => category === 'matchList'))
  await goBack(page)
  await seeBell(page, '1')

  await page.context().setOffline(true)
  await pressButton(page, 'Notifications')
  await see(page, 'voted in your poll')
  await openTab(page, 'Matches')
  await see(page, 'Harriers bat first against Otters')
  assert.equal(await isThere(page, "You're all caught up — no match notifications yet."), 0)
  await page.context().setOffline(false)

  await openTab(page, 'Social')
  await service.answer({ path: '/getUserDetails', delayMs: 1000 })
  await press(page, 'is now following you')
  await see(page, 'Please wait...', 'Statistics')
  await goBack(page)
  await goBack(page)
  await eventually(async () => ((await isThere(page, '1')) ? undefined : true))
})

test('people are found by what was searched, and followed', async () => {
  const page = await visitMyGames(service)
  await pressButton(page, 'Search')
  await see(page, 'Suggestions', 'Arun Mehta')
  const field = page.getByPlaceholder('Search')
  await field.fill('an')
  await field.press('Enter')
  await see(page, 'Alert!', 'Please enter minimum 3 characters of search string')
  await press(page, 'OK')

  await field.fill('ann')
  await seeNot(page, 'Suggestions')
  assert.deepEqual([await isThere(page, 'Leagues'), await isThere(page, 'Peoples')], [1, 0])
  await field.press('Enter')
  await see(page, 'No leagues matched your search.', 'Peoples', 'Ann Archer')
  await press(page, 'Follow')
  await see(page, 'Following')
  await pictureAtRest(page, 'search')
  await press(page, 'Following')
  await see(page, 'Follow')
  assert.deepEqual(await asked('/followUnFollow'), [
    { followUserId: '8', action: 'FOLLOW' },
    { followUserId: '8', action: 'UNFOLLOW' },
  ])

  await press(page, 'People')
  await seeNot(page, 'No leagues matched your search.')
  await see(page, 'Ann Archer')
  assert.deepEqual(await asked('/getSearchResults'), [
    { searchText: 'ann', clubId: '38131' },
    { searchText: 'ann', clubId: '38131', searchCriteria: 'people' },
  ])
  // What is done on her own page shows here, too.
  await press(page, 'Ann Archer')
  await see(page, 'Statistics')
  await press(page, 'Follow')
  await see(page, 'Following')
  await goBack(page)
  await see(page, 'Following')

  // Another name has no results before it is searched.
  await field.fill('anna')
  await seeNot(page, 'Ann Archer')
  await service.reply('/getSearchResults', undefined)
  await field.press('Enter')
  await see(page, 'No people matched your search.')
})

test('a page of streams that gets lost is asked for again', async () => {
  const page = await visitMyGames(service)
  await openTab(page, 'Home')
  await see(page, 'Live Streams')
  await press(page, 'View more')
  await shown(page, 'Badgers vs Kestrels').first().waitFor()
  await pictureAtRest(page, 'streams')

  let lost = 0
  const isSecondPage = ({ href }: URL) => href.includes('getAllLiveStreamingMatches') && href.includes('offSet=20')
  await page.route(isSecondPage, async (route) => {
    lost += 1
    await route.abort()
  })
  const scrollUntil = (isReached: () => boolean | Promise<boolean>) =>
    eventually(async () => {
      await scroll(page, 600)
      return (await isReached()) || undefined
    })
  await scrollUntil(() => lost > 2)
  await page.unroute(isSecondPage)
  let last = ''
  page.on('response', async (reply) => {
    if (!reply.url().includes('offSet=40')) return
    const { data } = (await reply.json()) as { data: LiveStreamMatch[] }
    const { teamOneName, teamTwoName } = data[4]!
    last = `${teamOneName} vs ${teamTwoName}`
  })
  await scrollUntil(async () => Boolean(last && (await isThere(page, last))))
  assert.deepEqual(await asked('/getAllLiveStreamingMatches/'), [
    { limit: '3', clubId: '38131' },
    { limit: '20', clubId: '38131' },
    { limit: '20', clubId: '38131', offSet: '20' },
    { limit: '20', clubId: '38131', offSet: '40' },
  ])
})

test('push messages are paused, and what comes is chosen', async () => {
  const page = await visitMyGames(service)
  await pressButton(page, 'Menu')
  await press(page, 'Settings')
  await press(page, 'Notifications')
  const toggle = (isOn: boolean) => page.getByRole('switch', { name: 'Pause All', checked: isOn })
  await toggle(false).click()
  await see(page, '15 minutes')
  await page.mouse.click(180, 300)
  await toggle(false).waitFor()

  await toggle(false).click()
  await service.refuse('/setNotificationPauseTime', 'Not now')
  await press(page, '1 hour')
  await see(page, 'Not now')
  await toggle(false).click()
  await press(page, '1 week')
  await see(page, 'Notifications paused for 1week')
  await toggle(true).waitFor()
  await page.getByText(/^[A-Z][a-z]{2} \d\d, \d{4}, \d\d:\d\d [AP]M$/).waitFor()
  await pictureAtRest(page, 'notification-pause')
  await toggle(true).click()
  await toggle(false).waitFor()
  const pauses = await eventually(async () => {
    const sent = await asked('/setNotificationPauseTime')
    return sent.length > 2 ? sent : undefined
  })
  assert.deepEqual(pauses, [{ pauseTime: '1hour' }, { pauseTime: '1week' }, { pauseTime: 'off' }])

  await press(page, 'Messages')
  const groupMessages = page.getByRole('radiogroup', { name: 'Group Messages' })
  await groupMessages.getByRole('radio', { name: 'On', checked: true }).waitFor()
  await groupMessages.getByRole('radio', { name: 'Off' }).click()
  await pictureAtRest(page, 'notification-preferences')
  // While one message shows, another one wouldn't.
  await seeNot(page, 'Notifications paused for 1week')
  await press(page, 'SAVE')
  await see(page, 'Data updated successfully')
  const saved = (await service.sent('/setNotificationPreferences')).body as object[]
  assert.equal(saved.length, 9)
  assert.deepEqual(saved[7], { preferenceType: 'groupMessages', preferenceValue: 'off', preferenceId: 8 })
})
