/*
 * Walks through profiles as their owner, another user and a guest see them, and checks what shows
 * and what the service is asked to do. Tests reach a profile by the menu, by a list of followers
 * or by a scorecard. Opened pages lie on top of each other, so some locators take the last match,
 * and going back shows whether a page below has kept up. Where a test needs other people or a
 * refusal, it sets the answer before the step that asks for it.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { askedFor, startForTests } from './service'
import {
  goBack,
  isThere,
  openTab,
  pictureAtRest,
  press,
  pressButton,
  scroll,
  see,
  seeNot,
  settle,
  shown,
  visit,
  visitMatch,
} from './steps'

/** People as others see them, and what they have done on the pitch. */

const service = startForTests()

/** What the last request of a path was sent with, but for the version and the token. */
async function sent(path: string) {
  return askedFor(await service.sent(path))
}

async function openOwnProfile() {
  const page = await visit(service)
  await pressButton(page, 'Menu')
  await press(page, 'View Profile')
  await see(page, 'Connections', 'Followers', 'Statistics')
  return page
}

/** By way of the people who follow the one whose profile is open. */
async function openFollower(page: Page, name: string) {
  // A list opened earlier may lie below with a search field of its own, so the last one is
  // awaited. After that the page comes to rest, and the name is pressed in this list.
  await press(page, 'Followers')
  await page.getByPlaceholder('Search...').last().waitFor()
  await settle(page)
  await press(page, name)
  await see(page, 'Statistics', 'Connections')
}

/** By way of the scorecard of a match that he plays in. */
async function openPlayer(name: string, { isGuest = false } = {}) {
  const page = await visitMatch(service, 9100, { isGuest })
  await shown(page, name).first().click()
  await see(page, 'Statistics')
  return page
}

test('a user connects with another one and follows her', async () => {
  const page = await openOwnProfile()
  await pictureAtRest(page, 'profile-own')
  await openFollower(page, 'Ann Archer')
  await see(page, 'Connect', 'Follow')
  await pictureAtRest(page, 'profile-ann')

  await press(page, 'Connect')
  await see(page, 'Pending')
  // The action is what the button said when it was pressed, here Connect and below Pending and
  // Follow. Accepting a request is sent as CONNECT.
  assert.deepEqual(await sent('/sendConnectionRequest'), { userIdToConnect: '8', action: 'Connect' })
  await press(page, 'Pending')
  await see(page, 'Are you sure you want to withdraw your pending connection request?')
  await pictureAtRest(page, 'profile-withdraw')
  await press(page, 'Yes')
  await see(page, 'Connect')
  // Withdrawing takes another path than asking, and names the user in another field.
  assert.deepEqual(await sent('/connetDisconnectUser'), { connectUserId: '8', action: 'Pending' })

  await press(page, 'Follow')
  await see(page, 'Following', '4')
  assert.deepEqual(await sent('/followUnFollow'), { followUserId: '8', action: 'Follow' })

  // Una has asked to connect.
  await openFollower(page, 'Una Grant')
  await press(page, 'Respond')
  await see(page, 'Confirm Request', 'Delete Request')
  await pictureAtRest(page, 'profile-respond')
  await press(page, 'Confirm Request')
  await see(page, 'Connected')
  assert.deepEqual(await sent('/connetDisconnectUser'), { connectUserId: '10', action: 'CONNECT' })
  await press(page, 'Connected')
  await see(page, 'Are you sure want to Disconnect')
  await pictureAtRest(page, 'profile-disconnect')
  await press(page, 'Disconnect')
  await see(page, 'Connect')

  // Nobody follows himself.
  await press(page, 'Followers')
  await see(page, 'Sam Field')
  assert.equal(await isThere(page, 'Follow'), 0)

  // The pages below are still theirs.
  for (let step = 0; step < 3; step++) {
    // On top of Ann lie her list, Una and Una's list. Three steps back take them off, whichever
    // label their button has; the last match is the page on top.
    await page
      .getByLabel(/^(Back|Close)$/)
      .last()
      .click()
    await settle(page)
  }
  // Ann must still be followed, though other people were loaded since.
  await see(page, 'Ann Archer', 'Following')
})

