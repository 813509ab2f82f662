/*
 * Plays through posts, comments and polls in a browser: it writes, edits and deletes as a user
 * would, and checks the page as well as what the service was sent. The tests start from the feed,
 * a post's link, a match or a push message, with helpers for the editor, the menu and the sheet of
 * comments. Refused, delayed or odd answers are set shortly before the step that meets them, so
 * that the pages before it load as usual.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { askedFor, startForTests } from './service'
import {
  fill,
  fromTheTop,
  goBack,
  isThere,
  openTab,
  pickFiles,
  pictureAtRest,
  press,
  pressButton,
  see,
  seeNot,
  shown,
  tapPushMessage,
  visit,
  visitMatch,
  visitMyGames,
} from './steps'

const service = startForTests()

/**
 * The post is awaited so that the feed has loaded before a test adds to it.
 */
async function visitFeed() {
  const page = await visitMyGames(service)
  await openTab(page, 'Home')
  await see(page, 'Nets at six & bring the new balls')
  return page
}

/** Opens a post by its link. */
const visitPost = (postId: number) => visit(service, `/maintabs/post-details?postId=${postId}`)

/**
 * The text is edited inside an iframe, which locators on the page itself don't reach.
 */
const editor = (page: Page) => page.frameLocator('iframe').getByRole('textbox')
const sheet = (page: Page) => page.getByRole('dialog')

async function chooseInMenu(page: Page, entry: string) {
  await pressButton(page, 'More')
  await press(page, entry)
}

/**
 * Waits until the sheet has left the document, as steps that look in it or below it could
 * otherwise find it on its way out.
 */
async function closeSheet(page: Page) {
  await page.mouse.click(180, 20)
  await sheet(page).waitFor({ state: 'detached' })
}

test('people comment on a post and answer each other, and its number follows', async () => {
  const page = await visitPost(423)
  const seeNumber = (count: number) =>
    page.getByRole('button', { name: 'Comments' }).locator('..').getByText(`${count}`).waitFor()
  const openComments = () => pressButton(page, 'Comments')
  const write = (text: string) => sheet(page).getByRole('textbox').fill(text)
  // Goes from the text to its parent and takes the action there, so that Edit or Reply is the one
  // of this comment.
  const ofComment = (text: string, action: string) =>
    shown(page, text).last().locator('..').getByText(action, { exact: true }).click()
  await seeNumber(2)
  await openComments()
  await see(page, 'Comments', 'View 1 more replies')
  // One refusal: the second Send goes through without the text being written again, so it was
  // kept. The number goes from 2 to 3, not 4.
  await service.refuse('/comment/create', 'Not now')
  await write('Gate B')
  await pressButton(page, 'Send')
  await see(page, 'Not now')
  await pressButton(page, 'Send')
  await see(page, 'Gate B')
  await pictureAtRest(page, 'comments')
  await closeSheet(page)
  await seeNumber(3)

  await openComments()
  // What is edited is no answer: the reply doesn't take its place.
  await ofComment('Which gate?', 'Edit')
  await ofComment('In!', 'Reply')
  assert.equal(await sheet(page).getByRole('textbox').inputValue(), '')
  await write('See you')
  await pressButton(page, 'Send')
  await press(page, 'View 2 more replies')
  await see(page, 'See you', 'Which gate?')
  const reply = await service.sent('/comment/replycomment')
  // The body is the bare text; what it belongs to stands in the query.
  assert.deepEqual([askedFor(reply), reply.body], [{ commentId: '71', postId: '423' }, 'See you'])
  await pictureAtRest(page, 'comment-replies')
  await ofComment('See you', 'Delete')
  await seeNot(page, 'See you')
  await ofComment('Me too', 'Edit')
  await write('Me as well')
  await pressButton(page, 'Send')
  await see(page, 'Me as well')
  assert.deepEqual(askedFor(await service.sent('/comment/edit')), { commentId: '81', postId: '423' })
  await closeSheet(page)
  // Gate B is counted; the reply that was written and deleted leaves no trace in the number.
  await seeNumber(3)

  await openComments()
  await press(page, 'Eli East')
  await sheet(page).waitFor({ state: 'detached' })
  await see(page, 'Eli East', 'Statistics')
})

