import type { SeriesSettings, SeriesSettingsPayload } from '#/screens/shared/seriesThunks'

import type { Series } from './data/leagues'
import { store } from './store'

/** The form of a series names some formats as people do; matches and lists have codes. */
const formats: Record<string, string> = { '100 Ball': '100b', '2X Innings': '2X', 'Pair Cricket': 'PairCricket' }
const formatOf = (seriesType: string) =>
  Object.keys(formats).find((format) => formats[format] === seriesType) ?? seriesType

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
const fromFormDate = (date: string) => date.replace(/(....)-(..)-(..).*/, '$2/$3/$1')

export const settingsOf = (series: Series): SeriesSettings => ({
  ...usual,
  ...store.seriesSettings.get(series.seriesID),
  name: series.seriesName,
  startDate: toFormDate(series.startDate),
  ballType: series.ballType,
  format: formatOf(series.seriesType),
})

/** Power plays get their ids here. */
export function saveSettings(series: Series, payload: SeriesSettingsPayload) {
  const { name = series.seriesName, startDate, format, ballType, teamLimit } = payload
  const date = startDate ? fromFormDate(startDate) : series.startDate
  Object.assign(series, {
    seriesName: name,
    seriesType: formats[format] ?? format,
    ballType,
    startDate: date,
    year: date.slice(-4),
  })
  store.seriesSettings.set(series.seriesID, {
    ...usual,
    groups: payload.groups,
    maxPlayers: payload.maximumPlayers,
    squadSize: (teamLimit.hasLimit && teamLimit.count) || 0,
    maxOvers: payload.maxOvers,
    powerPlay: payload.powerPlay.map((overs, index) => ({ ...overs, id: index + 1 })),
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
