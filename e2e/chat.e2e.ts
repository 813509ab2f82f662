/*
 * Plays conversations between users in separate browser pages that share one local service, and
 * checks both the screens and the requests behind them. Most steps follow one path: open a chat
 * from the list, act in it, wait for the visible result, then compare the recorded request. The
 * waiting matters, because a request is looked up among those that have arrived by then. Refusals,
 * lost replies and held-back answers are set up just before the step they are meant for. The
 * expected numbers of messages and conversations come from the data the service starts with.
 */
import assert from 'node:assert/strict'
import { mkdtempSync, truncateSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { field, isSent, openChats, write } from './chatPhones'
import { startPlay } from './scorer'
import { askedFor, startForTests } from './service'
import {
  copiedBy,
  eventually,
  goBack,
  holdBack,
  isThere,
  pickFiles,
  pictureAtRest,
  press,
  pressButton,
  scroll,
  see,
  seeNot,
  settle,
  shown,
} from './steps'

/** People who write to each other, each on a phone of his own. */

const service = startForTests()

/**
 * Waits for the last message, so that the conversation is loaded before a test scrolls, writes or
 * counts requests. Without a userName the page belongs to Sam.
 */
async function openChatWith(name: string, lastMessage: string, userName?: string) {
  const page = await openChats(service, userName)
  await press(page, name)
  await see(page, lastMessage)
  return page
}
const openAnn = () => openChatWith('Ann Archer', 'Can you score on Sunday?')

/**
 * The 700 milliseconds between pressing and letting go make it a long press, which picks an entry
 * in the list or opens the menu of a message. A plain click would open or do something else.
 */
const hold = (page: Page, text: string) => shown(page, text).last().click({ delay: 700 })

/** What was sent with a request, but for version and token. */
async function sent(path: string) {
  const { authToken: _, ...query } = askedFor(await service.sent(path))
  return query
}
/** The last message as it was sent, but for its text. */
async function sentMessage() {
  const { text: _, ...message } = await service.sentBody('/createMessage')
  return message
}
/**
 * Kept in the order of the requests, so that a test can follow the offsets from page to page.
 */
const pagesAsked = async () =>
  (await service.requests('/getMessages')).map(askedFor).map(({ authToken: _, ...query }) => query)

test('conversations are found, muted and deleted in the list', async () => {
  const page = await openChats(service)
  await page.getByRole('tab', { name: 'Chat 2', exact: true }).waitFor()
  await see(page, 'Ann Archer', 'Lions Squad', 'Eli East', 'Nets at six, bring the new balls')
  await pictureAtRest(page, 'chat-list')

  // The search ignores case and looks inside words: "li" finds "Lions" as well as "Eli".
  await page.getByPlaceholder('Search').fill('li')
  await seeNot(page, 'Ann Archer')
  await see(page, 'Lions Squad', 'Eli East')
  await pressButton(page, 'Clear')
  await see(page, 'Orvello Support', 'Ann Archer')

  await hold(page, 'Ann Archer')
  await hold(page, 'Eli East')
  await pictureAtRest(page, 'chat-list-picked')
  await pressButton(page, 'Mute Notification')
  await press(page, '8hours')
  await pictureAtRest(page, 'chat-mute')
  await press(page, 'Save')
  await see(page, 'Merrowfield')
  assert.deepEqual(await service.sentBody('/muteConversationNotifications'), { conversationId: 1, muteTime: '8hours' })
  await hold(page, 'Ann Archer')
  await pressButton(page, 'Unmute Notification')
  await see(page, 'Merrowfield')
  const unmuted = await service.sentBody('/muteConversationNotifications')
  // Unmuting uses the same path as muting, with a time of 0 and a mark of its own.
  assert.deepEqual(unmuted, { conversationId: 1, muteTime: 0, unMute: 1 })

  await hold(page, 'Eli East')
  await pressButton(page, 'DELETE')
  await see(page, 'Delete Complete Conversation?')
  await pictureAtRest(page, 'chat-delete')
  // A refused deletion has to leave Eli in the list. It also ends the picking, so he is held once
  // more before the second try.
  await service.refuse('/deleteChatForUser', 'Not now')
  await press(page, 'DELETE')
  await see(page, 'Not now', 'Eli East')
  await hold(page, 'Eli East')
  await pressButton(page, 'DELETE')
  await press(page, 'DELETE')
  await seeNot(page, 'Eli East')
  assert.deepEqual(await sent('/deleteChatForUser'), { conversationId: '3' })
})

test('a conversation goes back page by page, also after new messages', async () => {
  const page = await openAnn()
  await pictureAtRest(page, 'chat-conversation')
  // The first page is asked for without an offset. The values are strings because they are read
  // from the query.
  const first = { conversationId: '1', receiver: '8', limit: '50' }
  assert.deepEqual(await pagesAsked(), [first])
  // Written before any scrolling on purpose: the new message moves the older ones on by one, which
  // is what the offsets below have to cope with.
  await write(page, 'Yes')
  const scrollTo = async (text: string) => {
    // Scrolls up until the text exists in the page, which makes the page load older messages on
    // the way. The loop has no limit of its own, so the text must really occur in the
    // conversation.
    while (!(await isThere(page, text))) await scroll(page, -1500)
  }
  await scrollTo('Message 1')
  await pictureAtRest(page, 'chat-first-messages')
  // Scrolling on at the very top must not ask for a further page.
  await scroll(page, -3000)
  await settle(page)
  // The last offset is 99 and not 100. After "Yes" was written, the second page of 50 repeats one
  // message that was there already and brings 49 new ones: 50 and 49 make 99.
  assert.deepEqual(await pagesAsked(), [first, { ...first, offSet: '50' }, { ...first, offSet: '99' }])
  await goBack(page)
  await page.getByRole('tab', { name: 'Chat 1', exact: true }).waitFor()

  await service.clearRequests()
  await press(page, 'Eli East')
  await see(page, 'Message 48')
  await scrollTo('Message 1')
  // Eli's conversation fits into one page, so reaching its first message takes no second request.
  assert.equal((await pagesAsked()).length, 1)
})

test('what was read on one phone counts no more on the other', async () => {
  const sam = await openChats(service)
  await sam.getByRole('tab', { name: 'Chat 2', exact: true }).waitFor()
  // Sam's first phone leaves the list of chats, so the count has to be right again when he
  // returns, although that phone never opened the conversation itself.
  await press(sam, 'My Games')
  await pressButton(sam, 'Notifications')
  // This is Sam once more, on a second phone. Opening Ann's messages there reads them, and the
  // count on the first phone falls from 2 to 1.
  const onOtherPhone = await openAnn()
  await onOtherPhone.waitForTimeout(1500)
  await goBack(sam)
  await sam.getByRole('tab', { name: 'Chat 1', exact: true }).waitFor()
})

test('two people write to each other, and see what was read', async () => {
  const sam = await openAnn()
  const ann = await openChats(service, 'ann')
  await field(sam).fill('On my way')
  // Two clicks a millisecond apart, as from a nervous finger. The count of requests further down
  // shows that one message came of it.
  await sam.getByLabel('Send', { exact: true }).click({ clickCount: 2, delay: 1 })
  await see(ann, 'On my way', '1')
  await sam.getByLabel('Delivered', { exact: true }).waitFor()
  await press(ann, 'Sam Field')
  await see(ann, 'Can you score on Sunday?', 'On my way')
  // The mark for a delivered message has to go once Ann has opened the conversation. It was
  // awaited before she did, so its disappearance is a real change.
  await sam.getByLabel('Delivered', { exact: true }).waitFor({ state: 'hidden' })
  assert.equal((await service.requests('/createMessage')).length, 1)
  assert.deepEqual(await sentMessage(), { msgType: 'TEXT', conversationId: 1 })

  // The preview of a page takes its time, and holds nothing up.
  const showPreview = await holdBack(sam, '/urlMetaData')
  await write(ann, 'www.merrowfield.example')
  await isSent(ann)
  await write(ann, 'see this')
  await see(sam, 'www.merrowfield.example', 'see this')
  assert.equal(await isThere(sam, 'The page of www.merrowfield.example'), 0)
  showPreview()
  await see(sam, 'The page of www.merrowfield.example')
  // Positions grow downwards, so the smaller one stands higher. The link was written first and has
  // to stay above the later text, even though its preview came last.
  const tops = ['www.merrowfield.example', 'see this'].map(async (text) => (await shown(sam, text).boundingBox())!.y)
  const [link, text] = await Promise.all(tops)
  assert.ok(link! < text!)
  await pictureAtRest(sam, 'chat-link')

  // What comes while a picture covers the conversation is there afterwards.
  await goBack(sam)
  await press(sam, 'Lions Squad')
  // The picture stays open while Ann writes to the group, and going back closes it.
  await sam.getByRole('img', { name: 'Picture' }).first().click()
  await sam.waitForTimeout(1500)
  await pictureAtRest(sam, 'chat-picture')
  await goBack(ann)
  await press(ann, 'Lions Squad')
  await see(ann, 'Nets at six, bring the new balls')
  await write(ann, 'I have the stumps')
  await goBack(sam)
  await see(sam, 'I have the stumps')
  await pictureAtRest(sam, 'chat-group')
})

test('messages are answered, copied, forwarded and deleted', async () => {
  const page = await openAnn()
  await hold(page, 'Message 119')
  await see(page, 'Reply', 'Copy', 'Forward', 'DELETE')
  await pictureAtRest(page, 'chat-message-menu')
  await press(page, 'Reply')
  await pictureAtRest(page, 'chat-reply')
  // The quote stays with its message, whatever else is pressed.
  assert.equal(
    await copiedBy(page, async () => {
      await hold(page, 'Message 118')
      await settle(page)
      await press(page, 'Copy')
    }),
    'Message 118',
  )
  await write(page, 'Yes')
  await see(page, 'Yes')
  // The number is that of the message first chosen for the reply, although 118 was held and copied
  // in between.
  assert.deepEqual(await sentMessage(), { msgType: 'TEXT', conversationId: 1, receiver: 8, replyMessageId: 119 })
  // Once as the message itself and once as the quote in the answer.
  assert.equal(await isThere(page, 'Message 119'), 2)
  await pictureAtRest(page, 'chat-answered')

  await hold(page, 'Message 118')
  await settle(page)
  await press(page, 'Reply')
  // Message 118 is Sam's own, so the quote names him as "You".
  await see(page, 'You')
  await pressButton(page, 'Close')
  await write(page, 'Never mind')
  await see(page, 'Never mind')
  // Closing the quote drops it for good: no replyMessageId goes with the next message.
  assert.deepEqual(await sentMessage(), { msgType: 'TEXT', conversationId: 1 })

  // A tap beside a message means nothing until some are picked.
  await page.mouse.click(340, 600)
  await hold(page, 'Message 117')
  await settle(page)
  await press(page, 'DELETE')
  // Choosing DELETE in the menu starts the picking but doesn't pick the message that was held, so
  // the count begins at 0.
  await see(page, '0 selected')
  await press(page, 'Message 117')
  await press(page, 'Message 116')
  await see(page, '2 selected')
  // A second press takes a message out again, which leaves 117 alone.
  await press(page, 'Message 116')
  await pictureAtRest(page, 'chat-picked')
  await pressButton(page, 'DELETE')
  await press(page, 'Delete 1 For Everyone')
  // Ann wrote it.
  await see(page, 'Only your own messages can be deleted for everyone.', 'Message 117', '1 selected')
  // The refusal kept the choice, so 117 is taken out and 116, which Sam wrote, is put in. The
  // request must then name 116 alone.
  await press(page, 'Message 117')
  await press(page, 'Message 116')
  await pressButton(page, 'DELETE')
  await settle(page)
  await press(page, 'Delete 1 For Everyone')
  await seeNot(page, 'Message 116')
  assert.deepEqual((await service.sent('/deleteMessages')).body, [116])
  assert.equal((await sent('/deleteMessages')).deleteType, 'all')
  // The field for writing comes back when the picking has ended.
  await field(page).waitFor()
})

test('pictures, videos and positions are sent', async () => {
  const page = await openAnn()
  // The type is taken from pickFiles, so a path, a file in memory and an empty list for "nothing
  // chosen" are accepted alike.
  const attach = async (entry: string, files: Parameters<typeof pickFiles>[2]) => {
    await pressButton(page, 'Select Attachment Source')
    await settle(page)
    await pickFiles(page, entry, files)
  }
  await pressButton(page, 'Select Attachment Source')
  await pictureAtRest(page, 'chat-attachments')
  await press(page, 'Location')
  await see(page, 'Permission Denied. Location permission is required to fetch your location.')
  // Without the permission nothing may be sent, not even an empty position.
  assert.equal((await service.requests('/createMessage')).length, 0)

  // The clipboard is allowed along with the position because the coordinates are copied and read
  // back below.
  await page.context().grantPermissions(['geolocation', 'clipboard-read', 'clipboard-write'])
  await page.context().setGeolocation({ latitude: 60.1699, longitude: 24.9384 })
  await pressButton(page, 'Select Attachment Source')
  await settle(page)
  await press(page, 'Location')
  const map = page.getByLabel('Map', { exact: true })
  await map.waitFor()
  // Own texts tell their time as "09:05 am".
  await page.getByRole('button', { name: /^Map [1-9]\d?:\d\d [AP]M/ }).waitFor()
  assert.deepEqual(await sentMessage(), { msgType: 'LOCATION', conversationId: 1 })
  const position = await copiedBy(page, async () => {
    await map.click({ delay: 700 })
    await settle(page)
    await press(page, 'Copy')
  })
  assert.equal(position, '60.1699,24.9384')

  const gif = Buffer.from('R0lGODlhAQABAIAAAP8AAP///yH5BAAAAAAALAAAAAABAAEAAAICRAEAOw==', 'base64')
  await attach('Gallery', { name: 'ball.gif', mimeType: 'image/gif', buffer: gif })
  await page.getByRole('img', { name: 'Picture' }).waitFor()
  await isSent(page)
  assert.match(String((await service.sent('/uploadImage')).body), /^data:image\/gif;base64,/)
  assert.deepEqual(await sentMessage(), { msgType: 'IMAGE', conversationId: 1 })

  const video = join(mkdtempSync(join(tmpdir(), 'chat-')), 'six.mp4')
  writeFileSync(video, '')
  // Gives the file a size one byte above 80 million without writing that much. The same file is
  // cut to 1000 bytes afterwards, so size is what decides between the two tries.
  truncateSync(video, 80_000_001)
  await attach('Gallery', video)
  await see(page, 'Max Limit, Maximum video size allowed: 80 MB')
  truncateSync(video, 1000)
  await service.refuse('/uploadVideo', 'The store is full')
  await attach('Gallery', video)
  await see(page, 'The store is full', 'Not sent')
  await pictureAtRest(page, 'chat-unsent-video')
  // A video whose upload was refused stays in the conversation, and pressing its mark offers
  // another try. No message may be announced before the upload works.
  await press(page, 'Not sent')
  await settle(page)
  await press(page, 'Try again')
  // A false result becomes undefined, so that eventually goes on asking. The last message is still
  // the picture until the video has been uploaded.
  await eventually(async () => (await sentMessage()).msgType === 'VIDEO' || undefined)
  await attach('Gallery', [])
  await page.getByLabel('Send', { exact: true }).waitFor()
  await pictureAtRest(page, 'chat-attached')
})

test('a user is blocked, and no other one with him', async () => {
  const page = await openAnn()
  // Picks an option and saves it. For blocking, a question follows that needs a Save of its own,
  // which the callers press.
  const choose = async (option: string) => {
    await pressButton(page, 'More')
    await page.getByRole('radio', { name: option, exact: true }).click()
    await pictureAtRest(page, 'chat-options')
    await press(page, 'Save')
  }
  await service.refuse('/blockUnblock', 'Not now')
  await choose('Block User')
  await see(page, 'Are you sure you want to block Ann Archer')
  await press(page, 'Save')
  await see(page, 'Not now')
  // After the refusal the field must still be there, since Ann isn't blocked yet.
  await field(page).waitFor()
  await choose('Block User')
  await press(page, 'Save')
  await page.getByText('You blocked this connection.').waitFor()
  await pictureAtRest(page, 'chat-blocked')
  await goBack(page)
  // Ann is blocked by now, and Eli's conversation must still be open for writing. He is then
  // blocked as well, so that lifting one block can be told from lifting both.
  await press(page, 'Eli East')
  await see(page, 'Thanks, see you there')
  await choose('Block User')
  await press(page, 'Save')
  await page.getByText('You blocked this connection.').waitFor()
  await goBack(page)

  await press(page, 'Ann Archer')
  await press(page, 'Tap to unblock.')
  // Unblocking leads back to the list, so Ann is opened anew to find the field again.
  await see(page, 'Lions Squad')
  await press(page, 'Ann Archer')
  await field(page).waitFor()
  await goBack(page)
  // Lifting Ann's block must leave Eli's in place.
  await press(page, 'Eli East')
  await page.getByText('You blocked this connection.').waitFor()
})

test('no message is lost on a bad line, and none is sent twice', async () => {
  const page = await openAnn()
  const ann = await openChatWith('Sam Field', 'Can you score on Sunday?', 'ann')
  await service.refuse('/createMessage', 'You write too fast')
  await write(page, 'First')
  await see(page, 'You write too fast', 'Not sent')
  await pictureAtRest(page, 'chat-refused')

  // The service stores it, and only the reply gets lost.
  await page.route('**/createMessage*', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await press(page, 'First')
  await settle(page)
  await press(page, 'Try again')
  await see(ann, 'First')
  await seeNot(page, 'Not sent')
  await page.unroute('**/createMessage*')
  // One request was refused and one was stored without its reply arriving. A third would mean that
  // the page had sent a stored message again.
  assert.equal((await service.requests('/createMessage')).length, 2)
  // The message the page kept and the one the service stored have to become one entry.
  assert.equal(await isThere(page, 'First'), 1)

  // What Ann writes meanwhile comes with the network.
  await page.context().setOffline(true)
  await write(page, 'Second')
  // Offline, a message is shown at once and marked as unsent, not thrown away.
  await see(page, 'Second', 'Not sent')
  await write(ann, 'Where are you?')
  await see(ann, 'Where are you?')
  await page.context().setOffline(false)
  await see(page, 'Where are you?')
  await pictureAtRest(page, 'chat-back-online')
})

test('a scorer writes to the support, and nobody else reads it', async () => {
  // Eli has an ordinary conversation open during the whole test, as the witness who must not see
  // what goes to the support.
  const eli = await openChatWith('Sam Field', 'Thanks, see you there', 'eli')
  const page = await startPlay(service)
  // Clears what opening the chats and the match has asked for, so that the list of pages below
  // holds the support's request alone.
  await service.clearRequests()
  await press(page, 'Support')
  await see(page, "Let's start chatting!")
  await pictureAtRest(page, 'chat-support')
  assert.deepEqual(await pagesAsked(), [{ receiver: '2376426', limit: '50' }])
  await write(page, 'Help')
  await see(page, 'Help')
  assert.deepEqual(await sentMessage(), { msgType: 'TEXT', receiver: 2376426 })
  const relayed = await service.sentBody('sendMessage')
  // A message to the support is passed on without a list of members, and the check on Eli's page
  // shows what that means for others.
  assert.equal(relayed.members, undefined)
  await write(page, 'The scoreboard is dark')
  await see(page, 'Help', 'The scoreboard is dark')
  // Unlike in a chat between two users, the receiver is still named here once the conversation has
  // its number.
  assert.deepEqual(await sentMessage(), { msgType: 'TEXT', conversationId: 4, receiver: 2376426 })
  assert.equal(await isThere(eli, 'Help'), 0)
  await goBack(page)
  await see(page, 'Eli East comes into attack.')
  await press(page, 'Support')
  // Opened again from the match, the support shows the conversation that has begun and not an
  // empty one.
  await see(page, 'Help', 'The scoreboard is dark')
})

test('a new conversation begins with its first message, whoever writes it', async () => {
  // Replaces the list of connections before the pages open, as both new chats are begun from it.
  // Sam, Una and Arun get the same list.
  await service.replyAlways('/getConnectionsList', [
    { userId: 10, firstName: 'Una', lastName: 'Grant' },
    { userId: 11, firstName: 'Arun', lastName: 'Mehta' },
  ])
  const sam = await openChats(service)
  const una = await openChats(service, 'una')
  const openNew = async (page: Page, name: string) => {
    await pressButton(page, 'New chat')
    await press(page, name)
    await see(page, "Let's start chatting!")
  }
  await openNew(sam, 'Una Grant')
  // There is nothing to load before the first message, so no page may be asked for.
  assert.equal((await pagesAsked()).length, 0)
  await write(sam, 'Welcome')
  await see(sam, 'Welcome')
  assert.deepEqual(await sentMessage(), { msgType: 'TEXT', receiver: 10 })
  await see(una, 'Sam Field', 'Welcome')
  await write(sam, 'See you on Sunday')
  await see(sam, 'Welcome', 'See you on Sunday')
  // The first message named Una as receiver; this one names the conversation that came of it.
  assert.deepEqual(await sentMessage(), { msgType: 'TEXT', conversationId: 4 })

  // Arun has his chat with Una open, but nothing in it yet, when she writes to him.
  const arun = await openChats(service, 'arun')
  await openNew(arun, 'Una Grant')
  // Leaves Arun's empty chat time to come to rest before Una writes, so that her message has to
  // reach a chat which had no conversation when it was opened.
  await arun.waitForTimeout(1500)
  await openNew(una, 'Arun Mehta')
  await write(una, 'Do you keep wicket?')
  await see(arun, 'Do you keep wicket?')
  await write(arun, 'Always')
  await see(una, 'Always')
  // Arun has the conversation in front of him, so Una's message counts as read without his opening
  // anything.
  await una.getByLabel('Read', { exact: true }).waitFor()
})
