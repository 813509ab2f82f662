/*
 * Builds the detail page and the header of a match, gives its par score, and deletes its score
 * card. Each handler starts from findMatch and puts together the live match, its fixture and the
 * teams and players in the store. Sides are addressed by position throughout, 0 for team one and 1
 * for team two. Deleting also resets the fixture, because the match and its fixture are stored
 * separately.
 */
import { formatTimeTo12Hour } from '#/core/dates'

import { ballsPerOver, inningsTotal, mvpRanking, parScore, playedFor, resultOf, toBalls } from '../figures'
import { matchRecord, namesOf, type LiveMatch } from '../liveMatches'
import { findMatch } from '../lookups'
import type { Routes } from '../routing'
import { umpireNames } from '../schedule'
import { signedIn } from '../session'
import { store } from '../store'

/**
 * If team 4 won the toss and also bats first, it chose to bat; if team 9 bats first instead, team
 * 4 chose to field. When no side matches the toss winner the text is empty.
 */
function tossOf({ facts, sides }: LiveMatch) {
  const winner = sides.find(({ teamId }) => teamId === facts.tossWon)
  return winner
    ? `${winner.name} won the toss and chose to ${facts.battingFirst === facts.tossWon ? 'bat' : 'field'}`
    : ''
}

export const matchInfoRoutes: Routes = {
  'GET /core/match/getMatchInfo': (request) => {
    const match = findMatch(request)
    const { teamOne, teamTwo, teamOneName, teamTwoName, overs, ...record } = matchRecord(match)
    // Squads are looked up in the order of the sides, so one index means the same team in both.
    // Both teams must still be in the store, since the captains are read from them without a
    // check.
    const squads = match.sides.map(({ teamId }) => store.teams.find(({ teamID }) => teamID === teamId)!)
    // The players come out in the order of the store, not in that of the line-up.
    const playersOf = (isShown: (id: number) => boolean) =>
      store.players
        .filter(({ playerID }) => isShown(playerID))
        .map(({ playerID, firstName, lastName, profilepic_file_path, playingRole }) => ({
          playerID,
          playerName: `${firstName} ${lastName}`,
          profilepic_file_path,
          role: playingRole,
        }))
    const players = (side: 0 | 1) => playersOf((id) => match.sides[side].players.includes(id))
    // These are the members of the squad who are not in the side for this match.
    const others = (side: 0 | 1) =>
      playersOf((id) => squads[side]!.squad.includes(id) && !match.sides[side].players.includes(id))
    const { umpire1Id, time } = match.fixture
    // Without a chosen player, or with one missing from the ranking, this is undefined, and so is
    // manOfTheMatch below.
    const best = mvpRanking(match).find(({ playerId }) => playerId === match.playerOfTheMatch)
    return {
      fixtureId: match.fixture.fixtureId,
      teamOne,
      teamTwo,
      teamOneName,
      teamTwoName,
      team1Players: players(0),
      team2Players: players(1),
      team1NonPlayingPlayers: others(0),
      team2NonPlayingPlayers: others(1),
      team1Captain: squads[0]!.captain,
      team2Captain: squads[1]!.captain,
      team1WicketKeeper: record.team1WicketKeeper,
      team2WicketKeeper: record.team2WicketKeeper,
      seriesName: record.seriesName,
      seriesType: record.seriesType,
      matchType: match.fixture.matchType,
      matchOvers: overs,
      timings: formatTimeTo12Hour(time),
      umpires: umpire1Id ? Object.values(namesOf([umpire1Id])).join() : '',
      canUpdateMatchSummary: 1,
      canCreateUmpireReport: 1,
      canCreateCaptainReport: 1,
      manOfTheMatch: best && {
        playerName: `${best.fName} ${best.lName}`,
        teamName: match.sides[playedFor(match, 0).includes(best.playerId) ? 0 : 1].name,
        profilePicFilePath: best.profilePicURL,
        runsScored: best.runsScored,
        wickets: best.wickets,
        catches: best.catches,
      },
    }
  },
  'GET /core/match/getMatchInfoHeaders': (request) => {
    // The first innings counts as completed as soon as the second has a ball: with 0 balls in
    // innings 2 the flag is 0, and from the first ball on it is 1. All four innings are asked for,
    // whatever the kind of match.
    const match = findMatch(request)
    const { fixture, facts } = match
    const [one, two] = match.sides
    const { umpire1Name, umpire2Name } = umpireNames(fixture)
    const logo = (id: number) => store.teams.find(({ teamID }) => teamID === id)?.logo_file_path
    return {
      matchID: facts.matchId,
      fixtureId: fixture.fixtureId,
      teamOneName: one.name,
      teamTwoName: two.name,
      t1_logo_file_path: logo(one.teamId),
      t2_logo_file_path: logo(two.teamId),
      innings1Total: inningsTotal(match, 1),
      innings2Total: inningsTotal(match, 2),
      innings3Total: inningsTotal(match, 3),
      innings4Total: inningsTotal(match, 4),
      isFollowOn: Number(facts.isFollowon),
      matchOvers: facts.overs,
      isDls: facts.isDls,
      t2Target: facts.t2Target,
      // The match record has overs here, and this one balls.
      t2RevisedOvers: toBalls(facts.t2RevisedOvers, ballsPerOver(facts)),
      isComplete: facts.isComplete,
      status: facts.status,
      result: resultOf(match)?.text ?? '',
      location: fixture.ground,
      matchType: fixture.matchType,
      matchDate: facts.matchDate,
      isFirstInningsCompleted: Number(inningsTotal(match, 2).balls > 0),
      tossDetails: tossOf(match),
      live_streaming_link: match.streams ?? '',
      matchDocLinks: match.documents ?? [],
      canDeleteScoreCard: 1,
      umpire1Name,
      umpire2Name,
    }
  },
  'GET /core/scoring/livescore/dlParScoreBallByBall': (request) => parScore(findMatch(request)),
  'GET /core/admin/deleteScoreCard': (request) => {
    signedIn(request)
    const match = findMatch(request)
    store.matches = store.matches.filter((other) => other !== match)
    // This puts the fixture back into the state of a newly created one. With matchId at 0 it is
    // listed among the fixtures to come again, and createMatch accepts it once more.
    Object.assign(match.fixture, { matchId: 0, isComplete: 0, status: '' })
  },
  /** Chooses what the broadcast shows of the match. */
  'GET /core/match/matchOverlayConfig': (request) => {
    signedIn(request)
    findMatch(request)
  },
}
