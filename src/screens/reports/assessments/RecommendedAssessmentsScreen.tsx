/*
 * Lists the assessments that the service offers, each as a card with its picture, name and a start
 * button. One answer from useAnswer feeds the rows, the placeholder for an empty list and the pull
 * to reload. Start leads to the instructions first, carrying the whole assessment along, so the
 * screens after this one needn't load it again.
 */
import { FlatList, type ViewStyle } from 'react-native'

import { type Assessment, getAssessmentsThunk } from '#/api/assessments'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { usePull } from '#/ui/controls/tabs/TabList'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { AssessmentPicture } from './AssessmentPicture'

/** The tests on the rules that the user may take. */
export default function RecommendedAssessmentsScreen() {
  const { t } = useTranslation()
  const answer = useAnswer(getAssessmentsThunk, {})
  // The index is part of the key, so two entries with the id 7 still differ, as "7-0" and "7-1".
  // The flexGrow lets the content fill the screen, which gives the placeholder room when there are
  // no rows.
  return (
    <FlatList
      data={answer.data}
      renderItem={({ item }) => <AssessmentCard assessment={item} />}
      keyExtractor={({ id }, index) => `${id}-${index}`}
      ListHeaderComponent={<Text variant="semiBoldText13Black">{t('RECOMMENDED_FOR_YOU')}</Text>}
      ListEmptyComponent={<NothingThere answer={answer} text={t('NO_ASSESSMENTS_AVAILABLE')} />}
      refreshControl={usePull(answer.reload)}
      contentContainerStyle={{ flexGrow: 1, padding: 13, gap: 10 }}
    />
  )
}

/**
 * The name goes through HtmlEntitiesText because it may contain entities. The middle box takes the
 * width that the picture and the button leave.
 */
function AssessmentCard({ assessment }: { assessment: Assessment }) {
  const { t } = useTranslation()
  return (
    <HStack style={card}>
      <AssessmentPicture assessment={assessment} size={35} />
      <Box style={{ flex: 1, gap: 4 }}>
        <HtmlEntitiesText text={assessment.name} variant="semiBoldText12Black" />
        <Text variant="mediumText10DotColor">Earn digital certificate from Orvello</Text>
      </Box>
      <CustomButton
        title={t('START')}
        textVariant="mediumText12Primary"
        pressableStyle={{ backgroundColor: newDesignColors.white }}
        onPress={() => openScreen('AssessmentInstructionsScreen', { assessment })}
      />
    </HStack>
  )
}

const card: ViewStyle = { ...frame, alignItems: 'center', gap: 10, padding: 12 }
