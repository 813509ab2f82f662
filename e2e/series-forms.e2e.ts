/*
 * Fills in the forms for series, divisions and leagues in a browser and compares the requests they
 * send with what was typed. The tests share one service and begin on the page of a league. They
 * alternate between faults that the form finds itself, refusals set up on the service just before
 * a button is pressed, and a final success. After a success they often open the saved thing again
 * to see that it comes back as sent. Short messages must be gone before the next one is expected,
 * which explains many of the waits.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { startForTests } from './service'
import {
  choose,
  fill,
  goBack,
  isThere,
  openTab,
  pictureAtRest,
  press,
  pressButton,
  see,
  seeNot,
  settle,
  shown,
  visitLeague,
} from './steps'

const service = startForTests()

/** Opens a form of the control panel. */
async function openForm(page: Page, name: string) {
  // Needs the page of a league to be open, as the control panel is reached from there.
  await press(page, 'Control Panel')
  await press(page, name)
}

/** While a short message shows, others but failures are dropped. */
const toastGone = (page: Page) => page.getByText(/^1\. /).waitFor({ state: 'detached' })

test('a series is created with its rules, and opens with them', async () => {
  const page = await visitLeague(service)
  await openForm(page, 'Create Standard Series')
  await see(page, 'Series Format', 'Twenty20')
  await picture(page, 'series-form')

  await page.getByRole('switch').click()
  await fill(page, 'From', '1')
  // A Twenty20 innings has 20 overs, so an end at 25 breaks the limit. The form must say so and
  // stay open.
  await fill(page, 'TO', '25')
  await pressButton(page, 'Create Standard Series')
  await see(page, 'End over must not exceed Max Overs', 'Cannot be beyond max. overs per innings (20)')
  await picture(page, 'series-form-errors')
  await fill(page, 'TO', '6')
  await press(page, 'Add Power play')
  // The fields now meant are those of the new row; the first power play keeps 1 to 6, as the saved
  // body shows.
  await fill(page, 'From', '4')
  await fill(page, 'TO', '10')
  await see(page, 'Power plays cannot overlap')
  await picture(page, 'series-form-overlap')
  // From 4 the second power play ran into the first, which ends at 6. Starting at 6 is accepted,
  // so two of them may share the over where they meet.
  await fill(page, 'From', '6')
  await seeNot(page, 'Power plays cannot overlap')

  await press(page, 'Basic Details')
  await fill(page, 'Series Name', 'Autumn Plate')
  await press(page, 'Limited')
  await fill(page, 'How many?', '15')
  await shown(page, 'How many?').scrollIntoViewIfNeeded()
  await picture(page, 'series-form-details')
  // The numbered message of the failed attempt has to leave first, or the message of success would
  // not appear.
  await toastGone(page)
  await pressButton(page, 'Create Standard Series')
  await see(page, 'Series created successfully')
  const created = await service.sentBody('/series/standard')
  // The limit goes out as a number together with its switch. The ranking was not touched, so its
  // value is the one the form starts with.
  assert.deepEqual(
    [created.teamLimit, created.rankingOrder, created.powerPlay, created.name],
    [
      { hasLimit: true, count: 15 },
      'nrr,points,wins,winpercent,H2H',
      [
        { from: 1, to: 6 },
        { from: 6, to: 10 },
      ],
      'Autumn Plate',
    ],
  )

  await seeNot(page, 'Series created successfully')
  await press(page, 'All Series')
  await press(page, 'Autumn Plate')
  await openTab(page, 'Series')
  await press(page, 'Autumn Plate')
  // The screen of the series has to come to rest before its action is pressed.
  await settle(page)
  await press(page, 'Edit Series')
  await see(page, 'Edit Standard Series')
  await press(page, 'Basic Details')
  await see(page, 'Autumn Plate', '15')
  await pressButton(page, 'Delete')
  await see(page, 'Are you sure want to delete power play')
  await pictureAtRest(page, 'series-power-play-delete')
  // Refuses the removal of the second power play. The dialog must stay open with the reason, and
  // the row must still be there after Cancel.
  await service.answer({ path: '/powerplay/2', status: 400, body: { error: true, message: { text: 'It is in use.' } } })
  // Searched within the dialog, because the form behind it has Delete buttons of its own.
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click()
  await see(page, 'It is in use.')
  await picture(page, 'series-power-play-kept')
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click()
  await see(page, '10')

  await seeNot(page, 'It is in use.')
  // A Test has no power plays, so their section goes, and the save must send an empty list even
  // though the series still had some.
  await choose(page, 'Format', 'Test Match')
  assert.equal(await isThere(page, 'Power Play'), 0)
  await pressButton(page, 'Edit Standard Series')
  await see(page, 'Series updated successfully')
  assert.deepEqual((await service.sentBody('/standard')).powerPlay, [])
})

