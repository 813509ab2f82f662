import { useState, type ReactNode } from 'react'

import { isNumber } from '#/core/format'
import { useGlSelector } from '#/core/state/gl'
import { ALL_OVERS, CURRENT_BALL, CURRENT_OVER, SELECT_BATTER, SELECT_BOWLER, SELECT_RUNNER } from '#/core/strings'
import { useTranslation, type TextKey } from '#/i18n'
import { nameOf, type BallType } from '#/scoring/engine'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { InfoCardDropdown } from '#/ui/controls/inputs/InfoCardDropdown'
import { Radio } from '#/ui/controls/inputs/Radio'
import { SelectCard, type SelectCardProps } from '#/ui/controls/inputs/SelectCard'
import { Box, HStack } from '#/ui/kit/Box'

import { ballTypeOptions, dismissalOptions } from '../live/entry/dismissals'
import { bowlerScopes, sidesOf, withPlayer, type BallForm, type Scope } from './corrections'

/** Stands where nothing is chosen, and takes a choice back. */
const none = (id: number | string) => ({ id, value: 'Select' })
const dismissals = [none(''), ...dismissalOptions.map(({ outMethod, label }) => ({ id: outMethod, value: label }))]

interface BallFieldsProps {
  form: BallForm
  onChange: (part: Partial<BallForm>) => void
  /** Lets the scorer say which other balls a new player took part in. */
  scope?: Scope
  onScopeChange?: (scope: Scope) => void
  /** A ball that is only just written down has no dismissal. */
  hasDismissal?: boolean
}

/** What there is to say about a ball. */
export function BallFields({ form, onChange, scope, onScopeChange, hasDismissal = false }: BallFieldsProps) {
  const { t } = useTranslation()
  const state = useGlSelector(({ continueScoring }) => continueScoring)
  const option = (id: number) => ({ id, value: nameOf(state, id) || none(id).value })
  const { batting, fielding } = sidesOf(state, form)

  /** The batter on strike is out, or the other one if he left his ground too early; the bowler had a hand in it. */
  const dismiss = (outMethod: string) =>
    onChange({
      outMethod,
      outPerson: !outMethod ? 0 : outMethod === 'mk' ? form.runner : form.batsman,
      wicketTaker1: outMethod ? form.bowler : 0,
      wicketTaker2: 0,
    })
  const player = (field: 'batsman' | 'runner' | 'bowler', title: string, heading: string) => (
    <PlayerField
      title={title}
      heading={heading}
      options={field === 'bowler' ? fielding : batting}
      value={option(form[field])}
      onChange={({ id }) => onChange(withPlayer(form, field, Number(id)))}
      scopes={scope && onScopeChange && scopesOf(field, scope, onScopeChange)}
    />
  )
  return (
    <Box style={{ gap: 10 }}>
      <Pair>
        {player('batsman', t('BATTER'), SELECT_BATTER)}
        {player('runner', t('RUNNER'), SELECT_RUNNER)}
      </Pair>
      <Pair>
        {player('bowler', t('BOWLER'), SELECT_BOWLER)}
        <FloatingInput
          label={t('RUNS1')}
          placeHolder="Enter"
          keyboardType="numeric"
          value={form.runs}
          onChange={(runs) => isNumber(runs) && onChange({ runs })}
        />
      </Pair>
      <Pair>
        <SelectCard
          title={t('BALL_TYPE')}
          options={ballTypeOptions}
          value={{ id: form.ballType, value: form.ballType }}
          onChange={({ id }) => onChange({ ballType: id as BallType })}
        />
        {hasDismissal && (
          <SelectCard
            title={t('OUT_METHOD')}
            options={dismissals}
            value={form.outMethod ? { id: form.outMethod, value: form.outMethod } : none('')}
            onChange={({ id }) => dismiss(String(id))}
          />
        )}
      </Pair>
      {hasDismissal && !!form.outMethod && (
        <>
          <Pair>
            <SelectCard
              title={t('OUT_PERSON')}
              options={[option(form.batsman), option(form.runner)]}
              value={option(form.outPerson)}
              onChange={({ id }) => onChange({ outPerson: Number(id) })}
            />
            <SelectCard
              title={t('WICKET_TAKER1')}
              options={[none(0), ...fielding]}
              value={option(form.wicketTaker1)}
              onChange={({ id }) => onChange({ wicketTaker1: Number(id) })}
            />
          </Pair>
          <Pair>
            <SelectCard
              title={t('WICKET_TAKER2')}
              options={[none(0), ...fielding]}
              value={option(form.wicketTaker2)}
              onChange={({ id }) => onChange({ wicketTaker2: Number(id) })}
            />
          </Pair>
        </>
      )}
    </Box>
  )
}

/** Fields side by side, each as wide as the other. */
export const Pair = ({ children }: { children: ReactNode[] | ReactNode }) => (
  <HStack style={{ gap: 10 }}>
    {[children].flat().map((field, index) => (
      <Box key={index} style={{ flex: 1 }}>
        {field}
      </Box>
    ))}
  </HStack>
)

interface ScopeOption {
  label: TextKey
  isActive: boolean
  choose: () => void
}

const scopeLabels = {
  [CURRENT_BALL]: 'CURRENT_BALL',
  [CURRENT_OVER]: 'CURRENT_OVER',
  [ALL_OVERS]: 'ALL_OVERS',
} as const

function scopesOf(field: string, scope: Scope, onChange: (scope: Scope) => void): ScopeOption[] {
  if (field !== 'bowler') {
    const { isAllBalls } = scope
    return [
      { label: 'CURRENT_BALL', isActive: !isAllBalls, choose: () => onChange({ ...scope, isAllBalls: false }) },
      { label: 'ALL_BALLS', isActive: isAllBalls, choose: () => onChange({ ...scope, isAllBalls: true }) },
    ]
  }
  return bowlerScopes.map((bowler) => ({
    label: scopeLabels[bowler],
    isActive: scope.bowler === bowler,
    choose: () => onChange({ ...scope, bowler }),
  }))
}

interface PlayerFieldProps extends Required<Pick<SelectCardProps, 'title' | 'heading' | 'options'>> {
  value: { id: number; value: string }
  onChange: SelectCardProps['onChange']
  scopes?: ScopeOption[]
}

/** A player of the ball. Where he may have taken part in other balls, a dialog asks for them. */
function PlayerField({ scopes, ...choice }: PlayerFieldProps) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  if (!scopes) return <SelectCard {...choice} />
  return (
    <>
      <InfoCardDropdown title={choice.title} value={choice.value.value} onPress={() => setIsOpen(true)} />
      <ModalComponent
        showModal={isOpen}
        headerTitle="Edit player"
        onClose={close}
        onClickCancel={close}
        onClickOk={close}
      >
        <SelectCard {...choice} />
        {scopes.map(({ label, isActive, choose }) => (
          <Radio
            key={label}
            label={t(label)}
            isActive={isActive}
            handlePress={choose}
            pressableStyle={{ minHeight: 44 }}
          />
        ))}
      </ModalComponent>
    </>
  )
}
