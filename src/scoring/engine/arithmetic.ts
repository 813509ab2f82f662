/** The arithmetic and notation of cricket: functions of their arguments, for the engine and for every screen. */
export * from './arithmetic/commentary'
export * from './arithmetic/lists'
export * from './arithmetic/notation'
export * from './arithmetic/onlineGate'
export * from './arithmetic/overs'
export * from './arithmetic/players'
export * from './arithmetic/rates'
export * from './arithmetic/quotients'
