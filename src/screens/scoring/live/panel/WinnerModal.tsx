/*
 * Offers the two teams of the live match and a split of the points in one dialog, and hands the
 * chosen id to the caller as a number.
 */
import { useGlSelector } from '#/core/state/gl'
import { getLiveMatchDetails } from '#/core/state/selectors'
import { SPLIT_POINTS } from '#/core/strings'
import { useTranslation } from '#/i18n'
import type { LiveMatchDetails } from '#/scoring/engine'
import { SelectModalComponent, type SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

/**
 * SuperOver uses these options as well and finds the batting side by value, so value must stay the
 * plain team name.
 */
export const teamOptions = ({ teamOne, teamOneName, teamTwo, teamTwoName }: LiveMatchDetails): SelectOption[] => [
  { id: teamOne, value: teamOneName },
  { id: teamTwo, value: teamTwoName },
]

interface WinnerModalProps {
  isOpen: boolean
  onClose: () => void
  /** Called with a team's id, or with 0 when the teams share the points. */
  onChoose: (winner: number) => void
  /**
   * The option to show as chosen at first. The panel that ends a match passes none.
   */
  marked?: SelectOption
}

/** Asks who has won where play doesn't tell. */
export function WinnerModal({ isOpen, onClose, onChoose, marked }: WinnerModalProps) {
  const { t } = useTranslation()
  const teams = teamOptions(useGlSelector(getLiveMatchDetails))
  return (
    <SelectModalComponent
      showModal={isOpen}
      headerTitle={t('SELECT_WINNER')}
      data={[...teams, { id: 0, value: SPLIT_POINTS }]}
      value={marked}
      onClickOk={({ id }) => onChoose(Number(id))}
      onClose={onClose}
      contentStyle={{ width: '70%' }}
    />
  )
}
