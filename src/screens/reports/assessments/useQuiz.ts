import { useEffect, useEffectEvent, useState } from 'react'

import {
  type Assessment,
  type AssessmentResult,
  type AssessmentSubmission,
  getQuestionsThunk,
  getUserAllResultsThunk,
  type OptionLetter,
  validateAssessmentsThunk,
} from '#/api/assessments'
import type { Id } from '#/api/ids'
import { ask } from '#/core/answers/held'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone, type Reply } from '#/core/rest/judge'
import { useBusy } from '#/ui/kit/useBusy'

import { type QuizQuestion, readQuestions } from './questions'

type Stage =
  | { name: 'loading' | 'sending' }
  /** Nothing came, or nothing that can be asked. */
  | { name: 'not loaded'; reply?: Reply }
  | { name: 'asking'; questions: QuizQuestion[] }
  | { name: 'not sent'; reply?: Reply; submission: AssessmentSubmission }
  /** Without a result where the service doesn't tell it. */
  | { name: 'completed'; result?: AssessmentResult }

/** Loading ends with whatever comes first: the questions, or the end of the time. */
const afterLoading = (next: Stage) => (current: Stage) => (current.name === 'loading' ? next : current)

/** One attempt at a test, from its first question to its result. */
export function useQuiz({ clubId = '', assessmentQuizId = '' }: Assessment) {
  const quiz = { clubId, assessmentQuizId }
  const [startedAt] = useState(Date.now)
  const [stage, setStage] = useState<Stage>({ name: 'loading' })
  const [index, setIndex] = useState(0)
  const [answers, setAnswers] = useState<Record<Id, OptionLetter>>({})
  const { run } = useBusy()
  // Only who knows the earlier attempts can tell this one from them.
  useAnswer(getUserAllResultsThunk, quiz)

  const load = useEffectEvent(async (): Promise<Stage> => {
    const reply = clubId && assessmentQuizId ? await getQuestionsThunk(quiz) : undefined
    const questions = isDone(reply) ? readQuestions(reply.data) : []
    return questions.length ? { name: 'asking', questions } : { name: 'not loaded', reply }
  })
  useEffect(() => void load().then((next) => setStage(afterLoading(next))), [])

  const send = (submission: AssessmentSubmission) =>
    run(async () => {
      setStage({ name: 'sending' })
      const reply = await validateAssessmentsThunk(quiz, submission)
      if (!isDone(reply)) return setStage({ name: 'not sent', reply, submission })
      const results = await ask(getUserAllResultsThunk, quiz)
      setStage({ name: 'completed', result: results?.data?.at(-1) })
    })

  const submit = () =>
    send({
      assessmnetQuizId: assessmentQuizId,
      questionAnswerMap: answers,
      timeTakenToComplete: Math.floor((Date.now() - startedAt) / 1000) / 60,
    })

  return {
    startedAt,
    stage,
    index,
    answers,
    choose: (question: QuizQuestion, letter: OptionLetter) => setAnswers({ ...answers, [question.id]: letter }),
    goOn: () => setIndex(index + 1),
    submit,
    send,
    endTime: () => (stage.name === 'asking' ? submit() : setStage(afterLoading({ name: 'not loaded' }))),
  }
}
