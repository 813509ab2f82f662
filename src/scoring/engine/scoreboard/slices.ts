import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import type { BluetoothDevice } from '#/platform/bluetooth'

/** The devices that the last search found, and the picker that offers them. */
export const bluetoothSlice = createSlice({
  name: 'bluetoothSlice',
  initialState: { devices: [] as BluetoothDevice[], showDevicesModal: false },
  reducers: {
    setBluetoothDevices: (state, { payload }: PayloadAction<{ devices: BluetoothDevice[] }>) =>
      void (state.devices = payload.devices),
    setShowDevicesModal: (state, { payload }: PayloadAction<boolean>) => void (state.showDevicesModal = payload),
  },
})
export const { setBluetoothDevices, setShowDevicesModal } = bluetoothSlice.actions

/** What went wrong with the scoreboard, as its modal tells the scorer. */
export const blutoothErrorSlice = createSlice({
  name: 'blutoothErrorSlice',
  initialState: { show: false, error: '' },
  reducers: {
    setBluetoothError: (_, { payload: { show, error } }: PayloadAction<{ show: boolean; error: string }>) => ({
      show,
      error,
    }),
  },
})
export const { setBluetoothError } = blutoothErrorSlice.actions
