/*
 * Turns an answer about a player into a card of charts with a header for limiting it. The card
 * holds the choices, builds the question from them and converts the data with the function it was
 * given. Drawing is a separate part that takes any number of answers, so cards with several
 * questions or with state held elsewhere can use it too. It shows a loader, the charts, or the
 * limits in force with a reason and a retry, checked in that order.
 */
import { useMemo, useState } from 'react'

import type { AskedPlayer } from '#/api/playerInsights'
import type { Question } from '#/core/answers/question'
import { useAnswer, type AnswerView } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { ChartLoader } from '#/ui/charts/ChartLoader'
import { LegendedRing } from '#/ui/charts/ChartLegend'
import { CustomizedBarGraph2 } from '#/ui/charts/CustomizedBarGraph2'
import { Stats } from '#/ui/controls/cards/Stats'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'

import type { InsightChart } from './figures'
import { PlayerAnalyticsHeader, type AnalysedPlayer, type InsightChoices } from './PlayerAnalyticsHeader'

/**
 * Data links the two functions: charts must accept what the question answers.
 */
interface InsightCardProps<Data> {
  player: AnalysedPlayer
  title: string
  question: Question<Data, AskedPlayer>
  /** The question is about a league. Without one nothing is asked. */
  isOfLeague?: boolean
  /**
   * Called with undefined too, while there is no data. An empty list means there is nothing to
   * draw and leads to the empty state. Pass a stable function, because a new one makes the card
   * work out its charts again.
   */
  charts: (data: Data | undefined) => InsightChart[]
}

/** The charts that come out of one answer. */
export function InsightCard<Data>({ player, title, question, isOfLeague, charts }: InsightCardProps<Data>) {
  const { playerId, clubId } = player
  const [choices, setChoices] = useState<InsightChoices>({})
  // False only for a card about a league when clubId is missing or 0.
  const isAsked = !isOfLeague || Boolean(clubId)
  // The clubId is sent just for league cards, as spreading false adds nothing. For club 12 and the
  // year 2023 the question holds playerId, clubId 12 and the year; on an ordinary card clubId is
  // left out even if the player has one.
  const answer = useAnswer(question, isAsked ? { playerId, ...(isOfLeague && { clubId }), ...choices } : undefined)
  // What is picked by chance stays until another answer comes.
  const drawn = useMemo(() => charts(answer.data), [charts, answer.data])
  return (
    <PlayerAnalyticsHeader player={player} title={title} saved={choices} onSave={setChoices}>
      <InsightCharts answers={[answer]} choices={choices} charts={drawn} />
    </PlayerAnalyticsHeader>
  )
}

interface InsightChartsProps {
  /** What the charts come from. */
  answers: Pick<AnswerView<unknown>, 'isLoading' | 'failure' | 'reload'>[]
  choices: InsightChoices
  charts: InsightChart[]
}

/** The charts of a card with what can be read from them, or why there are none. */
export function InsightCharts({ answers, choices, charts }: InsightChartsProps) {
  const { t } = useTranslation()
  // One answer still loading is enough, so charts that combine several are never drawn from half
  // of them.
  if (answers.some(({ isLoading }) => isLoading)) return <ChartLoader />
  // Charts go before failures: a failed answer is reported only if there is nothing to draw.
  if (charts.length) return charts.map((chart, index) => <Chart key={index} {...chart} />)

  // With several failures the first in the order of the answers is shown, but the retry below
  // reloads them all, including those that succeeded.
  const failure = answers.find((answer) => answer.failure)?.failure
  const reload = () => Promise.all(answers.map((answer) => answer.reload()))
  // Shown so that the reader can see whether his own limits emptied the card. A choice not made,
  // or an empty one, reads as overall.
  const limits = [
    [t('SERIES_TYPE'), choices.seriesType],
    [t('INNINGS'), choices.innings],
    [t('YEAR'), choices.year],
  ]
  // isLoading can be a fixed false here, since the loading case has already returned above.
  return (
    <Box p={12}>
      <HStack style={{ flexWrap: 'wrap', justifyContent: 'center', gap: 10 }}>
        {limits.map(([name, value]) => (
          <Stats key={name} title={`${name}:`} value={String(value || t('OVERALL'))} />
        ))}
      </HStack>
      <NothingThere answer={{ isLoading: false, failure, reload }} text={t('CHART_NO_DATA')} />
    </Box>
  )
}

/**
 * Ring, bars and sentences are each optional and may come together. Whatever else the chart holds
 * goes to the bar graph alone, so it has no effect on a ring. Empty sentences are skipped, which
 * lets a chart function leave one out without filtering its list.
 */
const Chart = ({ ring, bars, sentences = [], ...frame }: InsightChart) => (
  <Box pb={10} style={{ gap: 6 }}>
    {ring && <LegendedRing slices={ring} />}
    {bars && <CustomizedBarGraph2 data={[bars]} {...frame} />}
    {sentences.map(
      (sentence, index) =>
        sentence && (
          <HtmlEntitiesText
            key={index}
            text={sentence}
            variant="mediumText11"
            color="#0e5d17"
            style={{ marginHorizontal: 13 }}
          />
        ),
    )}
  </Box>
)
