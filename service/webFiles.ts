import { existsSync, readFileSync, statSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, sep } from 'node:path'
import { brotliCompressSync, constants, gzipSync } from 'node:zlib'

import { drawPicture } from './pictures'
import { store } from './store'

const appFolder = join(__dirname, '..', 'dist', 'web')

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
}

interface WebFile {
  type: string
  bytes: Buffer
  status?: number
  /** The name changes with the content. */
  isHashed?: boolean
}

const page = (title: string, text: string, status = 200): WebFile => ({
  status,
  type: types['.html']!,
  bytes: Buffer.from(`<!doctype html><html lang="en"><title>${title}</title><h1>${title}</h1><p>${text}</p></html>`),
})

/** The web site's pages that the app opens as screens of its own. */
const isAppPage = (path: string) =>
  /^\/(home\.do|viewSeries\.do|viewTeam\.do|maintabs\/post-details)?$|\/viewScorecard\.do$/.test(path)

const sitePages: Record<string, string> = {
  '/terms.do': 'Terms of service',
  '/privacy.do': 'Privacy policy',
  '/EULA.do': 'End user licence agreement',
  '/viewArticle.do': 'Article',
}

function appFile(path: string): WebFile | undefined {
  const file = join(appFolder, path)
  if (!file.startsWith(appFolder + sep) || !existsSync(file) || !statSync(file).isFile()) return undefined
  return {
    type: types[extname(file)] ?? 'application/octet-stream',
    bytes: readFileSync(file),
    isHashed: /^\/(_expo|assets)\//.test(path),
  }
}

function findFile(path: string): WebFile {
  if (isAppPage(path))
    return appFile('/index.html') ?? page('Orvello', 'The browser app isn’t built yet: npm start builds it.', 503)
  const stored = store.files.get(path) ?? appFile(path)
  if (stored) return stored
  if (/^\/(documentsRep|images|web)\//.test(path))
    return { type: types['.svg']!, bytes: Buffer.from(drawPicture(path)) }
  if (/\.do$|^\/store\//.test(path)) return page(sitePages[path] ?? 'Orvello', 'A page of the web site.')
  return page('Not found', 'There is nothing at this address.', 404)
}

/** The app's files after compression, by encoding and path. */
const compressed = new Map<string, Buffer>()

function compress(path: string, { bytes }: WebFile, encoding: 'br' | 'gzip') {
  const key = `${encoding} ${path}`
  const result =
    compressed.get(key) ??
    (encoding === 'gzip'
      ? gzipSync(bytes)
      : brotliCompressSync(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }))
  compressed.set(key, result)
  return result
}

/** The first and last byte that a range asks for. */
function askedRange(range: string | undefined, size: number) {
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? []
  if (!from || Number(from) >= size) return undefined
  return { first: Number(from), last: Math.min(Number(to || size - 1), size - 1) }
}

/** Sends a file or page of the web root, or of the browser app. */
export function sendFile({ headers }: IncomingMessage, outgoing: ServerResponse, path: string) {
  const file = findFile(decodeURIComponent(path))
  const { type, bytes, isHashed, status = 200 } = file
  outgoing.setHeader('Content-Type', type)
  outgoing.setHeader('Cache-Control', isHashed ? 'public, max-age=31536000, immutable' : 'no-cache')

  const range = askedRange(headers.range, bytes.length)
  if (range) {
    outgoing.writeHead(206, { 'Content-Range': `bytes ${range.first}-${range.last}/${bytes.length}` })
    return void outgoing.end(bytes.subarray(range.first, range.last + 1))
  }

  const accepted = String(headers['accept-encoding'])
  const encoding = accepted.includes('br') ? 'br' : accepted.includes('gzip') ? 'gzip' : undefined
  if (!encoding || !isHashed || !/text|json|svg|ttf/.test(type)) {
    return void outgoing.writeHead(status, { 'Content-Length': bytes.length }).end(bytes)
  }
  outgoing.writeHead(status, { 'Content-Encoding': encoding, Vary: 'Accept-Encoding' })
  outgoing.end(compress(path, file, encoding))
}
