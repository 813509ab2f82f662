import { createSelector } from '@reduxjs/toolkit'

import type { RootState } from '#/app/store'

import type { GlState } from './glTypes'
import { getState } from './storeRef'

/**
 * Where shared state is read by name. Scoring selectors (the first group) are for `useGlSelector` and `getGlState()`,
 * all others for the store's `useSelector`. A selector gives nothing where a step of its path is missing; none throws.
 */

// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Loose = any

/** Reads a path of a state whose slice belongs to a feature that types it where it is used. */
const at =
  (...path: string[]) =>
  (state: unknown): Loose =>
    path.reduce((value: Loose, key) => value?.[key], state)
const inStore = (...path: string[]): Loose => at(...path)(getState())

const scoring =
  <Key extends keyof GlState['continueScoring'] & string>(key: Key) =>
  (state: GlState): GlState['continueScoring'][Key] =>
    state.continueScoring?.[key]
const options =
  <Key extends keyof GlState['actions'] & string>(key: Key) =>
  (state: GlState): GlState['actions'][Key] =>
    state.actions?.[key]
const requests =
  <Key extends keyof GlState['liveScoring'] & string>(key: Key) =>
  (state: GlState): GlState['liveScoring'][Key] =>
    state.liveScoring?.[key]

// The running match
export const getStrikerData = scoring('striker')
export const getNonStrikerData = scoring('nonStriker')
export const getBowlerData = scoring('bowler')
export const getBowlerDetails = scoring('bowler')
export const getPrevBowlerData = scoring('prevBowler')
export const getBallsPerOver = scoring('ballsPerOver')
export const getBattingTeamPlayers = scoring('battingTeamPlayers')
export const getBowlingTeamPlayers = scoring('bowlingTeamPlayers')
export const getBattingTeamName = scoring('battingTeamName')
export const getBowlingTeamName = scoring('bowlingTeamName')
export const getLiveMatchDetails = scoring('liveMatchDetails')
export const getOutPlayersList = scoring('outPlayersList')
export const getAllInningsData = scoring('allInningsData')
export const getPlayersBattingOrder = scoring('playersBattingOrder')
export const getCurrentInningNumber = scoring('currentInningsNumber')
export const getCurrentInningBalls = scoring('currentInningsBalls')
export const getCurrentMatchBalls = scoring('ballsData')
export const getChangeTossState = scoring('isChangeTossRequested')
export const getIsSuperOverClicked = scoring('isSuperOverClicked')
export const getIsUndoClicked = scoring('isUndoClicked')
export const getDeleteBallIds = scoring('deleteBallIds')
export const getAllBallsClientIds = scoring('updatedBallsInServerClientIds')
export const getActionsBeforeBall = scoring('actionsBeforeBall')

// The scoring options
export const getActionsData = options('actionsData')
export const getAddRemovePlayersType = options('addRemoveType')
export const getShowBowlerRunup = options('showBowlerRunup')
export const getIsEndMatchClicked = options('isEndMatchClicked')
export const getIsSecondInningsClicked = options('isSecondInningsClicked')
export const getIsThirdInningsClicked = options('isThirdInningsClicked')
export const getIsFourthInningsClicked = options('isFourthInningsClicked')

// The lists and choices of live scoring
export const getSelectedFixtureDetails = requests('selectedFixtureDetails')
export const getClubDetails = requests('selectedClub')
export const getSeriesList = requests('seriesList')

// App-wide slices
export const getIsConnected = (state: RootState) => state.netInfo.isConnected
export const getNetInfoSlice = getIsConnected
export const getNoInternetInfo = (state: RootState) => state.noInternetSlice
export const getDeeplinkPath = (state: RootState) => state.deeplink.deeplinkPath
export const getIsBeginFixtureCardAnimation = (state: RootState) => state.fixtureCardAnimation.beginAnimation

// Other scoring slices of the store
export const getParScoreData = at('parScore')
export const getAddedTeamOnePlayers = at('addRemovePlayers', 'addedTeamOnePlayers')
export const getAddedTeamTwoPlayers = at('addRemovePlayers', 'addedTeamTwoPlayers')
export const getRemovedTeamOnePlayers = at('addRemovePlayers', 'removedTeamOnePlayers')
export const getRemovedTeamTwoPlayers = at('addRemovePlayers', 'removedTeamTwoPlayers')
export const getBluetoothDevices = at('bluetooth', 'devices')
export const getShowDevicesModal = at('bluetooth', 'showDevicesModal')

