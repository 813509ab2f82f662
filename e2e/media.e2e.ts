import assert from 'node:assert/strict'
import { test } from 'node:test'

import { picture } from './browser'
import { servePageForTests } from './pages/build'
import { pickFiles, pictureAtRest, pressButton, see, settle } from './steps'

const served = servePageForTests('media.tsx')

const photo = 'assets/flags/latest/png/BRB.png'
const pdf = (name: string) => ({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })

async function openPart(name: 'Files' | 'League' | 'Player' | 'Carousels' | 'Countries') {
  await served.service.clearRequests()
  return served.open(name)
}

const postedTo = async () =>
  (await served.service.requests()).filter(({ method, path }) => method === 'POST' && /media/.test(path))

test('files are stored as they are picked, shown, opened and removed', async () => {
  const page = await openPart('Files')
  await served.service.answer({ path: '/media/uploadDocument', times: 2, delayMs: 600 })
  await page.getByText('Upload Image/ Document').click()
  await pictureAtRest(page, 'media-sheet')
  await pickFiles(page, 'Upload Documents', [pdf('Club rules.pdf'), pdf('Plan.pdf')])
  await see(page, 'Uploading')
  await picture(page, 'media-uploading')
  await see(page, 'File Uploaded Successfully')
  const remove = page.getByLabel(/^Remove/)
  assert.equal(await remove.count(), 3)
  await picture(page, 'media-uploaded')

  const opened = page.context().waitForEvent('page')
  await page
    .getByText(/\.pdf$/)
    .last()
    .click()
  await opened

  await remove.first().click()
  assert.equal(await remove.count(), 2)
  await see(page, 'File Uploaded Successfully')
})

test('a refused file is told and not listed', async () => {
  const page = await openPart('Files')
  await served.service.answer({
    path: '/media/uploadImage',
    status: 413,
    body: { responseState: false, errorMessage: 'The picture is too large' },
  })
  await page.getByText('Upload Image/ Document').click()
  await pickFiles(page, 'Load from library', photo)
  await see(page, 'The picture is too large')
  assert.equal(await page.getByLabel(/^Remove/).count(), 1)
  await picture(page, 'media-refused')
})

test('a team’s logo takes the place of the one before', async () => {
  const page = await openPart('Files')
  await pressButton(page, 'Change picture')
  await pickFiles(page, 'Use Camera', photo)
  const logo = page.getByLabel(/^Remove .*\.png$/)
  await logo.waitFor()
  await picture(page, 'media-team-logo')
  const [request] = await postedTo()
  assert.match(request!.path, /^\/core\/media\/league\/[\w-]+$/)
  assert.equal(request!.query.entity, 'TEAM')
})

for (const { part, path } of [
  { part: 'League', path: '/core/media/saveClubLogo' },
  { part: 'Player', path: '/core/media/saveUserProfileImage' },
] as const) {
  test(`${part}: a picture is changed, and stays when the service refuses the next one`, async () => {
    const page = await openPart(part)
    const logo = page.getByLabel('Logo').locator('img')
    const source = () => logo.getAttribute('src')
    await logo.waitFor()
    const first = await source()
    await picture(page, `media-header-${part}`)

    await pressButton(page, 'Change logo')
    await pickFiles(page, 'Load from library', photo)
    await page.waitForFunction((old) => !document.querySelector(`[aria-label=Logo] img[src="${old}"]`), first)
    const second = await source()
    await picture(page, `media-header-${part}-changed`)

    await served.service.refuse(path, 'No')
    await pressButton(page, 'Change logo')
    await pickFiles(page, 'Load from library', photo)
    await see(page, 'No')
    assert.equal(await source(), second)
    const requests = await postedTo()
    assert.deepEqual(
      requests.map((request) => request.path),
      [path, path],
    )
  })
}

test('following shows at once and is taken back when the service refuses', async () => {
  const page = await openPart('League')
  await pressButton(page, 'Follow')
  await see(page, 'Following')
  await picture(page, 'media-following')
  await served.service.answer({ path: '/league/followUnfollow', status: 500, body: {}, delayMs: 300 })
  await pressButton(page, 'Following')
  await see(page, 'Follow')
  await see(page, 'Following')
  const actions = (await served.service.requests('/league/followUnfollow')).map(({ query }) => query.action)
  assert.deepEqual(actions, ['FOLLOWED', 'UNFOLLOWED'])
})

test('pictures and videos are swiped page by page, and each opening starts at its page', async () => {
  const page = await openPart('Carousels')
  await page.route('https://www.youtube.com/**', (route) => route.fulfill({ body: 'A video' }))
  const swipeTo = async (number: number, count: number) => {
    await page
      .getByLabel(`Page ${number - 1} of ${count}`)
      .locator('xpath=preceding-sibling::*')
      .hover()
    await page.mouse.wheel(300, 0)
    await page.getByLabel(`Page ${number} of ${count}`).waitFor()
    await settle(page)
  }
  await swipeTo(2, 3)
  await picture(page, 'media-cards')

  await pressButton(page, 'Show pictures')
  await page.getByLabel('Page 2 of 5').waitFor()
  await pictureAtRest(page, 'media-pictures')
  await swipeTo(3, 5)
  await page.getByText('No image available at the moment.').first().waitFor()
  await swipeTo(4, 5)
  await page.frameLocator('iframe').getByText('A video').waitFor()
  await picture(page, 'media-video')
  await swipeTo(5, 5)
  assert.deepEqual(
    await page.locator('iframe').evaluateAll((frames) => frames.map((frame) => frame.getAttribute('src'))),
    ['https://www.youtube.com/embed/a-Video_id'],
  )

  await pressButton(page, 'Close')
  await pressButton(page, 'Show pictures')
  await page.getByLabel('Page 2 of 5').waitFor()
})

test('a country is chosen from the list', async () => {
  const page = await openPart('Countries')
  await page.getByText('Select Country').click()
  await page.getByRole('radio', { name: 'Finland' }).waitFor()
  await picture(page, 'media-countries')
  await page.getByRole('radio', { name: 'Finland' }).click()
  await see(page, 'Finland (+358)')
  await page.waitForLoadState('networkidle')
  await picture(page, 'media-country')
})
