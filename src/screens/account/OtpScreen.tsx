/*
 * Collects a one-time code through one invisible text field and draws it as a row of boxes. The
 * caller owns the code: input goes through change to setOtp, and the new value comes back as otp
 * for both the field and OtpFields. Pressing the boxes moves the focus to the hidden field.
 */
import { useRef } from 'react'
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'

import { withoutSeparators } from '#/core/format'
import { t, useTranslation } from '#/i18n'
import { Box, Pressable } from '#/ui/kit/Box'
import { Field, type FieldHandle } from '#/ui/kit/Field'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

/** How many characters a one-time code has. */
export const CODE_LENGTH = 6

interface OtpScreenProps {
  otp?: string
  setOtp: (otp: string) => void
  containerStyle?: StyleProp<ViewStyle>
}

/** Takes a one-time code, typed, pasted or filled in by the system. */
export function OtpScreen({ otp = '', setOtp, containerStyle }: OtpScreenProps) {
  const { t } = useTranslation()
  const field = useRef<FieldHandle>(null)
  const change = (text: string) => {
    const code = withoutSeparators(text).trim()
    // Text that is too long is dropped whole, not cut: with "123456" entered, a seventh digit
    // changes nothing. Shorter text passes, so the caller has to check for the full length.
    if (code.length <= CODE_LENGTH) setOtp(code)
  }
  // The field can keep the focus after its keyboard was dismissed, and focusing it again would
  // then do nothing. Blurring first makes the focus a change that brings the keyboard back.
  const openKeyboard = () => {
    field.current?.blur()
    field.current?.focus()
  }
  return (
    <Box style={containerStyle}>
      <Field
        ref={field}
        autoFocus
        value={otp}
        onChangeText={change}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        accessibilityLabel={t('OTP')}
        style={styles.field}
      />
      <OtpFields text={otp} onPress={openKeyboard} />
    </Box>
  )
}

/** The boxes that show the code. */
export const OtpFields = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable accessibilityLabel={`${t('OTP')}: ${text}`} focusable={false} onPress={onPress} style={styles.boxes}>
    {Array.from({ length: CODE_LENGTH }, (_, index) => (
      <Box key={index} style={[styles.box, index < text.length && styles.filled, index === text.length && styles.next]}>
        <Text variant="textMediumSemiBoldWhite">{text[index]}</Text>
      </Box>
    ))}
  </Pressable>
)

/**
 * The field is tiny and transparent but stays mounted, as it has to take the focus and the input.
 * For the code "12", boxes 0 and 1 are filled and box 2 gets the coloured border of the next one;
 * with six characters no box is next.
 */
const styles = StyleSheet.create({
  field: { position: 'absolute', width: 1, height: 1, borderWidth: 0, paddingHorizontal: 0, opacity: 0 },
  boxes: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  box: {
    // Six of them are wider than the smallest phones.
    flexShrink: 1,
    width: 42,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: newDesignColors.borderColor,
    backgroundColor: newDesignColors.white,
  },
  filled: { borderColor: newDesignColors.primaryColor, backgroundColor: newDesignColors.primaryColor },
  next: { borderColor: newDesignColors.primaryColor },
})
