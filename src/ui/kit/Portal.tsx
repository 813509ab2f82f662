import { createContext, useContext, useId, useLayoutEffect, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { useIsInSight } from '#/core/state/useIsInSight'

import { createSharedState } from './sharedState'

/** What is drawn over a window, lowest first. */
const createLayers = () => createSharedState<ReadonlyMap<string, ReactNode>>(new Map())

const Layers = createContext(createLayers())

/**
 * Draws its children over the whole app, wherever it stands itself. They live in the `PortalHost`, so contexts that are
 * provided between the root and here don't reach them. While another screen covers theirs they are gone, as it is.
 */
export const Portal = ({ children }: { children: ReactNode }) => useIsInSight() && <Opened>{children}</Opened>

function Opened({ children }: { children: ReactNode }) {
  const id = useId()
  const layers = useContext(Layers)
  useLayoutEffect(() => layers.set(new Map(layers.get()).set(id, children)), [layers, id, children])
  useLayoutEffect(() => () => layers.set(new Map([...layers.get()].filter(([other]) => other !== id))), [layers, id])
  return null
}

/** Where portals appear. The app has one, above its screens. */
export function PortalHost() {
  const layers = useContext(Layers).useValue()
  return [...layers].map(([id, content]) => (
    <View key={id} style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {content}
    </View>
  ))
}

/** For a window of its own above the app: portals opened inside it appear in it and not below. */
export function PortalWindow({ children }: { children: ReactNode }) {
  const [layers] = useState(createLayers)
  return (
    <Layers value={layers}>
      {children}
      <PortalHost />
    </Layers>
  )
}
