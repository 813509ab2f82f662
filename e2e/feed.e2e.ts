/*
 * Reads the feed as a member and as a guest, and checks that what the screen shows agrees with
 * what was asked of the service. The tests find a post by a text in it, through card, and then
 * press its buttons or read its counts with pressIn and seeCounts. Answers are refused, delayed or
 * held back to see which changes show at once and which are undone. Several tests clear the
 * recorded requests midway, so the lists they compare hold just what came after that.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { askedFor, startForTests } from './service'
import {
  copiedBy,
  eventually,
  holdBack,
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
  visitMyGames,
  type Visit,
} from './steps'

const service = startForTests()

async function visitFeed(options?: Visit) {
  // Guests and members come in by different ways, but both end on Home with a known post on the
  // screen, so a test can press at once.
  const page = await (options?.isGuest ? visit(service, '', options) : visitMyGames(service, options))
  await openTab(page, 'Home')
  await see(page, 'Nets at six & bring the new balls')
  return page
}

/** A post's card, by what stands in it. */
const card = (page: Page, text: string) =>
  page
    .getByTestId('post')
    .filter({ has: page.getByText(text, { exact: true }), visible: true })
    .last()

/** What the card of a post counts: likes, dislikes, comments and shares. */
const countsOf = async (page: Page, text: string) =>
  (await card(page, text).getByText(/^\d+$/).allInnerTexts()).map(Number).join()

/**
 * A mismatch becomes undefined, which makes eventually ask again; a plain false would count as an
 * answer.
 */
const seeCounts = (page: Page, text: string, counts: string) =>
  eventually(async () => (await countsOf(page, text)) === counts || undefined)

const pressIn = (page: Page, text: string, button: string) =>
  card(page, text).getByRole('button', { name: button, exact: true }).click()

/** Reads on until a text stands on the screen. */
async function readTo(page: Page, text: string) {
  // Each round scrolls by 400 and leaves 100 ms for more posts to come. The loop has no limit of
  // its own, so a text that never comes keeps it scrolling.
  while (!(await isThere(page, text))) {
    await scroll(page, 400)
    await page.waitForTimeout(100)
  }
  await shown(page, text).last().scrollIntoViewIfNeeded()
}

/**
 * Splitting at the slashes gives an empty first part, so dropping three parts turns
 * /x/post/like/remove into like/remove. Paths are matched by their ending, which keeps /post/like
 * from also catching the removal.
 */
const sentTo = async (...paths: string[]) =>
  (await service.requests())
    .filter(({ path }) => paths.some((end) => path.endsWith(end)))
    .map((request) => [request.path.split('/').slice(3).join('/'), askedFor(request)])

test('the feed is read to its end, each post once', async () => {
  const page = await visitFeed()
  await see(page, "What's on your mind, Sam Field ?", 'Add Post', 'Add Poll')
  await see(page, 'Live Streams', 'Friend Suggestions', 'Ann Archer', '3 Followers')
  await picture(page, 'feed')

  await shown(page, 'Follow').first().click()
  await seeNot(page, '3 Followers')
  assert.deepEqual(askedFor(await service.sent('/followUnFollow')), { followUserId: '8', action: 'FOLLOW' })

  await readTo(page, 'Riverside Cricket League')
  await pictureAtRest(page, 'feed-pictures')
  await readTo(page, '...Read More')
  assert.equal(await page.getByText(/ball balls$/).count(), 1)
  assert.equal(await page.getByText(/ball\.\.\.$/).count(), 1)
  await press(page, '...Read More')
  await page.getByText(/ballsx$/).waitFor()

  const seen = new Set<string>()
  // Going from 415 down to 401 reaches fifteen notes. The check inside the loop finds a note that
  // stands twice on the page at one time, and the total of 15 afterwards shows that no other note
  // turned up.
  for (let note = 415; note > 400; note -= 1) {
    await readTo(page, `Note ${note}`)
    const notes = await page.getByText(/^Note \d+$/).allInnerTexts()
    assert.equal(new Set(notes).size, notes.length)
    notes.forEach((text) => seen.add(text))
  }
  assert.equal(seen.size, 15)
  const pages = (await service.requests('/homePageFeed')).map(askedFor)
  assert.deepEqual(pages[0], { limit: '10', offSet: '0', defaultAssociation: '' })
  // Each request asks for 10 posts but the offset moves on by 9, so neighbouring pages overlap by
  // one place. A post that comes with both pages must still show once.
  assert.deepEqual(
    pages.slice(0, 3).map(({ offSet }) => offSet),
    ['0', '9', '18'],
  )
})

