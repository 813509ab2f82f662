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

/** Leaves the screen on top, after the moment that a person needs, and waits until it has gone. */
export async function goBack(page: Page) {
  await page.waitForTimeout(300)
  const arrow = page.getByLabel('Back', { exact: true })
  await arrow.click()
  await arrow.waitFor({ state: 'detached' })
}

/** What is copied next to the empty clipboard, which the page must be allowed to read. */
export const copiedText = (page: Page) =>
  page.evaluate(async () => {
    let copied = ''
    while (!copied) copied = await navigator.clipboard.readText()
    return copied
  })

/** Asks again and again until there is an answer. */
export async function eventually<Answer>(ask: () => Promise<Answer | undefined>, patience = 60_000): Promise<Answer> {
  for (const end = Date.now() + patience; Date.now() < end;) {
    const answer = await ask()
    if (answer !== undefined) return answer
    await new Promise((resolve) => setTimeout(resolve, 50))
  }
  throw new Error(`Nothing came in ${patience} ms`)
}