test('a post is written once, for whom it is meant, with its tags apart', async () => {
  const page = await visitFeed()
  await press(page, 'Add Post')
  await pressButton(page, 'Create Post')
  await see(page, 'Content is required')
  // Once Create Post has been pressed, the message follows the text: one letter removes it,
  // deleting the letter brings it back.
  await editor(page).pressSequentially('a')
  await seeNot(page, 'Content is required')
  await editor(page).press('Backspace')
  await see(page, 'Content is required')
  // The tags come out of the text and go apart, in their order, without doubled spaces left
  // behind. Letters such as ä are part of a tag too.
  await editor(page).pressSequentially('Great #Jyväskylä win #final today')
  await press(page, 'Public')
  await press(page, 'Connections')
  await press(page, 'Set as default audience')
  await pictureAtRest(page, 'post-audience')
  await press(page, 'Continue')
  await seeNot(page, 'Post Audience')
  await pictureAtRest(page, 'post-editor')
  // Both presses have to find the editor.
  await service.answer({ path: '/post/create', delayMs: 1000 })
  // The second click falls in the 1000 ms that the answer takes; a list of exactly one body proves
  // that it sent nothing.
  await page.getByRole('button', { name: 'Create Post' }).dblclick()
  await see(page, 'Great win today', '#Jyväskylä', '#final', 'Add Post')
  const sent = await service.requests('/post/create')
  assert.deepEqual(
    sent.map(({ body }) => body),
    [
      {
        content: '<p>Great win today</p>',
        imageUrl: '',
        hashTags: ['#Jyväskylä', '#final'],
        imageUrlMeta: '',
        title: '',
        videoUrl: '',
        sendOrvelloNotifications: 1,
        shareWith: 'friends',
      },
    ],
  )
  const newest = 'Great win today'
  assert.deepEqual(await fromTheTop(page, 'Ann Archer', newest), [newest, 'Ann Archer'])
  await pictureAtRest(page, 'post-written')
  // The audience that was set as default is offered for the next post.
  await press(page, 'Add Post')
  await see(page, 'Connections')
})

test('a post that is edited and not changed stays as it was, also when it could not be read at once', async () => {
  const page = await visitPost(418)
  await see(page, 'Mine')
  await service.refuse('/getPostById', 'Try later')
  await chooseInMenu(page, 'Edit Post')
  await see(page, 'Try later')
  // Until the post is read no audience may show: Public in its place could end up being saved.
  assert.equal(await isThere(page, 'Public'), 0)
  await pressButton(page, 'Try again')
  await see(page, 'Connections')
  // White space of any kind, line breaks too, counts as one space here. The tags are put back
  // behind the text for editing and taken out again for saving.
  assert.equal((await editor(page).innerText()).replace(/\s+/g, ' '), 'Mine #a #b')
  await pictureAtRest(page, 'post-edit')
  await page.getByRole('button', { name: 'Edit Post' }).click()
  const { content, hashTags, shareWith, postId } = await service.sentBody('/post/edit')
  assert.deepEqual([content, hashTags, shareWith, postId], ['<p>Mine</p>', ['#a', '#b'], 'friends', 418])
})

test('an old post, stored without an audience, is saved for everybody', async () => {
  const page = await visitPost(418)
  await see(page, 'Mine')
  const post = {
    postId: 418,
    postUserId: 7,
    content: '<p>Mine</p>',
    hashTags: [],
    imageUrl: '/a.jpg,/b.jpg',
    shareWith: '',
  }
  // Set after the post has shown, so that the editor is what meets the empty audience. The two
  // pictures have to go back unchanged.
  await service.replyAlways('/getPostById', post)
  await chooseInMenu(page, 'Edit Post')
  await see(page, 'Public')
  await page.getByRole('button', { name: 'Edit Post' }).last().click()
  const { imageUrl, shareWith } = await service.sentBody('/post/edit')
  assert.deepEqual([imageUrl, shareWith], ['/a.jpg,/b.jpg', 'public'])
})

test('a post waits for its picture', async () => {
  const page = await visitFeed()
  await press(page, 'Add Post')
  await editor(page).pressSequentially('Look')
  await service.answer({ path: '/media/uploadImage', delayMs: 2000 })
  await press(page, 'Upload Image')
  const image = { name: 'nets.png', mimeType: 'image/png', buffer: Buffer.from('picture') }
  await pickFiles(page, 'Load from library', image)
  await see(page, 'Uploading')
  // While the picture is under way the button is off. A post sent without its picture would carry
  // an empty imageUrl, which the pattern below doesn't match.
  await page.getByRole('button', { name: 'Create Post', disabled: true }).waitFor()
  await pressButton(page, 'Create Post')
  const { imageUrl } = await service.sentBody('/post/create')
  assert.match(String(imageUrl), /^\/.+/)
})

