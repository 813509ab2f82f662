import { useEffect, useState } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'

import { isEdition, type AdUnit } from '#/core/settings'
import { adViews } from '#/platform/ads'

/** The native views to draw ads with, or nothing: editions have no ads, and neither has a build without the views. */
function useAdViews() {
  const views = isEdition() ? undefined : adViews()
  const [isShown, setIsShown] = useState(true)
  useEffect(() => views?.onShowStatus(setIsShown), [views])
  return isShown ? views : undefined
}

interface AdProps {
  adUnitId: string
  style?: StyleProp<ViewStyle>
}

/** A banner, as it stands at the foot of many screens. */
export function AdBanner({ adUnitId, style, type = 'banner' }: AdProps & { type?: string }) {
  const views = useAdViews()
  if (!views) return null
  return (
    <View>
      <views.Banner adUnitId={adUnitId} adType={type} style={[{ minHeight: 50 }, style]} />
    </View>
  )
}

/** A larger ad between the entries of a list. */
export function InlineAdBanner({ adUnitId, style, height = 320 }: AdProps & { height?: number }) {
  const views = useAdViews()
  if (!views) return null
  return (
    <View style={{ height }}>
      <views.Inline adUnitId={adUnitId} style={[{ height }, style]} />
    </View>
  )
}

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
