/*
 * Drives a browser through the captain's and the umpire's report on match 9100 and checks both
 * what the page shows and what it sends. The tests share one service. A report is reached through
 * Administration on the scorecard, and is often opened a second time to see that what was saved
 * comes back. Replies, refusals and delays are arranged on the service before the press that sends
 * the request, and the recorded bodies are read afterwards. Club 38131 is asked one set of
 * questions and club 50, for the association, another.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { askedFor, startForTests } from './service'
import { choose, fill, isThere, pickFiles, pictureAtRest, press, pressButton, see, seeNot, visit } from './steps'

/** What officials file after a match. */

const service = startForTests()

/** Opens a report from the match centre of 9100, in its own league or in one of the association. */
async function openReport(name: string, { clubId = 38131 } = {}) {
  const page = await visit(service, `/viewScorecard.do?matchId=9100&clubId=${clubId}`)
  await reopenReport(page, name)
  return page
}

/**
 * Needs a scorecard on which Administration can be pressed, so an open form has to be closed or
 * saved first. Waiting for Submit Report means that callers go on with a form that has loaded;
 * where loading is meant to fail, the buttons have to be pressed without this helper.
 */
async function reopenReport(page: Page, name: string) {
  await pressButton(page, 'Administration')
  await press(page, name)
  await see(page, 'Submit Report')
}

/** Sets the first time fields that are empty yet. */
async function setTimes(page: Page, ...times: string[]) {
  // A saved time takes the place of its hh:mm, so first() finds the next empty field at each turn.
  // Times must therefore come in the order of the fields on the page.
  for (const time of times) {
    await page.getByText('hh:mm', { exact: true }).first().click()
    await page.getByRole('dialog').locator('input').fill(time)
    await pressButton(page, 'Save')
    // The dialog has to be gone before the next turn, or the locator could still find the input of
    // the one that is closing.
    await page.getByRole('dialog').waitFor({ state: 'detached' })
  }
}

/** Chooses in the fields with these labels, from the top. */
async function chooseAll(page: Page, choices: Record<string, string>) {
  // One after the other in the order of the object, because a choice can undo another: a new Team
  // empties Player, so Team has to be listed first.
  for (const [field, option] of Object.entries(choices)) await choose(page, field, option)
}

/**
 * Takes one digit for each question in the order listed: '45245' gives 4 for Knowledge of Laws, 5
 * for Laws / Playing Conditions, 2 for Match Management, 4 for Decision Making and 5 for
 * Punctuality. A shorter string would pass undefined to choose, as the exclamation marks check
 * nothing at run time.
 */
const rateUmpire = (page: Page, ratings: string) =>
  chooseAll(page, {
    'Knowledge of Laws': ratings[0]!,
    'Laws / Playing Conditions': ratings[1]!,
    'Match Management': ratings[2]!,
    'Decision Making': ratings[3]!,
    Punctuality: ratings[4]!,
  })

