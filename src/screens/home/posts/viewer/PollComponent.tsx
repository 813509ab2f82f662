/*
 * Lays out a poll from the `pollsData` of its post: options, number of votes, author, title and
 * description.
 */
import { escapeUTF8 } from 'entities/escape'

import type { FeedPost } from '#/api/posts'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { authorOf } from '../author'
import { PollOptions } from '../PollOptions'
import { LongText } from './LongText'
import { UserProfile } from './UserProfile'

/** What can be chosen in a poll, and who asks. */
export function PollComponent({ post }: { post: FeedPost }) {
  // The description is plain text, but LongText reads HTML, so it is escaped below: `a < b`
  // becomes `a &lt; b`. Without one, the empty text makes LongText draw nothing.
  const { title, pollDesc = '', pollVotes = 0 } = post.pollsData ?? {}
  return (
    <Box px={13} style={{ gap: 12 }}>
      <PollOptions post={post} isTall />
      <Text variant="mediumText12White">{`${pollVotes} ${pollVotes === 1 ? 'Vote' : 'Votes'}`}</Text>
      <UserProfile author={authorOf(post)} color={newDesignColors.white} />
      <Text variant="semiBoldText15White">{title}</Text>
      <LongText post={post} text={escapeUTF8(pollDesc)} />
    </Box>
  )
}
