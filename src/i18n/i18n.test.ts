/*
 * Checks how texts are looked up, how languages are switched and how complete the tables are. The
 * language is module state that outlasts a test, so each one ends by going back to English. Tests
 * of loading replace a loader for one call and steer when or how it settles.
 */
import { changeLanguage, t, type TextKey } from '.'
import { en, type Translation } from './en'
import { es } from './es'
import { fi } from './fi'
import { hi } from './hi'
import { tables } from './tables'

// Hands back the promise, so the next test waits for the switch. No table is listed for 'en',
// which leads to the built-in English texts.
afterEach(() => changeLanguage('en'))

test.each<[language: string, key: TextKey, text: string]>([
  ['es', 'MY_MATCHES', 'Mis partidos'],
  ['fi', 'MY_MATCHES', 'Omat ottelut'],
  ['hi', 'MY_MATCHES', 'मेरे मैच'],
  // Only English has it
  ['fi', 'TELL_US_ABOUT_YOURSELF', 'Tell Us About Yourself'],
  // No table has it
  ['hi', 'UPLOAD', 'UPLOAD'],
  // A language without a table
  ['de', 'MY_MATCHES', 'My Matches'],
  // Blanks at the end belong to the text: a link follows
  ['hi', 'TO_ADD_PLAYERS', 'खिलाड़ी जोड़ने के लिए '],
])('in %s, %s reads "%s"', async (language, key, text) => {
  await changeLanguage(language)
  expect(t(key)).toBe(text)
})

test('a value stands inside its text, whose place closes up without one', async () => {
  // The pattern takes the blank before the placeholder along, and the value brings a blank of its
  // own; without a value both vanish.
  expect(t('DELETE_CONFIRMATION', 'Post')).toBe('Are you sure you want to delete this Post')
  await changeLanguage('hi')
  expect(t('DELETE_CONFIRMATION', 'पोस्ट')).toBe('क्या आप वाकई इस पोस्ट को हटाना चाहते हैं?')
  expect(t('DELETE_CONFIRMATION')).toBe('क्या आप वाकई इस को हटाना चाहते हैं?')
})

describe('while a table loads', () => {
  const loading = tables as Record<'fi' | 'hi', () => Promise<Translation>>

  test('another choice wins over it, however late it comes', async () => {
    // The promise constructor runs its callback at once, so `arrive` is the real resolver as soon
    // as the spy is set up.
    let arrive = (_: Translation) => {}
    jest.spyOn(loading, 'fi').mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
    // Not awaited: it hangs until `arrive`. By then 'es' is the wanted language, so the late table
    // is discarded.
    const finnish = changeLanguage('fi')
    await changeLanguage('es')
    arrive(fi)
    await finnish
    expect(t('MY_MATCHES')).toBe('Mis partidos')
  })

  test('a failure leaves the language in force', async () => {
    await changeLanguage('es')
    jest.spyOn(loading, 'hi').mockRejectedValueOnce(new Error('offline'))
    await expect(changeLanguage('hi')).rejects.toThrow('offline')
    expect(t('MY_MATCHES')).toBe('Mis partidos')
  })
})

test("the app starts in the device's language", async () => {
  // The module picks its language while it loads, so it needs a fresh registry, with the mock in
  // place before it is required.
  jest.resetModules()
  jest.doMock('expo-localization', () => ({ getLocales: () => [{ languageCode: 'fi' }] }))
  const app = jest.requireActual<{ t: typeof t }>('.')
  // Nobody hands out the promise of that first switch; a turn of the event loop lets it finish.
  await new Promise(setImmediate)
  expect(app.t('MY_MATCHES')).toBe('Omat ottelut')
})

test.each<[string, Translation, lacking: (keyof typeof en)[]]>([
  ['Spanish', es, ['TELL_US_ABOUT_YOURSELF', 'ACTIONS_SLICE']],
  ['Finnish', fi, ['TELL_US_ABOUT_YOURSELF', 'ACTIONS_SLICE']],
  ['Hindi', hi, ['TELL_US_ABOUT_YOURSELF', 'NO_MATCHES_AVAILABLE_TO_STREAM', 'ACTIONS_SLICE']],
])('the %s table covers the English one', (_, table, lacking) => {
  const english: Translation = en
  const keys = Object.keys(en) as (keyof typeof en)[]
  // The order counts: `lacking` must name its keys as the English table lists them.
  expect(keys.filter((key) => !(key in table))).toEqual(lacking)

  const rows = Object.entries(table) as [keyof Translation, string][]
  // Allows one blank at the end and none at the start: "x " passes, " x" and an empty text do not.
  expect(rows.filter(([, text]) => !/^\S(.*\S)? ?$/.test(text))).toEqual([])
  // A blank at the end only where the English text has one too
  expect(rows.filter(([key, text]) => text.endsWith(' ') && !english[key]?.endsWith(' '))).toEqual([])
})
