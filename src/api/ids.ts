export type Id = number | string

/** The same id comes as a number here and as a text there. */
export const isSameId = (one?: Id, other?: Id) => one !== undefined && String(one) === String(other)

export interface LeagueIds {
  clubId?: Id
}

export interface SeriesIds extends LeagueIds {
  seriesId?: Id
}

export interface TeamIds extends SeriesIds {
  teamId?: Id
}

/** Lists come in pages; the offset is the number of rows that are held. */
export interface Paging {
  limit?: number
  offSet?: number
}

export interface MatchIds {
  clubId: Id
  matchId: Id
}

export interface FixtureIds {
  clubId: Id
  fixtureId: Id
}
