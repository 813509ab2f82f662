/*
 * Drives the app in a browser as a person would, from a forgotten password to a deleted account,
 * and checks what the page shows and, where that isn't enough, what the service was sent. The
 * tests share one local service, while each opens a page of its own. Refusals, delays and lost
 * replies are set up just before the tap that sends the request they are meant for. Toasts and
 * countdowns are passed by moving the page's clock, not by waiting.
 */
import assert from 'node:assert/strict'
import { describe, test } from 'node:test'

import type { Page } from 'playwright-core'

import { openPage, picture } from './browser'
import { startForTests } from './service'
import {
  eventually,
  fill,
  loseReply,
  openPreferences,
  press,
  pressButton,
  see,
  seeNot,
  seeTab,
  signIn,
  visitMyGames,
} from './steps'

const service = startForTests()

/**
 * Filling replaces what stood in the field, so a test can enter a wrong code and then a right one.
 */
const enterCode = (page: Page, code: string) => page.getByLabel('OTP', { exact: true }).last().fill(code)

/** Sees a message, and lets its time pass: while one shows, others are dropped. */
async function readToast(page: Page, text: string) {
  await see(page, text)
  // Moves the page's clock on by four seconds and fires the timers due in them, so the toast goes
  // without a real wait. Countdowns on the page lose the same four seconds.
  await page.clock.runFor(4000)
  await seeNot(page, text)
}

async function open() {
  const page = await openPage({ address: service.address })
  // From here on the page's timers follow this clock. It still runs by itself, and runFor moves it
  // further.
  await page.clock.install()
  return page
}

/**
 * The date is made anew at each call, so a test starts at its own present time.
 */
const visitNow = () => visitMyGames(service, { time: new Date() })

async function openSettings(page: Page) {
  await pressButton(page, 'Menu')
  await press(page, 'Settings')
  await see(page, 'End User License Agreement')
}
describe('a forgotten password', () => {
  async function askForCode(page: Page) {
    await press(page, 'Forgot password?')
    await fill(page, 'Email', 'sam@merrowfield.example')
    await press(page, 'Send OTP')
    await see(page, 'Verify Your Email')
    // Reads the toast to its end, since a message that came while it showed would be dropped.
    await readToast(page, 'A code was sent to sam@merrowfield.example')
  }

  test('is replaced by a new one, which signs in', async () => {
    const page = await open()
    await press(page, 'Forgot password?')
    await press(page, 'Send OTP')
    await see(page, 'Email or Mobile number is required')
    await fill(page, 'Email', 'sam@x')
    await see(page, 'Enter a valid email address')
    await picture(page, 'forgot-password')
    // Neither the empty form nor "sam@x" has sent a code; askForCode starts again from the login
    // screen.
    await press(page, 'Back')

    await askForCode(page)
    // Shows that the countdown runs: readToast has taken four seconds from it, and the clock goes
    // on from there.
    await see(page, '54 Sec')
    await press(page, 'Resend')
    await fill(page, 'Enter New Password', 'new')
    await enterCode(page, '12345')
    // Five digits leave the button disabled. The code entered next has a space in it, "123 456",
    // and must be taken as six digits.
    assert.equal(await page.getByRole('button', { name: 'Change Password' }).isEnabled(), false)
    await enterCode(page, '123 456')
    await picture(page, 'forgot-password-code')
    // "Resend" was pressed while the countdown still ran, so the one request is that of
    // askForCode.
    assert.equal((await service.requests('/sendOtpV1')).length, 1)
    // The reply to the reset gets lost, and yet the page must report success and go on to sign the
    // user in.
    await loseReply(page, '/forgotPassword/reset')
    await press(page, 'Change Password')
    await see(page, 'Password Reset Successful')
    await seeTab(page, 'My Games')
    await page.getByText('3', { exact: true }).waitFor()
  })

  test('is replaced also when signing in with the new one fails', async () => {
    const page = await open()
    await askForCode(page)
    // The reset itself goes through and only the sign-in after it fails. The user must still read
    // that the password is replaced, and lands on the login screen, where the new one works.
    await service.refuse('/validateLogin', 'Not now')
    await fill(page, 'Enter New Password', 'new')
    await enterCode(page, '123456')
    await press(page, 'Change Password')
    await see(page, 'Password Reset Successful', 'Welcome Back !')
    await signIn(page, { password: 'new' })
    await seeTab(page, 'My Games')
  })
})

