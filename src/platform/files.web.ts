import type { PickedFile } from './files'

const readBlob = async (uri: string) => (await fetch(uri)).blob()

export async function readBase64(uri: string) {
  const blob = await readBlob(uri)
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '')
    reader.onerror = () => reject(reader.error ?? new Error('The file cannot be read'))
    reader.readAsDataURL(blob)
  })
}

export const fileSize = async (uri: string) => (await readBlob(uri)).size

export const formPart = async (uri: string, { name, type }: Pick<PickedFile, 'name' | 'type'>) =>
  new File([await readBlob(uri)], name, { type })

/** The page holds on to a picked file by itself. */
export const keepFile = async (uri: string, _name: string) => uri

/** A page of its own shows the file, or the browser saves it. */
export async function openRemoteFile(url: string, _name: string) {
  const { ok, status } = await fetch(url, { method: 'HEAD' })
  if (!ok) throw new Error(`Status ${status}`)
  window.open(url, '_blank', 'noopener')
}
