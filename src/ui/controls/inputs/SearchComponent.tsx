/*
 * Frames a search icon and a text field in one box. The text is the caller's: typing goes out
 * through `setSearchQuery` and returns as `searchQuery`, and the clear button takes the same way
 * with an empty text.
 */
import type { StyleProp, ViewStyle } from 'react-native'

import { useTranslation } from '#/i18n'

import { HStack } from '../../kit/Box'
import { Field } from '../../kit/Field'
import { Icon, IconButton } from '../../kit/Icon'
import { frame } from '../../theme/frame'
import { newDesignColors } from '../../theme/palettes'

interface SearchComponentProps {
  searchQuery: string
  setSearchQuery: (text: string) => void
  /** Called by the keyboard's search key. */
  onSubmit?: () => void
  placeholder?: string
  /**
   * The button also needs some text in the field, so it goes away once the field is cleared.
   */
  showCloseIcon?: boolean
  style?: StyleProp<ViewStyle>
}

/** Where people type what they look for. The search itself is the caller's. */
export function SearchComponent({
  searchQuery,
  setSearchQuery,
  onSubmit,
  placeholder,
  showCloseIcon = false,
  style,
}: SearchComponentProps) {
  const { t } = useTranslation()
  // Serves as the field's accessibility label too. Only a missing placeholder falls back to the
  // translation; an empty one is kept.
  const hint = placeholder ?? t('SEARCH_SCORER')
  return (
    <HStack style={[box, style]}>
      <Icon name="search" size={23} color={newDesignColors.dotColor} />
      <Field
        value={searchQuery}
        onChangeText={setSearchQuery}
        onSubmitEditing={onSubmit}
        returnKeyType="search"
        placeholder={hint}
        accessibilityLabel={hint}
        variant="mediumText12Black"
        style={{ flex: 1, borderWidth: 0, paddingHorizontal: 8 }}
        slot={
          showCloseIcon &&
          !!searchQuery && <IconButton name="close" label="Clear" size={23} onPress={() => setSearchQuery('')} />
        }
      />
    </HStack>
  )
}

/**
 * The field inside drops its own border, so this box carries the only frame.
 */
const box: ViewStyle = {
  height: 43,
  alignItems: 'center',
  paddingLeft: 12,
  ...frame,
}
