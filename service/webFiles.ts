/*
 * Answers requests for the web root with the built browser app, uploaded files, drawn pictures and
 * short HTML pages. `findFile` turns a path into a `WebFile`, or undefined when nothing matches,
 * and `sendFile` writes that record out as a byte range, compressed or as it is. `hashedName`
 * links the two: `appFile` sets it, and it decides both how long browsers keep the file and
 * whether it is compressed.
 */
import { existsSync, readFileSync, statSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, resolve, sep } from 'node:path'
import { unescape } from 'node:querystring'
import { brotliCompressSync, constants, gzipSync } from 'node:zlib'

import { drawPicture } from './pictures'
import { store } from './store'

const appFolder = resolve(process.env.APP_FOLDER ?? join(__dirname, '..', 'dist', 'web'))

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
  /** Set for files whose name changes with their content: they are compressed once and kept by browsers. */
  hashedName?: string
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
  '/maps': 'Map',
}

const isHashed = (path: string) => /^\/(_expo|assets)\//.test(path)

function appFile(path: string): WebFile | undefined {
  const file = join(appFolder, path)
  // `join` has already resolved any "..", so the prefix is tested on the final path. The separator
  // keeps out a sibling folder such as "web2" beside "web".
  if (!file.startsWith(appFolder + sep) || !existsSync(file) || !statSync(file).isFile()) return undefined
  return {
    type: types[extname(file)] ?? 'application/octet-stream',
    bytes: readFileSync(file),
    hashedName: isHashed(path) ? path : undefined,
  }
}

/** What the web root has at an address: the app, uploaded files, pictures and pages. */
export function findFile(encodedPath: string): WebFile | undefined {
  const path = unescape(encodedPath)
  if (isAppPage(path)) return appFile('/index.html') ?? page('Orvello', 'npm start builds the browser app.', 503)
  const file = store.files.get(path) ?? appFile(path)
  if (file) return file
  // This must come before the `isHashed` test, which "/assets/images/" paths meet too: they would
  // get the 404 page instead of a picture.
  if (/^\/(documentsRep|images|assets\/images)\//.test(path)) {
    return { type: types['.svg']!, bytes: Buffer.from(drawPicture(path)) }
  }
  if (isHashed(path)) return page('Not found', 'The app was built anew: reload the page.', 404)
  if (/\.do$|^\/(store\/|maps$)/.test(path)) return page(sitePages[path] ?? 'Orvello', 'A page of the web site.')
  return undefined
}

const compressed = new Map<string, Buffer>()

function compress(name: string, bytes: Buffer, encoding: 'br' | 'gzip') {
  // Each encoding of a name has its own entry. A later call gets the stored result without a look
  // at `bytes`, so a name must always stand for the same content.
  const key = `${encoding} ${name}`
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
  // Only a single range with a start matches. For "bytes=-500" or a list of ranges `from` stays
  // undefined, and the whole file is sent.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? []
  if (!from || Number(from) >= size) return undefined
  // Of 1000 bytes, "bytes=200-" gives 200 to 999, and "bytes=900-5000" is cut to 900 to 999.
  return { first: Number(from), last: Math.min(Number(to || size - 1), size - 1) }
}

export function sendFile(
  { headers }: IncomingMessage,
  outgoing: ServerResponse,
  { type, bytes, hashedName, status = 200 }: WebFile,
) {
  outgoing.setHeader('Content-Type', type)
  outgoing.setHeader('Cache-Control', hashedName ? 'public, max-age=31536000, immutable' : 'no-cache')

  const range = askedRange(headers.range, bytes.length)
  if (range) {
    outgoing.writeHead(206, { 'Content-Range': `bytes ${range.first}-${range.last}/${bytes.length}` })
    // `last` is inclusive but the end of `subarray` is not, hence the 1.
    return void outgoing.end(bytes.subarray(range.first, range.last + 1))
  }

  // Brotli wins whenever the header names it, whatever order the browser lists.
  const encoding = (['br', 'gzip'] as const).find((name) => headers['accept-encoding']?.includes(name))
  if (hashedName && encoding && /text|json|svg|ttf/.test(type)) {
    outgoing.writeHead(status, { 'Content-Encoding': encoding, Vary: 'Accept-Encoding' })
    return void outgoing.end(compress(hashedName, bytes, encoding))
  }
  outgoing.writeHead(status, { 'Content-Length': bytes.length }).end(bytes)
}
