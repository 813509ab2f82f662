/*
 * Works through the pages of a league as its administrator does: fixtures, teams, approvals and
 * the players of a team. Each test opens a page of its own on the shared service, goes through the
 * forms, and then checks the recorded request, the lists on the page or both. Requests for
 * fixtures and teams carry encrypted ids, so the expected values are built with encryptId from the
 * plain numbers. Several tests refuse, delay or drop a request or its reply; this is arranged just
 * before the press it concerns, so these steps cannot change places.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { startForTests } from './service'
import {
  choose,
  eventually,
  fill,
  goBack,
  holdBack,
  isThere,
  loseReply,
  openTab,
  pictureAtRest,
  press,
  pressButton,
  see,
  seeNot,
  settle,
  shown,
  visit,
  visitLeague,
} from './steps'
import { encryptId } from '../service/keys'

const service = startForTests()

/**
 * The league's id as the bodies of new fixtures and teams carry it.
 */
const league = encryptId(38131)

test('a new fixture joins the schedule of its league', async () => {
  const page = await visitLeague(service)
  await press(page, 'Control Panel')
  await press(page, 'Create Schedule')
  await see(page, 'Basic Details', 'Midweek League', 'Match Officials')
  await pictureAtRest(page, 'fixture-new')

  await choose(page, 'Team 1', 'Harriers')
  await choose(page, 'Series', 'Spring Cup')
  // Cranes is chosen under Spring Cup only to be dropped: once the series is Midweek League again,
  // the team must no longer stand in the form.
  await choose(page, 'Team 1', 'Cranes')
  await choose(page, 'Series', 'Midweek League')
  assert.equal(await isThere(page, 'Cranes'), 0)
  await choose(page, 'Team 1', 'Otters')
  // Both of these count as choices but leave differently: TBD as null in teamTwoId, No Ground as
  // an empty string in groundId.
  await choose(page, 'Team 2', 'TBD')
  await choose(page, 'Ground', 'No Ground')
  await press(page, 'Start Date')
  await page.getByRole('dialog').getByLabel('Start Date').fill('2027-03-05')
  await press(page, 'Save')
  await press(page, 'Start Time')
  await page.getByRole('dialog').getByLabel('Start Time').fill('09:05')
  await press(page, 'Save')
  // The date filled in as 2027-03-05 is shown with the day first here, and as Mar 05, 2027 in the
  // schedule.
  await see(page, '05/03/2027', '09:05')
  await picture(page, 'fixture-basic')

  await press(page, 'Basic Details')
  await press(page, 'Match Officials')
  await press(page, 'Umpire 1')
  await page.getByLabel('Umpire 1').fill('una')
  await press(page, 'Una Grant')
  await pictureAtRest(page, 'fixture-officials')
  await press(page, 'Create Schedule')
  await see(page, 'Fixture created successfully')
  const { method, path, body } = await service.sent('/fixture')
  // The token is only checked for being there, and is taken out so that the rest can be compared
  // as a whole.
  const { token, ...fixture } = body as Record<string, unknown>
  assert.ok(token)
  // Series 72 is Midweek League, the one chosen last. It goes into the path, while the league goes
  // into the body.
  assert.deepEqual([method, path], ['POST', `/core/series/${encryptId(72)}/fixture`])
  // Una Grant is sent as entity 900 of type umpire, with no team. Fields that nobody touched are
  // sent empty instead of being left out.
  assert.deepEqual(fixture, {
    leagueId: league,
    forceProceed: 0,
    teamOneId: encryptId(21),
    teamTwoId: null,
    matchType: 'league',
    startDateTime: '2027-03-5T09:05:00.000Z',
    groundId: '',
    umpires: [{ entityId: encryptId(900), teamId: '', entityType: 'umpire' }],
    scorers: [],
    matchManager: '',
    publicNotes: '',
    privateNotes: '',
    sendNotifications: 0,
  })
  await openTab(page, 'Matches')
  await press(page, 'Schedule')
  await see(page, 'Mar 05, 2027')
  await shown(page, 'Mar 05, 2027').scrollIntoViewIfNeeded()
  await pictureAtRest(page, 'fixture-in-schedule')

  await press(page, 'Live Scoring')
  await page.getByRole('button', { name: 'Otters vs TBD' }).press('Enter')
  await press(page, 'Start Live Scoring')
  await see(page, 'Umpire 1', 'Una Grant', '09:05 AM')
  await picture(page, 'fixture-ready-to-score')
})

