import type { Id } from '#/api/ids'
import {
  connectDisConnectUserThunk,
  followUnFollowThunk,
  sendConnectionRequestThunk,
  type SocialUserItem,
} from '#/api/people'
import { changeRow } from '#/core/answers/rowChanges'
import { t } from '#/i18n'
import { told } from '#/ui/controls/dialogs/told'

/** What the signed-in user does about another one. A refusal is told. */

/** Follows a person or stops it, which shows in every list that he is in. */
export const followPerson = (userId: number, follow: Parameters<typeof followUnFollowThunk>[0]['follow'] = 'FOLLOW') =>
  changeRow(
    { userId },
    (person: Pick<SocialUserItem, 'isFollowing'>) => ({ ...person, isFollowing: follow === 'UNFOLLOW' ? '0' : '1' }),
    () => told(t('FOLLOW'), followUnFollowThunk({ userId, follow })),
  )

export const askToConnect = (userId: Id) =>
  told(t('CONNECT'), sendConnectionRequestThunk({ userId, status: 'Connect' }))

/** Accepts or denies a request, withdraws the user's own ("Pending"), or ends a connection. */
export const answerConnection = (userId: Id, status: Parameters<typeof connectDisConnectUserThunk>[0]['status']) =>
  told(t('CONNECTIONS'), connectDisConnectUserThunk({ userId, status }))
