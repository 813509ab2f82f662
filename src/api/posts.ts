import { change, holds, isAdded } from '#/core/answers/change'
import { heldAnswer, newest } from '#/core/answers/held'
import { question } from '#/core/answers/question'
import { rowChanged } from '#/core/answers/rowChanges'
import { heldRow } from '#/core/answers/heldRow'
import { decodeTexts } from '#/core/decodeEntities'
import { isDone, type Reply } from '#/core/rest/judge'
import { postText } from '#/core/rest/plainRequest'
import { optional, requestUrl } from '#/core/rest/requestUrl'
import { send, sendQuietly, tellAgain } from '#/core/rest/send'
import { EditionSettings, isEdition, SOCIAL_BASE_URL } from '#/core/settings'
import { getOwnUserId } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'

import { isSameId, type Id, type MatchIds } from './ids'
import { getPollThunk, pollDetailsHandlerThunk, pollValues, type PollDetails, type PollPayload } from './polls'
import { getScoreCardSummaryThunk } from './scorecards'

type Flag = '0' | '1'

/** Who may see a post. */
export type Audience = 'public' | 'friends' | 'me'

/** A post of the feed. One with a `pollId` shows that poll, and nothing of its own. */
export interface FeedPost extends Partial<PollDetails>, Partial<MatchIds> {
  postId: number
  /** 0 for a plain post. */
  pollId: number
  /** 0 when a league has posted it. */
  postUserId: number
  postUserName?: string
  postUserProfilePicPath?: string
  postLeagueId?: number
  postLeagueName?: string
  postLeagueLogoFilePath?: string
  /** HTML. */
  content?: string
  /** Each with its "#". */
  hashTags?: string[]
  /** Paths of its pictures with commas between them. */
  imageUrl?: string
  likedCount: string
  disLikedCount: string
  sharesCount: string
  commentsCount: string
  /** What the signed-in user thinks of it. */
  isLiked: Flag
  isDisLiked: Flag
  /** Its age in words. */
  timeDifference?: string
  shareWith?: Audience
}

/** A post as its editor saves it. */
export interface PostPayload extends Partial<MatchIds> {
  content: string
  imageUrl?: string
  hashTags: string[]
  imageUrlMeta: ''
  title: ''
  videoUrl: ''
  sendOrvelloNotifications: 1
  shareWith: Audience
  /** Of the post that is changed. */
  postId?: Id
}

interface Comment {
  commentId: number
  commentUserId: number
  commentUserName: string
  commentUserProfilePicPath?: string
  timeDifference: string
}

export interface PostComment extends Comment {
  content: string
  isLiked: Flag
  likedCount: string
}

/** `commentId` is the comment that it answers. */
export interface CommentReply extends Comment {
  replyId: number
  replyMessage: string
  createdTime: string
}

export interface CommentsOfPost {
  postId: number
  comments?: PostComment[]
  commentReplies?: CommentReply[]
}

const socialUrl = (path: string, params?: Parameters<typeof requestUrl>[1]) =>
  requestUrl(SOCIAL_BASE_URL + path, params)

// Reading posts

/** Gives poll posts their polls and votes. What can't be had now stays as it was held. */
async function withPolls(posts: FeedPost[], isQuiet?: boolean): Promise<FeedPost[]> {
  const pollIds = posts.map(({ pollId }) => pollId).filter(Boolean)
  if (!pollIds.length) return posts
  const reply = await pollDetailsHandlerThunk({ pollIds, isQuiet })
  const polls: Partial<PollDetails>[] = isDone(reply) ? reply.data : []
  return posts.map((post) => {
    const { pollId } = post
    if (!pollId) return post
    const held = heldRow<FeedPost>({ pollId })
    const { pollsData = held?.pollsData, pollsResponse = held?.pollsResponse } =
      polls.find((poll) => isSameId(poll.pollsData?.id, pollId)) ?? {}
    return { ...post, pollsData, pollsResponse }
  })
}

/** The match that a post is about, if there is one. */
export function matchOfPost(post: Partial<MatchIds>): MatchIds | undefined {
  const [clubId, matchId] = [Number(post.clubId), Number(post.matchId)]
  return clubId > 0 && matchId > 0 ? { clubId, matchId } : undefined
}

/** Waits for all that stands in posts: what came later would push away what is being read. */
async function withContents(posts: FeedPost[], isQuiet?: boolean) {
  const matches = posts.flatMap((post) => matchOfPost(post) ?? [])
  const summaries = matches.map((match) => newest(getScoreCardSummaryThunk, match))
  const [complete] = await Promise.all([withPolls(posts, isQuiet), ...summaries])
  return complete
}

