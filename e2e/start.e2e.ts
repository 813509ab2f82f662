import assert from 'node:assert/strict'
import { test } from 'node:test'

import { openPage, picture } from './browser'
import { startForTests } from './service'
import { pictureAtRest, press, pressButton, see, seeNot, seeTab, signIn } from './steps'

const service = startForTests()

const askedTimes = async (path: string) => (await service.requests(path)).length

test('a first start leads to the login screen and asks for the version', async () => {
  const page = await openPage({ address: service.address })
  await see(page, 'Welcome Back !', 'Login', 'Skip Login')
  await picture(page, 'login')
  assert.equal(page.context().pages().length, 1)
  const { query } = await service.sent('/getVersionsV2')
  assert.equal(query.clubId, '38131')
})

test('a guest looks around, also after a restart', async () => {
  const page = await openPage({ address: service.address })
  await press(page, 'Skip Login')
  for (const visit of ['first', 'second']) {
    await see(page, 'Merrowfield', 'Home', 'My Games', 'Chat')
    for (const button of ['Menu', 'Select Language', 'Search', 'Notifications', 'More']) {
      await page.getByLabel(button, { exact: true }).waitFor()
    }
    await seeTab(page, 'International')
    assert.equal(await page.getByTestId('badge').count(), 0)
    await picture(page, `guest-${visit}-visit`)
    await page.reload()
  }
  await seeNot(page, 'Welcome Back !')
})

test('a login leads to My Games with its badges, also after a restart', async () => {
  const page = await openPage({ address: service.address })
  await signIn(page)
  const tabs = page.getByRole('tab')
  for (const visit of ['first', 'second']) {
    await seeTab(page, 'My Games')
    await page.getByText('3', { exact: true }).waitFor()
    await tabs.filter({ hasText: 'Chat' }).getByText('2', { exact: true }).waitFor()
    await picture(page, `signed-in-${visit}-visit`)
    await service.clearRequests()
    await page.reload()
  }
  await pressButton(page, 'Menu')
  await see(page, 'Sam Field', 'View Profile', 'Local Storage', 'Assessments')
  await pictureAtRest(page, 'side-menu')
  assert.equal(await askedTimes('/getNotificationsCount'), 1)
  assert.ok((await askedTimes('/getConversationsList')) >= 1)
})

test('a keyboard is enough to sign in', async () => {
  const page = await openPage({ address: service.address })
  await page.locator('input:focus').waitFor()
  const keys = page.keyboard
  await keys.type('sa')
  await keys.press('Tab')
  await keys.type('pass')
  await keys.press('Shift+Tab')
  await keys.press('End')
  await keys.type('m')
  await keys.press('Tab')
  await keys.press('Enter')
  await seeTab(page, 'My Games')
})

test('a wrong password is told, and two quick presses ask once', async () => {
  const page = await openPage({ address: service.address })
  await service.answer({ path: '/user/validateLogin', times: 1, delayMs: 300 })
  await signIn(page, { password: 'wrong', presses: 2 })
  await see(page, 'Invalid user name or password.')
  await picture(page, 'wrong-password')
  assert.equal(await page.getByRole('textbox').first().inputValue(), 'sam')
  assert.equal(await askedTimes('/user/validateLogin'), 1)
})

test('an unreachable service is told, and signing in works once it is back', async () => {
  const page = await openPage({ address: service.address })
  await see(page, 'Welcome Back !')
  await page.waitForTimeout(500)
  await service.stop()
  await signIn(page)
  await see(page, 'Oops!!!', 'Something went wrong, please try again')
  await picture(page, 'service-unreachable')
  await press(page, 'Ok')
  await service.start()
  await press(page, 'Login')
  await seeTab(page, 'My Games')
})
