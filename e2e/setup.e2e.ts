/*
 * Drives the app in a browser from the list of matches to a created match or a new scorer, and
 * compares what the screen shows and what reached the service. The tests share one service
 * process, whose sample data and request log are put back after each of them, so a test opens its
 * own page and plans its own answers. An answer has to be planned before the step that sends its
 * request. The helpers end by waiting for a text of the screen they lead to, so the next step
 * finds that screen ready.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { askedFor, startForTests } from './service'
import { goBack, press, pressButton, see, seeNot, visit } from './steps'

/**
 * Registers the hooks that start, reset and stop the service. Its address is still empty while
 * this module loads, so requests and visits belong inside a test.
 */
const service = startForTests()

/**
 * Returns once a match stands under its heading, which means that the lists have been fetched and
 * their requests are in the log.
 */
async function openHub(size?: { width: number; height: number }) {
  const page = await visit(service, '', { size })
  await pressButton(page, 'Menu')
  await press(page, 'Live Scoring')
  await see(page, 'Upcoming games', 'Red Hawks')
  return page
}

async function openPreview(page: Page, team = 'Red Hawks') {
  await press(page, team)
  await press(page, 'Start Live Scoring')
  await see(page, 'Umpire 1')
}

/** Picks players of the team that is shown, or leaves them out again. */
async function pick(page: Page, names: string) {
  // A click toggles, so a name that is passed a second time is taken out. The filter for visible
  // boxes passes over hidden ones with the same name.
  for (const name of names.split(', ')) {
    await page.getByRole('checkbox').filter({ hasText: name, visible: true }).click()
  }
}
/**
 * Exactly eleven names, in the order of their ids: Ann Archer is 101 and Oli Orr 111.
 */
const redHawks =
  'Ann Archer, Ben Brook, Cal Crane, Dan Drake, Ida Irwin, Jon Jolly, Kit Kerr, Lea Long, Max Moss, Ned Nash, Oli Orr'
/**
 * Eleven again, from Eli East with 201 to Wes Wood with 211.
 */
const blueJays =
  'Eli East, Fay Fox, Gus Gray, Hal Hunt, Quin Quill, Rae Reed, Sid Stone, Tess Todd, Uma Unwin, Vic Vale, Wes Wood'

/** What the app asked, without the version and the token. */
async function asked() {
  // Reading also empties the log, so the next call tells just what was asked since this one.
  const requests = await service.requests()
  await service.clearRequests()
  // The path loses its "/core" and the rest of the query follows a question mark, which stands
  // there even when the query is empty.
  return requests.map((request) =>
    [request.path.replace('/core', ''), new URLSearchParams(askedFor(request))].join('?'),
  )
}
const ids = (first: number, count: number) => Array.from({ length: count }, (_, i) => first + i)

test('a scorer picks both elevens and creates the match', async () => {
  const page = await openHub()
  await picture(page, 'setup-hub')
  // Chat requests are left out because the order of the last three is compared, and one of them in
  // between would upset it.
  const lists = (await asked()).filter((request) => !request.startsWith('/chat'))
  assert.deepEqual(lists.slice(-3), [
    '/player/mygame/my-clubs?clubId=38131',
    '/scoring/livescore/schedules?clubId=38131',
    '/series/getSeriesList?clubId=38131&limit=100',
  ])

  await openPreview(page)
  await see(page, 'League', 'Ten10 (2-15 overs)', '02:30 PM', '2 Overs', 'Una Grant')
  await picture(page, 'setup-preview')
  await press(page, 'Continue')

  await pick(page, redHawks)
  // With eleven picked, the box of a twelfth player is disabled rather than answered with a
  // message.
  const twelfth = page.getByRole('checkbox').filter({ hasText: 'Pia Platt', visible: true })
  assert.ok(await twelfth.isDisabled())
  await page.getByLabel('11 / 11').filter({ visible: true }).waitFor()
  await picture(page, 'setup-eleven')
  // Ann is the captain, 101, so leaving her out brings the alert. After it the same list is still
  // shown, and picking her again puts her last.
  await pick(page, 'Ann Archer')
  await press(page, 'Continue')
  await see(page, 'Alert!')
  await page.getByText(/not part of the selected team for Red Hawks/).waitFor()
  await page.getByRole('dialog').getByText('Continue').click()
  await pick(page, 'Ann Archer')
  await press(page, 'Continue')
  await pick(page, blueJays)

  // Called for its side effect: the log is emptied before the creation is tried.
  await asked()
  await service.refuse('/createLiveMatch', 'The fixture is locked.')
  await press(page, 'Continue')
  await see(page, 'Error!', 'The fixture is locked.')
  await press(page, 'Ok')
  // The picked players outlast the refusal, so the second attempt needs no new picking.
  await page.getByLabel('11 / 11').filter({ visible: true }).waitFor()
  await picture(page, 'setup-after-refusal')

  await press(page, 'Continue')
  await see(page, 'Toss Won By')
  // The first of the two requests is the refused one and is skipped.
  const [, creation] = await service.requests('/createLiveMatch')
  // Players are sent in the order of picking: ids(102, 10) gives 102 to 111, and 101 follows
  // because Ann was taken out and put back.
  assert.deepEqual(creation?.body, {
    team1Id: 11,
    team2Id: 12,
    isTeam1CaptainNew: false,
    isTeam2CaptainNew: false,
    isTeam1WicketKeeperNew: false,
    isTeam2WicketKeeperNew: false,
    team1Captain: 101,
    team2Captain: 201,
    team1WicketKeeper: 105,
    team2WicketKeeper: 205,
    team1Players: [...ids(102, 10), 101],
    team2Players: ids(201, 11),
    overs: 2,
    team1NewPlayers: [],
    team2NewPlayers: [],
    playersBattingPosition: {},
    playersLatestJerseyNumbers: {},
    actionsBeforeSave: [],
    umpire1Id: 900,
    umpire1TeamId: null,
    umpireTP1Id: 0,
    umpire2Id: 0,
    umpire2TeamId: null,
    umpireTP2Id: 0,
  })
  await goBack(page)
  await see(page, 'Pick from where you left', 'Otters')
})

