import { memo, type ReactNode } from 'react'

import { HStack } from '../../kit/Box'
import { HtmlEntitiesText } from '../texts/HtmlEntitiesText'
import { Avatar } from './Avatar'

interface TeamComponentProps {
  /** The path of the team's logo. Its initials stand in for a missing one. */
  logo?: string
  teamName?: string
  logoSize?: number
  /** Stands at the right end, such as the score. */
  children?: ReactNode
}

const Logo = memo(Avatar)

/** One team of a match. */
export const TeamComponent = ({ logo, teamName = '', logoSize = 30, children }: TeamComponentProps) => (
  <HStack style={{ alignItems: 'center', gap: 8 }}>
    <Logo size={logoSize} fontSize={13} logoFilePath={logo} title={teamName} />
    <HtmlEntitiesText text={teamName} variant="cardText" isTruncated style={{ flex: 1 }} />
    {children}
  </HStack>
)
