/*
 * Builds the sample leagues, series, teams, players and fixtures when the module loads, and
 * exports the builders for adding more. Records point to each other by id: a fixture to its teams,
 * a team to its series and a series to its league. The team and fixture builders follow these ids
 * through the lists, so series must be defined before teams and teams before fixtures. Series days
 * move with the sample season, while some fixtures are set by the real clock.
 */
import type { FixtureArrangements } from '#/api/fixtures'
import type { SeriesSettings } from '#/api/seriesSettings'
import type { FixtureDetails, PlayerId } from '#/scoring/engine/stateTypes'

import { localDay, seasonDay } from './days'
import { grounds } from './season'

export interface League {
  clubId: number
  clubName: string
  location: string
  /** What the user has to do with it; empty for a league that he isn't in. */
  role: 'Playing' | 'Following' | ''
  sport: string
  status: string
  isAcademy: 0 | 1
  allowPlayerCustomId: 0 | 1
  logoFilePath: string
  backGroundImagePath: string
  aboutClub: string
  currentSeries: string
}

export interface Series {
  seriesID: number
  clubId: number
  seriesName: string
  seriesType: string
  /**
   * `newSeries` takes it from the end of `startDate` unless it is given.
   */
  year: string
  /** The series that a division belongs to. */
  parentSeriesId: number
  /**
   * A series that stands alone has 0 as its parent's id and no name here.
   */
  parentSeriesName: string
  startDate: string
  ballType: string
  logoPath: string
  backGroundImagePath: string
}

export interface Team {
  teamID: number
  clubId: number
  seriesId: number
  teamName: string
  teamCode: string
  teamDescription: string
  logo_file_path: string
  backGroundImagePath: string
  /**
   * Ids from `allPlayers`. A player may be in several squads, as 101 is in teams 11, 31 and 501.
   */
  squad: PlayerId[]
  captain: PlayerId
  wicketKeeper: PlayerId
  /** In a series with several groups. */
  groupId?: number
}

export interface Player {
  playerID: PlayerId
  firstName: string
  lastName: string
  playingRole: string
  battingStyle?: string
  bowlingStyle?: string
  jerseyNumber: string
  profilepic_file_path: string
}

/** A game that is planned or under way, with what is agreed for it. */
export type Fixture = FixtureDetails &
  FixtureArrangements &
  Required<Pick<FixtureDetails, 'seriesId' | 'seriesType' | 'teamOne' | 'teamTwo'>> & {
    maxOvers: number
    maximumPlayers: number
    umpire1Id: PlayerId
    /**
     * The id of a team and not of a player: in fixture 502 it is 11, the Red Hawks.
     */
    umpire2TeamId: number
  }

/**
 * Depends on the name alone, so teams of the same name in different series share a logo: both Red
 * Hawks use `Red-Hawks.svg`.
 */
const logo = (name: string) => `/documentsRep/logos/${name.replaceAll(' ', '-')}.svg`

/**
 * `details` is spread last and so replaces any default. The name goes into `aboutClub` as HTML, so
 * it has to be written as HTML text.
 */
export const league = (
  clubId: number,
  clubName: string,
  details: Pick<League, 'location' | 'role' | 'currentSeries'> & Partial<League>,
): League => ({
  clubId,
  clubName,
  sport: 'Cricket',
  status: 'active',
  isAcademy: 0,
  allowPlayerCustomId: 0,
  logoFilePath: logo(clubName),
  backGroundImagePath: '/documentsRep/banners/ground-banner.svg',
  aboutClub: `<p><b>${clubName}</b> has brought weekend cricketers together since 1987.</p>`,
  ...details,
})

/** The league of international cricket, which the app knows by its id. */
export const internationalClubId = 11707

export const leagues = [
  league(38131, 'Merrowfield League', { location: 'Merrowfield', role: 'Playing', currentSeries: 'Midweek League' }),
  league(12, 'Riverside Cricket League', { location: 'Riverside', role: 'Playing', currentSeries: 'Summer League' }),
  league(1, 'Harbour Cricket Association', { location: 'Port Alder', role: 'Following', currentSeries: 'Summer Cup' }),
  league(internationalClubId, 'International Cricket', { location: '', role: '', currentSeries: 'Northern Trophy' }),
]

/**
 * `startDate` is taken out first because the year is cut from it: "04/01/2026" gives "2026".
 * Whatever else is passed, not only the parent, is spread last and wins over the defaults.
 */
