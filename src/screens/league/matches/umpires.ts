import type { FixtureListItem } from '#/api/fixtures'

/** A place that a team fills, with the player who stands there for it. */
const ofTeam = (team?: string, player?: string) => (team && player ? `${player} (${team})` : team)

/** Everybody who umpires a fixture. */
export const umpiresOf = (fixture: FixtureListItem) =>
  [
    fixture.umpire1Name,
    fixture.umpire2Name,
    fixture.umpire3Name,
    fixture.umpire4Name,
    ofTeam(fixture.umpire1, fixture.umpire1TPName),
    ofTeam(fixture.umpire2, fixture.umpire2TPName),
  ]
    .filter(Boolean)
    .join(', ')
