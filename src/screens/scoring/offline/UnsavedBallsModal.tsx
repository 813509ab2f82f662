import { useEffect, useEffectEvent, useState } from 'react'

import { rcc, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import type { MatchState } from '#/core/state/glTypes'
import { allBalls, withClientId, type BallRecord } from '#/scoring/engine'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Text } from '#/ui/kit/Text'

import { discardUnsavedBalls, findUnsavedBalls, saveUnsavedBalls } from './unsavedBalls'

const waitingBalls = ({ continueScoring }: MatchState) =>
  allBalls(continueScoring.ballsData).filter(({ isSaved }) => !isSaved)

/** Asks what becomes of balls that an earlier session has left on the device. `onSettled` follows when none are left to ask about. */
export function UnsavedBallsModal({ onSettled }: { onSettled: () => void }) {
  const session = useMatchSession()
  useSelectiveForceUpdate(rcc.scoring.unsavedBallsModal)
  const [found, setFound] = useState<BallRecord[]>()
  useEffect(() => void findUnsavedBalls(session).then(setFound), [session])

  // A match that comes with the network may tell meanwhile that the service has them.
  const isWaiting = withClientId(useGlSelector(waitingBalls).map(({ clientId }) => clientId))
  const unsaved = found?.filter(isWaiting) ?? []
  const settle = useEffectEvent(onSettled)
  const isSettled = Boolean(found) && !unsaved.length
  useEffect(() => {
    if (isSettled) settle()
  }, [isSettled])

  const answer = (deal: (balls: BallRecord[]) => unknown) => () => {
    void deal(unsaved)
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
      onClickOk={answer((balls) => saveUnsavedBalls(session, balls))}
      contentStyle={{ width: '70%' }}
    >
      <Text variant="textSmallGray" style={{ textAlign: 'center' }}>
        There are some unsaved balls in your local, Do you want to save to server?
      </Text>
    </ModalComponent>
  )
}
