/*
 * Serves the feed and what users do with posts: write, edit, like, share, comment and reply.
 * Routes that name a post look it up through one function, which refuses a missing or hidden post
 * alike; editing and deleting then pass an ownership check. Likes and dislikes are lists of user
 * ids, and comments and replies share one array in the store. The counts of these and the viewer's
 * own flags are worked out whenever a post is shown.
 */
import { flag } from '../lists'
import type { CommentReply, CommentsOfPost, FeedPost, PostComment, PostPayload } from '#/api/posts'

import { newPost, type Comment, type Post } from '../data/posts'
import { Refusal, type RouteContext, type Routes } from '../routing'
import { signedIn, viewerOf } from '../session'
import { nextId, store } from '../store'

/** Puts a user among others, or takes him out. */
const withUser = (users: number[], userId: number, isIn: boolean) => [
  ...users.filter((id) => id !== userId),
  ...(isIn ? [userId] : []),
]

/**
 * Needs an existing account: for an unknown id the destructuring throws.
 */
function authorOf(userId: number) {
  const { firstName = '', lastName = '', profileImagePath = '' } = store.accounts.find((one) => one.userId === userId)!
  return { name: `${firstName} ${lastName}`, picture: profileImagePath }
}

/**
 * Replies carry the post's id too, so this gives both kinds.
 */
const commentsOf = (postId: number) => store.comments.filter((comment) => comment.postId === postId)

/** A post as a user sees it. All counts come from who did what. */
function shownTo(viewer: number, post: Post): FeedPost {
  // The lists of user ids are taken out here and go into the reply only as counts and flags. The
  // number of comments leaves replies out: two comments with three replies count as 2.
  const { userId, leagueId, likes, dislikes, shares, ...rest } = post
  // A post with user id 0 skips the lookup, which would throw for an unknown account.
  const author = userId ? authorOf(userId) : undefined
  const league = store.leagues.find(({ clubId }) => clubId === leagueId)
  return {
    ...rest,
    postUserId: userId,
    postUserName: author?.name ?? '',
    postUserProfilePicPath: author?.picture ?? '',
    postLeagueId: leagueId,
    postLeagueName: league?.clubName ?? '',
    postLeagueLogoFilePath: league?.logoFilePath ?? '',
    likedCount: String(likes.length),
    disLikedCount: String(dislikes.length),
    sharesCount: String(shares),
    commentsCount: String(commentsOf(post.postId).filter(({ answers }) => !answers).length),
    isLiked: flag(likes.includes(viewer)),
    isDisLiked: flag(dislikes.includes(viewer)),
  }
}

/**
 * A post shared with "me" shows for its author alone; other values of "shareWith" hide nothing.
 */
const maySee = (viewer: number) => (post: Post) => post.shareWith !== 'me' || post.userId === viewer

/**
 * Hidden posts are filtered out before the page is cut, so they leave no gaps: offset 10 and limit
 * 5 give the visible posts at places 10 to 14, counted from 0.
 */
function page(request: RouteContext, posts: Post[], offSet = 0) {
  const viewer = viewerOf(request)
  return posts
    .filter(maySee(viewer))
    .slice(offSet, offSet + Number(request.query.limit))
    .map((post) => shownTo(viewer, post))
}

function findPost(request: RouteContext) {
  const post = store.posts.find(({ postId }) => postId === Number(request.query.postId))
  // A hidden post gets the same words as a missing one, so the reply doesn't tell that it exists.
  if (!post || !maySee(viewerOf(request))(post)) throw new Refusal('This post is not there any more.')
  return post
}

/** Only the author may change what he wrote. */
function own<Written extends { userId: number }>(request: RouteContext, written: Written | undefined) {
  // A record that wasn't found is refused with the same words, so callers can pass on the result
  // of a lookup unchecked.
  if (!written || written.userId !== signedIn(request).userId) throw new Refusal('You can only change what is yours.')
  return written
}

/**
 * Picks the fields that creating and editing share. On an edit, anything else in the body, such as
 * a user id or likes, doesn't reach the post.
 */
const saved = ({ content, imageUrl = '', hashTags, shareWith }: PostPayload) => ({
  content,
  imageUrl,
  hashTags,
  shareWith,
})

/** A comment or a reply: both have their numbers from one series. */
const findComment = ({ query }: RouteContext) => store.comments.find(({ id }) => id === Number(query.commentId))

/**
 * Stores a comment, or a reply when "answers" holds the id of the comment it belongs to. The post
 * comes from the query in both cases and must be visible to the writer.
 */
function write(request: RouteContext, content: string, answers?: number) {
  const { userId } = signedIn(request)
  const { postId } = findPost(request)
  const id = nextId(store.comments.map((comment) => comment.id))
  const createdTime = new Date().toISOString()
  store.comments.push({ id, postId, answers, userId, content, createdTime, likes: [], timeDifference: 'Just now' })
}

