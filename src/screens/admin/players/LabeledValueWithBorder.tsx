/*
 * Shows one label with its value beneath, and a placeholder where the value is missing.
 */
import { HtmlEntitiesText } from '#/ui/controls/HtmlEntitiesText'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

export interface LabeledValue {
  label: string
  /**
   * Null, undefined and blank text are shown as N/A, but the number 0 is shown as 0, since it
   * becomes text before the test.
   */
  value?: string | number
  isMarked?: boolean
}

/** A fact under its name, behind a coloured bar. */
export const LabeledValueWithBorder = ({ label, value, isMarked }: LabeledValue) => (
  <Box pl={8} style={{ flex: 1, gap: 4, borderLeftWidth: 3, borderColor: newDesignColors.ligntOrange }}>
    <Text variant="mediumText10DotColor">{label}</Text>
    <HtmlEntitiesText
      text={String(value ?? '').trim() || 'N/A'}
      variant={isMarked ? 'mediumText12Orange' : 'mediumText12Black'}
    />
  </Box>
)