test('a refusal is told, and the button says what is', async () => {
  const social = { connectedCount: 3, followedByCount: 12, isConnected: 0, isConnectRequested: 0 }
  // The service never says that Ann is followed, so the button has to be back at Follow after the
  // refusal.
  await service.replyAlways('/getUserSocialData', { ...social, isFollowing: 0, isConnectRequestedBy: 0 })
  const page = await openOwnProfile()
  await openFollower(page, 'Ann Archer')
  await service.refuse('/followUnFollow', 'She is private')
  await service.clearRequests()
  // Two clicks, one request: the list below holds a single Follow.
  await shown(page, 'Follow').last().dblclick()
  await see(page, 'She is private', 'Follow')
  await picture(page, 'profile-refused')
  const requests = await service.requests('/followUnFollow')
  assert.deepEqual(
    requests.map(({ query }) => query.action),
    ['Follow'],
  )
})

test('a player without an account is claimed', async () => {
  const page = await openPlayer('Liam Marsh')
  await see(page, 'claim your profile')
  // Without an account there is nobody to connect with, so the connections are missing too.
  assert.equal(await isThere(page, 'Connections'), 0)
  await pictureAtRest(page, 'profile-unclaimed')
  await press(page, 'claim your profile')
  await see(page, 'Your profile claim is waiting for approval')
  await picture(page, 'profile-claimed')
})

test('a guest sees people and leaves them alone', async () => {
  const page = await openPlayer('Liam Marsh', { isGuest: true })
  await see(page, 'Midweek League')
  assert.equal(await isThere(page, 'claim your profile'), 0)

  const ann = { userId: 8, playerID: 101, firstName: 'Ann', lastName: 'Archer', claimStatus: 'Verified' }
  // Set after the first profile, and given for whoever is opened next: Mia North is pressed and
  // Ann Archer shows.
  await service.replyAlways('/getUserDetails', ann)
  await service.replyAlways('/getConnectionsList', [{ userId: 9, firstName: 'Eli', lastName: 'East' }])
  await goBack(page)
  await shown(page, 'Mia North').first().click()
  await see(page, 'Ann Archer', 'Followers')
  // Followers is on the page, so 0 for Follow means that isThere counts whole texts, not parts of
  // them.
  assert.deepEqual(await Promise.all(['Connect', 'Follow'].map((text) => isThere(page, text))), [0, 0])
  await openTab(page, 'About')
  await see(page, 'My Connections')
  await pictureAtRest(page, 'profile-guest')
  await press(page, 'View more')
  await see(page, 'Login')
  await pictureAtRest(page, 'profile-guest-login')
  // The list of connections must not have opened behind the login.
  assert.equal(await page.getByPlaceholder('Search...').count(), 0)
})

test('without a network it is told why there are no figures', async () => {
  const page = await openOwnProfile()
  await page.context().setOffline(true)
  await openTab(page, 'Statistics')
  await see(page, 'No Internet Connection')
  await pictureAtRest(page, 'profile-offline')
  await page.context().setOffline(false)
  // Back online, the figures come when the tab is left and opened anew.
  await openTab(page, 'Matches')
  await openTab(page, 'Statistics')
  await see(page, 'Series Type: T20')
})

test('a profile tells of matches, figures, leagues and friends', async () => {
  const page = await openOwnProfile()
  await see(page, 'Merrow Shield')
  await openTab(page, 'About')
  await see(page, 'My Info', 'My Leagues', 'My Connections', 'Eli East')
  await pictureAtRest(page, 'profile-about')
  await scroll(page, 900)
  await pictureAtRest(page, 'profile-about-end')
  await press(page, 'View more')
  await see(page, 'Arun Mehta')
  await pictureAtRest(page, 'profile-connections')
})

