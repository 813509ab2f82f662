import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { useMatchSession } from '#/core/state/gl'
import {
  ON_FIELD_UMPIRE_DECISION,
  REVIEW_FOR,
  REVIEW_TYPE,
  SELECT_EXTRA_TYPE,
  SELECT_REVIEW_TYPE,
  SELECT_WICKET_TYPE,
  THIRD_UMPIRE_DECISION,
} from '#/core/strings'
import { useTranslation } from '#/i18n'
import { ofMatch } from '#/screens/shared/ofMatch'
import { useClose } from '#/screens/shared/useClose'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { Radio } from '#/ui/controls/inputs/Radio'
import { SelectCard } from '#/ui/controls/inputs/SelectCard'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { reviewers, saveReview, subjects, type Review, type Subject } from './review'

/** The scorer records that a decision about the last ball was reviewed. */
export default ofMatch(function DrsThirdUmpireScreen() {
  const close = useClose()
  const session = useMatchSession()
  const { t } = useTranslation()
  const [review, setReview] = useState<Review>({ subject: 'Extra' })
  const [isSaving, setIsSaving] = useState(false)
  const change = (part: Partial<Review>) => setReview({ ...review, ...part })
  const isExtra = review.subject === 'Extra'
  const { types, decisions } = subjects[review.subject]

  const save = async () => {
    setIsSaving(true)
    const isSaved = await saveReview(session, review)
    setIsSaving(false)
    if (isSaved) close()
  }
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={{ padding: 13 }}>
        <Box style={styles.card}>
          <Text variant="semiBoldText13Black">{REVIEW_TYPE}</Text>
          <SelectCard
            isRequired
            title={SELECT_REVIEW_TYPE}
            heading={REVIEW_TYPE}
            options={reviewers(session)}
            value={review.by}
            onChange={(by) => change({ by })}
          />
          <OneOf
            title={REVIEW_FOR}
            options={Object.keys(subjects)}
            value={review.subject}
            onChange={(subject) => setReview({ by: review.by, subject: subject as Subject })}
          />
          <SelectCard
            key={review.subject}
            isRequired
            title={isExtra ? SELECT_EXTRA_TYPE : SELECT_WICKET_TYPE}
            heading={t(isExtra ? 'EXTRAS' : 'WICKETS')}
            options={types}
            value={review.type}
            onChange={(type) => change({ type })}
          />
          <OneOf
            title={ON_FIELD_UMPIRE_DECISION}
            options={decisions}
            value={review.onField}
            onChange={(onField) => change({ onField })}
          />
          <OneOf
            title={THIRD_UMPIRE_DECISION}
            options={decisions}
            value={review.thirdUmpire}
            onChange={(thirdUmpire) => change({ thirdUmpire })}
          />
        </Box>
      </ScrollView>
      <HStack p={13} bg={newDesignColors.white} style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} onPress={close} pressableStyle={styles.button} />
        <SubmitButton title={t('SAVE_CAMEL_CASE')} onPress={save} pressableStyle={styles.button} />
      </HStack>
      {isSaving && <BgLoader />}
    </Box>
  )
})

interface OneOfProps {
  title: string
  options: string[]
  value?: string
  onChange: (option: string) => void
}

const OneOf = ({ title, options, value, onChange }: OneOfProps) => (
  <Box accessibilityLabel={title} accessibilityRole="radiogroup" style={{ gap: 4 }}>
    <Text variant="semiBoldText13Black">{title}</Text>
    <HStack>
      {options.map((option) => (
        <Radio
          key={option}
          label={option}
          isActive={option === value}
          handlePress={() => onChange(option)}
          pressableStyle={{ flex: 1, minHeight: 44 }}
        />
      ))}
    </HStack>
  </Box>
)

const styles = StyleSheet.create({
  card: { ...frame, padding: 15, gap: 14 },
  button: { flex: 1, paddingVertical: 14 },
})
