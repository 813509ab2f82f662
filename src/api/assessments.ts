import { outcomeOf } from '#/core/answers/change'
import { question } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { send, sendQuietly } from '#/core/rest/send'

import type { Id } from './ids'

/** Timed tests on the rules of a league, which the service marks. */

export interface Assessment {
  id?: Id
  assessmentQuizId?: Id
  clubId?: Id
  name?: string
  imagePath?: string
  noOfQuestions?: number
  /** In minutes. */
  timeDuration?: number
  /** So many right answers pass. */
  minQuestionsToAnswer?: number
}

export interface AssessmentQuestion {
  assessmentQuizQuestionsId: Id
  /** A JSON object with `question` and `optionA` to `optionD`. */
  question?: string
}

export type OptionLetter = 'A' | 'B' | 'C' | 'D'

export interface AssessmentSubmission {
  assessmnetQuizId: Id
  /** The chosen letters by the questions' ids. */
  questionAnswerMap: Record<Id, OptionLetter>
  /** In minutes. */
  timeTakenToComplete: number
}

/** One attempt of the user. */
export interface AssessmentResult {
  passOrFail?: unknown
  noOfCorrectAns?: number
}

interface QuizIds {
  clubId: Id
  assessmentQuizId: Id
}

export const getAssessmentsThunk = question<Assessment[], object>('getAssessmentsThunk', () =>
  requestUrl('/assessments/getAssessments'),
)

const quizUrl = (request: string, { clubId, assessmentQuizId }: QuizIds) =>
  requestUrl(`/assessments/${request}`, { clubId, assessmentQuizId })

export const getQuestionsThunk = (quiz: QuizIds) => send<AssessmentQuestion[]>(quizUrl('getQuestions', quiz))

/** All attempts, the latest last. Nobody is told when they can't be had. */
export const getUserAllResultsThunk = question<AssessmentResult[], QuizIds>(
  'getUserAllResultsThunk',
  (quiz) => quizUrl('getUserAllResults', quiz),
  { send: (url) => sendQuietly(url) },
)

/** Hands the answers in. Each time that is one more attempt. */
export const validateAssessmentsThunk = (quiz: QuizIds, submission: AssessmentSubmission) =>
  outcomeOf({
    tell: () => sendQuietly(quizUrl('validateAssessments', quiz), submission),
    question: getUserAllResultsThunk,
    about: quiz,
    isMade: (attempts = [], before = [], wasHeld) => wasHeld && attempts.length > before.length,
  })