test('a changed fixture keeps its officials, and a team sends one of its players', async () => {
  const page = await visitLeague(service)
  await openTab(page, 'Matches')
  await press(page, 'Schedule')
  // As a keyboard does: the card holds a button of its own for that.
  await page.getByRole('button', { name: 'Harriers vs Kestrels' }).press('Enter')
  await press(page, 'Edit Schedule')
  await see(page, 'Update Schedule', 'Harriers', 'Kestrels', 'hh:mm')
  await press(page, 'Match Officials')
  await see(page, 'Una Grant')
  await press(page, 'Add Umpire')
  await page.getByRole('radio', { name: 'Team' }).click()
  await press(page, 'Umpire 2')
  await page.getByLabel('Umpire 2').fill('ott')
  await press(page, 'Otters')
  // This choice is made to be lost. Clearing the team takes the player field away, and choosing
  // Otters again must bring it back without Arun Mehta, or a player would be sent whom nobody
  // chose the second time.
  await choose(page, 'Select Player 2', 'Arun Mehta')
  await press(page, 'Umpire 2')
  await page.getByLabel('Clear', { exact: true }).click()
  await seeNot(page, 'Select Player 2')
  await press(page, 'Otters')
  await see(page, 'Select Player 2')
  assert.equal(await isThere(page, 'Arun Mehta'), 0)
  await choose(page, 'Select Player 2', 'Bill Carter')
  await pictureAtRest(page, 'fixture-edit')
  await press(page, 'Others')
  await page.getByLabel('Public Notes', { exact: true }).fill('Bring your own tea.')
  await pictureAtRest(page, 'fixture-others')
  await shown(page, 'Update Schedule').last().click()
  await see(page, 'Fixture updated successfully')
  const { path, body } = await service.sent(`/fixture/${encryptId(507)}`)
  assert.equal(path, `/core/series/${encryptId(72)}/fixture/${encryptId(507)}`)
  const { groundId, umpires } = body as Record<string, unknown>
  assert.equal(groundId, encryptId(1))
  // The umpire who was there before stays first and unchanged. The one sent by a team has type
  // team, the player's id 302 as entityId and the id of Otters, 21, as teamId.
  assert.deepEqual(umpires, [
    { entityId: encryptId(900), teamId: '', entityType: 'umpire' },
    { entityId: encryptId(302), teamId: encryptId(21), entityType: 'team' },
  ])
})

test('a fixture is changed as another administrator has left it', async () => {
  const [page, other] = await Promise.all([visitLeague(service), visitLeague(service)])
  const openFixture = async (administrator: Page) => {
    await administrator.getByRole('button', { name: 'Harriers vs Kestrels' }).press('Enter')
    await press(administrator, 'Edit Schedule')
    await see(administrator, 'Update Schedule', 'Harriers')
  }
  // Both pages load the schedule before either changes anything, so the list on the first page is
  // out of date once the other has saved.
  for (const administrator of [page, other]) {
    await openTab(administrator, 'Matches')
    await press(administrator, 'Schedule')
    await see(administrator, 'Harriers')
  }
  await openFixture(other)
  await choose(other, 'Ground', 'Mill Lane')
  await press(other, 'Update Schedule')
  await see(other, 'Fixture updated successfully')

  // Both administrators save to the same path. With the other's request forgotten, the body read
  // below can only come from this page.
  await service.clearRequests()
  await openFixture(page)
  await see(page, 'Mill Lane')
  await press(page, 'Others')
  await page.getByLabel('Public Notes', { exact: true }).fill('Bring your own tea.')
  await press(page, 'Update Schedule')
  const { groundId, publicNotes } = await service.sentBody(`/fixture/${encryptId(507)}`)
  // Ground 2 is Mill Lane, which only the other administrator chose. Changing the notes must not
  // put the earlier ground back.
  assert.deepEqual({ groundId, publicNotes }, { groundId: encryptId(2), publicNotes: 'Bring your own tea.' })
})

test('what is created on a slow line joins its list also when the form has been left', async () => {
  const page = await visitLeague(service)
  await openTab(page, 'Teams')
  await press(page, 'Create Team')
  await fill(page, 'Team Name', 'Late Owls')
  await fill(page, 'Team Code', 'OWL')
  // The request waits until letThrough is called, so the form is closed before the service has
  // heard of the team.
  const letThrough = await holdBack(page, '/team', 'requests')
  await shown(page, 'Create Team').last().click()
  await pressButton(page, 'Close')
  // Kestrels shows that the list is back on the screen. Only then is the request let go, and the
  // list has to take in the new team although its form is gone.
  await see(page, 'Kestrels')
  letThrough()
  await see(page, 'Team created successfully', 'Late Owls')
})