test('a captain rates the umpires, says why one was poor, and finds all of it again', async () => {
  const page = await openReport('Captain Match Report')
  await pictureAtRest(page, 'captain-report')
  await press(page, 'Submit Report')
  // Nothing is filled in yet, so this press may send nothing. The count of two saves further down
  // would show it if it did.
  await see(page, '1. Umpire 1 Arrival Time is required\n2. Required\n3. Required\nso on...')
  await press(page, 'Match Details')
  await see(page, '05/05/2026')
  await pictureAtRest(page, 'captain-report-match')
  await press(page, 'Match Details')

  await press(page, 'Umpire Assessment - Ivo Lamb')
  await setTimes(page, '14:05')
  // The 2 for Match Management is the poor mark that needs a reason. It is saved as u1Asses2, and
  // the text typed below as u1Asses2Feedback.
  await rateUmpire(page, '45245')
  // The same word stands over the field for everything else about the umpire.
  await page.getByText('Feedback', { exact: true }).first().click()
  await page.keyboard.type('Lost count of the balls')
  await pictureAtRest(page, 'captain-report-umpire')
  // Both umpires are asked the same questions under the same labels, so the first card is folded
  // before the second is filled.
  await press(page, 'Umpire Assessment - Ivo Lamb')
  // The second umpire has no name, as the empty u2Name below shows. The exact match keeps this
  // heading apart from the one of Ivo Lamb, which begins with the same words.
  await page.getByText('Umpire Assessment', { exact: true }).click()
  await setTimes(page, '14:10')
  await rateUmpire(page, '44444')
  await page.getByText('Umpire Assessment', { exact: true }).click()
  await press(page, 'Other Feedbacks')
  await choose(page, 'Relative Rating of Umpires', 'Umpire 2 - Slightly Better')

  // The refusal holds for one request. The form has to stay open with its choices, so that the
  // next press can send them again.
  await service.refuse('/saveCaptainMatchReport', 'The report is closed')
  await press(page, 'Submit Report')
  await see(page, 'The report is closed', 'Umpire 2 - Slightly Better')
  // Two quick clicks must make one request. Together with the refused one that gives two, and
  // saves[1] is the one that succeeded.
  await page.getByText('Submit Report').dblclick()
  await see(page, 'Report saved successfully', 'Scorecard')
  await pictureAtRest(page, 'captain-report-saved')
  const saves = await service.requests('/saveCaptainMatchReport')
  assert.equal(saves.length, 2)
  assert.deepEqual(askedFor(saves[1]!), { clubId: '38131', matchId: '9100' })
  const { u1ArrivalTime, u1Asses, u1Asses1, u1Asses2, u1Asses2Feedback, rating, u1Name, u2Name, cTeamName } = saves[1]!
    .body as Record<string, unknown>
  // The time entered as 14:05 leaves as 02:05 pm, and 4, 5 and 2 are the first three digits of
  // '45245', sent as strings.
  assert.deepEqual(
    [u1ArrivalTime, u1Asses, u1Asses1, u1Asses2, u1Asses2Feedback, rating, u1Name, u2Name, cTeamName],
    ['02:05 pm', '4', '5', '2', 'Lost count of the balls', '4', 'Ivo Lamb', '', 'Harriers'],
  )

  await reopenReport(page, 'Captain Match Report')
  await press(page, 'Umpire Assessment - Ivo Lamb')
  await see(page, '14:05', 'Lost count of the balls')
  await press(page, 'Other Feedbacks')
  await see(page, 'Umpire 2 - Slightly Better')
})

