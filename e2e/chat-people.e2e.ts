/*
 * Drives the chats of several users through browser pages and compares what the pages show with
 * what the local service was asked for. The tests share one service: they set its replies and
 * refusals before a step and read its recorded requests afterwards. Each test begins by setting
 * the list of connections, because people for new chats, groups and forwarded messages are picked
 * from it. Where two users have a page open, what one sends has to turn up on the other's page
 * through that same service.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { accounts } from '../service/data/accounts'
import { openChats as open, write } from './chatPhones'
import { startForTests } from './service'
import {
  eventually,
  fill,
  goBack,
  isThere,
  pickFiles,
  pictureAtRest,
  press,
  pressButton,
  see,
  seeNot,
  seeTab,
  settle,
  shown,
  visitLeague,
} from './steps'

/** New chats, groups, and what is sent on. */

const service = startForTests()

/** Opens the chats of a user who knows Ann, Eli and Una. */
async function openChats(userName?: string) {
  // The numbers return in the expected requests below: 8 is Ann, 9 is Eli and 10 is Una. Sam, who
  // is 7, isn't in his own list.
  const known = accounts.filter(({ userId }) => [8, 9, 10].includes(userId))
  await service.replyAlways(
    '/getConnectionsList',
    known.map(({ userId, firstName, lastName, profileImagePath }) => ({
      userId,
      firstName,
      lastName,
      profileImagePath,
    })),
  )
  return open(service, userName)
}

/** The messages that were sent, but for their texts. */
const sentMessages = async () =>
  (await service.requests('/createMessage')).map(({ body }) => {
    // The rest is compared as a whole with deepEqual, so a field too many, such as a receiver
    // beside a conversationId, fails a test as well as a missing one.
    const { text: _, ...message } = body as Record<string, unknown>
    return message
  })

/**
 * A click toggles the box, so a second call for the same name takes the person out again.
 */
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).click()
const isTicked = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).isChecked()

test('a new chat begins with any message, and an old one goes on', async () => {
  const sam = await openChats()
  const una = await openChats('una')
  await pressButton(sam, 'New chat')
  await see(sam, 'Create New Group', 'Ann Archer', 'Eli East', 'Una Grant')
  await pictureAtRest(sam, 'new-chat')
  // Each name is searched alone.
  await sam.getByPlaceholder('Search').last().fill('una gr')
  // "una gr" runs across first and last name and finds nobody, while "gra" lies within "Grant" and
  // finds her.
  await seeNot(sam, 'Una Grant')
  await sam.getByPlaceholder('Search').last().fill('gra')
  await press(sam, 'Una Grant')
  await see(sam, "Let's start chatting!")

  await pressButton(sam, 'Select Attachment Source')
  await settle(sam)
  const gif = Buffer.from('R0lGODlhAQABAIAAAP8AAP///yH5BAAAAAAALAAAAAABAAEAAAICRAEAOw==', 'base64')
  await pickFiles(sam, 'Gallery', { name: 'ball.gif', mimeType: 'image/gif', buffer: gif })
  await see(una, 'Sam Field', 'Image')
  await write(sam, 'The new ball')
  await see(una, 'The new ball')
  // Nothing existed between the two before the picture, so it is addressed to Una by her number.
  // The text that follows has to carry the number of the conversation which the picture began, or
  // it would go out as another beginning.
  assert.deepEqual(await sentMessages(), [
    { msgType: 'IMAGE', receiver: 10 },
    { msgType: 'TEXT', conversationId: 4 },
  ])

  // Eli writes to the group while Sam has his chat with Una open. The message mustn't land in the
  // conversation that happens to be on the screen, and it is seen on Eli's page first, so that its
  // absence at Sam's means something.
  const eli = await openChats('eli')
  await press(eli, 'Lions Squad')
  await see(eli, 'Nets at six, bring the new balls')
  await write(eli, 'Who is in?')
  await see(eli, 'Who is in?')
  await settle(sam)
  assert.equal(await isThere(sam, 'Who is in?'), 0)
  await pictureAtRest(sam, 'new-chat-begun')

  await goBack(sam)
  // The search still holds "gra", which leaves Ann out of the list. Picking her afterwards opens
  // the conversation with its old messages and not an empty one.
  await pressButton(sam, 'Clear')
  await press(sam, 'Ann Archer')
  await see(sam, 'Can you score on Sunday?')
})

