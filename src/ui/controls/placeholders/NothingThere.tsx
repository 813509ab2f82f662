import type { AnswerView } from '#/core/answers/useAnswer'
import { failureText } from '#/core/rest/tellFailure'
import { useTranslation } from '#/i18n'

import { Box } from '../../kit/Box'
import { Spinner } from '../../kit/Spinner'
import { useBusy } from '../../kit/useBusy'
import { PrimaryButton } from '../buttons/PrimaryButton'
import { EmptyDataComponent } from './EmptyDataComponent'
import { LoaderComponent } from './LoaderComponent'

interface NothingThereProps {
  answer: Pick<AnswerView<unknown>, 'isLoading' | 'failure'> & { reload: () => Promise<unknown> }
  /** Says that there is nothing, which only an answer can tell. */
  text: string
  hideImage?: boolean
}

/** Stands where a page has nothing to show: it is loading, nothing came, or there is nothing. */
export function NothingThere({ answer: { isLoading, failure, reload }, text, hideImage }: NothingThereProps) {
  const { t } = useTranslation()
  const { isBusy, run } = useBusy()
  if (isLoading) return <LoaderComponent />
  if (!failure) return <EmptyDataComponent title={text} hideImage={hideImage} />
  return (
    <EmptyDataComponent title={failureText(failure)} hideImage={hideImage}>
      <Box h={60} mt={16} style={{ justifyContent: 'center' }}>
        {isBusy ? (
          <Spinner />
        ) : (
          <PrimaryButton
            title={t('TRY_AGAIN')}
            onPress={() => void run(reload)}
            pressableStyle={{ paddingHorizontal: 24 }}
          />
        )}
      </Box>
    </EmptyDataComponent>
  )
}
