import type { MatchIds } from '#/api/ids'
import type { MatchHeaders } from '#/api/matches'
import { openScreen } from '#/navigation/navigate'
import { scorecardLink } from '#/screens/shared/webLinks'

/** Begins a post that leads to a match's scorecard. */
export function postAboutMatch({ clubId, matchId }: MatchIds, headers?: MatchHeaders) {
  const link = scorecardLink({ clubId, matchId })
  const teams = `${headers?.teamOneName ?? ''} and ${headers?.teamTwoName ?? ''}`
  openScreen('ManagePostScreen', {
    mode: 'Add',
    clubId: String(clubId),
    matchId: String(matchId),
    post: `Hey! Check this match between ${teams} on Orvello. <br>Scorecard: <a href="${link}" target="_new"> ${link} </a>`,
  })
}
