/*
 * Gives fixed parameters for the screens that can't open bare, built from the service's sample
 * data and a few literals. The mapped type picks those routes out of both route lists, so the
 * compiler asks for an entry as soon as a route comes to need parameters, and refuses one for a
 * route that doesn't. One match, one fixture, one series and two conversations are shared by
 * reference among the entries, so screens about the same thing are told the same ids, and an edit
 * to a shared value reaches the entries that use it.
 */
import type { ChatConversation } from '#/api/chat'
import type { AuthRoutes, RootRoutes } from '#/navigation/routes'

import { assessments } from '../service/data/assessments'
import { articles, documents, news } from '../service/data/content'
import { fixtures } from '../service/data/leagues'

/**
 * An intersection, so that `keyof` sees the names of both lists; a union would leave only the
 * names they have in common.
 */
type Routes = RootRoutes & AuthRoutes
/**
 * A key renamed to `never` drops out. That happens where `undefined` fits the parameters: `{ id:
 * number } | undefined` goes, while `{ clubId: number }` stays and must be given below.
 */
type Params = { [Route in keyof Routes as undefined extends Routes[Route] ? never : Route]: Routes[Route] }

/**
 * Shared by the match, the series and the entries that take a club alone, so they stay in one
 * club.
 */
const clubId = 38131
/** It is in its third over. */
const match = { clubId, matchId: 9100 }
/**
 * `match` is spread last, so its `clubId` and `matchId` win over those of the sample fixture; the
 * other fields, `fixtureId` 503 among them, stay as the sample has them. The `!` only quiets the
 * compiler, so the sample data has to keep a fixture 503.
 */
const fixture = { ...fixtures.find(({ fixtureId }) => fixtureId === 503)!, ...match }
const series = { clubId, seriesId: 72 }
/**
 * User 7 is the one the entries with `userId: 7` are about; 8 is the other side of the talk, and
 * so stands in `otherUserId` as well as in `members`.
 */
const chat: ChatConversation = { conversationId: 1, otherUserId: 8, otherUserName: 'Ann Archer', members: [7, 8] }
/**
 * User 7 is an admin here as well as a member.
 */
const group: ChatConversation = { conversationId: 2, groupName: 'Lions Squad', groupAdmins: [7], members: [7, 8, 9] }

/** What the screens are told that can't open without, out of the sample data. */
export const screenParams: Params = {
  ChangePasswordScreen: { type: 'login', userId: 7 },
  TellUsAboutYourselfScreen: { authToken: 'token', userName: 'sam' },
  ScoringScreen: match,
  tossScreen: match,
  WicketsScreenV1: match,
  EditBallsScreenV1: match,
  'ADD COMMENT': match,
  'add/remove players': match,
  'Add Impact Player': match,
  'Remove Players': match,
  'Replace Wicket Keeper': match,
  'DL Interruptions': match,
  DrsThirdUmpireScreen: match,
  'Overlay Controls': match,
  'Player of the match': match,
  PlayerOfTheMatch: match,
  Actions: match,
  'Select Comment': { ...match, title: 'Cover' },
  Extras: { ...match, callBack() {} },
  'Pitch Map': { ...match, data: { ballType: 'Good Ball', runs: 1 } },
  'Wagon Wheel': { ...match, data: { ballType: 'Good Ball', runs: 1 } },
  'PARSCORE CHART': match,
  AddBallsScreen: { ...match, innings: 1, over: 0 },
  leagueSelectionsScreen: { type: 'scoring' },
  liveScoringScreen: { type: 'scoring' },
  matchPreviewScreen: { fixture },
  playerSelectionScreen: { fixture },
  CreateMatchInfo: { fixture },
  ChangeScorerScreen: { fixture },
  AddPlayersFromClub: match,
  'Add Players from Club': match,
  UpdateMatchSummaryScreen: { ...match, fixtureId: fixture.fixtureId, type: 'scoring' },
  ScoreCardScreen: { match },
  ScorecardDocumentsScreen: { links: documents.map(({ url }) => url) },
  CaptainMatchReportScreen: match,
  UmpireMatchReportScreen: match,
  AssessmentInstructionsScreen: { assessment: assessments[0]! },
  AssessmentScreen: { assessment: assessments[0]! },
  TeamMembersAvailabiltyScreen: { clubId, fixtureId: 504 },
  Sponsors: { clubId },
  WebViewScreen: { link: 'http://localhost/terms.do' },
  NewsDetailsScreen: { item: news[0]! },
  NewsScreen: { clubId },
  BlogsScreen: { clubId },
  BlogDetailsScreen: { clubId, item: articles[0]! },
  'Player Performance Screen': {
    ...match,
    playerType: 'batter',
    selectedPlayerData: { playerId: 401, name: 'Liam Marsh', details: [12, 9, 2, 0, 133.33] },
  },
  'Each album': { clubId, albumId: 1, albumName: 'Opening day' },
  'Batting Stats': series,
  'Bowling Stats': series,
  'Fielding Stats': series,
  'Top Performer of Series': series,
  LeagueTeamTabs: { ...series, teamId: 21 },
  LeagueSeriesTabs: series,
  UserProfileTabs: { userId: 8 },
  ConnectionsScreen: { userId: 7 },
  FollowersScreen: { userId: 7 },
  CreateOrUpdateTeamScreen: { clubId, screenTitle: 'Update Team', teamId: 21 },
  ApprovePlayersScreen: { clubId },
  PlayerProfileClaimScreen: { clubId },
  CreateTeamPlayers: { ...series, teamId: 21 },
  ProfileOtpScreen: { type: 'email', email: 'sam@merrowfield.example' },
  ManageSeriesScreen: { ...series, mode: 'Edit', type: 'standard' },
  ManageAdvancedSeriesScreen: { ...series, mode: 'Edit' },
  ManageFixtureScreen: { ...series, mode: 'Edit', fixtureData: fixtures[6]! },
  ConversationScreen: { conversation: chat },
  GroupInformationScreen: { conversation: group },
  ViewMembersScreen: { conversation: group },
  MediaLinkDocsScreen: { conversation: group },
  AddGroupMembersScreen: { type: 'AddMember', conversation: group },
  ShareWithScreen: { selectedMessages: [{ msgType: 'TEXT', text: 'Nets at six' }] },
  PostDetailsScreen: { postId: 423 },
  PostPollDetailsScreen: { postId: 423, areTagsLinks: true, selectedIndex: 0 },
  ManagePostScreen: { mode: 'Edit', postId: 423 },
  ManagePollScreen: { mode: 'Add' },
  FixtureDetailsScreen: { clubId, schedule: fixtures[6]! },
  ImagePreviewScreen: { conversation: chat, imageUrl: 'http://localhost/images/ball.svg', onPressMore() {} },
  HashTagPostsScreen: { hashTag: '#nets' },
}
