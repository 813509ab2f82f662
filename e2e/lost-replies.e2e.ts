import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { openChats } from './chatPhones'
import { startForTests } from './service'
import {
  eventually,
  fill,
  isThere,
  loseReply,
  openPreferences,
  openTab,
  pickFiles,
  press,
  pressButton,
  see,
  seeNot,
  settle,
  shown,
  visit,
  visitMatch,
  visitMyGames,
} from './steps'

/** The service has done what it was asked, and only its word of that is lost. */

const service = startForTests()

/** Nothing has been reported as failed. */
async function seeNoFailure(page: Page) {
  for (const text of ['Ok', 'Something went wrong, please try again']) assert.equal(await isThere(page, text), 0)
}

const visitPost = (postId: number) => visit(service, `/maintabs/post-details?postId=${postId}`)

test('a like counts, and the next press takes it back', async () => {
  const page = await visitPost(423)
  const like = (pressed: boolean) => page.getByRole('button', { name: 'Like', exact: true, pressed })
  await loseReply(page, '/post/like')
  await like(false).click()
  await page.waitForTimeout(1000)
  await like(true).waitFor()
  await seeNoFailure(page)
  await loseReply(page, '/like/remove')
  await like(true).click()
  await page.waitForTimeout(1000)
  await like(false).waitFor()
  await seeNoFailure(page)
})

test('a vote counts', async () => {
  const page = await visitPost(421)
  await loseReply(page, '/voteForPoll')
  await press(page, 'Blue')
  await see(page, '2 Votes')
  await seeNoFailure(page)
})

test('what is said about a post stands there once, and goes when it is deleted', async () => {
  const page = await visitPost(423)
  const field = page.getByRole('dialog').getByRole('textbox')
  const write = async (path: string, text: string) => {
    await loseReply(page, path)
    await field.fill(text)
    await pressButton(page, 'Send')
    await page.getByRole('button', { name: 'Send', disabled: true }).waitFor()
    await seeNoFailure(page)
  }
  const ofComment = (text: string, action: string) =>
    shown(page, text).last().locator('..').getByText(action, { exact: true }).click()
  await pressButton(page, 'Comments')
  await see(page, 'Which gate?')
  await write('/comment/create', 'Gate B')
  await write('/comment/create', 'Gate B')
  await page.waitForFunction(() => document.body.innerText.split('Gate B').length === 3)
  await ofComment('Which gate?', 'Reply')
  await write('/comment/replycomment', 'The north one')
  await loseReply(page, '/comment/delete')
  await ofComment('Gate B', 'Delete')
  await page.waitForFunction(() => document.body.innerText.split('Gate B').length === 2)
  await seeNoFailure(page)
})

test('a post and a poll are written once', async () => {
  const page = await visitMyGames(service)
  await openTab(page, 'Home')
  await press(page, 'Add Post')
  await loseReply(page, '/post/create')
  await page.frameLocator('iframe').getByRole('textbox').pressSequentially('Rain & hail ')
  await pressButton(page, 'Create Post')
  await see(page, 'Rain & hail', 'Add Poll')
  await press(page, 'Add Poll')
  await fill(page, 'Title', 'Play on?')
  await loseReply(page, '/createEditPoll')
  await pressButton(page, 'Create Poll')
  await see(page, 'Play on?', 'Add Poll')
  await seeNoFailure(page)

  const remove = async (text: string, entry: string) => {
    await page.getByTestId('post').filter({ hasText: text }).getByRole('button', { name: 'More' }).click()
    await press(page, entry)
    await pressButton(page, 'Delete')
  }
  await service.refuse('/getPostById', 'Not shown now')
  await service.refuse('/post/delete', 'Not deleted now')
  await remove('Rain & hail', 'Delete Post')
  await see(page, 'Not deleted now')
  for (const [text, entry, path] of [
    ['Play on?', 'Delete Poll', '/deletePoll'],
    ['Rain & hail', 'Delete Post', '/post/delete'],
  ] as const) {
    await loseReply(page, path)
    await remove(text, entry)
    await seeNot(page, text)
    await seeNoFailure(page)
  }
})

