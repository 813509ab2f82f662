/*
 * Draws one comment of a post with its author, time, words and actions, and below it the replies
 * once the user asks for them. A comment and a reply are drawn by the same row: the comment fills
 * its slots with a heart, a reply button and a toggle, a reply leaves them empty. Replying,
 * editing, deleting and opening a profile go up to the parent through callbacks. Liking is handled
 * here, as a change of the held row that is passed along with its request.
 */
import { useState, type ReactNode } from 'react'
import type { ViewStyle } from 'react-native'
import { useSelector } from 'react-redux'

import { isSameId, type Id } from '#/api/ids'
import { likeDisLikecommentsThunk, remarkText, type CommentReply, type PostComment, type Remark } from '#/api/posts'
import { changeRow } from '#/core/answers/rowChanges'
import { getProfileImageUrl } from '#/core/format'
import { getOwnUserId } from '#/core/state/selectors'
import { useTranslation, t } from '#/i18n'
import { told } from '#/ui/controls/dialogs/told'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable, thumbRoom, type PressableProps } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

/**
 * What a row asks of its parent. Deleting gives back a promise, since the row is dimmed for as
 * long as that is under way.
 */
interface RemarkActions {
  onReply: (comment: PostComment) => void
  onEdit: (remark: Remark) => void
  onDelete: (remark: Remark) => Promise<unknown>
  onPressAuthor: (userId: Id) => void
}

/**
 * The replies are expected to be those of this comment already; they are counted and shown here as
 * they come, without another filter.
 */
interface CommentProps extends RemarkActions {
  postId: Id
  comment: PostComment
  replies: CommentReply[]
}

/** A comment, with its replies below it once they are asked for. */
export function Comment({ postId, comment, replies, onReply, ...actions }: CommentProps) {
  // The reply callback was taken out of the rest above, so `actions` holds just what a row
  // accepts. A reply is therefore never offered a reply button of its own.
  const { t } = useTranslation()
  const [showsReplies, setShowsReplies] = useState(false)
  return (
    <Box style={{ gap: 12 }}>
      <RemarkRow
        remark={comment}
        {...actions}
        heart={<Heart postId={postId} comment={comment} />}
        firstAction={<Action title={t('REPLY')} onPress={() => onReply(comment)} />}
        lastAction={
          replies.length > 0 && (
            <Action
              title={showsReplies ? 'Hide replies' : `View ${replies.length} more replies`}
              onPress={() => setShowsReplies(!showsReplies)}
            />
          )
        }
      />
      {showsReplies && (
        <Box pl={45} style={{ gap: 12 }}>
          {replies.map((reply) => (
            <RemarkRow key={reply.replyId} remark={reply} {...actions} />
          ))}
        </Box>
      )}
    </Box>
  )
}

/**
 * The slots let the comment add its own buttons around Edit and Delete without the row knowing
 * about likes or replies.
 */
interface RemarkRowProps extends Omit<RemarkActions, 'onReply'> {
  remark: Remark
  heart?: ReactNode
  firstAction?: ReactNode
  lastAction?: ReactNode
}

/**
 * Edit and Delete stand between the two slots and show only when the signed-in user wrote the
 * remark. The row keeps a busy state of its own, so deleting one remark dims that row to 0.4 and
 * leaves the others as they are.
 */
function RemarkRow({ remark, heart, firstAction, lastAction, onEdit, onDelete, onPressAuthor }: RemarkRowProps) {
  const { t } = useTranslation()
  const { commentUserId, commentUserName, commentUserProfilePicPath, timeDifference } = remark
  const isOwn = isSameId(useSelector(getOwnUserId), commentUserId)
  const { isBusy: isGoing, run } = useBusy()
  return (
    <HStack style={{ gap: 10, opacity: isGoing ? 0.4 : 1 }}>
      <UserPicture path={commentUserProfilePicPath} />
      <Box style={{ flex: 1, gap: 4 }}>
        <HStack style={{ alignItems: 'center', gap: 8 }}>
          <Pressable onPress={() => onPressAuthor(commentUserId)} style={[thumbRoom(16), { flexShrink: 1 }]}>
            <HtmlEntitiesText text={commentUserName} variant="semiBoldText12Black" isTruncated />
          </Pressable>
          <Text variant="mediumText10DotColor">{timeDifference}</Text>
        </HStack>
        <Text variant="regularText12Black">{remarkText(remark)}</Text>
        <HStack style={{ flexWrap: 'wrap', columnGap: 16 }}>
          {firstAction}
          {isOwn && (
            <>
              <Action title={t('EDIT')} onPress={() => onEdit(remark)} />
              <Action title="Delete" ignoresBounces onPress={() => run(() => onDelete(remark))} />
            </>
          )}
          {lastAction}
        </HStack>
      </Box>
      {heart}
    </HStack>
  )
}

/**
 * The style comes after the spread, so a caller can replace the hit slop but not the padding.
 * Together they let a finger land 14 above or below the small text: 6 of padding and 8 of slop.
 */
const Action = ({ title, ...pressable }: { title: string } & PressableProps) => (
  <Pressable hitSlop={8} {...pressable} style={{ paddingVertical: 6 }}>
    <Text variant="semiBoldText10DotColor">{title}</Text>
  </Pressable>
)

/** Whoever has no picture gets that of the app. */
export const UserPicture = ({ path }: { path?: string }) => (
  <Image source={getProfileImageUrl(path)} style={{ width: 35, height: 35, borderRadius: 18 }} />
)

/**
 * Makes the change for one row. A comment already in the wanted state comes back as the same
 * object, so its count can't move twice. The count is text and may be missing: '4' becomes '5'
 * with a like, while a missing one counts as 0 and stays '0' when a like is taken back.
 */
const liked = (isLiked: PostComment['isLiked']) => (comment: PostComment) =>
  comment.isLiked === isLiked
    ? comment
    : {
        ...comment,
        isLiked,
        likedCount: String(Math.max(0, Number(comment.likedCount || 0) + (isLiked === '1' ? 1 : -1))),
      }

/**
 * Shows the state of the comment it is given and keeps no copy, so the heart and the number turn
 * when the held row does.
 */
function Heart({ postId, comment }: Pick<CommentProps, 'postId' | 'comment'>) {
  const { run } = useBusy()
  const { commentId, likedCount } = comment
  const isLiked = comment.isLiked === '1'
  // The row stores the like as '0' or '1', the request takes a boolean. Both are derived from the
  // same `isLiked` and must go on meaning the same.
  const next = isLiked ? '0' : '1'
  // The key names the row, `liked(next)` tells how it changes, and the last function sends the
  // request. It is passed as a function so that `changeRow` decides when it starts. The imported
  // `t` looks the title up at the press.
  const press = () =>
    run(() =>
      changeRow({ commentId }, liked(next), () =>
        told(t('LIKES'), likeDisLikecommentsThunk({ postId, commentId, isLiked: !isLiked })),
      ),
    )
  return (
    <Box style={centred}>
      <IconButton
        name="heart"
        label="Like"
        isOn={isLiked}
        filled={isLiked}
        size={18}
        color={isLiked ? newDesignColors.red : newDesignColors.dotColor}
        onPress={press}
      />
      <Text variant="mediumText10DotColor">{likedCount || '0'}</Text>
    </Box>
  )
}

const centred: ViewStyle = { alignItems: 'center', gap: 2 }
