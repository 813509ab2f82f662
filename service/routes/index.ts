import type { Routes } from '../routing'
import { accountRoutes } from './account'
import { chatRoutes } from './chat'
import { notificationRoutes } from './notifications'

export const routes: Routes = {
  ...accountRoutes,
  ...chatRoutes,
  ...notificationRoutes,
}