test('a squad without a limit keeps it; pair cricket has rules of its own; settings that are missing are not made up', async () => {
  const page = await visitLeague(service)
  await openTab(page, 'Series')
  // Opens a series by its name and then one of its actions. It starts from the list of series, so
  // the caller has to be there.
  const edit = async (name: string, action: string) => {
    await press(page, name)
    await settle(page)
    await press(page, action)
  }
  await edit('Midweek League', 'Edit Series')
  await see(page, 'Edit Standard Series')
  await press(page, 'Basic Details')
  await see(page, '01/04/2026', 'Leather Ball')
  // This series was stored without a limit. The form must show that choice, and the save below
  // must send hasLimit false with no count beside it.
  assert.equal(await page.getByRole('tab', { name: 'No Limit', exact: true }).getAttribute('aria-selected'), 'true')
  await press(page, '01/04/2026')
  // The form shows day, month and year, while the date field takes the year first: 2026-05-03
  // appears as 03/05/2026 and is sent as midnight UTC of that day.
  await page.getByLabel('Start Date').last().fill('2026-05-03')
  await press(page, 'Save')
  await see(page, '03/05/2026')

  await choose(page, 'Format', 'Pair Cricket')
  // Typed as text and sent as numbers, 2 and 200.
  await fill(page, 'Max. overs per pair', '2')
  await fill(page, 'Team starting score', '200')
  await shown(page, 'Series Format').scrollIntoViewIfNeeded()
  await pictureAtRest(page, 'series-form-pairs')
  await press(page, 'Series Format')
  await press(page, 'Basic Details')
  await press(page, 'Points Table')
  await pictureAtRest(page, 'series-form-points')
  await shown(page, 'Head to Head').scrollIntoViewIfNeeded()
  await picture(page, 'series-form-ranking')
  await press(page, 'Points Table')
  await press(page, 'Other')
  await press(page, 'Select')
  await page.getByPlaceholder('Search...').fill('Evenings')
  await pictureAtRest(page, 'series-form-other')
  // No tag of this name exists yet, so the search offers to create it. Ticking that entry both
  // makes the tag and selects it for the series.
  await page.getByRole('checkbox', { name: 'Create "Evenings"' }).click()
  await pressButton(page, 'Edit Standard Series')
  await see(page, 'Series updated successfully')
  const { teamLimit, startDate, format, startScore, pairOvers, tags } = await service.sentBody('/standard')
  assert.deepEqual(
    [teamLimit, startDate, format, startScore, pairOvers, tags],
    [{ hasLimit: false }, '2026-05-03T00:00:00Z', 'Pair Cricket', 200, 2, ['Evenings']],
  )

  // Without its stored settings a form would show made-up ones, and saving would write them over
  // the real ones. So there must be no button to save, only a way to try again.
  await service.refuseResource('/details', 'Not now')
  await edit('Spring Cup', 'Edit Series')
  await see(page, 'Not now')
  await pictureAtRest(page, 'series-form-not-loaded')
  assert.equal(await page.getByRole('button', { name: 'Edit Standard Series' }).count(), 0)
  await press(page, 'Try again')
  await see(page, 'Series Format')
})

