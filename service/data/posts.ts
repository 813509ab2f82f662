/*
 * Keeps posts, comments and polls in arrays that are built once, at load, and shared by every
 * importer, so a change to one of them is seen by all until the program restarts. They refer to
 * each other by id: post 422 shows poll 51, and the comments belong to post 423. Nothing here
 * checks those links, so ids must be changed on both sides.
 */
import type { PostComment } from '#/api/posts'

type Age = Pick<PostComment, 'timeDifference'>

/** A post, with the users who like it and who don't. What a poll asks stands in the poll. */
export interface Post extends Age {
  postId: number
  /**
   * 0 when the post has no poll.
   */
  pollId: number
  /** Who wrote it; 0 for a league. */
  userId: number
  /**
   * 0 unless a league wrote it: post 419 has league 12 and user 0.
   */
  leagueId: number
  content: string
  hashTags: string[]
  /**
   * May hold several paths joined by commas, as post 419 does with three.
   */
  imageUrl: string
  shareWith: 'public' | 'friends' | 'me'
  clubId: number
  matchId: number
  likes: number[]
  dislikes: number[]
  shares: number
}

/** A comment, or a reply to the one that `answers` names. */
export interface Comment extends Age {
  id: number
  postId: number
  /**
   * The id of another comment; undefined for one that stands on its own.
   */
  answers?: number
  userId: number
  content: string
  /**
   * UTC as "2026-04-05 10:20:30", with no zone in the text.
   */
  createdTime: string
  likes: number[]
}

export interface Poll {
  id: number
  userId: number
  title: string
  pollDesc: string
  imageUrls: string[]
  options: { id: number; text: string }[]
  /** The option that each user has chosen. */
  votes: Map<number, number>
}

/**
 * The empty arrays are made anew at each call, so a like added to one post can't turn up in
 * another.
 */
export const newPost = (postId: number, userId: number, details: Partial<Post> = {}): Post => ({
  postId,
  pollId: 0,
  userId,
  leagueId: 0,
  content: '',
  hashTags: [],
  imageUrl: '',
  shareWith: 'public',
  clubId: 0,
  matchId: 0,
  likes: [],
  dislikes: [],
  shares: 0,
  timeDifference: 'Just now',
  ...details,
})

/** Two hundred and twenty letters. */
const longText = `${'ball '.repeat(43)}balls`

/**
 * Posts 415 down to 401, from 2 to 16 days old, which carry on below 416 in the list.
 */
const notes = Array.from({ length: 15 }, (_, index) => {
  const postId = 415 - index
  // Only 410 and 405 get the tag: 415 is a multiple of five too, but lies above 410.
  const hashTags = postId % 5 || postId > 410 || postId < 405 ? [] : ['#nets']
  return newPost(postId, 11, { content: `<p>Note ${postId}</p>`, hashTags, timeDifference: `${index + 2} days ago` })
})

/** The newest comes first. */
export const posts: Post[] = [
  newPost(423, 8, {
    content: '<p>Nets at six &amp; bring the new balls&nbsp;</p>',
    hashTags: ['#nets', '#Jyväskylä'],
    likes: [9, 10, 11],
    dislikes: [7],
    timeDifference: '10 minutes ago',
  }),
  newPost(422, 9, { pollId: 51, timeDifference: '1 hour ago' }),
  newPost(421, 7, { pollId: 52, timeDifference: '2 hours ago' }),
  newPost(420, 10, {
    content: '<p>What a start to the match</p>',
    clubId: 38131,
    matchId: 9100,
    timeDifference: '3 hours ago',
  }),
  newPost(419, 0, {
    leagueId: 12,
    content: '<p>Our new pavilion is open</p>',
    imageUrl: ['Pavilion', 'Old-Stand', 'Nets'].map((name) => `/images/posts/${name}-banner.png`).join(),
    timeDifference: '5 hours ago',
  }),
  newPost(418, 7, {
    content: '<p>Mine</p>',
    hashTags: ['#a', '#b'],
    shareWith: 'friends',
    timeDifference: '8 hours ago',
  }),
  newPost(417, 7, { content: `<p>${longText}</p>`, timeDifference: '1 day ago' }),
  newPost(416, 7, { content: `<p>${longText}x</p>`, timeDifference: '1 day ago' }),
  ...notes,
]

/**
 * The first 19 characters of the ISO time leave out the milliseconds and the "Z". The 300,000 ms
 * match the "5 minutes ago", counted from load.
 */
const comment = (id: number, userId: number, content: string, answers?: number): Comment => ({
  id,
  postId: 423,
  answers,
  userId,
  content,
  createdTime: new Date(Date.now() - 300_000).toISOString().slice(0, 19).replace('T', ' '),
  likes: [],
  timeDifference: '5 minutes ago',
})

/**
 * A reply stands right behind the comment it answers, so 81 comes before 72.
 */
export const comments = [comment(71, 9, 'In!'), comment(81, 7, 'Me too', 71), comment(72, 7, 'Which gate?')]

/**
 * Object keys come back as strings, hence `Number`, and in ascending order however they were
 * written. If a user appears twice in `votes`, the later choice stands.
 */
const poll = (
  id: number,
  userId: number,
  title: string,
  options: Record<number, string>,
  votes: [number, number][],
) => ({
  id,
  userId,
  title,
  pollDesc: '',
  imageUrls: [],
  options: Object.entries(options).map(([option, text]) => ({ id: Number(option), text })),
  votes: new Map(votes),
})

/**
 * In poll 51, option 62 has two votes, 61 one and 63 none.
 */
export const polls: Poll[] = [
  poll(51, 9, 'Player of the month?', { 61: 'Ann', 62: 'Fay', 63: 'Gus' }, [
    [8, 61],
    [10, 62],
    [11, 62],
  ]),
  poll(52, 7, 'Kit colour?', { 64: 'Blue', 65: 'Red' }, [[9, 64]]),
]
