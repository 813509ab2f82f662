/*
 * Shows which ball was corrected and how its save stands: a spinner while it runs, then a check
 * and a running count of seconds if it was saved.
 */
import { useEffect, useState } from 'react'

import { Box, HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Spinner } from '#/ui/kit/Spinner'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import type { Outcome } from './corrections'

/** How the saving of a correction went. */
export interface Save {
  /** The ball that was put right, such as "3.4". */
  place: string
  /**
   * Shown to the scorer word for word, so a new outcome needs readable text.
   */
  state: 'Saving' | Outcome
  /**
   * In milliseconds, as it is compared with Date.now(); absent while the save runs.
   */
  endedAt?: number
}

/** Whether the service has the last correction, and since when. */
export const SaveBanner = ({ place, state, endedAt }: Save) => (
  <HStack px={12} py={8} bg={newDesignColors.white} style={{ alignItems: 'center', gap: 8 }}>
    <Text variant="semiBoldText12Primary">{place}</Text>
    {state === 'Saving' && <Spinner size={12} />}
    {state === 'Saved' && <Icon name="check" size={12} />}
    <Text variant="mediumText12Black">{state}</Text>
    <Box style={{ flex: 1, alignItems: 'flex-end' }}>
      {state === 'Saved' && !!endedAt && <SecondsAgo key={endedAt} since={endedAt} />}
    </Box>
  </HStack>
)

function SecondsAgo({ since }: { since: number }) {
  // Starts at since, so the count begins at 0; a tick 2004 ms later shows 2.
  const [now, setNow] = useState(since)
  useEffect(() => {
    const clock = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(clock)
  }, [])
  return <Text variant="mediumText10DotColor">{`Last Saved ${Math.round((now - since) / 1000)} sec ago`}</Text>
}
