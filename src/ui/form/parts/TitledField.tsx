import type { ReactNode } from 'react'

import { Box } from '../../kit/Box'
import { ErrorMessage } from './ErrorMessage'
import { FieldHeader } from './FieldHeader'

interface TitledFieldProps {
  identifier: string
  title?: string
  description?: string
  required?: boolean
  children: ReactNode
}

/** A control between its title, where it has one, and what is wrong with its value. */
export const TitledField = ({ identifier, title, description, required, children }: TitledFieldProps) => (
  <Box>
    <Box style={{ gap: 5 }}>
      {!!title && <FieldHeader title={title} description={description} required={required} />}
      {children}
    </Box>
    <ErrorMessage identifier={identifier} />
  </Box>
)
