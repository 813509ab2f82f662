/*
 * Shows polls, takes votes, and lets authors create, change and delete what is theirs. A poll
 * holds its options and a map from user id to option id, from which vote counts and percentages
 * are worked out at each request. A poll made here also gets a post that refers to it, and
 * deleting the poll takes that post away too.
 */
import type { PollPayload, PollsData } from '#/api/polls'

import { newPost, type Poll } from '../data/posts'
import { Refusal, type RouteContext, type Routes } from '../routing'
import { signedIn, viewerOf } from '../session'
import { nextId, store } from '../store'

/**
 * Ids are turned into numbers before comparing. Polls come in the order of the store, and an id
 * without a poll is passed over.
 */
const askedPolls = ({ body }: RouteContext) =>
  store.polls.filter(({ id }) => (body as unknown[]).map(Number).includes(id))

function findPoll({ query }: RouteContext) {
  const poll = store.polls.find(({ id }) => id === Number(query.pollId))
  if (!poll) throw new Refusal('This poll is not there any more.')
  return poll
}

function ownPoll(request: RouteContext) {
  const poll = findPoll(request)
  if (poll.userId !== signedIn(request).userId) throw new Refusal('You can only change what is yours.')
  return poll
}

function shownTo(
  viewer: number | undefined,
  { id, userId, title, pollDesc, imageUrls, options, votes }: Poll,
): PollsData {
  // The author's account must exist, or this throws.
  const { firstName, lastName, profileImagePath } = store.accounts.find((account) => account.userId === userId)!
  return {
    id,
    title,
    pollDesc,
    imageUrlsStr: imageUrls.join(),
    pollOptions: options.map((option) => ({ id: option.id, pollId: id, pollOption: option.text })),
    pollVotes: votes.size,
    status: viewer && votes.has(viewer) ? 1 : 0,
    createdBy: userId,
    createdUserName: `${firstName} ${lastName}`,
    profileImagePath,
  }
}

/** What an editor saves. Options that keep their words keep their votes. */
function saved({ title, pollDesc, imageUrls = [], options }: PollPayload, before: Poll['options'] = []) {
  // Taken from the option ids of all polls. A new option adds its place: if this is 20, a kept
  // first option has its old id and a new second one gets 21.
  const free = nextId(store.polls.flatMap((poll) => poll.options.map(({ id }) => id)))
  return {
    title,
    pollDesc,
    imageUrls,
    options: options.map((text, index) => before.find((option) => option.text === text) ?? { id: free + index, text }),
  }
}

export const pollRoutes: Routes = {
  'POST /core/poll/getPolls': (request) => {
    const viewer = viewerOf(request)
    return askedPolls(request).map((poll) => shownTo(viewer, poll))
  },
  'POST /core/poll/getPollPercentages': (request) =>
    askedPolls(request).flatMap(({ id: pollId, options, votes }) =>
      options.map(({ id: optionSelected }) => {
        // Shares are rounded one by one, so three options with one vote each show 33, 33 and 33.
        // Without votes the divisor is 1, which gives 0 instead of a division by zero.
        const count = [...votes.values()].filter((vote) => vote === optionSelected).length
        return { optionSelected, pollsPercentage: Math.round((count * 100) / (votes.size || 1)), pollId }
      }),
    ),
  'GET /core/poll/voteForPoll': (request) => {
    const { userId } = signedIn(request)
    const { votes } = findPoll(request)
    // The map would silently overwrite an earlier vote, so a second one is refused here.
    if (votes.has(userId)) throw new Refusal('You have already voted.')
    votes.set(userId, Number(request.query.optionSelected))
  },
  'POST /core/poll/createEditPoll': (request) => {
    const { userId } = signedIn(request)
    const payload = request.body as PollPayload
    if (request.query.pollId) {
      const poll = ownPoll(request)
      // Id, author and votes aren't among the saved fields, so they stay.
      Object.assign(poll, saved(payload, poll.options))
      // Votes for options that are gone are dropped, and those users may vote again.
      for (const [user, vote] of poll.votes) if (!poll.options.some(({ id }) => id === vote)) poll.votes.delete(user)
      return
    }
    const id = nextId(store.polls.map((poll) => poll.id))
    store.polls.push({ id, userId, votes: new Map(), ...saved(payload) })
    store.posts.unshift(newPost(nextId(store.posts.map(({ postId }) => postId)), userId, { pollId: id }))
  },
  'GET /core/poll/deletePoll': (request) => {
    const { id } = ownPoll(request)
    store.polls = store.polls.filter((poll) => poll.id !== id)
    store.posts = store.posts.filter(({ pollId }) => pollId !== id)
  },
}
