import type { Page } from 'playwright-core'

import type { LocalService } from './service'
import { press, pressButton, see, visit } from './steps'

/** People in their chats, each on a phone of his own. */
export async function openChats(service: LocalService, userName?: string) {
  const page = await visit(service, '', { userName })
  await press(page, 'Chat')
  await see(page, 'Orvello Support')
  return page
}

/** The field for a new message. */
export const field = (page: Page) => page.getByLabel('Message....', { exact: true }).last()

export async function write(page: Page, text: string) {
  await field(page).fill(text)
  await pressButton(page, 'Send')
}

/** Waits until nothing is on its way any more. */
export const isSent = (page: Page) => page.getByLabel('Sending', { exact: true }).waitFor({ state: 'hidden' })
