/** A browser shows no ads. */
export const startAds = async () => {}

export const useHasAds = () => false

export const AdView = (_props: { adUnitId: string; maxHeight?: number; onMissing: () => void }) => null
