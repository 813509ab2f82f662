/*
 * Sets the squads of both sides next to each other, the second one mirrored so that its pictures
 * line the outer edge. Names and logos come from the headers and the players from `info`, so the
 * columns can be drawn before both have arrived. Long squads start folded, and one button unfolds
 * both sides together. A press on a player opens the profile.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import type { MatchInfo, SquadPlayer } from '#/api/matches'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import type { MatchTabProps } from '../matchTabs'
import { PlayerMarks } from '../tables/PlayerMarks'
import { InfoSection } from './InfoSection'

/** So many players of a side are shown before the reader wants all. */
const shownAtFirst = 4

/** Who plays for each side, the one that bats first at the left. */
export function SquadsComponent({ info, headers }: MatchTabProps) {
  const { t } = useTranslation()
  // Another answer folds them up again.
  const [openedFor, setOpenedFor] = useState<MatchInfo>()
  // The choice is between whole objects, not single names: once there are headers, the names in
  // `info` are no longer consulted.
  const { teamOneName, teamTwoName } = headers ?? info ?? {}
  const sides = [
    { name: teamOneName, logo: headers?.t1_logo_file_path, players: info?.team1Players ?? [] },
    { name: teamTwoName, logo: headers?.t2_logo_file_path, players: info?.team2Players ?? [] },
  ]
  // `openedFor` holds the very `info` object that was on screen when the button was pressed, and
  // the comparison is by identity, so a newly fetched object counts as folded even with equal
  // content. Squads of 4 and 4 need no button; with 4 and 5 the longer one is cut to 4 and the
  // button appears. Without `info` both values are undefined, which counts as expanded and hides
  // the button over the empty lists.
  const isExpanded = openedFor === info || sides.every(({ players }) => players.length <= shownAtFirst)
  return (
    <InfoSection title={t('SQUADS')}>
      <Box style={styles.box}>
        <HStack>
          {sides.map(({ name, logo, players }, side) => (
            <Box key={side} style={[styles.side, side > 0 && styles.second]}>
              <HStack style={[styles.row, styles.team, side > 0 && styles.mirrored]}>
                <Avatar size={30} title={name} logoFilePath={logo} />
                <HtmlEntitiesText text={name} variant="semiBoldText12Black" isTruncated style={{ flexShrink: 1 }} />
              </HStack>
              {players.slice(0, isExpanded ? undefined : shownAtFirst).map((player) => (
                <Player key={player.playerID} player={player} info={info} isMirrored={side > 0} />
              ))}
            </Box>
          ))}
        </HStack>
        {!isExpanded && (
          <Pressable onPress={() => setOpenedFor(info)} style={styles.more}>
            <Text variant="mediumText12Primary">Full Squad</Text>
            <Icon name="chevronDown" size={16} />
          </Pressable>
        )}
      </Box>
    </InfoSection>
  )
}

interface PlayerProps {
  player: SquadPlayer
  info?: MatchInfo
  isMirrored: boolean
}

/**
 * Mirroring takes three steps: the row is reversed, the column of texts is aligned to its end, and
 * a name that wraps to a second line is set to the right. The name may shrink, so a long one wraps
 * and leaves room for the marks next to it.
 */
const Player = ({ player: { playerID, playerName, profilepic_file_path, role }, info, isMirrored }: PlayerProps) => (
  <Pressable
    onPress={() => openScreen('UserProfileTabs', { playerId: playerID })}
    style={[styles.row, isMirrored && styles.mirrored]}
  >
    <Avatar size={30} title={playerName} logoFilePath={profilepic_file_path} />
    <Box style={[{ flex: 1, gap: 2 }, isMirrored && { alignItems: 'flex-end' }]}>
      <HStack style={{ alignItems: 'baseline', maxWidth: '100%' }}>
        <HtmlEntitiesText
          text={playerName}
          variant="mediumTextBlack"
          numberOfLines={2}
          style={{ flexShrink: 1, textAlign: isMirrored ? 'right' : 'left' }}
        />
        <PlayerMarks playerId={playerID} info={info} size={9} />
      </HStack>
      {!!role && <HtmlEntitiesText text={role} variant="regularText10DotColor" isTruncated />}
    </Box>
  </Pressable>
)

/**
 * The order in the style arrays matters, since later entries win. `mirrored` must follow `row` to
 * reverse its direction, and `team` must follow it to raise the minimum height from 46 to 50.
 * `more` is not combined with `row`, so it sets its own direction.
 */
const styles = StyleSheet.create({
  box: { ...frame, overflow: 'hidden' },
  side: { width: '50%' },
  second: { borderLeftWidth: 1, borderColor: newDesignColors.borderColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 46, paddingHorizontal: 8 },
  mirrored: { flexDirection: 'row-reverse' },
  team: { minHeight: 50, borderBottomWidth: 1, borderColor: newDesignColors.borderColor },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 50,
    borderTopWidth: 1,
    borderColor: newDesignColors.borderColor,
    backgroundColor: newDesignColors.white,
  },
})
