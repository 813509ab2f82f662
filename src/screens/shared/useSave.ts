import { useState } from 'react'

import { isDone, type Reply } from '#/core/rest/judge'
import { screenInFront } from '#/navigation/navigate'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told, toldInModal } from '#/ui/controls/dialogs/told'
import { useBusy } from '#/ui/kit/useBusy'

/**
 * Sends a form and tells what came of it; `name` says what is saved, and `where` a refusal shows. Once it is done the form
 * stays locked: while its screen slides out, a press on the button would save everything again.
 */
export function useSave(name: string, where: 'toast' | 'modal' = 'toast') {
  const { isBusy, run } = useBusy()
  const [isSaved, setIsSaved] = useState(false)

  /** `onSaved` also hears whether the user has waited, or does something else by now. */
  const save = <Answer extends Reply>(
    send: () => Promise<Answer | undefined>,
    onSaved: (reply: Answer, hasWaited: boolean) => void,
  ) =>
    run(async () => {
      const isInFront = screenInFront()
      const reply = await (where === 'modal' ? toldInModal : told)(name, send())
      if (!isDone(reply)) return
      setIsSaved(true)
      if (reply.message?.text) ShowToast({ title: reply.message.text })
      onSaved(reply, isInFront())
    })
  return { isSaving: isBusy || isSaved, save }
}