test("an umpire's report names the player whom it accuses", async () => {
  const page = await openReport('Umpire Match Report')
  await press(page, 'Match Timings')
  await pictureAtRest(page, 'umpire-report-timings')
  // Here place counts the Start Time and End Time labels on the page from 0, and index picks the
  // label: 0 for the start, 1 for the end. Taking the first empty field, as setTimes does, would
  // put the second innings into the first interval.
  const startAndEnd = async (place: number, times: [string, string]) => {
    for (const [index, time] of times.entries()) {
      await page
        .getByText(index ? 'End Time' : 'Start Time', { exact: false })
        .nth(place)
        .click()
      await page.getByRole('dialog').locator('input').fill(time)
      await pressButton(page, 'Save')
      await page.getByRole('dialog').waitFor({ state: 'detached' })
    }
  }
  // Each innings has three intervals and an interruption behind its own times.
  await startAndEnd(0, ['14:00', '15:20'])
  // Place 0 is the first innings, 1 to 3 are its intervals and 4 is its interruption, which makes
  // 5 the second innings.
  await startAndEnd(5, ['15:40', '17:05'])
  await press(page, 'Match Timings')

  await press(page, 'Reports')
  await chooseAll(page, {
    'Select Report': 'Report - Code of Conduct Violations',
    Team: 'Otters',
    Player: 'Dev Patel',
    'Select Over': '12',
    'Select Ball': '3',
  })
  await setTimes(page, '14:45')
  await fill(page, 'Specific Offence', 'Dissent')
  await pictureAtRest(page, 'umpire-report-incident')
  await press(page, 'Reports')

  await press(page, 'Team Assessment')
  await chooseAll(page, {
    'Home Team - Harriers': 'Met Expectations',
    'Home Team Captain - Liam Marsh': 'Met Expectations',
    'Away Team - Otters': 'Above Expectations',
    'Away Team Captain - Sam Field': 'Below Expectations',
  })
  await pictureAtRest(page, 'umpire-report-teams')
  await press(page, 'Team Assessment')
  await press(page, 'Ground Assessment')
  await chooseAll(page, {
    'Pitch Crease Marking': 'Very Satisfied',
    'Outer Circle (30 yrd) Marking': 'Satisfied',
    'Boundary Marking': 'Very Satisfied',
    'Sight Screen Satisfaction': 'Somewhat Satisfied',
  })
  await page.getByLabel('Other Matters').fill('None')
  await pictureAtRest(page, 'umpire-report-ground')
  await press(page, 'Submit Report')
  await see(page, 'Scorecard')

  // An interval or interruption that was left empty still takes its place in the list, with null
  // for both ends.
  const none = { values1: null, values2: null }
  // Dev Patel goes out as 304 and Otters as 21, over 12 and ball 3 join to 12.3, and 14:45 becomes
  // 02:45 pm. The second save is compared with this object too, with only name and team replaced.
  const incident = {
    incidentType: '5',
    desc: '',
    name: 304,
    team: 21,
    time: '02:45 pm',
    offence: 'Dissent',
    over: '12.3',
  }
  const [saved] = await service.requests('/saveUmpireMatchReport')
  // The four choices about the teams fill asses to asses3 from the top: Met Expectations is 3,
  // Above 2 and Below 4. Those about the ground fill asses4 to asses7, from 1 for Very Satisfied
  // to 3 for Somewhat Satisfied. The comparison is strict, so a key too many or too few fails as
  // well.
  assert.deepEqual(saved!.body, {
    ...{ asses: '3', asses1: '3', asses2: '2', asses3: '4', asses4: '1', asses5: '2', asses6: '1', asses7: '3' },
    ...{ asses8: null, asses9: null, asses10: null, asses11: null, asses12: null, asses13: null },
    ...{ otherMatters: 'None', docLinks: [], groundCondition: '', anyOtherComments: null, matchId: 9100 },
    innings1: { values1: '02:00 pm', values2: '03:20 pm' },
    innings2: { values1: '03:40 pm', values2: '05:05 pm' },
    interval1: [none, none, none],
    interval2: [none, none, none],
    Allowances1: [{ values1: '' }],
    Allowances2: [{ values1: '' }],
    interrupt1: [none],
    interrupt2: [none],
    incidents: [incident],
  })

  await reopenReport(page, 'Umpire Match Report')
  await press(page, 'Reports')
  await see(page, 'Dev Patel', '14:45', '12')
  // The accused player belongs to Otters, so another team must empty the field. Otherwise the
  // report would name a player under the wrong team; the save below has name '' with team 22.
  await choose(page, 'Team', 'Harriers')
  await seeNot(page, 'Dev Patel')
  await press(page, 'Submit Report')
  await see(page, 'Scorecard')
  const { incidents } = (await service.requests('/saveUmpireMatchReport'))[1]!.body as { incidents: unknown[] }
  assert.deepEqual(incidents, [{ ...incident, name: '', team: 22 }])
})

/** An umpire's report for the association that lacks only the home team's behaviour. */
const filed = {
  ...Object.fromEntries(['', 1, 2, 3, 4, 5, 6, 7, 8, 10, 11].map((number) => [`asses${number}`, 1])),
  ...{ startTime1: '2:00 PM', endTime1: '15:20', startTime2: '03:40 pm', endTime2: '05:05 pm' },
  ...{ asses9: 2, asses13: 8, innings1Asses1: '80', innings2Asses1: '85' },
}

