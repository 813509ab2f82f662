/*
 * Shows a card with a row for muting and, depending on the conversation, one for leaving the group
 * or for reporting. Leaving and reporting ask first: the row only sets what is asked, which opens
 * the dialog, and Yes sends the request through the run of the parent. Muting skips this dialog
 * and is handled by the object that the parent passes in.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { exitGroupThunk, type ChatConversation } from '#/api/chat'
import { isDone, type Reply } from '#/core/rest/judge'
import { getOwnUserId } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openTab } from '#/navigation/navigate'
import { ModalMessage } from '#/ui/controls/dialogs/InfoModal'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { told } from '#/ui/controls/dialogs/told'
import type { IconName } from '#/ui/icons/icons'
import { Box, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { reportOffense } from '../chatController'
import { includesId, isGroup, titleOf } from '../conversations'
import type { useMuting } from '../useMuting'

interface GroupActionsProps {
  conversation: ChatConversation
  /**
   * Made by the parent, which also renders the dialog that belongs to it.
   */
  muting: ReturnType<typeof useMuting>
  /**
   * GroupInformationScreen shows a loader in place of its page while its run is busy, so this
   * component may be unmounted before a reply is there.
   */
  run: (work: () => Promise<unknown>) => unknown
}

export function GroupActions({ conversation, muting, run }: GroupActionsProps) {
  const { t } = useTranslation()
  const ownId = useSelector(getOwnUserId)
  const { isFocused } = useNavigation()
  // Says both whether the dialog is open and which question it puts; undefined means closed.
  const [asked, setAsked] = useState<'exit' | 'report'>()
  const { conversationId, groupAdmins } = conversation

  // Closes the dialog, sends, and has told report the outcome under the given name. The request
  // comes as a function so that it starts only inside run, and onDone is called only after a reply
  // that counts as done.
  const act = (name: string, send: () => Promise<Reply | undefined>, onDone?: () => void) =>
    run(async () => {
      setAsked(undefined)
      if (isDone(await told(name, send()))) onDone?.()
    })
  // Focus is looked at after the reply, not at the press: whoever has gone to another screen in
  // the meantime isn't pulled over to the Chat tab.
  const exit = () =>
    act(
      t('EXIT_GROUP'),
      () => exitGroupThunk({ conversationId: conversationId!, userId: ownId! }),
      () => isFocused() && openTab('Chat'),
    )
  // Without an onDone the user stays where they are after a report.
  const report = () => act(t('REPORT_GROUP'), () => reportOffense(conversation))
  const close = () => setAsked(undefined)
  // Leaving is offered only if the admins are known and the user isn't one of them, so an admin
  // sees just the row for muting. A conversation without an id can't be muted yet, and its row is
  // passed no handler.
  return (
    <Box style={styles.card}>
      <MenuItem
        icon={muting.isMuted ? 'bellOff' : 'bell'}
        label={t('NOTIFICATION')}
        color={newDesignColors.dotColor}
        onPress={conversationId ? muting.press : undefined}
      />
      {isGroup(conversation) && groupAdmins && !includesId(groupAdmins, ownId) && (
        <MenuItem icon="logout" label={t('EXIT_GROUP')} onPress={() => setAsked('exit')} />
      )}
      {!isGroup(conversation) && <MenuItem icon="trash" label={t('REPORT_GROUP')} onPress={() => setAsked('report')} />}
      <ModalComponent
        showModal={Boolean(asked)}
        headerTitle={t('CONFIRM')}
        leftButtonTitle={t('NO')}
        rightButtonTitle={t('YES')}
        onClose={close}
        onClickCancel={close}
        onClickOk={asked === 'exit' ? exit : report}
      >
        <ModalMessage
          text={asked === 'exit' ? `${t('EXIT_GROUP')}: ${titleOf(conversation)}` : t('USER_MESSAGES_VERIFICATION')}
        />
      </ModalComponent>
    </Box>
  )
}

interface MenuItemProps {
  icon: IconName
  label: string
  color?: string
  /** Missing where it can't be done. */
  onPress?: () => void
}

/**
 * A missing handler both disables the row and fades it to 0.4. Red is the default and serves
 * leaving and reporting; muting passes its own colour.
 */
const MenuItem = ({ icon, label, color = newDesignColors.red, onPress }: MenuItemProps) => (
  <Pressable disabled={!onPress} onPress={onPress} style={[styles.item, !onPress && { opacity: 0.4 }]}>
    <Icon name={icon} size={20} color={color} />
    <Text variant="mediumText14Black" color={color} style={{ flex: 1 }}>
      {label}
    </Text>
  </Pressable>
)

const styles = StyleSheet.create({
  card: { ...frame, paddingVertical: 5 },
  item: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 15,
    paddingVertical: 10,
  },
})