// Login state
export const getSkipLogin = (state: RootState) => state.login.skipLogin
export const getUserLoginDetails = (state: RootState) => state.login.loginDetails

// Match creation
export const getPlayersBattiongPositions = at('createMatch', 'playersBattingPositions')

// The user's games and administration
export const getSelectedMatch = at('myMatches', 'selectedMatch')
export const getMyMatchesData = at('myMatches', 'data')
export const getMyMatchesLoading = at('myMatches', 'meta', 'isLoading')
export const getMyTeamsData = at('myTeams', 'data')
export const getMySchedulesData = at('mySchedules', 'mySchedules')
export const getMySchedulesLoading = at('mySchedules', 'meta', 'isLoading')
export const getSelectedScheduleData = at('mySchedules', 'selectedSchedule')
export const getAvailabilityStatusData = at('mySchedules', 'availabilityStatusData')
export const getGrounds = at('manageFixture', 'grounds')
export const getScorers = at('manageFixture', 'scorers')

// Scorecards
interface ScorecardEntry {
  matchId?: number | string
  fixtureId?: number | string
  key: string
}

/** An entry of the scorecard cache, which is kept by match id or, before a match has one, by fixture id. */
export const getMatchScorecardData = ({ matchId, fixtureId, key }: ScorecardEntry): Loose =>
  inStore('scoreCardSlice', String(matchId || fixtureId), 'data', key)
const ofSelectedMatch = (key: string) =>
  getMatchScorecardData({ matchId: inStore('myMatches', 'selectedMatch', 'matchId'), key })
const ofSelectedFixture = (info: string, key: string) =>
  getMatchScorecardData({ fixtureId: ofSelectedMatch(info)?.fixtureId, key })
const scorecard = (key: string) => (state: unknown) =>
  at('scoreCardSlice', String(at('myMatches', 'selectedMatch', 'matchId')(state)), 'data', key)(state)

export const getBallByBall = () => ofSelectedMatch('getBallByBallData')
export const getMatchInfo = () => ofSelectedMatch('matchInfo')
export const getMatchInfoHeaders = () => ofSelectedMatch('matchInfoHeaders')
export const getScoreCard = scorecard('scoreCardData')
export const getScoreCardSummary = scorecard('scoreCardSummary')
export const getGalleryImages = scorecard('galleryImages')
export const getOutTypesBreakdown = scorecard('outTypesBreakdown')
export const getBoundryPercentagePerBall = scorecard('boundryPercentagePerBall')
export const getBallbyBallProgression = scorecard('ballbyBallProgression')
export const getRunsBreakdown = scorecard('runsBreakdown')
export const getDotBallsPercentage = scorecard('dotBallsPercentage')
export const getBoundaryBallPercentage = scorecard('boundaryBallPercentage')

export const getMatchResultsAtGround = () => ofSelectedFixture('matchInfoHeaders', 'matchResultsAtGround')
export const getRecentForms = () => ofSelectedFixture('matchInfo', 'recentForms')
export const getPreviousEncounters = () => ofSelectedFixture('matchInfo', 'previousEncounters')
export const getPlayersToWatchOut = () => ofSelectedFixture('matchInfo', 'playersToWatchOut')

export const getPlayersToWatchOutLoading = at('scoreCardSlice', 'meta', 'playersToWatchOutLoading')
export const getGalleryImagesLoading = at('scoreCardSlice', 'meta', 'galleryImagesLoading')
export const getBoundryPercentagePerBallLoading = at('scoreCardSlice', 'meta', 'boundryPercentagePerBallLoading')
export const getBallbyBallProgressionLoading = at('scoreCardSlice', 'meta', 'ballbyBallProgressionLoading')
export const getRunsBreakdownLoading = at('scoreCardSlice', 'meta', 'runsBreakdownLoading')
export const getDotBallsPercentageLoading = at('scoreCardSlice', 'meta', 'dotBallsPercentageLoading')
export const getBoundaryBallPercentageLoading = at('scoreCardSlice', 'meta', 'boundaryBallPercentageLoading')

