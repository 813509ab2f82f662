import { useEffect, useEffectEvent, useState } from 'react'

import { rcc, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useMatchSession } from '#/core/state/gl'
import type { BallRecord } from '#/scoring/engine'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Text } from '#/ui/kit/Text'

import { discardUnsavedBalls, findUnsavedBalls } from './unsavedBalls'

/** Asks what becomes of balls that an earlier session has left on the device. `onSettled` follows when none are left to ask about. */
export function UnsavedBallsModal({ onSettled }: { onSettled: () => void }) {
  const session = useMatchSession()
  useSelectiveForceUpdate(rcc.scoring.unsavedBallsModal)
  const [unsaved, setUnsaved] = useState<BallRecord[]>([])

  const ask = useEffectEvent((found: BallRecord[]) => (found.length ? setUnsaved(found) : onSettled()))
  useEffect(() => void findUnsavedBalls(session).then((found) => ask(found)), [session])

  const answer = (settle: (balls: BallRecord[]) => unknown) => () => {
    void settle(unsaved)
    onSettled()
  }
  return (
    <ModalComponent
      showModal={unsaved.length > 0}
      hideCloseIcon
      headerTitle="Save Local Balls"
      leftButtonTitle="No"
      rightButtonTitle="Yes"
      onClickCancel={answer((balls) => discardUnsavedBalls(session, balls))}
      // They are in the score, and stay on the device until the service has them.
      onClickOk={answer(session.engine.saveWaitingBalls)}
      contentStyle={{ width: '70%' }}
    >
      <Text variant="textSmallGray" style={{ textAlign: 'center' }}>
        There are some unsaved balls in your local, Do you want to save to server?
      </Text>
    </ModalComponent>
  )
}
