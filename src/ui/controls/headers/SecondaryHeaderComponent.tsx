/*
 * Draws a bar with a title and a close icon, both placed from the bottom edge so that the top
 * inset only adds height above them. The icon calls `onClick` if there is one and otherwise goes
 * back.
 */
import { useNavigation } from '@react-navigation/native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { Box } from '../../kit/Box'
import { IconButton } from '../../kit/Icon'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'

interface SecondaryHeaderComponentProps {
  title?: string
  /** What the close icon does instead of going back. */
  onClick?: () => void
  /**
   * Turns off the close icon, whichever action it has.
   */
  disabled?: boolean
}

/** The bar over forms and scoring screens. */
export function SecondaryHeaderComponent({ title, onClick, disabled = false }: SecondaryHeaderComponentProps) {
  const { goBack } = useNavigation()
  const { top } = useSafeAreaInsets()
  // The title ends 45 from the right. The icon takes 13 + 20 = 33 of that, which leaves a gap of
  // 12.
  return (
    <Box h={top + 40} bg={newDesignColors.primaryColor}>
      <Text
        variant="textMediumSemiBoldWhite"
        isTruncated
        style={{ position: 'absolute', left: 13, right: 45, bottom: 15 }}
      >
        {title}
      </Text>
      <IconButton
        name="close"
        label="Close"
        size={20}
        color={newDesignColors.white}
        disabled={disabled}
        onPress={onClick ?? goBack}
        style={{ position: 'absolute', right: 13, bottom: 15 }}
      />
    </Box>
  )
}
