import { Image as SystemImage, type ImageProps } from 'expo-image'

/** A picture. It mostly stands beside words that say the same: only one with a name is read out. */
export const Image = (props: ImageProps) => <SystemImage accessibilityLabel="" {...props} />
