import type { UnknownAction } from '@reduxjs/toolkit'

import type { AppStore, RootState } from '#/app/store'

import { glConfig } from './glConfig'

function store() {
  if (!glConfig.storeRef) throw new Error('The application store is not built yet')
  return glConfig.storeRef
}

/** Sends an action or starts an operation from anywhere; components may use it as well. */
export const dispatch = ((action: UnknownAction) => store().dispatch(action)) as AppStore['dispatch']

export const getState = (): RootState => store().getState()
