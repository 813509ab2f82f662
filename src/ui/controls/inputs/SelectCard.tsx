import { useState, type ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { SelectModalComponent, type SelectOption } from '../dialogs/SelectModalComponent'
import { InfoCardDropdown } from './InfoCardDropdown'

export interface SelectCardProps {
  title?: string
  /** Stands over the list, in place of the title. */
  heading?: string
  /** The list waits for them. */
  options?: SelectOption[]
  value?: SelectOption
  /** Stands on the card while nothing is chosen. */
  placeholder?: string
  isRequired?: boolean
  isReadonly?: boolean
  /** Stands before the arrow. */
  suffix?: ReactNode
  style?: StyleProp<ViewStyle>
  listStyle?: StyleProp<ViewStyle>
  hideCloseIcon?: boolean
  onChange: (option: SelectOption) => void
}

/** A card that shows what is chosen, and opens the list to choose from. */
export function SelectCard({
  title,
  heading = title,
  options,
  value,
  placeholder,
  isRequired,
  isReadonly = false,
  suffix,
  style,
  listStyle,
  hideCloseIcon,
  onChange,
}: SelectCardProps) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <InfoCardDropdown
        title={title}
        value={value?.value || placeholder}
        required={isRequired}
        hideDropdownIcon={isReadonly}
        suffix={suffix}
        style={[style, isReadonly && { opacity: 0.8 }]}
        onPress={() => setIsOpen(!isReadonly)}
      />
      {isOpen && options && (
        <SelectModalComponent
          showModal
          headerTitle={heading}
          data={options}
          value={value}
          onClickOk={onChange}
          onClose={() => setIsOpen(false)}
          contentStyle={listStyle}
          hideCloseIcon={hideCloseIcon}
        />
      )}
    </>
  )
}
