import { useFormikContext } from 'formik'
import type { SetStateAction } from 'react'

/** One value of the form, and what a field does with it. */
export function useFormValue<Value>(identifier: string) {
  const { getFieldMeta, setFieldTouched, setFieldValue } = useFormikContext()
  /** From now on the value's error message is shown. */
  const touch = () => void setFieldTouched(identifier)
  return {
    value: getFieldMeta<Value | null | undefined>(identifier).value ?? undefined,
    touch,
    store(value: SetStateAction<Value>) {
      touch()
      void setFieldValue(identifier, value)
    },
  }
}
