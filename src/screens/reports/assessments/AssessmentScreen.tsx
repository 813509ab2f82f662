/*
 * Runs one timed test from loading to result. The outer screen only numbers the attempts, while
 * Attempt draws whichever stage useQuiz reports: loading, asking, a failure or the result. Choices
 * and button presses go back to the quiz, which moves the stage on. Beside this, useCountdown puts
 * a timer in the navigation header, and when the time runs out it calls the quiz's endTime.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useEffectEvent, useReducer } from 'react'
import { ScrollView, type ViewStyle } from 'react-native'

import type { Assessment, AssessmentResult, OptionLetter } from '#/api/assessments'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import type { QuizQuestion } from './questions'
import { TimerComponent } from './TimerComponent'
import { useQuiz } from './useQuiz'

/** A test on the rules, against the clock. */
export default function AssessmentScreen() {
  const { assessment } = useRoute<RouteProp<RootRoutes, 'AssessmentScreen'>>().params
  // The count serves only as the key of Attempt. Going from 1 to 2 unmounts the old attempt with
  // all its state, so the new one starts with a fresh quiz.
  const [attempt, startAnew] = useReducer((count: number) => count + 1, 1)
  return <Attempt key={attempt} assessment={assessment} onStartAnew={startAnew} />
}

interface AttemptProps {
  assessment: Assessment
  onStartAnew: () => void
}

function Attempt({ assessment, onStartAnew }: AttemptProps) {
  const { t } = useTranslation()
  const { stage, index, answers, ...quiz } = useQuiz(assessment)
  // The timer is there while the questions load as well as while they are asked. In other stages
  // it leaves the header, so it can't run out during sending or after the result.
  useCountdown({
    isRunning: stage.name === 'loading' || stage.name === 'asking',
    startedAt: quiz.startedAt,
    minutes: assessment.timeDuration,
    onTimeUp: quiz.endTime,
  })

  switch (stage.name) {
    // A reply that is done can still end up here, and then the notice says that there is no data
    // instead of reporting a failure.
    case 'not loaded':
      return (
        <FailureNotice
          reply={stage.reply}
          text={isDone(stage.reply) ? t('NO_DATA_FOUND') : undefined}
          onTryAgain={onStartAnew}
        />
      )
    case 'asking': {
      // The assertion relies on the quiz keeping index below the number of questions.
      const question = stage.questions[index]!
      // With 20 questions, index 19 is the last: the button then reads as submit and sends the
      // answers instead of moving on.
      const isLast = index === stage.questions.length - 1
      return (
        <QuestionCard
          number={index + 1}
          question={question}
          chosen={answers[question.id]}
          onChoose={(letter) => quiz.choose(question, letter)}
          buttonTitle={t(isLast ? 'SUBMIT' : 'NEXT')}
          onPressButton={isLast ? quiz.submit : quiz.goOn}
        />
      )
    }
    case 'not sent':
      // Trying again sends the same submission once more. Unlike a failed load, it doesn't start a
      // new attempt, so the answers given are kept.
      return <FailureNotice reply={stage.reply} onTryAgain={() => quiz.send(stage.submission)} />
    case 'completed':
      return <QuizCompletedComponent result={stage.result} totalQuestions={assessment.noOfQuestions} />
    // Takes in loading and whatever other stage has no case of its own, such as the wait for a
    // reply.
    default:
      return <LoaderComponent />
  }
}

interface Countdown {
  isRunning: boolean
  startedAt: number
  /**
   * Left out when the assessment has no duration; the timer is mounted even then and receives
   * undefined.
   */
  minutes?: number
  onTimeUp: () => void
}

/** Shows the time that is left in the bar over the screen. */
function useCountdown({ isRunning, startedAt, minutes, onTimeUp }: Countdown) {
  const navigation = useNavigation()
  // Gives the timer the callback of the latest render without making it a dependency. As a
  // dependency, a callback that changed with each render would set the header again each time.
  const endTime = useEffectEvent(onTimeUp)
  useEffect(() => {
    // The header belongs to the navigator and not to this component's output, so it has to be set
    // from an effect. Undefined takes the timer away again.
    navigation.setOptions({
      headerRight: isRunning
        ? () => <TimerComponent startedAt={startedAt} durationInMinutes={minutes} onTimeUp={() => endTime()} />
        : undefined,
    })
  }, [navigation, isRunning, startedAt, minutes])
}

