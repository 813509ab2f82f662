/*
 * Gathers the route tables of the neighbouring modules into a single one. A key is the HTTP
 * method, a space and the path, and its value is the handler, so a module's routes become
 * reachable through this table once it is imported and spread here.
 */
import type { Routes } from '../routing'
import { accountRoutes } from './account'
import { chartRoutes } from './charts'
import { chatRoutes } from './chat'
import { contentRoutes } from './content'
import { fixtureRoutes } from './fixtures'
import { galleryRoutes } from './gallery'
import { leagueRoutes } from './leagues'
import { matchHistoryRoutes } from './matchHistory'
import { matchInfoRoutes } from './matchInfo'
import { matchListRoutes } from './matchLists'
import { matchSetupRoutes } from './matchSetup'
import { matchSummaryRoutes } from './matchSummary'
import { mediaRoutes } from './media'
import { notificationRoutes } from './notifications'
import { peopleRoutes } from './people'
import { pollRoutes } from './polls'
import { postRoutes } from './posts'
import { reportRoutes } from './reports'
import { scoringRoutes } from './scoring'
import { seriesRoutes } from './series'
import { socialRoutes } from './social'
import { statisticsRoutes } from './statistics'
import { streamRoutes } from './streams'
import { teamRoutes } from './teams'

/**
 * A key that occurs in two tables would silently keep the handler of the one spread later, so keys
 * have to be unique across the modules.
 */
export const routes: Routes = {
  ...accountRoutes,
  ...notificationRoutes,
  ...socialRoutes,
  ...peopleRoutes,
  ...postRoutes,
  ...pollRoutes,
  ...chatRoutes,
  ...mediaRoutes,
  ...leagueRoutes,
  ...seriesRoutes,
  ...teamRoutes,
  ...matchSetupRoutes,
  ...scoringRoutes,
  ...matchSummaryRoutes,
  ...matchInfoRoutes,
  ...matchHistoryRoutes,
  ...chartRoutes,
  ...galleryRoutes,
  ...reportRoutes,
  ...streamRoutes,
  ...fixtureRoutes,
  ...matchListRoutes,
  ...statisticsRoutes,
  ...contentRoutes,
}
