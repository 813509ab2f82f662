import { outTypes, wicketTypes, type OutType } from '#/core/cricketTables'
import { convertObjectToArray, safeToNumber } from '#/core/format'
import { SUBSTITUTE } from '#/core/strings'
import type { BallEntry, BallType, ContinueScoringState, PlayerId } from '#/scoring/engine'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

/** The ways to get out: what the scorer is asked about each, and the record that it makes. */

interface Rules {
  /** Without any the dismissal is saved at once. */
  asks?: ('catcher' | 'keeper' | 'wide' | 'batter' | 'fielders' | 'runs')[]
  /** The ball's way is captured if the match records that. */
  isCaptured?: boolean
  /** No ball was bowled. */
  hasNoDelivery?: boolean
}

export const dismissals: Record<OutType, Rules> = {
  b: {},
  ct: { asks: ['catcher'], isCaptured: true },
  ctw: { asks: ['keeper'], isCaptured: true },
  lbw: {},
  st: { asks: ['keeper', 'wide'] },
  ro: { asks: ['batter', 'fielders', 'runs'], isCaptured: true },
  ht: { asks: ['wide'] },
  hdb: { isCaptured: true },
  hbt: { isCaptured: true },
  to: { hasNoDelivery: true },
  mk: { isCaptured: true, hasNoDelivery: true },
  obf: { asks: ['batter', 'runs'], isCaptured: true },
  rto: { hasNoDelivery: true },
}

/** As the scorer chooses among them. */
export const dismissalOptions = outTypes.map((outMethod) => ({ outMethod, label: wicketTypes[outMethod].trim() }))

const ballTypes: BallType[] = [
  'Wide',
  'No Ball',
  'No Ball of Bat',
  'Bye',
  'Leg Bye',
  'Good Ball',
  'In Progress',
  'Add Penalties',
  'Remove Penalties',
  'Good No Ball Bye',
  'Good No Ball Leg Bye',
  'No Ball Bye',
  'No Ball Leg Bye',
  'Bowler Count Ball',
  'No Count Ball',
]
/** What a delivery can be corrected to, or be when a batter is run out. */
export const ballTypeOptions = ballTypes.map((ballType) => ({ id: ballType, value: ballType }))

type Match = Pick<ContinueScoringState, 'striker' | 'nonStriker' | 'bowler' | 'bowlingTeamPlayers' | 'liveMatchDetails'>

const substitute: SelectOption = { id: SUBSTITUTE, value: SUBSTITUTE }
const isSubstitute = (fielder?: SelectOption) => fielder?.id === SUBSTITUTE

/** Anybody of the fielding side, or a substitute. */
export const fielders = ({ bowlingTeamPlayers }: Match): SelectOption[] => [
  substitute,
  ...convertObjectToArray(bowlingTeamPlayers).map(({ id, value }) => ({ id, value: value.trim() })),
]

/** What the scorer has said about the dismissal. */
export interface Details {
  /** Who took the catch or stumping, or fielded first at a run out. */
  fielder1?: SelectOption
  fielder2?: SelectOption
  substituteName: string
  isWide: boolean
  /** Who is out, where it can be either of the two. */
  batter: PlayerId
  ballType: BallType
  runs: string
}

export const noDetails: Details = { substituteName: '', isWide: false, batter: 0, ballType: 'Good Ball', runs: '' }

/** What is likely, so that most dismissals need no choice. */
export function likelyDetails(outMethod: OutType, match: Match): Partial<Details> {
  const { asks = [] } = dismissals[outMethod]
  const { team1WicketKeeper, team2WicketKeeper } = match.liveMatchDetails
  const fielder = (isHe: (id: number) => boolean) => fielders(match).find(({ id }) => isHe(Number(id)))
  return {
    ...(asks.includes('keeper') && { fielder1: fielder((id) => id === team1WicketKeeper || id === team2WicketKeeper) }),
    ...((asks.includes('catcher') || asks.includes('fielders')) && {
      fielder1: fielder((id) => id === match.bowler.id),
    }),
    ...(asks.includes('batter') && { batter: match.striker.id ?? 0 }),
  }
}

/** The fielders who are asked for; a substitute among them has to be named. */
const fieldersInvolved = (outMethod: OutType, { fielder1, fielder2 }: Details) => {
  const { asks = [] } = dismissals[outMethod]
  if (asks.includes('fielders')) return [fielder1, fielder2]
  return asks.includes('catcher') || asks.includes('keeper') ? [fielder1] : []
}
export const hasSubstitute = (outMethod: OutType, details: Details) =>
  fieldersInvolved(outMethod, details).some(isSubstitute)

/** The record of a dismissal. Who bats and bowls, the engine knows. */
export function dismissalEntry(outMethod: OutType, details: Details, match: Match): BallEntry {
  const { asks = [], hasNoDelivery } = dismissals[outMethod]
  const isWide = asks.includes('wide') && details.isWide
  const takers = fieldersInvolved(outMethod, details).map((fielder) =>
    isSubstitute(fielder) ? -1 : safeToNumber(fielder?.id),
  )
  const [wicketTaker1, wicketTaker2 = 0] = outMethod === 'ro' ? takers : [match.bowler.id ?? 0, ...takers]
  const outPerson = asks.includes('batter') ? details.batter : match[outMethod === 'mk' ? 'nonStriker' : 'striker'].id
  return {
    ...(asks.includes('runs')
      ? { ballType: details.ballType, runs: safeToNumber(details.runs) }
      : { ballType: hasNoDelivery ? 'No Count Ball' : isWide ? 'Wide' : 'Good Ball', runs: isWide ? 1 : 0 }),
    outMethod,
    outPerson: outPerson ?? 0,
    wicketTaker1,
    wicketTaker2,
    substituteName: takers.includes(-1) ? details.substituteName : undefined,
  }
}
