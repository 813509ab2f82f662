/*
 * Lists the charts about a player's bowling in one column of cards. Most cards ask their own
 * question and keep their own choices. The runs breakdown is the exception: its question and
 * choices are held here, because the performance card needs to know whether there are any runs.
 * Limiting the breakdown therefore also affects the performance card, whereas the choices of that
 * card don't reach back.
 */
import { useState } from 'react'

import {
  getAllMatchWiseStatsThunk,
  getBowlerBallByBallExtrasThunk,
  getBowlerBallByBallWicketsBoundaryThunk,
  getBowlerBattingPositionVSWicketsThunk,
  getbowlerExtrasAnalysisThunk,
  getBowlerPerformVSDiffPhasesThunk,
  getBowlerRunsBreakDownThunk,
  getBowlingOutTypesThunk,
  getPlayerWicketHaulsThunk,
} from '#/api/playerInsights'
import { useAnswer } from '#/core/answers/useAnswer'
import { ChartCards } from '#/ui/charts/ChartCards'

import { ballExtrasCharts, ballWicketsCharts, extrasCharts, haulCharts, orderCharts, phaseCharts } from './bowling'
import { bowlingOutTypes } from './dismissals'
import { InsightCard, InsightCharts } from './InsightCard'
import { wicketsPerInnings } from './matchWise'
import { PerformanceByMatchInnings } from './PerformanceByMatchInnings'
import { PlayerAnalyticsHeader, type AnalysedPlayer, type InsightChoices } from './PlayerAnalyticsHeader'
import { PlayerWagonWheelAnalytics } from './PlayerWagonWheelAnalytics'
import { bowlerRuns, mostRuns } from './runs'

/** How a player gets his wickets, and what he gives away. */
export function BowlerAnalytics({ player }: { player: AnalysedPlayer }) {
  // The economy rates of another card hang on the runs of this one.
  const [choices, setChoices] = useState<InsightChoices>({})
  // Asked here and not inside a card, so that one answer serves both the breakdown and the check
  // below. New choices in the breakdown change this question, and with it possibly hasRuns.
  const runs = useAnswer(getBowlerRunsBreakDownThunk, { playerId: player.playerId, ...choices })
  // Narrowed to a yes or no, as the other card needs no more than that. Undefined and 0 both give
  // false.
  const hasRuns = Boolean(mostRuns(runs.data))
  // The performance card gets an arrow function, since it has to carry hasRuns along. That
  // function is new on each render, so the card works out its charts again whenever this component
  // renders; the other cards get module functions and keep theirs while the answer stays the same.
  // The card on wicket hauls is marked as being about a league, so without a clubId it asks
  // nothing and shows the empty state.
  return (
    <ChartCards>
      <PlayerWagonWheelAnalytics player={player} type="bowling" />
      <PerformanceByMatchInnings player={player} type="bowling" />
      <InsightCard
        player={player}
        title="Runs Per Innings"
        question={getAllMatchWiseStatsThunk}
        charts={wicketsPerInnings}
      />
      <InsightCard player={player} title="Out type" question={getBowlingOutTypesThunk} charts={bowlingOutTypes} />
      <PlayerAnalyticsHeader player={player} title="Runs Breakdown" saved={choices} onSave={setChoices}>
        <InsightCharts answers={[runs]} choices={choices} charts={bowlerRuns(runs.data, player.name)} />
      </PlayerAnalyticsHeader>
      <InsightCard
        player={player}
        title="Bowler Performance"
        question={getBowlerPerformVSDiffPhasesThunk}
        charts={(phases) => phaseCharts(phases, hasRuns)}
      />
      <InsightCard
        player={player}
        title="Wicket Hauls"
        question={getPlayerWicketHaulsThunk}
        isOfLeague
        charts={haulCharts}
      />
      <InsightCard
        player={player}
        title="Batting Position"
        question={getBowlerBattingPositionVSWicketsThunk}
        charts={orderCharts}
      />
      <InsightCard
        player={player}
        title="Extras Analysis"
        question={getbowlerExtrasAnalysisThunk}
        charts={extrasCharts}
      />
      <InsightCard
        player={player}
        title="Ball by Ball Analysis"
        question={getBowlerBallByBallExtrasThunk}
        charts={ballExtrasCharts}
      />
      <InsightCard
        player={player}
        title="Ball by Ball Wickets & Boundaries"
        question={getBowlerBallByBallWicketsBoundaryThunk}
        charts={ballWicketsCharts}
      />
    </ChartCards>
  )
}
