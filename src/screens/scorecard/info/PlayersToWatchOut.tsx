/*
 * Lists the players worth watching, with a press on one opening the profile. The fixture's answer
 * and the match's `info` go through `playersToWatch`, which yields the cards. A loader without a
 * title stands in during the wait, because the title too is left out when there turns out to be
 * nobody to list.
 */
import { getPlayersToWatchOutThunk } from '#/api/matches'
import { openScreen } from '#/navigation/navigate'
import { Box } from '#/ui/kit/Box'

import type { MatchTabProps } from '../matchTabs'
import { PlayerStats } from '../mvp/PlayerStats'
import { playersToWatch } from './history'
import { InfoSection, SectionLoader } from './InfoSection'
import { useFixtureAnswer } from './useFixtureAnswer'

export function PlayersToWatchOut(page: MatchTabProps) {
  const { data, isLoading } = useFixtureAnswer(getPlayersToWatchOutThunk, page)
  if (isLoading) return <SectionLoader />
  const players = playersToWatch(data, page.info)
  if (!players.length) return <Box />
  return (
    <InfoSection title="Players to Watch Out">
      {players.map(({ player, ...card }, index) => (
        <PlayerStats
          key={index}
          {...card}
          name={`${player.firstName ?? ''} ${player.lastName ?? ''}`}
          picture={player.profilepic_file_path}
          onPress={() => openScreen('UserProfileTabs', { playerId: player.playerID })}
        />
      ))}
    </InfoSection>
  )
}
