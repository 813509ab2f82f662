import { useState } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useSelector } from 'react-redux'

import type { AdUnit } from '#/core/settings'
import { getIsConnected } from '#/core/state/selectors'
import { AdView, useHasAds } from '#/platform/ads'

interface AdProps {
  adUnitId: string
  style?: StyleProp<ViewStyle>
}

/** An ad that can't be had takes no room. */
function Ad({ adUnitId, style, maxHeight }: AdProps & { maxHeight?: number }) {
  const [isMissing, setIsMissing] = useState(false)
  if (isMissing) return null
  return (
    <View style={[styles.ad, style]}>
      <AdView adUnitId={adUnitId} maxHeight={maxHeight} onMissing={() => setIsMissing(true)} />
    </View>
  )
}

/** Without a network no ad shows. When it is back all are asked for anew. */
function useShowsAds() {
  const isConnected = useSelector(getIsConnected)
  return useHasAds() && isConnected !== false
}

/** A banner, as it stands at the foot of many screens. */
export const AdBanner = ({ adUnitId, style }: AdProps) =>
  useShowsAds() && <Ad adUnitId={adUnitId} style={[styles.banner, style]} />

/** A larger ad between the entries of a list. */
export const InlineAdBanner = ({ adUnitId, style, height = 320 }: AdProps & { height?: number }) =>
  useShowsAds() && <Ad adUnitId={adUnitId} maxHeight={height} style={[{ height }, style]} />

interface AdAfterRowProps {
  /** That of the row. */
  index: number
  /** So many rows stand between two ads. */
  every: number
  /** Take turns. */
  adUnits: AdUnit[]
}

/** Stands below each row of a list and is an ad now and then. Where there are no ads it takes no room. */
export function AdAfterRow({ index, every, adUnits }: AdAfterRowProps) {
  const place = (index + 1) / every
  const unit = adUnits[(place - 1) % adUnits.length]
  return Number.isInteger(place) && unit ? <InlineAdBanner adUnitId={unit.id} /> : null
}

const styles = StyleSheet.create({ ad: { alignItems: 'center', justifyContent: 'center' }, banner: { minHeight: 50 } })
