/*
 * Fills in sample forms in a browser and checks what they show and what they hand to the page
 * around them. That page keeps a record on its window, and told reads it, so most tests act on the
 * screen and then compare the values, submissions or deletions there. A sample is chosen by the
 * name given to served.open. The last test is different: it puts the HTML of the text editor
 * straight into a page and collects the messages it posts.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { editorPage } from '../src/ui/form/parts/editorPage'
import { picture } from './browser'
import { servePageForTests } from './pages/build'
import { fill, pressButton, see, seeNot } from './steps'

type Values = Record<string, unknown>
/** What the forms have told the page that shows them. */
interface Told {
  submitted: Values[]
  values: Values
  deleted: unknown[]
}

const served = servePageForTests('forms.tsx')

/**
 * The result is a copy made at the moment of the call, so it has to be asked for again after each
 * step.
 */
const told = (page: Page) => page.evaluate(() => (window as unknown as { told: Told }).told)

test('text kinds: nothing is submitted before every rule is met', async () => {
  const page = await served.open('Text kinds')
  await page.getByPlaceholder('Write here.....').waitFor()
  await see(page, 'dd/mm/yyyy')
  await see(page, 'hh:mm')
  assert.equal(await page.getByText(/required/).count(), 0)
  await picture(page, 'form-text-kinds')

  await pressButton(page, 'Submit')
  // The summary names three errors and ends with a line for the rest, while each field, Start
  // included, still shows its own message.
  await see(page, '1. Name is required\n2. Secret is required\n3. Tell what happened\nso on...')
  for (const message of ['Name is required', 'Secret is required', 'Tell what happened', 'Start is required']) {
    await see(page, message)
  }
  assert.deepEqual((await told(page)).submitted, [])
  await picture(page, 'form-errors')

  await fill(page, 'Name', 'Ann Archer')
  await fill(page, 'Secret', 'open sesame')
  await page.getByLabel('What happened').fill('Rain stopped play.')
  await see(page, 'Ann Archer')
  // The secret must not be readable as text on the page, though it is submitted as typed.
  assert.equal(await page.getByText('open sesame').count(), 0)

  await page.getByText('dd/mm/yyyy').click()
  await page.getByRole('dialog').getByLabel('Date').fill('2024-03-05')
  await picture(page, 'form-date')
  await pressButton(page, 'Save')
  await see(page, '05/03/2024')
  await page.getByText('hh:mm').click()
  await page.getByRole('dialog').getByLabel('Start').fill('21:05')
  await pressButton(page, 'Save')
  await see(page, '21:05')

  await page.getByRole('switch').click()
  await page.getByRole('checkbox').click()
  const editor = page.frameLocator('iframe')
  await editor.getByRole('textbox').click()
  await editor.getByRole('textbox').pressSequentially('Play resumed at noon')
  await picture(page, 'form-filled')

  await pressButton(page, 'Submit')
  // A length of 0 counts as not yet, so this waits until the first submission has been recorded.
  await page.waitForFunction(() => (window as unknown as { told: Told }).told.submitted.length)
  const [values, ...more] = (await told(page)).submitted
  assert.deepEqual(more, [])
  const { day, start, ...others } = values!
  // The day is sent in UTC, where a local date can fall on the day before, so the last digit is
  // left open. The start time keeps its local offset and must read 21:05; its date isn't checked.
  assert.match(String(day), /^2024-03-0\dT[\d:.]+Z$/)
  assert.match(String(start), /^\d{4}-\d\d-\d\dT21:05:00[+-]\d\d:\d\d$/)
  assert.deepEqual(others, {
    name: 'Ann Archer',
    secret: 'open sesame',
    story: 'Rain stopped play.',
    isOutdoors: true,
    isAgreed: true,
    report: '<p>Play resumed at noon</p>',
  })
})

