import { useRef, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import type { Id } from '#/api/ids'
import type { ChatMessage } from '#/api/messages'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Spinner } from '#/ui/kit/Spinner'
import { LinkText, Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { deleteMessages } from '../chatController'
import { includesId } from '../conversations'

/** Messages that are ticked, and what for. */
export interface Selection {
  action: 'forward' | 'delete'
  ids: Id[]
}

interface MessageActionsBarProps {
  selection: Selection
  /** All that are held, the newest first. */
  messages: ChatMessage[]
  end: () => void
}

const Bar = ({ children }: { children: ReactNode }) => <HStack style={styles.bar}>{children}</HStack>

/** What is done with the ticked messages. */
export function MessageActionsBar({ selection: { action, ids }, messages, end }: MessageActionsBarProps) {
  const { t } = useTranslation()
  const { isBusy, run } = useBusy()
  const sheet = useRef<ActionSheetHandle>(null)

  const forward = () => {
    const selectedMessages = messages.filter(({ messageId }) => includesId(ids, messageId)).reverse()
    openScreen('ShareWithScreen', { selectedMessages })
  }
  const remove = (deleteType: 'me' | 'all') => () =>
    run(async () => {
      if (!ids.length) return ShowToast({ title: 'Please select a Message to delete', variant: 'Warning' })
      if (isDone(await told(t('MESSAGES'), deleteMessages(ids, deleteType)))) end()
    })
  return (
    <Bar>
      {isBusy ? (
        <Spinner />
      ) : action === 'delete' ? (
        <IconButton name="trash" label={t('DELETE')} onPress={() => sheet.current?.open()} />
      ) : (
        <IconButton name="share" label={t('FORWARD')} onPress={forward} />
      )}
      <Text variant="mediumText14Black">{`${ids.length} selected`}</Text>
      <ActionSheetComponent
        ref={sheet}
        actionSheetItems={[
          { title: `Delete ${ids.length} For Me`, action: remove('me') },
          { title: `Delete ${ids.length} For Everyone`, action: remove('all') },
        ]}
      />
    </Bar>
  )
}

/** Stands where a blocked user could be written to. */
export function BlockedNotice({ onPressUnBlock }: { onPressUnBlock: () => void }) {
  const { t } = useTranslation()
  return (
    <Bar>
      <Text variant="mediumText12Black" style={styles.notice}>
        {t('YOU_BLOCKED_THIS_CONNECTION')} <LinkText onPress={onPressUnBlock}>{t('TAP_TO_UNBLOCK')}</LinkText>
      </Text>
    </Bar>
  )
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderColor: newDesignColors.borderColor,
    backgroundColor: newDesignColors.white,
  },
  notice: { flex: 1, textAlign: 'center' },
})
