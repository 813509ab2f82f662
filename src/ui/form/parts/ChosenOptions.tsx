/*
 * Draws the chosen entries as chips in one pressable frame, or an empty dropdown card when there
 * are none. It keeps no state: a press on the frame calls `onPress`, a chip's cross calls
 * `onRemove` with that entry's id, and the changed list has to come back through `chosen`. While
 * readonly, neither branch passes a press on, and the crosses and the arrow are left out.
 */
import type { ViewStyle } from 'react-native'

import type { SelectOption } from '../../controls/dialogs/SelectModalComponent'
import { InfoCardDropdown } from '../../controls/inputs/InfoCardDropdown'
import { HtmlEntitiesText } from '../../controls/texts/HtmlEntitiesText'
import { HStack, Pressable } from '../../kit/Box'
import { Icon, IconButton } from '../../kit/Icon'
import { frame } from '../../theme/frame'
import { newDesignColors } from '../../theme/palettes'

interface ChosenOptionsProps {
  label?: string
  /**
   * The ids become the keys of the chips, so no two entries may share one.
   */
  chosen: SelectOption[]
  /** Shows the choice without letting anyone change it. */
  readonly?: boolean
  onPress: () => void
  onRemove: (id: SelectOption['id']) => void
}

/** What was chosen of many, each with a cross that takes it out again. A press beside them opens the choice. */
export const ChosenOptions = ({ label, chosen, readonly = false, onPress, onRemove }: ChosenOptionsProps) =>
  chosen.length ? (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="none"
      disabled={readonly}
      onPress={onPress}
      style={[frame, box, readonly && locked]}
    >
      <HStack style={{ flex: 1, flexWrap: 'wrap', gap: 6 }}>
        {chosen.map(({ id, value }) => (
          <HStack key={id} style={chip}>
            <HtmlEntitiesText text={value} variant="mediumText11" style={{ flexShrink: 1 }} />
            {!readonly && <IconButton name="close" label={`Remove ${value}`} size={12} onPress={() => onRemove(id)} />}
          </HStack>
        ))}
      </HStack>
      {!readonly && <Icon name="chevronDown" size={23} />}
    </Pressable>
  ) : (
    <InfoCardDropdown
      title={label}
      hideDropdownIcon={readonly}
      style={readonly && locked}
      onPress={() => !readonly && onPress()}
    />
  )

const locked: ViewStyle = { opacity: 0.8 }
/**
 * A least height, not a fixed one: the chips wrap, and the frame has to grow with their rows.
 */
const box: ViewStyle = { flexDirection: 'row', alignItems: 'center', minHeight: 53, padding: 10, gap: 8 }
const chip: ViewStyle = {
  alignItems: 'center',
  gap: 6,
  paddingHorizontal: 10,
  paddingVertical: 6,
  borderRadius: 15,
  backgroundColor: newDesignColors.backgroundColor,
}
