/*
 * Tries the match cards and their dialogs on a page built just for this, apart from the whole app.
 * Each test opens one part of that page by name, and long lists get a tall window. Where a dialog
 * sends something, the service behind the page is told how to answer, and its requests show what
 * went out.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import { picture } from './browser'
import { servePageForTests } from './pages/build'
import { copiedBy, pictureAtRest, press, pressButton } from './steps'

const served = servePageForTests('cards.tsx')
/**
 * Tall enough to show more of a list in one picture than a phone would.
 */
const long = { width: 360, height: 1500 }

test('matches with long names, in balls and without scores', async () => {
  const page = await served.open('Matches', long)
  await page.getByText('(63/100b)').waitFor()
  await picture(page, 'cards-matches')
})

test('a match with several videos asks for the part', async () => {
  const page = await served.open('Results', long)
  await pressButton(page, 'Video')
  await page.getByText('Part 2').waitFor()
  await pictureAtRest(page, 'cards-results')
})

test('a fixture says how long it is until it starts', async () => {
  const page = await served.open(undefined, long)
  // The clock is set first and the page loaded again, so that its code starts with this time.
  // Months count from 0, so 4 is May. The clock runs on from there, hence 1 or 2 minutes below.
  await page.clock.install({ time: new Date(2026, 4, 5, 12) })
  await page.reload()
  await press(page, 'Fixtures')
  await page.getByText(/Starts in [12] min/).waitFor()
  await picture(page, 'cards-fixtures')
})

test('a link is shared, and again', async () => {
  const page = await served.open('Dialogs')
  const heading = page.getByText('Select share option')
  for (const time of ['first', 'second']) {
    await pressButton(page, 'Share')
    await page.getByText('Share using Chat').waitFor()
    await pictureAtRest(page, 'cards-share')
    const text = await copiedBy(page, () => press(page, 'Share Externally'))
    // The dialog has to be gone before the second round, which would otherwise find the old one.
    // The second round shows that sharing once doesn't use it up.
    await heading.waitFor({ state: 'detached' })
    assert.match(text, /^Hey, check this out .*\n\nRead more at: .+\/home\.do\?&clubId=12$/, time)
  }
})

test('an answer that is refused stays chosen, and the next dialog begins without one', async () => {
  const page = await served.open('Dialogs')
  const path = '/createUpdatePlayerAvailableStatus'
  const save = page.getByRole('button', { name: 'Save', exact: true })
  const notSure = page.getByRole('radio', { name: 'Not Sure' })
  await pressButton(page, 'Answer')
  await save.click()
  // Save without a choice just closes the dialog, and nothing is sent.
  await save.waitFor({ state: 'detached' })
  assert.deepEqual(await served.service.requests(path), [])
  await pressButton(page, 'Answer')
  await notSure.click()
  await picture(page, 'cards-availability')
  await served.service.refuse(path, 'The list is closed.')
  await save.click()
  await page.getByText('The list is closed.').waitFor()
  await pictureAtRest(page, 'cards-availability-refused')
  await pressButton(page, 'Ok')
  // The dialog is still open after the refusal, with the choice as it was.
  assert.equal(await notSure.getAttribute('aria-checked'), 'true')

  // Forgets the refused request, so that only the next ones are counted.
  await served.service.clearRequests()
  // The slow answer keeps the first request under way during the second click. One request in the
  // list shows that the double click sent it only once.
  await served.service.answer({ path, delayMs: 500 })
  await save.dblclick()
  await page.getByText('Saved NS').waitFor()
  const sent = await served.service.requests(path)
  assert.deepEqual(
    sent.map(({ query }) => [query.fixtureId, query.playerAvailabilityStatus]),
    [['501', 'NS']],
  )
  await pressButton(page, 'Answer')
  // The answer just saved must not be chosen already when the dialog opens anew.
  assert.equal(await page.getByRole('radio', { checked: true }).count(), 0)
})

test('a fixture is deleted, or it is told why not', async () => {
  const page = await served.open('Dialogs')
  const path = '/admin/deleteFixture'
  // Set once, before the loop: the first round meets the refusal and the second deletes the
  // fixture by the same steps.
  await served.service.refuse(path, 'It has begun.')
  for (const outcome of ['It has begun.', 'Fixture Deleted Successfully']) {
    await page.getByText('Summer League').click()
    await page.getByText('Delete Schedule').waitFor()
    await pictureAtRest(page, 'cards-fixture-sheet')
    await page.getByText('Delete Schedule').click()
    await page.getByText('Are You Sure Want to Delete Schedule?').waitFor()
    await picture(page, 'cards-fixture-delete')
    await pressButton(page, 'Delete')
    await page.getByText(outcome).waitFor()
    // The message of one round must be gone before the next begins, as it could lie over the card.
    await page.getByText(outcome).waitFor({ state: 'detached' })
  }
})
