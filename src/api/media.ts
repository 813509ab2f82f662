import type { ResponseEnvelope } from '#/core/rest/envelope'
import { authToken, requestUrl } from '#/core/rest/requestUrl'
import { send } from '#/core/rest/send'

import type { Id } from './ids'

/** A picture of a page's header, as a data URL. */
export interface HeaderPicture {
  data: string
  type: 'logo' | 'backGround'
}

/** A refused upload may say why in `error`. */
export type UploadReply<Data> = ResponseEnvelope<Data> & { error?: string }

/** Sends a file, for as long as it takes. Whoever sends it tells what came of it. */
export const upload = <Data>(url: string, body: unknown): Promise<UploadReply<Data> | undefined> =>
  send<Data>(url, body, { takesItsTime: true, isQuiet: true })

export async function saveHeaderPicture(
  owner: 'Club' | 'Series' | 'Team',
  { data, type }: HeaderPicture,
  ids: Record<string, Id | undefined>,
) {
  const path = `/media/save${owner}${type === 'logo' ? 'Logo' : 'BackGroundImage'}`
  return upload(requestUrl(path, ids), { data })
}

/** Takes a file as its type, ";base64," and its content, and answers with the path under which it is stored. */
export const uploadImageThunk = ({ data }: { data: string }) => upload<string>(requestUrl('/media/uploadImage'), data)

/** The same for everything that isn't a picture. */
export const uploadDocumentsThunk = ({ data }: { data: string }) =>
  upload<string>(requestUrl('/media/uploadDocument'), data)

/** The league's id is enciphered; the form holds the picture as its part "file". */
export const uploadTeamLogoThunk = ({ leagueId, data }: { leagueId: string; data: FormData }) =>
  upload<{ filePath: string }>(`/media/league/${leagueId}?token=${authToken()}&entity=TEAM&entityId=${leagueId}`, data)

/** Takes a form with the file as its part "file", and answers with the path under which it is stored. */
export const uploadVideoThunk = ({ data }: { data: FormData }) => upload<string>(requestUrl('/media/uploadVideo'), data)
