import type { AssessmentResult } from '#/api/assessments'
import type { GalleryImage } from '#/api/gallery'
import type { NotificationPreference } from '#/api/notifications'
import type { SeriesSettings } from '#/api/seriesSettings'

import { assessments } from './data/assessments'
import { accounts, countries, versionSettings } from './data/accounts'
import { sampleConversations } from './data/chats'
import {
  albums,
  articles,
  documents,
  matchPhotos,
  news,
  pdfOf,
  profileClaims,
  sponsors,
  unApprovedPlayers,
} from './data/content'
import { allPlayers, fixtures, leagues, sampleRules, seriesList, teams, umpires } from './data/leagues'
import { sampleNotifications } from './data/notifications'
import { connections, followers } from './data/people'
import { comments, polls, posts } from './data/posts'
import { grounds, sampleAnswers } from './data/season'
import type { LiveMatch } from './liveMatches'

interface AssessmentAttempt extends AssessmentResult {
  userId: number
  quizId: number
}

/** A file that the app uploaded. */
export interface StoredFile {
  type: string
  bytes: Buffer
}

const sampleData = () => ({
  ...structuredClone({ accounts, countries, versionSettings }),
  /** The tokens that were signed out. */
  endedSessions: new Set<string>(),
  ...structuredClone({ leagues, seriesList, teams, players: allPlayers, umpires, fixtures, grounds }),
  ...structuredClone({ news, articles, sponsors, albums, documents, unApprovedPlayers, profileClaims }),
  /** The rules of those series that have some of their own, by series id. */
  seriesSettings: new Map<number, Partial<SeriesSettings>>(sampleRules),
  matches: [] as LiveMatch[],
  /** Whether players can play, by fixture id and player id. */
  availability: new Map<string, string>(sampleAnswers),
  /** The players whom a captain has chosen, by fixture id and team id. */
  elevens: new Map<string, number[]>(),
  nextMatchId: 345,
  nextBallId: 901,
  /** Who follows the page of each league, by its club id. */
  leagueFollowers: new Map<number, Set<number>>(),
  connections: structuredClone(connections),
  /** Who follows each user, by user id. */
  followers: new Map(followers),
  ...structuredClone({ posts, comments, polls }),
  conversations: sampleConversations(),
  /** Whom each user has blocked, by user id. */
  blocked: new Map<number, Set<number>>(),
  /** What each user has been told, by user id. */
  notifications: new Map([[7, sampleNotifications()]]),
  /** Until when each user has paused push messages, and what he wants to be told, by user id. */
  pauses: new Map<number, string>(),
  preferences: new Map<number, NotificationPreference[]>(),
  /** The photos of each match, by its id. */
  galleries: new Map<number, GalleryImage[]>([[9100, matchPhotos]]),
  nextImageId: 100,
  /** What captains and umpires have filed, by the official and the match. */
  reports: new Map<string, object>(),
  assessments,
  /** The attempts of all users, the latest last. */
  assessmentResults: [] as AssessmentAttempt[],
  files: new Map<string, StoredFile>(
    documents.map(({ url, name, description }) => [
      url,
      { type: 'application/pdf', bytes: Buffer.from(pdfOf(description || name)) },
    ]),
  ),
})

/** Everything that the service knows. It lives as long as the service runs. */
export const store = sampleData()

export const resetStore = () => void Object.assign(store, sampleData())

/** The next free number of a list of records. */
export const nextId = (ids: number[]) => Math.max(0, ...ids) + 1