describe('a new user', () => {
  test('signs up with a mobile number', async () => {
    const page = await open()
    // The first request for the countries gets no reply, yet United Kingdom must be there to
    // choose further on.
    await service.answer({ path: '/getAllCountries', drop: true })
    await press(page, 'Signup?')
    await press(page, 'Sign Up')
    await see(page, 'Mobile number is required', 'Please select a country')
    await press(page, 'Select Country*')
    await press(page, 'United Kingdom')
    // The dash and the space must go: the next screen names the number as 7700900123.
    await fill(page, 'Mobile Number', '7700-900 123')
    await press(page, 'Sign Up')
    await readToast(page, 'Please accept the Terms of service and Privacy policy')
    await page.getByRole('checkbox').click()
    await picture(page, 'sign-up')
    await press(page, 'Sign Up')
    await see(page, 'Verify Your Mobile Number', '7700900123')
    await enterCode(page, '123456')
    await press(page, 'Continue')

    await see(page, 'Tell Us About Yourself')
    await press(page, 'Submit')
    // Password is missing too, but the message stops after three entries and ends in "so on...".
    await readToast(page, '1. First Name is required\n2. Last Name is required\n3. Email is required\nso on...')
    await fill(page, 'First Name', 'Nia')
    await fill(page, 'Last Name', 'Fielding')
    await fill(page, 'Email', 'nia@merrowfield.example')
    await fill(page, 'Password', 'secret')
    // After a failure of the service the form must keep what was typed: the second "Submit"
    // follows without filling anything in again.
    await service.answer({ path: '/updateRegisteredUser', status: 503, body: {} })
    await press(page, 'Submit')
    await readToast(page, 'Something went wrong, please try again')
    await picture(page, 'sign-up-profile')
    await press(page, 'Submit')
    await seeTab(page, 'My Games')
  })

  test('gets another code for the same sign-up by e-mail, and is told when it has become too late', async () => {
    const page = await open()
    await press(page, 'Signup?')
    await press(page, 'Click here to register using email')
    await fill(page, 'Enter Email', 'nia@merrowfield.example')
    // Takes the checkbox on show, as the form for mobile numbers may have left a hidden one in the
    // page.
    await page.getByRole('checkbox').filter({ visible: true }).click()
    await press(page, 'Sign Up')
    await see(page, 'Verify Your Email')
    // Goes past the whole countdown of 60 seconds, so that "Resend" works.
    await page.clock.runFor(61_000)
    // Nobody waits for a code that wasn't sent.
    await service.refuse('/registerUserWithEmail', 'Not now')
    await press(page, 'Resend')
    await see(page, 'Not now')
    await press(page, 'Ok')
    // The refused request must not start a countdown, or the next press on "Resend" would do
    // nothing.
    assert.equal(await page.getByText(/ Sec$/).count(), 0)
    await press(page, 'Resend')
    await see(page, '60 Sec')
    await enterCode(page, '123456')
    await press(page, 'Continue')
    await see(page, 'Tell Us About Yourself')
    // The sign-up was by e-mail, so the profile must not ask for the address again.
    assert.equal(await page.getByText('Email', { exact: true }).filter({ visible: true }).count(), 0)

    await fill(page, 'First Name', 'Nia')
    await fill(page, 'Last Name', 'Fielding')
    await fill(page, 'Password', 'secret')
    const errorMessage = 'Please sign up again.'
    // With this answer the sign-up can't be finished: the user reads the service's own message and
    // is back at the login screen.
    await service.answer({
      path: '/updateRegisteredUser',
      body: { responseState: false, errorCode: 'RE001', errorMessage },
    })
    await press(page, 'Submit')
    await see(page, errorMessage, 'Welcome Back !')
  })
})

