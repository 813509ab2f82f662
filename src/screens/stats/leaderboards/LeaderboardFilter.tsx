import { useState } from 'react'

import { isSameId } from '#/api/ids'
import type { AnswerView } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { FilterIcon } from '#/ui/controls/buttons/FilterIcon'
import { FilterDialog } from '#/ui/controls/dialogs/FilterDialog'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

/** What is marked in the dialog, by the ids of the choices. */
export interface LeaderboardFilters {
  selectedSeries?: SelectOption['id']
  selectedTeam?: SelectOption['id']
  selectedPowerplay?: SelectOption['id']
}

type Choices = { data: SelectOption[] } & Pick<AnswerView<unknown>, 'isLoading'>

const powerplayChoices: Choices = {
  data: ['Overall', 'Powerplay'].map((value) => ({ id: value, value })),
  isLoading: false,
}

interface LeaderboardFilterProps {
  filters: LeaderboardFilters
  onChange: (filters: LeaderboardFilters) => void
  /** Without any, the series is given. */
  series?: Choices | false
  teams: Choices
  onSave: () => void
}

/** The button that opens the choices of a leaderboard. They hold once they are saved; Cancel leaves them marked. */
export function LeaderboardFilter({ filters, onChange, series, teams, onSave }: LeaderboardFilterProps) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  const choose = (field: keyof LeaderboardFilters, id: SelectOption['id']) => {
    const isOtherSeries = field === 'selectedSeries' && !isSameId(id, filters.selectedSeries)
    onChange({ ...filters, ...(isOtherSeries && { selectedTeam: undefined }), [field]: id })
  }
  const row = (field: keyof LeaderboardFilters, title: string, heading: string, { data, isLoading }: Choices) => ({
    title,
    heading,
    options: isLoading ? undefined : data,
    value: data.find(({ id }) => String(id) === String(filters[field])),
    onChange: ({ id }: SelectOption) => choose(field, id),
  })
  return (
    <>
      <FilterIcon label={t('FILTER')} onPress={() => setIsOpen(true)} />
      {isOpen && (
        <FilterDialog
          rows={[
            ...(series ? [row('selectedSeries', t('SERIES'), t('SELECT_SERIES'), series)] : []),
            row('selectedTeam', t('TEAM'), t('SELECT_TEAM'), teams),
            row('selectedPowerplay', t('POWERPLAY'), t('POWERPLAY'), powerplayChoices),
          ]}
          onClose={close}
          onClickOk={() => {
            close()
            onSave()
          }}
        />
      )}
    </>
  )
}