export const newSeries = (
  seriesID: number,
  clubId: number,
  seriesName: string,
  seriesType: string,
  { startDate = seasonDay('04/01/2026'), ...parent }: Partial<Series> = {},
): Series => ({
  seriesID,
  clubId,
  seriesName,
  seriesType,
  startDate,
  year: startDate.slice(-4),
  parentSeriesId: 0,
  parentSeriesName: '',
  ballType: 'Leather Ball',
  logoPath: logo(seriesName),
  backGroundImagePath: '',
  ...parent,
})

/**
 * Moves with the season like the default start, so these series stay a year behind the others.
 */
const lastYear = { startDate: seasonDay('04/01/2025') }
/**
 * Has to repeat the id and name of the Premier League in the list below, as nothing here looks
 * them up.
 */
const premierLeague = { parentSeriesId: 61, parentSeriesName: 'Premier League' }

/**
 * Lookups take the first match, so each `seriesID` may appear only once.
 */
export const seriesList = [
  newSeries(70, 38131, 'Spring Cup', 'Ten10'),
  newSeries(71, 38131, 'Sunday Cup', 'Ten10'),
  newSeries(72, 38131, 'Midweek League', 'Twenty20'),
  newSeries(73, 12, 'Summer League', 'One Day'),
  newSeries(60, 38131, 'Evening Sixes', 'Ten10', lastYear),
  newSeries(61, 38131, 'Premier League', 'One Day'),
  newSeries(62, 38131, 'Division A', 'One Day', premierLeague),
  newSeries(63, 38131, 'Division B', '100b', premierLeague),
  newSeries(65, 38131, 'Winter Nets', 'Ten10'),
  newSeries(64, 38131, 'Merrow Shield', 'Test', lastYear),
  newSeries(7, 1, 'Summer Cup', 'Twenty20'),
  newSeries(90, internationalClubId, 'Northern Trophy', 'Twenty20'),
  newSeries(91, internationalClubId, 'Scotland &amp; Ireland, One Day Series', 'One Day'),
]

/** What differs from the usual rules of a format, by series id. */
export const sampleRules: [seriesId: number, rules: Partial<SeriesSettings>][] = [
  [60, { maxOvers: 5, maxPlayers: 6 }],
  [65, { groups: 2 }],
  [70, { maxOvers: 2 }],
  [71, { maxOvers: 2, maxPlayers: 4 }],
  [91, { maxOvers: 50 }],
]

/**
 * The three lists have 3, 4 and 5 entries and are walked through side by side, so a combination
 * comes again only after 60 players of one call. Player 105, at index 4, becomes a Bowler who bats
 * right-handed and bowls Left Arm Fast. A change in the length of a list reassigns its values
 * among the players.
 */
const roles = ['Batter', 'Bowler', 'All Rounder']
const battingStyles = ['Right Handed Batter', 'Right Handed Batter', 'Left Handed Batter', 'Right Handed Batter']
const bowlingStyles = ['Right Arm Medium', 'Right Arm Fast', 'Left Arm Off Spin', 'Right Arm Leg Spin', 'Left Arm Fast']

/** Players with ids and shirt numbers that count up. */
const players = (firstId: number, firstShirt: number, names: string): Player[] =>
  names.split(', ').map((name, index) => {
    const [firstName = '', lastName = ''] = name.split(' ')
    return {
      playerID: firstId + index,
      firstName,
      lastName,
      playingRole: roles[index % roles.length]!,
      battingStyle: battingStyles[index % battingStyles.length],
      bowlingStyle: bowlingStyles[index % bowlingStyles.length],
      jerseyNumber: String(firstShirt + index),
      profilepic_file_path: `/documentsRep/profiles/${firstName}-${lastName}.svg`,
    }
  })

/**
 * Twelve first and eleven last names have no common divisor, so pairing them in step gives 132
 * different names, more than the 114 needed. Index 11 is Leon Abbott and index 12 is Alma Barlow.
 */
const firstNames = [
  'Alma',
  'Boris',
  'Carl',
  'Dora',
  'Edwin',
  'Frida',
  'Gavin',
  'Hugo',
  'Inga',
  'Jasper',
  'Karin',
  'Leon',
]
/**
 * `moreNames` has the lengths 12 and 11 written into it, so they must change together with these
 * lists.
 */
const lastNames = ['Abbott', 'Barlow', 'Calder', 'Denby', 'Eaton', 'Farrow', 'Garner', 'Holt', 'Ivory', 'Keane', 'Lowe']

