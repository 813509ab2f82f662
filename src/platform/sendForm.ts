import { File, UploadType } from 'expo-file-system'

import type { PickedFile } from './files'

/** Posts the part "file" of a form from the disk: `fetch` would read it whole, and a video may not fit into the memory. */
export async function sendForm(address: string, { body: form, headers, signal }: RequestInit) {
  const { uri, type } = (form as FormData).get('file') as unknown as PickedFile
  const { body, status } = await new File(uri).upload(address, {
    uploadType: UploadType.MULTIPART,
    fieldName: 'file',
    mimeType: type,
    headers: headers as Record<string, string>,
    signal: signal ?? undefined,
    // The other kind waits for a network instead of failing.
    sessionType: 'foreground',
  })
  return new Response(body, { status })
}
