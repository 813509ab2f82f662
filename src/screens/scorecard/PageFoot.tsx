import { createContext, useContext, useLayoutEffect, useState, type ReactNode } from 'react'

const FootContext = createContext<(foot: ReactNode) => void>(() => {})

/** Shows its children below the scrolling page, for as long as the tab that holds them is open. */
export function PageFoot({ children }: { children: ReactNode }) {
  const show = useContext(FootContext)
  useLayoutEffect(() => show(children), [show, children])
  useLayoutEffect(() => () => show(null), [show])
  return null
}

/** The page with room for a foot. */
export function WithPageFoot({ children }: { children: ReactNode }) {
  const [foot, setFoot] = useState<ReactNode>()
  return (
    <FootContext value={setFoot}>
      {children}
      {foot}
    </FootContext>
  )
}
