import type { AssessmentQuestion, OptionLetter } from '#/api/assessments'
import type { Id } from '#/api/ids'

export interface QuizQuestion {
  id: Id
  text: string
  options: [letter: OptionLetter, text: string][]
}

type Content = Partial<Record<'question' | `option${OptionLetter}`, string>> | null

/** The questions that can be asked. One that can't be read would end the test for whoever comes to it. */
export const readQuestions = (questions: AssessmentQuestion[] = []) =>
  questions.flatMap(({ assessmentQuizQuestionsId: id, question }): QuizQuestion[] => {
    const content = contentOf(question)
    if (!content?.question) return []
    const letters = ['A', 'B', 'C', 'D'] as const
    return [
      { id, text: content.question, options: letters.map((letter) => [letter, content[`option${letter}`] ?? '']) },
    ]
  })

function contentOf(text = ''): Content {
  try {
    return JSON.parse(text) as Content
  } catch (error) {
    console.log('Failed to parse question JSON:', error)
    return null
  }
}