const commenter = ({ userId, timeDifference }: Comment) => {
  const { name, picture } = authorOf(userId)
  return { commentUserId: userId, commentUserName: name, commentUserProfilePicPath: picture, timeDifference }
}

/** Posts with what people think and say of them. */
export const postRoutes: Routes = {
  'GET /QXAPI/post/get/homePageFeed': (request) => page(request, store.posts, Number(request.query.offSet)),
  'GET /QXAPI/post/getPostsByHashTag': (request) => {
    const { hashTag = '', offset } = request.query
    return page(
      request,
      store.posts.filter(({ hashTags }) => hashTags.includes(hashTag)),
      Number(offset),
    )
  },
  'GET /QXAPI/post/getPostById': (request) => shownTo(viewerOf(request), findPost(request)),

  'POST /QXAPI/post/create': (request) => {
    const { userId } = signedIn(request)
    const payload = request.body as PostPayload
    const postId = nextId(store.posts.map((post) => post.postId))
    const [clubId, matchId] = [Number(payload.clubId ?? 0), Number(payload.matchId ?? 0)]
    store.posts.unshift(newPost(postId, userId, { ...saved(payload), clubId, matchId }))
    return 'Saved'
  },
  /** Which match it shares stays as it is: an edit doesn't tell. */
  'POST /QXAPI/post/edit': (request) => {
    // The lookup comes first, so a hidden post is reported as missing before ownership is tested.
    Object.assign(own(request, findPost(request)), saved(request.body as PostPayload))
    return 'Saved'
  },
  'GET /QXAPI/post/delete': (request) => {
    const post = own(request, findPost(request))
    store.posts = store.posts.filter((one) => one !== post)
    return 'Deleted'
  },
  'GET /QXAPI/post/reportPost': (request) => {
    signedIn(request)
    // Called for its refusal: a missing or hidden post can't be reported.
    findPost(request)
    return 'Thank you. We will look at this post.'
  },

  /** Gives a like. A dislike is given by the same request, which takes it back when it comes again. */
  'GET /QXAPI/post/like': (request) => {
    const { userId } = signedIn(request)
    const post = findPost(request)
    // A repeated like changes nothing, while a repeated dislike is taken back. Neither touches the
    // other list.
    if (request.query.likeDislike === '1') post.likes = withUser(post.likes, userId, true)
    else post.dislikes = withUser(post.dislikes, userId, !post.dislikes.includes(userId))
  },
  'GET /QXAPI/post/like/remove': (request) => {
    const { userId } = signedIn(request)
    const post = findPost(request)
    const side = request.query.likeDislike === '1' ? 'likes' : 'dislikes'
    post[side] = withUser(post[side], userId, false)
  },
  'GET /QXAPI/post/sharePost': (request) => {
    signedIn(request)
    findPost(request).shares += 1
  },

  'GET /QXAPI/comment/comments': (request): CommentsOfPost => {
    const { postId } = findPost(request)
    const viewer = viewerOf(request)
    // Read once and split below: entries without "answers" are comments, the others are replies
    // that name their comment by its id.
    const all = commentsOf(postId)
    return {
      postId,
      comments: all
        .filter(({ answers }) => !answers)
        .map((comment): PostComment => ({
          commentId: comment.id,
          content: comment.content,
          isLiked: flag(comment.likes.includes(viewer)),
          likedCount: String(comment.likes.length),
          ...commenter(comment),
        })),
      commentReplies: all.flatMap((reply): CommentReply[] => {
        // A comment gives an empty array here, which flatMap drops.
        const { id: replyId, answers: commentId, content: replyMessage, createdTime } = reply
        return commentId ? [{ replyId, commentId, replyMessage, createdTime, ...commenter(reply) }] : []
      }),
    }
  },
  'POST /QXAPI/comment/create': (request) => write(request, (request.body as { content: string }).content),
  'POST /QXAPI/comment/replycomment': (request) => {
    const comment = findComment(request)
    if (!comment) throw new Refusal('This comment is not there any more.')
    // The body itself is the text here, not an object with "content".
    write(request, String(request.body), comment.id)
  },
  'POST /QXAPI/comment/edit': (request) =>
    void (own(request, findComment(request)).content = (request.body as { content: string }).content),
  'GET /QXAPI/comment/delete': (request) => {
    const { id } = own(request, findComment(request))
    // Replies go with the comment they answer, else they would stay in the store without it.
    store.comments = store.comments.filter((comment) => comment.id !== id && comment.answers !== id)
  },
  'GET /QXAPI/comment/like': (request) => {
    const { userId } = signedIn(request)
    const comment = findComment(request)
    // Liking twice leaves one entry. A comment that is gone is passed over without a refusal.
    if (comment) comment.likes = withUser(comment.likes, userId, request.query.addLike === '1')
  },
}
