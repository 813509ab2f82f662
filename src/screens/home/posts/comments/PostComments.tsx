/*
 * Shows the comments of a post in a sheet, with one input below them that serves for new comments,
 * replies and edits. The current task decides which of the three requests the text goes to;
 * without a task it is a new comment. Sending and deleting both pass through the same step, which
 * tells the user the outcome and has the list fetched anew. Text and task are local state, and the
 * comments themselves come from the held answer.
 */
import { useState } from 'react'
import { FlatList, type ViewStyle } from 'react-native'
import { useSelector } from 'react-redux'

import { isSameId, type Id } from '#/api/ids'
import {
  commentsThunk,
  createCommentsThunk,
  createReplyCommentsThunk,
  deleteCommentsThunk,
  editCommentsThunk,
  remarkId,
  remarkText,
  type Remark,
} from '#/api/posts'
import { changeAnswer, newest } from '#/core/answers/held'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone, type Reply } from '#/core/rest/judge'
import { getUserLoginDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'
import { told } from '#/ui/controls/dialogs/told'
import { TextInput } from '#/ui/controls/inputs/TextInput'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Actionsheet } from '#/ui/kit/Actionsheet'
import { Box, HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Spinner } from '#/ui/kit/Spinner'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { useIsKeyboardVisible } from '#/ui/kit/useIsKeyboardVisible'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { Comment, UserPicture } from './Comment'

/**
 * `onClose` serves twice: the sheet calls it, and so does the content before it opens a profile.
 */
interface PostCommentsProps {
  postId: Id
  isOpen: boolean
  onClose: () => void
}

/** The sheet in which a post is talked about. Each opening begins anew. */
export function PostComments({ isOpen, ...comments }: PostCommentsProps) {
  const { t } = useTranslation()
  return (
    <Actionsheet isOpen={isOpen} onClose={comments.onClose} label={t('COMMENTS')}>
      <Comments {...comments} />
    </Actionsheet>
  )
}

/** What is written besides a new comment: a reply, or other words for what the user has said before. */
interface Task {
  /**
   * True when the remark's own words are to be replaced, false when the remark is the one being
   * answered.
   */
  isEdit: boolean
  remark: Remark
}

/**
 * Holds the list, the task and the input together, since a press in a row of the list changes what
 * the input below is for.
 */