/** As many names as the larger teams need, none of them twice. */
const moreNames = (count: number) =>
  Array.from({ length: count }, (_, i) => `${firstNames[i % 12]} ${lastNames[i % 11]}`).join(', ')

/**
 * Ids count up within a row, and the squads below name them by number. A name inserted in the
 * middle moves the ids after it, and a seventh name in the row from 101 would take 107 from the
 * next one. The 114 names at the end fill 1001 to 1114, just as many as the squads use.
 */
export const allPlayers = [
  ...players(101, 1, 'Ann Archer, Ben Brook, Cal Crane, Dan Drake, Ida Irwin, Jon Jolly'),
  ...players(107, 7, 'Kit Kerr, Lea Long, Max Moss, Ned Nash, Oli Orr, Pia Platt'),
  ...players(201, 21, 'Eli East, Fay Fox, Gus Gray, Hal Hunt, Quin Quill, Rae Reed'),
  ...players(207, 27, 'Sid Stone, Tess Todd, Uma Unwin, Vic Vale, Wes Wood, Zoe Yates'),
  ...players(301, 1, 'Arun Mehta, Bill Carter, Chloe Dunn, Dev Patel, Emma Frost, Finn Hale'),
  ...players(307, 7, 'Grace Hill, Harry Ives, Isla Jones, Jack King, Kavya Rao'),
  ...players(401, 41, 'Liam Marsh, Mia North, Noor Khan, Omar Page, Paul Quist, Ravi Shah'),
  ...players(407, 47, 'Sara Thorn, Tom Usher, Vera Wells, Will Young, Zara Adams'),
  ...players(700, 77, 'Sam Field'),
  ...players(900, 0, 'Una Grant, Ivo Lamb'),
  ...players(1001, 1, moreNames(114)),
]

/**
 * Both ends are included, so 101 to 112 gives twelve ids.
 */
const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index)

/** Has no players yet. */
export const newTeam = (teamID: number, { clubId, seriesID }: Series, teamName: string): Team => ({
  teamID,
  clubId,
  seriesId: seriesID,
  teamName,
  teamCode: teamName.slice(0, 3).toUpperCase(),
  teamDescription: `${teamName} have played at Merrow Park since 1987.`,
  logo_file_path: logo(teamName),
  backGroundImagePath: '',
  squad: [],
  captain: 0,
  wicketKeeper: 0,
})

/**
 * The first of the squad is captain unless another is named. Team 21 names 700, who stands last in
 * its squad, while team 35 with the same squad gets 301.
 */
const team = (
  teamID: number,
  seriesId: number,
  teamName: string,
  squad: PlayerId[],
  wicketKeeper: PlayerId,
  captain = squad[0]!,
): Team => {
  // The `!` relies on the series being in `seriesList`; with an unknown id `newTeam` would throw
  // while the module loads.
  const series = seriesList.find(({ seriesID }) => seriesID === seriesId)!
  return { ...newTeam(teamID, series, teamName), squad, captain, wicketKeeper }
}

/**
 * A club that plays in two series has a team id for each. The generated squads follow one another
 * without a gap: Birches, at index 1, is team 42 with 1029 to 1034 and wicketkeeper 1030, and
 * Nepal, at index 2, is team 93 with 1093 to 1103 and wicketkeeper 1097.
 */
export const teams = [
  team(11, 70, 'Red Hawks', range(101, 112), 105),
  team(12, 70, 'Blue Jays', range(201, 212), 205),
  team(13, 70, 'Cranes', [111, 112, 211, 212], 111),
  team(501, 71, 'Lions', range(101, 104), 103),
  team(502, 71, 'Tigers', range(201, 204), 203),
  team(21, 72, 'Otters', [...range(301, 311), 700], 305, 700),
  team(22, 72, 'Harriers', range(401, 411), 405),
  team(4, 7, 'Harbour Gulls', range(301, 311), 305),
  team(23, 72, 'Kestrels', range(1001, 1011), 1005),
  team(24, 72, 'Badgers', range(1012, 1022), 1016),
  team(31, 62, 'Red Hawks', range(101, 112), 105),
  team(32, 62, 'Blue Jays', range(201, 212), 205),
  team(33, 63, 'Kestrels', range(1001, 1011), 1005),
  team(34, 63, 'Badgers', range(1012, 1022), 1016),
  team(35, 64, 'Otters', [...range(301, 311), 700], 305),
  team(36, 64, 'Harriers', range(401, 411), 405),
  ...['Alders', 'Birches', 'Cedars', 'Elms', 'Hollies', 'Maples', 'Oaks', 'Willows'].map((name, index) =>
    team(41 + index, 60, name, range(1023 + 6 * index, 1028 + 6 * index), 1024 + 6 * index),
  ),
  ...['Scotland', 'Ireland', 'Nepal', 'Denmark'].map((name, index) =>
    team(91 + index, 90, name, range(1071 + 11 * index, 1081 + 11 * index), 1075 + 11 * index),
  ),
  team(95, 91, 'Scotland', range(1071, 1081), 1075),
  team(96, 91, 'Ireland', range(1082, 1092), 1086),
]

