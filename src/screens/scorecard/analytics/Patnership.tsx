/*
 * Lists the partnerships of one team, each as a row with a batter on either side and two bars
 * between them. The team picked in the filter is kept as '1' or '2', and that id is built into the
 * keys under which the name, the logo and the pairs are looked up. Both bars of a row are measured
 * against the total of the pair, so they can be compared with each other.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import type { PartnershipEntry } from '#/api/matchInsights'
import { getProfileImageUrl, safeToNumber } from '#/core/format'
import { useTranslation } from '#/i18n'
import { ChartLoader } from '#/ui/charts/ChartLoader'
import { chartColorsObj } from '#/ui/charts/points'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { NoDataComponent } from '#/ui/controls/placeholders/NoDataComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import type { AnalysedMatch } from './analysedMatch'
import { AnalyticsHeader } from './AnalyticsHeader'

/** What the pairs of a team made together. */
export function Patnership({ match }: { match: AnalysedMatch }) {
  const { t } = useTranslation()
  // There is no view of both teams here, hence the start with team one. On saving, any id other
  // than '2' becomes '1', so that keys such as `team1Partnership` stay valid.
  const [teamId, setTeamId] = useState<'1' | '2'>('1')
  return (
    <AnalyticsHeader
      match={match}
      title={t('PATNERSHIP')}
      filter={{ showBothTeamInFilter: false, onSave: ({ team }) => setTeamId(team.id === '2' ? '2' : '1') }}
    >
      {match.isLoading ? (
        <ChartLoader />
      ) : match.charts ? (
        <TeamPatnership match={match} teamId={teamId} />
      ) : (
        <NoDataComponent />
      )}
    </AnalyticsHeader>
  )
}

function TeamPatnership({ match: { charts, headers }, teamId }: { match: AnalysedMatch; teamId: '1' | '2' }) {
  // The pairs come with the charts but the logo with the headers, which are a separate answer, so
  // either may be there before the other.
  const partnerships = charts?.partnershipResponse
  return (
    <Box p={12} style={{ gap: 14 }}>
      <HStack style={{ alignItems: 'center', gap: 8 }}>
        <Avatar size={20} logoFilePath={getProfileImageUrl(headers?.[`t${teamId}_logo_file_path`])} />
        <HtmlEntitiesText
          text={partnerships?.[`team${teamId}Name`]}
          variant="semiBoldText12Black"
          isTruncated
          style={{ flex: 1 }}
        />
      </HStack>
      {partnerships?.[`team${teamId}Partnership`]?.map((pair, index) => (
        <Pair key={index} {...pair} />
      ))}
    </Box>
  )
}

function Pair(pair: PartnershipEntry) {
  const total = safeToNumber(pair.total)
  // The balls are added up from the two batters, while the runs use the pair's own total, which
  // may differ from the sum of theirs.
  const balls = safeToNumber(pair.player1Balls) + safeToNumber(pair.player2Balls)
  // Of a total of 40, 30 runs give 0.75 and 8 runs give 0.2; what neither batter made stays
  // unfilled. A total of 0 gives 0 instead of a division by zero, and the limits keep a bar within
  // its track when the runs exceed the total.
  const share = (runs?: number) => (total > 0 ? Math.min(1, Math.max(0, safeToNumber(runs) / total)) : 0)
  return (
    <HStack style={{ alignItems: 'center', gap: 8 }}>
      <Batter name={pair.player1Name} runs={pair.player1Runs} balls={pair.player1Balls} />
      <Box style={{ flex: 1, gap: 5 }}>
        <Text variant="semiBoldText11Black" style={styles.centred}>{`${total} (${balls})`}</Text>
        <HStack style={{ gap: 2 }}>
          <ShareBar share={share(pair.player1Runs)} color={chartColorsObj[0]} isFromRight />
          <ShareBar share={share(pair.player2Runs)} color={chartColorsObj[1]} />
        </HStack>
      </Box>
      <Batter name={pair.player2Name} runs={pair.player2Runs} balls={pair.player2Balls} />
    </HStack>
  )
}

interface BatterProps {
  name?: string
  runs?: number
  balls?: number
}

const Batter = ({ name, runs, balls }: BatterProps) => (
  <Box style={{ flex: 1, gap: 3 }}>
    <HtmlEntitiesText text={name} variant="mediumText11DotColor" numberOfLines={2} style={styles.centred} />
    <Text variant="semiBoldText11Black" style={styles.centred}>{`${runs ?? 0}(${balls ?? 0})`}</Text>
  </Box>
)

interface ShareBarProps {
  /** From 0 to 1. */
  share: number
  color: string
  isFromRight?: boolean
}

/**
 * The left bar is filled from its right end, so the two grow outwards from the middle of the row.
 */
const ShareBar = ({ share, color, isFromRight = false }: ShareBarProps) => (
  <Box style={[styles.track, isFromRight && { alignItems: 'flex-end' }]}>
    <Box h={7} w={`${share * 100}%`} bg={color} />
  </Box>
)

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  track: { flex: 1, height: 7, borderRadius: 3, overflow: 'hidden', backgroundColor: newDesignColors.grey3 },
})
