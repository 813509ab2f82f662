/*
 * Draws the row of actions under a post: like, dislike, comments and share, each with its count.
 * All are built on ActionItem, which sends every press through `withAccount`, so the handlers
 * given to it don't deal with guests themselves. Counts and marks are read from the post at each
 * render; the only state is whether the comments are open. The items are exported and take a
 * colour, so they can also stand outside this bar.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import type { FeedPost } from '#/api/posts'
import { withAccount } from '#/core/session/guestMode'
import { useTranslation } from '#/i18n'
import type { IconName } from '#/ui/icons/icons'
import { Box, HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { PostComments } from './comments/PostComments'
import { hasOpinion, opinionCount, sharePost, toggleOpinion, type Opinion } from './likes'

interface ActionItemProps {
  icon: IconName
  label: string
  /**
   * Shown as it is, so the caller has to turn a missing count into '0'.
   */
  count: string
  /**
   * Sets both the filled look of the icon and its state as a switch.
   */
  isMarked?: boolean
  color?: string
  onPress: () => void
}

/** An icon with a count. Guests are asked to log in. */
export const ActionItem = ({ icon, label, count, isMarked, color, onPress }: ActionItemProps) => (
  <HStack style={styles.item}>
    <IconButton
      name={icon}
      label={label}
      size={20}
      color={color}
      filled={isMarked}
      isOn={isMarked}
      ignoresBounces
      onPress={() => withAccount(onPress)}
    />
    <Text variant="mediumText11" color={color}>
      {count}
    </Text>
  </HStack>
)

interface OpinionItemProps {
  post: FeedPost
  /**
   * Also serves as the name of the icon, so a new opinion needs an icon of the same name.
   */
  opinion: Opinion
  color?: string
}

/** The thumb up or down of a post, with the number of those who gave it. */
export const OpinionItem = ({ post, opinion, color }: OpinionItemProps) => (
  <ActionItem
    icon={opinion}
    label={opinion === 'like' ? 'Like' : 'Dislike'}
    count={opinionCount(post, opinion)}
    isMarked={hasOpinion(post, opinion)}
    color={color}
    onPress={() => void toggleOpinion(post, opinion)}
  />
)

/** Leads to what is said about a post, and tells how much that is. */
export function CommentsItem({ post, color }: Pick<OpinionItemProps, 'post' | 'color'>) {
  const { t } = useTranslation()
  // Each item has its own flag. PostComments is rendered while closed too, and learns from
  // `isOpen` when to show.
  const [isOpen, setIsOpen] = useState(false)
  // A count that is undefined or empty is shown as '0'.
  return (
    <>
      <ActionItem
        icon="chat"
        label={t('COMMENTS')}
        count={post.commentsCount || '0'}
        color={color}
        onPress={() => setIsOpen(true)}
      />
      <PostComments postId={post.postId} isOpen={isOpen} onClose={() => setIsOpen(false)} />
    </>
  )
}

/** What everybody can do about a post. */
export function PostActionBar({ post }: { post: FeedPost }) {
  const { t } = useTranslation()
  // The automatic left margin takes the free width and pushes sharing to the far end, away from
  // the other three.
  return (
    <HStack style={styles.bar}>
      <OpinionItem post={post} opinion="like" />
      <OpinionItem post={post} opinion="dislike" />
      <CommentsItem post={post} />
      <Box style={{ marginLeft: 'auto' }}>
        <ActionItem
          icon="share"
          label={t('SHARE')}
          count={post.sharesCount || '0'}
          onPress={() => void sharePost(post)}
        />
      </Box>
    </HStack>
  )
}

/**
 * On a narrow screen or with large counts the items wrap: they stand 24 apart in a row, and the
 * rows 12 apart.
 */
const styles = StyleSheet.create({
  bar: {
    flexWrap: 'wrap',
    columnGap: 24,
    rowGap: 12,
    marginHorizontal: 13,
    paddingTop: 10,
    borderTopWidth: 1,
    borderColor: newDesignColors.borderColor,
  },
  item: { alignItems: 'center', gap: 6 },
})
