import type { ReactNode } from 'react'
import { Platform, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import { useTranslation } from '#/i18n'

import { Box } from '../../kit/Box'
import { IconButton } from '../../kit/Icon'
import { Modal, ModalBody, ModalFooter, ModalHeader, NativeModal } from '../../kit/Modal'
import { Spinner } from '../../kit/Spinner'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'
import type { TextVariant } from '../../theme/variants'
import { CancelButton } from '../buttons/CancelButton'
import type { CustomButtonProps } from '../buttons/CustomButton'
import { SubmitButton } from '../buttons/SubmitButton'

export interface ModalComponentProps {
  showModal?: boolean
  headerTitle?: string
  /** Names a modal without a title, for those who can't see it. */
  label?: string
  /** Asked to close by the close icon, the back key or a press beside the card. It never closes by itself. */
  onClose?: () => void
  onClickOk?: () => void
  onClickCancel?: () => void
  children?: ReactNode
  /** For a body with a long list, which scrolls by itself. */
  hasOwnScroll?: boolean
  bodyStyle?: StyleProp<ViewStyle>
  footerStyle?: StyleProp<ViewStyle>
  /** Style of the card. */
  contentStyle?: StyleProp<ViewStyle>
  headerTitleStyle?: StyleProp<ViewStyle>
  headerTitleTextStyle?: StyleProp<TextStyle>
  headerTitleTextVariant?: TextVariant
  disableFooter?: boolean
  disableCancelButton?: boolean
  leftButtonTitle?: string
  rightButtonTitle?: string
  leftButtonVariant?: TextVariant
  rightButtonVariant?: TextVariant
  cancelButtonProps?: CustomButtonProps
  submitButtonProps?: CustomButtonProps
  hideCloseIcon?: boolean
  /** What was said yes to is being done. Whoever doesn't want to wait closes it: what comes of it is told all the same. */
  isBusy?: boolean
  renderBelowModalFooter?: ReactNode
}

const besideCloseIcon = { paddingHorizontal: 36 }

/** The app's modal: a title, a body that scrolls, and two buttons. */
export function ModalComponent({
  showModal = false,
  headerTitle,
  label = headerTitle,
  onClose = () => {},
  onClickOk,
  onClickCancel,
  children,
  hasOwnScroll = false,
  bodyStyle,
  footerStyle,
  contentStyle,
  headerTitleStyle,
  headerTitleTextStyle,
  headerTitleTextVariant = 'boldTextBlack',
  disableFooter = false,
  disableCancelButton = false,
  leftButtonTitle,
  rightButtonTitle,
  leftButtonVariant = 'semiBoldText11Grey1',
  rightButtonVariant = 'semiBoldText11White',
  cancelButtonProps,
  submitButtonProps,
  hideCloseIcon = false,
  isBusy = false,
  renderBelowModalFooter,
}: ModalComponentProps) {
  const { t } = useTranslation()
  const Window = Platform.OS === 'android' ? NativeModal : Modal
  return (
    <Window
      isOpen={showModal}
      onClose={onClose}
      label={label}
      style={[{ width: '90%', maxWidth: '100%' }, contentStyle]}
    >
      {!!headerTitle && (
        <ModalHeader style={[!hideCloseIcon && besideCloseIcon, headerTitleStyle]}>
          <Text
            variant={headerTitleTextVariant}
            numberOfLines={2}
            style={[{ textAlign: 'center' }, headerTitleTextStyle]}
          >
            {headerTitle}
          </Text>
        </ModalHeader>
      )}
      {hasOwnScroll ? (
        <Box px={15} style={[{ flex: 1 }, bodyStyle]}>
          {children}
        </Box>
      ) : (
        <ModalBody style={bodyStyle}>{children}</ModalBody>
      )}
      {!disableFooter && (
        <ModalFooter style={footerStyle}>
          {!disableCancelButton && (
            <CancelButton
              title={isBusy ? t('CLOSE') : (leftButtonTitle ?? t('CANCEL'))}
              textVariant={leftButtonVariant}
              onPress={onClickCancel}
              {...cancelButtonProps}
            />
          )}
          {/* The waiting text of a button is too wide for half a modal. */}
          <SubmitButton
            title={isBusy ? t('PLEASE_WAIT') : (rightButtonTitle ?? t('SAVE_CAMEL_CASE'))}
            prefix={isBusy && <Spinner color={newDesignColors.white} />}
            textVariant={rightButtonVariant}
            onPress={isBusy ? undefined : onClickOk}
            pressableStyle={{ flex: isBusy ? 2 : 1 }}
            {...submitButtonProps}
          />
        </ModalFooter>
      )}
      {renderBelowModalFooter}
      {!hideCloseIcon && (
        <IconButton
          name="close"
          label="Close"
          size={20}
          color={newDesignColors.black}
          onPress={onClose}
          style={{ position: 'absolute', top: 10, right: 10 }}
        />
      )}
    </Window>
  )
}
