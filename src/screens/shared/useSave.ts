import { useState } from 'react'

import { isDone, type Reply } from '#/core/rest/judge'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'
import { useBusy } from '#/ui/kit/useBusy'

/**
 * Sends a form and tells what came of it. Once that is done the form stays locked: while its screen slides out, a press
 * on the button would save everything again.
 */
export function useSave() {
  const { isBusy, run } = useBusy()
  const [isSaved, setIsSaved] = useState(false)

  const save = <Answer extends Reply>(
    send: () => Promise<Answer | undefined>,
    onSaved: (reply: Answer) => void,
    tellRefusal: (reply?: Reply) => void = toastRefusal,
  ) =>
    run(async () => {
      const reply = await send()
      if (!isDone(reply)) return tellRefusal(reply)
      setIsSaved(true)
      if (reply.message?.text) ShowToast({ title: reply.message.text })
      onSaved(reply)
    })
  return { isSaving: isBusy || isSaved, save }
}
