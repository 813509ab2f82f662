import type { AnswerView } from '#/core/answers/useAnswer'
import { failureText } from '#/core/rest/tellFailure'

import { EmptyDataComponent } from './EmptyDataComponent'
import { LoaderComponent } from './LoaderComponent'

interface NothingThereProps {
  answer: Pick<AnswerView<unknown>, 'isLoading' | 'failure'>
  /** Says that there is nothing, which only an answer can tell. */
  text: string
  hideImage?: boolean
}

/** Stands where a page has nothing to show: it is loading, nothing came, or there is nothing. */
export function NothingThere({ answer: { isLoading, failure }, text, hideImage }: NothingThereProps) {
  if (isLoading) return <LoaderComponent />
  return <EmptyDataComponent title={failure ? failureText(failure) : text} hideImage={hideImage} />
}
