/*
 * Offers two buttons between innings and, where a follow-on is possible, a yes-or-no dialog before
 * the next innings. The first button either opens that dialog or starts the innings at once,
 * telling the parent while the start runs. An answer in the dialog goes to answerFollowOn instead
 * of startNextInnings.
 */
import { useState } from 'react'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getCurrentInningNumber } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { showInningsToStart } from '#/scoring/engine'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Text } from '#/ui/kit/Text'

import type { SetIsLoading } from './endMatch'
import { answerFollowOn, endScoringSession, mayFollowOn, startNextInnings } from './innings'
import { PanelButton } from './PanelButton'

interface InningsComponentProps {
  setIsLoading: SetIsLoading
  /** True while the records that open an innings are being written. */
  setIsOpening: (isOpening: boolean) => void
  /** Gets the reason why the scoring session couldn't be ended. */
  onFailure: (reason: string) => void
}

/** Between two innings: on to the next one, or an end to the scoring for now. */
export function InningsComponent({ setIsLoading, setIsOpening, onFailure }: InningsComponentProps) {
  const session = useMatchSession()
  const { t } = useTranslation()
  const currentInningNumber = useGlSelector(getCurrentInningNumber)
  const [isAsking, setIsAsking] = useState(false)

  const start = async () => {
    if (mayFollowOn(session)) return setIsAsking(true)
    // The flag lives in the parent, so it outlasts this component if another panel takes its place
    // during the await. The parent keeps its player buttons disabled until it falls again.
    setIsOpening(true)
    await startNextInnings(session)
    setIsOpening(false)
  }
  // NO and YES both hide the dialog and pass on an answer. Closing the dialog through onClose only
  // hides it: nothing is decided, and the next press on the start button checks mayFollowOn
  // afresh.
  const answer = (isFollowOn: boolean) => () => {
    setIsAsking(false)
    answerFollowOn(session, isFollowOn)
  }
  return (
    <>
      <PanelButton title={showInningsToStart({ currentInningNumber })} onPress={start} />
      <PanelButton
        isSecondary
        title={t('END_SCORING_SESSION')}
        onPress={() => endScoringSession(session, setIsLoading, onFailure)}
      />
      <ModalComponent
        showModal={isAsking}
        headerTitle={t('FOLLOW_ON')}
        headerTitleTextVariant="textLargeBold"
        leftButtonTitle={t('NO')}
        rightButtonTitle={t('YES')}
        onClickCancel={answer(false)}
        onClickOk={answer(true)}
        onClose={() => setIsAsking(false)}
        contentStyle={{ width: '70%' }}
      >
        <Text variant="textSmallGray" style={{ textAlign: 'center' }}>
          {t('IS_THIS_FOLLOW_ON_MATCH')}
        </Text>
      </ModalComponent>
    </>
  )
}
