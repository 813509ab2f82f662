import { ballsPerOver, inningsTotal, mvpRanking, resultOf, toBalls } from '../figures'
import { matchRecord } from '../liveMatches'
import { findMatch } from '../lookups'
import type { Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

export const matchInfoRoutes: Routes = {
  'GET /core/match/getMatchInfo': (request) => {
    const match = findMatch(request)
    const { teamOne, teamTwo, teamOneName, teamTwoName, overs, ...record } = matchRecord(match)
    const players = (side: 0 | 1) =>
      store.players
        .filter(({ playerID }) => match.sides[side].players.includes(playerID))
        .map(({ playerID, firstName, lastName, profilepic_file_path, playingRole }) => ({
          playerID,
          playerName: `${firstName} ${lastName}`,
          profilepic_file_path,
          role: playingRole,
        }))
    const ranking = mvpRanking(match)
    // Until somebody is chosen, whoever did most in a finished match.
    const best =
      ranking.find(({ playerId }) => playerId === match.playerOfTheMatch) ??
      ranking.slice(0, 1).find(({ totalPoints }) => match.facts.isComplete && totalPoints > 0)
    return {
      fixtureId: match.fixture.fixtureId,
      teamOne,
      teamTwo,
      teamOneName,
      teamTwoName,
      team1Players: players(0),
      team2Players: players(1),
      team1WicketKeeper: record.team1WicketKeeper,
      team2WicketKeeper: record.team2WicketKeeper,
      seriesName: record.seriesName,
      seriesType: record.seriesType,
      matchType: match.fixture.matchType,
      matchOvers: overs,
      canUpdateMatchSummary: 1,
      manOfTheMatch: best && {
        playerName: `${best.fName} ${best.lName}`,
        teamName: match.sides.find(({ players }) => players.includes(best.playerId))?.name,
        profilePicFilePath: best.profilePicURL,
        runsScored: best.runsScored,
        wickets: best.wickets,
        catches: best.catches,
      },
    }
  },
  'GET /core/match/getMatchInfoHeaders': (request) => {
    const match = findMatch(request)
    const { fixture, facts } = match
    const [one, two] = match.sides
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
    }
  },
  /** Chooses what the broadcast shows of the match. */
  'GET /core/match/matchOverlayConfig': (request) => {
    signedIn(request)
    findMatch(request)
  },
}
