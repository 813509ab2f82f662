import { Children, useDeferredValue, type ReactNode } from 'react'

import { Box } from '../kit/Box'

/** A page of charts. It opens with the first one, which is in sight, and draws the others when there is time. */
export function ChartCards({ children }: { children: ReactNode }) {
  const isWhole = useDeferredValue(true, false)
  const cards = Children.toArray(children)
  return (
    <Box px={5} py={13} style={{ gap: 18 }}>
      {isWhole ? cards : cards[0]}
    </Box>
  )
}
