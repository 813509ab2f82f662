/*
 * Lets requests and parts of the app fail, come late or get lost, and checks that a page says so
 * without losing what it has. Failures are set either at the service, which refuses or answers
 * with an error, or in the browser, where the network is cut or a request is held or stopped. They
 * must be in place before the press that asks. Each test then mends the line, or lets the late
 * answer go, and looks at what is left on the page.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import { openPage } from './browser'
import { startForTests } from './service'
import {
  fill,
  holdBack,
  isThere,
  openTab,
  pictureAtRest,
  press,
  pressButton,
  see,
  seeNot,
  seeTab,
  shown,
  signIn,
  tapPushMessage,
  visit,
  visitLeague,
  visitMatch,
} from './steps'

const service = startForTests()

test('a league whose details are refused says why over its tabs, and can be asked for them again', async () => {
  await service.refuse('/getLeagueDetails', 'This league is closed.')
  const page = await visit(service, '/home.do?clubId=38131')
  // The message stands together with the tabs and other parts of the league, so one refused
  // request must not take the whole page.
  await see(page, 'This league is closed.', 'Results', 'Midweek League')
  await pictureAtRest(page, 'bad-line-refused')
  await press(page, 'Try again')
  await see(page, 'Merrowfield League')
})

test('what the service refuses is not shown as none', async () => {
  const page = await visit(service)
  await service.refuse('/getInternationalMatches', 'Not today.')
  await press(page, 'International')
  await see(page, 'Not today.', 'Denmark win in the last over')
  // The profile figures stay unknown, which has to show as "-". A 0 would claim that there are
  // none.
  await service.answer({ path: '/getStats', body: { responseState: false }, times: 9 })
  await pressButton(page, 'Menu')
  await press(page, 'View Profile')
  await openTab(page, 'About')
  await see(page, 'My Info', '-')
  assert.equal(await isThere(page, '0'), 0)
})

test('a page that has everything is renewed without a dialog, and says when that fails', async () => {
  const page = await visitMatch(service, 9100)
  await see(page, 'Harriers')
  // Without a path this holds for any request, and it holds long enough that asking again doesn't
  // help.
  await service.answer({ status: 500, times: 999 })
  await pressButton(page, 'Reload')
  await see(page, 'Something went wrong, please try again')
  // The dialog would have an Ok button. A page that still shows its content tells of the failure
  // without one.
  assert.equal(await isThere(page, 'Ok'), 0)
  await see(page, 'Harriers')
})

test('without a network a new page says so, and comes with it', async () => {
  const page = await visitLeague(service)
  await openTab(page, 'Teams')
  await see(page, 'Kestrels')
  await page.context().setOffline(true)
  await openTab(page, 'Albums')
  await see(page, 'No Internet Connection')
  await pictureAtRest(page, 'bad-line-offline')
  await page.context().setOffline(false)
  // Nothing is pressed here: the page has to load by itself when the network is back.
  await see(page, 'Opening day')
  await seeNot(page, 'No Internet Connection')
})

test('the matches of a league that stand on a later page are looked for until they are found', async () => {
  // Ids are built from the club, 1200 to 1249 for club 12, so that matches of two leagues never
  // share one.
  const matches = (clubId: number, count: number) =>
    Array.from({ length: count }, (_, index) => ({ clubId, matchId: clubId * 100 + index, seriesName: `S${clubId}` }))
  const page = await visit(service)
  // The first page holds 50 matches of another league, so the chosen one isn't found there and the
  // app must ask for more. Those requests fail first, and "Try again" goes on with the search.
  await service.reply('/my-matches-all', { cricketMatches: matches(12, 50) })
  await service.answer({ path: '/my-matches-all', status: 500, times: 3 })
  await openTab(page, 'Matches')
  await page.getByText('S12').first().waitFor()
  await press(page, 'All Leagues')
  await press(page, 'Merrowfield League')
  await see(page, 'Something went wrong, please try again')
  await service.reply('/my-matches-all', { cricketMatches: matches(38131, 1) })
  await press(page, 'Try again')
  await see(page, 'S38131')
})

test('parts of the app that are lost on the way come later, and take nothing with them', async () => {
  const page = await openPage({ address: service.address })
  // Stops the files of two parts of the app. It is set before signing in, as they may be asked for
  // from then on.
  await page.route(/Overlays-|gestures-/, (route) => route.abort())
  await signIn(page)
  await seeTab(page, 'My Games')
  // Gives the lost parts a second to do harm, then looks whether the page still stands.
  await page.waitForTimeout(1000)
  await seeTab(page, 'My Games')
  await press(page, 'Merrowfield League')
  await press(page, 'Control Panel')
  await press(page, 'Create Standard Series')
  await press(page, 'Basic Details')
  await fill(page, 'Series Name', 'Autumn Plate')
  await press(page, 'Points Table')
  await shown(page, 'Try again').scrollIntoViewIfNeeded()
  await pictureAtRest(page, 'bad-line-lost-field')

  await page.unroute(/Overlays-|gestures-/)
  // The missing field comes without a press on "Try again", and the name typed before is still in
  // the form.
  await see(page, 'NRR')
  await seeNot(page, 'Try again')
  await see(page, 'Autumn Plate')
  await service.answer({ path: '/series/standard', body: { errorCode: 'RD404' } })
  await pressButton(page, 'Create Standard Series')
  await see(page, 'Session Expired !!!')
})

test('a late answer closes the form that asked, and no other one', async () => {
  const page = await visit(service, '', { isGuest: true })
  await pressButton(page, 'Menu')
  await press(page, 'Quillon')
  const open = async (name: string) => {
    await press(page, 'Enquire Now')
    await fill(page, 'Full Name', name)
    await fill(page, 'Email', 'x')
    await fill(page, 'Mobile', '1')
    await fill(page, 'Quantity', '12')
    await page.getByRole('checkbox', { name: 'Other' }).click()
  }
  // Holds the answer back until the returned function is called.
  const letGo = await holdBack(page, '/contact/quillon')
  await open('Ann')
  await press(page, 'Submit')
  // The form may be closed only when the request is out, or there would be no late answer to test.
  await service.sent('/contact/quillon')
  await pressButton(page, 'Close')
  await seeNot(page, 'Ann')
  await open('Eli')
  letGo()
  // The late answer still tells of its success. Once that message is gone, the second form must be
  // open with its own name in it.
  await see(page, 'Your Enquiry Submitted')
  await seeNot(page, 'Your Enquiry Submitted')
  await see(page, 'Eli', 'Submit')
})

test('only the screen that asks waits for a profile, and opens it', async () => {
  const page = await visit(service)
  await seeTab(page, 'My Games')
  const letGo = await holdBack(page, '/getUserDetails')
  await tapPushMessage(page, { page: 'UserProfile', userId: 8 })
  await see(page, 'Please wait...')
  // Opening something else ends the wait for the profile, though its answer is still held back.
  await tapPushMessage(page, { page: 'Post', postId: 1 })
  await page.waitForFunction(() => !document.body.innerText.includes('Please wait...'))
  letGo()
  // That something doesn't happen can't be waited for, so the late answer gets a second in which
  // it could wrongly open the profile.
  await page.waitForTimeout(1000)
  assert.equal(await isThere(page, 'Ann Archer'), 0)
})