test('the association asks its own questions', async () => {
  const page = await openReport('Captain Match Report', { clubId: 50 })
  await press(page, 'Umpire Assessment - Ivo Lamb')
  await page.getByText(/game management/).click()
  await page.getByRole('radio', { name: '10', exact: true }).click()
  await pictureAtRest(page, 'association-captain')
  await press(page, 'Other Feedbacks')
  await see(page, 'Any Other Comments')
  // Any Other Comments has been seen in the same card, so a count of 0 means that the question is
  // not asked and not that the card is still closed.
  assert.equal(await isThere(page, 'Relative Rating of Umpires'), 0)
  await pressButton(page, 'Close')

  await reopenReport(page, 'Umpire Match Report')
  await press(page, 'Toss and Field Report')
  await page.getByText(/pitch correctly marked/).waitFor()
  // No answer may be chosen beforehand. count() does not wait, which is why a question is waited
  // for first.
  assert.equal(await page.getByRole('radio', { checked: true }).count(), 0)
  await pictureAtRest(page, 'association-umpire')
  await pressButton(page, 'Close')

  await service.reply('/getUmpireMatchReport', filed)
  await reopenReport(page, 'Umpire Match Report')
  await press(page, 'OVERALL TEAM BEHAVIOUR SCORE')
  await choose(page, 'Home Team', '7')
  await press(page, 'Submit Report')
  await see(page, 'Scorecard')
  const { asses, asses9, asses12, asses13, startTime1, endTime1, matchId } =
    await service.sentBody('/saveUmpireMatchReport')
  // Times leave in one form however they were stored: 2:00 PM becomes 02:00 pm and 15:20 becomes
  // 03:20 pm. The 7 just chosen for the home team is asses12, and the 8 from the loaded report
  // stays in asses13.
  assert.deepEqual(
    { asses, asses9, asses12, asses13, startTime1, endTime1, matchId },
    { asses: '1', asses9: 2, asses12: 7, asses13: 8, startTime1: '02:00 pm', endTime1: '03:20 pm', matchId: 9100 },
  )

  await reopenReport(page, 'Umpire Match Report')
  await press(page, 'OVERALL TEAM BEHAVIOUR SCORE')
  // The 7 was not in the prepared reply, so seeing it shows that the save has taken effect.
  await see(page, '7', '8')
  await pictureAtRest(page, 'association-behaviour')
})

test('a report waits for a document that is uploaded, also while its card is folded', async () => {
  // With asses12 added the report is complete, and only the upload can hold it back.
  await service.reply('/getUmpireMatchReport', { ...filed, asses12: 7 })
  const page = await openReport('Umpire Match Report', { clubId: 50 })
  await press(page, 'Upload Documents')
  // Four seconds leave time to fold the card, open it and fold it again while the upload is
  // running.
  await service.answer({ path: '/uploadImage', delayMs: 4000 })
  await press(page, 'Upload Image/ Document')
  await pickFiles(page, 'Load from library', { name: 'pitch.png', mimeType: 'image/png', buffer: Buffer.from('pitch') })
  await see(page, 'Uploading')
  await press(page, 'Upload Documents')
  await seeNot(page, 'Uploading')
  // Folding hides the progress but must not end the wait, or the report could go out without its
  // document.
  assert.ok(await page.getByRole('button', { name: 'Submit Report' }).isDisabled())
  await press(page, 'Upload Documents')
  await see(page, 'Uploading')
  await press(page, 'Upload Documents')
  await see(page, 'File Uploaded Successfully')
  await press(page, 'Submit Report')
  await see(page, 'Scorecard')
  const { docLinks } = await service.sentBody('/saveUmpireMatchReport')
  assert.equal((docLinks as string[]).length, 1)
})

test('a report that does not load leaves no blank form that could be saved over it', async () => {
  await service.answer({ path: '/getCaptainMatchReport', status: 503, body: { error: 'Service Unavailable' } })
  // The way to the report is written out because openReport waits for Submit Report, which must
  // not appear here.
  const page = await visit(service, '/viewScorecard.do?matchId=9100&clubId=38131')
  await pressButton(page, 'Administration')
  await press(page, 'Captain Match Report')
  await see(page, 'Try again')
  await pictureAtRest(page, 'report-not-loaded')
  assert.equal(await isThere(page, 'Submit Report'), 0)
  // The 503 was arranged for one request, so the second attempt gets the report.
  await press(page, 'Try again')
  await see(page, 'Submit Report', 'Match Details')
  await pressButton(page, 'Close')

  // Nobody has filed one yet.
  await service.answer({ path: '/getCaptainMatchReport', status: 404, body: { error: 'Not Found' } })
  // Unlike the 503, a 404 opens a form that can be submitted, and reopenReport waits for just
  // that.
  await reopenReport(page, 'Captain Match Report')
  assert.equal(await isThere(page, 'Match Details'), 0)
})
