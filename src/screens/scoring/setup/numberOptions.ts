import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

export const numberOption = (number: number): SelectOption => ({ id: number, value: String(number) })

/** The choices from 1 up to a number. */
export const numberOptions = (last: number) => Array.from({ length: last }, (_, i) => numberOption(i + 1))
