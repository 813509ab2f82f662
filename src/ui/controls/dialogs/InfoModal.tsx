/*
 * Puts a centred text into ModalComponent. The cancel button is off by default, but a caller can
 * turn it on, as SettingsModal does.
 */
import { Text } from '../../kit/Text'
import { ModalComponent, type ModalComponentProps } from './ModalComponent'

export interface MessageModalProps extends ModalComponentProps {
  description?: string
}

/**
 * Shared with DeleteModal.
 */
export const ModalMessage = ({ text }: { text?: string }) => (
  <Text variant="textSmallGray" py={10} style={{ textAlign: 'center' }}>
    {text}
  </Text>
)

/** A message with one button. */
export const InfoModal = ({ description, ...modal }: MessageModalProps) => (
  <ModalComponent contentStyle={{ width: '76%' }} disableCancelButton {...modal}>
    <ModalMessage text={description} />
  </ModalComponent>
)
