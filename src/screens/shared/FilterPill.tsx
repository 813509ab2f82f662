/*
 * Shows the current choice of a list as a pill that opens a modal of options when pressed. The
 * parent owns the value: the pill keeps only whether the modal is open, passes a choice up through
 * onChoose and shows it once the parent hands it back as value. The modal is mounted only while
 * open, and the chevron is turned over for that time.
 */
import { useState } from 'react'
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'

import { decodeEntities } from '#/core/decodeEntities'
import { SelectModalComponent, type SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { frame } from '#/ui/theme/frame'

interface FilterPillProps {
  /** Heads the choices. */
  title: string
  data: SelectOption[]
  value?: SelectOption
  /** Nobody has chosen the value yet: it can be chosen, too. */
  isPreset?: boolean
  onChoose: (option: SelectOption) => void
  style?: StyleProp<ViewStyle>
}

/** Says what a list is limited to, and offers other choices. */
export function FilterPill({ title, data, value, isPreset = false, onChoose, style }: FilterPillProps) {
  const [isOpen, setIsOpen] = useState(false)
  const choose = (option: SelectOption) => {
    // Options are compared by id, and picking the one that already stands is dropped. With
    // isPreset it is still reported: if id 3 is shown as a preset and the user picks 3, onChoose
    // runs, so the parent learns of a real choice.
    if (isPreset || option.id !== value?.id) onChoose(option)
  }
  return (
    <>
      <Pressable
        accessibilityLabel={[title, decodeEntities(value?.value)].join(': ')}
        onPress={() => setIsOpen(true)}
        style={[styles.pill, style]}
      >
        <HtmlEntitiesText text={value?.value ?? ''} variant="mediumText12Black" isTruncated style={styles.value} />
        <Box style={isOpen && styles.turned}>
          <Icon name="chevronDown" size={18} />
        </Box>
      </Pressable>
      {isOpen && (
        <SelectModalComponent
          showModal
          headerTitle={title}
          data={data}
          value={value}
          onClose={() => setIsOpen(false)}
          onClickOk={choose}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    height: 40,
    paddingHorizontal: 10,
    ...frame,
  },
  value: { flexShrink: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
})
