import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { authToken, requestUrl } from '#/core/rest/requestUrl'
import { postApi } from '#/core/rest/restClient'

/** A refused upload may say why in `error`. */
export type UploadReply<Data> = ResponseEnvelope<Data> & { error?: string }

const post = async <Data>(url: string, body: unknown) => (await postApi<UploadReply<Data>>(url, body))?.data

/** Takes a file as its type, ";base64," and its content, and answers with the path under which it is stored. */
export const uploadImageThunk = createAsyncThunk('uploadImageThunk', ({ data }: { data: string }) =>
  post<string>(requestUrl('/media/uploadImage'), data),
)

/** The same for everything that isn't a picture. */
export const uploadDocumentsThunk = createAsyncThunk('uploadDocumentsThunk', ({ data }: { data: string }) =>
  post<string>(requestUrl('/media/uploadDocument'), data),
)

/** The league's id is enciphered; the form holds the picture as its part "file". */
export const uploadTeamLogoThunk = createAsyncThunk(
  'uploadTeamLogoThunk',
  ({ leagueId, data }: { leagueId: string; data: FormData }) =>
    post<{ filePath: string }>(`/media/league/${leagueId}?token=${authToken()}&entity=TEAM&entityId=${leagueId}`, data),
)
