/*
 * Lists the charts about a player's batting in one column of cards. Most cards are the same
 * component with another question and another function that turns the answer into charts. The card
 * on what he was out between needs two answers, so it holds its choices itself and draws both
 * through the shared parts.
 */
import { useState } from 'react'

import {
  getAllMatchWiseStatsThunk,
  getBatsmanOutBetweenRunsThunk,
  getBatsmanOutVSBallsThunk,
  getBatsmanRunsBreakDownThunk,
  getBattingOutTypesThunk,
  getBattingPositionThunk,
} from '#/api/playerInsights'
import { useAnswer } from '#/core/answers/useAnswer'
import { ChartCards } from '#/ui/charts/ChartCards'

import { battingOutTypes, outBetween } from './dismissals'
import { InsightCard, InsightCharts } from './InsightCard'
import { runsPerInnings } from './matchWise'
import { PerformanceByMatchInnings } from './PerformanceByMatchInnings'
import { PlayerAnalyticsHeader, type AnalysedPlayer, type InsightChoices } from './PlayerAnalyticsHeader'
import { PlayerWagonWheelAnalytics } from './PlayerWagonWheelAnalytics'
import { batterRuns, positions } from './runs'

/** How a player gets his runs, and how he gets out. */
export const BatterAnalytics = ({ player }: { player: AnalysedPlayer }) => (
  <ChartCards>
    <PlayerWagonWheelAnalytics player={player} type="batting" />
    <PerformanceByMatchInnings player={player} type="batting" />
    <InsightCard
      player={player}
      title="Runs Per Innings"
      question={getAllMatchWiseStatsThunk}
      charts={runsPerInnings}
    />
    <InsightCard player={player} title="Out type" question={getBattingOutTypesThunk} charts={battingOutTypes} />
    <BatterOutBetweenChart player={player} />
    <InsightCard
      player={player}
      title="Batting Postion Analysis"
      question={getBattingPositionThunk}
      charts={positions}
    />
    <InsightCard player={player} title="Runs Breakdown" question={getBatsmanRunsBreakDownThunk} charts={batterRuns} />
  </ChartCards>
)

/** Two answers about the same innings: one without the other says nothing. */
function BatterOutBetweenChart({ player }: { player: AnalysedPlayer }) {
  // Starts empty, which limits nothing. Saving in the header replaces the choices, and both
  // questions are then asked with the new ones.
  const [choices, setChoices] = useState<InsightChoices>({})
  // One object for both questions, so the two answers can't be about different seasons or innings.
  // With the year 2023 chosen, both get the playerId and that year.
  const asked = { playerId: player.playerId, ...choices }
  const byBalls = useAnswer(getBatsmanOutVSBallsThunk, asked)
  const byRuns = useAnswer(getBatsmanOutBetweenRunsThunk, asked)
  // With both answers in the list the loader stays until the slower one is there, and a retry asks
  // both again. outBetween is called on each render, so it has to cope with undefined data.
  return (
    <PlayerAnalyticsHeader player={player} title="Out Between" saved={choices} onSave={setChoices}>
      <InsightCharts answers={[byBalls, byRuns]} choices={choices} charts={outBetween(byBalls.data, byRuns.data)} />
    </PlayerAnalyticsHeader>
  )
}
