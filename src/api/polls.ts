import { change } from '#/core/answers/change'
import { question } from '#/core/answers/question'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import { isDone } from '#/core/rest/judge'
import { requestUrl } from '#/core/rest/requestUrl'
import { send, sendQuietly } from '#/core/rest/send'
import { getOwnUserId } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'

import { isSameId, type Id } from './ids'
import { picturePaths } from './media'

/** A poll as the service keeps it. It shows in the feed as a post of its own. */
export interface PollsData {
  id: number
  title: string
  pollDesc?: string
  /** Paths of its pictures with commas between them. */
  imageUrlsStr?: string
  pollOptions?: PollOption[]
  pollVotes?: number
  /** 1 once the signed-in user has voted. */
  status: number
  createdBy: number
  createdUserName: string
  profileImagePath?: string
}

export interface PollOption {
  id: number
  pollId: number
  pollOption: string
}

/** An option's share of the votes. */
interface PollPercentage {
  optionSelected: number
  pollsPercentage: number
  pollId: number
}

/** The shares by the ids of the options. One that nobody chose may be missing. */
type PollsResponse = Record<string, PollPercentage>

export interface PollDetails {
  pollsData: PollsData
  /** Missing where the user may not see how others have voted, or where it couldn't be had. */
  pollsResponse?: PollsResponse
}

/** A poll as its editor saves it. */
export interface PollPayload {
  title: string
  pollDesc: string
  imageUrls?: string[]
  options: string[]
  /** Of the poll that is changed. */
  pollId?: Id
}

interface Asked {
  pollIds: Id[]
  isQuiet?: boolean
}

/** How the votes are spread over the options of each poll. */
async function getPollPercentagesThunk({ pollIds, ...options }: Asked) {
  const reply = await send<PollPercentage[]>(requestUrl('/poll/getPollPercentages'), pollIds, options)
  if (!isDone(reply)) return () => undefined
  return (pollId: Id): PollsResponse =>
    Object.fromEntries(
      (reply.data ?? []).filter((row) => isSameId(row.pollId, pollId)).map((row) => [row.optionSelected, row]),
    )
}

/** Who has voted sees the votes, and the author once there are some. */
const showsVotes = ({ status, pollVotes = 0, createdBy }: PollsData) =>
  status === 1 || (pollVotes > 0 && isSameId(createdBy, getOwnUserId(getState())))

/** Polls with their votes. */
export async function pollDetailsHandlerThunk(asked: Asked): Promise<ResponseEnvelope<PollDetails[]> | undefined> {
  const { pollIds, ...options } = asked
  const reply = await send<PollsData[]>(requestUrl('/poll/getPolls'), pollIds, options)
  if (!isDone(reply)) return reply
  const percentagesOf = await getPollPercentagesThunk(asked)
  return {
    ...reply,
    data: (reply.data ?? []).map((pollsData) => ({
      pollsData,
      pollsResponse: showsVotes(pollsData) ? percentagesOf(pollsData.id) : undefined,
    })),
  }
}

/** A single one, or nothing when it has been deleted. */
export const getPollThunk = question<PollDetails | undefined, { pollId: Id }>('getPollThunk', () => '', {
  async send(_, { isQuiet }, { pollId }) {
    const reply = await pollDetailsHandlerThunk({ pollIds: [pollId], isQuiet })
    return isDone(reply) ? { ...reply, data: reply.data[0] } : reply
  },
})

export const voteForPollThunk = ({ pollId, optionSelected }: { pollId: Id; optionSelected: Id }) =>
  change({
    tell: () => sendQuietly(requestUrl('/poll/voteForPoll', { pollId, optionSelected })),
    question: getPollThunk,
    about: { pollId },
    isMade: (poll) => poll?.pollsData.status === 1,
    isRepeatable: true,
  })

/** What the editor changes, as the service has it. */
export const pollValues = ({ title, pollDesc = '', imageUrlsStr, pollOptions = [] }: PollsData): PollPayload => ({
  title,
  pollDesc,
  imageUrls: picturePaths(imageUrlsStr),
  options: pollOptions.map(({ pollOption }) => pollOption),
})

export const deletePollThunk = ({ pollId }: { pollId: Id }) =>
  change({
    tell: () => sendQuietly(requestUrl('/poll/deletePoll', { pollId })),
    question: getPollThunk,
    about: { pollId },
    isMade: (poll) => !poll,
    isRepeatable: true,
  })
