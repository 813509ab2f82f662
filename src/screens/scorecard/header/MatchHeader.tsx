/*
 * Shows the match at the top of its scorecard. Until the headers arrive it draws a card from the
 * list item that the match was opened from; afterwards it draws the card from the headers and adds
 * a line with the chase, the par score and the buttons. The texts about the chase come from
 * `./chase`, which returns nothing when there is no chase to tell of, so the parts can come and go
 * as the score changes.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { dlParScoreBallByBallThunk, type MatchListItem } from '#/api/matches'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { MatchCard } from '#/screens/shared/MatchCard'
import { summaryOfHeaders, summaryOfListItem } from '#/screens/shared/matchSummary'
import { StreamButton } from '#/screens/shared/StreamButton'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'

import type { MatchTabProps } from '../matchTabs'
import { Administration, mayManage } from './Administration'
import { hasParScore, runsNeededText } from './chase'

/** The card of the match, what the chase needs, and the ways to its streams, documents and administration. */
export function MatchHeader(page: MatchTabProps) {
  const { match, headers } = page
  // Until it comes, the list that the match was opened from knows the format.
  const info = page.info ?? { seriesType: match.seriesType }
  // A match opened without team names, so without the data of a list item, gets an empty box of
  // height 160 in place of the card.
  if (!headers) {
    return (
      <Box px={13} pt={13} pb={4}>
        {match.teamOneName ? <MatchCard match={summaryOfListItem(match as MatchListItem)} /> : <Box h={160} />}
      </Box>
    )
  }
  // For 150 runs in a match of 20 overs and a reply of 106 after 8 overs this reads "45 runs in
  // 12.0 overs", followed by the wickets in hand. With the fallback `info` the wickets are left
  // out, as they are counted from the list of players.
  const chase = runsNeededText({ info, headers })
  return (
    <Box px={13} pt={13} pb={4} style={{ gap: 8 }}>
      <MatchCard match={summaryOfHeaders(headers, info)} />
      <HStack style={styles.line}>
        <Box style={{ flex: 1, gap: 4 }}>
          {!!chase && <Text variant="mediumText12Black">Target : {chase}</Text>}
          <ParScore {...page} info={info} />
        </Box>
        <StreamButton links={headers.live_streaming_link} size={20} />
        {!!headers.matchDocLinks?.length && mayManage(page) && (
          <IconButton
            name="document"
            label="Documents"
            size={20}
            onPress={() => openScreen('ScorecardDocumentsScreen', { links: headers.matchDocLinks! })}
          />
        )}
        <Administration {...page} />
      </HStack>
    </Box>
  )
}

/** What the chasing side should have by now, asked for again whenever the score is. */
function ParScore({ clubId, matchId, info, headers, headersAt }: MatchTabProps) {
  const { t } = useTranslation()
  const [isExplained, setIsExplained] = useState(false)
  // Formats such as "Test" or "2X" have no par score, and in the others it takes at least one ball
  // of the second innings. The hook below must run on each render, so an unwanted score is
  // expressed by passing undefined for the parameters, not by skipping the call.
  const isWanted = hasParScore({ info, headers })
  const { data: score } = useAnswer(dlParScoreBallByBallThunk, isWanted ? { clubId, matchId } : undefined, {
    after: headersAt,
  })
  // Testing `isWanted` again removes the line as soon as the chase is over, whatever score the
  // hook still holds.
  if (!isWanted || !score) return null
  return (
    <HStack style={{ alignItems: 'center', gap: 6 }}>
      <Text variant="mediumText12Black">
        {t('PAR_SCORE')} : {score}
      </Text>
      <IconButton name="info" label={t('DLS_PAR_SCORE')} size={16} onPress={() => setIsExplained(true)} />
      <ModalComponent
        showModal={isExplained}
        onClose={() => setIsExplained(false)}
        headerTitle={t('DLS_PAR_SCORE')}
        disableFooter
        contentStyle={{ width: '70%' }}
        bodyStyle={{ marginBottom: 15 }}
      >
        <Text variant="regularText12Black">{t('PARSCORE_INFO1')}</Text>
        <Text variant="regularText12Black" mt={10}>
          {t('FUN_FACT')} {t('PARSCORE_INFO2')}
        </Text>
      </ModalComponent>
    </HStack>
  )
}

const styles = StyleSheet.create({
  line: { alignItems: 'center', gap: 14 },
})
