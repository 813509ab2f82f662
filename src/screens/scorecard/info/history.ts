/*
 * Turns raw match history into what the cards show. One path counts results by team name and
 * orders the sides by id; the other flattens lists of players into rows, reading side and skill
 * from each list's name and building matching figures.
 */
import type { LastResults, MatchInfo, PlayersToWatch, PlayerToWatch } from '#/api/matches'
import { calculateEconomy, calculateOverNumber, calculateStrikeRate } from '#/scoring/engine/arithmetic'
import type { StatItem } from '#/ui/controls/cards/Stats'

/** How often each side of a match has won lately, in the order of the teams' ids, and how often nobody has. */
export function headToHead(
  { teamOne = 0, teamTwo = 0, teamOneName = '', teamTwoName = '' }: MatchInfo,
  forms: LastResults,
) {
  // A team without an entry in the forms counts 0 instead of failing.
  const count = (teamName: string, result: string) => forms[teamName]?.filter((one) => one === result).length ?? 0
  const teams = [
    { id: teamOne, teamName: teamOneName },
    { id: teamTwo, teamName: teamTwoName },
  ]
  // Draws come from team one's list alone, so they aren't added up twice over both sides. The sort
  // works on the array built above, so the caller's data keeps its order.
  return {
    drawMatches: count(teamOneName, 'O'),
    teamsData: teams.sort((a, b) => a.id - b.id).map(({ teamName }) => ({ teamName, wins: count(teamName, 'W') })),
  }
}

interface WatchedPlayer {
  player: PlayerToWatch
  teamName?: string
  isBatter: boolean
  isBowler: boolean
  stats: StatItem[]
}

/** The players to watch in one list, in the service's order. */
export const playersToWatch = (lists: PlayersToWatch | null | undefined, info: MatchInfo = {}) =>
  Object.entries(lists ?? {}).flatMap(([name, players]): WatchedPlayer[] => {
    // "teamTwoBowlingStats" gives the side "teamTwo" and the skill "Bowling". Any other name gives
    // neither, and its players get no team name.
    const [, side, skill] = /^(teamOne|teamTwo)(Batting|Bowling)Stats$/.exec(name) ?? []
    const isBatter = skill === 'Batting'
    if (!Array.isArray(players)) return []
    return players.map((player) => ({
      player,
      teamName: side && info[`${side as 'teamOne' | 'teamTwo'}Name`],
      isBatter,
      isBowler: skill === 'Bowling',
      stats: [
        { title: 'Matches:', value: String(player.matches ?? '') },
        ...(isBatter ? batting(player) : bowling(player, info)),
      ],
    }))
  })

const batting = ({ runsScored = 0, ballsFaced = 0 }: PlayerToWatch): StatItem[] => [
  { title: 'Runs:', value: String(runsScored), inBracketValue: ballsFaced },
  { title: 'SR:', value: calculateStrikeRate({ runsScored, ballsFaced }) },
]

function bowling({ runs = 0, wickets = 0, balls = 0 }: PlayerToWatch, { seriesType }: MatchInfo): StatItem[] {
  // The overs are both shown and used for the economy, so both calculations need the same series
  // type.
  const overs = calculateOverNumber(balls, seriesType)
  return [
    { title: 'Wickets:', value: `${runs}/${wickets}`, inBracketValue: overs },
    { title: 'Econ:', value: calculateEconomy({ runsConceded: runs, oversBowled: overs, seriesType }) },
  ]
}
