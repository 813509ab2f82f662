import { keepFile, openRemoteFile, type PickedFile } from '#/platform/files'
import { pickPdfs } from '#/platform/mediaPicker'

import { ShowToast } from '../controls/dialogs/ShowToast'

const maxBytes = 500 * 1024

/** The name under which a file is kept: without folders, and without white space. */
const safeFileName = (name: string) =>
  name
    .slice(name.lastIndexOf('/') + 1)
    .replace(/\s+/g, '_')
    .replace(/^\.*$/, 'document')

/** A document that can't be kept is used where the picker left it. */
async function keepDocument(document: PickedFile): Promise<PickedFile> {
  try {
    return { ...document, uri: await keepFile(document.uri, safeFileName(document.name)) }
  } catch (error) {
    console.log('Error resolving file path:', error)
    return document
  }
}

/** Lets the user choose PDFs and keeps a copy of each. One that is too large spoils the whole choice. */
export async function pickDocuments() {
  try {
    const documents = await pickPdfs()
    if (documents.some(({ size }) => size > maxBytes)) {
      ShowToast({ title: 'File exceeds size limit', variant: 'Error' })
      return []
    }
    return await Promise.all(documents.map(keepDocument))
  } catch (error) {
    console.log('Error picking documents:', error)
    return []
  }
}

/** Opens a file of the service outside the app. One from elsewhere has no address. */
export async function handleOpenFile({ fileUrl, fileName }: { fileUrl?: string; fileName: string }) {
  try {
    if (!fileUrl) throw new Error('Not a file of the service')
    await openRemoteFile(fileUrl, safeFileName(fileName))
  } catch {
    ShowToast({ title: 'Failed to open the file.', variant: 'Error' })
  }
}
