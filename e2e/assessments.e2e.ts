/*
 * Takes the tests on scoring rules from the instructions to the result, and checks what is sent as
 * answers and when. Each page starts with a clock that the test can turn, so that time runs out
 * without waiting for it. The helpers choose an option and move on; the requests to the service
 * then show whether an attempt was sent once, sent again unchanged, or not at all.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { startForTests } from './service'
import { goBack, isThere, pictureAtRest, press, pressButton, see, seeNot, visitMyGames } from './steps'

/** Tests on the rules of scoring, against the clock. */

const service = startForTests()

/** Comes to the instructions of a test. The clock can be turned. */
async function openAssessment(name: string) {
  const page = await visitMyGames(service, { time: new Date() })
  await pressButton(page, 'Menu')
  await press(page, 'Assessments')
  await see(page, 'Recommended for you', name)
  await pictureAtRest(page, 'assessments')
  // The Start buttons look alike and are told apart by their place in the list, counted from 0.
  const place = name === 'Extras' ? 1 : 0
  await page.getByText('Start', { exact: true }).nth(place).click()
  await see(page, `Includes questions related to scoring rules for the ${name} League`)
  return page
}

/**
 * The name of an option begins with its letter, so the letter is looked for only at the start.
 */
const choose = (page: Page, letter: string) => page.getByRole('radio', { name: new RegExp(`^${letter}`) }).click()

async function answer(page: Page, letter: string, button = 'Next') {
  await choose(page, letter)
  await press(page, button)
}

test('who knows the rules passes, and what he answers goes out with his time', async () => {
  const page = await openAssessment('Scoring Basics')
  await see(page, '3 questions in total', '1 mins', 'should score at least 2')
  await pictureAtRest(page, 'assessment-instructions')
  await press(page, 'Start')
  await see(page, '1. How many legal balls make an over?', '1:00')
  await see(page, '0:59')
  await pictureAtRest(page, 'assessment-question')
  // Without a choice there is no way on to the next question.
  assert.ok(await page.getByRole('button', { name: 'Next' }).isDisabled())

  await answer(page, 'A')
  // B is replaced by C before going on, and only C may be sent for question 102.
  await choose(page, 'B')
  await answer(page, 'C')
  await pictureAtRest(page, 'assessment-last-question')
  // The answer is lost on its way, and sent again.
  await service.refuse('/validateAssessments', 'Try later')
  await answer(page, 'B', 'Submit')
  await see(page, 'Try later')
  await pictureAtRest(page, 'assessment-not-sent')
  await press(page, 'Try again')
  await see(page, 'Assessment completed')
  await see(page, 'Congratulations on the successful completion of the test. Your scores are 3 / 3')
  await pictureAtRest(page, 'assessment-passed')
  // The clock has to be gone once the test is completed.
  assert.equal(await page.getByText(/^0:\d\d$/).count(), 0)

  const [first, second, ...more] = await service.requests('/validateAssessments')
  // Exactly two requests, and the same body in both: the time is that of the first try, however
  // long the second took to come.
  assert.deepEqual([second!.body, more], [first!.body, []])
  const { timeTakenToComplete, ...submission } = first!.body as { timeTakenToComplete: number }
  assert.deepEqual(submission, { assessmnetQuizId: 11, questionAnswerMap: { 101: 'A', 102: 'C', 103: 'B' } })
  // The time is sent in minutes but counted in whole seconds. 3 seconds go out as 0.05, and times
  // 60 that is 3 again but for rounding. It is at least 1, as the page was seen at 0:59.
  const seconds = timeTakenToComplete * 60
  assert.ok(seconds >= 1 && Math.abs(seconds - Math.round(seconds)) < 1e-6, `${seconds} seconds`)
})

test('the time runs on while the phone shows something else, and ends the test', async () => {
  const page = await openAssessment('Scoring Basics')
  await press(page, 'Start')
  await answer(page, 'A')
  await choose(page, 'D')
  // Jumps past the minute that the test allows. Timers that fall due fire at most once in such a
  // jump, as on a phone that slept, so counting ticks would not end the test.
  await page.clock.fastForward(65_000)
  await see(page, 'Assessment completed')
  await pictureAtRest(page, 'assessment-failed')
  const sent = await service.requests('/validateAssessments')
  assert.equal(sent.length, 1)
  // D was chosen but never confirmed with Next, and still counts. The third question was not
  // reached and is left out.
  assert.deepEqual((sent[0]!.body as { questionAnswerMap: object }).questionAnswerMap, { 101: 'A', 102: 'D' })

  await goBack(page)
  await press(page, 'Start')
  await see(page, '1. How many legal balls make an over?')
  // Leaving a new attempt sends nothing, so the number of requests stays at one.
  await goBack(page)
  await seeNot(page, '1. How many legal balls make an over?')
  assert.equal((await service.requests('/validateAssessments')).length, 1)
})

test('a test without questions is no failed attempt', async () => {
  const page = await openAssessment('Extras')
  await press(page, 'Start')
  await see(page, 'No Data Found', 'Try again')
  await pictureAtRest(page, 'assessment-empty')
  // Five minutes pass on the empty page, and no attempt may be sent for them.
  await page.clock.fastForward(301_000)
  const content = JSON.stringify({ question: 'What is a bye?', optionA: 'A run' })
  // The question that can't be parsed is passed over and the other becomes number 1. As the only
  // one it is also the last, so its button is Submit.
  await service.reply('/getQuestions', [
    { assessmentQuizQuestionsId: 1, question: 'not JSON' },
    { assessmentQuizQuestionsId: 2, question: content },
  ])
  await press(page, 'Try again')
  await see(page, '1. What is a bye?', 'Submit')
  assert.equal(await isThere(page, 'Assessment completed'), 0)
  assert.deepEqual(await service.requests('/validateAssessments'), [])
})
