/*
 * Draws partner names as styled text from one table, which also yields the PartnerName type and
 * the `isPartner` check.
 */
import { Text } from '#/ui/kit/Text'

const partners = {
  quillon: { name: 'QUILLON', color: '#B4232A', letterSpacing: 6 },
  fluxen: { name: 'fluxen', color: '#E2661A', letterSpacing: 1 },
} as const
export type PartnerName = keyof typeof partners

/**
 * Narrows the type too, so DrawerContent can pass the icon name straight to PartnerLogo.
 */
export const isPartner = (name: string): name is PartnerName => name in partners

interface PartnerLogoProps {
  partner: PartnerName
  /** Only the initial, for the side menu. */
  isSmall?: boolean
}

/** A partner's name in its own colours. */
export function PartnerLogo({ partner, isSmall }: PartnerLogoProps) {
  // The label keeps the full name for screen readers when only the initial is drawn.
  const { name, color, letterSpacing } = partners[partner]
  return (
    <Text
      variant="semiBoldText17Black"
      color={color}
      aria-label={name}
      style={isSmall ? { width: 24, textAlign: 'center' } : { letterSpacing }}
    >
      {isSmall ? name[0] : name}
    </Text>
  )
}