test('choice kinds: each keeps what was chosen', async () => {
  const page = await served.open('Choice kinds')
  const value = async (name: string) => (await told(page)).values[name]
  await see(page, 'Format')
  await picture(page, 'form-choice-kinds')

  assert.equal(await value('isFriendly'), 1)
  assert.equal(await value('ball'), undefined)
  await page.getByRole('tab', { name: 'White' }).click()

  await page.getByText('Format').click()
  assert.equal((await page.getByRole('dialog').boundingBox())?.height, 184)
  await picture(page, 'form-select')
  await page.getByRole('radio', { name: 'Twenty20' }).click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await see(page, 'Twenty20')

  // Clicks one after the other, as the order of ticking matters to the value checked later.
  const tick = async (...names: string[]) => {
    for (const name of names) await page.getByRole('checkbox', { name }).click()
  }
  await page.getByText('Days').click()
  await tick('Sunday', 'Friday', 'Monday')
  await picture(page, 'form-ticks')
  // Cancel has to forget the ticks. If they were kept, the same three clicks below would take them
  // away again instead of setting them.
  await pressButton(page, 'Cancel')
  assert.deepEqual(await value('days'), [])
  await page.getByText('Days').click()
  await tick('Sunday', 'Friday', 'Monday')
  await pressButton(page, 'Save')
  await pressButton(page, 'Remove Monday')
  // The days stand in the order of ticking, Sunday before Friday, with Monday taken out.
  assert.deepEqual(await value('days'), ['sunday', 'friday'])

  await page.getByText('Umpire').click()
  await page.getByLabel('Umpire').fill('nobody')
  await see(page, 'No Results Found')
  await page.getByLabel('Umpire').fill('ann')
  await picture(page, 'form-suggestions')
  await pressButton(page, 'Anna Marsh')
  await see(page, 'Anna Marsh')

  await page.getByText('Grounds').click()
  await page.getByPlaceholder('Search...').fill('OVAL')
  // This count doesn't wait for the list. No new entry is offered for this search, while the next
  // one, abc, gets an offer.
  assert.equal(await page.getByText('Create "OVAL"').count(), 0)
  await page.getByPlaceholder('Search...').fill('abc')
  await picture(page, 'form-create')
  await page.getByRole('checkbox', { name: 'Create "abc"' }).click()
  // After a created entry is removed it must be possible to create it again, and the value then
  // holds it once.
  await pressButton(page, 'Remove abc')
  await page.getByPlaceholder('Search...').fill('abc')
  await page.getByRole('checkbox', { name: 'Create "abc"' }).click()

  const { format, ball, umpire, grounds } = (await told(page)).values
  assert.deepEqual([format, ball, umpire, grounds], ['twenty20', 'white', 'anna marsh', ['abc']])
})

test('a list is put in order by dragging', async () => {
  const page = await served.open('Choice kinds')
  const row = page.getByText('Head to head')
  await row.scrollIntoViewIfNeeded()
  const { x, y } = (await row.boundingBox())!
  await page.mouse.move(x + 10, y + 5)
  await page.mouse.down()
  // The row is held still for 300 ms before it moves, so the drag begins with a long press and not
  // with a swipe.
  await page.waitForTimeout(300)
  // The way up is split into small steps, so the list gets a series of moves and not one jump. It
  // ends 105 above the row's top edge, which puts the row first.
  await page.mouse.move(x + 10, y - 60, { steps: 5 })
  await page.mouse.move(x + 10, y - 105, { steps: 5 })
  await page.waitForTimeout(200)
  await picture(page, 'form-dragging')
  await page.mouse.up()
  const order = ((await told(page)).values.order as { value: string }[]).map(({ value }) => value)
  assert.deepEqual(order, ['Head to head', 'Wins', 'Run rate'])
  await picture(page, 'form-dragged')
})

test('a list of fields grows to its limit; what is stored is deleted after a question, and once', async () => {
  const page = await served.open('Choice kinds')
  const scorers = async () => (await told(page)).values.scorers
  await pressButton(page, 'Add Scorer')
  await see(page, 'Scorer 2')
  // The limit is two: this second press adds nothing, as the values below hold two names.
  await pressButton(page, 'Add Scorer')
  await page.getByText('Scorer 2').click()
  await page.getByLabel('Scorer 2').fill('Dan Drake')
  assert.deepEqual(await scorers(), ['Cal Crane', 'Dan Drake'])

  await page.getByRole('button', { name: 'Delete' }).first().click()
  await see(page, 'Warning')
  await picture(page, 'form-delete')
  // The second click must find nothing to delete. Otherwise Dan Drake could go as well, or c-17
  // could be reported twice.
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).dblclick()
  await seeNot(page, 'Warning')
  assert.deepEqual(await scorers(), ['Dan Drake'])
  assert.deepEqual((await told(page)).deleted, ['c-17'])
})

