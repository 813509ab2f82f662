import type { SeriesSettings, SeriesSettingsPayload } from '#/api/seriesSettings'

import type { Series, Team } from './data/leagues'
import { Refusal } from './routing'
import { nextId, store } from './store'

export function seriesOf(id?: number) {
  const series = store.seriesList.find(({ seriesID }) => seriesID === id)
  if (!series) throw new Refusal('There is no such series.')
  return series
}

export const divisionsOf = (id?: number) => store.seriesList.filter(({ parentSeriesId }) => parentSeriesId === id)

/** The form of a series names some formats as people do; matches and lists have codes. */
const formats: Record<string, string> = {
  '100 Ball': '100b',
  '2X Innings': '2X',
  'Pair Cricket': 'PairCricket',
  Test: 'Test',
  'Multi-day': 'Test',
}
const formatOf = (seriesType: string) =>
  Object.keys(formats).find((format) => formats[format] === seriesType) ?? seriesType

const usualOvers: Record<string, number> = { Ten10: 10, 'One Day': 40, Test: 90 }

const usual: Omit<SeriesSettings, 'name' | 'startDate' | 'ballType' | 'format'> = {
  groups: 1,
  maxPlayers: 11,
  squadSize: 0,
  maxOvers: 20,
  powerPlay: [],
  points: { win: 2, lost: 0, abandoned: 1, tie: 1, bonus: 0 },
  rankingOrder: 'points,nrr,wins,winpercent,H2H',
  description: '',
  tags: [],
  pairCricket: { overs: 0, startScore: 0, teamRunsLost: 0, teamRunsGain: 0, strikeChange: 0 },
}

/** "04/01/2026" as the form has it: "2026-04-01T00:00:00Z". */
const toFormDate = (date: string) => `${date.replace(/(..)\/(..)\/(....)/, '$3-$1-$2')}T00:00:00Z`
export const startOn = (date: string) => ({
  startDate: date.replace(/(....)-(..)-(..).*/, '$2/$3/$1'),
  year: date.slice(0, 4),
})

export const settingsOf = (series: Series): SeriesSettings => ({
  ...usual,
  maxOvers: usualOvers[series.seriesType] ?? usual.maxOvers,
  format: formatOf(series.seriesType),
  ...store.seriesSettings.get(series.seriesID),
  name: series.seriesName,
  startDate: toFormDate(series.startDate),
  ballType: series.ballType,
})

/** Each series has a group; where it has several, teams choose theirs. */
export function groupsOf(series: Series) {
  const { groups } = settingsOf(series)
  const { seriesID, seriesName } = series
  if (groups < 2) return [{ groupId: seriesID, groupName: seriesName }]
  return Array.from({ length: groups }, (_, place) => ({
    groupId: seriesID * 100 + place,
    groupName: `Group ${String.fromCharCode(65 + place)}`,
  }))
}

/** The group of a team: the first one while it hasn't chosen, also where its own is gone. */
export function groupOf(series: Series, team: Pick<Team, 'groupId'>) {
  const groups = groupsOf(series)
  return groups.find(({ groupId }) => groupId === team.groupId) ?? groups[0]!
}

/** What a series says of its matches: how long they are, and for how many players. */
export function rulesOfMatches(seriesId: number) {
  const series = store.seriesList.find(({ seriesID }) => seriesID === seriesId)
  const { maxOvers, maxPlayers } = series ? settingsOf(series) : usual
  return { maxOvers, maximumPlayers: maxPlayers }
}

/** The rules of pair cricket as a match holds them; in other formats they are empty. */
export function pairRulesOf({ seriesId, seriesType }: { seriesId: number; seriesType: string }) {
  const rules = seriesType === 'PairCricket' ? store.seriesSettings.get(seriesId)?.pairCricket : undefined
  return {
    startingScore: String(rules?.startScore || ''),
    runsLostPerWicket: String(rules?.teamRunsLost || ''),
    runsGainPerWicket: String(rules?.teamRunsGain || ''),
    oversPerPair: String(rules?.overs || ''),
  }
}

const powerPlayIds = () =>
  [...store.seriesSettings.values()].flatMap(({ powerPlay = [] }) => powerPlay.map(({ id }) => Number(id)))

/** Divisions bear the name too, and a league tells by it which series is current. */
export function renameSeries(series: Series, name: string) {
  const league = store.leagues.find(({ clubId }) => clubId === series.clubId)
  if (league?.currentSeries === series.seriesName) league.currentSeries = name
  series.seriesName = name
  for (const division of divisionsOf(series.seriesID)) division.parentSeriesName = name
}

/** Power plays get their ids here. */
export function saveSettings(series: Series, payload: SeriesSettingsPayload) {
  const { name = series.seriesName, startDate, format, ballType, teamLimit } = payload
  renameSeries(series, name)
  Object.assign(series, {
    seriesType: formats[format] ?? format,
    ballType,
    ...(startDate && startOn(startDate)),
  })
  const firstId = nextId(powerPlayIds())
  store.seriesSettings.set(series.seriesID, {
    ...usual,
    format,
    groups: payload.groups,
    maxPlayers: payload.maximumPlayers,
    squadSize: (teamLimit.hasLimit && teamLimit.count) || 0,
    maxOvers: payload.maxOvers,
    powerPlay: payload.powerPlay.map((overs, index) => ({ ...overs, id: firstId + index })),
    points: {
      win: payload.winPoints,
      lost: payload.lostPoints,
      abandoned: payload.abandonedPoints,
      tie: payload.tiePoints,
      bonus: payload.bonusPoints,
    },
    rankingOrder: payload.rankingOrder,
    description: payload.description,
    tags: payload.tags,
    pairCricket: {
      overs: payload.pairOvers || 0,
      startScore: payload.startScore || 0,
      teamRunsLost: payload.teamRunsLost || 0,
      teamRunsGain: payload.teamRunsGain || 0,
      strikeChange: payload.strikeChange,
    },
  })
}
