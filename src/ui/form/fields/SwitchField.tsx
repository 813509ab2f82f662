/*
 * Shows a label with a switch at the other end of the line and stores its state in the form.
 */
import { HStack } from '../../kit/Box'
import { Switch } from '../../kit/Switch'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'
import type { FormFieldProps } from '../fieldTypes'
import { useFormValue } from '../useFormValue'

export function SwitchField({ identifier, label = '', readonly, fieldProps }: FormFieldProps<'switch'>) {
  // A missing value shows as off. `fieldProps` are spread last, so a `value` or `onValueChange`
  // among them replaces the link to the form.
  const { value, store } = useFormValue<boolean>(identifier)
  return (
    <HStack py={8} style={{ alignItems: 'center', justifyContent: 'space-between', gap: 10 }}>
      <Text variant="mediumText12Black" style={{ flexShrink: 1, fontSize: 13 }}>
        {label}
      </Text>
      <Switch
        label={label}
        value={!!value}
        offColor={newDesignColors.borderColor}
        disabled={readonly}
        onValueChange={store}
        {...fieldProps}
      />
    </HStack>
  )
}
