import { useState, type ReactNode } from 'react'

interface LazyComponentProps {
  isVisible: boolean
  children: ReactNode
}

/** Builds its content when it is first seen, and keeps it from then on. */
export function LazyComponent({ isVisible, children }: LazyComponentProps) {
  const [wasVisible, setWasVisible] = useState(isVisible)
  if (isVisible && !wasVisible) setWasVisible(true)
  return wasVisible && children
}