describe('the profile', () => {
  test('is saved as it was typed, and the menu names the user anew', async () => {
    const page = await visitNow()
    await openPreferences(page)
    // The refusal holds for one request, so "Try again" gets the profile.
    await service.refuse('/getUserDetails', 'Not now')
    await press(page, 'Personal Information')
    await see(page, 'Not now')
    await picture(page, 'profile-not-loaded')
    await press(page, 'Try again')
    await see(page, 'Sam', '7700900007')
    await picture(page, 'profile')
    await fill(page, 'Last Name', "O'Field")
    await press(page, 'Playing Role')
    await press(page, 'Wicket Keeper')
    await service.refuse('/updateUserProfile', 'The name is taken.')
    await press(page, 'Submit')
    await readToast(page, 'The name is taken.')
    // A refused change leaves the typed name and the chosen role in the form, ready to be sent
    // again.
    await see(page, "O'Field", 'Wicket Keeper')
    await press(page, 'Submit')
    await see(page, 'Profile Details Updated Successfully', 'Personal Information')
    const { body } = await service.sent('/updateUserProfile')
    // Compares the whole body, so a field that is added or left out fails here as well. The
    // apostrophe goes out as it was typed.
    assert.deepEqual(body, {
      gender: 'M',
      lastName: "O'Field",
      firstName: 'Sam',
      playingRole: 'Wicket Keeper',
      dateOfBirth: '05-12-1990',
      battingStyle: 'Right Handed Batter',
      bowlingStyle: '',
    })
    // After a reload the page has nothing left in memory, so the name in the menu must come from
    // what was saved.
    await page.reload()
    await pressButton(page, 'Menu')
    await see(page, "Sam O'Field")
  })

  test('starts from what was changed elsewhere, and loses nothing that is typed', async () => {
    const page = await visitNow()
    await openPreferences(page)
    // This first visit loads the profile with the old role, so that the second one has something
    // to show before its reply comes.
    await press(page, 'Personal Information')
    await see(page, 'Batter')
    await pressButton(page, 'Close')
    await seeNot(page, 'Last Name')
    const data = { userId: 7, playerID: 700, firstName: 'Sam', lastName: 'Field', playingRole: 'Wicket Keeper' }
    // The two seconds leave time to type before the reply comes. It brings a new role but the old
    // last name: the role must appear in the form, and "O'Field" must not turn back into "Field".
    await service.answer({ path: '/getUserDetails', body: { responseState: true, data }, delayMs: 2000 })
    await press(page, 'Personal Information')
    await fill(page, 'Last Name', "O'Field")
    await see(page, 'Wicket Keeper')
    assert.equal(await page.getByLabel('Last Name', { exact: true }).last().inputValue(), "O'Field")
  })

  test('reads that a new e-mail address holds also when the reply with the new token is lost', async () => {
    const page = await visitNow()
    await openPreferences(page)
    await press(page, 'Personal Information')
    await press(page, 'Email')
    await fill(page, 'Email', 'new@x.example')
    await press(page, 'Send OTP')
    await readToast(page, 'A code was sent to new@x.example')
    await enterCode(page, '123456')
    // The service has changed the address, but the new token was in the lost reply. So both are
    // shown: the success, and that the session is over.
    await loseReply(page, '/updateEmail')
    await press(page, 'Submit')
    await see(page, 'Email updated successfully', 'Session Expired !!!')
    await picture(page, 'new-email-lost')
  })

  test('gets a new e-mail address by a code, and the session goes on with a new token', async () => {
    const page = await visitNow()
    // Keeps the token of the session as it was before the change, to compare at the end.
    const { query } = await service.sent('/getNotificationsCount')
    await openPreferences(page)
    await press(page, 'Personal Information')
    await press(page, 'Email')
    await fill(page, 'Email', 'new@x.example')
    await picture(page, 'new-email')
    // Who leaves before the code has been sent isn't called back.
    await service.answer({ path: '/sendOtpForNewEmail', delayMs: 500 })
    await press(page, 'Send OTP')
    await pressButton(page, 'Close')
    await readToast(page, 'A code was sent to new@x.example')
    await press(page, 'Email')
    await fill(page, 'Email', 'new@x.example')
    await press(page, 'Send OTP')
    await readToast(page, 'A code was sent to new@x.example')
    await enterCode(page, '12')
    // Here a code that is too short can be submitted, and the refusal comes as a toast; the field
    // stays open for the right one.
    await press(page, 'Submit')
    await readToast(page, 'The code is not valid.')
    await enterCode(page, '123456')
    await picture(page, 'new-email-code')
    await press(page, 'Submit')
    await see(page, 'Email updated successfully', 'new@x.example')
    await picture(page, 'new-email-saved')
    await pressButton(page, 'Close')
    await see(page, 'Personal Information')

    // Forgets the requests made so far, so that the one read below was sent after the reload and
    // carries the token that was stored.
    await service.clearRequests()
    await page.reload()
    await seeTab(page, 'My Games')
    const next = await service.sent('/getNotificationsCount')
    assert.notEqual(next.query['X-Auth-Token'], query['X-Auth-Token'])
    await see(page, '3')
  })

  test('gets a new phone number of a country that was looked for', async () => {
    const page = await visitNow()
    await openPreferences(page)
    await press(page, 'Personal Information')
    await press(page, 'Mobile')
    await press(page, 'Select Country')
    await picture(page, 'countries')
    // Part of a name is enough: "land" finds Finland.
    await page.getByLabel('Search', { exact: true }).last().fill('land')
    await press(page, 'Finland')
    await picture(page, 'countries-found')
    await press(page, 'Save')
    await page.getByLabel('Enter your phone number').fill('40 123-4567')
    await picture(page, 'new-phone')
    await press(page, 'Send OTP')
    await see(page, 'OTP Validation')
    await enterCode(page, '123456')
    await press(page, 'Submit')
    await see(page, '401234567')
    const { query } = await service.sent('/updateMobile')
    // "40 123-4567" is sent as digits only, and the country as its code of three letters.
    assert.deepEqual([query.newMobile, query.countryCode], ['401234567', 'FIN'])
  })
})

