/*
 * Shows the two counts and, to a signed-in visitor of another profile, the buttons to connect and
 * to follow. The connection status picks what the first button does: act at once, ask in a dialog,
 * or open a sheet with two answers. Whatever is chosen ends in one path that does the work and
 * then reloads the profile, from which the buttons get their new state. Nothing is changed locally
 * in advance.
 */
import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'

import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { answerConnection, askToConnect, followPerson } from '#/screens/shared/relate'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { DeleteModal } from '#/ui/controls/dialogs/DeleteModal'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'
import { HStack, Pressable } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { connectionStatus, isFollowing } from '../relations'
import type { ProfileHeaderProps } from './ProfileHeader'

/**
 * Both flags are worked out by the header, so that it and this part can't disagree about whose
 * profile it is.
 */
interface RelationsProps extends ProfileHeaderProps {
  isOwn: boolean
  isGuest: boolean
}

/** How many people a user knows, and the ways to follow him and to connect with him. */
export function Relations({ ids, user: { userId }, social, reload, run, isOwn, isGuest }: RelationsProps) {
  const { t } = useTranslation()
  const sheet = useRef<ActionSheetHandle>(null)
  // Names the open dialog, if there is one; the two can't be open at once.
  const [question, setQuestion] = useState<'withdraw' | 'disconnect'>()
  const close = () => setQuestion(undefined)

  // The reload runs inside the same work, so the page stays covered until the new status is there.
  // If the work throws, the reload is skipped and the buttons keep the old status.
  const change = (work: () => Promise<unknown>, options?: { hidesPage: boolean }) =>
    run(async () => {
      await work()
      await reload()
    }, options)
  // 'Pending' is what withdrawing a request sends, and the only status that hides the page instead
  // of blurring it: 'Pending' gives hidesPage true, 'DENY' gives false.
  const answer = (status: Parameters<typeof answerConnection>[1]) =>
    change(() => answerConnection(userId, status), { hidesPage: status === 'Pending' })

  // Serves twice, as a key into the table below and as the translation key of the button title, so
  // a new status needs an entry in both.
  const status = connectionStatus(social)
  // Only CONNECT acts on the first press. The two states that would be undone ask first, and
  // RESPOND leaves the choice to the sheet.
  const connect = {
    CONNECT: () => change(() => askToConnect(userId)),
    CONNECTED: () => setQuestion('disconnect'),
    PENDING: () => setQuestion('withdraw'),
    RESPOND: () => sheet.current?.open(),
  }[status]
  const follows = isFollowing(social)
  // Without social data it isn't known whether the user follows already, so the press only loads
  // the profile again and sends nothing. With it, follows being true sends 'UNFOLLOW', otherwise
  // 'Follow'.
  const follow = () => (social ? change(() => followPerson(userId, follows ? 'UNFOLLOW' : 'Follow')) : run(reload))

  // A missing number is drawn as 0. Guests can read the counts but not press them.
  const count = (number: number | undefined, caption: string, open: () => void) => (
    <Pressable disabled={isGuest} onPress={open} style={styles.count}>
      <Text variant="semiBoldText15Black">{number ?? 0}</Text>
      <Text variant="regularText12DotColor">{caption}</Text>
    </Pressable>
  )
  return (
    <>
      <HStack style={styles.row}>
        {count(social?.connectedCount, t('CONNECTIONS'), () => openScreen('ConnectionsScreen', ids))}
        <Divider w={1} h={26} />
        {count(social?.followedByCount, t('FOLLOWERS'), () => openScreen('FollowersScreen', { userId }))}
      </HStack>
      {!isOwn && !isGuest && (
        <HStack style={styles.buttons}>
          <Choice title={t(status)} isOutlined={status === 'CONNECTED'} onPress={connect} />
          <Choice title={t(follows ? 'FOLLOWING' : 'FOLLOW')} isOutlined={follows} onPress={follow} />
        </HStack>
      )}

      <ActionSheetComponent
        ref={sheet}
        actionSheetItems={[
          { title: t('CONFIRM_REQUEST'), action: () => answer('CONNECT') },
          { title: t('DELETE_REQUEST'), action: () => answer('DENY') },
        ]}
      />
      <InfoModal
        showModal={question === 'withdraw'}
        headerTitle={t('CONNECTION_REQUEST')}
        description={t('WITHDRAW_PENDING_CONNECTION_REQUEST')}
        disableCancelButton={false}
        rightButtonTitle={t('YES')}
        onClose={close}
        onClickCancel={close}
        onClickOk={() => {
          // Closes first, so that the dialog isn't left standing over the loader while the request
          // runs.
          close()
          answer('Pending')
        }}
      />
      <DeleteModal
        showModal={question === 'disconnect'}
        headerTitle={t('DISCONNECT_FRIEND')}
        description={t('DISCONNECT_CONFIRMATION')}
        rightButtonTitle={t('DISCONNECT')}
        onClose={close}
        onClickCancel={close}
        onClickOk={() => {
          // Closes first here too, but the page is then blurred and not hidden, since the status
          // isn't 'Pending'.
          close()
          answer('DISCONNECT')
        }}
      />
    </>
  )
}

/** Outlined where the choice has been made. */
const Choice = ({ title, isOutlined, onPress }: { title: string; isOutlined: boolean; onPress: () => void }) => (
  <SubmitButton
    title={title}
    onPress={onPress}
    textStyle={{ color: isOutlined ? newDesignColors.primaryColor : newDesignColors.white }}
    pressableStyle={[{ flex: 1 }, isOutlined && { backgroundColor: newDesignColors.white }]}
  />
)

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center' },
  count: { width: 110, alignItems: 'center' },
  buttons: { gap: 10, paddingHorizontal: 40 },
})
