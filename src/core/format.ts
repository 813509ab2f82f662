import { DEFAULT_PROFILE, RESOURCE_URL } from './settings'

// Records and lists

interface Option {
  id: string
  value: string
}

/** Options for a pick list out of a map from id to name, by name. */
export const convertObjectToArray = (names?: Record<string, string>): Option[] =>
  Object.entries(names ?? {})
    .map(([id, value]) => ({ id, value }))
    .sort((a, b) => (a.value < b.value ? -1 : a.value > b.value ? 1 : 0))

interface TeamGroup {
  teams?: { teamID: number; teamName: string }[]
}
export const getTransformedTeamsList = (groups?: TeamGroup[]) =>
  groups?.flatMap(({ teams = [] }) => teams.map(({ teamID, teamName }) => ({ id: teamID, value: teamName })))

interface SeriesNode {
  seriesID: number
  parentSeriesId?: number
}
/** The series that hold others of the same list. */
export function getParentSeriesIds(series: SeriesNode[]) {
  const parents = new Set(series.map(({ parentSeriesId }) => parentSeriesId))
  return series.map(({ seriesID }) => seriesID).filter((id) => parents.has(id))
}

// Numbers

export const filterNumbers = (list?: unknown[]) => (list ?? []).filter((entry) => typeof entry === 'number')

export const safeToNumber = (value: unknown) => Number(value ?? 0) || 0

/** Rounds to the nearest whole number, exact halves toward zero. */
export const customRound = (value: number) => Math.sign(value) * Math.ceil(Math.abs(value) - 0.5) || 0

/** Phone numbers and codes are often written in groups; they are sent without what stands between. */
export const withoutSeparators = (text: string) => text.replace(/[,\-. ]/g, '')

/** Whether a field for whole numbers takes a text, typed or pasted. An empty field is a number still to come. */
export const isNumber = (text: string) => /^\d*$/.test(text)

/** The same for overs, such as "12" or "12.3": behind the point stand the balls of an over that isn't complete. */
export function isOvers(text: string, ballsPerOver = 6) {
  const overs = /^(\d+(\.(?<balls>\d?))?)?$/.exec(text)
  return !!overs && Number(overs.groups?.balls ?? 0) < ballsPerOver
}

export function convertFileSize(kilobytes: number) {
  if (kilobytes < 1024) return `${kilobytes} KB`
  if (kilobytes < 1024 ** 2) return `${(kilobytes / 1024).toFixed(2)} MB`
  return `${(kilobytes / 1024 ** 2).toFixed(2)} GB`
}

// Names, files and addresses

/** First and last name without stray blanks. */
export const fullName = ({ firstName, lastName }: { firstName?: string | null; lastName?: string | null }) =>
  `${firstName?.trim() ?? ''} ${lastName?.trim() ?? ''}`.trim()

/** Up to two initials; a single word gives its first two letters. */
export function getNameLetters(name?: string) {
  if (name === undefined || name === null) return undefined
  const words = name.trim().split(/\s+/)
  const letters = words.length > 1 ? words.map((word) => word[0]).join('') : words[0]!
  return letters.slice(0, 2).toUpperCase()
}

export const getFileExtension = (name?: string) => name?.match(/\.([^.]*)$/)?.[1]

export const getFilenameFromUri = (uri?: string) => (uri ? uri.slice(uri.lastIndexOf('/') + 1) : null)

/** Others write links: one to "javascript:..." would run inside the app, so only pages of the web are opened. */
export const isWebAddress = (address?: string | null) => /^\s*https?:\/\//i.test(address ?? '')

/**
 * The id of a video out of its address, or out of the first of several that are separated by commas. It stands in the
 * "v" parameter or at the end of the path.
 */
export function getIdFromYoutubeUrl(addresses?: string | null) {
  const address = addresses?.split(',')[0]!.trim() ?? ''
  const [, id] = address.match(/[?&]v=([\w-]+)/) ?? address.match(/^https?:\/\/[^?#]+\/([\w-]+)\/?(?:[?#]|$)/i) ?? []
  // The service writes "null" where there is no video.
  return id && id !== 'null' ? id : null
}

/**
 * The address of a file of the service, whose path may have its host before it already. Users write paths, too: what
 * could lead to another host has no address.
 */
export const getFileUrl = (path = '') => {
  const address = path.startsWith('/') ? RESOURCE_URL + path : path
  return address.startsWith(`${RESOURCE_URL}/`) ? address : undefined
}

export const getProfileImageUrl = (path?: string | null) => getFileUrl(path ?? '') ?? DEFAULT_PROFILE

/** What bytes 0x80 to 0x9F mean in Windows-1252; five of them mean nothing. */
const windows1252 = '€\x81‚ƒ„…†‡ˆ‰Š‹Œ\x8dŽ\x8f\x90‘’“”•–—˜™š›œ\x9džŸ'

/** Whether a text holds a tag. "1 < 2 > 0" has none. One pattern for all of it takes minutes for many open tags. */
export function containsHtml(text?: string | null) {
  const start = text?.search(/<\/?[a-z]/i) ?? -1
  return start >= 0 && text!.includes('>', start)
}

/** News titles may be Windows-1252 text with a character for each byte. Characters that are no bytes are right already. */
export const decodeWindows1252 = (text?: string) =>
  text?.replace(/[\x80-\x9f]/g, (byte) => windows1252[byte.charCodeAt(0) - 0x80]!) ?? ''

// Time

export const getCurrentTimestamp = () => new Date().toISOString()

/** Lets the given time pass; the interface stays responsive meanwhile. */
export const threadSleep = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds))

/** In milliseconds. Who stands beside the pitch can't wait for longer. */
export const patience = 5000

/** Waits for what is under way, but not for long. */
export function withinPatience<Result>(work: Promise<Result>, atMost = patience) {
  let timer: ReturnType<typeof setTimeout>
  const isLate = new Promise<undefined>((resolve) => (timer = setTimeout(resolve, atMost, undefined)))
  return Promise.race([work, isLate]).finally(() => clearTimeout(timer))
}
