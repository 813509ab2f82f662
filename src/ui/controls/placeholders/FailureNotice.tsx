import type { Reply } from '#/core/rest/judge'
import { failureText } from '#/core/rest/tellFailure'
import { useTranslation } from '#/i18n'

import { PrimaryButton } from '../buttons/PrimaryButton'
import { EmptyDataComponent } from './EmptyDataComponent'

interface FailureNoticeProps {
  /** Nothing when there was none. */
  reply?: Reply
  /** Stands in place of the reason. */
  text?: string
  onTryAgain: () => void
}

/** Stands where a screen can't go on without the service: says why, and offers another try. */
export function FailureNotice({ reply, text = failureText(reply), onTryAgain }: FailureNoticeProps) {
  const { t } = useTranslation()
  return (
    <>
      <EmptyDataComponent title={text} />
      <PrimaryButton title={t('TRY_AGAIN')} onPress={onTryAgain} pressableStyle={{ margin: 40 }} />
    </>
  )
}