/** Every list of posts: whatever is done to one of them, or to a poll, is seen in all. */
const listOfPosts = {
  ids: ['postId'],
  holds: 'pollId',
  async send(url: string, options: { isQuiet: boolean }) {
    const reply = await send<FeedPost[]>(url, undefined, options)
    return isDone(reply) ? { ...reply, data: await withContents(reply.data ?? [], options.isQuiet) } : reply
  },
}

/** It ends with an empty page, not with a short one. */
export const getHomePageFeedThunk = question<FeedPost[], object>(
  'getHomePageFeedThunk',
  ({ offSet = 0 }) =>
    socialUrl('/post/get/homePageFeed', {
      limit: 10,
      offSet,
      ...(isEdition() ? { defaultAssociation: EditionSettings.associationName } : { defaultAppName: 'Orvello' }),
    }),
  { ...listOfPosts, isFeed: true, pageSize: 1, isMoving: true },
)

export const getPostsByHashTagThunk = question<FeedPost[], { hashTag: string }>(
  'getPostsByHashTagThunk',
  ({ hashTag, offSet: offset = 0 }) => socialUrl('/post/getPostsByHashTag', { hashTag, limit: 100, offset }),
  { ...listOfPosts, pageSize: 100 },
)

export const getPostByIdThunk = question<FeedPost, { postId: Id }>(
  'getPostByIdThunk',
  ({ postId }) => socialUrl('/post/getPostById', { postId }),
  {
    ids: listOfPosts.ids,
    holds: listOfPosts.holds,
    async send(url, { isQuiet }) {
      const reply = await send<FeedPost>(url, undefined, { isQuiet })
      if (!isDone(reply) || !reply.data) return reply
      const [post] = await withContents([reply.data], isQuiet)
      return { ...reply, data: post! }
    },
  },
)

interface PostId {
  postId: Id
}

/**
 * Whether a post hasn't been deleted: else the service refuses to show it. It may refuse that for other reasons, so the feed
 * is looked at as well, where it had the post.
 */
export const isPostThereThunk = question<{ isThere: boolean }, PostId>(
  'isPostThereThunk',
  ({ postId }) => socialUrl('/post/getPostById', { postId }),
  {
    async send(url, _, { postId }) {
      const reply = await sendQuietly(url)
      if (isDone(reply)) return { ...reply, data: { isThere: Boolean(reply.data) } }
      if (!reply) return reply
      const isMeant = (post: FeedPost) => isSameId(post.postId, postId)
      const place = heldAnswer(getHomePageFeedThunk, {})?.findIndex(isMeant) ?? 0
      const feed = await getHomePageFeedThunk.fetchPage({ offSet: Math.max(0, place - 5) }, true)
      return isDone(feed) ? { ...feed, data: { isThere: feed.data.some(isMeant) } } : reply
    },
  },
)

// Changing posts

const isOwnId = (id?: Id) => isSameId(id, getOwnUserId(getState()))

/** A new post or poll shows in the feed, and only what was held of that before tells it from an older one. */
const changeFeed = (tell: () => Promise<Reply | undefined>, isMeant: (post: FeedPost) => boolean) =>
  change({
    tell,
    question: getHomePageFeedThunk,
    about: {},
    isMade: isAdded((posts) =>
      posts
        .filter((post) => isOwnId(post.postUserId ?? post.pollsData?.createdBy) && isMeant(post))
        .map(({ postId }) => postId),
    ),
  })

export const createPostThunk = ({ data }: { data: PostPayload }) =>
  changeFeed(
    () => sendQuietly(socialUrl('/post/create'), data),
    // What was written is HTML itself.
    ({ content }) => content === decodeTexts(data.content),
  )

export const editPostThunk = ({ postId, data }: PostId & { data: PostPayload }) => {
  const { content, hashTags, imageUrl, shareWith } = data
  return change({
    tell: () => sendQuietly(socialUrl('/post/edit', { postId }), data),
    question: getPostByIdThunk,
    about: { postId },
    isMade: holds<FeedPost>(decodeTexts({ content, hashTags, imageUrl, shareWith })),
  })
}

export const deletePostThunk = ({ postId }: PostId) =>
  change({
    tell: () => sendQuietly(socialUrl('/post/delete', { postId })),
    question: isPostThereThunk,
    about: { postId },
    isMade: (now) => now?.isThere === false,
    isRepeatable: true,
  })

/** Without a `pollId` the poll is a new one. */
export function createEditPollThunk({ data, pollId }: { data: PollPayload; pollId?: Id }) {
  const tell = () => sendQuietly(requestUrl('/poll/createEditPoll', optional({ pollId })), data)
  if (!pollId) return changeFeed(tell, ({ pollsData }) => pollsData?.title === data.title)
  const { pollId: _, ...values } = data
  return change({
    tell,
    question: getPollThunk,
    about: { pollId },
    isMade: (poll) => Boolean(poll) && holds<PollPayload>(values)(pollValues(poll!.pollsData)),
  })
}

