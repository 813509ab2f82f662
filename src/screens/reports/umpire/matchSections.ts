/*
 * Builds the cards that the umpires' forms have in common: three read-only ones about the match
 * and one for uploading documents. Each get function turns the record into rows of title and
 * value, and matchSections wraps the rows in titled cards. Most rows show '-' for what is absent;
 * with || an empty text counts as absent too, with ?? only null and undefined do.
 */
import type { UmpireMatchReport } from '#/api/reports'
import { getMatchType } from '#/core/cricketTables'
import type { Translate } from '#/i18n'

import { detailsCard, type MatchDetailRow } from '../RenderMatchDetails'
import { card } from '../reportForm'

/** What all umpires' reports show of the match itself. */

const getMatchDetails = (match: UmpireMatchReport): MatchDetailRow[] => [
  { title: match.series ? 'Series' : 'Division', value: match.series || (match.division ?? '-') },
  { title: 'Venue', value: match.venue ?? '-' },
  { title: 'Scheduled Match Date', value: match.matchDate || '-' },
  { title: 'Scheduled Match Time', value: match.scheduleTime || '-' },
  { title: 'Home Team', value: match.team1Name ?? '-' },
  { title: 'Home Team Captain', value: match.teamOneCaptain ?? '-' },
  { title: 'Away Team', value: match.team2Name ?? '-' },
  { title: 'Away Team Captain', value: match.teamTwoCaptain ?? '-' },
]

const getMatchOfficials = (match: UmpireMatchReport): MatchDetailRow[] => [
  { title: 'Umpire 1', value: match.umpire1Name ?? '-' },
  { title: 'Umpire 1 email', value: match.umpire1Email ?? '-' },
  { title: 'Umpire 2', value: match.umpire2Name ?? '-' },
  { title: 'Umpire 2 email', value: match.umpire2Email ?? '-' },
  { title: 'Scorer Name', value: match.scorerName ?? '-' },
  { title: 'Scorer Email', value: match.scorerEmail ?? '-' },
]

/**
 * With ?? a total or a number of points that is 0 stays 0 and does not become '-'. The last three
 * rows pass their values on without a dash. A matchType of null is turned into undefined before
 * the lookup.
 */
const getMatchSummary = (match: UmpireMatchReport): MatchDetailRow[] => [
  { title: 'Toss Won By', value: match.tossWon ?? '-' },
  { title: 'Match Type', value: getMatchType(match.matchType ?? undefined) ?? '-' },
  { title: 'Result', value: match.result ?? '-' },
  { title: 'Overs-1st innings', value: match.teamOneOvers ?? '-' },
  { title: 'Home Team Total Score', value: match.teamOneTotal ?? '-' },
  { title: 'Home Team Points', value: match.teamOnePoints ?? '-' },
  { title: 'Overs-2nd innings', value: match.teamTwoOvers ?? '-' },
  { title: 'Away Team Total Score', value: match.teamTwoTotal ?? '-' },
  { title: 'Away Team Points', value: match.teamTwoPoints ?? '-' },
  { title: 'DLS Used', value: match.dlsUsed },
  { title: 'Overs Reduced', value: match.oversReduced },
  { title: 'Target Reduced', value: match.revisedTarget },
]

/**
 * Gives an empty list without a record, so that the forms can spread the result among their own
 * cards in either case.
 */
export const matchSections = (match: UmpireMatchReport | undefined, t: Translate) =>
  match
    ? [
        detailsCard(t('MATCH_DETAILS'), getMatchDetails(match)),
        detailsCard(t('MATCH_OFFICIALS'), getMatchOfficials(match)),
        detailsCard(t('MATCH_SUMMARY'), getMatchSummary(match)),
      ]
    : []

/**
 * Typed by docLinks alone, the one field it touches, so it fits each form whose values have that
 * member.
 */
export const documents = (t: Translate) =>
  card<{ docLinks: string[] }>(t('UPLOAD_DOCUMENTS'), [{ type: 'upload', identifier: 'docLinks' }])
