import type { NavigatorScreenParams } from '@react-navigation/native'

import type { ChatConversation } from '#/api/chat'
import type { Assessment } from '#/api/assessments'
import type { FixtureListItem } from '#/api/fixtures'
import type { SelectedMatch } from '#/api/matches'
import type { MessageContent } from '#/api/messages'
import type { ArticleItem, NewsItem } from '#/api/news'
import type { BallEntry } from '#/scoring/engine/createBall'
import type { FixtureDetails } from '#/scoring/engine/stateTypes'
import type { StatsTableRow } from '#/screens/scorecard/tables/rows'

type Id = number | string

/** Whose profile: an account's, or a player's who may have none. */
export type ProfileIds = { userId: Id; playerId?: undefined } | { playerId: Id; userId?: undefined }

/** Tabs at the foot of the app. */
export type TabRoutes = {
  Home: { clubId?: Id; from?: 'bottomBar' } | undefined
  'My Games': { screen?: MyGamesTab } | undefined
  More: undefined
  International: undefined
  Score: { type: 'scoring' }
  Stream: { type: 'streaming' }
  Chat: undefined
}
export type TabRoute = keyof TabRoutes
export type MyGamesTab = 'Leagues' | 'Schedule' | 'Matches' | 'Teams'

export type DrawerRoutes = {
  AppStack: NavigatorScreenParams<TabRoutes> | undefined
}

interface MatchIds {
  clubId: number
  matchId: number
}

export interface ScoreCardRouteParams {
  /** The match as its opener knows it. */
  match: SelectedMatch
  /** True when opened from a live stream: the header then names the two teams. */
  showVideo?: boolean
  enableShare?: boolean
  showReload?: boolean
  initialTab?: number
}

export interface LiveScoringRouteParams {
  type: 'scoring' | 'streaming'
}

/** Players of the club join the running match that is named, or the teams of the one that is set up. */
interface ClubPlayersRouteParams {
  clubId: number
  matchId?: number
}

/** The leaderboards and the rankings of a series, or of one team in it. */
export interface LeaderboardRouteParams {
  clubId: Id
  seriesId: Id
  teamId?: Id
  /** Offers the other series of the league, or of one year. */
  showSeriesDropdown?: boolean
  year?: Id
  /** What the first tab ranks by, such as "Most Fours". */
  initialTab?: string
}

/** The conversation as its opener knows it; the list may know more by now. */
interface ConversationRouteParams {
  conversation: ChatConversation
}

type Mode = 'Add' | 'Edit'

/** Screens that open without params. */
type PlainRoute =
  | 'Post'
  | 'EditProfileScreen'
  | 'EditPhoneNumberScreen'
  | 'EditEmailScreen'
  | 'NewChatScreen'
  | 'NewGroupScreen'
  | 'SettingsScreen'
  | 'SearchScreen'
  | 'LocalStorageScreen'
  | 'CreateLeagueScreen'
  | 'WhatsNewScreen'
  | 'LiveStreamsScreen'
  | 'NotificationScreen'
  | 'RecommendedAssessmentsScreen'
  | 'AccountPreferencesScreen'
  | 'NotificationSettingsScreen'
  | 'PostLikeCommentsScreen'
  | 'ConnectionsFollowersScreen'
  | 'MessagesScreen'
  | 'QuillonScreen'
  | 'FluxenContactScreen'

/** Screens of a match that is scored, which open with its ids alone. */
type ScoringRoute =
  | 'ScoringScreen'
  | 'tossScreen'
  | 'WicketsScreenV1'
  | 'EditBallsScreenV1'
  | 'ADD COMMENT'
  | 'add/remove players'
  | 'Add Impact Player'
  | 'Remove Players'
  | 'Replace Wicket Keeper'
  | 'DL Interruptions'
  | 'DrsThirdUmpireScreen'
  | 'Overlay Controls'
  | 'Player of the match'
  | 'PlayerOfTheMatch'

/**
 * Every screen of the signed-in app by its route name, with the params that it reads. A later screen that reads params
 * moves its name from the list above down here.
 */
