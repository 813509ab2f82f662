import { height } from '#/platform/device'

/** On a short screen the figures move closer together, so that the keys stay large. */
export const isSmallPhone = height < 700
