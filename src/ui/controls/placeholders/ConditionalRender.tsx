/*
 * Returns one of two nodes by the truthiness of `condition`; the caller has already created both
 * elements.
 */
import type { ReactNode } from 'react'

interface ConditionalRenderProps {
  condition: unknown
  ifTrue?: ReactNode
  ifFalse?: ReactNode
}

export const ConditionalRender = ({ condition, ifTrue, ifFalse }: ConditionalRenderProps) =>
  condition ? ifTrue : ifFalse
