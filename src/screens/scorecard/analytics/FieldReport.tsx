import { useMemo, useState, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { DEFAULT_PROFILE } from '#/core/settings'
import { ALL } from '#/core/strings'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { BadgedPicture } from '#/ui/field/BadgedPicture'
import type { BadgeItem } from '#/ui/field/badges'
import type { IconName } from '#/ui/icons/icons'
import { HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'

import type { AnalysedMatch } from './analysedMatch'
import { AnalyticsHeader } from './AnalyticsHeader'
import { chosenBalls, everybody, type ReportBall, type ReportChoices } from './reportBalls'

interface FieldReportProps<Mark> {
  match: AnalysedMatch
  title: string
  enableShare: boolean
  players: ('batter' | 'bowler')[]
  badges: BadgeItem[]
  /** Whether a new filter starts with all badges on. */
  resetsBadges: boolean
  /** What the balls show in this report; those that weren't captured are left out. */
  marksOf: (balls: ReportBall[]) => Mark[]
  /** The value of the badge that stands for a mark. */
  badgeOf: (mark: Mark) => BadgeItem['value'] | undefined
  /** Draws the marks that the badges let through; `all` are those of the chosen team and players. */
  children: (marks: Mark[], all: Mark[]) => ReactNode
}

/** A picture of what the scorer captured of the balls, with a filter and a row of badges. */
export function FieldReport<Mark>({
  match,
  title,
  enableShare,
  players,
  badges,
  resetsBadges,
  marksOf,
  badgeOf,
  children,
}: FieldReportProps<Mark>) {
  // The picture changes with the balls, not with every answer.
  const { innings1Balls, innings2Balls } = match.feed ?? {}
  const feed = useMemo(() => ({ innings1Balls, innings2Balls }), [innings1Balls, innings2Balls])
  const [choices, setChoices] = useState<ReportChoices>({
    team: { id: 'both', value: 'Both' },
    batter: everybody,
    bowler: everybody,
    badges,
  })
  const { team, batter, bowler } = choices
  const all = useMemo(() => marksOf(chosenBalls(feed, { team, batter, bowler })), [marksOf, feed, team, batter, bowler])
  const hasMarks = all.length > 0 || marksOf(chosenBalls(feed, everything)).length > 0
  if (!hasMarks) return null

  return (
    <AnalyticsHeader
      match={match}
      title={title}
      enableShare={enableShare}
      filter={{
        players,
        onTeamChange: (picked) => setChoices({ ...choices, team: picked, batter: everybody, bowler: everybody }),
        onSave: (saved) => setChoices({ ...choices, ...saved, ...(resetsBadges && { badges }) }),
      }}
    >
      <HStack style={styles.choices}>
        {team.id !== 'both' && (
          <HStack style={styles.choice}>
            <Avatar size={26} logoFilePath={DEFAULT_PROFILE} />
            <HtmlEntitiesText text={team.value} isTruncated style={{ flexShrink: 1 }} />
          </HStack>
        )}
        {batter.id !== ALL && <ChosenPlayer icon="bat" name={batter.value} />}
        {bowler.id !== ALL && <ChosenPlayer icon="ball" name={bowler.value} />}
      </HStack>
      <BadgedPicture
        badges={badges}
        chosen={choices.badges}
        onChoose={(chosen) => setChoices({ ...choices, badges: chosen })}
        marks={all}
        badgeOf={badgeOf}
      >
        {(shown) => children(shown, all)}
      </BadgedPicture>
    </AnalyticsHeader>
  )
}

const everything = { team: { id: 'both', value: '' }, batter: everybody, bowler: everybody }

const ChosenPlayer = ({ icon, name }: { icon: IconName; name: string }) => (
  <HStack style={styles.choice}>
    <Icon name={icon} size={16} />
    <HtmlEntitiesText text={name} isTruncated style={{ flexShrink: 1 }} />
  </HStack>
)

const styles = StyleSheet.create({
  choices: { flexWrap: 'wrap', justifyContent: 'center', columnGap: 16, rowGap: 6, paddingHorizontal: 12 },
  choice: { alignItems: 'center', gap: 6, maxWidth: '100%', marginTop: 12 },
})
