/*
 * Checks what surrounds the single screens: menu, language, dialogs, the Back button, links, push
 * messages, and the loss of session or network. A test visits the app as a user or a guest, plans
 * an answer or cuts the network where it needs a failure, and then looks at the screen. Where
 * nothing is supposed to happen there is no event to wait for, so such checks first wait for a
 * known text or a fixed time and then count elements. Plans come before the visit or reload that
 * they are meant for.
 */
import assert from 'node:assert/strict'
import { describe, test } from 'node:test'

import type { Page } from 'playwright-core'

import { openPage, picture } from './browser'
import { openAction, startPlay } from './scorer'
import { startForTests } from './service'
import {
  fill,
  goBack,
  pictureAtRest,
  press,
  pressButton,
  see,
  seeNot,
  seeTab,
  settle,
  signIn,
  tapPushMessage,
  visit,
  visitLeague,
  visitMyGames,
} from './steps'

const service = startForTests()

/**
 * A guest starts on the tab International, where a signed-in user starts on My Games, so this wait
 * also proves which of the two the app took the visitor for.
 */
async function visitAsGuest() {
  const page = await visit(service, '', { isGuest: true })
  await seeTab(page, 'International')
  return page
}

/**
 * A fixed point near the left edge. It works while the window is higher than 790 pixels and the
 * dialog leaves that corner free.
 */
const besideDialog = (page: Page) => page.mouse.click(10, 790)

test('a guest is asked to log in where it takes an account', async () => {
  const page = await visitAsGuest()
  await pressButton(page, 'Menu')
  const rows = ['Home', 'International', 'Search', 'My Leagues', 'My Matches', 'My Schedules', 'Live Scoring']
  await see(page, 'GU', 'Guest', 'Login', ...rows, 'Live Streaming', 'Register League', 'Settings', 'Quillon', 'Fluxen')
  // A row of the signed-in menu. Counting does not wait, so this has to follow the line that has
  // seen the other rows.
  assert.equal(await page.getByText('Local Storage').count(), 0)
  await pictureAtRest(page, 'guest-menu')

  await press(page, 'Live Scoring')
  await see(page, 'Login Required', 'Please login to continue', 'Cancel')
  // This prompt may be dismissed by a click outside it, and the guest stays on the tab he was on.
  await besideDialog(page)
  await seeNot(page, 'Login Required')
  await seeTab(page, 'International')

  await pressButton(page, 'Menu')
  await press(page, 'Login')
  await see(page, 'Welcome Back !')
  // The choice to log in outlasts a reload: the app does not fall back to the guest's tabs.
  await page.reload()
  await see(page, 'Welcome Back !')
})

test('a language is chosen at once and for the next start', async () => {
  const page = await visitMyGames(service)
  // The label is itself translated, so the pattern matches it in English and in Finnish.
  const openList = () => page.getByLabel(/Select Language|kieli/i).click()
  await openList()
  await see(page, 'Select Language', 'English', 'Spanish', 'Hindi', 'Finnish')
  await page.getByRole('radio', { name: 'English', checked: true }).waitFor()
  await picture(page, 'languages')
  await page.getByText('Finnish').click()
  // The first pass sees the language right after the choice, the second after a reload. The second
  // pass reloads as well, which is why the text is awaited once more below.
  for (const start of ['first', 'next']) {
    await see(page, 'Omat pelit', 'Keskustelu')
    await picture(page, `finnish-${start}-start`)
    await page.reload()
  }
  await see(page, 'Omat pelit')
  await openList()
  await page.getByRole('radio', { name: 'Finnish', checked: true }).waitFor()
})

test('a language that is picked without a network comes with it', async () => {
  const page = await visitMyGames(service)
  // The list has to be there before the network goes, or its own failure would mix with that of
  // the language.
  await see(page, 'Merrowfield League')
  await page.context().setOffline(true)
  await page.getByLabel('Select Language').click()
  await page.getByText('Finnish').click()
  // Time for a wrong change to show. The app has to stay in English until the network is back, and
  // then turn to Finnish without another tap.
  await page.waitForTimeout(2000)
  await see(page, 'My Games')
  await page.context().setOffline(false)
  await see(page, 'Omat pelit')
})

