/*
 * Translates between the fixture form and the stored fixture: encrypted ids become numbers, the
 * start becomes a date and a time, and names are looked up for teams, grounds and umpires.
 * fixtureChanges builds a partial fixture from a form and leaves storing it to its caller. An id
 * of 0 means that nobody or nothing is chosen, and both directions rely on it.
 */
import type { FixtureArrangements, FixturePayload } from '#/api/fixtures'
import { matchTypeIds } from '#/core/cricketTables'

import { monthFirst } from './data/days'
import type { Fixture, Series } from './data/leagues'
import { decryptId } from './keys'
import { namesOf } from './liveMatches'
import { rulesOfMatches } from './seriesSettings'
import { store } from './store'

/** Fixtures as administrators save them, and who umpires in them. */

const places = [1, 2, 3, 4] as const

const nameOfTeam = (id = 0) => store.teams.find(({ teamID }) => teamID === id)?.teamName ?? ''
const nameOfPerson = (id = 0) => namesOf([id])[id] ?? ''

/** Teams and persons have their names in fields of their own. */
export const umpireNames = (fixture: Fixture): FixtureArrangements =>
  Object.fromEntries(
    places.flatMap((place) => [
      [`umpire${place}`, nameOfTeam(fixture[`umpire${place}TeamId`])],
      [`umpire${place}Name`, nameOfPerson(fixture[`umpire${place}Id`])],
      [`umpire${place}TPName`, nameOfPerson(fixture[`umpire${place}TPId`])],
    ]),
  )

/**
 * Null, undefined and empty text all give 0 and are never decrypted.
 */
const idOf = (text?: string | null) => (text ? decryptId(text) : 0)

const umpireIds = (umpires: FixturePayload['umpires']) =>
  Object.fromEntries(
    places.flatMap((place, index) => {
      // A form with two umpires still writes places 3 and 4, with zeros, which clears whoever
      // stood there.
      const { entityId, teamId, entityType } = umpires[index] ?? {}
      const isTeam = entityType === 'team'
      // One entityId goes to either of two fields: to TPId if the umpire comes from a team, else
      // to Id. The other gets 0, so an earlier choice doesn't linger.
      return [
        [`umpire${place}Id`, isTeam ? 0 : idOf(entityId)],
        [`umpire${place}TeamId`, idOf(teamId)],
        [`umpire${place}TPId`, isTeam ? idOf(entityId) : 0],
      ]
    }),
  )

/** "2027-03-5T09:05:00.000Z", or only the day in words, or only a time. What isn't said is open. */
function startOf(text: string) {
  // The day may have one digit: "2027-03-5T..." gives 03/05/2027.
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d?)T.*Z$/.exec(text) ?? []
  const words = /^\w{3} \w{3} \d\d \d{4}/.exec(text)
  const date = year ? `${month}/${day!.padStart(2, '0')}/${year}` : words && monthFirst(new Date(`${words[0]} UTC`))
  // A day in words never has a time here, so its time is 'TBD'.
  const [, hours, minutes] = words ? [] : (/T(\d\d):(\d\d)/.exec(text) ?? [])
  // Hour 0 becomes 12 AM, 12 stays 12 PM and 13 becomes 01 PM. Without hours this text is
  // meaningless, and the next line doesn't use it.
  const clock = `${String(Number(hours) % 12 || 12).padStart(2, '0')}:${minutes}:00.000 ${Number(hours) < 12 ? 'AM' : 'PM'}`
  return { date: date || 'TBD', time: hours ? clock : 'TBD' }
}

const side = (number: 1 | 2, id: number) => {
  // An unknown team, or 0, keeps its id but shows as 'TBD' without a logo.
  const team = store.teams.find(({ teamID }) => teamID === id)
  return {
    [number === 1 ? 'teamOne' : 'teamTwo']: id,
    [number === 1 ? 'teamOneName' : 'teamTwoName']: team?.teamName ?? 'TBD',
    [`t${number}_logo_file_path`]: team?.logo_file_path ?? '',
  }
}

/** What a saved form changes about a fixture. */
export function fixtureChanges(series: Series, payload: FixturePayload): Partial<Fixture> {
  // Fewer than two scorers leave 0 in the open places.
  const [scorerId = 0, scorer2Id = 0] = payload.scorers.map(idOf)
  const groundId = idOf(payload.groundId)
  // Ground ids count from 1 and the list from 0, so ground 0 finds nothing and gets an empty name.
  // A match type that isn't in the table gives undefined.
  return {
    seriesId: series.seriesID,
    seriesName: series.seriesName,
    seriesType: series.seriesType,
    ...rulesOfMatches(series.seriesID),
    ...side(1, idOf(payload.teamOneId)),
    ...side(2, idOf(payload.teamTwoId)),
    ...startOf(payload.startDateTime),
    ...umpireIds(payload.umpires),
    matchType: Object.keys(matchTypeIds).find((code) => matchTypeIds[code] === payload.matchType),
    groundId,
    ground: store.grounds[groundId - 1] ?? '',
    scorerId,
    scorer2Id,
    matchManager: payload.matchManager,
    notes: payload.publicNotes,
    comment: payload.privateNotes,
  }
}
