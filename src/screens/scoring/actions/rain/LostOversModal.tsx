import { useState } from 'react'

import { safeToNumber } from '#/core/format'
import { useGlSelector } from '#/core/state/gl'
import { getActionsData, getCurrentInningNumber, getLiveMatchDetails } from '#/core/state/selectors'
import { useTranslation, type TextKey } from '#/i18n'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { SelectCard } from '#/ui/controls/inputs/SelectCard'
import { Box } from '#/ui/kit/Box'

import type { LostOvers } from './interruptions'

interface LostOversModalProps {
  /** What is known to be lost, such as "2.3". */
  lost?: string | number
  onSave: (lost: LostOvers) => void
  onClose: () => void
}

/** Asks what an interruption has cost. In the first innings that is whole overs. */
export function LostOversModal({ lost, onSave, onClose }: LostOversModalProps) {
  const { t } = useTranslation()
  const match = useGlSelector(getLiveMatchDetails)
  const ballsPerOver = safeToNumber(useGlSelector(getActionsData).ballsPerOver) || 6
  const isFirstInnings = useGlSelector(getCurrentInningNumber) === 1
  const [knownOvers, knownBalls = 0] = lost === undefined ? [] : String(lost).split('.').map(Number)
  const [overs, setOvers] = useState(knownOvers)
  const [balls, setBalls] = useState(knownBalls)
  return (
    <ModalComponent
      showModal
      headerTitle={t('LOST_OVER_BALLS')}
      leftButtonTitle={t('CANCEL')}
      rightButtonTitle={t('SAVE_CAMEL_CASE')}
      submitButtonProps={{ disabled: overs === undefined || overs + balls === 0 }}
      onClickCancel={onClose}
      onClose={onClose}
      onClickOk={() => overs !== undefined && onSave({ overs, balls })}
    >
      <Box style={{ gap: 10 }}>
        <NumberChoice title="SELECT_LOST_OVERS" last={Number(match.overs)} value={overs} onChange={setOvers} />
        {!isFirstInnings && (
          <NumberChoice title="SELECT_LOST_BALLS" last={ballsPerOver - 1} value={balls} onChange={setBalls} />
        )}
      </Box>
    </ModalComponent>
  )
}

interface NumberChoiceProps {
  title: TextKey
  last: number
  value?: number
  onChange: (value: number) => void
}

const option = (number: number) => ({ id: number, value: String(number) })

/** A number from 0 up to the last one. */
function NumberChoice({ title, last, value, onChange }: NumberChoiceProps) {
  const { t } = useTranslation()
  return (
    <SelectCard
      title={t(title)}
      options={Array.from({ length: last + 1 }, (_, number) => option(number))}
      value={value === undefined ? undefined : option(value)}
      onChange={({ id }) => onChange(Number(id))}
      listStyle={{ width: '70%' }}
    />
  )
}