test('the feed shows once all that stands in it and above it has come', async () => {
  const page = await visitMyGames(service)
  const parts = ['/getConnectionSuggestions', '/getScoreCardSummary']
  // Each call gives back a function that lets the held answer go.
  const heldBack = await Promise.all(parts.map((path) => holdBack(page, path)))
  await openTab(page, 'Home')
  await service.sent('/getScoreCardSummary')
  // The check comes before each release: first with both answers held, then with the score summary
  // alone. Either one must be enough to keep the posts away.
  for (const letGo of heldBack) {
    await settle(page)
    await see(page, 'Please wait...')
    assert.equal(await page.getByTestId('post').count(), 0)
    letGo()
  }
  await see(page, 'Friend Suggestions', 'Nets at six & bring the new balls')
})

test('whoever reads far down keeps his place while the feed is loaded anew', async () => {
  const page = await visitFeed()
  await readTo(page, 'Note 404')
  const place = async () => (await shown(page, 'Note 404').boundingBox())?.y
  // The height on the screen is compared exactly later on, so a post slipped in above would show
  // as a shift.
  const before = await place()
  await pressButton(page, 'More')
  await press(page, 'Post')
  await page.frameLocator('iframe').locator('[contenteditable]').pressSequentially('Rain at the ground')
  await press(page, 'Create Post')
  // Opening the feed makes the first request from offset 0, so a second one shows that it is being
  // loaded anew.
  const beginnings = async () => (await service.requests('/homePageFeed')).filter(({ query }) => query.offSet === '0')
  await eventually(async () => (await beginnings()).length > 1 || undefined)
  await see(page, 'Note 404')
  assert.equal(await place(), before)

  // The new post must not push in while the reader is far down. It may appear on the way up, so
  // the test scrolls until isThere gives more than 0.
  assert.equal(await isThere(page, 'Rain at the ground'), 0)
  await eventually(async () => {
    await scroll(page, -5000)
    return (await isThere(page, 'Rain at the ground')) || undefined
  })
})

test('an opinion shows at once wherever the post stands, and goes when it is refused', async () => {
  const text = 'Nets at six & bring the new balls'
  const page = await visitFeed()
  await seeCounts(page, text, '3,1,2,0')
  // The dislike can't be taken back, so the like isn't sent, and has nothing to add to the reason.
  const refusal = { responseState: false, errorMessage: 'Closed' }
  // Half a second leaves time to see 4,0 before the refusal brings back 3,1.
  await service.answer({ path: '/post/like', delayMs: 500, body: refusal })
  await pressIn(page, text, 'Like')
  await seeCounts(page, text, '4,0,2,0')
  await seeCounts(page, text, '3,1,2,0')
  await see(page, 'Closed')

  await service.clearRequests()
  await pressIn(page, text, 'Like')
  await seeCounts(page, text, '4,0,2,0')
  // The pause sets the presses apart, so that the second counts as taking the like back.
  await page.waitForTimeout(300)
  await pressIn(page, text, 'Like')
  await seeCounts(page, text, '3,0,2,0')
  await service.sent('/like/remove')
  // Three requests come from two presses. The first press takes back the dislike with 0 and then
  // likes with 1; the second removes the like. The old dislike doesn't return, hence 3,0.
  assert.deepEqual(await sentTo('/post/like', '/like/remove'), [
    ['like', { postId: '423', likeDislike: '0' }],
    ['like', { postId: '423', likeDislike: '1' }],
    ['like/remove', { postId: '423', likeDislike: '1' }],
  ])

  await service.clearRequests()
  await press(page, '#nets')
  await see(page, 'Note 410', 'Note 405')
  assert.deepEqual(askedFor(await service.sent('/getPostsByHashTag')), { hashTag: '#nets', limit: '100', offset: '0' })
  await shown(page, '#nets').first().click({ force: true })
  // The post can now stand in the feed and in the hashtag list, and card takes the last visible
  // one. Once the list is closed, the feed must already have the new like, as its counts are read
  // without waiting.
  await pressIn(page, text, 'Like')
  await seeCounts(page, text, '4,0,2,0')
  await pictureAtRest(page, 'feed-hashtag')
  await page.getByRole('button', { name: 'Close', exact: true }).last().click()
  await see(page, 'Add Post')
  assert.equal(await countsOf(page, text), '4,0,2,0')

  // The refusal is for /post/like and not for the removal. The like is therefore gone, from 4 to
  // 3, though the dislike that should replace it fails.
  await service.refuse('/post/like', 'Not now')
  await pressIn(page, text, 'Dislike')
  await see(page, 'Not now')
  // The like had been taken back before.
  await seeCounts(page, text, '3,0,2,0')

  const link = `Sharing a Post from Orvello ${service.address}/maintabs/post-details?postId=423`
  assert.equal(await copiedBy(page, () => pressIn(page, text, 'Share')), link)
  await seeCounts(page, text, '3,0,2,1')
})