test('messages are sent on, each once and in their order', async () => {
  const page = await openChats()
  // Must start from the list of chats. A long press on the last message opens its menu, and the
  // boxes are then ticked by position, counted from 0, which leads to the choice of people.
  const pick = async (...places: number[]) => {
    await press(page, 'Lions Squad')
    await see(page, 'Nets at six, bring the new balls')
    await shown(page, 'Nets at six, bring the new balls').last().click({ delay: 700 })
    await settle(page)
    await press(page, 'Forward')
    for (const place of places) await page.getByLabel('Select message').nth(place).click()
    await pressButton(page, 'Forward')
    await see(page, 'Share with...')
  }
  const choose = (name: string) => page.getByRole('button').filter({ hasText: name }).last().click()

  // The list begins at its end.
  await pick(0, 1, 2)
  await choose('Ann Archer')
  await choose('Eli East')
  await see(page, 'Send (2)')
  await pictureAtRest(page, 'forward-picked')
  await press(page, 'Send (2)')
  await see(page, 'Shared')
  await seeTab(page, 'Chat 1')
  await pictureAtRest(page, 'forwarded')
  const sent = await sentMessages()
  // The pairs are user and conversation. Filtering by receiver checks the order within one
  // person's messages and leaves open how those of Ann and Eli are mixed.
  for (const [receiver, conversationId] of [
    [8, 1],
    [9, 3],
  ])
    assert.deepEqual(
      sent.filter((message) => message.receiver === receiver),
      [
        { msgType: 'IMAGE', conversationId, receiver },
        { msgType: 'TEXT', conversationId, receiver },
      ],
    )
  // Two messages for two people make four. Without this count, one sent to somebody else would
  // slip through the filter above.
  assert.equal(sent.length, 4)
  await service.clearRequests()
  await pick(1)
  await choose('Ann Archer')
  await press(page, 'Send (1)')
  await see(page, 'Only texts, pictures and videos can be shared', 'Share with...')
  assert.deepEqual(await sentMessages(), [])
  await pressButton(page, 'Close')
  await press(page, 'Cancel')
  await goBack(page)

  // Ann takes the picture and refuses the text, which alone is sent again.
  await pick(0, 2)
  await choose('Ann Archer')
  // The delay holds the reply to the picture back for half a second. In that time the refusal is
  // set, after the picture has arrived, so that it hits the text and not the picture.
  await service.answer({ path: '/createMessage', delayMs: 500 })
  await press(page, 'Send (1)')
  await eventually(async () => (await sentMessages())[0])
  await service.refuse('/createMessage', 'You write too fast')
  await see(page, 'You write too fast', 'Send (1)')
  await pictureAtRest(page, 'forward-refused')
  await press(page, 'Send (1)')
  await seeTab(page, 'Chat 1')
  const kinds = (await sentMessages()).map(({ msgType }) => msgType)
  // The refused text is recorded too: picture, refused text, text again. A second IMAGE would mean
  // that the whole choice was repeated.
  assert.deepEqual(kinds, ['IMAGE', 'TEXT', 'TEXT'])
})

