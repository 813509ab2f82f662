/*
 * Takes the id of a post from the route, finds its held row or asks for it, and draws it with its
 * pictures. A post whose poll is missing goes to PollContent first; otherwise Viewer puts the
 * pictures over either the poll or the words, and mounts the menu. Zooming a picture is the one
 * state that the page, the carousel and the pictures share. The menu has no button of its own
 * here: it hands a press handler to the navigation options.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native'

import { getPostByIdThunk, type FeedPost } from '#/api/posts'
import { useHeldRow } from '#/core/answers/heldRow'
import { useAnswer } from '#/core/answers/useAnswer'
import { getProfileImageUrl } from '#/core/format'
import { withAccount } from '#/core/session/guestMode'
import { useTranslation } from '#/i18n'
import type { HeaderNavigation } from '#/navigation/headers'
import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box, HStack } from '#/ui/kit/Box'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'
import { later } from '#/ui/later'
import { PagedCarousel } from '#/ui/media/PagedCarousel'
import { newDesignColors } from '#/ui/theme/palettes'

import { authorOf } from '../author'
import { picturesOf } from '../pictures'
import { PollContent } from '../PollContent'
import { CommentsItem, OpinionItem } from '../PostActionBar'
import { usePostMenu } from '../PostMenu'
import { pictureHeight } from '../PostPictures'
import { HashTags } from '../PostText'
import { LongText } from './LongText'
import { PollComponent } from './PollComponent'
import { UserProfile } from './UserProfile'

const { black, white } = newDesignColors

/**
 * The gestures come through a dynamic import. Both ways to draw take the same width and height, so
 * a change from one to the other moves nothing on the page.
 */
const ZoomablePicture = later(
  async () => (await import('#/ui/gestures')).ZoomablePicture,
  (_, { source, width, height }) => <Image source={source} contentFit="contain" style={{ width, height }} />,
)

type Params = RootRoutes['PostPollDetailsScreen']

/** A post or a poll in full, on black. */
export default function PostPollDetailsScreen() {
  const { t } = useTranslation()
  const { params } = useRoute<RouteProp<RootRoutes, 'PostPollDetailsScreen'>>()
  const { postId } = params
  // The route carries an id and no post, so this screen keeps no copy that would have to follow
  // likes or votes.
  const post = useHeldRow<FeedPost>({ postId })
  // The list that it was opened from may have been read anew since, and no longer reach as far.
  const asked = useAnswer(getPostByIdThunk, post ? undefined : { postId }, { onFocus: true })
  // The order of these checks matters: first the post, then its poll. Viewer counts on both, so a
  // post with a `pollId` has its `pollsData` by the time it gets there.
  if (!post) return <NothingThere answer={asked} text={t('NO_DATA_FOUND')} />
  // Its poll didn't come with it.
  if (post.pollId && !post.pollsData) return <PollContent post={post} />
  return <Viewer post={post} {...params} />
}

function Viewer({ post, areTagsLinks, selectedIndex }: Params & { post: FeedPost }) {
  // Set by the picture and read twice: it stops the page from scrolling and locks the carousel, so
  // that a finger on an enlarged picture doesn't move them too.
  const [isZoomed, setIsZoomed] = useState(false)
  const { width } = useWindowDimensions()
  const pictures = picturesOf(post)
  // The index comes from whoever opened the screen and may lie beyond the pictures: 4 with three
  // pictures becomes 2. Without pictures the limit would be -1, which the check of the length
  // keeps from the carousel.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content} scrollEnabled={!isZoomed}>
      {!!post.pollId && (
        <Text variant="semiBoldText20Black" color={white} px={13} style={{ textAlign: 'center' }}>
          {post.pollsData?.title}
        </Text>
      )}
      {pictures.length > 0 && (
        <PagedCarousel
          data={pictures}
          height={pictureHeight}
          defaultIndex={Math.min(selectedIndex, pictures.length - 1)}
          isLocked={isZoomed}
          hasSmallDots
          renderItem={({ item }) => (
            <ZoomablePicture
              source={getProfileImageUrl(item)}
              width={width}
              height={pictureHeight}
              onZoom={setIsZoomed}
            />
          )}
        />
      )}
      {post.pollId ? <PollComponent post={post} /> : <Words post={post} areTagsLinks={areTagsLinks} />}
      <Menu post={post} />
    </ScrollView>
  )
}

/** What the author says, and what others think of it. */
function Words({ post, areTagsLinks }: { post: FeedPost; areTagsLinks: boolean }) {
  // Hashtags are saved apart from the text, as convertToPayload splits them, so they get a row of
  // their own under it. A post without the field counts as one with none.
  const { hashTags = [], content } = post
  return (
    <HStack px={13} style={{ gap: 16 }}>
      <Box style={{ flex: 1, minWidth: 0, gap: 10 }}>
        <UserProfile author={authorOf(post)} color={white} />
        <LongText post={post} text={content} />
        {hashTags.length > 0 && <HashTags hashTags={hashTags} areLinks={areTagsLinks} color={white} />}
      </Box>
      <Box style={{ gap: 20 }}>
        <OpinionItem post={post} opinion="like" color={white} />
        <OpinionItem post={post} opinion="dislike" color={white} />
        <CommentsItem post={post} color={white} />
      </Box>
    </HStack>
  )
}

/** Comes up from the foot when the bar's button is pressed. */
function Menu({ post }: { post: FeedPost }) {
  const navigation = useNavigation<HeaderNavigation>()
  const sheet = useRef<ActionSheetHandle>(null)
  const close = useClose()
  // The page closes whenever this is called, but the toast comes up just for a deletion.
  const { entries, dialog } = usePostMenu(post, (isDeleted) => {
    if (isDeleted) ShowToast({ title: post.pollId ? 'Poll deleted Successfully' : 'Post deleted Successfully' })
    close()
  })
  // The sheet is looked up when the button is pressed, not when the handler is set, so new entries
  // need no new handler. As Menu is part of Viewer, the handler isn't set until the post and its
  // poll are there.
  useEffect(() => {
    navigation.setOptions({ onPressMore: () => withAccount(() => sheet.current?.open()) })
  }, [navigation])
  return (
    <>
      <ActionSheetComponent ref={sheet} actionSheetItems={entries} />
      {dialog}
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: black },
  content: { gap: 16, paddingVertical: 16 },
})