test('a new post shows when the network returns, if the feed could not be had before', async () => {
  const page = await visitMyGames(service)
  await openTab(page, 'Home')
  await press(page, 'Add Post')
  await page.frameLocator('iframe').getByRole('textbox').pressSequentially('Rain at the ground')
  await service.answer({ path: '/homePageFeed', drop: true, times: 3 })
  await service.clearRequests()
  await pressButton(page, 'Create Post')
  await eventually(async () => (await service.requests('/homePageFeed')).length === 3 || undefined)
  await see(page, 'Add Poll')
  await page.context().setOffline(true)
  await page.waitForTimeout(500)
  await page.context().setOffline(false)
  await see(page, 'Rain at the ground')
})

test('a report of a post is answered', async () => {
  const page = await visitPost(423)
  await see(page, 'Nets at six & bring the new balls')
  await pressButton(page, 'More')
  await press(page, 'Report Post')
  await loseReply(page, '/reportPost')
  await press(page, 'Report')
  await see(page, 'Thank you. We will look at this post.')
})

test('a new player is no other one of his name', async () => {
  const page = await visit(service, '/viewTeam.do?clubId=38131&seriesId=72&teamId=21')
  await openTab(page, 'Players')
  await see(page, 'Arun Mehta')
  await press(page, 'Add New Player')
  await see(page, 'Existing Players')
  await press(page, 'Add New Player')
  await fill(page, 'First Name', 'Arun')
  await fill(page, 'Last Name', 'Mehta')
  await page.getByRole('dialog').getByText('Save', { exact: true }).click()
  await see(page, 'Player ID - N/A')
  await service.answer({ path: '/addPlayerToTeam', drop: true })
  await press(page, 'Save')
  await see(page, 'Something went wrong, please try again')
})

test('what is deleted in a chat has gone', async () => {
  const page = await openChats(service)
  await press(page, 'Ann Archer')
  await shown(page, 'Message 118').click({ delay: 700 })
  await settle(page)
  await press(page, 'DELETE')
  await see(page, '0 selected')
  await press(page, 'Message 118')
  await loseReply(page, '/deleteMessages')
  await pressButton(page, 'DELETE')
  await settle(page)
  await press(page, 'Delete 1 For Everyone')
  await seeNot(page, 'Message 118')
  await loseReply(page, '/clearAllMessages')
  await pressButton(page, 'More')
  await page.getByRole('radio', { name: 'Clear Chat' }).click()
  await press(page, 'Save')
  await see(page, "Let's start chatting!")
  await seeNoFailure(page)
})

test('a photo of a match is stored once', async () => {
  const page = await visitMatch(service, 9100)
  await openTab(page, 'Gallery')
  await loseReply(page, '/saveGalleryImage')
  await press(page, 'Add image')
  await pickFiles(page, 'Load from library', 'assets/flags/latest/png/BRB.png')
  await page.getByLabel('Title', { exact: true }).fill('Our flag')
  await press(page, 'Save')
  await see(page, 'Image Uploaded Successfully', 'Our flag.png')
  await seeNoFailure(page)
})

test('who is connected or followed is shown so at once', async () => {
  const page = await visitMyGames(service)
  await pressButton(page, 'Menu')
  await press(page, 'View Profile')
  await press(page, 'Followers')
  await press(page, 'Ann Archer')
  await see(page, 'Statistics', 'Connect', 'Follow')
  await loseReply(page, '/sendConnectionRequest')
  await press(page, 'Connect')
  await see(page, 'Pending')
  await loseReply(page, '/followUnFollow')
  await press(page, 'Follow')
  await see(page, 'Following')
  await seeNoFailure(page)
  // What follows can't be had, and the button knows all the same.
  await service.answer({ path: '/getUserSocialData', status: 500, times: 99 })
  await press(page, 'Pending')
  await press(page, 'Yes')
  await see(page, 'Connect')
})

test('a deleted account has gone', async () => {
  const page = await visitMyGames(service)
  await openPreferences(page)
  await loseReply(page, '/deleteUser')
  await press(page, 'Delete Account')
  await press(page, 'Yes')
  await see(page, 'Welcome Back !')
})
