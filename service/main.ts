import type { AddressInfo } from 'node:net'

import { createService } from './server'

const usualPort = 4180
const wantedPort = process.env.PORT

/** When nobody asked for a certain port, the next free one does as well. */
function listen(port: number): Promise<string> {
  const service = createService()
  return new Promise((resolve, reject) => {
    service.once('error', (error: NodeJS.ErrnoException) =>
      error.code === 'EADDRINUSE' && !wantedPort ? resolve(listen(port + 1)) : reject(error),
    )
    service.listen(port, () => resolve(`http://localhost:${(service.address() as AddressInfo).port}`))
  })
}

/** The address of the running service. */
export const serviceAddress = listen(Number(wantedPort ?? usualPort))

void serviceAddress.then((address) => {
  console.log(`\n  Orvello is at ${process.env.APP_ADDRESS ?? address}\n  Sign in as sam with the password pass\n`)
  process.send?.(address)
})
