/*
 * Draws a team with its logo, league and series, and decides on a press where it leads. A cricket
 * team opens its page by club, team and series id, while a team of another sport sets a flag in
 * the store that opens a dialog.
 */
import { StyleSheet } from 'react-native'

import type { MyTeam } from '#/api/teams'
import { setIsMultiSportSupportModalOpen } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, Pressable } from '#/ui/kit/Box'

/** One of the user's teams; it opens the team's page. For other sports the app names another one, which has them. */
export function TeamsCard({ team }: { team: MyTeam }) {
  const { t } = useTranslation()
  // Without these defaults a missing league or series name would be printed as "undefined" after
  // its label. A team that names no sport counts as cricket.
  const {
    teamID: teamId,
    teamName,
    logo_file_path,
    clubId,
    clubName = '',
    seriesId,
    seriesName = '',
    sport = 'Cricket',
  } = team
  const open = () => {
    // The match is exact, so "cricket" in lower case would take the other branch.
    if (sport === 'Cricket') openScreen('LeagueTeamTabs', { clubId, teamId, seriesId })
    else dispatch(setIsMultiSportSupportModalOpen(true))
  }
  return (
    <Pressable onPress={open} style={styles.card}>
      <Avatar size={45} title={teamName} logoFilePath={logo_file_path} />
      <Box style={styles.texts}>
        <HtmlEntitiesText text={teamName} variant="semiBoldText13Black" />
        <HtmlEntitiesText text={`${t('LEAGUE')}: ${clubName}`} variant="mediumText11DotColor" />
        <HtmlEntitiesText text={`${t('SERIES')}: ${seriesName}`} variant="mediumText11DotColor" />
      </Box>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  texts: { flex: 1, gap: 3 },
})
