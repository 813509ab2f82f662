import { useState, type ReactNode } from 'react'

import { formatDate } from '#/core/dates'
import { decodeEntities } from '#/core/decodeEntities'
import { useTranslation } from '#/i18n'
import { scorecardLink } from '#/screens/shared/webLinks'
import { ChartCard } from '#/ui/charts/ChartCard'
import { FilterDialog, type FilterRow } from '#/ui/controls/dialogs/FilterDialog'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

import type { AnalysedMatch } from './analysedMatch'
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
  match: Pick<AnalysedMatch, 'clubId' | 'matchId' | 'info' | 'headers' | 'charts'>
  title: string
  enableShare?: boolean
  filter?: MatchFilter
  children: ReactNode
}

/** The frame of a report about a match. What is chosen in its filter stays chosen when that is left without saving. */
export function AnalyticsHeader({ match, title, enableShare = true, filter, children }: AnalyticsHeaderProps) {
  const [teamId, setTeamId] = useState<string | number>()
  const [chosen, setChosen] = useState<PlayerChoices>({ batter: everybody, bowler: everybody })
  const { info, headers } = match
  const lines = [decodeEntities(info?.seriesName), headers?.matchDate && formatDate({ dateString: headers.matchDate })]
  const message = `Check out this analytics report!${scorecardLink(match)}`
  return (
    <ChartCard
      title={title}
      filter={
        filter &&
        ((close) => (
          <MatchFilterDialog
            {...filter}
            match={match}
            teamId={teamId}
            chosen={chosen}
            choose={(team, players = { batter: everybody, bowler: everybody }) => {
              setTeamId(team.id)
              setChosen(players)
            }}
            onClose={close}
          />
        ))
      }
      share={enableShare ? { lines: lines.flatMap((line) => line || []), message } : undefined}
    >
      {children}
    </ChartCard>
  )
}

/** The teams of the match, the one that batted first before the other. */
const teamsOf = ({ charts, headers }: AnalyticsHeaderProps['match']): TeamChoice[] => [
  { id: '1', value: charts?.team1Name ?? headers?.teamOneName ?? '' },
  { id: '2', value: charts?.team2Name ?? headers?.teamTwoName ?? '' },
]

interface MatchFilterDialogProps extends MatchFilter {
  match: AnalyticsHeaderProps['match']
  /** The first team is chosen until the user chooses. */
  teamId?: string | number
  chosen: PlayerChoices
  /** Another team brings everybody back. */
  choose: (team: TeamChoice, players?: PlayerChoices) => void
  onClose: () => void
}

function MatchFilterDialog({
  match,
  showBothTeamInFilter = true,
  players = [],
  onTeamChange,
  onSave,
  teamId,
  chosen,
  choose,
  onClose,
}: MatchFilterDialogProps) {
  const { t } = useTranslation()
  const teams: TeamChoice[] = [...(showBothTeamInFilter ? [{ id: 'both', value: 'Both' }] : []), ...teamsOf(match)]
  const team = teams.find(({ id }) => id === teamId) ?? teams[0]!

  const { batters, bowlers } = playersOf(match.info, team)
  const playerRow = (role: 'batter' | 'bowler', title: string, options: SelectOption[]): FilterRow => ({
    title,
    options,
    value: chosen[role],
    onChange: (player) => choose(team, { ...chosen, [role]: player }),
  })
  const rows: FilterRow[] = [
    {
      title: t('TEAM'),
      heading: t('TEAMS'),
      options: teams,
      value: team,
      onChange: (picked) => {
        choose(picked)
        onTeamChange?.(picked)
      },
    },
    ...(players.includes('batter') && batters.length ? [playerRow('batter', t('BATTER'), batters)] : []),
    ...(players.includes('bowler') && bowlers.length ? [playerRow('bowler', t('BOWLER'), bowlers)] : []),
  ]
  return (
    <FilterDialog
      rows={rows}
      onClose={onClose}
      onClickOk={() => {
        onSave({ team, ...chosen })
        onClose()
      }}
    />
  )
}
