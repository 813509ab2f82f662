import type { Page } from 'playwright-core'

/** Waits until each text stands on the screen, to the letter. */
export async function see(page: Page, ...texts: string[]) {
  for (const text of texts) await page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor()
}

/** Waits until a text is gone. */
export const seeNot = (page: Page, text: string) => page.getByText(text, { exact: true }).waitFor({ state: 'hidden' })

interface SignIn {
  password?: string
  /** How often the button is pressed, as quickly as it goes. */
  presses?: number
}

/** Signs in on the login screen as the sample data's user. */
export async function signIn(page: Page, { password = 'pass', presses = 1 }: SignIn = {}) {
  for (const [label, text] of [
    ['Username / Email / Phone number', 'sam'],
    ['Password', password],
  ] as const) {
    await page.getByText(label, { exact: true }).click()
    await page.getByLabel(label, { exact: true }).fill(text)
  }
  await page.getByText('Login', { exact: true }).click({ clickCount: presses, delay: 1 })
}
