import { deletePollThunk } from '#/api/polls'
import { deletePostThunk, reportPostThunk, type FeedPost } from '#/api/posts'
import { rowDeleted } from '#/core/answers/rowChanges'
import { isDone, type Reply } from '#/core/rest/judge'
import { withAccount } from '#/core/session/guestMode'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { blockUser } from '#/screens/chat/blockUser'
import { DeleteModal } from '#/ui/controls/dialogs/DeleteModal'
import { PopoverMenu, type MenuEntry } from '#/ui/controls/dialogs/PopoverMenu'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { useAsked } from '#/ui/controls/dialogs/useAsked'

import { authorOf, isOwn } from './author'

/**
 * What can be done about a post or a poll: its author changes or deletes it, others object. Most entries ask first: the
 * dialog for that has to be drawn beside the menu. `onDeleteAnswered` is told whether a deletion was done.
 */
export function usePostMenu(post: FeedPost, onDeleteAnswered?: (isDeleted: boolean) => void) {
  const { t } = useTranslation()
  const { about: question, isBusy, ask, close, confirm } = useAsked<'delete' | 'block' | 'report'>()
  const { postId, pollId } = post
  const { userId } = authorOf(post)

  /** The question stays until there is an answer. */
  const sending = (name: string, send: () => Promise<Reply | undefined>, onDone: (reply: Reply) => void) => () =>
    confirm(async () => {
      const reply = await told(name, send())
      if (isDone(reply)) onDone(reply)
    })
  const showWord = ({ data }: Reply) => ShowToast({ title: data ? String(data) : t('SUCCESS') })

  const own: MenuEntry[] = pollId
    ? [
        { title: t('EDIT_POLL'), action: () => openScreen('ManagePollScreen', { mode: 'Edit', pollId }) },
        { title: t('DELETE_POLL'), action: () => ask('delete') },
      ]
    : [
        { title: t('EDIT_POST'), action: () => openScreen('ManagePostScreen', { mode: 'Edit', postId }) },
        { title: t('DELETE_POST'), action: () => ask('delete') },
      ]
  const others: MenuEntry[] = [
    // A league can't be blocked.
    ...(userId ? [{ title: t('BLOCK_USER'), action: () => ask('block') }] : []),
    { title: t('REPORT_POST'), action: () => ask('report') },
  ]

  const questions = {
    delete: {
      description: t('DELETE_CONFIRMATION', t(pollId ? 'POLL' : 'POST')),
      onClickOk: sending(
        t(pollId ? 'DELETE_POLL' : 'DELETE_POST'),
        async () => {
          const reply = await (pollId ? deletePollThunk({ pollId }) : deletePostThunk({ postId }))
          // First of all: a page about what has gone would ask for it again.
          onDeleteAnswered?.(isDone(reply))
          return reply
        },
        () => rowDeleted(pollId ? { pollId } : { postId }),
      ),
    },
    block: {
      description: t('BLOCK_USER_CONFIRMATION'),
      rightButtonTitle: t('BLOCK'),
      onClickOk: sending(t('BLOCK_USER'), () => blockUser(userId, 'BLOCK'), showWord),
    },
    report: {
      description: t('REPORT_POST_CONFIRMATION'),
      rightButtonTitle: t('REPORT'),
      onClickOk: sending(t('REPORT_POST'), () => reportPostThunk({ postId }), showWord),
    },
  }
  const dialog = question && (
    <DeleteModal showModal isBusy={isBusy} onClose={close} onClickCancel={close} {...questions[question]} />
  )
  return { entries: isOwn(post) ? own : others, dialog }
}

/** The menu of a post's card. */
export function PostMenu({ post }: { post: FeedPost }) {
  const { t } = useTranslation()
  const { entries, dialog } = usePostMenu(post)
  return (
    <>
      <PopoverMenu icon="more" label={t('MORE')} entries={entries} onPress={withAccount} />
      {dialog}
    </>
  )
}