test('a team that is put into a division is in its list', async () => {
  const page = await visitLeague(service)
  await press(page, 'Control Panel')
  await press(page, 'Create Team')
  await choose(page, 'Series Name', 'Premier League')
  await choose(page, 'Division', 'Division B')
  await fill(page, 'Team Name', 'Late Owls')
  await fill(page, 'Team Code', 'OWL')
  await shown(page, 'Create Team').last().click()
  await see(page, 'Team created successfully')
  await openTab(page, 'Teams')
  // The tab opens with Midweek League chosen, so the series has to be changed before the new team
  // can be in the list.
  await shown(page, 'Midweek League').first().click()
  await page.getByRole('radio', { name: 'Premier League', exact: true }).click()
  await see(page, 'Late Owls')
})

test('what an administrator does stands also when only the reply is lost', async () => {
  const page = await visitLeague(service)
  await openTab(page, 'Teams')
  await press(page, 'Create Team')
  await fill(page, 'Team Name', 'Late Owls')
  await fill(page, 'Team Code', 'OWL')
  // The service carries out the request and only its answer is lost. The page must still arrive at
  // success, since an error would invite the administrator to create the team twice.
  await loseReply(page, '/team')
  await press(page, 'Create Team')
  await see(page, 'Team created successfully')
  await press(page, 'Late Owls')
  await press(page, 'Delete Team')
  // The same for deleting: the team is gone from the service, so it has to leave the list although
  // no answer came.
  await loseReply(page, '/deleteTeam')
  await press(page, 'OK')
  await seeNot(page, 'Late Owls')
  await see(page, 'Kestrels')

  await openTab(page, 'Matches')
  await press(page, 'Schedule')
  await press(page, 'Create Schedule')
  await choose(page, 'Team 1', 'Harriers')
  await choose(page, 'Ground', 'Riverside Oval')
  await loseReply(page, '/fixture')
  await press(page, 'Create Schedule')
  // After a lost reply the page says this instead of Fixture created successfully, so the two
  // messages are not interchangeable here.
  await see(page, 'Data updated successfully')
  await seeNot(page, 'Data updated successfully')
  await page.getByRole('button', { name: 'Harriers vs TBD' }).press('Enter')
  await press(page, 'Delete Schedule')
  await loseReply(page, '/deleteFixture')
  await press(page, 'Delete')
  await see(page, 'Fixture Deleted Successfully')
  assert.equal(await isThere(page, 'Something went wrong, please try again'), 0)
})

test('a fixture that the service never heard of counts as created by no other one like it', async () => {
  const page = await visitLeague(service)
  const createSemiFinal = async () => {
    await press(page, 'Control Panel')
    // Listening starts before the press, because a response that came sooner would be missed. The
    // form is filled in only when the schedule has arrived.
    const schedule = page.waitForResponse((response) => response.url().includes('/getSchedule'))
    await press(page, 'Create Schedule')
    await schedule
    await choose(page, 'Match Type', 'Semi Final')
    await press(page, 'Create Schedule')
  }
  await createSemiFinal()
  await see(page, 'Fixture created successfully')
  await seeNot(page, 'Match Type')
  // From here the request is dropped in the browser and never reaches the service. The semi final
  // created before looks just like this one, so finding it in the schedule must not pass for
  // success.
  await page.route('**/fixture', (route) => route.abort())
  await createSemiFinal()
  await see(page, 'Something went wrong, please try again', 'Match Type')
  await page.unroute('**/fixture')
  // The form was kept with its choices after the failure, so it can be sent again as it stands
  // once the route is open.
  await press(page, 'Create Schedule')
  await see(page, 'Fixture created successfully')
})

