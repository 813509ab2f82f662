import type { MatchInfo } from '#/api/matches'
import { Text } from '#/ui/kit/Text'

interface PlayerMarksProps {
  playerId: number
  info?: MatchInfo
  size?: number
}

/** Says behind a name who keeps wicket and who is captain. It may stand within a text. */
export function PlayerMarks({ playerId, info, size = 12 }: PlayerMarksProps) {
  const marks = [
    { text: ' (WK)', ids: [info?.team1WicketKeeper, info?.team2WicketKeeper] },
    { text: ' (C)', ids: [info?.team1Captain, info?.team2Captain] },
  ]
  return marks.map(
    ({ text, ids }) =>
      ids.includes(playerId) && (
        <Text key={text} variant="semiBoldText12Black" style={{ fontSize: size }}>
          {text}
        </Text>
      ),
  )
}