/**
 * Both are in `allPlayers` but in no squad, so no team of theirs takes part in a match that they
 * are given.
 */
export const umpires: PlayerId[] = [900, 901]

export const fixture = (
  fixtureId: number,
  [teamOne, teamTwo]: [number, number],
  details: Pick<Fixture, 'date' | 'time' | 'maxOvers'> & Partial<Fixture>,
): Fixture => {
  // The order of the ids is kept, so names and logos stay with the right side. Both teams have to
  // be in `teams` already.
  const [one, two] = [teamOne, teamTwo].map((id) => teams.find(({ teamID }) => teamID === id)!) as [Team, Team]
  // Series and league come from the first team alone, so both teams must belong to the same
  // series.
  const { clubId, seriesName, seriesType } = seriesList.find(({ seriesID }) => seriesID === one.seriesId)!
  // The ground's id is its position in `grounds` counted from 1, and a name that isn't in that
  // list gets 0.
  const { ground = 'Merrow Park' } = details
  return {
    clubId,
    fixtureId,
    matchId: 0,
    seriesId: one.seriesId,
    seriesName,
    seriesType,
    matchType: 'l',
    ground,
    groundId: grounds.indexOf(ground) + 1,
    teamOne,
    teamTwo,
    teamOneName: one.teamName,
    teamTwoName: two.teamName,
    t1_logo_file_path: one.logo_file_path,
    t2_logo_file_path: two.logo_file_path,
    isComplete: 0,
    status: '',
    maximumPlayers: 11,
    umpire1Id: 0,
    umpire2TeamId: 0,
    ...details,
  }
}

/** A day from today, as the service writes it. */
const dayAfter = (days: number) => {
  // Takes the real clock and not SAMPLE_DAY. `setDate` carries over the end of a month, so eight
  // days after 28 January is 5 February.
  const day = new Date()
  day.setDate(day.getDate() + days)
  return localDay(day)
}

/**
 * The days are worked out once, on loading, and don't move on while the service runs. Fixtures 500
 * to 503 lie two days before, five and seven days after, and on the day that the season is laid
 * around; from 504 on, those with a day count from the real today. Date or time can be "TBD", so
 * readers can't take them for parsable values.
 */
export const fixtures = [
  fixture(500, [501, 502], { date: seasonDay('05/03/2026'), time: '02:00:00.000 PM', maxOvers: 2, maximumPlayers: 4 }),
  fixture(501, [11, 12], { date: seasonDay('05/10/2026'), time: '02:30:00.000 PM', maxOvers: 2, umpire1Id: 900 }),
  fixture(502, [21, 22], { date: seasonDay('05/12/2026'), time: '06:00:00.000 PM', maxOvers: 20, umpire2TeamId: 11 }),
  fixture(503, [22, 21], { date: seasonDay('05/05/2026'), time: '06:00:00.000 PM', maxOvers: 20, umpire1Id: 901 }),
  fixture(504, [21, 23], { date: dayAfter(0), time: '06:30:00.000 PM', maxOvers: 20 }),
  fixture(505, [24, 21], { date: dayAfter(0), time: '11:45:00.000 PM', maxOvers: 20 }),
  fixture(506, [21, 24], { date: dayAfter(8), time: '06:30:00.000 PM', maxOvers: 20, umpire1Id: 900 }),
  fixture(507, [22, 23], { date: dayAfter(9), time: 'TBD', maxOvers: 20, umpire1Id: 900 }),
  fixture(508, [24, 22], { date: 'TBD', time: 'TBD', maxOvers: 20 }),
  fixture(509, [91, 94], { date: dayAfter(0), time: '02:00:00.000 PM', maxOvers: 20, ground: 'Aberdeen' }),
  fixture(510, [95, 96], { date: dayAfter(5), time: '11:00:00.000 AM', maxOvers: 50, ground: 'Belfast' }),
]
