import type { MatchInfo, SquadPlayer } from '#/api/matches'
import type { BallByBallData, BallByBallEntry, BallByBallInnings } from '#/api/scorecards'
import { decodeEntities } from '#/core/decodeEntities'
import { safeToNumber } from '#/core/format'
import { ALL } from '#/core/strings'
import { quotientText } from '#/scoring/engine/arithmetic/quotients'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import type { BadgeItem } from '#/ui/field/badges'
import { lengthOf, readPitchMap, type Length, type PitchedBall } from '#/ui/field/pitch'

/** What the reports read of a ball. */
export type ReportBall = Pick<BallByBallEntry, 'striker' | 'bowler' | 'runs' | 'pitchMap' | 'direction'>

/** "both", "1" or "2": who batted first is team one. */
export type TeamChoice = SelectOption

/** The choice of all players of a list. */
export const everybody: SelectOption = { id: ALL, value: ALL }

export interface PlayerChoices {
  batter: SelectOption
  bowler: SelectOption
}

export interface ReportChoices extends PlayerChoices {
  team: TeamChoice
  badges: BadgeItem[]
}

const ballsOf = (innings?: BallByBallInnings | null) =>
  Object.values(innings?.oversMap ?? {}).flatMap(({ balls }): ReportBall[] => Object.values(balls ?? {}))

const isSame = (choice: SelectOption, id?: number | string) => choice.id === ALL || Number(choice.id) === Number(id)

/** The balls that the filter of a report lets through. Those of a third or fourth innings are in no report. */
export function chosenBalls(feed: BallByBallData | undefined, { team, batter, bowler }: Omit<ReportChoices, 'badges'>) {
  const one = team.id === '2' ? [] : ballsOf(feed?.innings1Balls)
  const two = team.id === '1' ? [] : ballsOf(feed?.innings2Balls)
  const balls = [...one, ...two]
  if (team.id === 'both') return balls
  return balls.filter(({ striker, bowler: bowledBy }) => isSame(batter, striker) && isSame(bowler, bowledBy))
}

/** The batters and bowlers to choose from once a team is chosen. Squads stand in the order of the fixture. */
export function playersOf(squads: MatchInfo | undefined, team: TeamChoice) {
  if (team.id === 'both') return { batters: [], bowlers: [] }
  const isNamed = (name?: string) => decodeEntities(name) === decodeEntities(team.value)
  const [isOne, isTwo] = [isNamed(squads?.teamOneName), isNamed(squads?.teamTwoName)]
  const isTeamOne = isOne === isTwo ? team.id === '1' : isOne
  const list = (players: SquadPlayer[] = []): SelectOption[] => [
    everybody,
    ...players.map(({ playerID, playerName }) => ({ id: playerID, value: playerName ?? '' })),
  ]
  const [batting, bowling] = isTeamOne
    ? [squads?.team1Players, squads?.team2Players]
    : [squads?.team2Players, squads?.team1Players]
  return { batters: list(batting), bowlers: list(bowling) }
}

/** A ball of a shots map. */
export type ShotKind = 'Dot' | 'Runs' | 'Boundary'
export function kindOfShot({ runs }: ReportBall): ShotKind {
  const scored = safeToNumber(runs)
  if (!scored) return 'Dot'
  return scored === 4 || scored === 6 ? 'Boundary' : 'Runs'
}

/** A ball whose pitch map can be drawn. */
export interface PitchedReportBall extends ReportBall {
  place: PitchedBall
}

export const pitchedBalls = (balls: ReportBall[]): PitchedReportBall[] =>
  balls.flatMap((ball) => {
    const place = readPitchMap(ball.pitchMap)
    return place ? [{ ...ball, place }] : []
  })

/** Runs off 100 balls of each length; `undefined` stands for the balls that didn't pitch. */
export function strikeRates(balls: PitchedReportBall[]) {
  const totals = new Map<Length | undefined, { runs: number; balls: number }>()
  for (const { runs, place } of balls) {
    const length = lengthOf(place.lengthCell)
    const total = totals.get(length) ?? { runs: 0, balls: 0 }
    totals.set(length, { runs: total.runs + safeToNumber(runs), balls: total.balls + 1 })
  }
  return new Map([...totals].map(([length, { runs, balls }]) => [length, quotientText(runs * 100, balls, 2)]))
}
