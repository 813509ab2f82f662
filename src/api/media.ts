import { change } from '#/core/answers/change'
import type { Question } from '#/core/answers/question'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import { authToken, requestUrl } from '#/core/rest/requestUrl'
import { send } from '#/core/rest/send'

import type { Id } from './ids'

/** A picture of a page's header, as a data URL. */
export interface HeaderPicture {
  data: string
  type: 'logo' | 'backGround'
}

/** Posts and polls have the paths of their pictures in one text. */
export const picturePaths = (paths?: string) => paths?.split(',').filter(Boolean)

/** A refused upload may say why in `error`. */
export type UploadReply<Data> = ResponseEnvelope<Data> & { error?: string }

/** Sends a file, for as long as it takes. Whoever sends it tells what came of it. */
export const upload = <Data>(url: string, body: unknown): Promise<UploadReply<Data> | undefined> =>
  send<Data>(url, body, { takesItsTime: true, isQuiet: true })

/** The paths of a header's pictures, among other details. */
export interface HeaderPictures {
  logoFilePath?: string
  /** Of a series. */
  logoPath?: string
  /** Of a team. */
  logo_file_path?: string
  profileImagePath?: string
  backGroundImagePath?: string
}

const pathsOf = (of: HeaderPictures) =>
  [of.logoFilePath, of.logoPath, of.logo_file_path, of.profileImagePath, of.backGroundImagePath].join()

/** Changes a picture of a header. A new one has another path. */
export const changePicture = <Ids extends object>(
  tell: () => Promise<UploadReply<unknown> | undefined>,
  question: Question<HeaderPictures, Ids>,
  about: Ids,
) =>
  change({
    tell,
    question,
    about,
    isMade: (now, before) => Boolean(now && before) && pathsOf(now!) !== pathsOf(before!),
  })

export function saveHeaderPicture<Ids extends Record<keyof Ids, Id | undefined>>(
  owner: 'Club' | 'Series' | 'Team',
  { data, type }: HeaderPicture,
  question: Question<HeaderPictures, Ids>,
  ids: Ids,
) {
  const path = `/media/save${owner}${type === 'logo' ? 'Logo' : 'BackGroundImage'}`
  return changePicture(() => upload(requestUrl(path, ids), { data }), question, ids)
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