test('overs and umpires are settled, and players come from the club and from nowhere', async () => {
  const page = await openHub()
  await openPreview(page)
  await press(page, '2 Overs')
  await press(page, '5')
  await press(page, 'Save')
  await see(page, '5 Overs')

  // Opens the field of an umpire, types part of a name and presses the match. Whether players or
  // teams are searched depends on the switch pressed before the call.
  const find = async (umpire: string, text: string, found: string) => {
    await press(page, umpire)
    await page.getByRole('textbox').fill(text)
    await pressButton(page, found)
  }
  await press(page, 'Player')
  await find('Umpire 1', 'gus', 'Gus Gray')
  await press(page, 'Team')
  await find('Umpire 2', 'blue', 'Blue Jays')
  await press(page, 'Select Player 2')
  await press(page, 'Zoe Yates')
  await see(page, 'Gus Gray', 'Zoe Yates')
  await picture(page, 'setup-umpires')
  await press(page, 'Continue')

  await press(page, 'Add New Player')
  await press(page, 'First Name')
  await page.keyboard.type('Zed')
  await press(page, 'Last Name')
  await page.keyboard.type('Zander')
  await picture(page, 'setup-new-player')
  await page.getByRole('dialog').getByText('Continue').click()
  await see(page, 'Zed Zander', 'ID - N/A')

  await press(page, 'Add Players from Club')
  await page.getByRole('textbox').fill('mia')
  await pick(page, 'Mia North')
  await picture(page, 'setup-club-players')
  await press(page, 'Done')
  await pick(page, 'Ann Archer')
  // Zed counts from being added and Mia from the club's list, so Ann is the third.
  await page.getByLabel('3 / 11').filter({ visible: true }).waitFor()
  // Eleven are not required here: three players on one side and one on the other lead on to the
  // toss.
  await press(page, 'Continue')
  await pick(page, 'Eli East')
  await press(page, 'Continue')
  await see(page, 'Toss Won By')

  const [creation] = await service.requests('/createLiveMatch')
  const body = creation?.body as Record<string, unknown>
  const [zed, mia] = body.team1NewPlayers as { firstName: string; newPlayerId: number }[]
  assert.equal(zed?.firstName, 'Zed')
  assert.deepEqual(mia, { newPlayerId: 402, firstName: 'Mia North', lastName: '' })
  // New players stay out of team1Players, which holds Ann alone. Gus Gray, third of the Blue Jays,
  // is umpire 203. The second umpire is given as team 12 and its player 212, with umpire2Id null.
  // Ids that were searched for are strings, unlike 101.
  assert.deepEqual(
    [body.overs, body.team1Players, body.umpire1Id, body.umpire2Id, body.umpire2TeamId, body.umpireTP2Id],
    [5, [101], '203', null, '12', '212'],
  )
})

test('the lists are filtered, and say when a league has no matches', async () => {
  // The first league gets club 38131 and the second club 12. The second name carries an HTML
  // entity, which the screen has to show as a plain "&".
  const leagues = ['Merrowfield League', 'Moor &amp; Fen'].map((clubName, index) => ({
    clubId: index ? 12 : 38131,
    clubName,
    role: 'Playing',
    sport: 'Cricket',
  }))
  // Planned before the hub is opened, since the app asks for the clubs on its way there.
  await service.answer({ path: '/my-clubs', body: { responseState: true, data: leagues } })
  const page = await openHub({ width: 320, height: 568 })
  await pressButton(page, 'Filters')
  await press(page, 'Filter by date')
  // The date input takes year, month and day, while the app shows the day first. The first Save
  // takes the date over, the second applies the filter.
  await page.locator('input[type=date]').fill('2026-05-12')
  await press(page, 'Save')
  await see(page, '12/05/2026')
  await press(page, 'Save')
  await seeNot(page, 'Red Hawks')
  await see(page, 'Otters')
  await picture(page, 'setup-filtered')

  await press(page, 'Merrowfield League')
  await press(page, 'Moor & Fen')
  await see(page, "There aren't any matches available for scoring with the Moor & Fen.")
  await picture(page, 'setup-no-matches')
})

test('a match is handed to another scorer', async () => {
  const page = await openHub()
  await press(page, 'Lions')
  await press(page, 'Change Scorer')
  const name = page.getByRole('textbox')
  // Two letters are one too few and bring the message; "ann" has the three that a search needs.
  await name.fill('an')
  await press(page, 'Search')
  await see(page, 'Please enter minimum 3 characters of search string')
  await press(page, 'OK')
  await name.fill('ann')
  await press(page, 'Search')
  await press(page, 'Ann Archer')

  // The refusal is planned for one request, so the second Save goes through.
  await service.refuse('/saveChangeScorer', 'Ann is busy.')
  await press(page, 'Save')
  await see(page, 'Ann is busy.')
  await press(page, 'Ok')
  await picture(page, 'setup-change-scorer')
  await press(page, 'Save')
  await see(page, 'Upcoming games')
  await seeNot(page, 'Pick from where you left')
  // The last request is the accepted one. The scorer is named by the id of Ann's account, 8, and
  // not by her player id, 101.
  const change = (await service.requests('/saveChangeScorer')).at(-1)
  assert.deepEqual([change?.query.matchId, change?.query.scorer], ['9001', '8'])
})
