import { useWindowDimensions } from 'react-native'

/** On a short screen the figures move closer together, so that the keys stay large. */
export const useIsSmallPhone = () => useWindowDimensions().height < 700
