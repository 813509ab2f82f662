import { randomUUID } from 'node:crypto'

import { findLeague, findSeries, findTeam } from '../lookups'
import { Refusal, type Handler, type RouteContext, type Routes } from '../routing'
import { signedIn } from '../session'
import { store, type StoredFile } from '../store'

const extensions: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/gif': 'gif',
  'image/webp': 'webp',
  'application/pdf': 'pdf',
  'text/plain': 'txt',
  'text/csv': 'csv',
  'video/mp4': 'mp4',
  'video/quicktime': 'mov',
  'video/webm': 'webm',
}

/** Keeps a file and gives its path under the web root. */
export function keep(file: StoredFile) {
  // The type is written by who uploads, and may be "constructor".
  const extension = Object.hasOwn(extensions, file.type) ? extensions[file.type] : undefined
  const path = `/documentsRep/uploads/${randomUUID()}.${extension ?? 'bin'}`
  // Nothing that was uploaded may run as a page.
  store.files.set(path, extension ? file : { ...file, type: 'application/octet-stream' })
  return path
}

/** Reads "image/png;base64,...", with or without "data:" in front. */
function keepText(text: unknown) {
  const [, type, content] = /^(?:data:)?([\w.+/-]+);base64,(.+)$/s.exec(String(text)) ?? []
  if (!type || !content) throw new Refusal('The file could not be read.')
  return keep({ type, bytes: Buffer.from(content, 'base64') })
}

const upload: Handler = (request) => {
  signedIn(request)
  return keepText(request.body)
}

/** Reads the one file of a form. */
async function keepForm({ rawBody, headers }: RouteContext) {
  const body = new Response(new Uint8Array(rawBody), { headers: { 'Content-Type': headers['content-type'] ?? '' } })
  // The phone's own type of a form, which the project knows, can only write.
  const form = (await body.formData()) as unknown as { get(name: string): unknown }
  const file = form.get('file')
  if (!(file instanceof File)) throw new Refusal('There is no file.')
  return keep({ type: file.type, bytes: Buffer.from(await file.arrayBuffer()) })
}

/** Puts an uploaded picture into a field of the record that the request means. */
const savePicture =
  <Field extends string>(find: (request: RouteContext) => { [field in Field]?: string }, field: Field): Handler =>
  (request) => {
    signedIn(request)
    const record: { [field in Field]?: string } = find(request)
    record[field] = keepText((request.body as { data: string }).data)
  }

export const mediaRoutes: Routes = {
  'POST /core/media/uploadImage': upload,
  'POST /core/media/uploadDocument': upload,
  'POST /core/media/uploadVideo': (request) => {
    signedIn(request)
    return keepForm(request)
  },
  'POST /core/media/league/:league': async (request) => {
    signedIn(request)
    return { filePath: await keepForm(request) }
  },
  'POST /core/media/saveUserProfileImage': savePicture(signedIn, 'profileImagePath'),
  'POST /core/media/saveUserBackGroundImage': savePicture(signedIn, 'backGroundImagePath'),
  'POST /core/media/saveClubLogo': savePicture(findLeague, 'logoFilePath'),
  'POST /core/media/saveClubBackGroundImage': savePicture(findLeague, 'backGroundImagePath'),
  'POST /core/media/saveSeriesLogo': savePicture(findSeries, 'logoPath'),
  'POST /core/media/saveSeriesBackGroundImage': savePicture(findSeries, 'backGroundImagePath'),
  'POST /core/media/saveTeamLogo': savePicture(findTeam, 'logo_file_path'),
  'POST /core/media/saveTeamBackGroundImage': savePicture(findTeam, 'backGroundImagePath'),
}
