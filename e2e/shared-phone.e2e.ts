import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { startForTests } from './service'
import { fill, holdBack, openPreferences, press, pressButton, see, seeTab, settle, signIn, visitMyGames } from './steps'

/** Clubs share phones: Sam signs out while the line holds back what he has begun, and Ann signs in. */

const service = startForTests()

/** Back to the settings, out, and in again as Ann. */
async function changeHands(page: Page, screens: number) {
  for (let left = screens; left > 0; left--) {
    await page.goBack()
    await settle(page)
  }
  await press(page, 'Log Out')
  await see(page, 'Welcome Back !')
  await signIn(page, { userName: 'ann' })
  await seeTab(page, 'My Games')
}

/** After a restart, too. */
async function seeAnn(page: Page) {
  await settle(page)
  await page.reload()
  await seeTab(page, 'My Games')
  await pressButton(page, 'Menu')
  await see(page, 'Ann Archer')
  const { query } = await service.sent('/getNotificationsCount')
  assert.match(query['X-Auth-Token']!, /^8\./)
}

test('the account that was to be deleted is the only one that can be', async () => {
  const page = await visitMyGames(service)
  await openPreferences(page)
  const letGo = await holdBack(page, '/updateUserStatus')
  await press(page, 'Delete Account')
  await press(page, 'Yes')
  await changeHands(page, 1)
  letGo()
  await seeAnn(page)
  const deletions = await service.requests('/deleteUser')
  assert.ok(deletions.every(({ query }) => query.userIdToDelete === '7' && query['X-Auth-Token']!.startsWith('7.')))
})

test('a new e-mail address that is confirmed late signs nobody in', async () => {
  const page = await visitMyGames(service)
  await openPreferences(page)
  await press(page, 'Personal Information')
  await press(page, 'Email')
  await fill(page, 'Email', 'new@x.example')
  await press(page, 'Send OTP')
  await see(page, 'OTP Validation')
  await page.getByLabel('OTP', { exact: true }).last().fill('123456')
  const letGo = await holdBack(page, '/updateEmail')
  await press(page, 'Submit')
  await service.sent('/updateEmail')
  await changeHands(page, 4)
  letGo()
  await seeAnn(page)
})

test('two people use two tabs of one browser', async () => {
  const page = await visitMyGames(service)
  const other = await page.context().newPage()
  await other.goto(service.address)
  await pressButton(other, 'Menu')
  await press(other, 'Settings')
  await changeHands(other, 0)

  // The session that both tabs had is over. The first one may have heard so before anybody touches it.
  void openPreferences(page)
    .then(() => press(page, 'Personal Information'))
    .catch(() => {})
  await see(page, 'Session Expired !!!')
  await press(page, 'Login')
  await see(page, 'Welcome Back !')
  await seeAnn(other)
})
