/*
 * Picks players of the club for both teams, either for a match that is being set up or for one
 * that is running; the route's matchId decides which. Both cases hand ClubPlayers the two sides,
 * the limit and a way to save, and ClubPlayers gathers the picks for each team until Done is
 * pressed. For a new match they are dispatched to the store at once, while a running match waits
 * for addClubPlayersToMatch. The screen closes after saving only when onSave says that the players
 * were taken.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getLiveMatchDetails } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { ACTION_LOGS, addActionsBeforeBallSave, type PlayerNames } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { useClose } from '#/screens/shared/useClose'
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

/**
 * Both teams have an entry from the start, empty if need be, so the code below can read either
 * without a check.
 */
type Picked = Record<TeamNumber, PlayerNames>

interface ClubPlayersProps {
  sides: Record<TeamNumber, Side>
  /** How many may play in each. */
  maximum: number
  /**
   * Runs before the screen closes on Cancel. The running match logs the cancelling here; a new
   * match has nothing to do.
   */
  onCancel?: () => void
  /** Ends with whether they were taken. */
  onSave: (picked: Picked) => boolean | Promise<boolean>
}

/** Brings in players of the club who aren't on the team's own list. */
export default function ClubPlayersScreen() {
  const { matchId } = useRoute<RouteProp<RootRoutes, 'AddPlayersFromClub'>>().params
  // No matchId, or one of 0, means that the match is still being set up.
  return matchId ? <ForRunningMatch /> : <ForNewMatch />
}

const ForRunningMatch = ofMatch(function ForRunningMatch() {
  const session = useMatchSession()
  const match = useGlSelector(getLiveMatchDetails)
  // Either list of players may be missing from the match, and an empty map then stands in for it,
  // since the count and the search both read it.
  const sides = {
    1: { id: match.teamOne, name: match.teamOneName, playing: match.players1 ?? {} },
    2: { id: match.teamTwo, name: match.teamTwoName, playing: match.players2 ?? {} },
  }
  // Without a maximum, or with one of 0, there is no limit: no count reaches Infinity, so a side
  // is never full.
  return (
    <ClubPlayers
      sides={sides}
      maximum={match.maximumPlayers || Infinity}
      onCancel={() => addActionsBeforeBallSave(session, ACTION_LOGS.CANCEL_ADD_CLUB_PLAYERS)}
      onSave={(picked) => addClubPlayersToMatch(session, picked)}
    />
  )
})

function ForNewMatch() {
  const details = useSelector((state: RootState) => state.createMatch.matchDetails)
  // Nobody plays yet, so the search leaves nobody out and the count covers just the players picked
  // on this screen.
  const side = (team: TeamNumber) => ({ ...teamOf(details, team), playing: {} })
  const save = (picked: Picked) => {
    // Each team gets its own dispatch, with an empty map if nobody was picked for it.
    teamNumbers.forEach((team) => dispatch(addClubPlayers({ team, players: picked[team] })))
    return true
  }
  return <ClubPlayers sides={{ 1: side(1), 2: side(2) }} maximum={maximumPlayers(details)} onSave={save} />
}

function ClubPlayers({ sides, maximum, onCancel, onSave }: ClubPlayersProps) {
  const { t } = useTranslation()
  const close = useClose()
  const { clubId } = useRoute<RouteProp<RootRoutes, 'AddPlayersFromClub'>>().params
  // Held above the two pages, because the counts at the bottom and the saving need both teams at
  // once.
  const [picked, setPicked] = useState<Picked>({ 1: {}, 2: {} })
  const [isSaving, setIsSaving] = useState(false)
  // Merged by id before counting, so a player who is in both maps counts once. With 9 playing and
  // 2 others picked it gives 11, and at a maximum of 11 the side is full.
  const count = (team: TeamNumber) => Object.keys({ ...sides[team].playing, ...picked[team] }).length

  const cancel = () => {
    onCancel?.()
    close()
  }
  const save = async () => {
    setIsSaving(true)
    // The new match answers with a plain true and the running one with a promise; await takes
    // both. On false the screen stays open with the picks as they were, to be tried again or
    // cancelled.
    const isAdded = await onSave(picked)
    setIsSaving(false)
    if (isAdded) close()
  }
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <TeamTabs
        teamNames={{ 1: sides[1].name, 2: sides[2].name }}
        renderPage={(team) => (
          <ClubPlayerSearch
            clubId={clubId}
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
