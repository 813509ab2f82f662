import { useState } from 'react'
import type { ViewStyle } from 'react-native'

import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { InfoCardDropdown } from '#/ui/controls/InfoCardDropdown'
import { SelectModalComponent } from '#/ui/controls/SelectModalComponent'
import { IconButton } from '#/ui/kit/Icon'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { getTeamsListThunk } from '../leagueThunks'
import type { Id } from '../leagueTypes'
import { isSameId, teamsOf, type LeagueFilter } from './seriesChoice'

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
  const { data } = useAnswer(getTeamsListThunk, { clubId, seriesID: filter.seriesId })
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
      <IconButton
        name="filter"
        label={t('SELECT_TEAM')}
        size={20}
        aria-selected={Boolean(props.filter.teamId)}
        onPress={open}
        style={[button, Boolean(props.filter.teamId) && { borderColor: newDesignColors.primaryColor }]}
      />
      {picker}
    </>
  )
}

const button: ViewStyle = { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', ...frame }

/** The only choice on the page of a series. */
export function TeamDropdown(props: TeamFilterProps) {
  const { value, picker, open } = useTeamPicker(props)
  return (
    <>
      <InfoCardDropdown value={value.value} onPress={open} style={{ marginHorizontal: 15, marginVertical: 10 }} />
      {picker}
    </>
  )
}