/** Answers with a sentence for the user. */
export const reportPostThunk = ({ postId }: PostId) =>
  tellAgain(() => sendQuietly<string>(socialUrl('/post/reportPost', { postId })))

interface Like extends PostId {
  /** 1 for a like, 0 for a dislike. */
  likeOrDislike: 0 | 1
  /** What the user thinks then. */
  isGiven: boolean
}

const changeOpinion = (path: string, { postId, likeOrDislike: likeDislike, isGiven }: Like) =>
  change({
    tell: () => sendQuietly(socialUrl(path, { postId, likeDislike })),
    question: getPostByIdThunk,
    about: { postId },
    isMade: (now) => (likeDislike ? now?.isLiked : now?.isDisLiked) === (isGiven ? '1' : '0'),
    isRepeatable: true,
  })

/** Likes a post. A dislike is given and taken back in the same way. */
export const postLikeThunk = (like: Like) => changeOpinion('/post/like', like)

export const removeLikeThunk = (like: Like) => changeOpinion('/post/like/remove', like)

/** Counts a share. Nobody waits for it. */
export const sharePostThunk = ({ postId }: PostId) => sendQuietly(socialUrl('/post/sharePost', { postId }))

// Comments and their replies. Both have ids of one series, so replies are changed and deleted as comments are.

export const commentsThunk = question<CommentsOfPost, PostId>(
  'commentsThunk',
  ({ postId }) => socialUrl('/comment/comments', { postId }),
  {
    rows: 'comments',
    ids: ['commentId'],
    async send(url, { isQuiet }) {
      const reply = await send<CommentsOfPost>(url, undefined, { isQuiet })
      // The post's own number follows, wherever it shows. Replies aren't counted.
      if (isDone(reply) && reply.data) {
        const { postId, comments = [] } = reply.data
        rowChanged<FeedPost>({ postId }, (post) => ({ ...post, commentsCount: String(comments.length) }))
      }
      return reply
    },
  },
)

interface CommentId extends PostId {
  commentId: Id
}

/** What somebody has said: a comment, or a reply to one. */
export type Remark = PostComment | CommentReply

export const remarkId = (remark: Remark) => ('replyId' in remark ? remark.replyId : remark.commentId)
export const remarkText = (remark: Remark) => ('replyId' in remark ? remark.replyMessage : remark.content)

const remarksOf = ({ comments = [], commentReplies = [] }: Partial<CommentsOfPost> = {}): Remark[] => [
  ...comments,
  ...commentReplies,
]

const changeComments = (
  postId: Id,
  tell: () => Promise<Reply | undefined>,
  isMade: (now: CommentsOfPost | undefined, before: CommentsOfPost | undefined, wasHeld: boolean) => boolean,
  isRepeatable = false,
) => change({ tell, question: commentsThunk, about: { postId }, isMade, isRepeatable })

/** Whether the user has said this now and not before. */
const isSaid = (text: string) =>
  isAdded((all: CommentsOfPost) =>
    remarksOf(all)
      .filter((remark) => isOwnId(remark.commentUserId) && remarkText(remark).trim() === text.trim())
      .map(remarkId),
  )

export const createCommentsThunk = ({ postId, content }: PostId & { content: string }) =>
  changeComments(postId, () => sendQuietly(socialUrl('/comment/create', { postId }), { content }), isSaid(content))

export const editCommentsThunk = ({ commentId, postId, content }: CommentId & { content: string }) =>
  changeComments(
    postId,
    () => sendQuietly(socialUrl('/comment/edit', { commentId, postId }), { content }),
    isSaid(content),
  )

export const deleteCommentsThunk = ({ commentId, postId }: CommentId) =>
  changeComments(
    postId,
    () => sendQuietly(socialUrl('/comment/delete', { commentId, postId })),
    (all) => !remarksOf(all).some((remark) => isSameId(remarkId(remark), commentId)),
    true,
  )

export const likeDisLikecommentsThunk = ({ commentId, postId, isLiked }: CommentId & { isLiked: boolean }) =>
  changeComments(
    postId,
    () =>
      sendQuietly(socialUrl('/comment/like', { commentId, postId, ...(isLiked ? { addLike: 1 } : { removeLike: 1 }) })),
    (all) =>
      Boolean(
        all?.comments?.some((one) => isSameId(one.commentId, commentId) && one.isLiked === (isLiked ? '1' : '0')),
      ),
    true,
  )

export const createReplyCommentsThunk = ({ commentId, postId, text }: CommentId & { text: string }) =>
  changeComments(postId, () => postText(socialUrl('/comment/replycomment', { commentId, postId }), text), isSaid(text))
