/*
 * Shows one toast at a time. A flag shared by all callers is raised before the toast service is
 * called and lowered once the toast has closed. Calls in between return at once, and their
 * messages are lost, not queued.
 */
import { HStack } from '../kit/Box'
import { Text } from '../kit/Text'
import { toastService, type ToastService } from '../kit/toast'
import { newDesignColors } from '../theme/palettes'
import { tokens } from '../theme/tokens'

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

let isShowing = false

/** Shows a short message at the top of the app. While one shows, others are dropped. */
export function ShowToast({ title, variant = 'Success', toast = toastService }: ToastMessage) {
  if (isShowing) return
  const { background, color } = kinds[variant]
  const finish = () => void (isShowing = false)
  isShowing = true
  try {
    toast.show({
      render: () => (
        <HStack bg={background} mt={50} p={10} rounded={6} style={{ justifyContent: 'center' }}>
          <Text variant="mediumText12Black" color={color}>
            {title}
          </Text>
        </HStack>
      ),
      onCloseComplete: finish,
    })
  } catch (error) {
    // A toast that failed to show may never report its close, and a flag left raised would drop
    // every later message.
    finish()
    throw error
  }
}
