import { escapeUTF8 } from 'entities/escape'

import type { MatchIds } from '#/api/ids'
import type { MatchHeaders } from '#/api/matches'
import { decodeEntities } from '#/core/decodeEntities'
import { openScreen } from '#/navigation/navigate'
import { scorecardLink } from '#/screens/shared/webLinks'

/** A name as HTML shows it. Others write names: no tag in one may get into the user's post. */
const asHtml = (name?: string) => escapeUTF8(decodeEntities(name))

/** Begins a post that leads to a match's scorecard. */
export function postAboutMatch({ clubId, matchId }: MatchIds, headers?: MatchHeaders) {
  const link = scorecardLink({ clubId, matchId })
  const teams = `${asHtml(headers?.teamOneName)} and ${asHtml(headers?.teamTwoName)}`
  openScreen('ManagePostScreen', {
    mode: 'Add',
    clubId: String(clubId),
    matchId: String(matchId),
    post: `Hey! Check this match between ${teams} on Orvello. <br>Scorecard: <a href="${link}" target="_new"> ${link} </a>`,
  })
}