describe('what lies over the app', () => {
  test('a failure of the service waits for its button', async () => {
    const page = await visitMyGames(service)
    // So many failures that a repeated request does not succeed and take the message away.
    await service.answer({ path: '/getClubList', times: 99, status: 500, body: {} })
    await page.reload()
    await see(page, 'Oops!!!', 'Something went wrong, please try again')
    // Unlike the login prompt, this message survives a click beside it.
    await besideDialog(page)
    await see(page, 'Oops!!!')
    await press(page, 'Ok')
  })

  test('an expired session leads to the login screen, and logging in works at once', async () => {
    const page = await visitMyGames(service)
    await service.answer({ path: '/getNotificationsCount', body: { responseState: false, errorCode: 'RE001' } })
    // Logging out is refused with the same code, so the way to the login screen must not depend on
    // its success.
    await service.answer({ path: '/user/logOut', body: { responseState: false, errorCode: 'RE001' } })
    await page.reload()
    await see(page, 'Session Expired !!!')
    // No way round the login is offered, neither by a button nor, as the next step shows, by a
    // click outside.
    assert.equal(await page.getByText('Cancel', { exact: true }).count(), 0)
    await besideDialog(page)
    await see(page, 'Session Expired !!!')
    await picture(page, 'session-expired')
    await press(page, 'Login')
    await see(page, 'Welcome Back !')
    await seeNot(page, 'Session Expired !!!')
    await signIn(page)
    await seeTab(page, 'My Games')
  })

  // Together these place the app's own version at 5.0.1 or above and below 5.0.2. An added ".0"
  // does not make a version newer. The table has to move along when the app's version rises.
  for (const [version, isAsked] of [
    ['5.0.2', true],
    ['5.0.1', false],
    ['5.0.1.0', false],
  ] as const) {
    test(`version ${version} ${isAsked ? 'has to be installed' : 'is good enough'}`, async () => {
      // Planned before the page opens, because the version is checked at the start, even without a
      // login.
      const data = [{ name: 'QXAPI_APK_VERSION', value: version, appUrl: '' }]
      await service.reply('/getVersionsV2', data)
      const page = await openPage({ address: service.address })
      if (isAsked) {
        await see(page, 'App Update', 'A new version of app is available. Would you like to update now?', 'Update')
        await besideDialog(page)
        await see(page, 'App Update')
        await picture(page, 'app-update')
      } else {
        // The prompt would come after an answer of the service, so its absence means something
        // only after a while.
        await page.waitForTimeout(1000)
        assert.equal(await page.getByText('App Update').count(), 0)
      }
    })
  }
})

test('Back and Escape close what lies over a screen, and nothing else', async () => {
  const page = await visitLeague(service)
  await press(page, 'Control Panel')
  await press(page, 'Create Standard Series')
  await press(page, 'Basic Details')
  await fill(page, 'Series Name', 'Autumn Plate')
  const dialog = page.getByRole('dialog')
  // From the last control the focus goes on to the browser's own.
  const isHeld = () =>
    page.evaluate(() =>
      Boolean(document.activeElement!.closest('[role=dialog]') ?? document.activeElement === document.body),
    )
  // Back is tried both before and after Escape, so that one way of closing is seen not to spoil
  // the other.
  const closings = [() => page.goBack(), () => page.keyboard.press('Escape'), () => page.goBack()]
  for (const close of closings) {
    await press(page, 'Ball Type')
    await dialog.waitFor()
    // Nine presses are to carry the focus past the dialog's last control; at each stop it must not
    // have reached the screen behind.
    for (let presses = 0; presses < 9; presses++) {
      await page.keyboard.press('Tab')
      assert.equal(await isHeld(), true)
    }
    await close()
    await dialog.waitFor({ state: 'detached' })
    // Closing gives the focus back to the control that opened the dialog, so keyboard users keep
    // their place.
    assert.match(await page.evaluate(() => document.activeElement!.textContent), /Ball Type/)
    await see(page, 'Autumn Plate')
  }
  // With nothing lying over the screen, Escape must neither leave it nor lose the typed name.
  await page.keyboard.press('Escape')
  await see(page, 'Autumn Plate')
  // A single step has to reach the Control Panel. A history entry left behind by one of the three
  // dialogs would keep the form on the screen.
  await page.goBack()
  await see(page, 'Control Panel')
  await seeNot(page, 'Autumn Plate')
  await page.goBack()
  await seeTab(page, 'My Games')

  // The same holds on the first screen, where Back closes the sheet or the menu and does not leave
  // the tab.
  for (const button of ['More', 'Menu']) {
    await pressButton(page, button)
    await dialog.waitFor()
    await page.goBack()
    await dialog.waitFor({ state: 'detached' })
    await seeTab(page, 'My Games')
  }
})

test('Back leads to no scoring of a match that has its result', async () => {
  const page = await startPlay(service)
  await openAction(page, 'Match Settings', 'End Match')
  await press(page, 'Update Match Summary')
  await see(page, 'Who Won Toss:')
  await page.getByRole('checkbox').last().click()
  await press(page, 'Submit')
  await see(page, 'Match summary updated successfully', 'Commentary')
  // The pages of play lie behind this one in the history, yet Back has to pass them over and end
  // at the list of matches.
  await page.goBack()
  await see(page, 'Live Scoring', 'Upcoming games')
})

