import { useState, type ReactNode } from 'react'

import { formatDate } from '#/core/dates'
import { decodeEntities } from '#/core/decodeEntities'
import { useTranslation } from '#/i18n'
import { scorecardLink } from '#/screens/shared/webLinks'
import { ChartCard } from '#/ui/charts/ChartCard'
import { ChartFilter, type ChartFilterRow } from '#/ui/charts/ChartFilter'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

import type { MatchReport } from './matchReport'
import { everybody, playersOf, type PlayerChoices, type TeamChoice } from './reportBalls'

interface MatchFilter {
  /** Whether both teams together are a choice, the first one. */
  showBothTeamInFilter?: boolean
  /** Whose balls can be picked out once a team is chosen. */
  players?: ('batter' | 'bowler')[]
  /** Called when a team is picked, whether or not the choices are saved then. */
  onTeamChange?: (team: TeamChoice) => void
  onSave: (choices: PlayerChoices & { team: TeamChoice }) => void
}

interface AnalyticsHeaderProps {
  report: Pick<MatchReport, 'clubId' | 'matchId' | 'info' | 'headers' | 'charts'>
  title: string
  enableShare?: boolean
  filter?: MatchFilter
  children: ReactNode
}

/** The frame of a report about a match. */
export function AnalyticsHeader({ report, title, enableShare = true, filter, children }: AnalyticsHeaderProps) {
  const [isFilterOpen, setIsFilterOpen] = useState(false)
  const { info, headers } = report
  const lines = [decodeEntities(info?.seriesName), headers?.matchDate && formatDate({ dateString: headers.matchDate })]
  const message = `Check out this analytics report!${scorecardLink(report)}`
  return (
    <>
      <ChartCard
        title={title}
        onPressFilter={filter && (() => setIsFilterOpen(true))}
        share={enableShare ? { lines: lines.flatMap((line) => line || []), message } : undefined}
      >
        {children}
      </ChartCard>
      {filter && (
        <FilterDialog {...filter} report={report} isOpen={isFilterOpen} onClose={() => setIsFilterOpen(false)} />
      )}
    </>
  )
}

/** The teams of the match, the one that batted first before the other. */
const teamsOf = ({ charts, headers }: AnalyticsHeaderProps['report']): TeamChoice[] => [
  { id: '1', value: charts?.team1Name ?? headers?.teamOneName ?? '' },
  { id: '2', value: charts?.team2Name ?? headers?.teamTwoName ?? '' },
]

interface FilterDialogProps extends MatchFilter {
  report: AnalyticsHeaderProps['report']
  isOpen: boolean
  onClose: () => void
}

/** What is chosen here stays chosen when the dialog is left without saving. */
function FilterDialog({
  report,
  showBothTeamInFilter = true,
  players = [],
  onTeamChange,
  onSave,
  ...dialog
}: FilterDialogProps) {
  const { t } = useTranslation()
  const teams: TeamChoice[] = [...(showBothTeamInFilter ? [{ id: 'both', value: 'Both' }] : []), ...teamsOf(report)]
  const [teamId, setTeamId] = useState(teams[0]!.id)
  const team = teams.find(({ id }) => id === teamId)!
  const [chosen, setChosen] = useState<PlayerChoices>({ batter: everybody, bowler: everybody })

  const { batters, bowlers } = playersOf(report.info, team)
  const playerRow = (role: 'batter' | 'bowler', title: string, options: SelectOption[]): ChartFilterRow => ({
    title,
    options,
    value: chosen[role],
    onSelect: (player) => setChosen({ ...chosen, [role]: player }),
  })
  const rows: ChartFilterRow[] = [
    {
      title: t('TEAM'),
      listTitle: t('TEAMS'),
      options: teams,
      value: team,
      onSelect: (picked) => {
        setTeamId(picked.id)
        setChosen({ batter: everybody, bowler: everybody })
        onTeamChange?.(picked)
      },
    },
    ...(players.includes('batter') && batters.length ? [playerRow('batter', t('BATTER'), batters)] : []),
    ...(players.includes('bowler') && bowlers.length ? [playerRow('bowler', t('BOWLER'), bowlers)] : []),
  ]
  return <ChartFilter {...dialog} rows={rows} onSave={() => onSave({ team, ...chosen })} />
}
