import { useState } from 'react'

import { isSameId } from '#/api/ids'
import type { AnswerView } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { FilterIcon } from '#/ui/controls/buttons/FilterIcon'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { SelectCard } from '#/ui/controls/inputs/SelectCard'
import { Box } from '#/ui/kit/Box'
import { Spinner } from '#/ui/kit/Spinner'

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
  const cards = [
    { field: 'selectedSeries', title: t('SERIES'), pickerTitle: t('SELECT_SERIES'), choices: series },
    { field: 'selectedTeam', title: t('TEAM'), pickerTitle: t('SELECT_TEAM'), choices: teams },
    { field: 'selectedPowerplay', title: t('POWERPLAY'), pickerTitle: t('POWERPLAY'), choices: powerplayChoices },
  ] as const

  const choose = (field: keyof LeaderboardFilters, id: SelectOption['id']) => {
    const isOtherSeries = field === 'selectedSeries' && !isSameId(id, filters.selectedSeries)
    onChange({ ...filters, ...(isOtherSeries && { selectedTeam: undefined }), [field]: id })
  }
  return (
    <>
      <FilterIcon label={t('FILTER')} onPress={() => setIsOpen(true)} />
      {isOpen && (
        <ModalComponent
          showModal
          headerTitle={t('FILTER')}
          contentStyle={{ width: '80%' }}
          onClose={close}
          onClickCancel={close}
          onClickOk={() => {
            close()
            onSave()
          }}
        >
          <Box style={{ gap: 10 }}>
            {cards.map(({ field, title, pickerTitle, choices }) => {
              if (!choices) return null
              const { data, isLoading } = choices
              return (
                <SelectCard
                  key={field}
                  title={title}
                  heading={pickerTitle}
                  options={isLoading ? undefined : data}
                  value={data.find(({ id }) => String(id) === String(filters[field]))}
                  suffix={isLoading && <Spinner />}
                  onChange={({ id }) => choose(field, id)}
                  listStyle={{ width: '70%' }}
                />
              )
            })}
          </Box>
        </ModalComponent>
      )}
    </>
  )
}
