import { Tabs } from '../../controls/tabs/Tabs'
import type { FormFieldProps } from '../fieldTypes'
import { FieldBox } from '../parts/FieldCard'
import { FormLabel } from '../parts/FormLabel'
import { useFormValue } from '../useFormValue'

/** The first pill looks chosen at once, but there is no value before one is pressed. */
export function PillsField({ identifier, label, required, fieldProps }: FormFieldProps<'pill'>) {
  const { value, store } = useFormValue<string>(identifier)
  return (
    <FieldBox style={{ gap: 10 }}>
      <FormLabel title={label} required={required} />
      {fieldProps && (
        <Tabs
          // The pills hold their own choice: another value, say that of a form that starts again, needs new ones.
          key={value}
          {...fieldProps}
          defaultTab={value}
          onChangeTab={(key) => {
            store(key)
            fieldProps.onChangeTab?.(key)
          }}
        />
      )}
    </FieldBox>
  )
}