describe('links of the web site', () => {
  interface Link {
    path: string
    texts?: string[]
    buttons?: string[]
    /** What the screen asks the service for, as the end of a path with its query. */
    asks?: string
  }
  // The paths keep the shapes that links come in: a league's name as a folder before the page, and
  // a name encoded twice, where "%2520" becomes "%20" and only then a space.
  const links: Link[] = [
    { path: '/home.do?clubId=12', buttons: ['Share'], asks: '/getLeagueDetails?clubId=12' },
    {
      path: '/Summer%20League/viewScorecard.do?matchId=9&clubId=12',
      texts: ['Scorecard'],
      buttons: ['Share', 'Reload'],
    },
    {
      path: '/viewSeries.do?clubId=1&seriesId=7&seriesName=Summer%2520Cup',
      buttons: ['Share'],
      asks: '/getSeriesDetails?clubId=1&seriesId=7',
    },
    {
      path: '/viewTeam.do?teamId=4&seriesId=7&clubId=1',
      buttons: ['Share'],
      asks: '/getTeam?clubId=1&seriesId=7&teamId=4',
    },
    { path: '/maintabs/post-details?postId=55', texts: ['Post Details'] },
  ]

  test('open their screens once', async () => {
    const page = await visitMyGames(service)
    for (const { path, texts = [], buttons = [], asks } of links) {
      await page.goto(service.address + path)
      await see(page, ...texts)
      // A label may occur more than once on a page, and the first is enough.
      for (const button of buttons) await page.getByLabel(button, { exact: true }).first().waitFor()
      if (asks) {
        // "/getTeam?clubId=1&seriesId=7&teamId=4" splits into the end of a path and three values.
        // The values are looked up by name, so their order and further parameters of the request
        // do not matter.
        const [end, query] = asks.split('?')
        const request = await service.sent(end!)
        const asked = new URLSearchParams(request.query)
        for (const [name, value] of new URLSearchParams(query)) assert.equal(asked.get(name), value, `${end} ${name}`)
      }
      // The picture is named after the path without its query: "/home.do" gives "link-home-do".
      await picture(page, `link${path.split('?')[0]!.replaceAll(/\W+/g, '-')}`)
      await goBack(page)
      await seeTab(page, 'My Games')
      // A link that was handled twice would open its screen again after Back, so the second look
      // comes a moment later.
      await page.waitForTimeout(1000)
      assert.equal(await page.getByLabel('Back', { exact: true }).count(), 0)
    }
  })

  test('wait for the login, and ids that could change a request are left alone', async () => {
    // Opened without a session: the login comes first, and the link's target has to be remembered
    // through it.
    const page = await openPage({ address: `${service.address}/maintabs/post-details?postId=55` })
    await signIn(page)
    await see(page, 'Post Details')
    // Decoded, the id reads "1&action=delete", which would add a parameter if it were pasted into
    // a request. The app stays on its first tab instead.
    await page.goto(`${service.address}/home.do?clubId=1%26action%3Ddelete`)
    await seeTab(page, 'My Games')
    assert.equal(await page.getByLabel('Back', { exact: true }).count(), 0)
  })
})

test('taps on push messages open what they are about', async () => {
  const page = await visitMyGames(service)
  await page.waitForTimeout(500)
  await tapPushMessage(page, { page: 'Scorecard', clubId: 12, matchID: 9 })
  await see(page, 'Scorecard')
  await goBack(page)
  await tapPushMessage(page, { page: 'Post', postId: 55 })
  await see(page, 'Post Details')
  await goBack(page)
  await tapPushMessage(page, { page: 'UserProfile', userId: 7 })
  await page.getByLabel('Change logo').waitFor()
  await picture(page, 'own-profile')
  await goBack(page)
  await page.getByRole('tab', { name: 'Home' }).click()
  // A message about a fixture has no screen of its own here and leads to the tab My Games.
  await tapPushMessage(page, { page: 'Fixture', clubId: 12, fixtureId: 5 })
  await seeTab(page, 'My Games')
  // Neither this message nor the next, whose club id carries an extra parameter, may open a
  // screen; the missing Back button shows that none did.
  await tapPushMessage(page, { page: 'News', clubId: 12 })
  await tapPushMessage(page, { page: 'Match', clubId: '1&x=2', matchId: 9 })
  await page.waitForTimeout(500)
  assert.equal(await page.getByLabel('Back', { exact: true }).count(), 0)
})

