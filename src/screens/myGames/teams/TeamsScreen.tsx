/*
 * Shows the user's teams in collapsible groups, one card for each group. The answer is an object
 * from group title to teams, and its entries become the rows in their own order.
 */
import { getMyTeamsThunk } from '#/api/teams'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { useTranslation } from '#/i18n'
import { cardStyle } from '#/screens/shared/cardStyle'
import { Dropdown } from '#/ui/controls/inputs/Dropdown'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'

import { TeamsCard } from './TeamsCard'

/** The user's teams, in the groups of the service. */
export function TeamsScreen() {
  const { t } = useTranslation()
  const answer = useAnswer(getMyTeamsThunk, {}, { onFocus: true })
  // The raw title is the key and is decoded just for showing. The first group starts open. A group
  // without teams has its own short note inside, apart from the placeholder of the whole list. A
  // team can play in several series, so its key joins both ids: team 5 in series 8 gives "5 8".
  return (
    <TabList
      data={Object.entries(answer.data ?? {})}
      keyOf={([title]) => title}
      renderRow={([title, teams], index) => (
        <Box style={cardStyle}>
          <Dropdown
            title={decodeEntities(title)}
            defaultOpen={index === 0}
            render={
              teams.length ? (
                teams.map((team) => <TeamsCard key={`${team.teamID} ${team.seriesId}`} team={team} />)
              ) : (
                <EmptyDataComponent title={t('NO_TEAMS_PRESENT')} hideImage style={{ paddingTop: 10 }} />
              )
            }
          />
        </Box>
      )}
      empty={<NothingThere answer={answer} text={t('SERIES_TEAMS_EMPTY_NORMAL')} />}
      onRefresh={answer.reload}
    />
  )
}
