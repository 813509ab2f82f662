/** The scoring engine's door: what screens use of it stands here. */
export { CricketController } from './CricketController'
export { OfflineController } from './OfflineController'
export { LocalStorageController } from './LocalStorageController'

export { getGlState } from '#/core/state/gl'
export * from './liveScoringState'
export * from './options'
export * from './requests'
export * from './requestsSlice'
export * from './sideSlices'
export { connectAndSendToHC05 } from './scoreboard/link'

export * from './announcements'
export * from './arithmetic'
export * from './ballTypes'
export { ACTION_LOGS, addActionsBeforeBallSave } from './actionLog'
export type { BallEntry } from './createBall'
export type * from './stateTypes'
