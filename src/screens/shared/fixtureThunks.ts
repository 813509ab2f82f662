import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi } from '#/core/rest/restClient'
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
  async ({ clubId, fixtureId, playerAvailabilityStatus, playerId }: Answer) =>
    (
      await getApi<ResponseEnvelope>(
        requestUrl('/player/createUpdatePlayerAvailableStatus', {
          clubId,
          fixtureId,
          playerAvailabilityStatus,
          playerId,
        }),
      )
    )?.data,
)
