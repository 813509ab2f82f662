import { useState, type ReactNode } from 'react'

import type { Id } from '#/api/ids'
import type { InsightFilter } from '#/api/playerInsights'
import { useTranslation } from '#/i18n'
import { ChartCard } from '#/ui/charts/ChartCard'
import { FilterDialog, type FilterRow } from '#/ui/controls/dialogs/FilterDialog'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

/** Whose insights a tab shows. */
export interface AnalysedPlayer {
  playerId: Id
  /** The league whose matches some of the insights count. */
  clubId?: Id
  name: string
  /** In which he has played. Nothing until the service has told them. */
  years?: Id[]
}

const seriesTypes: SelectOption[] = [
  { id: 'Twenty20', value: 'Twenty20 (16-25 overs)' },
  { id: 'One Day', value: 'One Day (26-50 overs)' },
  { id: 'Ten10', value: 'Ten10 (2-15 overs)' },
  { id: 'Test', value: 'Test' },
  { id: 'Youth', value: 'Youth' },
  { id: 'Women', value: 'Women' },
  { id: '2X', value: '2X Innings (Beta)' },
  { id: '100b', value: '100 Ball (Beta)' },
]

const inningsData: SelectOption[] = [
  { id: '', value: 'Overall' },
  { id: 1, value: 'Innings 1' },
  { id: 2, value: 'Innings 2' },
]

const all: SelectOption = { id: '', value: 'Ovarall' }
const optionsOf = (values: Id[] = []): SelectOption[] => [all, ...values.map((id) => ({ id, value: String(id) }))]

/** What is chosen in a card's filter. Nothing limits the card before the first choice is saved. */
export interface InsightChoices extends InsightFilter {
  /** Of the opponents, where the card knows them. */
  style?: Id
}

interface PlayerAnalyticsHeaderProps {
  player: AnalysedPlayer
  title: string
  saved: InsightChoices
  onSave: (choices: InsightChoices) => void
  /** Makes the style of the opponents a choice. */
  styles?: { title: string; values: string[] }
  children: ReactNode
}

/** The frame of an insight. What is chosen in its filter stays chosen when that is left without saving. */
export function PlayerAnalyticsHeader({ player, title, saved, onSave, styles, children }: PlayerAnalyticsHeaderProps) {
  const { t } = useTranslation()
  const [choices, setChoices] = useState<InsightChoices>({ seriesType: 'Twenty20', innings: '', year: '' })
  const row = (field: keyof InsightChoices, name: string, options: SelectOption[]): FilterRow => {
    const chosen = choices[field] ?? ''
    return {
      title: name,
      options,
      // A style that no shot of the newest answer has is still chosen.
      value: options.find(({ id }) => id === chosen) ?? { id: chosen, value: String(chosen) },
      onChange: ({ id }) => setChoices({ ...choices, [field]: id }),
    }
  }
  const rows = [
    row('seriesType', t('SERIES_TYPE'), seriesTypes),
    row('innings', t('INNINGS'), inningsData),
    {
      ...row('year', t('YEAR'), optionsOf(player.years)),
      ...(!player.years && { value: undefined, placeholder: 'None' }),
    },
    ...(styles ? [row('style', styles.title, optionsOf(styles.values))] : []),
  ]
  const series = seriesTypes.find(({ id }) => id === saved.seriesType)
  return (
    <ChartCard
      title={title}
      filter={(close) => (
        <FilterDialog
          rows={rows}
          onClose={close}
          onClickOk={() => {
            onSave(choices)
            close()
          }}
        />
      )}
      share={{ lines: [series?.value ?? t('OVERALL')], message: 'Check out this analytics report!' }}
    >
      {children}
    </ChartCard>
  )
}
