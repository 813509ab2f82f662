/*
 * Turns the ids in a request's query into the store's own records. Each finder reads its id as a
 * number, scans one list and hands the outcome to `found`, so callers get a record or a refusal,
 * not undefined.
 */
import { Refusal, type RouteContext } from './routing'
import { store } from './store'

/** Look-ups of what a request names in its query. */
type Named = Pick<RouteContext, 'query'>

/**
 * An id left out of the query becomes NaN, which equals nothing, and is refused like an unknown
 * one.
 */
export function found<Record>(record: Record | undefined) {
  if (!record) throw new Refusal('There is nothing under this id.')
  return record
}

export const findLeague = ({ query }: Named) =>
  found(store.leagues.find(({ clubId }) => clubId === Number(query.clubId)))

export const findSeries = ({ query }: Named) =>
  found(store.seriesList.find(({ seriesID }) => seriesID === Number(query.seriesId)))

export const findTeam = ({ query }: Named) => found(store.teams.find(({ teamID }) => teamID === Number(query.teamId)))

export const findMatch = ({ query }: Named) =>
  found(store.matches.find(({ facts }) => facts.matchId === Number(query.matchId)))

/** A fixture goes by its match once that is being scored. */
export const findFixture = ({ query }: Named) =>
  found(
    store.fixtures.find(({ matchId, fixtureId }) =>
      Number(query.matchId) ? matchId === Number(query.matchId) : fixtureId === Number(query.fixtureId),
    ),
  )
