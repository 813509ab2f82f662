import { useState } from 'react'
import { ScrollView } from 'react-native'

import type { AnswerView } from '#/core/answers/useAnswer'
import { DetailsHeader } from '#/screens/shared/DetailsHeader'
import type { HeaderOwner } from '#/screens/shared/detailsHeaderController'
import { BgLoader } from '#/ui/controls/BgLoader'
import { LoaderComponent } from '#/ui/controls/LoaderComponent'
import { Text } from '#/ui/kit/Text'

interface DetailsPageProps<Details> {
  owner: HeaderOwner
  answer: AnswerView<Details>
  title?: string
  /** Paths of the service. */
  logoFilePath?: string
  backGroundImagePath?: string
  mayEditPictures: boolean
  /** Lines under the title. */
  facts: (string | undefined)[]
}

/** The page of a league, a series or a team. */
export function DetailsPage<Details>({ owner, answer, mayEditPictures, facts, ...header }: DetailsPageProps<Details>) {
  const [isSaving, setIsSaving] = useState(false)
  if (answer.isLoading) return <LoaderComponent />
  return (
    <>
      <ScrollView>
        <DetailsHeader
          {...owner}
          {...header}
          renderEditFlag={mayEditPictures}
          getLoading={setIsSaving}
          render={facts.filter(Boolean).map((fact) => (
            <Text key={fact} variant="regularText12DotColor">
              {fact}
            </Text>
          ))}
        />
      </ScrollView>
      {isSaving && <BgLoader />}
    </>
  )
}