describe('the settings', () => {
  test('change the password once it is typed twice alike', async () => {
    const page = await visitNow()
    await openPreferences(page)
    await picture(page, 'account-preferences')
    // Without a fourth argument the new password is repeated correctly; only the test of a
    // mismatch gives one.
    const change = async (old: string, next: string, again = next) => {
      await press(page, 'Change Password')
      await fill(page, 'Old Password', old)
      await fill(page, 'New Password', next)
      await fill(page, 'Confirm New Password', again)
      await press(page, 'Save')
    }
    await press(page, 'Change Password')
    await press(page, 'Save')
    await see(page, 'Please check Confirm Password')
    await press(page, 'Cancel')
    // The two differ only in case, which must count as different.
    await change('pass', 'abc', 'ABC')
    await see(page, 'Please check Confirm Password')
    await picture(page, 'change-password')
    await press(page, 'Cancel')
    // The empty form and the mismatch were both stopped on the page, before anything was sent.
    assert.equal((await service.requests('/resetPassword')).length, 0)
    await change('wrong', 'abc')
    await readToast(page, 'The old password is not right.')
    // As with the forgotten password, a lost reply must not make a change that was carried out
    // look like a failure.
    await loseReply(page, '/resetPassword')
    await change('pass', 'abc')
    await readToast(page, 'Password changed')

    await pressButton(page, 'Close')
    await press(page, 'Log Out')
    await see(page, 'Welcome Back !')
    // Signing in with "abc" proves that the service has the new password, not just that the page
    // said so.
    await signIn(page, { password: 'abc' })
    await seeTab(page, 'My Games')
  })

  test('ask a guest to log in', async () => {
    const page = await open()
    await press(page, 'Skip Login')
    await openSettings(page)
    await see(page, 'Notifications', 'Terms of service', 'Privacy Policy', 'Version  - 5.0.1')
    // A guest has no session to end, so "Log Out" must be missing.
    assert.equal(await page.getByText('Log Out').count(), 0)
    await picture(page, 'settings-guest')
    await press(page, 'Account Preferences')
    await see(page, 'Login Required')
  })

  test('delete the account, and leave nothing of the session', async () => {
    const page = await open()
    // The wait begins before signing in, because the socket may open during it and the event would
    // be missed. It is awaited only afterwards.
    const connected = page.waitForEvent('websocket', (socket) => socket.url().includes('/socket.io'))
    await signIn(page)
    const chat = await connected
    await openPreferences(page)
    await press(page, 'Delete Account')
    await picture(page, 'delete-account')
    // This message is of no use to a person, so the page must show its general text in place of
    // "NullPointer".
    await service.answer({
      path: '/deleteUser',
      body: { responseState: false, errorCode: 'IPE500', errorMessage: 'NullPointer' },
    })
    await press(page, 'Yes')
    await see(page, 'Error!', 'Something went wrong, please try again')
    await press(page, 'Ok')
    await press(page, 'Delete Account')
    // The deletion failed, so the session goes on and the chat must still be connected.
    assert.equal(chat.isClosed(), false)
    await press(page, 'Yes')
    await see(page, 'Welcome Back !')
    assert.deepEqual(await page.evaluate(() => [localStorage.auth, localStorage['Login details']]), ['', ''])
    // The socket may close a moment after the login screen shows. While it is open the callback
    // gives undefined, so that eventually asks again.
    await eventually(async () => chat.isClosed() || undefined)
    // The same login must now be refused, which shows that the account is gone from the service as
    // well.
    await signIn(page)
    await see(page, 'Invalid user name or password.')
  })
})
