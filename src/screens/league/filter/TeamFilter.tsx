import { useState } from 'react'

import { isSameId, type Id } from '#/api/ids'
import { getTeamsListThunk } from '#/api/teams'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { teamsOf, type LeagueFilter } from '#/screens/shared/seriesChoice'
import { FilterIcon } from '#/ui/controls/buttons/FilterIcon'
import { SelectModalComponent } from '#/ui/controls/dialogs/SelectModalComponent'
import { InfoCardDropdown } from '#/ui/controls/inputs/InfoCardDropdown'

/** Is never sent: it leaves the list unlimited. */
const allTeams = { id: 'All Teams', value: 'All Teams' }

interface TeamFilterProps {
  clubId: Id
  filter: LeagueFilter
  onChange: (filter: LeagueFilter) => void
}

/** The teams of the chosen series, or of the league, with the dialog that offers them. */
function useTeamPicker({ clubId, filter, onChange }: TeamFilterProps) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  // Nobody needs them until one is chosen.
  const isWanted = isOpen || Boolean(filter.teamId)
  const { data } = useAnswer(getTeamsListThunk, isWanted ? { clubId, seriesID: filter.seriesId } : undefined)
  const teams = teamsOf(data?.teamsList).map(({ teamID, teamName }) => ({ id: teamID, value: teamName }))
  const value = teams.find(({ id }) => isSameId(id, filter.teamId)) ?? allTeams
  const picker = isOpen && (
    <SelectModalComponent
      showModal
      headerTitle={t('SELECT_TEAM')}
      data={[allTeams, ...teams]}
      value={value}
      onClose={() => setIsOpen(false)}
      onClickOk={({ id }) => onChange({ ...filter, teamId: id === allTeams.id ? undefined : id })}
    />
  )
  return { value, picker, open: () => setIsOpen(true) }
}

/** Beside the other choices of a league. */
export function TeamFilterButton(props: TeamFilterProps) {
  const { t } = useTranslation()
  const { picker, open } = useTeamPicker(props)
  return (
    <>
      <FilterIcon label={t('SELECT_TEAM')} isInForce={Boolean(props.filter.teamId)} onPress={open} />
      {picker}
    </>
  )
}

/** The only choice on the page of a series. */
export function TeamDropdown(props: TeamFilterProps) {
  const { value, picker, open } = useTeamPicker(props)
  return (
    <>
      <InfoCardDropdown value={value.value} onPress={open} style={{ marginHorizontal: 13, marginVertical: 10 }} />
      {picker}
    </>
  )
}