test('an advanced series gets its divisions, then their settings', async () => {
  const page = await visitLeague(service)
  await openForm(page, 'Create Advanced Series')
  await fill(page, 'Series Name', 'Premier Shield')
  // The number decides how many name fields there are. Only two of the three are filled, so
  // Continue must ask for the third.
  await fill(page, 'No. of Divisions', '3')
  await fill(page, 'Division 1', 'Gold')
  await fill(page, 'Division 2', 'Silver')
  await pressButton(page, 'Continue')
  await see(page, 'Division name is required')
  await pictureAtRest(page, 'advanced-series-errors')
  await fill(page, 'Division 3', 'Bronze')
  // Removes the second division, Silver. Bronze moves up into its place, and the number of
  // divisions falls to 2 by itself.
  await page.getByRole('button', { name: 'Delete' }).nth(1).click()
  await seeNot(page, 'Division 3')
  await see(page, 'Gold', 'Bronze', '2')
  await picture(page, 'advanced-series')

  await page.context().setOffline(true)
  await pressButton(page, 'Continue')
  await see(page, 'No Internet')
  await pictureAtRest(page, 'advanced-series-offline')
  await press(page, 'OK')
  await page.context().setOffline(false)
  // Neither the lost network nor the refusal that follows may cost the scorer what was typed.
  await see(page, 'Premier Shield', 'Gold', 'Bronze')
  await service.refuseResource('/series/pro', 'There are too many series.')
  await pressButton(page, 'Continue')
  await see(page, 'There are too many series.')
  await see(page, 'Premier Shield', 'Gold', 'Bronze')
  await seeNot(page, 'There are too many series.')
  // A smaller number cuts divisions from the end, so Bronze goes and Gold stays.
  await fill(page, 'No. of Divisions', '1')
  await seeNot(page, 'Division 2')
  await page.getByRole('button', { name: 'Continue' }).dblclick()
  await see(page, 'Series created successfully', 'Create Advanced Series')
  // One request was refused and one succeeded. The attempt made offline did not arrive, and the
  // double click added no second series.
  assert.equal((await service.requests('/series/pro')).length, 2)
  // The number of divisions goes out as the text that was typed, not as a number.
  const { divisions, divisionCount } = await service.sentBody('/series/pro')
  assert.deepEqual([divisions, divisionCount], [[{ name: 'Gold' }], '1'])

  await press(page, 'Basic Details')
  await see(page, 'Groups')
  // The series already exists at this step and only the settings of its divisions are asked for.
  // Name and start date are therefore not on the form, and the body checked below must not contain
  // them either.
  assert.deepEqual([await isThere(page, 'Series Name'), await isThere(page, 'Start Date')], [0, 0])
  await picture(page, 'advanced-series-settings')
  await seeNot(page, 'Series created successfully')
  await choose(page, 'Format', '100 Ball')
  await pressButton(page, 'Create Advanced Series')
  await see(page, 'Divisions updated successfully', 'Control Panel')
  const { sameSettings, divisionData } = await service.sentBody('/pro/divisions')
  // The flag is sent as text, so a comparison with the boolean would fail.
  assert.equal(sameSettings, 'true')
  assert.equal('name' in (divisionData as object) || 'startDate' in (divisionData as object), false)

  await openTab(page, 'Series')
  // The format chosen as "100 Ball" is listed as "100b". A division is listed with the name of its
  // series in brackets.
  await see(page, 'Gold (Premier Shield)', 'Series Type: 100b')
  await picture(page, 'advanced-series-listed')
  await seeNot(page, 'Divisions updated successfully')
  await press(page, 'Premier Shield')
  await settle(page)
  await press(page, 'Update Adavanced Series')
  await see(page, 'Update Advanced Series')
  await fill(page, 'Series Name', 'Premier Plate')
  await picture(page, 'advanced-series-rename')
  await pressButton(page, 'Submit')
  // Renaming the series must also change the name in brackets behind its division.
  await see(page, 'Series updated successfully', 'Gold (Premier Plate)')
  await seeNot(page, 'Series updated successfully')

  await openForm(page, 'Create Advanced Series')
  for (const [label, text] of Object.entries({ 'Series Name': 'Lost', 'No. of Divisions': '1', 'Division 1': 'A' })) {
    await fill(page, label, text)
  }
  // A success that tells nothing about the new series gives the second step nothing to work on.
  // The form then shows the message and returns to the control panel.
  await service.answer({ path: '/series/pro', body: { status: 'Success', message: { text: 'Series noted' } } })
  await pressButton(page, 'Continue')
  await see(page, 'Series noted', 'Control Panel')
})

test('a division is added to an advanced series, and changed', async () => {
  const page = await visitLeague(service)
  await openTab(page, 'Series')
  await press(page, 'Premier League')
  await settle(page)
  await press(page, 'Add Division')
  await press(page, 'Basic Details')
  await fill(page, 'Division Name', 'Division C')
  await pressButton(page, 'Add Division')
  await see(page, 'Division created successfully', 'Division C (Premier League)')
  await seeNot(page, 'Division created successfully')

  await press(page, 'Division C (Premier League)')
  await settle(page)
  await press(page, 'Edit Division')
  await press(page, 'Basic Details')
  await see(page, 'Division C')
  // This field is on the form for editing a division, and the value is sent as the number 8.
  await fill(page, 'Max. Players per side', '8')
  await picture(page, 'division-form')
  await pressButton(page, 'Edit Division')
  await see(page, 'Division updated successfully')
  // Adding and changing a division are told apart by the method; the last PUT is the change. Its
  // path must name both the series and the division.
  const { path, body } = (await service.requests()).findLast(({ method }) => method === 'PUT')!
  assert.match(path, /\/series\/[\w-]+\/pro\/division\/[\w-]+$/)
  const { divisionData } = body as { divisionData: Record<string, unknown> }
  assert.deepEqual([divisionData.name, divisionData.maximumPlayers], ['Division C', 8])
})