test('players who wait are let in or turned away one at a time', async () => {
  const page = await visitLeague(service)
  // The number is part of the menu entry, so each opening also checks the count: 2 at first, still
  // 2 after the refusal, 1 after the approval.
  const openApprovals = async (waiting: number) => {
    await press(page, 'Control Panel')
    await see(page, `Approve Players (${waiting})`)
    await press(page, `Approve Players (${waiting})`)
  }
  const decide = async (name: string, decision: 'Approve' | 'Reject') => {
    await page.getByLabel(`Decide on ${name}`).click()
    await see(page, decision)
    await pictureAtRest(page, 'approvals-sheet')
    await press(page, decision)
  }
  await openApprovals(2)
  await press(page, 'Theo Radley')
  await see(page, 'Joining Team', 'Harriers', 'N/A')
  await pictureAtRest(page, 'approvals')

  // Only the first attempt is refused. Theo Radley has to stay in the list, and the same decision
  // goes through later.
  await service.refuse('/approvePlayer', 'The season has ended.')
  await decide('Theo Radley', 'Approve')
  await see(page, 'The season has ended.')
  await picture(page, 'approvals-refused')
  await press(page, 'Ok')
  await goBack(page)
  await openApprovals(2)
  await decide('Theo Radley', 'Approve')
  // Waits for this one entry to go. Nora Quayle must still be there, as a decision concerns one
  // player only.
  await page.getByLabel('Decide on Theo Radley').waitFor({ state: 'detached' })
  await see(page, 'Nora Quayle')
  await goBack(page)
  await openApprovals(1)
  await decide('Nora Quayle', 'Reject')
  await see(page, 'No players awaiting approval.')
  await picture(page, 'approvals-none')
  await goBack(page)

  await press(page, 'Control Panel')
  await press(page, 'Player Profile Claims (1)')
  await press(page, 'Mia North')
  await see(page, 'mia@merrowfield.example')
  await pictureAtRest(page, 'claims')
  // Others have claimed theirs since the page of the league was opened.
  const details = { clubName: 'Merrowfield League', canApproveProfileClaims: 1, profileClaimsCount: 3 }
  // The menu said 1 before, so counting down on the page would give 0. The 3 expected at the end
  // can only come from asking the service again after the approval.
  await service.reply('/getLeagueDetails', details)
  await decide('Mia North', 'Approve')
  await see(page, 'No profile claims at the moment.')
  // One path serves both decisions, and the query tells which of them was taken.
  assert.deepEqual((await service.sent('/approveRejectProfileClaim')).query.action, 'approve')
  await goBack(page)
  await press(page, 'Control Panel')
  await see(page, 'Player Profile Claims (3)')
})

test('a new team joins its series, and keeps what is known of it when it is changed', async () => {
  const page = await visitLeague(service)
  await press(page, 'Control Panel')
  await press(page, 'Create Team')
  await see(page, 'Series Name', 'Midweek League', 'Team Name')
  await pictureAtRest(page, 'team-new')
  await shown(page, 'Create Team').last().click()
  await see(page, 'Team Name is required', 'Team Code is required')
  await picture(page, 'team-required')

  // Premier League has divisions and Winter Nets has groups. What was chosen under the first must
  // not be sent with the second: the body below holds 6501, for Group B, and nothing else of the
  // kind.
  await choose(page, 'Series Name', 'Premier League')
  await choose(page, 'Division', 'Division A')
  await choose(page, 'Series Name', 'Winter Nets')
  await see(page, 'Group')
  await choose(page, 'Group', 'Group B')
  // The ampersand has to come through as typed, both in the request and in the list where the team
  // is looked up later.
  await fill(page, 'Team Name', 'Merrow Wanderers & Friends')
  await fill(page, 'Team Code', 'MWF')
  await page.getByLabel('Description', { exact: true }).fill('Play for fun.')
  await picture(page, 'team-filled')
  await shown(page, 'Create Team').last().click()
  await see(page, 'Team created successfully')
  const { path, body } = await service.sent('/team')
  // Series 65 is Winter Nets, the last one chosen.
  assert.equal(path, `/core/series/${encryptId(65)}/team`)
  const { token, ...team } = body as Record<string, unknown>
  assert.ok(token)
  assert.deepEqual(team, {
    lang: 'en',
    leagueId: league,
    teamCode: 'MWF',
    teamDescription: 'Play for fun.',
    teamName: 'Merrow Wanderers & Friends',
    groupId: 6501,
  })

  await openTab(page, 'Teams')
  await page.getByLabel('Select Series').click()
  await press(page, 'Winter Nets')
  await press(page, 'Merrow Wanderers & Friends')
  await press(page, 'Edit Team')
  await see(page, 'Update Team', 'Play for fun.', 'MWF', 'Group B')
  await pictureAtRest(page, 'team-edit')
  // The refusal is tied to the path of team 503, the one created above. After it the form must
  // still hold what was entered.
  await service.refuseResource(`/team/${encryptId(503)}`, 'The name is taken.')
  await shown(page, 'Update Team').last().click()
  await see(page, 'The name is taken.', 'MWF')
  await picture(page, 'team-refused')
  await seeNot(page, 'The name is taken.')
  await page.getByLabel('Description', { exact: true }).fill('Play for tea.')
  await shown(page, 'Update Team').last().click()
  await see(page, 'Team Updated successfully')
  await settle(page)
  // Opened once more because the success message alone would not show whether the form still
  // brings up the earlier description.
  await press(page, 'Merrow Wanderers & Friends')
  await press(page, 'Edit Team')
  await see(page, 'Play for tea.')
})

