/*
 * Loads the scorecard of a match, and again on focus, and shows a panel for each innings that has
 * begun. After each answer the headers of the match are asked for too. The result stands above the
 * panels while the match isn't known to be complete, and the player of the match below them. The
 * panels are mounted only once the scorecard is there, because they settle at that moment which of
 * them start open.
 */
import { useState } from 'react'

import { getMatchHeadersInfoThunk, type ManOfTheMatch } from '#/api/matches'
import { getScoreCardThunk } from '#/api/scorecards'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { stripHtmlTags } from '#/scoring/engine/arithmetic'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

import { isMatchComplete } from '../isMatchComplete'
import type { MatchTabProps } from '../matchTabs'
import { PlayerStats } from '../mvp/PlayerStats'
import { getAccordionDefaultValue, listedInnings, type ListedInnings } from './innings'
import { InningsPanel } from './InningsPanel'

/** The scorecard tab of a match: each innings, and who was the best player. */
export function ScoreCardFullScreen(page: MatchTabProps) {
  const { t } = useTranslation()
  const { clubId, matchId, match, info, headers } = page
  // All hooks have to stay above the early return for loading, as React needs the same ones in
  // each render.
  const scorecard = useAnswer(getScoreCardThunk, { clubId, matchId }, { onFocus: true })
  // The card above the tabs tells the same score.
  useAnswer(getMatchHeadersInfoThunk, { clubId, matchId }, { after: scorecard.answeredAt })
  const listed = listedInnings(scorecard.data)
  // An empty result in the headers falls through to that of the match, because of "||". If neither
  // has one, the text is empty and its line is left out.
  const result = page.isMatchComplete ? '' : stripHtmlTags(headers?.result || String(match.result ?? ''))
  if (scorecard.isLoading) {
    return (
      <Box h={200}>
        <LoaderComponent />
      </Box>
    )
  }
  return (
    <Box py={13} style={{ gap: 13 }}>
      {!!result && <HtmlEntitiesText text={result} variant="mediumText12Black" px={13} />}
      {listed.length ? (
        <InningsPanels {...page} listed={listed} />
      ) : (
        <NothingThere answer={scorecard} text={t('NO_DATA_FOUND')} hideImage />
      )}
      {info?.manOfTheMatch && <PlayerOfTheMatch player={info.manOfTheMatch} />}
    </Box>
  )
}

/** Which of them are open is up to the reader, once they are there. */
function InningsPanels({ listed, ...page }: MatchTabProps & { listed: ListedInnings[] }) {
  // Whoever comes from the end of a match knows it before the headers are loaded again.
  const isOver = page.isMatchComplete || isMatchComplete(page.match)
  // The function runs once, when the panels are mounted, so later answers don't open or close
  // anything. A live match with two innings starts with only the second open, and a third that
  // begins later comes in closed. For a match that is over all four names are held, whether listed
  // or not.
  const [openAtFirst] = useState(() => getAccordionDefaultValue(listed, isOver))
  return listed.map(({ name, innings }) => (
    <InningsPanel
      key={name}
      {...page}
      innings={innings}
      isOpenAtFirst={openAtFirst.includes(name)}
      hasAd={name === 'innings2'}
    />
  ))
}

/**
 * A figure that is missing becomes an empty text rather than "undefined", while a 0 is still shown
 * as "0".
 */
function PlayerOfTheMatch({ player }: { player: ManOfTheMatch }) {
  const { t } = useTranslation()
  const { playerName = '', teamName, profilePicFilePath, runsScored, wickets, catches } = player
  return (
    <Box px={13} style={{ gap: 10 }}>
      <Text variant="semiBoldText15Black">{t('PLAYER_OF_THE_MATCH')}</Text>
      <PlayerStats
        name={playerName}
        teamName={teamName}
        picture={profilePicFilePath}
        stats={[
          { title: 'Runs:', value: String(runsScored ?? '') },
          { title: 'Wickets:', value: String(wickets ?? '') },
          { title: 'Catches:', value: String(catches ?? '') },
        ]}
      />
    </Box>
  )
}
