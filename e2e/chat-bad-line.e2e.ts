/*
 * Lets several people chat through one service, each on a page of their own, and breaks the line
 * of one of them. The network is cut for a whole page, or single requests are delayed, stopped or
 * robbed of their reply by a route. The tests then compare what both sides show: the order of the
 * texts, the ticks, and that nothing is lost or doubled. The requests at the service tell how
 * often a text or picture was really sent.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { isSent, openChats as open, write } from './chatPhones'
import { startForTests } from './service'
import {
  eventually,
  fromTheTop,
  goBack,
  isThere,
  pickFiles,
  pictureAtRest,
  press,
  pressButton,
  see,
  seeNot,
  settle,
} from './steps'

/** People who write to each other on lines that are slow, drop and lose replies. */

const service = startForTests()

const openChats = (userName?: string) => open(service, userName)

/**
 * Already in the chat before a test begins. Seeing it means that the messages have loaded.
 */
const lastMessage = 'Can you score on Sunday?'
async function openChatWith(name: string, userName?: string) {
  const page = await openChats(userName)
  await press(page, name)
  await see(page, lastMessage)
  return page
}

/** How often the ticks of a phone say so. */
const ticks = (page: Page, state: 'Read' | 'Delivered' | 'Sent') => page.getByLabel(state, { exact: true }).count()

test('texts that found no line stay in their order until they are sent', async () => {
  const sam = await openChatWith('Ann Archer')
  const ann = await openChatWith('Sam Field', 'ann')
  // Only this phone loses its network, the other stays online.
  await sam.context().setOffline(true)
  for (const text of ['The game is off', 'See you next week', 'Or not']) {
    await write(sam, text)
    await press(sam, 'OK')
    // Each text is left behind and the chat opened again, so unsent texts must be kept outside the
    // screen of the chat.
    await goBack(sam)
    await press(sam, 'Ann Archer')
  }
  await see(sam, 'The game is off', 'See you next week', 'Or not')
  await pictureAtRest(sam, 'chat-unsent')
  await press(sam, 'Or not')
  await settle(sam)
  await pictureAtRest(sam, 'chat-unsent-menu')
  await press(sam, 'DELETE')
  await seeNot(sam, 'Or not')

  await sam.context().setOffline(false)
  // The retry is asked for on the second text, but the first has to go out before it.
  await press(sam, 'See you next week')
  await settle(sam)
  await press(sam, 'Try again')
  // The check is repeated until it gives a value, so "not yet" has to be undefined and not false.
  await eventually(async () => !(await isThere(sam, 'Not sent')) || undefined)
  await isSent(sam)
  for (const page of [sam, ann]) {
    await see(page, 'The game is off', 'See you next week')
    // The texts are named in the wrong order on purpose. The result can then be right only if it
    // follows their places on the screen.
    assert.deepEqual(await fromTheTop(page, 'See you next week', 'The game is off'), [
      'The game is off',
      'See you next week',
    ])
  }
})

test('a text that is on its way is there when its writer returns, and the next one follows it', async () => {
  const sam = await openChatWith('Ann Archer')
  const ann = await openChatWith('Sam Field', 'ann')
  // Holds each text for three seconds on its way out, long enough to leave the chat, return and
  // write the next one.
  await sam.route('**/createMessage*', async (route) => {
    await sam.waitForTimeout(3000)
    await route.continue()
  })
  await write(sam, 'One')
  await goBack(sam)
  await press(sam, 'Ann Archer')
  await see(sam, 'One')
  await pictureAtRest(sam, 'chat-on-its-way')
  await write(sam, 'Two')
  await isSent(sam)
  for (const page of [sam, ann]) {
    await see(page, 'One', 'Two')
    // The second text was written while the first was still held, and must not overtake it on
    // either phone.
    assert.deepEqual(await fromTheTop(page, 'Two', 'One'), ['One', 'Two'])
  }
})

test('what came during a gap appears also when the first try to catch up fails, and counts as read only then', async () => {
  const sam = await openChatWith('Ann Archer')
  const ann = await openChatWith('Sam Field', 'ann')
  await sam.waitForTimeout(1500)
  await sam.context().setOffline(true)
  await write(ann, 'The pitch is flooded')
  await see(ann, 'The pitch is flooded')
  let isBroken = true
  // The network comes back, but the request for missed messages goes on failing until the flag is
  // turned.
  await sam.route('**/getMessages*', (route) => (isBroken ? route.abort() : route.continue()))
  // Taken before the network returns, as the number to compare with later.
  const read = await ticks(ann, 'Read')
  await sam.context().setOffline(false)
  // Time for the first try to catch up, which has to fail.
  await sam.waitForTimeout(5000)
  await write(ann, 'Are you there?')
  await see(sam, 'Are you there?')
  await settle(ann)
  // The new text is on the screen, but an earlier one is still missing. Marking the chat as read
  // now would tick a text that nobody has seen.
  assert.equal(await ticks(ann, 'Read'), read)
  isBroken = false
  await see(sam, 'The pitch is flooded')
  assert.deepEqual(await fromTheTop(sam, 'Are you there?', 'The pitch is flooded'), [
    'The pitch is flooded',
    'Are you there?',
  ])
  // Both texts count as read once the gap is filled: if 5 ticks said Read before, it is 7 now.
  await eventually(async () => (await ticks(ann, 'Read')) === read + 2 || undefined)
})

