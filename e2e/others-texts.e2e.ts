import assert from 'node:assert/strict'
import { test } from 'node:test'

import { io } from 'socket.io-client'

import { encryptChatText } from '../service/keys'
import { isSent, openChats, write } from './chatPhones'
import { startForTests } from './service'
import { isThere, press, see, settle, visitMyGames } from './steps'

/** Nobody who writes something can act as whoever reads it, or as somebody else towards him, nor learn his login. */

const service = startForTests()

/** Ann writes past the app: what her own phone would never send. */
async function asAnn() {
  const page = await visitMyGames(service, { userName: 'ann' })
  const token = (await page.evaluate(() => localStorage.getItem('auth')))!
  await page.context().close()
  const post = async (path: string, body: unknown) => {
    const isText = typeof body === 'string'
    const response = await fetch(`${service.address}${path}?X-Auth-Token=${token}`, {
      method: 'POST',
      headers: { 'Content-Type': isText ? 'text/plain' : 'application/json' },
      body: isText ? body : JSON.stringify(body),
    })
    return ((await response.json()) as { data: string }).data
  }
  return { token, post }
}

for (const type of ['text/html', 'constructor'])
  test(`a page that was uploaded as ${type} doesn't run`, async () => {
    const { post } = await asAnn()
    const html = "<script>document.title = localStorage.getItem('auth')</script>"
    const path = await post('/core/media/uploadDocument', `${type};base64,${Buffer.from(html).toString('base64')}`)
    const sam = await visitMyGames(service)
    const opened = await sam.context().newPage()
    await opened.goto(service.address + encodeURI(path)).catch(() => {}) // A download ends the visit.
    await settle(opened)
    assert.equal(await opened.title(), '')
  })

test('a message of an unknown kind leaves the conversations standing', async () => {
  const { post } = await asAnn()
  await post('/chat-v1/chat/createMessage', { conversationId: 1, msgType: 'constructor', text: encryptChatText('x') })
  await openChats(service)
})

test('nobody speaks in what two others say to each other', async () => {
  const { token } = await asAnn()
  const sam = await openChats(service)
  await press(sam, 'Eli East')
  await see(sam, 'Thanks, see you there')
  await sam.waitForTimeout(1500)
  const ann = io(service.address, { path: '/socket/socket.io', query: { authToken: token } })
  const text = encryptChatText('As Eli')
  const message = { messageId: 900, conversationId: 1, converstationId: 3, msgType: 'TEXT', text }
  ann.emit('sendMessage', { members: ['7'], message: { ...message, timestamp: new Date().toISOString() } })
  await sam.waitForTimeout(1500)
  assert.equal(await isThere(sam, 'As Eli'), 0)
  ann.disconnect()
})

test('nobody makes what another one has sent look unsent', async () => {
  const { token } = await asAnn()
  const sam = await openChats(service)
  await press(sam, 'Ann Archer')
  await write(sam, 'Nets at six?')
  await isSent(sam)
  await sam.waitForTimeout(1500)
  const ann = io(service.address, { path: '/socket/socket.io', query: { authToken: token } })
  ann.emit('updateMessageStatus', { members: ['7'], conversationId: 1, status: 'Unsent' })
  await sam.waitForTimeout(1500)
  assert.equal(await isThere(sam, 'Not sent'), 0)
  ann.disconnect()
})
