/*
 * Shows the players at the crease and the bowlers above a strip of rates. The players come from
 * the latest entries of the feed, whichever innings is chosen, while the rates are worked out from
 * the innings under inningsKey. Match headers and information add the limit of overs, the target
 * and the series type.
 */
import type { BallByBallData, FeedInningsKey } from '#/api/scorecards'
import { useTranslation } from '#/i18n'
import { calculateRunRate, formulaRR, getPartnershipScore, getProjectedScore } from '#/scoring/engine/arithmetic'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { isChasing } from '../header/chase'
import type { MatchTabProps } from '../matchTabs'
import { battingRow, bowlingRow } from '../tables/rows'
import { ScoreCardBattingStats, ScoreCardBowlingStats } from '../tables/StatsTables'

interface LiveBlockProps extends MatchTabProps {
  feed: BallByBallData
  inningsKey?: FeedInningsKey
}

/** Who is playing now, and at what rate the chosen innings goes. */
export function LiveBlock({ feed, inningsKey, ...page }: LiveBlockProps) {
  const { clubId, matchId, info } = page
  // The batting table needs both batters with full names. The bowling table needs that of the
  // first bowler, and a second one joins if there is an entry for him.
  const { batsman1, batsman2 } = feed.latestBatting ?? {}
  const { bowler1, bowler2 } = feed.latestBowling ?? {}
  const table = { clubId, matchId, info }
  return (
    <Box>
      {hasName(batsman1) && hasName(batsman2) && (
        <ScoreCardBattingStats
          {...table}
          data={[batsman1, batsman2].map((row) => battingRow(row, info, row.outStringNickNamesNoLink))}
        />
      )}
      {hasName(bowler1) && (
        <ScoreCardBowlingStats
          {...table}
          data={[bowler1, ...(bowler2 ? [bowler2] : [])].map((row) => bowlingRow(row, info))}
        />
      )}
      <Rates feed={feed} inningsKey={inningsKey} {...page} />
    </Box>
  )
}

/**
 * Both names must be filled. As a type guard it also lets the rows below use the player without
 * further checks for null.
 */
const hasName = <Player extends { firstName?: string; lastName?: string }>(player?: Player | null): player is Player =>
  Boolean(player?.firstName && player.lastName)

function Rates({ feed, inningsKey, headers, info }: LiveBlockProps) {
  const { t } = useTranslation()
  // Without a chosen innings, or before it has data, the rates are worked out from 0 runs in 0.0
  // overs.
  const { runs = 0, overs = '0.0', oversMap } = (inningsKey && feed[inningsKey]) || {}
  const seriesType = info?.seriesType
  const { partnershipRuns, partnershipBalls } = getPartnershipScore(oversMap)
  const rates = [`${t('CRR')}: ${calculateRunRate({ totalRuns: runs, overs, seriesType })}`]
  // A projection is for a first innings with a limit of overs, so it is left out for "Test" and
  // where matchOvers is 0 or missing.
  if (inningsKey === 'innings1Balls' && seriesType !== 'Test') {
    const matchOvers = headers?.matchOvers ?? 0
    const projected = getProjectedScore({ runs, oversMap, matchOvers, completedOvers: overs, seriesType })
    if (matchOvers && projected) rates.push(`${t('PROJECTED_SCORE')}: ${projected}`)
  }
  if (inningsKey === 'innings2Balls' && headers && isChasing({ info, headers })) {
    // The target is one more than the first innings made: 150 runs give 151.
    const target = (headers.innings1Total?.runs ?? 0) + 1
    const chase = { completedOvers: overs, currentRuns: runs, target, seriesType }
    rates.push(`${t('RRR')}:${formulaRR({ matchHeadersInfo: headers, ...chase })}`)
  }
  // The texts also serve as React keys below, so no two of them may be equal; their labels keep
  // them apart.
  rates.push(`${t('CURRENT_PARTNERSHIP')}:${partnershipRuns}(${partnershipBalls})`)
  return (
    <Box
      px={13}
      py={8}
      bg={newDesignColors.paleGreen}
      style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 }}
    >
      {rates.map((rate) => (
        <Text key={rate} variant="mediumTextBlack">
          {rate}
        </Text>
      ))}
    </Box>
  )
}