test('the tables of a league stay with its current series when that gets another name', async () => {
  const details = { clubName: 'Merrowfield League', canApprovePlayers: 1 }
  // Makes Spring Cup the current series of the league, which is the one renamed below.
  await service.replyAlways('/getLeagueDetails', { ...details, currentSeries: 'Spring Cup' })
  const page = await visitLeague(service)
  await openTab(page, 'Series')
  await press(page, 'Spring Cup')
  await settle(page)
  await press(page, 'Edit Series')
  await press(page, 'Basic Details')
  await fill(page, 'Series Name', 'Spring Plate')
  await service.reset()
  // Has to be in place before the form is sent, because the league may be read again right after
  // the save and must then name the renamed series.
  await service.replyAlways('/getLeagueDetails', { ...details, currentSeries: 'Spring Plate' })
  await pressButton(page, 'Edit Standard Series')
  await see(page, 'Series updated successfully', 'Spring Plate')
  await openTab(page, 'Points Table')
  // The table must follow the new name and still list its teams.
  await see(page, 'Spring Plate', 'Cranes')
})

test('a new league opens its page; a refused one keeps what was typed', async () => {
  const page = await visitLeague(service)
  await goBack(page)
  await pressButton(page, 'Menu')
  await press(page, 'Register League')
  await see(page, 'Enter League Name', 'sam@merrowfield.example')
  await pressButton(page, 'Create League')
  // Required fields are reported together, before anything is sent. The number of teams is not
  // among them, and its own fault shows only after the wrong word is typed.
  await see(page, 'League Name is required', 'City is required', 'Country is required')
  await pictureAtRest(page, 'new-league-errors')
  for (const [label, text] of Object.entries({
    'Enter League Name': 'Dales League',
    'Enter City': 'Leeds',
    'Enter State': 'Yorkshire',
    'No Of Teams': 'twelve',
  })) {
    await fill(page, label, text)
  }
  await choose(page, 'Country', 'United Kingdom')
  await pressButton(page, 'Create League')
  await see(page, 'No of Teams must be a number')
  await fill(page, 'No Of Teams', '12')

  // The name is refused by the service, not by the form. Closing the message must lead back to the
  // form with all entries, ready to be sent again.
  await service.refuse('/createUpdateLeague', 'The name is taken.')
  await pressButton(page, 'Create League')
  await see(page, 'Error!', 'The name is taken.')
  await pictureAtRest(page, 'new-league-refused')
  await press(page, 'Ok')
  await see(page, 'Dales League', 'Leeds', '12')
  await picture(page, 'new-league')
  await pressButton(page, 'Create League')
  await see(page, 'Success', 'Dales League has been created.')
  const { estimatedCount, country } = await service.sentBody('/createUpdateLeague')
  // The number of teams goes out as a number, and the country as its three-letter code instead of
  // the name on the screen.
  assert.deepEqual([estimatedCount, country], [12, 'GBR'])
  await pictureAtRest(page, 'new-league-created')
  await press(page, 'Ok')
  await see(page, 'Leeds, GBR')
  await goBack(page)
  // Going back from the new league must not lead to the form that created it, where it could be
  // sent a second time.
  await seeNot(page, 'Enter League Name')

  await pressButton(page, 'Menu')
  await press(page, 'Register League')
  // From here on only requests of the second league count, which the last check relies on.
  await service.clearRequests()
  const kabaddi = { 'Enter League Name': 'Dales Kabaddi', 'Enter City': 'Leeds', 'Enter State': 'Yorkshire' }
  for (const [label, text] of Object.entries({ ...kabaddi, 'No Of Teams': '4' })) await fill(page, label, text)
  await choose(page, 'Sport', 'Kabaddi')
  await choose(page, 'Country', 'United Kingdom')
  await pressButton(page, 'Create League')
  await see(page, 'Success', 'Dales Kabaddi has been created.')
  await press(page, 'Ok')
  await seeNot(page, 'Enter League Name')
  // The form for a kabaddi league closes without opening the new league, so no details are asked
  // for. The wait above comes first, because a count taken at once could be 0 too early.
  assert.equal((await service.requests('/getLeagueDetails')).length, 0)
})
