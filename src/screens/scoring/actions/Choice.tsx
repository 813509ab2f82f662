/*
 * Shows the current choice on a card and opens a list of options when the card is tapped. The
 * chosen value belongs to the parent: it comes in as a prop and a new one goes out through
 * onChange, so only the open state is kept here.
 */
import { useState } from 'react'

import { InfoCardDropdown } from '#/ui/controls/InfoCardDropdown'
import { SelectModalComponent, type SelectOption } from '#/ui/controls/SelectModalComponent'

interface ChoiceProps {
  title: string
  /** Stands over the list, in place of the title. */
  heading?: string
  options: SelectOption[]
  value?: SelectOption
  isRequired?: boolean
  onChange: (option: SelectOption) => void
}

/** A card that opens a list. */
export function Choice({ title, heading = title, options, value, isRequired, onChange }: ChoiceProps) {
  // Choosing an option doesn't touch this flag; it goes back to false through onClose alone.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <InfoCardDropdown required={isRequired} title={title} value={value?.value} onPress={() => setIsOpen(true)} />
      <SelectModalComponent
        showModal={isOpen}
        headerTitle={heading}
        data={options}
        value={value}
        onClickOk={onChange}
        onClose={() => setIsOpen(false)}
      />
    </>
  )
}
