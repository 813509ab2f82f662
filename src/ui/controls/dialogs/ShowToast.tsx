import { HStack } from '../../kit/Box'
import { Text } from '../../kit/Text'
import { toastService, type ToastService } from '../../kit/toast'
import { newDesignColors } from '../../theme/palettes'
import { tokens } from '../../theme/tokens'

const kinds = {
  Success: { background: newDesignColors.paleGreen, color: tokens.black },
  Error: { background: newDesignColors.red, color: tokens.white },
  Warning: { background: newDesignColors.yellow, color: tokens.white },
}

interface ToastMessage {
  title: string
  variant?: keyof typeof kinds
  toast?: ToastService
}

let shown: ToastMessage | undefined
let shownAt = 0

/** By then a message has been read. */
const readingMillis = 1000

/**
 * Shows a short message at the top of the app. What follows at once is dropped, since both tell of the same press; but a
 * failure is always told, and so is what comes after it. Later on a new message takes the place of the one before.
 */
export function ShowToast(message: ToastMessage) {
  const { title, variant = 'Success', toast = toastService } = message
  const isNews = variant === 'Error' || shown?.variant === 'Error'
  if (shown && Date.now() - shownAt < readingMillis && (!isNews || shown.title === title)) return
  const { background, color } = kinds[variant]
  const finish = () => {
    if (shown === message) shown = undefined
  }
  shown = message
  shownAt = Date.now()
  try {
    toast.show({
      render: () => (
        <HStack bg={background} mt={50} p={10} rounded={6} style={{ justifyContent: 'center' }}>
          <Text variant="mediumText12Black" color={color} style={{ flexShrink: 1 }}>
            {title}
          </Text>
        </HStack>
      ),
      onCloseComplete: finish,
    })
  } catch (error) {
    finish()
    throw error
  }
}
