import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import { useGlSelector } from '#/core/state/gl'
import { getLiveMatchDetails } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { ACTION_LOGS, addActionsBeforeBallSave, type PlayerNames } from '#/scoring/engine'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { addClubPlayers } from '../createMatchSlice'
import { maximumPlayers, teamNumbers, teamOf, type TeamNumber } from '../matchCreationDetails'
import { addClubPlayersToMatch } from './addClubPlayersToMatch'
import { ClubPlayerSearch } from './ClubPlayerSearch'
import { TeamTabs } from './TeamTabs'

interface Side {
  id?: number
  name: string
  /** Who is in the running match already. */
  playing: PlayerNames
}

/** Both sides of the running match, or of the one that is set up, and how many may play in each. */
function useSides(isRunning: boolean): { sides: Record<TeamNumber, Side>; maximum: number } {
  const details = useSelector((state: RootState) => state.createMatch.matchDetails)
  const match = useGlSelector(getLiveMatchDetails)
  if (!isRunning) {
    const side = (team: TeamNumber) => ({ ...teamOf(details, team), playing: {} })
    return { sides: { 1: side(1), 2: side(2) }, maximum: maximumPlayers(details) }
  }
  return {
    sides: {
      1: { id: match.teamOne, name: match.teamOneName, playing: match.players1 ?? {} },
      2: { id: match.teamTwo, name: match.teamTwoName, playing: match.players2 ?? {} },
    },
    maximum: match.maximumPlayers || Infinity,
  }
}

/** Brings in players of the club who aren't on the team's own list. */
export default function ClubPlayersScreen() {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const isRunning = useRoute<RouteProp<RootRoutes, 'AddPlayersFromClub'>>().params?.type === 'scoring'
  const { sides, maximum } = useSides(isRunning)
  const [picked, setPicked] = useState<Record<TeamNumber, PlayerNames>>({ 1: {}, 2: {} })
  const [isSaving, setIsSaving] = useState(false)
  const count = (team: TeamNumber) => Object.keys({ ...sides[team].playing, ...picked[team] }).length

  const cancel = () => {
    addActionsBeforeBallSave(ACTION_LOGS.CANCEL_ADD_CLUB_PLAYERS)
    goBack()
  }
  const save = async () => {
    if (!isRunning) {
      teamNumbers.forEach((team) => dispatch(addClubPlayers({ team, players: picked[team] })))
      return goBack()
    }
    setIsSaving(true)
    const isAdded = await addClubPlayersToMatch(picked)
    setIsSaving(false)
    if (isAdded) goBack()
  }
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <TeamTabs
        teamNames={{ 1: sides[1].name, 2: sides[2].name }}
        renderPage={(team) => (
          <ClubPlayerSearch
            teamId={sides[team].id}
            playing={sides[team].playing}
            picked={picked[team]}
            isFull={count(team) >= maximum}
            onChange={(players) => setPicked({ ...picked, [team]: players })}
          />
        )}
      />
      <Box bg={newDesignColors.white} p={13} style={{ gap: 12 }}>
        <HStack style={{ gap: 12 }}>
          {teamNumbers.map((team) => (
            <Box key={team} style={{ flex: 1, alignItems: 'center', gap: 2 }}>
              <HtmlEntitiesText text={sides[team].name} variant="mediumText11DotColor" isTruncated />
              <Text variant="semiBoldText13Primary">{`${count(team)} ${t('SELECTED')}`}</Text>
            </Box>
          ))}
        </HStack>
        <HStack style={{ gap: 10 }}>
          <CancelButton title={t('CANCEL')} onPress={cancel} />
          <SubmitButton title={t('DONE')} onPress={save} />
        </HStack>
      </Box>
      {isSaving && <BgLoader />}
    </Box>
  )
}
