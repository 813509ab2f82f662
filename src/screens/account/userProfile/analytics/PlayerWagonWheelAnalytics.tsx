/*
 * Draws a player's shots on a picture of the field, either those he hit or those hit off him.
 * `sides` holds what differs between the two: the question to the service, the label of the filter
 * and how to read the style of the opponent from a shot. Saved choices take two ways: the style
 * narrows the shots here, while the others go into the question. The badges then thin out by runs
 * what is left.
 */
import { useMemo, useState } from 'react'

import {
  getPlayerBattingWagonWheelThunk,
  getPlayerBowlingWagonWheelThunk,
  type WagonWheelShot,
} from '#/api/playerInsights'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { ChartLoader } from '#/ui/charts/ChartLoader'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { BadgedPicture } from '#/ui/field/BadgedPicture'
import { checkBoxData } from '#/ui/field/badges'
import { FieldPicture } from '#/ui/field/FieldPicture'
import { readShot, runsOf } from '#/ui/field/shots'

import { PlayerAnalyticsHeader, type AnalysedPlayer, type InsightChoices } from './PlayerAnalyticsHeader'

interface Side {
  question: typeof getPlayerBattingWagonWheelThunk
  /** What the shots can be narrowed to: the way of the bowlers he faced, or of the batters he bowled to. */
  filter: 'BOWLING_STYLE' | 'BATTING_STYLE'
  styleOf: (shot: WagonWheelShot) => string | undefined
}

/**
 * These objects live outside the component, so `styleOf` stays the same function between renders
 * and doesn't upset the memo below.
 */
const sides: Record<'batting' | 'bowling', Side> = {
  batting: {
    question: getPlayerBattingWagonWheelThunk,
    filter: 'BOWLING_STYLE',
    styleOf: ({ bowlerBowlingStyle }) => bowlerBowlingStyle,
  },
  bowling: {
    question: getPlayerBowlingWagonWheelThunk,
    filter: 'BATTING_STYLE',
    styleOf: ({ battingStyle }) => battingStyle,
  },
}

interface PlayerWagonWheelAnalyticsProps {
  player: AnalysedPlayer
  type: keyof typeof sides
}

/** Where a batter's shots went, or those off a bowler. */
export function PlayerWagonWheelAnalytics({ player, type }: PlayerWagonWheelAnalyticsProps) {
  const { t } = useTranslation()
  const { playerId, clubId } = player
  const { question, filter, styleOf } = sides[type]
  const [choices, setChoices] = useState<InsightChoices>({})
  const [badges, setBadges] = useState(checkBoxData)
  // The style is kept out of the question, so choosing another one filters the shots at hand
  // without changing what is asked.
  const { style, ...asked } = choices
  const answer = useAnswer(question, { playerId, clubId, ...asked })
  const { data } = answer
  // Without a style all shots pass. A shot for which `readShot` gives null or undefined is dropped
  // by `flatMap`, and missing runs count as 0.
  const shots = useMemo(
    () =>
      (data ?? [])
        .filter((shot) => !style || styleOf(shot) === style)
        .flatMap(({ direction, runsScored }) => readShot(direction, runsScored ?? 0) ?? []),
    [data, style, styleOf],
  )
  // Taken from all shots of the answer, not from the filtered ones; otherwise choosing one style
  // would remove the others from the filter. Missing and empty styles are left out.
  const styles = [...new Set((data ?? []).flatMap((shot) => styleOf(shot) || []))]
  return (
    <PlayerAnalyticsHeader
      player={player}
      title={t('WAGON_WHEEL_DIRECTIONS')}
      saved={choices}
      onSave={setChoices}
      styles={{ title: t(filter), values: styles }}
    >
      {answer.isLoading ? (
        <ChartLoader />
      ) : answer.failure ? (
        <NothingThere answer={answer} text={t('CHART_NO_DATA')} />
      ) : (
        <BadgedPicture badges={checkBoxData} chosen={badges} onChoose={setBadges} marks={shots} badgeOf={runsOf}>
          {(shown) => <FieldPicture width={300} shots={shown} />}
        </BadgedPicture>
      )}
    </PlayerAnalyticsHeader>
  )
}