test('a locked profile says why, and has room for long names', async () => {
  const own = {
    userId: 7,
    playerID: 700,
    firstName: 'Maximiliana-Josephine &amp; Sons',
    lastName: 'van den Hoogenbeek-Featherstonehaugh',
    claimStatus: 'Verified',
    playerProfileLocked: true,
    seriesLocked: 'Premier League Division A (2026), Merrow Shield',
    playingRole: 'Wicket Keeper',
    battingStyle: 'Right Handed Batter',
    bowlingStyle: 'Left Arm Leg Spin',
  }
  // Four friends with the same long name, as they spread the own account and differ in userId
  // alone.
  const friend = { ...own, isFollowing: 1, isConnected: 1 }
  const leagues = ['Merrowfield and District Evening Cricket League of Clubs', 'Harbour', 'Riverside', 'Goals']
  await service.replyAlways('/getUserDetails', own)
  await service.replyAlways(
    '/getConnectionsList',
    [1, 2, 3, 4].map((userId) => ({ ...friend, userId })),
  )
  await service.replyAlways(
    '/my-clubs',
    leagues.map((clubName, index) => ({
      clubId: index + 1,
      clubName,
      role: 'Following',
      location: 'Somewhere far outside the town of Merrowfield',
      sport: clubName === 'Goals' ? 'Football' : 'Cricket',
    })),
  )
  const page = await openOwnProfile()
  await openTab(page, 'About')
  await see(page, 'My Connections')
  assert.equal(await page.getByLabel('Change logo').count(), 0)
  await pictureAtRest(page, 'profile-locked')
  await scroll(page, 1500)
  await pictureAtRest(page, 'profile-locked-end')
  await press(page, 'View more')
  await page.getByPlaceholder('Search...').waitFor()
  await pictureAtRest(page, 'profile-connections-long')
  await pressButton(page, 'Close')
  // The page has more than one View more. This first one leads to the leagues, while the one
  // pressed before led to the connections.
  await shown(page, 'View more').first().click()
  await press(page, 'Goals')
  await pictureAtRest(page, 'profile-other-sport')
  // Goals is the one football club here; picking it must not ask for the details of a league.
  assert.equal((await service.requests('/getLeagueDetails')).length, 0)
})

test('the user manages his account on his own profile', async () => {
  const page = await openOwnProfile()
  const openMenu = async (entry: string) => {
    await page.getByLabel('Edit Profile', { exact: true }).last().click()
    await see(page, 'Edit Profile', 'Change Password', 'Delete Account')
    await settle(page)
    // The picture is taken after the menu has come to rest and before the press leads away from
    // it.
    if (entry === 'Delete Account') await picture(page, 'profile-menu')
    await press(page, entry)
  }
  await openMenu('Change Password')
  await see(page, 'Old Password')
  await press(page, 'Cancel')
  await openMenu('Delete Account')
  await see(page, 'No')
  await pictureAtRest(page, 'profile-delete')
  // Refuses once: the user stays on his profile and signed in. The second Yes is accepted and ends
  // at the login.
  await service.refuse('/deleteUser', 'You run a league')
  await press(page, 'Yes')
  await see(page, 'You run a league', 'Sam Field')
  await openMenu('Delete Account')
  await press(page, 'Yes')
  await see(page, 'Login')
})

test('a picture that was changed elsewhere is the user’s everywhere once he has seen it', async () => {
  const account = { userId: 7, playerID: 700, firstName: 'Sam', lastName: 'Field', claimStatus: 'Verified' }
  const profileImagePath = '/documentsRep/profiles/Ann-Archer.svg'
  // The new picture comes with the details of the profile, and the menu has to take it from there.
  await service.replyAlways('/getUserDetails', { ...account, profileImagePath })
  const page = await openOwnProfile()
  await goBack(page)
  await pressButton(page, 'Menu')
  await see(page, 'View Profile')
  // Looks for a visible image, as a hidden page may hold the same picture.
  await page.locator('img[src$="Ann-Archer.svg"]').filter({ visible: true }).first().waitFor()
})