test('a link is shared with a conversation, also on a bad line', async () => {
  // The page it opens isn't used here. What counts is the list of connections it sets, from which
  // Una is picked at the end.
  await openChats()
  const page = await visitLeague(service)
  await pressButton(page, 'Share')
  await settle(page)
  await press(page, 'Share using Chat')
  await press(page, 'Ann Archer')
  // The service stores it, and only the reply gets lost: it isn't sent twice.
  await page.route('**/createMessage*', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await press(page, 'Send (1)')
  await see(page, 'Shared', 'Results')
  await page.unroute('**/createMessage*')
  assert.deepEqual(await sentMessages(), [{ msgType: 'TEXT', conversationId: 1, receiver: 8 }])
  await goBack(page)
  await press(page, 'Chat')
  await pressButton(page, 'New chat')
  await press(page, 'Una Grant')
  await see(page, "Let's start chatting!")
})

test('a group is named, and its people come and go', async () => {
  const page = await openChats()
  const una = await openChats('una')
  await pressButton(page, 'New chat')
  await press(page, 'Create New Group')
  await tick(page, 'Una Grant')
  await press(page, 'Add 1 Member')
  await fill(page, 'Group Name', 'Sunday side')
  await pressButton(page, 'Remove Una Grant')
  // A locator is looked up anew at each use, so this one still works after the page was left and
  // opened again. The entry in the new chat page has the same words, hence the last match.
  const create = page.getByRole('button', { name: 'Create New Group', exact: true }).last()
  assert.equal(await create.isDisabled(), true)
  await pictureAtRest(page, 'group-nobody')
  await goBack(page)
  // Taking Una out on the naming page has to clear her box in the list too.
  assert.equal(await isTicked(page, 'Una Grant'), false)
  await tick(page, 'Una Grant')
  await tick(page, 'Ann Archer')
  await pictureAtRest(page, 'group-picking')
  await press(page, 'Add 2 Members')
  await fill(page, 'Group Name', 'Sunday side')
  await service.refuse('/createConverstion', 'Too many groups')
  await create.click()
  await see(page, 'Too many groups', 'Sunday side', 'Ann Archer', 'Una Grant')
  await pictureAtRest(page, 'group-refused')
  // Two clicks a millisecond apart may make one group. With the refused attempt that gives two
  // requests, and the second one lists the members as they were ticked, Una before Ann, with Sam
  // at the end.
  await create.click({ clickCount: 2, delay: 1 })
  await seeTab(page, 'Chat 2')
  await see(page, 'Sunday side')
  const made = await service.requests('/createConverstion')
  assert.equal(made.length, 2)
  assert.deepEqual(made[1]!.body, { groupAdmins: [7], groupName: 'Sunday side', members: [10, 8, 7], groupImage: '' })

  // Who is taken out gets nothing more, who comes in gets everything from then on.
  await press(page, 'Sunday side')
  await see(page, "Let's start chatting!")
  // The first press opened the conversation from the list; this one, on its title, opens the page
  // of the group.
  await press(page, 'Sunday side')
  await see(page, '3 Members')
  await pictureAtRest(page, 'group-page')
  await press(page, 'View Members')
  await see(page, 'You', 'Ann Archer', 'Una Grant')
  await pictureAtRest(page, 'group-members')
  await service.refuse('/addRemoveMembers', 'Not now')
  await pressButton(page, 'DELETE Ann Archer')
  await see(page, 'Not now', 'Ann Archer')
  await pressButton(page, 'DELETE Ann Archer')
  await see(page, 'Members removed successfully', '2 Members')
  await press(page, 'Add Members')
  // Ann is offered again because she was just taken out, while Una, who is still in, is not.
  await see(page, 'Ann Archer', 'Eli East')
  assert.equal(await isThere(page, 'Una Grant'), 0)
  await tick(page, 'Eli East')
  await press(page, 'Add 1 Member')
  await see(page, '3 Members')
  await goBack(page)
  await write(page, 'Welcome')
  await see(una, 'Welcome')
  const { members } = (await service.sentBody('sendMessage')) as { members: string[] }
  // Una and Eli remain to be told. Ann was removed, and Sam, who wrote it, isn't listed.
  assert.deepEqual(members, ['10', '9'])

  await press(una, 'Sunday side')
  await see(una, 'Welcome')
  await press(una, 'Sunday side')
  await press(una, 'Exit Group')
  await pictureAtRest(una, 'group-exit')
  await press(una, 'Yes')
  await see(una, 'Orvello Support')
  await seeNot(una, 'Sunday side')
  assert.deepEqual((await service.sent('/addRemoveMembers')).body, [10])
})

test('a person is muted and reported', async () => {
  const page = await openChats()
  await press(page, 'Ann Archer')
  await see(page, 'Can you score on Sunday?')
  await press(page, 'Ann Archer')
  await see(page, 'Notification')
  assert.equal(await isThere(page, 'Members'), 0)
  await press(page, 'Notification')
  await press(page, '1week')
  await press(page, 'Save')
  await see(page, 'Notification')
  assert.deepEqual(await service.sentBody('/muteConversationNotifications'), { conversationId: 1, muteTime: '1week' })
  // While the chat is muted, the same entry sends its request at once, without asking for a time,
  // so the test waits for a second request.
  await press(page, 'Notification')
  await eventually(async () => (await service.requests('/muteConversationNotifications'))[1])
  await press(page, 'Report Group')
  await pictureAtRest(page, 'person-report')
  await press(page, 'Yes')
  const report = await service.sent('/reportOffense')
  assert.equal(report.query.userId, '8')
  // Ann's own messages go with the report, oldest first. The even numbers between them were
  // written by Sam and are left out.
  assert.deepEqual(report.body, [
    'Message 113',
    'Message 115',
    'Message 117',
    'Message 119',
    'Can you score on Sunday?',
  ])
  await see(page, 'Notification')
  await pictureAtRest(page, 'person-page')
})
