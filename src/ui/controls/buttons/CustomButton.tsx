/*
 * Draws a pill that holds either a label with optional parts around it or, while loading, a
 * spinner with a translated waiting text in its place. A link uses the same markup, but its
 * colours and frame are laid over the caller's styles. Disabling goes to the pressable itself and
 * fades it, while loading only makes the press handler do nothing.
 */
import type { ReactNode } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'

import { useTranslation } from '#/i18n'

import { HStack, Pressable } from '../../kit/Box'
import { Spinner } from '../../kit/Spinner'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'
import type { TextVariant } from '../../theme/variants'

export interface CustomButtonProps {
  title?: string
  onPress?: () => void
  textStyle?: StyleProp<TextStyle>
  pressableStyle?: StyleProp<ViewStyle>
  disabled?: boolean
  textVariant?: TextVariant
  /** Stand before and after the label. */
  prefix?: ReactNode
  suffix?: ReactNode
  prefixStyle?: StyleProp<ViewStyle>
  suffixStyle?: StyleProp<ViewStyle>
  /** Shows that it is busy; presses do nothing meanwhile. */
  loading?: boolean
  /** Where a second press by mistake would do harm. */
  ignoresBounces?: boolean
  type?: 'normal' | 'link'
}

export function CustomButton({
  title,
  onPress,
  textStyle,
  pressableStyle,
  disabled = false,
  textVariant = 'mediumText14White',
  prefix,
  suffix,
  prefixStyle,
  suffixStyle,
  loading = false,
  ignoresBounces,
  type = 'normal',
}: CustomButtonProps) {
  const { t } = useTranslation()
  const isLink = type === 'link'
  // This is false for a normal button, which React Native skips in a style list. It stands last
  // there, so that a link keeps its colour even when textStyle sets another.
  const linkText = isLink && { color: newDesignColors.primaryColor }
  return (
    <Pressable
      disabled={disabled}
      aria-disabled={disabled}
      aria-busy={loading}
      ignoresBounces={ignoresBounces}
      onPress={() => !loading && onPress?.()}
      style={[pill, { opacity: disabled ? 0.6 : 1 }, pressableStyle, isLink && bare]}
    >
      {loading ? (
        <>
          <Spinner color={isLink ? newDesignColors.primaryColor : newDesignColors.white} />
          <Text variant="boldText16White" style={linkText}>
            {t('PLEASE_WAIT')}
          </Text>
        </>
      ) : (
        <HStack style={[{ alignItems: 'center' }, suffixStyle]}>
          <HStack style={[{ alignItems: 'center', gap: 3 }, prefixStyle]}>
            {prefix}
            <Text variant={textVariant} style={[{ textAlign: 'center' }, textStyle, linkText]}>
              {title}
            </Text>
          </HStack>
          {suffix}
        </HStack>
      )}
    </Pressable>
  )
}

/**
 * The gap of 5 works between the spinner and the waiting text. Otherwise the pill has a single
 * child, whose parts are spaced by the inner rows.
 */
const pill: ViewStyle = {
  flexDirection: 'row',
  alignSelf: 'center',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 5,
  paddingHorizontal: 13,
  paddingVertical: 10,
  borderWidth: 1,
  borderRadius: 150,
  borderColor: newDesignColors.primaryColor,
  backgroundColor: newDesignColors.primaryColor,
}
/**
 * Comes after pressableStyle in the list, so a link loses its border and ground even if the caller
 * sets borderWidth or backgroundColor.
 */
const bare: ViewStyle = { borderWidth: 0, backgroundColor: 'transparent', paddingHorizontal: 0, paddingVertical: 0 }
