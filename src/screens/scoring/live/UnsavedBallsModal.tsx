import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'

import { rcc, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useMatchSession } from '#/core/state/gl'
import type { BallRecord } from '#/scoring/engine'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { discardUnsavedBalls, findUnsavedBalls, saveUnsavedBalls } from './unsavedBalls'

/** Asks what becomes of balls that an earlier session has left on the device. `onSettled` follows when none are left to ask about. */
export function UnsavedBallsModal({ onSettled }: { onSettled: () => void }) {
  const session = useMatchSession()
  useSelectiveForceUpdate(rcc.scoring.unsavedBallsModal)
  const [unsaved, setUnsaved] = useState<BallRecord[]>([])
  const [isBusy, setIsBusy] = useState(false)

  const ask = useEffectEvent((found: BallRecord[]) => (found.length ? setUnsaved(found) : onSettled()))
  useEffect(() => void findUnsavedBalls(session).then((found) => ask(found)), [session])

  const answer = (settle: typeof saveUnsavedBalls) => async () => {
    setUnsaved([])
    setIsBusy(true)
    await settle(session, unsaved)
    setIsBusy(false)
    onSettled()
  }
  if (isBusy) {
    return (
      <Box bg={newDesignColors.white} style={[StyleSheet.absoluteFill, { zIndex: 100 }]}>
        <LoaderComponent />
      </Box>
    )
  }
  return (
    <ModalComponent
      showModal={unsaved.length > 0}
      hideCloseIcon
      headerTitle="Save Local Balls"
      leftButtonTitle="No"
      rightButtonTitle="Yes"
      onClickCancel={answer(discardUnsavedBalls)}
      onClickOk={answer(saveUnsavedBalls)}
      contentStyle={{ width: '70%' }}
    >
      <Text variant="textSmallGray" style={{ textAlign: 'center' }}>
        There are some unsaved balls in your local, Do you want to save to server?
      </Text>
    </ModalComponent>
  )
}
