/*
 * Translates series settings between the reply of the service, the mostly textual values of a form
 * and the payload that is sent. Gaps in a reply get defaults, and a new series is built from an
 * empty reply, so both share the same ones. The way back turns texts into numbers without checking
 * them, so the values have to pass the rules first: 'abc' as maxOvers would become NaN. Whether
 * power plays count depends on the format as well as on the switch, both in the payload and in the
 * rules.
 */
import type { SeriesSettings, SeriesSettingsPayload } from '#/api/seriesSettings'
import { decodeEntities } from '#/core/decodeEntities'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { dayText } from '#/ui/form/dateTimes'

/** A power play as it is typed; the service has those with an `id`. */
export interface PowerPlaySection {
  /**
   * An empty text stands for an over that isn't filled in. A section that lacks either end is left
   * out of the payload.
   */
  from: string
  to: string
  /**
   * Comes along from a reply, but isn't sent back.
   */
  id?: number | string
}

/** The settings of a series or a division as the form holds them. */
export interface SeriesFormValues {
  /**
   * Called `format` in a reply; the payload carries it under both names.
   */
  seriesType: string
  maxOvers: string
  /** The rules of pair cricket, up to `strikeChange`. */
  pairOvers: string
  startScore: string
  teamRunsLost: string
  teamRunsGain: string
  strikeChange: boolean
  /**
   * When this is off, the sections may stay in the form, but an empty list is sent.
   */
  powerPlay: boolean
  powerPlaySections: PowerPlaySection[]
  name: string
  startDate?: string
  groups: string
  ballType: string
  maximumPlayers: string
  /** Whether a squad has no limit ("1") or that of `teamLimit` ("2"). */
  sqaudSize: '1' | '2'
  /**
   * Filled even when there is no limit, so that switching to "2" starts from a number; it is sent
   * with "2" only.
   */
  teamLimit: string
  winPoints: string
  lostPoints: string
  tiePoints: string
  abandonedPoints: string
  bonusPoints: string
  /**
   * The order counts: the ids are sent joined by commas, as in 'points,nrr'.
   */
  rankingOrder: SelectOption[]
  description: string
  tags: string[]
}

/**
 * The ids are what is exchanged with the service, the values what is shown. A new series takes
 * this very array in this order, so it must not be changed in place.
 */
export const rankingCriteria: SelectOption[] = [
  { id: 'nrr', value: 'NRR' },
  { id: 'points', value: 'Most Point' },
  { id: 'wins', value: 'No of wins' },
  { id: 'winpercent', value: 'Win percentage' },
  { id: 'H2H', value: 'Head to Head' },
]

/**
 * A function, so that the start date is the day of the call and not that on which the app was
 * loaded. The two fields have to follow the spread to override what the empty reply gave.
 */
export const formInitialValues = (): SeriesFormValues => ({
  ...mapApiToFormValues({}),
  startDate: dayText(new Date()),
  rankingOrder: rankingCriteria,
})

/**
 * Only null and undefined give way to the default: textOr('2', 0) is '0', so a win worth no points
 * survives loading.
 */
const textOr = (otherwise: string, value?: number | null) => String(value ?? otherwise)

/**
 * Gives the list one empty row to fill in. It is the same object each time, so edits have to
 * replace it.
 */
const noPowerPlay: PowerPlaySection = { from: '', to: '' }

/** What the service leaves out is as in a new series. */
export function mapApiToFormValues(settings: Partial<SeriesSettings>): SeriesFormValues {
  // The ranking comes as one text and is cut at commas and spaces: 'points, nrr' gives two ids,
  // and an empty text gives none. An id that isn't among the criteria is kept and shown as itself,
  // so saving doesn't lose it.
  const { powerPlay, points, pairCricket, rankingOrder } = settings
  // What is 0 or 1 here may come as a text.
  const squadSize = Number(settings.squadSize ?? 0)
  return {
    seriesType: settings.format ?? 'Twenty20',
    maxOvers: textOr('20', settings.maxOvers),
    pairOvers: textOr('0', pairCricket?.overs),
    startScore: textOr('0', pairCricket?.startScore),
    teamRunsLost: textOr('0', pairCricket?.teamRunsLost),
    teamRunsGain: textOr('0', pairCricket?.teamRunsGain),
    strikeChange: Number(pairCricket?.strikeChange) === 1,
    powerPlay: Boolean(powerPlay?.length),
    powerPlaySections: powerPlay?.length
      ? powerPlay.map(({ from, to, id }) => ({ from: textOr('', from), to: textOr('', to), id }))
      : [noPowerPlay],
    name: decodeEntities(settings.name),
    startDate: settings.startDate ?? undefined,
    groups: textOr('1', settings.groups),
    ballType: settings.ballType ?? 'Hard Tennis Ball',
    maximumPlayers: textOr('11', settings.maxPlayers),
    sqaudSize: squadSize ? '2' : '1',
    teamLimit: String(squadSize || 11),
    winPoints: textOr('2', points?.win),
    lostPoints: textOr('0', points?.lost),
    tiePoints: textOr('1', points?.tie),
    abandonedPoints: textOr('1', points?.abandoned),
    bonusPoints: textOr('0', points?.bonus),
    rankingOrder: (rankingOrder?.match(/[^\s,]+/g) ?? []).map(
      (id) => rankingCriteria.find((criterion) => criterion.id === id) ?? { id, value: id },
    ),
    description: decodeEntities(settings.description),
    tags: settings.tags?.map(decodeEntities) ?? [],
  }
}

/** Whether matches of a format can have power plays. */
export const hasPowerPlays = (seriesType: string) => !['100 Ball', 'Test', '2X Innings'].includes(seriesType)

/**
 * Gives '200' as 200, but '0', an empty text and what is no number as an empty text.
 */
const numberOrNone = (text: string) => Number(text) || ''

/** Without a name and a start date, those of the series or the divisions stay. */
export const convertPayload = (values: Omit<SeriesFormValues, 'name'> & { name?: string }): SeriesSettingsPayload => ({
  seriesName: values.name,
  name: values.name,
  startDate: values.startDate,
  groups: Number(values.groups),
  ballType: values.ballType,
  maximumPlayers: Number(values.maximumPlayers),
  format: values.seriesType,
  teamLimit: values.sqaudSize === '1' ? { hasLimit: false } : { hasLimit: true, count: Number(values.teamLimit) },
  seriesType: values.seriesType,
  startScore: numberOrNone(values.startScore),
  teamRunsLost: numberOrNone(values.teamRunsLost),
  teamRunsGain: numberOrNone(values.teamRunsGain),
  strikeChange: values.strikeChange ? 1 : 0,
  maxOvers: Number(values.maxOvers),
  winPoints: Number(values.winPoints),
  lostPoints: Number(values.lostPoints),
  tiePoints: Number(values.tiePoints),
  abandonedPoints: Number(values.abandonedPoints),
  bonusPoints: Number(values.bonusPoints),
  description: values.description,
  tags: values.tags,
  rankingOrder: values.rankingOrder.map(({ id }) => id).join(','),
  powerPlay:
    values.powerPlay && hasPowerPlays(values.seriesType)
      ? values.powerPlaySections
          .filter(({ from, to }) => from && to)
          .map(({ from, to }) => ({ from: Number(from), to: Number(to) }))
      : [],
  logo: '',
  lang: 'en',
  pairOvers: numberOrNone(values.pairOvers),
})
