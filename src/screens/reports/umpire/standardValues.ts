/*
 * Converts the standard umpire's report between the stored record and the values that the form
 * edits. fromRecord fills every gap, so the form has no null to deal with and starts with lines to
 * fill in; toRecord turns the values back, with empty times as null. The helpers come in pairs,
 * such as timesOf with pairOf and incidentOf with incidentRecord, and a change to one side needs
 * its match on the other.
 */
import type { Id } from '#/api/ids'
import type { ReportTimePair, UmpireMatchReport, UmpireReportIncident } from '#/api/reports'

import { choiceOf, fieldTime, membersOf, type ReportedMatch, reportTime, textOf } from '../reportForm'

export const innings = [1, 2] as const
export type Innings = (typeof innings)[number]

interface TimePair {
  startTime: string
  endTime: string
}

export interface Incident {
  incidentType: string
  teamId: Id
  playerId: Id
  time: string
  over: string
  ball: string
  offence: string
  description: string
}

/** What is asked about the home team and its captain, the away team and its captain, and the ground. */
const questions = ['asses', 'asses1', 'asses2', 'asses3', 'asses4', 'asses5', 'asses6', 'asses7'] as const

export type UmpireReportValues = Record<`innings${Innings}${'Start' | 'End'}Time`, string> &
  Record<`interval${Innings}` | `interrupt${Innings}`, TimePair[]> &
  Record<`allowances${Innings}`, string[]> &
  Record<(typeof questions)[number] | 'groundCondition' | 'otherMatters', string> & {
    incidents: Incident[]
    docLinks: string[]
  }

/**
 * This one object serves as the blank line in several lists, so it must be replaced and not
 * changed in place.
 */
export const noTimes: TimePair = { startTime: '', endTime: '' }

export const noIncident: Incident = {
  incidentType: '',
  teamId: '',
  playerId: '',
  time: '',
  over: '',
  ball: '',
  offence: '',
  description: '',
}

/**
 * In a stored pair values1 is the start and values2 the end.
 */
const timesOf = (pair?: ReportTimePair | null): TimePair => ({
  startTime: fieldTime(pair?.values1),
  endTime: fieldTime(pair?.values2),
})

/**
 * Exactly three come out: missing places are filled with empty times, and a place after the third
 * is not read.
 */
const threeIntervals = (pairs?: ReportTimePair[] | null) => [0, 1, 2].map((place) => timesOf(pairs?.[place]))

/**
 * Only a missing list gets one empty line; a stored empty list stays empty.
 */
const allowancesOf = (stored: UmpireMatchReport['allowances1']) => stored?.map(({ values1 }) => textOf(values1)) ?? ['']

function incidentOf({ incidentType, desc, name, team, time, offence, over }: UmpireReportIncident): Incident {
  // '12.3' becomes over 12 and ball 3, '12' leaves the ball empty, and '.' gives two empty texts.
  const [wholeOvers = '', ball = ''] = textOf(over).split('.')
  // The stored name and team hold ids, not names. '304' becomes 304 so that it can equal an
  // option's id; what is not a number, or is 0, becomes '', meaning nothing chosen.
  return {
    incidentType: choiceOf(incidentType),
    teamId: Number(team) || '',
    playerId: Number(name) || '',
    time: fieldTime(time),
    over: wholeOvers,
    ball,
    offence: textOf(offence),
    description: textOf(desc),
  }
}

export function fromRecord(record: UmpireMatchReport = {}): UmpireReportValues {
  const [first, second] = [timesOf(record.innings1), timesOf(record.innings2)]
  // Interrupts, allowances and incidents that were never stored start with one blank line, while a
  // stored empty list is respected, so lines deleted earlier do not return.
  return {
    innings1StartTime: first.startTime,
    innings1EndTime: first.endTime,
    innings2StartTime: second.startTime,
    innings2EndTime: second.endTime,
    interval1: threeIntervals(record.interval1),
    interval2: threeIntervals(record.interval2),
    interrupt1: record.interrupt1?.map(timesOf) ?? [noTimes],
    interrupt2: record.interrupt2?.map(timesOf) ?? [noTimes],
    allowances1: allowancesOf(record.allowances1),
    allowances2: allowancesOf(record.allowances2),
    incidents: record.incidents?.map(incidentOf) ?? [noIncident],
    ...membersOf(questions, record, choiceOf),
    groundCondition: textOf(record.groundCondition),
    otherMatters: textOf(record.otherMatters),
    docLinks: record.docLinks?.map(textOf) ?? [],
  }
}

const pairOf = ({ startTime, endTime }: TimePair): ReportTimePair => ({
  values1: reportTime(startTime),
  values2: reportTime(endTime),
})

const allowanceRecords = (allowances: string[]) => allowances.map((values1) => ({ values1 }))

/**
 * The reverse of incidentOf. With neither over nor ball chosen the text is '.', which incidentOf
 * reads back as two empty choices.
 */
const incidentRecord = (incident: Incident): UmpireReportIncident => ({
  incidentType: incident.incidentType,
  desc: incident.description,
  name: incident.playerId,
  team: incident.teamId,
  time: reportTime(incident.time),
  offence: incident.offence,
  over: `${incident.over}.${incident.ball}`,
})

/** What only the association asks. */
const notAsked = { asses8: null, asses9: null, asses10: null, asses11: null, asses12: null, asses13: null }

/**
 * The allowances are written as Allowances1 and Allowances2, with a capital, though they are read
 * from allowances1 and allowances2. The association's answers are sent as null.
 */
export const toRecord = (values: UmpireReportValues, { matchId }: Pick<ReportedMatch<unknown>, 'matchId'>) => ({
  ...Object.fromEntries(questions.map((name) => [name, values[name]])),
  ...notAsked,
  otherMatters: values.otherMatters,
  docLinks: values.docLinks,
  groundCondition: values.groundCondition,
  innings1: pairOf({ startTime: values.innings1StartTime, endTime: values.innings1EndTime }),
  innings2: pairOf({ startTime: values.innings2StartTime, endTime: values.innings2EndTime }),
  interval1: values.interval1.map(pairOf),
  interval2: values.interval2.map(pairOf),
  Allowances1: allowanceRecords(values.allowances1),
  Allowances2: allowanceRecords(values.allowances2),
  interrupt1: values.interrupt1.map(pairOf),
  interrupt2: values.interrupt2.map(pairOf),
  anyOtherComments: null,
  incidents: values.incidents.map(incidentRecord),
  matchId,
})
