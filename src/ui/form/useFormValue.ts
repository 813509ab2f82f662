import type { SetStateAction } from 'react'

import { useFormPart } from './followedForm'

/** One value of the form, and what a field does with it. */
export function useFormValue<Value>(identifier: string) {
  const setFieldTouched = useFormPart((form) => form.setFieldTouched)
  const setFieldValue = useFormPart((form) => form.setFieldValue)
  /** From now on the value's error message is shown. */
  const touch = () => void setFieldTouched(identifier)
  return {
    value: useFormPart((form) => form.getFieldMeta<Value | null | undefined>(identifier).value) ?? undefined,
    touch,
    store(value: SetStateAction<Value>) {
      touch()
      void setFieldValue(identifier, value)
    },
  }
}