export type RootRoutes = Record<PlainRoute, undefined> &
  Record<ScoringRoute, MatchIds> & {
    myDrawer: NavigatorScreenParams<DrawerRoutes> | undefined
    /** `openExtras` shows what extras are worth at once. */
    Actions: MatchIds & { openExtras?: boolean }
    /** `title` is the direction of a shot. */
    'Select Comment': MatchIds & { title: string }
    /** `type` shows the wides or the no-balls alone. The choice goes to `callBack`. */
    Extras: MatchIds & { type?: 'Wide' | 'No Ball'; callBack: (delivery: BallEntry) => void }
    'Pitch Map': MatchIds & { data: BallEntry }
    'Wagon Wheel': MatchIds & { data: BallEntry; pitchMap?: string }
    'PARSCORE CHART': MatchIds
    leagueSelectionsScreen: LiveScoringRouteParams
    liveScoringScreen: LiveScoringRouteParams
    matchPreviewScreen: { fixture: FixtureDetails }
    playerSelectionScreen: { fixture: FixtureDetails }
    CreateMatchInfo: { fixture: FixtureDetails }
    AddPlayersFromClub: ClubPlayersRouteParams
    'Add Players from Club': ClubPlayersRouteParams
    ChangeScorerScreen: { fixture: FixtureDetails }
    UpdateMatchSummaryScreen: {
      clubId?: Id
      matchId?: number
      fixtureId?: number
      type?: LiveScoringRouteParams['type']
      /** Called in place of going back, with 1 when the match is complete. */
      onSuccess?: (isComplete: 0 | 1) => void
    }
    AddBallsScreen: MatchIds & { innings: number; over: number }
    ScoreCardScreen: ScoreCardRouteParams
    /** Paths of the service. */
    ScorecardDocumentsScreen: { links: string[] }
    CaptainMatchReportScreen: MatchIds
    UmpireMatchReportScreen: MatchIds
    AssessmentInstructionsScreen: { assessment: Assessment }
    AssessmentScreen: { assessment: Assessment }
    /** Told once the enquiry has been sent. */
    QuillonInquiryScreen: { setShowModal?: (isShown: boolean) => void } | undefined
    /** A fixture for which the user's team gathers; its match has been created once there is a `matchId`. */
    TeamMembersAvailabiltyScreen: { clubId?: Id; fixtureId?: Id; matchId?: Id }
    /** Without a league, the edition's own. Lists of leagues know the user's `role` in it. */
    LeagueTabs: { clubId?: Id; role?: string; from?: 'bottomBar' } | undefined
    Sponsors: { clubId: Id }
    WebViewScreen: { link: string; title?: string }
    NewsDetailsScreen: { item: NewsItem }
    NewsScreen: { clubId: Id }
    BlogsScreen: { clubId: Id }
    BlogDetailsScreen: { clubId: Id; item: ArticleItem }
    /** A row of a match's tables, and in which table it stands. */
    'Player Performance Screen': MatchIds & { selectedPlayerData: StatsTableRow; playerType: 'batter' | 'bowler' }
    'Each album': { albumId: number; clubId: Id; albumName: string }
    'Batting Stats': LeaderboardRouteParams
    'Bowling Stats': LeaderboardRouteParams
    'Fielding Stats': LeaderboardRouteParams
    'Top Performer of Series': LeaderboardRouteParams
    /** A team as it plays in one series. */
    LeagueTeamTabs: { clubId: Id; teamId: Id; seriesId?: Id }
    LeagueSeriesTabs: { clubId: Id; seriesId: Id }
    UserProfileTabs: ProfileIds
    ConnectionsScreen: ProfileIds
    FollowersScreen: { userId: Id }
    /** Changes the team that is named, else makes a new one. */
    CreateOrUpdateTeamScreen: {
      screenTitle: string
      clubId: Id
      teamId?: Id
      groupId?: Id
      /** The series that the team is in or joins, unless any of the league's may be chosen. */
      seriesDetails?: { id: Id; value: string }
      showAllSeries?: boolean
    }
    ApprovePlayersScreen: { clubId: Id }
    PlayerProfileClaimScreen: { clubId: Id }
    CreateTeamPlayers: { clubId: Id; teamId: Id; seriesId?: Id }
    ProfileOtpScreen: { type: 'email' | 'phone'; email?: string; mobileNumber?: string; countryCode?: string }
    ManageSeriesScreen: {
      mode: Mode
      type: 'standard' | 'advanced' | 'division'
      clubId: Id
      seriesId?: Id
      divisionId?: Id
    }
    ManageAdvancedSeriesScreen: { mode: Mode; clubId: Id; seriesId?: Id }
    ManageFixtureScreen: { mode: Mode; clubId: Id; seriesId?: Id; fixtureData?: FixtureListItem }
    ConversationScreen: ConversationRouteParams
    GroupInformationScreen: ConversationRouteParams
    ViewMembersScreen: ConversationRouteParams
    MediaLinkDocsScreen: ConversationRouteParams
    /** Gathers people for a new group, or for the one that is named. */
    AddGroupMembersScreen: { type: 'createGroup' } | ({ type: 'AddMember' } & ConversationRouteParams)
    /** What is sent on: messages of a conversation, or a link from elsewhere in the app. */
    ShareWithScreen: { selectedMessages: MessageContent[]; shareExternally?: boolean }
    PostDetailsScreen: { postId: Id }
    /** A post as some list holds it, and which of its pictures is shown first. */
    PostPollDetailsScreen: { postId: Id; areTagsLinks: boolean; selectedIndex: number }
    /** A new post may be about a match: `post` is what it then begins with. */
    ManagePostScreen: { mode: Mode; postId?: Id; post?: string; clubId?: Id; matchId?: Id }
    ManagePollScreen: { mode: Mode; pollId?: Id }
    /** `clubId` is the league whose page it is opened from, for fixtures that don't name theirs. */
    FixtureDetailsScreen: { schedule: FixtureListItem; clubId?: Id }
    /** `onPressMore` opens the options of the conversation below. */
    ImagePreviewScreen: ConversationRouteParams & { imageUrl: string; onPressMore: () => void }
    HashTagPostsScreen: { hashTag: string }
  }
export type RootRoute = keyof RootRoutes

/** The screens before there is a login. */
export type AuthRoutes = {
  Login: undefined
  ForgotPasswordScreen: undefined
  ChangePasswordScreen: {
    email?: string
    mobileNumber?: string
    type?: 'login' | 'signupWithMobileNumber' | 'signupWithEmail'
    userId?: number
    hideEmail?: boolean
    countryCode?: string
  }
  SignupWithMobileNumberScreen: undefined
  SignupWithEmailScreen: undefined
  TellUsAboutYourselfScreen: { authToken: string; hideEmail?: boolean; userName: string }
}

declare global {
  namespace ReactNavigation {
    // The navigation library takes the app's routes from here.
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RootRoutes {}
  }
}