test('new players and others of the league join a team', async () => {
  // The numbers of this address return in the request at the end, with seriesId 72 sent as
  // leagueId.
  const page = await visit(service, '/viewTeam.do?clubId=50&seriesId=72&teamId=21')
  await openTab(page, 'Players')
  await press(page, 'Add New Player')
  await see(page, 'New Players', 'Existing Players')
  const dialog = page.getByRole('dialog')
  // There is a Save in the dialog for one new player and another on the page for the whole
  // selection, so this one is looked up inside the dialog.
  const save = dialog.getByText('Save', { exact: true })
  await press(page, 'Add New Player')
  await save.click()
  await see(page, 'Please enter first name', 'Please enter last name', 'Please enter KTL ID')
  await picture(page, 'players-new')
  await fill(page, 'First Name', 'Zoe')
  await fill(page, 'Last Name', 'Featherstonehaugh-Cholmondeley')
  await fill(page, 'KTL ID', 'K1')
  await save.click()
  await dialog.waitFor({ state: 'detached' })
  const row = (name: string) => page.getByRole('checkbox', { name })
  // A player who has just been entered is ticked without a further click.
  assert.equal(await row('Zoe').getAttribute('aria-checked'), 'true')

  // Arranges what the search for one text finds: a single player, after delayMs or at once.
  const find = (text: string, playerID: number, firstName: string, lastName: string, delayMs = 0) => {
    const body = { responseState: true, data: [{ playerID, firstName, lastName }] }
    return service.answer({ path: `/getClubPlayers?searchStr=${text}`, body, delayMs })
  }
  await find('ann', 101, 'Ann', 'Archer')
  await fill(page, 'Player Name', 'ann')
  await row('Ann Archer').click()
  await picture(page, 'players-found')
  // The answer for sid takes a second and the one for ben comes at once, so the older search is
  // answered last.
  await find('sid', 207, 'Sid', 'Stone', 1000)
  await find('ben', 102, 'Ben', 'Brook')
  await fill(page, 'Player Name', 'sid')
  // The text is changed only when the search for sid has been sent. If it changed sooner, that
  // search might never start and no late answer would be tested.
  await eventually(async () => (await service.sent('/getClubPlayers')).query.searchStr === 'sid' || undefined)
  await page.getByLabel('Player Name').fill('ben')
  await row('Ben Brook').click()
  // Waits 1200 ms to outlast the delay of 1000 ms. By then the late answer has come in, and it
  // must not bring Sid Stone into the results for ben.
  await page.waitForTimeout(1200)
  assert.equal(await row('Sid Stone').count(), 0)
  // Takes the tick away again, which is why newPlayers is empty in the request below.
  await row('Zoe').click()

  await service.refuse('/addPlayerToTeam', 'The team is full.')
  await press(page, 'Save')
  await see(page, 'The team is full.')
  await press(page, 'Ok')
  // A refusal must not cost the administrator the selection.
  assert.equal(await row('Ben Brook').getAttribute('aria-checked'), 'true')
  // Forgets the refused request, so that the list below holds only what the double click sends.
  await service.clearRequests()
  await shown(page, 'Save').last().dblclick()
  await see(page, 'Ann Archer')
  const added = await service.requests('/addPlayerToTeam')
  // One body for two clicks. Ann Archer and Ben Brook go together although different searches
  // found them, so a new search must not drop earlier ticks.
  assert.deepEqual(
    added.map(({ body }) => body),
    [{ teamId: 21, clubId: 50, leagueId: 72, playerIds: [101, 102], newPlayers: [] }],
  )
  await pictureAtRest(page, 'players-joined')
})