test('a file is uploaded when it is picked, and listed when it is stored', async () => {
  const page = await served.open('Choice kinds')
  const pick = async (name: string) => {
    await page.getByText('Upload Image/ Document').click()
    // The wait starts before the click that opens the chooser and is awaited after it. Awaiting it
    // here would block the click, and starting it later could miss the event.
    const chooser = page.waitForEvent('filechooser')
    await page.getByText('Upload Documents').click()
    await (await chooser).setFiles({ name, mimeType: 'image/png', buffer: Buffer.from('picture') })
  }
  // The delay keeps the upload going long enough for its notice to be seen.
  await served.service.answer({ path: '/media/uploadImage', delayMs: 500 })
  await pick('ground.png')
  await see(page, 'Uploading')
  await see(page, 'File Uploaded Successfully')
  await page.getByText(/\.png$/).waitFor()
  await picture(page, 'form-uploaded')
  await seeNot(page, 'File Uploaded Successfully')

  await served.service.refuse('/media/uploadImage', 'The file is too large')
  await pick('large.png')
  await see(page, 'The file is too large')
  // The count stays at 1: the refused file isn't listed, and the stored one remains.
  assert.equal(await page.getByText(/\.png$/).count(), 1)
})

test('a form that is read only can neither be changed nor submitted', async () => {
  const page = await served.open('Read only')
  await page.getByText('Format').click()
  assert.equal(await page.getByRole('dialog').count(), 0)
  assert.equal(await page.getByRole('button', { name: /Add Scorer|Delete/ }).count(), 0)
  // The click is forced because a disabled button would otherwise make the test wait, and the
  // pause gives a wrong submission time to arrive.
  await page.getByText('Submit').click({ force: true })
  await page.waitForTimeout(200)
  await picture(page, 'form-read-only')
  const { submitted, values } = await told(page)
  // Here isFriendly has no value, while the form that can be changed starts it at 1, so a
  // read-only form doesn't fill in values by itself.
  assert.deepEqual([submitted, values.isFriendly], [[], undefined])
})

test('the editor of formatted text reports clean HTML and follows nothing that the text brings', async () => {
  const page = await served.open()
  // Two things in this text would act by themselves if they were let in: the image runs its
  // handler when it fails to load, and the meta tag leads to another page.
  const stored =
    '<p>Dry pitch<img src="/none" onerror="ReactNativeWebView.postMessage(\'stolen\')"></p>' +
    '<meta http-equiv="refresh" content="0;url=/none">'
  await page.setContent(
    `<script>reports = []; ReactNativeWebView = { postMessage: (html) => reports.push(html) }</script>${editorPage(stored, 'Report')}`,
  )
  const reports = () => page.evaluate(() => (window as unknown as { reports: string[] }).reports)
  const text = page.getByRole('textbox', { name: 'Report' })
  await text.getByText('Dry pitch').waitFor()
  // Showing the stored text is no change, so nothing is reported yet. A message from the image's
  // handler would also appear here.
  assert.deepEqual(await reports(), [])

  await text.click()
  await page.keyboard.press('Control+a')
  await page.keyboard.press('Delete')
  assert.equal((await reports()).at(-1), '<p></p>')

  // The steps build on each other: text is typed first, then the button is pressed. The second
  // Bullet list takes the list away again, and Undo takes back the quote. Bold pressed with
  // nothing typed leaves the HTML as it was, but the exclamation mark typed next comes out bold.
  const steps: [key: string, button: string, expected: string][] = [
    ['one', 'Bullet list', '<ul><li>one</li></ul>'],
    [' more', 'Bullet list', '<p>one more</p>'],
    ['', 'Heading', '<h2>one more</h2>'],
    ['', 'Heading', '<p>one more</p>'],
    ['', 'Quote', '<blockquote>one more</blockquote>'],
    ['', 'Undo', '<p>one more</p>'],
    ['', 'Bold', '<p>one more</p>'],
    ['!', 'Bold', '<p>one more<b>!</b></p>'],
  ]
  for (const [typed, button, expected] of steps) {
    await page.keyboard.type(typed)
    await pressButton(page, button)
    // The button's name is the message of a failure, as the loop would otherwise not tell which
    // step went wrong.
    assert.equal((await reports()).at(-1), expected, button)
  }
})