test('a poll takes one vote, and shows the votes to who has voted or has asked', async () => {
  const page = await visitFeed()
  await readTo(page, 'Kit colour?')
  await service.refuse('/voteForPoll', 'The poll is closed')
  await press(page, 'Fay')
  await see(page, 'The poll is closed', '3 Votes')
  // A refused vote must not reveal the percentages.
  assert.equal(await isThere(page, '0%'), 0)

  await service.clearRequests()
  // Three votes were there, and one more for Fay makes 1 of 4, or 25%, beside 3 of 4, or 75%.
  // Neither the second click nor the later one on Ann may send another vote.
  await shown(page, 'Fay').dblclick()
  await see(page, '4 Votes', '25%', '75%', '0%')
  await shown(page, 'Ann').click({ force: true })
  assert.deepEqual((await service.requests('/voteForPoll')).map(askedFor), [{ pollId: '51', optionSelected: '62' }])

  await press(page, 'Show Voting')
  await see(page, '1 Votes', '100%')
  // While the votes are shown without having voted, an option takes no vote. After Hide Voting the
  // same press counts, and 1 vote becomes 2.
  await shown(page, 'Red').click({ force: true })
  await picture(page, 'feed-polls')
  await press(page, 'Hide Voting')
  await press(page, 'Red')
  await see(page, '2 Votes', '50%')
  await seeNot(page, 'Show Voting')
  assert.equal((await service.requests('/voteForPoll')).length, 2)
})

test('a guest reads the feed and is asked to log in for the rest', async () => {
  const page = await visitFeed({ isGuest: true })
  assert.equal(await isThere(page, 'Add Post'), 0)
  assert.equal((await service.requests('/getConnectionSuggestions')).length, 0)
  // These are functions, so nothing is pressed until the loop runs them, one for each question to
  // log in.
  const asks = [
    ...['Like', 'Comments', 'Share', 'More'].map(
      (button) => () => pressIn(page, 'Nets at six & bring the new balls', button),
    ),
    () => press(page, 'Fay'),
  ]
  await readTo(page, 'Fay')
  await service.clearRequests()
  for (const ask of asks) {
    await ask()
    await see(page, 'Login Required')
    await press(page, 'Cancel')
    await seeNot(page, 'Login Required')
  }
  assert.deepEqual(await sentTo('/like', '/comments', '/sharePost', '/voteForPoll'), [])
})

test('authors change what is theirs, others object', async () => {
  const page = await visitFeed()
  await pressIn(page, 'Nets at six & bring the new balls', 'More')
  await see(page, 'Block User')
  await pictureAtRest(page, 'feed-menu')
  await press(page, 'Report Post')
  await press(page, 'Report')
  await see(page, 'Thank you. We will look at this post.')

  await readTo(page, 'Riverside Cricket League')
  await pressIn(page, 'Riverside Cricket League', 'More')
  await see(page, 'Report Post')
  // The check doesn't wait, so the menu has to be open first, which Report Post shows.
  assert.equal(await isThere(page, 'Block User'), 0)
  await page.keyboard.press('Escape')
  await seeNot(page, 'Report Post')

  await readTo(page, 'Mine')
  await pressIn(page, 'Mine', 'More')
  await press(page, 'Delete Post')
  await see(page, 'Are you sure you want to delete this Post')
  await pictureAtRest(page, 'feed-delete')
  await press(page, 'Delete')
  await seeNot(page, 'Mine')
  assert.deepEqual(askedFor(await service.sent('/post/delete')), { postId: '418' })
})
