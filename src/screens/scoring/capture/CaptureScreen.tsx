import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, type ReactNode } from 'react'

import { useMatchSession } from '#/core/state/gl'
import { useIsInSight } from '#/core/state/useIsInSight'
import { useTranslation } from '#/i18n'
import { addActionsBeforeBallSave, type BallEntry } from '#/scoring/engine'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { Box, HStack } from '#/ui/kit/Box'
import { useLayer } from '#/ui/kit/useLayer'
import { newDesignColors } from '#/ui/theme/palettes'

import { finishDelivery, finishIfTakenAway } from '../live/entry/enterDelivery'

interface CaptureScreenProps {
  /** Written as it is when the scorer cancels. */
  delivery: BallEntry
  cancelLog: string
  onSave: () => void
  /** The picture to tap on. */
  children: ReactNode
}

/** Asks for the way of a ball whose delivery is already chosen. */
export function CaptureScreen({ delivery, cancelLog, onSave, children }: CaptureScreenProps) {
  const session = useMatchSession()
  const { t } = useTranslation()
  const { isFocused } = useNavigation()

  /** Only the first way out counts: the screen still takes presses while it slides out, and would enter a second ball. */
  const once = (leave: () => void) => () => {
    if (isFocused()) leave()
  }
  const cancel = () => {
    addActionsBeforeBallSave(session, cancelLog)
    finishDelivery(session, delivery)
  }
  useLayer(
    once(() => finishDelivery(session, delivery)),
    useIsInSight(),
  )
  // At once: the scoring screen, which closes as well, forgets that a super over is on.
  useLayoutEffect(() => () => finishIfTakenAway(session, delivery), [session, delivery])

  return (
    <Box bg={newDesignColors.white} style={{ flex: 1 }}>
      {children}
      <HStack
        p={10}
        style={{
          justifyContent: 'flex-end',
          gap: 10,
          borderTopWidth: 1,
          borderColor: newDesignColors.borderColor,
        }}
      >
        <CancelButton title={t('CANCEL')} onPress={once(cancel)} pressableStyle={button} />
        <SubmitButton title={t('SAVE')} onPress={once(onSave)} pressableStyle={button} />
      </HStack>
    </Box>
  )
}

const button = { flexGrow: 0, flexBasis: 130, minHeight: 48 }
