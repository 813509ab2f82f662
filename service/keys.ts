import {
  constants,
  createCipheriv,
  createDecipheriv,
  createHash,
  createHmac,
  createPrivateKey,
  createPublicKey,
  generateKeyPairSync,
  privateDecrypt,
  randomBytes,
  randomUUID,
} from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'

/**
 * The keys that the app and this service share. They are made when they are first needed: the private key stays here,
 * the app's side goes to the file from which its build takes its settings.
 */
const projectFolder = join(__dirname, '..')
const privateKeyFile = join(projectFolder, '.local', 'service-key.pem')
const settingsFile = join(projectFolder, '.env.local')

const read = (file: string) => (existsSync(file) ? readFileSync(file, 'utf8') : '')

function makePrivateKey() {
  const { privateKey } = generateKeyPairSync('rsa', { modulusLength: 1024 })
  mkdirSync(join(projectFolder, '.local'), { recursive: true })
  writeFileSync(privateKeyFile, privateKey.export({ type: 'pkcs8', format: 'pem' }), { mode: 0o600 })
}

if (!existsSync(privateKeyFile)) makePrivateKey()
const privateKey = createPrivateKey(read(privateKeyFile))
const publicKey = createPublicKey(privateKey).export({ type: 'spki', format: 'der' }).toString('base64')

const secret = (length: number) => randomBytes(length).toString('base64url').slice(0, length)

/** The developer's own settings stay as they are; only what is missing is added. */
function settings() {
  const wanted = {
    EXPO_PUBLIC_CONTENT_TOKEN_PUBLIC_KEY: publicKey,
    EXPO_PUBLIC_CONTENT_TOKEN_PREFIX: secret(8),
    EXPO_PUBLIC_ENCRYPTION_SECRET: secret(16),
    EXPO_PUBLIC_CHAT_SECRET_KEY: secret(14),
    EXPO_PUBLIC_PUSH_APP_ID: randomUUID(),
  }
  const text = read(settingsFile)
  const held = parseEnv(text)
  const missing = Object.entries(wanted).filter(([name]) => !(name in held))
  if (missing.length) {
    const lines = missing.map(([name, value]) => `${name}=${value}\n`).join('')
    writeFileSync(settingsFile, text.replace(/([^\n])$/, '$1\n') + lines, { mode: 0o600 })
  }
  return { ...wanted, ...held }
}

const shared = settings()
if (shared.EXPO_PUBLIC_CONTENT_TOKEN_PUBLIC_KEY !== publicKey) {
  console.warn(
    '.env.local holds the public key of another service: nobody can sign in here until that line is removed.',
  )
}

export const appPublicKey = publicKey

/** Reads a value that the app encrypted with the public key. Node no longer takes off this padding by itself. */
export function decryptFromApp(text: string) {
  const padded = privateDecrypt({ key: privateKey, padding: constants.RSA_NO_PADDING }, Buffer.from(text, 'base64'))
  return padded.subarray(padded.indexOf(0, 2) + 1).toString('utf8')
}

/** Reads an id as the requests of the administration carry it. */
export function decryptId(text: string) {
  const decipher = createDecipheriv('aes-128-ecb', shared.EXPO_PUBLIC_ENCRYPTION_SECRET, null)
  return Number(decipher.update(text, 'base64url', 'utf8') + decipher.final('utf8'))
}

/** Enciphers an id as those requests expect it. */
export function encryptId(id: number) {
  const cipher = createCipheriv('aes-128-ecb', shared.EXPO_PUBLIC_ENCRYPTION_SECRET, null)
  return cipher.update(String(id), 'utf8', 'base64url') + cipher.final('base64url')
}

/** Encrypts a chat message as the chat's clients do: salted AES with key and start vector drawn from the secret. */
export function encryptChatText(text: string) {
  const salt = randomBytes(8)
  const digests: Buffer[] = []
  for (let digest = Buffer.alloc(0); digests.length < 3; digests.push(digest)) {
    digest = createHash('md5').update(digest).update(shared.EXPO_PUBLIC_CHAT_SECRET_KEY.trim()).update(salt).digest()
  }
  const material = Buffer.concat(digests)
  const cipher = createCipheriv('aes-256-cbc', material.subarray(0, 32), material.subarray(32, 48))
  return Buffer.concat([Buffer.from('Salted__'), salt, cipher.update(text, 'utf8'), cipher.final()]).toString('base64')
}

/** Made from the private key, so that a session outlives a restart of the service. */
export const sign = (text: string) =>
  createHmac('sha256', privateKey.export({ type: 'pkcs8', format: 'der' }))
    .update(text)
    .digest('base64url')
