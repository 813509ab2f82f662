import type { AnswerView } from '#/core/answers/useAnswer'

import { EmptyDataComponent } from './EmptyDataComponent'
import { FailureNotice } from './FailureNotice'
import { LoaderComponent } from './LoaderComponent'

interface NothingThereProps {
  answer: Pick<AnswerView<unknown>, 'isLoading' | 'failure'> & { reload: () => Promise<unknown> }
  /** Says that there is nothing, which only an answer can tell. */
  text: string
  hideImage?: boolean
}

/** Stands where a page has nothing to show: it is loading, nothing came, or there is nothing. */
export function NothingThere({ answer: { isLoading, failure, reload }, text, hideImage }: NothingThereProps) {
  if (isLoading) return <LoaderComponent />
  if (failure) return <FailureNotice reply={failure} hideImage={hideImage} onTryAgain={reload} />
  return <EmptyDataComponent title={text} hideImage={hideImage} />
}
