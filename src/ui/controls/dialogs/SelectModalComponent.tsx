import { useState } from 'react'

import { useTranslation } from '#/i18n'

import { Text } from '../../kit/Text'
import { RadioButtonGroupComponent } from '../inputs/RadioButtonGroupComponent'
import { ModalComponent, type ModalComponentProps } from './ModalComponent'

export interface SelectOption {
  /** The number 1 and the text "1" are different choices. */
  id: string | number
  value: string
}

interface SelectModalComponentProps extends Omit<ModalComponentProps, 'onClickOk'> {
  data: SelectOption[]
  /** The choice that is marked when the modal opens. */
  value?: SelectOption
  onClickOk?: (option: SelectOption) => void
  estimatedItemHeight?: number
}

/** A list to choose from: with a tap, or with a footer by marking a row and pressing Save. Each opening starts with `value`. */
export const SelectModalComponent = (list: SelectModalComponentProps) => list.showModal && <OpenList {...list} />

function OpenList({
  data,
  value,
  onClickOk,
  onClose,
  estimatedItemHeight = 38,
  disableFooter = true,
  hideCloseIcon = true,
  contentStyle,
  ...modal
}: SelectModalComponentProps) {
  const { t } = useTranslation()
  const [marked, setMarked] = useState(value)
  const frame = disableFooter ? 70 : 140
  const cardHeight = data.length ? data.length * estimatedItemHeight + frame : 110
  return (
    <ModalComponent
      {...modal}
      hideCloseIcon={hideCloseIcon}
      disableFooter={disableFooter}
      onClose={onClose}
      onClickOk={() => marked && onClickOk?.(marked)}
      contentStyle={[contentStyle, { height: cardHeight, maxHeight: '80%' }]}
    >
      {data.length ? (
        <RadioButtonGroupComponent
          data={data}
          value={value}
          onSelect={(option) => {
            setMarked(option)
            if (!disableFooter) return
            onClose?.()
            onClickOk?.(option)
          }}
        />
      ) : (
        <Text variant="semiBoldText12Black" style={{ textAlign: 'center' }}>
          {t('NO_DATA_FOUND')}
        </Text>
      )}
    </ModalComponent>
  )
}
