/*
 * Sends a player's answer for one fixture to the service and makes the outcome of getAnswer the
 * payload of the thunk. If that call throws, Redux Toolkit dispatches a rejected action, and the
 * promise of the dispatch itself still resolves.
 */
import { createAsyncThunk } from '@reduxjs/toolkit'

import { getAnswer } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { UPDATE_PLAYER_AVAILABLE_STATUS_THUNK } from '#/core/strings'

import type { AvailabilityCode } from './availability'

interface Answer {
  clubId: number
  fixtureId: number
  playerId: number
  playerAvailabilityStatus: AvailabilityCode
}

/** Says for a fixture whether a player can play. */
export const updatePlayerAvailableStatusThunk = createAsyncThunk(
  UPDATE_PLAYER_AVAILABLE_STATUS_THUNK,
  ({ clubId, fixtureId, playerAvailabilityStatus, playerId }: Answer) =>
    getAnswer(
      requestUrl('/player/createUpdatePlayerAvailableStatus', {
        clubId,
        fixtureId,
        playerAvailabilityStatus,
        playerId,
      }),
    ),
)
