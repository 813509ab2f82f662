import { getPollPercentagesThunk, pollDetailsHandlerThunk, voteForPollThunk, type PollOption } from '#/api/polls'
import type { FeedPost } from '#/api/posts'
import { rowChanged } from '#/core/answers/rowChanges'
import { isDone } from '#/core/rest/judge'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

const voted = (post: FeedPost): FeedPost => {
  const { pollsData } = post
  if (!pollsData || pollsData.status === 1) return post
  return { ...post, pollsData: { ...pollsData, status: 1, pollVotes: (pollsData.pollVotes ?? 0) + 1 } }
}

/** Votes for an option. A poll stays open for a vote that wasn't counted, which only the service knows. */
export async function vote({ id: optionSelected, pollId }: PollOption) {
  const reply = await voteForPollThunk({ pollId, optionSelected })
  if (!isDone(reply)) {
    toastRefusal(reply)
    return loadPoll({ pollId, isQuiet: true })
  }
  rowChanged({ pollId }, voted)
  const percentages = (await getPollPercentagesThunk({ pollIds: [pollId], isQuiet: true }))(pollId)
  if (!percentages) return
  rowChanged<FeedPost>({ pollId }, (post) => ({
    ...post,
    pollsResponse: { ...post.pollsResponse, ...percentages },
  }))
}

/** Asks anew for a poll that has changed, or that didn't come with its post. */
export async function loadPoll({ pollId, isQuiet }: { pollId: number; isQuiet?: boolean }) {
  const reply = await pollDetailsHandlerThunk({ pollIds: [pollId], isQuiet })
  if (!isDone(reply)) return isQuiet || toastRefusal(reply)
  rowChanged<FeedPost>({ pollId }, (post) => ({ ...post, ...reply.data[0] }))
}
