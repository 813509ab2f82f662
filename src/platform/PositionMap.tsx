import { Mask } from '@sentry/react-native'
import MapView, { Marker } from 'react-native-maps'

import type { Position } from './locationTypes'

export interface PositionMapProps extends Position {
  size: number
  /** How many degrees it shows. */
  latitudeDelta: number
  longitudeDelta: number
}

/** A map with a pin on a position, as a picture. Crash reports cover texts and pictures by themselves, but no maps. */
export const PositionMap = ({ size, latitude, longitude, ...span }: PositionMapProps) => (
  <Mask>
    <MapView
      liteMode
      initialRegion={{ latitude, longitude, ...span }}
      scrollEnabled={false}
      zoomEnabled={false}
      rotateEnabled={false}
      pitchEnabled={false}
      toolbarEnabled={false}
      pointerEvents="none"
      style={{ width: size, height: size }}
    >
      <Marker coordinate={{ latitude, longitude }} />
    </MapView>
  </Mask>
)
