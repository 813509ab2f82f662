import { useState } from 'react'

import type { ChatConversation } from '#/api/chat'
import { useTranslation } from '#/i18n'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { told } from '#/ui/controls/dialogs/told'
import { Radio } from '#/ui/controls/inputs/Radio'
import { Box } from '#/ui/kit/Box'

import { clearAllMessages } from '../chatController'
import { isGroup } from '../conversations'
import type { useBlocking } from '../useBlocking'
import { useMuting } from '../useMuting'

interface ConversationOptionsProps {
  conversation: ChatConversation
  blocking: ReturnType<typeof useBlocking>
  run: (work: () => Promise<unknown>) => unknown
  isOpen: boolean
  onClose: () => void
}

/** What can be done with the open conversation as a whole. */
export function ConversationOptions({ conversation, blocking, run, isOpen, onClose }: ConversationOptionsProps) {
  const { t } = useTranslation()
  const muting = useMuting(conversation, { run })
  const [chosen, setChosen] = useState<string>()
  const isStored = Boolean(conversation.conversationId)

  const clear = () => run(() => told(t('CLEAR_CHAT'), clearAllMessages(conversation)))
  const options = [
    {
      isOffered: isStored,
      label: t(muting.isMuted ? 'UNMUTE_NOTIFICATION' : 'MUTE_NOTIFICATION'),
      act: muting.press,
    },
    { isOffered: isStored, label: t('CLEAR_CHAT'), act: clear },
    {
      isOffered: !isGroup(conversation),
      label: t(blocking.isBlocked ? 'UNBLOCK_USER' : 'BLOCK_USER'),
      act: blocking.ask,
    },
  ].filter(({ isOffered }) => isOffered)

  const close = () => {
    onClose()
    setChosen(undefined)
  }
  const act = () => {
    close()
    void options.find(({ label }) => label === chosen)?.act()
  }
  return (
    <>
      <ModalComponent showModal={isOpen} label="More" onClose={close} onClickCancel={close} onClickOk={act}>
        <Box role="radiogroup" style={{ paddingTop: 40 }}>
          {options.map(({ label }) => (
            <Radio key={label} label={label} isActive={label === chosen} handlePress={() => setChosen(label)} />
          ))}
        </Box>
      </ModalComponent>
      {muting.dialog}
      {blocking.dialog}
    </>
  )
}