test('a tap on a push message comes before what is open, and waits for a login', async () => {
  const post = { page: 'Post', postId: 55 }
  const page = await startPlay(service)
  const dialog = page.getByRole('dialog')
  await press(page, 'Wide')
  await dialog.waitFor()
  await tapPushMessage(page, post)
  await see(page, 'Post Details')
  // The dialog of the wide ball gives way to the post but is not lost: after Back it is there
  // again, so the scorer can go on with the ball.
  assert.equal(await dialog.count(), 0)
  await goBack(page)
  await dialog.getByText('WD', { exact: true }).waitFor()

  // The first tap closes the scorer's dialog, the following ones close what the button before them
  // opened. Menu has to come last, since the next step presses a row in it.
  for (const button of ['More', 'Select Language', 'Menu']) {
    await tapPushMessage(page, { page: 'Fixture', clubId: 12, fixtureId: 5 })
    await dialog.waitFor({ state: 'hidden' })
    await seeTab(page, 'My Games')
    await pressButton(page, button)
    await dialog.waitFor()
  }

  await press(page, 'Settings')
  await press(page, 'Log Out')
  await see(page, 'Welcome Back !')
  // Nobody is logged in at this point, so the post has to wait and open after the login.
  await tapPushMessage(page, post)
  await signIn(page)
  await see(page, 'Post Details')
})

test('a guest streams in the main app, and needs an account to post or score', async () => {
  const page = await visitAsGuest()
  // Looks inside the sheet and for the exact text, because words such as "Post" may also stand on
  // the screen behind it.
  const choose = async (action: string) => {
    await pressButton(page, 'More')
    await page.getByRole('dialog').getByText(action, { exact: true }).click()
  }
  // The wait starts before the press and is awaited after it. Started later, it could miss the
  // popup; awaited here, it would hang.
  const opened = page.waitForEvent('popup')
  await choose('Stream')
  const storePage = await opened
  assert.match(storePage.url(), /store/)
  await storePage.close()
  for (const action of ['Post', 'Score']) {
    // Makes sure that the prompt seen next belongs to this action and is not left from the one
    // before.
    assert.equal(await page.getByText('Login Required').count(), 0)
    await choose(action)
    await see(page, 'Login Required')
    await press(page, 'Cancel')
    await seeNot(page, 'Login Required')
  }
})

test('the round button offers the quick actions', async () => {
  const page = await visitMyGames(service)
  const open = () => pressButton(page, 'More')
  await open()
  await see(page, 'Post', 'Score', 'Stream', 'Quick Links', 'My Leagues', 'My Matches', 'My Schedules', 'My Teams')
  await pictureAtRest(page, 'quick-actions')
  const sheet = page.getByRole('dialog')
  // Choosing a link closes the sheet as well, so it has to be opened again for the next action.
  await sheet.getByText('My Matches', { exact: true }).click()
  await seeNot(page, 'Quick Links')
  await open()
  await sheet.getByText('Score', { exact: true }).click()
  await see(page, 'Live Scoring')
  await picture(page, 'live-scoring')
})

test('screens open without a network, also for the first time', async () => {
  const page = await visitMyGames(service)
  // Waits until the code of a screen that nobody has opened yet has been fetched ahead. The wait
  // sees just responses that come after it begins, so it has to stay directly behind the visit.
  await page.waitForResponse(/LocalStorageScreen/)
  await settle(page)
  await page.context().setOffline(true)
  await pressButton(page, 'Menu')
  await press(page, 'Local Storage')
  await see(page, 'You do not have any matches that were scored offline, to be uploaded.')
  await goBack(page)
  await pressButton(page, 'More')
  await page.getByRole('dialog').getByText('Score', { exact: true }).click()
  // The screen itself opens, and what it lacks is the list, which comes without a press on "Try
  // again" once the network is back.
  await see(page, 'Live Scoring', 'No Internet Connection', 'Try again')
  await pictureAtRest(page, 'live-scoring-offline')
  await page.context().setOffline(false)
  await see(page, 'Upcoming games')
})

test('a screen that the network held back comes with it', async () => {
  const page = await visitMyGames(service)
  // Waits for the list alone and not for screens fetched ahead, so the network may go before the
  // code of Live Scoring is there. The title and the notice have to appear all the same.
  await see(page, 'Merrowfield League')
  await page.context().setOffline(true)
  await pressButton(page, 'More')
  await page.getByRole('dialog').getByText('Score', { exact: true }).click()
  await see(page, 'Live Scoring', 'Offline', 'No Internet Connection', 'Try again')
  await page.context().setOffline(false)
  await see(page, 'Upcoming games')
})
