import { StyleSheet } from 'react-native'

import { formatDate, formatTimeTo12Hour } from '#/core/dates'
import { rcc, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getLiveMatchDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { TeamComponent } from '#/ui/controls/cards/TeamComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { useIsSmallPhone } from '../useIsSmallPhone'
import { isInProgress, oversLine, rowScore, secondInningsScore, type TeamScore } from './teamScores'

const Dot = ({ color, size }: { color: string; size: number }) => <Box w={size} h={size} rounded={size} bg={color} />

function Score({ score }: { score: TeamScore }) {
  const overs = useGlSelector((state) => oversLine(state, score))
  const isRunning = useGlSelector((state) => isInProgress(state, score))
  return (
    <Text variant="cardText">
      {`${score.runs}/${score.wickets} `}
      <Text variant={isRunning ? 'mediumText11Orange' : 'mediumText11DotColor'}>{overs}</Text>
    </Text>
  )
}

function ScoreOfRow({ row }: { row: 1 | 2 }) {
  const score = useGlSelector((state) => rowScore(state, row))
  const second = useGlSelector((state) => secondInningsScore(state, row))
  return (
    <HStack style={styles.line}>
      {score && <Score score={score} />}
      {second && <Text variant="cardText">&</Text>}
      {second && <Score score={second} />}
    </HStack>
  )
}

/** The score of the match being scored. A tap anywhere on it is the caller's. */
export function ScoringCard({ onClickScorecard }: { onClickScorecard?: () => void }) {
  useSelectiveForceUpdate(rcc.scoring.scoringCard)
  const { t } = useTranslation()
  const isSmallPhone = useIsSmallPhone()
  const logoSize = isSmallPhone ? 20 : 30
  const { fixture } = useMatchSession()
  const { teamOne, teamOneName, teamTwoName } = useGlSelector(getLiveMatchDetails)
  const { seriesName, date, time, t1_logo_file_path: firstLogo, t2_logo_file_path: secondLogo } = fixture
  // The side that bats first is team one of the match, which it needn't be of the fixture.
  const [logoOne, logoTwo] = fixture.teamOne === teamOne ? [firstLogo, secondLogo] : [secondLogo, firstLogo]
  return (
    <Pressable
      disabled={!onClickScorecard}
      onPress={onClickScorecard}
      px={12}
      py={isSmallPhone ? 4 : 8}
      style={{ gap: isSmallPhone ? 2 : 4 }}
    >
      <HStack style={styles.line}>
        <HtmlEntitiesText text={seriesName} variant="semiBoldText12Black" isTruncated style={{ flex: 1 }} />
        <Dot size={6} color={newDesignColors.liveRed} />
        <Text variant="mediumText10Black">{t('LIVE')}</Text>
      </HStack>
      <HStack style={styles.line}>
        {!!date && <Text variant="mediumText10DotColor">{formatDate({ dateString: date })}</Text>}
        {!!time && <Dot size={3} color={newDesignColors.dotColor} />}
        {!!time && <Text variant="mediumText10DotColor">{formatTimeTo12Hour(time)}</Text>}
      </HStack>
      <TeamComponent logoSize={logoSize} logo={logoOne} teamName={teamOneName}>
        <ScoreOfRow row={1} />
      </TeamComponent>
      <TeamComponent logoSize={logoSize} logo={logoTwo} teamName={teamTwoName}>
        <ScoreOfRow row={2} />
      </TeamComponent>
    </Pressable>
  )
}

const styles = StyleSheet.create({ line: { alignItems: 'center', gap: 6 } })
