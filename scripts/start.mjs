/*
 * Readies packages, keys and the browser build, in that order since each needs the one before,
 * then runs the service.
 */
import { ensureBuilt, ensureInstalled, ensureKeys, load } from './prepare.mjs'

ensureInstalled()
await ensureKeys()
ensureBuilt()
await load('service/main.ts')
