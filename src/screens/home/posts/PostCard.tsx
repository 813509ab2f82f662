import { StyleSheet } from 'react-native'

import type { FeedPost } from '#/api/posts'
import { getScoreCardSummaryThunk } from '#/api/scorecards'
import { useAnswer } from '#/core/answers/useAnswer'
import { ScorecardSummaryComponent } from '#/screens/shared/ScorecardSummaryComponent'
import { Box, Pressable } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { picturesOf } from './author'
import { openViewer } from './openViewer'
import { PollContent } from './PollContent'
import { PostActionBar } from './PostActionBar'
import { PostHeader } from './PostHeader'
import { PostPictures } from './PostPictures'
import { PostText } from './PostText'

interface PostCardProps {
  post: FeedPost
  /** In the list of a hashtag its posts lead to no other. */
  areTagsLinks?: boolean
}

/** A post, a poll, or a match that somebody shares. A press on a poll or beside pictures shows it in full. */
export function PostCard({ post, areTagsLinks = true }: PostCardProps) {
  const opensViewer = post.pollId > 0 || picturesOf(post).length > 0
  return (
    // What stands in it keeps its own presses, also for a screen reader.
    <Pressable
      accessible={false}
      accessibilityRole="none"
      // Not disabled: that would hold for all that stands in it.
      onPress={opensViewer ? () => openViewer(post, areTagsLinks) : undefined}
      style={styles.card}
    >
      <PostHeader post={post} />
      <PostPictures post={post} areTagsLinks={areTagsLinks} />
      <SharedMatch post={post} />
      {post.pollId ? (
        <PollContent post={post} />
      ) : (
        <>
          <PostText post={post} areTagsLinks={areTagsLinks} />
          <PostActionBar post={post} />
        </>
      )}
    </Pressable>
  )
}

/** The match that a post is about. */
function SharedMatch({ post }: { post: FeedPost }) {
  const [clubId, matchId] = [Number(post.clubId), Number(post.matchId)]
  const { data } = useAnswer(getScoreCardSummaryThunk, clubId > 0 && matchId > 0 ? { clubId, matchId } : undefined)
  if (!data || !Object.keys(data).length) return null
  return (
    <Box px={13}>
      <ScorecardSummaryComponent scoreCardSummary={data} />
    </Box>
  )
}

const styles = StyleSheet.create({
  card: { gap: 12, marginBottom: 8, paddingVertical: 13, backgroundColor: newDesignColors.white },
})
