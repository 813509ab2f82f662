/*
 * Draws the top of a card: the author's picture and name, the age of the post, and its menu. What
 * is shown and where the name leads both come from `authorOf`, so they agree on who the author is.
 * The picture has no press of its own.
 */
import { StyleSheet } from 'react-native'

import type { FeedPost } from '#/api/posts'
import { getProfileImageUrl } from '#/core/format'
import { openLeague } from '#/screens/shared/openLeague'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

import { authorOf } from './author'
import { PostMenu } from './PostMenu'

/**
 * A user goes before a league: with both ids set, the profile opens. The league is used only if
 * there is no user id, and with neither a press does nothing.
 */
function openAuthor(post: FeedPost) {
  const { userId: id } = authorOf(post)
  if (id) void userProfileNavigationHandler({ id })
  else if (post.postLeagueId) openLeague({ clubId: post.postLeagueId })
}

/** Who has posted, when, and what can be done about it. */
export function PostHeader({ post }: { post: FeedPost }) {
  const { name, picture } = authorOf(post)
  return (
    <HStack style={styles.header}>
      <Avatar size={35} logoFilePath={getProfileImageUrl(picture)} />
      <Box style={{ flex: 1 }}>
        <Pressable onPress={() => openAuthor(post)} style={styles.name}>
          <HtmlEntitiesText text={name} variant="semiBoldText13Black" numberOfLines={2} />
        </Pressable>
        <Text variant="regularText10DotColor">{post.timeDifference}</Text>
      </Box>
      <PostMenu post={post} />
    </HStack>
  )
}

/**
 * `flex-start` keeps the pressable area as wide as the name, so a press on the empty room beside
 * it isn't taken for the author.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 10, paddingHorizontal: 13 },
  name: { alignSelf: 'flex-start', paddingVertical: 4 },
})
