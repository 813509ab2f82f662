import assert from 'node:assert/strict'
import { after, before, test } from 'node:test'

import { closeBrowser, openPage, picture } from './browser'
import { servePage } from './pages/build'
import { copiedText } from './steps'

let served: Awaited<ReturnType<typeof servePage>>

before(async () => {
  served = await servePage('cards.tsx')
})
after(async () => {
  await closeBrowser()
  served.stop()
})

const openPart = async (name: 'Matches' | 'Results' | 'Fixtures' | 'Dialogs', height = 1500) => {
  const page = await openPage({ address: served.address, size: { width: 360, height } })
  await page.getByText(name, { exact: true }).click()
  return page
}

test('matches with long names, in balls and without scores', async () => {
  const page = await openPart('Matches')
  await page.getByText('(63/100b)').waitFor()
  await picture(page, 'cards-matches')
})

test('a match with several videos asks for the part', async () => {
  const page = await openPart('Results')
  await page.getByRole('button', { name: 'Video', exact: true }).click()
  await page.getByText('Part 2').waitFor()
  await page.waitForTimeout(400)
  await picture(page, 'cards-results')
})

test('a fixture says how long it is until it starts', async () => {
  const page = await openPart('Fixtures')
  await page.getByText(/Starts in [12] min/).waitFor()
  await picture(page, 'cards-fixtures')
})

test('a link is shared, and again', async () => {
  const page = await openPart('Dialogs', 800)
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  const heading = page.getByText('Select share option')
  for (const time of ['first', 'second']) {
    await page.evaluate(() => navigator.clipboard.writeText(''))
    await page.getByRole('button', { name: 'Share', exact: true }).click()
    await page.getByText('Share using Chat').waitFor()
    await page.waitForTimeout(400)
    await picture(page, 'cards-share')
    await page.getByText('Share Externally').click()
    await heading.waitFor({ state: 'detached' })
    assert.match(await copiedText(page), /^Hey, check this out .*\n\nRead more at: .+\/home\.do\?&clubId=12$/, time)
  }
})

test('an answer that is refused stays chosen, and the next dialog begins without one', async () => {
  const page = await openPart('Dialogs', 800)
  const path = '/createUpdatePlayerAvailableStatus'
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const save = page.getByRole('button', { name: 'Save', exact: true })
  const notSure = page.getByRole('radio', { name: 'Not Sure' })
  await press('Answer')
  await save.click()
  await save.waitFor({ state: 'detached' })
  assert.deepEqual(await served.service.requests(path), [])
  await press('Answer')
  await notSure.click()
  await picture(page, 'cards-availability')
  await served.service.answer({ path, body: { responseState: false, errorMessage: 'The list is closed.' } })
  await save.click()
  await page.getByText('The list is closed.').waitFor()
  await page.waitForTimeout(400)
  await picture(page, 'cards-availability-refused')
  await press('Ok')
  assert.equal(await notSure.getAttribute('aria-checked'), 'true')

  await served.service.clearRequests()
  await served.service.answer({ path, delayMs: 500 })
  await save.dblclick()
  await page.getByText('Saved NS').waitFor()
  const sent = await served.service.requests(path)
  assert.deepEqual(
    sent.map(({ query }) => [query.fixtureId, query.playerAvailabilityStatus]),
    [['501', 'NS']],
  )
  await press('Answer')
  assert.equal(await page.getByRole('radio', { checked: true }).count(), 0)
})

test('a fixture is deleted, or it is told why not', async () => {
  const page = await openPart('Dialogs', 800)
  const path = '/admin/deleteFixture'
  await served.service.answer({ path, body: { responseState: false, errorMessage: 'It has begun.' } })
  for (const outcome of ['It has begun.', 'Fixture Deleted Successfully']) {
    await page.getByText('Summer League').click()
    await page.getByText('Delete Schedule').waitFor()
    await page.waitForTimeout(400)
    await picture(page, 'cards-fixture-sheet')
    await page.getByText('Delete Schedule').click()
    await page.getByText('Are You Sure Want to Delete Schedule?').waitFor()
    await picture(page, 'cards-fixture-delete')
    await page.getByRole('button', { name: 'Delete', exact: true }).click()
    await page.getByText(outcome).waitFor()
    await page.getByText(outcome).waitFor({ state: 'detached' })
  }
})
