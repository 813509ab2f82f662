import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { useEffect } from 'react'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'

import { glRLog, shouldUseStoreForScoring } from './glConfig'
import { useRenderCounter } from './renderCounter'
import { dispatch } from './storeRef'

/**
 * The live-scoring state redraws nothing when it changes. A component that shows it registers a name here, and the code
 * that changed the state bumps that name's version: every component registered under it draws again.
 */

const names = <Name extends string>(...list: Name[]) =>
  Object.fromEntries(list.map((name) => [name, name])) as { [Key in Name]: Key }

/** The registered names. */
export const rcc = {
  scoringScreen: 'scoringScreen',
  scoring: names(
    'toss',
    'unsavedBallsModal',
    'scoringCard',
    'scoringCardTeamComponent',
    'lastBallDescription',
    'battingStats',
    'bowlingStats',
    'scoringPanel',
    'undoButton',
    'wicketButton',
    'actionsScreen',
    'addRemoveTeam1PlayersScreen',
    'addRemoveTeam2PlayersScreen',
    'addRemovePlayersScreen',
  ),
} as const

export const selectiveForceUpdateSlice = createSlice({
  name: 'forceUpdate',
  initialState: {} as Record<string, number>,
  reducers: {
    registerComponent: (versions, { payload: name }: PayloadAction<string>) => void (versions[name] ??= 0),
    bumpComponentVersion: (versions, { payload }: PayloadAction<string[]>) => {
      for (const name of payload) {
        const version = versions[name]
        if (version !== undefined) versions[name] = version + 1
      }
    },
  },
})
export const { registerComponent, bumpComponentVersion } = selectiveForceUpdateSlice.actions

/** Draws every component again that is registered under one of the names. */
export function triggerForceUpdate(componentNames: string[]) {
  glRLog('useSelectiveForceUpdate Initiating force update on ', componentNames)
  if (!shouldUseStoreForScoring()) dispatch(bumpComponentVersion(componentNames))
}

/** For the end of every change that the scoring screen must show. */
export function triggerForceUpdateForCreateBall() {
  triggerForceUpdate([rcc.scoringScreen])
}

/** Registers the calling component: it draws again at every bump of the name. */
export function useSelectiveForceUpdate(name: string) {
  useRenderCounter(name)
  useSelector((state: RootState) => state.forceUpdate[name])
  useEffect(() => {
    if (!shouldUseStoreForScoring()) dispatch(registerComponent(name))
  }, [name])
}