test('a chat opens on a slow line while people write', async () => {
  const ann = await openChatWith('Sam Field', 'ann')
  const sam = await openChats()
  // Loading takes four seconds and a text comes every two, so some arrive while the older messages
  // are still on their way.
  await service.answer({ path: '/getMessages', delayMs: 4000, times: 999 })
  await press(sam, 'Ann Archer')
  for (const text of ['One', 'Two', 'Three', 'Four']) {
    await write(ann, text)
    await ann.waitForTimeout(2000)
  }
  // Exactly once: what arrived meanwhile must not make the loaded messages appear twice.
  assert.equal(await isThere(sam, 'Message 119'), 1)
  await see(sam, 'One', 'Two', 'Three', 'Four')
})

test('a chat that failed to load appears with the text that is sent into it', async () => {
  const sam = await openChats()
  await sam.route('**/getMessages*', (route) => route.abort())
  await press(sam, 'Ann Archer')
  await press(sam, 'Ok')
  await see(sam, 'Try again')
  await pictureAtRest(sam, 'chat-failed')
  await write(sam, 'On my way')
  await press(sam, 'Ok')
  // The text shows although the messages before it could not be loaded.
  await see(sam, 'On my way', 'Not sent')
  await sam.unroute('**/getMessages*')
  await press(sam, 'On my way')
  await settle(sam)
  // Trying the text again also loads the chat, so the older messages appear with it.
  await press(sam, 'Try again')
  await see(sam, lastMessage, 'On my way')
  await eventually(async () => !(await isThere(sam, 'Not sent')) || undefined)
  // One request in all, so the text was not stored twice.
  assert.equal((await service.requests('/createMessage')).length, 1)
})

test('a picture is kept until it is sent, and uploaded once', async () => {
  const page = await openChatWith('Ann Archer')
  // The picture is uploaded before the message is refused, which leaves it unsent with its upload
  // done.
  await service.refuse('/createMessage', 'You write too fast')
  await pressButton(page, 'Select Attachment Source')
  await settle(page)
  const gif = Buffer.from('R0lGODlhAQABAIAAAP8AAP///yH5BAAAAAAALAAAAAABAAEAAAICRAEAOw==', 'base64')
  await pickFiles(page, 'Gallery', { name: 'ball.gif', mimeType: 'image/gif', buffer: gif })
  await see(page, 'You write too fast', 'Not sent')
  await goBack(page)
  await press(page, 'Ann Archer')
  await see(page, 'Not sent')
  await pictureAtRest(page, 'chat-unsent-picture')
  // The service stores it, and only the reply gets lost.
  await page.route('**/createMessage*', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await press(page, 'Not sent')
  await settle(page)
  await press(page, 'Try again')
  // Every reply to this request is lost from here on, so the phone must learn in another way that
  // the message was stored.
  await seeNot(page, 'Not sent')
  await isSent(page)
  await page.getByRole('img', { name: 'Picture' }).waitFor()
  // The refused request and the one that was stored. A third would mean that the message was sent
  // again after its reply got lost.
  assert.equal((await service.requests('/createMessage')).length, 2)
  // The second try uses the picture that is already uploaded.
  assert.equal((await service.requests('/uploadImage')).length, 1)
})

test('who is taken out of a group is told, and gets nothing more', async () => {
  const sam = await openChats()
  const ann = await openChats('ann')
  const eli = await openChats('eli')
  for (const page of [sam, ann, eli]) {
    await press(page, 'Lions Squad')
    await see(page, 'Nets at six, bring the new balls')
  }
  // Inside the chat its title is pressed, which leads on to the members.
  await press(sam, 'Lions Squad')
  await press(sam, 'View Members')
  await pressButton(sam, 'DELETE Eli East')
  await see(sam, 'Members removed successfully')
  // Her list doesn't know of it yet.
  await write(ann, 'Who drives?')
  await goBack(sam)
  await see(sam, 'Who drives?')
  const { members } = (await service.sentBody('sendMessage')) as { members: string[] }
  // Of three people one was removed, and the writer isn't listed, so one id is left. The removed
  // member must not be in it, even though the writer's phone still has the old list.
  assert.deepEqual(members, ['7'])
  await write(eli, 'I do')
  // The one who was removed learns it by writing, and is back among the other chats.
  await see(eli, 'You are no longer in this group.', 'Orvello Support')
  await pictureAtRest(eli, 'chat-taken-out')
})
