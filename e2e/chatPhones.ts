import { afterEach } from 'node:test'

import type { Page } from 'playwright-core'

import type { LocalService } from './service'
import { press, pressButton, see, visit } from './steps'

/** People in their chats, each on a phone of his own. Add any other that is opened: nobody may go on reading in the next test. */
export function chatPhones(service: LocalService) {
  const phones: Page[] = []
  afterEach(async () => void (await Promise.all(phones.splice(0).map((page) => page.context().close()))))

  async function openChats(userName?: string) {
    const page = await visit(service, '', { userName })
    phones.push(page)
    await press(page, 'Chat')
    await see(page, 'Orvello Support')
    return page
  }
  return { phones, openChats }
}

/** The field for a new message. */
export const field = (page: Page) => page.getByLabel('Message....', { exact: true }).last()

export async function write(page: Page, text: string) {
  await field(page).fill(text)
  await pressButton(page, 'Send')
}