interface QuestionCardProps {
  /**
   * Counted from 1, for display only.
   */
  number: number
  question: QuizQuestion
  /**
   * Undefined until the question has an answer, which also keeps the button disabled, so no
   * question can be skipped by pressing on.
   */
  chosen?: OptionLetter
  onChoose: (letter: OptionLetter) => void
  buttonTitle: string
  onPressButton: () => void
}

/**
 * The card holds no state: the chosen letter comes from the quiz's answers by question id, and a
 * tap reports the new letter upwards.
 */
const QuestionCard = ({ number, question, chosen, onChoose, buttonTitle, onPressButton }: QuestionCardProps) => (
  <ScrollView contentContainerStyle={{ padding: 13 }}>
    <Box style={[frame, { padding: 16 }]}>
      <HtmlEntitiesText
        text={`${number}. ${question.text}`}
        variant="mediumText14Black"
        style={{ lineHeight: 20, marginBottom: 18 }}
      />
      <Box accessibilityRole="radiogroup">
        {question.options.map(([letter, text]) => (
          <QuizOption
            key={letter}
            label={text}
            optionLetter={letter}
            isSelected={letter === chosen}
            onSelect={() => onChoose(letter)}
          />
        ))}
      </Box>
      <SubmitButton
        title={buttonTitle}
        disabled={!chosen}
        pressableStyle={{ alignSelf: 'flex-end', minWidth: 100 }}
        onPress={onPressButton}
      />
    </Box>
  </ScrollView>
)

interface QuizOptionProps {
  label: string
  optionLetter: OptionLetter
  isSelected: boolean
  onSelect: () => void
}

const QuizOption = ({ label, optionLetter, isSelected, onSelect }: QuizOptionProps) => (
  <Pressable accessibilityRole="radio" aria-checked={isSelected} onPress={onSelect} style={row}>
    <Box
      bg={isSelected ? newDesignColors.primaryColor : newDesignColors.backgroundColor}
      style={[circle, { borderColor: isSelected ? newDesignColors.primaryColor : newDesignColors.backgroundColor }]}
    >
      <Text variant={isSelected ? 'mediumText12White' : 'mediumText12Black'}>{optionLetter}</Text>
    </Box>
    <HtmlEntitiesText text={label} variant="mediumText14Black" style={{ flex: 1 }} />
  </Pressable>
)

interface QuizCompletedProps {
  result?: AssessmentResult
  totalQuestions?: number
}

/**
 * The result may be missing even though the test is completed. Then the card shows neither a
 * shield nor a score, just the completion text.
 */
function QuizCompletedComponent({ result, totalQuestions = 0 }: QuizCompletedProps) {
  const { t } = useTranslation()
  // The leading space joins the score to the sentence before it. With 8 correct answers out of 10
  // it ends in "8 / 10"; a missing count of correct answers shows as 0.
  const score = result ? ` ${t('YOUR_SCORES')} ${result.noOfCorrectAns ?? 0} / ${totalQuestions}` : ''
  return (
    <Box p={13} style={{ flex: 1, justifyContent: 'center' }}>
      <Box style={[frame, { alignItems: 'center', gap: 12, padding: 20 }]}>
        {result && <Icon name={result.passOrFail ? 'shieldCheck' : 'shieldCross'} />}
        <Text variant="semiBoldText15Black">{t('ASSESSMENT_COMPLETED')}</Text>
        <Text variant="mediumText12Black" style={{ textAlign: 'center', lineHeight: 18 }}>
          {`${t('CONGRATULATIONS_SUCCESSFULL_COMPLETION')}${score}`}
        </Text>
      </Box>
    </Box>
  )
}

const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 15 }
/**
 * The radius of 13 is half of the 26 points of width and height, which makes the box round.
 */
const circle: ViewStyle = {
  width: 26,
  height: 26,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderRadius: 13,
}
