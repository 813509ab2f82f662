import type { Reply } from '#/core/rest/judge'
import { failureText } from '#/core/rest/tellFailure'
import { useTranslation } from '#/i18n'

import { Box } from '../../kit/Box'
import { Spinner } from '../../kit/Spinner'
import { useBusy } from '../../kit/useBusy'
import { PrimaryButton } from '../buttons/PrimaryButton'
import { EmptyDataComponent } from './EmptyDataComponent'

interface FailureNoticeProps {
  /** Nothing when there was none. */
  reply?: Reply
  /** Stands in place of the reason. */
  text?: string
  hideImage?: boolean
  onTryAgain: () => unknown
}

/** Stands where a screen can't go on without the service: says why, and offers another try. */
export function FailureNotice({ reply, text = failureText(reply), hideImage, onTryAgain }: FailureNoticeProps) {
  const { t } = useTranslation()
  const { isBusy, run } = useBusy()
  return (
    <EmptyDataComponent title={text} hideImage={hideImage}>
      <Box h={60} mt={16} style={{ justifyContent: 'center' }}>
        {isBusy ? (
          <Spinner />
        ) : (
          <PrimaryButton
            title={t('TRY_AGAIN')}
            onPress={() => void run(async () => onTryAgain())}
            pressableStyle={{ paddingHorizontal: 24 }}
          />
        )}
      </Box>
    </EmptyDataComponent>
  )
}
