/*
 * Draws one choice among options and, unless told otherwise, makes a first choice by itself.
 * Presses and that default both go through `choose`, so the caller's `onChange` and the form hear
 * of either in the same way.
 */
import { useEffect, useEffectEvent } from 'react'

import type { SelectOption } from '../../controls/dialogs/SelectModalComponent'
import { Radio } from '../../controls/inputs/Radio'
import { Box, HStack } from '../../kit/Box'
import type { FormFieldProps } from '../fieldTypes'
import { ErrorMessage } from '../parts/ErrorMessage'
import { FieldBox } from '../parts/FieldCard'
import { FormLabel } from '../parts/FormLabel'
import { useFormValue } from '../useFormValue'

export function RadioField({
  identifier,
  label,
  required,
  readonly,
  options = [],
  setDefaultValue = true,
  onChange,
}: FormFieldProps<'radio'>) {
  const { value, store } = useFormValue<SelectOption['id']>(identifier)
  const choose = (id: SelectOption['id']) => {
    // This stops the default too: a read-only field without a value stays without one.
    if (readonly) return
    onChange?.(id)
    store(id)
  }
  // Being an effect event, it sees the latest value and callbacks without making the effect run
  // when they change.
  const chooseDefault = useEffectEvent(() => {
    // A value that is there is chosen again, so `onChange` hears of it too. For options 1 and 2,
    // no value gives 1 and the value 2 gives 2.
    const id = value ?? options[0]?.id
    if (setDefaultValue && id !== undefined) choose(id)
  })
  // Callers write their options anew at every draw: what counts is whether they say something else.
  const offered = JSON.stringify(options)
  useEffect(() => chooseDefault(), [offered])
  return (
    <Box>
      <FieldBox>
        <FormLabel title={label} required={required} />
        <HStack accessibilityRole="radiogroup" accessibilityLabel={label} style={{ flexWrap: 'wrap', columnGap: 16 }}>
          {options.map((option) => (
            <Radio
              key={option.id}
              label={option.value}
              isActive={option.id === value}
              handlePress={() => choose(option.id)}
            />
          ))}
        </HStack>
      </FieldBox>
      <ErrorMessage identifier={identifier} />
    </Box>
  )
}
