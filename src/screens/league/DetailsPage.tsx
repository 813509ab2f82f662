import { useEffect, useState, type ComponentProps } from 'react'
import { ScrollView } from 'react-native'

import { DetailsHeader } from '#/screens/shared/DetailsHeader'
import { BgLoader } from '#/ui/controls/BgLoader'
import { LoaderComponent } from '#/ui/controls/LoaderComponent'
import { Text } from '#/ui/kit/Text'

interface DetailsPageProps extends Omit<ComponentProps<typeof DetailsHeader>, 'getLoading' | 'render'> {
  /** Asks for what the page shows; done once, when it opens. */
  load: () => Promise<unknown>
  /** Shown while there is nothing of it yet. */
  isKnown: boolean
  /** Lines under the title. */
  facts: (string | undefined)[]
}

/** The page of a league, a series or a team. */
export function DetailsPage({ load, isKnown, facts, ...header }: DetailsPageProps) {
  const [isLoading, setIsLoading] = useState(true)
  const [isSaving, setIsSaving] = useState(false)
  const [loadOnce] = useState(() => load)
  useEffect(() => void loadOnce().finally(() => setIsLoading(false)), [loadOnce])

  if (isLoading && !isKnown) return <LoaderComponent />
  return (
    <>
      <ScrollView>
        <DetailsHeader
          {...header}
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
