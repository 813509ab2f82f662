/*
 * Puts a title above a part of the tab and swaps the body for a loader while it is loading; the
 * loader also serves alone where no title should show yet.
 */
import type { ReactNode } from 'react'

import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

interface InfoSectionProps {
  title: string
  isLoading?: boolean
  children: ReactNode
}

/** A part of the info tab under its title. */
export const InfoSection = ({ title, isLoading = false, children }: InfoSectionProps) => (
  <Box style={{ gap: 10 }}>
    <Text variant="semiBoldText15Black">{title}</Text>
    {isLoading ? <SectionLoader /> : children}
  </Box>
)

export const SectionLoader = () => (
  <Box h={100}>
    <LoaderComponent />
  </Box>
)
