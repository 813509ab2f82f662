/*
 * Polls the summary of a match and draws it on a card whose background the user picks from a row
 * of colour swatches. The answer of the first request also paces a second one, for the match
 * headers, so both tell the same score. The chosen colour lives in local state and flows down to
 * the card. Sharing runs through two refs: the share button opens the action sheet, and the sheet
 * either starts a post about the match or has the card captured as a picture.
 */
import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'

import type { MatchIds } from '#/api/ids'
import { getMatchHeadersInfoThunk, type MatchHeaders } from '#/api/matches'
import { getScoreCardSummaryThunk } from '#/api/scorecards'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { scoreCardSummaryColors } from '#/screens/shared/scoreCardSummary'
import { ScorecardSummaryComponent } from '#/screens/shared/ScorecardSummaryComponent'
import { scorecardLink } from '#/screens/shared/webLinks'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { ViewShotComponent, type ViewShotHandle } from '#/ui/media/ViewShotComponent'
import { newDesignColors } from '#/ui/theme/palettes'

import { postAboutMatch } from '../postAboutMatch'

interface ScoreCardSummaryScreenProps extends MatchIds {
  headers?: MatchHeaders
}

/** The summary tab of a match: its card on a ground of one's choice, to share as a picture. */
export function ScoreCardSummaryScreen({ clubId, matchId, headers }: ScoreCardSummaryScreenProps) {
  const { t } = useTranslation()
  // Everything below hangs on this answer: its data fills the card, and its answeredAt is handed
  // to the headers request as the moment to follow. The result of that second request isn't read
  // here; the headers used for a post come in as a prop.
  const answer = useAnswer(getScoreCardSummaryThunk, { clubId, matchId }, { every: 30_000 })
  // The card above the tabs tells the same score.
  useAnswer(getMatchHeadersInfoThunk, { clubId, matchId }, { after: answer.answeredAt })
  const summary = answer.data
  // The first colour of the list is chosen at the start, so one swatch is marked from the first
  // render. The choice isn't stored, so a new mount begins with the first colour again.
  const [color, setColor] = useState<string>(scoreCardSummaryColors[0])
  const sheet = useRef<ActionSheetHandle>(null)
  const card = useRef<ViewShotHandle>(null)

  // This must stay below the hooks, since React needs the same hooks in each render. Until there
  // is a summary, neither the card nor the sheet is mounted and both refs are null, hence the
  // optional calls on them.
  if (!summary) return <NothingThere answer={answer} text={t('SCORECARD_SUMMARY_EMPTY')} hideImage />
  return (
    <Box p={13} style={{ gap: 13 }}>
      <HStack style={styles.choices}>
        {scoreCardSummaryColors.map((choice, index) => (
          <Pressable
            key={choice}
            accessibilityRole="radio"
            aria-label={`Colour ${index + 1}`}
            aria-checked={choice === color}
            hitSlop={6}
            onPress={() => setColor(choice)}
            style={[styles.swatch, { backgroundColor: choice }, choice === color && styles.chosen]}
          />
        ))}
        <Box style={{ flex: 1 }} />
        <IconButton
          name="share"
          label={`${t('SHARE')} ${t('SUMMARY')}`}
          size={20}
          onPress={() => sheet.current?.open()}
        />
      </HStack>
      <ViewShotComponent
        ref={card}
        title="Score Card Summary"
        message={`Check out this Score Card Summary!\n${scorecardLink({ clubId, matchId })}`}
        style={styles.card}
      >
        <ScorecardSummaryComponent scoreCardSummary={summary} scoreCardSummaryColor={color} />
      </ViewShotComponent>
      <ActionSheetComponent
        ref={sheet}
        actionSheetItems={[
          { title: t('SHARE_AS_A_POST'), action: () => postAboutMatch({ clubId, matchId }, headers) },
          { title: t('SHARE_EXTERNALLY'), action: () => void card.current?.captureHandler() },
        ]}
      />
    </Box>
  )
}

/**
 * A chosen swatch gets the style "chosen" after "swatch", so its orange border wins over the white
 * one. Only the colour differs, not the width, so the row doesn't shift when the choice moves.
 */
const styles = StyleSheet.create({
  choices: { alignItems: 'center', gap: 10 },
  swatch: { width: 26, height: 26, borderRadius: 13, borderWidth: 2, borderColor: newDesignColors.white },
  chosen: { borderColor: newDesignColors.orange },
  card: { borderRadius: 15 },
})