test('an account without a player has a profile without tabs', async () => {
  // A playerID of 0 stands for no player, which leaves the profile without its tabs. The answer
  // has userId 8 while Sam is 7, so even the entry in his own menu shows somebody to connect with.
  await service.replyAlways('/getUserDetails', {
    userId: 8,
    playerID: 0,
    firstName: 'Ann',
    lastName: 'Archer',
    claimStatus: 'Verified',
  })
  const page = await visit(service)
  await pressButton(page, 'Menu')
  await press(page, 'View Profile')
  await see(page, 'Ann Archer', 'Connect')
  await pictureAtRest(page, 'profile-without-player')
  assert.equal(await isThere(page, 'Statistics'), 0)
})

test('people are found in a list, followed and then asked to connect', async () => {
  const page = await openOwnProfile()
  await press(page, 'Followers')
  await see(page, 'Ann Archer', 'Eli East')
  // Matches across first and last name and whatever the case: N ARCH is found in Ann Archer, not
  // in Eli East.
  await page.getByPlaceholder('Search...').fill('N ARCH')
  await seeNot(page, 'Eli East')
  await press(page, 'Follow')
  await see(page, 'Connect')
  await press(page, 'Connect')
  await see(page, 'Pending')
  await page.getByPlaceholder('Search...').fill('')
  await see(page, 'Eli East')
  await pictureAtRest(page, 'profile-followers')
  // The list sends FOLLOW where the profile sends Follow.
  assert.deepEqual(await sent('/followUnFollow'), { followUserId: '8', action: 'FOLLOW' })
  assert.deepEqual(await sent('/sendConnectionRequest'), { userIdToConnect: '8', action: 'Connect' })

  await press(page, 'Ann Archer')
  await see(page, 'Statistics')
  await press(page, 'Pending')
  await press(page, 'Yes')
  await see(page, 'Following', 'Connect')
  // The request was withdrawn on the profile; the list below must have dropped its Pending without
  // being opened again.
  await goBack(page)
  await see(page, 'Eli East', 'Connect')
  assert.equal(await isThere(page, 'Pending'), 0)
})

test('the figures of a career are narrowed by a filter that can be left', async () => {
  const page = await openOwnProfile()
  await openTab(page, 'Statistics')
  await see(page, 'Series Type: T20')
  await pictureAtRest(page, 'profile-statistics')
  await pressButton(page, 'Filters')
  await see(page, 'By Bowling Style')
  await press(page, 'By Year')
  await see(page, 'Select Year', '2026')
  await pictureAtRest(page, 'profile-statistics-filter')
  await press(page, 'Series Type')
  await press(page, 'Test')
  await see(page, '2025')
  await settle(page)
  // Cancel drops both picks, By Year and Test, and the figures stay those of T20.
  await press(page, 'Cancel')
  await seeNot(page, 'By Year')
  await see(page, 'Series Type: T20')

  await pressButton(page, 'Filters')
  await press(page, 'Series Type')
  await press(page, 'Test')
  await press(page, 'By Bowling Style')
  await press(page, 'Save')
  // Which bowling style is picked at first is left open; the line has to name one for the right or
  // the left arm.
  await page.getByText(/^Series Type: Test > By Bowling Style: (Right|Left) Arm/).waitFor()
  await scroll(page, 900)
  await pictureAtRest(page, 'profile-statistics-style')
  await openTab(page, 'Bowling')
  // Bowling has a filter of its own and still shows T20.
  await see(page, 'Runs Conceded', 'Series Type: T20')
  await pictureAtRest(page, 'profile-statistics-bowling')
})
