/*
 * Lists options as radio buttons and keeps its own mark, so a tap shows at once without waiting
 * for the caller.
 */
import { useState } from 'react'
import { FlatList } from 'react-native'

import type { SelectOption } from '../dialogs/SelectModalComponent'
import { Radio } from './Radio'

interface RadioButtonGroupComponentProps {
  data: SelectOption[]
  value?: SelectOption
  onSelect: (option: SelectOption) => void
}

/** Marks what was tapped last, until the caller passes another value. */
export function RadioButtonGroupComponent({ data, value, onSelect }: RadioButtonGroupComponentProps) {
  // The id last received from the caller, kept apart from `selected` to tell a new value from a
  // repeated one.
  const [given, setGiven] = useState(value?.id)
  const [selected, setSelected] = useState(given)
  // Given 1 and tapped 2, a render that still passes 1 keeps 2 marked; passing 3 marks 3. Without
  // this condition, setting state while rendering would never end.
  if (value?.id !== given) {
    setGiven(value?.id)
    setSelected(value?.id)
  }
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      scrollEnabled={false}
      data={data}
      extraData={selected}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => (
        <Radio
          label={item.value}
          isActive={item.id === selected}
          handlePress={() => {
            setSelected(item.id)
            onSelect(item)
          }}
          pressableStyle={{ width: '95%', minHeight: 38 }}
        />
      )}
    />
  )
}
