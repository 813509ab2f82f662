/*
 * Takes a guest through two enquiry forms and checks both what the screen says and what reaches
 * the service. Each test starts with openMenu, picks a partner and submits a form with something
 * missing or wrong, then mends it and sends it. The requests are read back from the shared test
 * service at the end, so a form that looks right but posts other values still fails.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import { startForTests } from './service'
import { choose, fill, isThere, pictureAtRest, press, pressButton, see, seeNot, seeTab, visit } from './steps'

/** Enquiries about what the partners offer. Nobody has to sign in for them. */

const service = startForTests()

async function openMenu() {
  const page = await visit(service, '', { isGuest: true })
  await seeTab(page, 'International')
  await pressButton(page, 'Menu')
  return page
}

test('a guest asks for jerseys', async () => {
  const page = await openMenu()
  await press(page, 'Quillon')
  await see(page, 'Enquire Now')
  await pictureAtRest(page, 'quillon')
  await press(page, 'Enquire Now')

  await fill(page, 'Full Name', 'Ann Archer')
  await fill(page, 'Email', 'x')
  // The form rewrites the number before anything is submitted: the hyphen goes, the plus, brackets
  // and spaces stay, so 12-34 becomes 1234.
  await fill(page, 'Mobile', '+1 (555) 12-34')
  await fill(page, 'Quantity', '12')
  await see(page, '+1 (555) 1234')
  await press(page, 'Submit')
  await see(page, 'Product is required')
  await pictureAtRest(page, 'quillon-product-missing')
  await page.getByRole('checkbox', { name: 'Other' }).click()
  await page.getByRole('checkbox', { name: 'Only Jerseys' }).click()

  // The refusal covers one request. The form must keep its entries and both ticks, so that the
  // next Submit succeeds with nothing typed anew.
  await service.refuse('/contact/quillon', 'Nobody is there')
  await press(page, 'Submit')
  await see(page, 'Nobody is there', 'Ann Archer', '+1 (555) 1234')
  assert.equal(await page.getByRole('checkbox', { checked: true }).count(), 2)
  await press(page, 'Submit')
  await see(page, 'Your Enquiry Submitted')
  await pictureAtRest(page, 'quillon-sent')
  // The first request is the refused one, so the second is checked. Products stand in the order of
  // ticking.
  const [, { body, query }] = (await service.requests('/contact/quillon')) as [unknown, { body: object; query: object }]
  assert.deepEqual(query, {})
  assert.deepEqual(body, {
    name: 'Ann Archer',
    email: 'x',
    phoneNumber: '+1 (555) 1234',
    products: ['Other', 'Only Jerseys'],
    deliveryTimeline: 'in_a_week',
    quantity: '12',
    otherRequirements: '',
  })
  await pressButton(page, 'Close')
  await seeNot(page, 'Your Enquiry Submitted')
  await see(page, 'Enquire Now')
})

test('a guest asks to be called about the streaming device', async () => {
  const page = await openMenu()
  await press(page, 'Fluxen')
  await see(page, 'Bangladesh (+880)')
  await fill(page, 'Full Name', 'Ann Archer')
  await fill(page, 'Email', 'x')
  await fill(page, 'Mobile Number', '1712')
  await fill(page, 'Purpose', 'Finals')
  await page.getByLabel('Message').fill('Call me')
  await press(page, 'Submit')
  await see(page, 'Invalid email')
  await pictureAtRest(page, 'fluxen')
  await fill(page, 'Email', 'ann@merrowfield.example ')
  // The digits typed before stay and the new country code goes in front, so 1712 is sent as
  // +441712.
  await choose(page, 'Bangladesh (+880)', 'United Kingdom')
  await see(page, 'United Kingdom (+44)', '1712')
  // A double click must send one enquiry. The empty rest below proves that, and also that the
  // invalid email sent nothing.
  await page.getByText('Submit', { exact: true }).dblclick()
  await page.getByText(/^Thank you for contacting Fluxen/).waitFor()
  await pictureAtRest(page, 'fluxen-sent')
  assert.equal(await isThere(page, 'Purpose'), 0)
  const [sent, ...more] = await service.requests('/contact/fluxen')
  assert.deepEqual(more, [])
  assert.deepEqual(sent!.body, {
    name: 'Ann Archer',
    email: 'ann@merrowfield.example',
    mobile: '+441712',
    purpose: 'Finals',
    message: 'Call me',
  })
})
