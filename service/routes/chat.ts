import type { Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

export const chatRoutes: Routes = {
  'GET /chat-v1/chat/getConversationsList': (request) => {
    const { userId } = signedIn(request)
    return store.conversations.filter(({ members }) => members?.includes(userId))
  },
}
