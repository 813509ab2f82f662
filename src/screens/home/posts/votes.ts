import { getPollThunk, voteForPollThunk, type PollOption } from '#/api/polls'
import type { FeedPost } from '#/api/posts'
import { askAside } from '#/core/answers/held'
import { rowChanged } from '#/core/answers/rowChanges'
import { isDone } from '#/core/rest/judge'
import { t } from '#/i18n'
import { told } from '#/ui/controls/dialogs/told'

/** The shares that its author has seen before no longer hold. */
const voted = (post: FeedPost): FeedPost => {
  const { pollsData } = post
  if (!pollsData || pollsData.status === 1) return post
  const pollVotes = (pollsData.pollVotes ?? 0) + 1
  return { ...post, pollsData: { ...pollsData, status: 1, pollVotes }, pollsResponse: undefined }
}

/** Votes for an option. A poll stays open for a vote that wasn't counted, which only the service knows. */
export async function vote({ id: optionSelected, pollId }: PollOption) {
  const reply = await told(t('POLL'), voteForPollThunk({ pollId, optionSelected }))
  if (isDone(reply)) rowChanged({ pollId }, voted)
  await loadPoll({ pollId })
}

/** Shows a poll that has changed, or that didn't come with its post, as it is now. */
export async function loadPoll({ pollId }: Pick<FeedPost, 'pollId'>) {
  const reply = await askAside(getPollThunk, { pollId })
  if (isDone(reply) && reply.data) {
    const { pollsData, pollsResponse } = reply.data
    rowChanged<FeedPost>({ pollId }, (post) => ({
      ...post,
      pollsData,
      pollsResponse: pollsResponse ?? post.pollsResponse,
    }))
  }
  return reply
}
