/*
 * Mutes and unmutes a conversation. The caller renders `dialog` and wires `press` to its button: a
 * muted conversation is changed at once, while any other opens the dialog, whose OK passes the
 * chosen time to the same `change`.
 */
import { useState } from 'react'

import type { ChatConversation, MuteTime } from '#/api/chat'
import { useTranslation } from '#/i18n'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { told } from '#/ui/controls/dialogs/told'
import { Radio } from '#/ui/controls/inputs/Radio'
import { Box } from '#/ui/kit/Box'

import { muteUnMuteConversation } from './chatController'

const times: MuteTime[] = ['8hours', '1week', 'Always']

interface MutingOptions {
  /** Runs the request, which the screen may cover with a loader. */
  run: (work: () => Promise<unknown>) => unknown
}

/** Mutes a conversation for a time that is asked for; a muted one is heard again at once. */
export function useMuting(conversation: ChatConversation, { run }: MutingOptions) {
  const { t } = useTranslation()
  const [isAsking, setIsAsking] = useState(false)
  const [chosen, setChosen] = useState<MuteTime | ''>('')
  // Anything but 1, a missing value included, counts as not muted.
  const isMuted = conversation.muteNotifications === 1

  const change = (time?: MuteTime | '') =>
    run(async () => {
      setIsAsking(false)
      await told(t(isMuted ? 'UNMUTE_NOTIFICATION' : 'MUTE_NOTIFICATION'), muteUnMuteConversation(conversation, time))
      // Clears the choice after the request, so the next dialog opens with nothing chosen.
      // Cancelling only hides the dialog and keeps the choice.
      setChosen('')
    })
  const close = () => setIsAsking(false)
  const dialog = (
    <ModalComponent
      showModal={isAsking}
      headerTitle={t('MUTE_NOTIFICATIONS_CONFIRMATION')}
      onClose={close}
      onClickCancel={close}
      onClickOk={() => change(chosen)}
    >
      <Box role="radiogroup">
        {times.map((time) => (
          <Radio key={time} label={time} isActive={time === chosen} handlePress={() => setChosen(time)} />
        ))}
      </Box>
    </ModalComponent>
  )
  // Unmuting passes no time, as there is nothing to choose.
  return { isMuted, press: () => (isMuted ? change() : setIsAsking(true)), dialog }
}
