/*
 * Shows what a test involves before it begins: its picture and name, the number of questions, the
 * minutes allowed and the score needed. All of it comes from the assessment in the route's params,
 * so nothing is loaded here. Start passes the same assessment on to the test's own screen, and
 * Cancel closes this one.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { ScrollView, type ViewStyle } from 'react-native'

import { decodeEntities } from '#/core/decodeEntities'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import type { IconName } from '#/ui/icons/icons'
import { Box, HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

import { AssessmentPicture } from './AssessmentPicture'

/** What awaits somebody who starts a test. */
export default function AssessmentInstructionsScreen() {
  const { t } = useTranslation()
  const { assessment } = useRoute<RouteProp<RootRoutes, 'AssessmentInstructionsScreen'>>().params
  // Decoded here because the name goes into plain Text twice, once as the heading and once inside
  // a sentence, where entities would show as written.
  const name = decodeEntities(assessment.name)
  const close = useClose()
  // A number the assessment lacks becomes an empty text, so its row shows just the label. With 20
  // questions the first row starts with "20", without a count only the label is left, and the word
  // "undefined" never appears.
  return (
    <ScrollView contentContainerStyle={{ padding: 13 }}>
      <Box style={card}>
        <AssessmentPicture assessment={assessment} size={60} />
        <Text variant="semiBoldText15Black" style={{ textAlign: 'center' }}>
          {name}
        </Text>
        <Text variant="mediumText12Black" style={{ textAlign: 'center', lineHeight: 18 }}>
          {`${t('QUESTIONS_RELATED_TO_SCORING_RULES')} ${name} ${t('LEAGUE')}`}
        </Text>
        <Box style={{ alignSelf: 'stretch', gap: 12 }}>
          <AssessmentInfoRow icon="clipboard" text={`${assessment.noOfQuestions ?? ''} ${t('TOTAL_QUESTIONS')}`} />
          <AssessmentInfoRow icon="clock" text={`${assessment.timeDuration ?? ''} ${t('MINS')}`} />
          <AssessmentInfoRow
            icon="checklist"
            text={`${t('SHOULD_SCORE_ATLEAST')} ${assessment.minQuestionsToAnswer ?? ''}`}
          />
        </Box>
        <HStack style={{ alignSelf: 'flex-end', gap: 10 }}>
          <CancelButton title={t('CANCEL')} pressableStyle={button} onPress={close} />
          <SubmitButton
            title={t('START')}
            pressableStyle={button}
            onPress={() => openScreen('AssessmentScreen', { assessment })}
          />
        </HStack>
      </Box>
    </ScrollView>
  )
}

/**
 * The text may shrink beside the icon of fixed size, so a long translation wraps instead of
 * running out of the row.
 */
const AssessmentInfoRow = ({ icon, text }: { icon: IconName; text: string }) => (
  <HStack style={{ alignItems: 'center', gap: 10 }}>
    <Icon name={icon} size={20} />
    <Text variant="mediumText12Black" style={{ flexShrink: 1 }}>
      {text}
    </Text>
  </HStack>
)

const card: ViewStyle = { ...frame, alignItems: 'center', gap: 16, padding: 20 }
/**
 * A flex of 0 keeps the two buttons from sharing out the row's width; the minimum of 100 keeps
 * short titles from making them narrow.
 */
const button: ViewStyle = { flex: 0, minWidth: 100 }
