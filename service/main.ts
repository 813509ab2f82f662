import type { AddressInfo } from 'node:net'

import { createService } from './server'

const usualPort = 4180
const wantedPort = process.env.PORT

/** Starts the service; when nobody asked for a certain port, the next free one does as well. */
function start(port: number) {
  const service = createService()
  service.once('error', (error: NodeJS.ErrnoException) => {
    if (error.code !== 'EADDRINUSE' || wantedPort) throw error
    start(port + 1)
  })
  service.listen(port, () => {
    const address = `http://localhost:${(service.address() as AddressInfo).port}`
    console.log(`\n  Orvello is at ${address}\n  Sign in as sam with the password pass\n`)
    process.send?.(address)
  })
}

start(Number(wantedPort ?? usualPort))
