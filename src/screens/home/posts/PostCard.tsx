import { StyleSheet } from 'react-native'

import type { FeedPost } from '#/api/posts'
import { Pressable } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { openViewer } from './openViewer'
import { picturesOf } from './pictures'
import { PollContent } from './PollContent'
import { PostActionBar } from './PostActionBar'
import { PostHeader } from './PostHeader'
import { PostPictures } from './PostPictures'
import { PostText } from './PostText'
import { SharedMatch } from './SharedMatch'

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
      testID="post"
      accessible={false}
      accessibilityRole="none"
      // Not disabled: that would hold for all that stands in it.
      onPress={opensViewer ? () => openViewer(post, areTagsLinks) : undefined}
      style={styles.card}
    >
      <PostHeader post={post} />
      <PostPictures post={post} areTagsLinks={areTagsLinks} />
      <SharedMatch clubId={post.clubId} matchId={post.matchId} mx={13} />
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

const styles = StyleSheet.create({
  card: { gap: 12, marginBottom: 8, paddingVertical: 13, backgroundColor: newDesignColors.white },
})
