import { fullName } from '#/core/format'
import type { MvpPlayer, PlayerId } from '#/scoring/engine'
import { Box } from '#/ui/kit/Box'

import { PlayerStats } from './PlayerStats'
import { honoursOf } from './ranking'

interface MvpCardsProps {
  /** All players, the best first. */
  ranking: MvpPlayer[]
  /** So many of them are shown. */
  count?: number
  teamNameOf: (playerId: PlayerId) => string | null | undefined
  oversOf: (balls: number) => string
  /** Who is chosen, when one of them is to be. */
  selected?: PlayerId | null
  onPress: (playerId: PlayerId) => void
}

/** The best players of a match, with what they are named for. */
export function MvpCards({ ranking, count, teamNameOf, oversOf, selected, onPress }: MvpCardsProps) {
  const honours = honoursOf(ranking)
  return (
    <Box style={{ gap: 10 }}>
      {ranking.slice(0, count).map((player) => (
        <PlayerStats
          key={player.playerId}
          name={fullName({ firstName: player.fName, lastName: player.lName })}
          picture={player.profilePicURL}
          teamName={teamNameOf(player.playerId)}
          points={player.totalPoints}
          honours={honours(player)}
          isSelected={selected === undefined ? undefined : player.playerId === selected}
          onPress={() => onPress(player.playerId)}
          stats={[
            { title: 'Runs:', value: String(player.runsScored ?? 0), inBracketValue: player.ballsFaced },
            {
              title: 'Bowling:',
              value: `${player.wickets ?? 0}/${player.runsGiven ?? 0} (${oversOf(player.ballsBowled ?? 0)})`,
            },
            { title: 'Catches:', value: String(player.catches ?? 0) },
          ]}
        />
      ))}
    </Box>
  )
}
