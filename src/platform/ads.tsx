import { useSyncExternalStore } from 'react'
import type * as Kit from 'react-native-google-mobile-ads'

import { loadKit } from './kit'

let kit: typeof Kit | undefined
const listeners = new Set<() => void>()
function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** Makes ads appear, in builds that include their kit. */
export async function startAds() {
  kit = await loadKit('RNGoogleMobileAdsModule', async () => {
    const loaded = await import('react-native-google-mobile-ads')
    await loaded.MobileAds().initialize()
    return loaded
  })
  listeners.forEach((listener) => listener())
}

export const useHasAds = () => useSyncExternalStore(subscribe, () => Boolean(kit))

interface AdViewProps {
  /** Without one it is a test ad. */
  adUnitId: string
  /** Lets the ad be as high as this; others are banners of one height. */
  maxHeight?: number
  onMissing: () => void
}

export function AdView({ adUnitId, maxHeight, onMissing }: AdViewProps) {
  if (!kit) return null
  const { BannerAd, BannerAdSize, TestIds } = kit
  return (
    <BannerAd
      unitId={adUnitId || (maxHeight ? TestIds.ADAPTIVE_BANNER : TestIds.BANNER)}
      size={maxHeight ? BannerAdSize.INLINE_ADAPTIVE_BANNER : BannerAdSize.BANNER}
      maxHeight={maxHeight}
      onAdFailedToLoad={onMissing}
    />
  )
}
