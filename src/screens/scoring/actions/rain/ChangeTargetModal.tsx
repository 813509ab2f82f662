import { useState } from 'react'

import { isNumber, isOvers } from '#/core/format'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { useTranslation } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

import { changeTarget } from './target'

interface ChangeTargetModalProps {
  onClose: () => void
  /** Keeps the scorer waiting until the work has ended. */
  wait: (work: Promise<void>) => void
}

/** Asks for the revised target of the chase. Shown only while it is open, so that every opening starts afresh. */
export function ChangeTargetModal({ onClose, wait }: ChangeTargetModalProps) {
  const session = useMatchSession()
  const { t } = useTranslation()
  const ballsPerOver = useGlSelector(({ continueScoring }) => continueScoring.ballsPerOver)
  const [overs, setOvers] = useState('')
  const [runs, setRuns] = useState('')
  const [isRefused, setIsRefused] = useState(false)
  const isIncomplete = !overs || !runs

  const save = () => {
    if (isIncomplete) return setIsRefused(true)
    onClose()
    wait(changeTarget(session, { runs: Number(runs), overs: Number(overs) }))
  }
  const cancel = () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.CANCEL_TARGET_RUNS)
    onClose()
  }
  return (
    <ModalComponent
      showModal
      headerTitle="Change Target"
      leftButtonTitle={t('CANCEL')}
      rightButtonTitle={t('SAVE_CAMEL_CASE')}
      onClickOk={save}
      onClickCancel={cancel}
      onClose={onClose}
    >
      <Box style={{ gap: 10 }}>
        <FloatingInput
          label="Overs"
          required
          showEditIcon={false}
          keyboardType="numeric"
          value={overs}
          onChange={(text) => isOvers(text, ballsPerOver) && setOvers(text)}
        />
        <FloatingInput
          label="Runs"
          required
          showEditIcon={false}
          keyboardType="numeric"
          value={runs}
          onChange={(text) => isNumber(text) && setRuns(text)}
        />
        {isRefused && isIncomplete && <Text variant="mediumText12Red">Please enter Target Overs and Target Runs</Text>}
      </Box>
    </ModalComponent>
  )
}