test('a poll is asked with the options that are filled, and changed by its author', async () => {
  const page = await visitFeed()
  await press(page, 'Add Poll')
  await see(page, 'Option 1', 'Option 2')
  await press(page, 'Add Option')
  await press(page, 'Add Option')
  await fill(page, 'Option 1', 'Yes')
  // Options 2 and 3 stay empty and are left out, so the poll is sent as Yes, No, and No is Option
  // 2 when it is edited.
  await fill(page, 'Option 4', 'No')
  await pressButton(page, 'Create Poll')
  await see(page, 'Title is required')
  await pictureAtRest(page, 'poll-editor')
  await fill(page, 'Title', 'Play on?')
  await service.answer({ path: '/poll/createEditPoll', delayMs: 1000 })
  await page.getByRole('button', { name: 'Create Poll' }).dblclick()
  await see(page, 'Play on?', 'Yes', 'No', 'Add Poll')
  // The empty rest shows that the double click asked once. A new poll is sent without a pollId;
  // the edit below carries one.
  const [asked, ...more] = await service.requests('/poll/createEditPoll')
  assert.deepEqual([askedFor(asked!), more], [{}, []])
  assert.deepEqual(asked!.body, { title: 'Play on?', pollDesc: '', imageUrls: [], options: ['Yes', 'No'] })

  await page.getByText('Play on?').click()
  await see(page, '0 Votes')
  await chooseInMenu(page, 'Edit Poll')
  await fill(page, 'Option 2', 'No, go home')
  // The menu that led here may still be on its way out.
  await page.getByRole('button', { name: 'Edit Poll' }).first().click()
  await see(page, 'No, go home')
  assert.ok(askedFor(await service.sent('/poll/createEditPoll')).pollId)
  await pictureAtRest(page, 'poll-edited')
})

test('where a poll has no options and a post no comments, the service may write null', async () => {
  const poll = await visitPost(421)
  await see(poll, 'Kit colour?')
  // Set once the poll has shown, so that the editor is what meets the nulls; it still has to offer
  // its fields.
  await service.replyAlways('/getPolls', [{ id: 52, title: 'Kit?', pollDesc: null, pollOptions: null, createdBy: 7 }])
  await chooseInMenu(poll, 'Edit Poll')
  await see(poll, 'Title', 'Add Option')

  const post = await visitPost(423)
  await see(post, 'Nets at six & bring the new balls')
  // The number beside the button follows the list, and a list of null counts as 0.
  await service.reply('/comment/comments', { postId: 423, comments: null })
  await pressButton(post, 'Comments')
  await post.getByRole('button', { name: 'Comments' }).locator('..').getByText('0').waitFor()
})

test('a post shows in full on black, and whatever is done there shows below it', async () => {
  const page = await visitPost(419)
  await page.getByLabel('Picture 1').click()
  await page.getByLabel('Page 1 of 3').last().waitFor()
  // What zooms comes a moment later.
  await pictureAtRest(page, 'post-in-full')
  // The first double click zooms, the second one takes it back.
  await page.mouse.dblclick(180, 250)
  await pictureAtRest(page, 'post-zoomed')
  await page.mouse.dblclick(180, 250)
  await pressButton(page, 'Like')
  await goBack(page)
  // The page below must already know of the Like given in full view.
  await page.getByRole('button', { name: 'Like', pressed: true }).waitFor()
})

test('what a push message is about opens by itself, and closes when it is deleted', async () => {
  const page = await visitMyGames(service)
  await page.waitForTimeout(500)
  await tapPushMessage(page, { page: 'Post', postId: 421 })
  await see(page, 'Post Details', 'Kit colour?', 'Blue', 'Show Voting')
  await pictureAtRest(page, 'post-details')
  await press(page, 'Kit colour?')
  await see(page, '1 Vote')
  await chooseInMenu(page, 'Delete Poll')
  await pictureAtRest(page, 'poll-delete')
  // Forgets what opening the post asked for, so the empty list below means that a deleted post
  // isn't fetched again.
  await service.clearRequests()
  await pressButton(page, 'Delete')
  await see(page, 'Poll deleted Successfully')
  await seeNot(page, 'Post Details')
  assert.deepEqual(await service.requests('/getPostById'), [])
  await see(page, 'My Games')
  await tapPushMessage(page, { page: 'Post', postId: 421 })
  await see(page, 'No Data Found')
})

test('a match is shared as a post', async () => {
  const page = await visitMatch(service, 9100)
  await pressButton(page, 'Share')
  await press(page, 'Share as a Post')
  await see(page, 'Create Post')
  await editor(page).getByText('Check this match between').waitFor()
  await pictureAtRest(page, 'match-post')
  await pressButton(page, 'Create Post')
  await see(page, 'Add Post')
  // Both ids come as strings, the match being the one that was opened.
  const { clubId, matchId } = await service.sentBody('/post/create')
  assert.deepEqual([clubId, matchId], ['38131', '9100'])
  await pictureAtRest(page, 'match-post-written')
})
