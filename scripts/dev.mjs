import { spawn } from 'node:child_process'

import { ensureInstalled, ensureKeys, expoEnvironment, load, projectFolder } from './prepare.mjs'

/** The app with live reload from Expo's own server, its data from the local service. */
const appPort = 8081

ensureInstalled()
await ensureKeys()
process.env.APP_ADDRESS = `http://localhost:${appPort}`
const { serviceAddress } = await load('service/main.ts')
const service = await serviceAddress

const expo = spawn('npx', ['expo', 'start', '--web', '--port', String(appPort)], {
  cwd: projectFolder,
  stdio: 'inherit',
  shell: process.platform === 'win32',
  env: {
    ...expoEnvironment,
    EXPO_PUBLIC_BASE_URL: `${service}/core`,
    EXPO_PUBLIC_SOCIAL_BASE_URL: `${service}/QXAPI`,
    EXPO_PUBLIC_CHAT_URL: `${service}/chat-v1`,
    EXPO_PUBLIC_SOCKET_URL: service.replace('http', 'ws'),
    EXPO_PUBLIC_RESOURCE_URL: service,
    EXPO_PUBLIC_WEB_APP_URL: `${service}/web`,
    EXPO_PUBLIC_MEDIA_URL: service,
    EXPO_PUBLIC_IP_LOOKUP_URL: `${service}/ip`,
  },
})
expo.on('exit', (status) => process.exit(status ?? 0))
process.on('SIGTERM', () => expo.kill())