// Match charts
export const getChartDataSetsData = at('analytics', 'chartDataSets')
export const getChartDataSetsDataLoading = at('analytics', 'meta', 'chartDataSetsLoading')
export const getOverByOverChartData = at('analytics', 'overByOverChartData')
export const getOverByOverXlabelInterval = at('analytics', 'overByOverXlabelInterval')
export const getWormChartData = at('analytics', 'wormChartData')
export const getRunRateChartData = at('analytics', 'runRateChartData')
export const getTypesOfRunsChartData = at('analytics', 'typesOfRunsChartData')

// Leagues
export const getSelectedLeague = at('league', 'selectedLeague')
export const getClubsList = at('league', 'clubsList')
export const getInternationalNews = at('league', 'internationalNews')
/** A field of the selected league's entry in the cache. */
const league =
  (...path: string[]) =>
  () =>
    inStore('league', String(inStore('league', 'selectedLeague', 'clubId')), 'data', ...path)

export const getLeagueDetails = league('leagueDetails')
export const getSponsors = league('sponsers')
export const getNews = league('news')
export const getBlogs = league('articles')
export const getLeagueSocialData = league('leagueSocialData')
export const getLeaguesSeriesList = league('seriesList', 'seriesList')
export const getCanCreateSeries = league('seriesList', 'canCreate')
export const getTransformedSeriesList = league('transformedSeriesList')
export const getTeamsList = league('teamsList', 'teamsList')
export const getCanCreateTeam = league('teamsList', 'canCreate')
export const getLeagueSchedule = league('schedulesList', 'fixtureList')
export const getCanCreateMatch = league('schedulesList', 'canCreate')
export const getLeagueMatches = league('matchesList')
export const getPointsTable = league('pointsTable')
export const getNumbers = league('numbers')
export const getAlbums = league('albums')
export const getAlbumsById = league('albumsById')
export const getDocuments = league('documents')
export const getPlayerStats = league('playerStats')
export const getPlayerRankings = league('playerRankings')
export const getBattingStats = league('battingStats')
export const getBowlingStats = league('bowlingStats')
export const getFieldingStats = league('fieldingStats')
export const getBattingStatsFilters = league('battingStatsFilters')
export const getBowlingStatsFilters = league('bowlingStatsFilters')
export const getFieldingStatsFilters = league('fieldingStatsFilters')
export const getMatchesResultFilter = league('matchesResultFilter')
export const getLeagueTeamFilter = league('leagueTeamFilter')
export const getShowShareActionSheet = league('showShareActionSheet')
export const getIsControlPanelOpen = league('isControlPanelOpen')

// Teams
export const getSelectedTeam = at('leagueTeam', 'selectedTeam')
export const getShowShareActionSheetForTeam = at('leagueTeam', 'showShareActionSheetForTeam')
/** A field of the selected team's entry in the cache. */
const team =
  (...path: string[]) =>
  () =>
    inStore('leagueTeam', String(inStore('leagueTeam', 'selectedTeam')), 'data', ...path)

export const getTeamPlayersList = team('teamPlayersList', 'teamPlayers')
export const getCanAddPlayer = team('teamPlayersList', 'canAddPlayer')
export const getCanRemovePlayer = team('teamPlayersList', 'canRemovePlayer')
export const getSelectedClubId = team('selectedClubId')
export const getSelectedSeries = team('selectedSeries')
export const getSelectedTeamDetails = team('teamDetails')
export const getSelectedTeamDetailsData = team('selectedTeamDetails')

// Series
export const getShowShareActionSheetForSeries = at('leagueSeries', 'showShareActionSheetForSeries')
export const getSelectedSeriesDetails = (state: unknown) =>
  at('leagueSeries', String(at('leagueSeries', 'selectedSeriesId')(state)), 'seriesDetails')(state)

// League control panel
export const getProfileClaims = at('leagueControlPanel', 'profileClaims')
export const getUnApproverPlayers = at('leagueControlPanel', 'unApprovedPlayers')

// Global filter
export const getSelectedGlobalYear = at('filter', 'selectedYear')
export const getHasInitialized = at('filter', 'hasInitialized')
/** The same record until the filter changes, so that its readers are not drawn again by changes elsewhere. */
export const getSelectedGlobalSeries = createSelector([at('filter')], (filter: Loose) => ({
  id: filter?.selectedSeriesId,
  name: filter?.selectedSeriesName,
}))

