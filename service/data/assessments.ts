/*
 * Sample quizzes for one league, each holding its questions and answers together with its
 * settings.
 */
import type { Assessment } from '#/api/assessments'

/**
 * `rightAnswer` is a letter for the place in `options`, A being the first. For question 102 the
 * letter C means "Two runs", so reordering options means changing the letter too.
 */
interface Question {
  id: number
  question: string
  options: [string, string, string, string]
  rightAnswer: string
}

/**
 * `noOfQuestions` is written by hand and has to match the length of `questions`, here 3 and 0.
 */
export const assessments: (Assessment & { questions: Question[] })[] = [
  {
    id: 1,
    assessmentQuizId: 11,
    clubId: 38131,
    name: 'Scoring Basics',
    imagePath: '/images/leagues/Scoring-Basics.svg',
    noOfQuestions: 3,
    timeDuration: 1,
    minQuestionsToAnswer: 2,
    questions: [
      {
        id: 101,
        question: 'How many legal balls make an over?',
        options: ['Six', 'Five', 'Eight', 'As many as the captains agree'],
        rightAnswer: 'A',
      },
      {
        id: 102,
        question: 'The ball is wide, and the batters run one. What does the team get?',
        options: ['Nothing', 'One run', 'Two runs', 'Five runs'],
        rightAnswer: 'C',
      },
      {
        id: 103,
        question: 'Who gets the runs of a leg bye?',
        options: ['The batter', 'The team', 'The bowler', 'Nobody'],
        rightAnswer: 'B',
      },
    ],
  },
  {
    id: 2,
    assessmentQuizId: 12,
    clubId: 38131,
    name: 'Extras',
    noOfQuestions: 0,
    timeDuration: 5,
    minQuestionsToAnswer: 0,
    questions: [],
  },
]
