import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'

/** Reports every change of the network until the result is called. Any answer of the address counts as reachable. */
export function onReachabilityChange(address: string, listener: (state: NetInfoState) => void) {
  NetInfo.configure({ reachabilityUrl: address, reachabilityTest: async () => true })
  return NetInfo.addEventListener(listener)
}