// Profiles
export const getSelectedPlayerId = at('userProfile', 'selectedPlayerId')
/** A field of the profile that is shown: the user's, or the player's when no user is selected. */
const profile =
  (...path: string[]) =>
  () =>
    inStore(
      'userProfile',
      String(inStore('userProfile', 'selectedUserId') || inStore('userProfile', 'selectedPlayerId')),
      'data',
      ...path,
    )

export const getUserDetails = profile('userDetails')
export const getUserSocialDetails = profile('userSocialDetails')
export const getSelectedPlayerStats = profile('playerStats')
export const getMyLeagues = profile('myLeagues')
export const getPlayerConnections = profile('connectionsList')
export const getFollowersList = profile('followersList')
export const getPlayerMatches = profile('myMatches', 'cricketMatches')
export const getMyMatchesLoader = profile('myMatchesLoader')

// Player analytics
export const getPlayerActiveYears = at('playerAnalyticsSlice', 'playerActiveYears')
export const getPlayerAllMatchWiseStats = at('playerAnalyticsSlice', 'playerAllMatchWiseStats')
export const getBattingOutTypes = at('playerAnalyticsSlice', 'battingOutTypes')
export const getBowlingOutTypes = at('playerAnalyticsSlice', 'bowlingOutTypes')
export const getBatsmanOutVSBalls = at('playerAnalyticsSlice', 'batsmanOutVSBalls')
export const getBatsmanOutBetweenRuns = at('playerAnalyticsSlice', 'batsmanOutBetweenRuns')
export const getBattingPositions = at('playerAnalyticsSlice', 'battingPositions')
export const getBatsmanRunsBreakDown = at('playerAnalyticsSlice', 'batsmanRunsBreakDown')
export const getBowlerRunsBreakDown = at('playerAnalyticsSlice', 'bowlerRunsBreakDown')
export const getBowlerPerformVSDiffPhases = at('playerAnalyticsSlice', 'bowlerPerformVSDiffPhases')
export const getMaxRunsNoOfTimesPercent = at('playerAnalyticsSlice', 'maxRunsNoOfTimesPercent')
export const getplayerWicketHauls = at('playerAnalyticsSlice', 'playerWicketHauls')
export const getBowlerBattingPositionVSWickets = at('playerAnalyticsSlice', 'bowlerBattingPositionVSWickets')
export const getBowlerExtrasAnalysis = at('playerAnalyticsSlice', 'bowlerExtrasAnalysis')
export const getBowlerBallByBallExtras = at('playerAnalyticsSlice', 'bowlerBallByBallExtras')
export const getBowlerBallByBallWicketsBoundary = at('playerAnalyticsSlice', 'bowlerBallByBallWicketsBoundary')

// Player statistics
export const getPlayerStatistics = at('playerStatisticsSlice', 'stats')
export const getPlayerStatisticsLoading = at('playerStatisticsSlice', 'meta', 'isLoading')
export const getPlayerBattingStatistics = at('playerStatisticsSlice', 'playerBattingStats')
export const getPlayerBowlingStatistics = at('playerStatisticsSlice', 'playerBowlingStats')

// Chat
export const getConversationList = at('chat', 'conversationList')
export const getSelectedConversations = at('chat', 'selectedConversations')
export const getSelectedConnections = at('chat', 'selectedConnections')
export const getChatMessages = at('chat', 'chatMessages')
export const getChatMembers = at('chat', 'chatMembers')
export const getBlockedUsers = at('chat', 'blockedUsers')
export const getSelectedChatItem = at('chat', 'selectedChatItem')
export const shouldShowDeleteOption = at('chat', 'showDeleteOption')
export const getSelectedMsgsForDeletion = at('chat', 'selectedMsgsForDeletion')

// Home feed
export const getPostsList = at('home', 'posts')
export const getHashTagPostsList = at('home', 'hashTagPosts')
export const getHomeScreenConnectionSuggestions = at('home', 'connectionsSuggestions')
export const getLiveStreams = at('home', 'liveStreams')

// Search
export const getSearchResults = at('serachScreen')
export const getConnectionSuggestionList = at('serachScreen', 'suggestionsList')

// The notification centre
export const getNotificationCount = (state: RootState) => state.notification.notificationCount