function Comments({ postId, onClose }: Omit<PostCommentsProps, 'isOpen'>) {
  const { t } = useTranslation()
  const answer = useAnswer(commentsThunk, { postId })
  // Until an answer has come there is no data, and either list may be missing from it. Empty lists
  // keep the filter for replies working.
  const { comments = [], commentReplies = [] } = answer.data ?? {}
  const isKeyboardVisible = useIsKeyboardVisible()
  const [text, setText] = useState('')
  const [task, setTask] = useState<Task>()
  const { isBusy, run } = useBusy()

  // Ending a reply leaves the typed text alone, as those are the user's new words.
  function endTask() {
    // What was there to be edited is no comment of its own.
    if (task?.isEdit) setText('')
    setTask(undefined)
  }
  // The former task ends first, so that going from an edit to a reply doesn't leave the old
  // remark's words as the answer. The order matters for an edit as well: the clearing comes before
  // the new text is set, and the last call wins. A draft typed before pressing Reply is kept.
  function begin(next: Task) {
    endTask()
    setTask(next)
    if (next.isEdit) setText(remarkText(next.remark))
  }

  // Turns the input and the task into one request. `remarkId` is used because an edited remark may
  // be a comment or a reply.
  function tell() {
    if (!task) return createCommentsThunk({ postId, content: text })
    const commentId = remarkId(task.remark)
    if (task.isEdit) return editCommentsThunk({ postId, commentId, content: text })
    return createReplyCommentsThunk({ postId, commentId, text })
  }
  // Waits for the outcome and gives true only if the change was done. The new fetch is started
  // after a failure too, and isn't waited for, so the caller goes on at once.
  async function isMade(change: Promise<Reply | undefined>) {
    const reply = await told(t('COMMENTS'), change)
    // The number of the post follows, also when the sheet has been closed.
    void newest(commentsThunk, { postId })
    return isDone(reply)
  }
  const send = () =>
    run(async () => {
      // After a failure text and task stay, and the user can send again without retyping.
      if (!(await isMade(tell()))) return
      // The user may have gone on meanwhile.
      setText((current) => (current === text ? '' : current))
      // Compared by identity, for the same reason as the text: a task begun while the request was
      // running is another object and stays.
      if (task?.isEdit) setTask((current) => (current === task ? undefined : current))
    })
  // Takes the remark out of the held answer as soon as the deletion is done, so it vanishes
  // without waiting for the new fetch. One test serves both lists, since the remark may be in
  // either.
  async function remove(remark: Remark) {
    const commentId = remarkId(remark)
    const isOther = (one: Remark) => !isSameId(remarkId(one), commentId)
    if (!(await isMade(deleteCommentsThunk({ postId, commentId })))) return
    // Absent lists stay absent, and the other fields of the answer are carried over. Replies whose
    // comment is gone no longer show in any case, because they are drawn only beneath a listed
    // comment.
    changeAnswer(commentsThunk, { postId }, ({ comments: all, commentReplies: replies, ...post }) => ({
      ...post,
      comments: all?.filter(isOther),
      commentReplies: replies?.filter(isOther),
    }))
    if (task && remarkId(task.remark) === commentId) endTask()
  }
  // The sheet is closed first, so that it isn't left open when the profile comes.
  function openProfile(id: Id) {
    onClose()
    void userProfileNavigationHandler({ id })
  }

  // The list is lower while the keyboard is up, 300 instead of 500, to leave room for the input.
  // Its negative margin and equal padding cancel out for the content, but widen the area in which
  // touches are taken. Taps on buttons in the list count even with the keyboard open. While a
  // request runs the spinner takes the place of the send button, so the same text can't be sent
  // twice.
  return (
    <>
      <Text variant="semiBoldText15Black" pb={10} style={{ textAlign: 'center' }}>
        {t('COMMENTS')}
      </Text>
      <Box h={isKeyboardVisible ? 300 : 500} style={{ flexShrink: 1 }}>
        {answer.isLoading || answer.failure ? (
          <NothingThere answer={answer} text="" hideImage />
        ) : (
          <FlatList
            data={comments}
            keyExtractor={({ commentId }) => String(commentId)}
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            style={{ marginHorizontal: -edge }}
            contentContainerStyle={{ gap: 16, paddingHorizontal: edge, paddingVertical: 10 }}
            renderItem={({ item }) => (
              <Comment
                postId={postId}
                comment={item}
                replies={commentReplies.filter(({ commentId }) => isSameId(commentId, item.commentId))}
                onReply={(remark) => begin({ isEdit: false, remark })}
                onEdit={(remark) => begin({ isEdit: true, remark })}
                onDelete={remove}
                onPressAuthor={openProfile}
              />
            )}
          />
        )}
      </Box>
      {task && <TaskBar {...task} onClose={endTask} />}
      <HStack style={composer}>
        <UserPicture path={useSelector(getUserLoginDetails)?.profileImage} />
        <TextInput
          variant="mediumText12Black"
          placeHolder={t('MESSAGE')}
          accessibilityLabel={t('MESSAGE')}
          value={text}
          onChange={setText}
          style={{ flex: 1 }}
        />
        {isBusy ? (
          <Spinner />
        ) : (
          <IconButton
            name="send"
            label="Send"
            disabled={!text}
            color={text ? newDesignColors.primaryColor : newDesignColors.dotColor}
            onPress={send}
          />
        )}
      </HStack>
    </>
  )
}

/** Shows what is answered or edited. */
const TaskBar = ({ remark, onClose }: Task & { onClose: () => void }) => (
  <HStack p={8} rounded={10} bg={newDesignColors.backgroundColor} style={row}>
    <UserPicture path={remark.commentUserProfilePicPath} />
    <Text variant="regularText12Black" isTruncated style={{ flex: 1 }}>
      {remarkText(remark)}
    </Text>
    <IconButton name="close" label="Close" size={18} onPress={onClose} />
  </HStack>
)

/** The room beside the content of a sheet. What is pressed at the end of a row reaches into it. */
const edge = 15

/**
 * Shared by the task bar and the input row.
 */
const row: ViewStyle = { alignItems: 'center', gap: 10 }
/**
 * The paddings come after both spreads, so they hold whatever the frame brings.
 */
const composer: ViewStyle = { ...frame, ...row, marginTop: 8, paddingHorizontal: 10, paddingVertical: 6 }
