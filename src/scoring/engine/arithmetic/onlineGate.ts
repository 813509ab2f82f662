import { noInternetInitialValues, setNoInternetInfo } from '#/core/state/appSlices'
import { dispatch, getState } from '#/core/state/storeRef'

/** Runs what needs the service; without a network it shows the notice with that title and message instead. */
export function excuteFunction({
  callback,
  noInternetInfo,
}: {
  callback: () => void
  noInternetInfo?: { title?: string; message?: string }
}) {
  if (getState().netInfo.isConnected) callback()
  else dispatch(setNoInternetInfo({ ...noInternetInitialValues, ...noInternetInfo, show: true }))
}
