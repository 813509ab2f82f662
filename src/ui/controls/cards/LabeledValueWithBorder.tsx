import { Box } from '../../kit/Box'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'
import { HtmlEntitiesText } from '../texts/HtmlEntitiesText'

export interface LabeledValue {
  label: string
  value?: string | number
  isMarked?: boolean
}

interface LabeledValueProps extends LabeledValue {
  /** Stands in for a value that isn't known. */
  missing?: string
  color?: string
}

/** A fact under its name, behind a coloured bar. */
export const LabeledValueWithBorder = ({
  label,
  value,
  isMarked,
  missing = 'N/A',
  color = newDesignColors.ligntOrange,
}: LabeledValueProps) => (
  <Box pl={8} style={{ flex: 1, gap: 4, borderLeftWidth: 3, borderColor: color }}>
    <Text variant="mediumText10DotColor">{label}</Text>
    <HtmlEntitiesText
      text={String(value ?? '').trim() || missing}
      variant={isMarked ? 'mediumText12Orange' : 'mediumText12Black'}
    />
  </Box>
)
