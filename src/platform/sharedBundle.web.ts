/**
 * In a browser each screen is a file of its own, and what several screens share is one more. The login screen needs none
 * of it, so the page only fetches that file beforehand (`scripts/prepare.mjs` sees to it). It runs here, before the first
 * part of the app that comes later.
 */
let shared: Promise<void> | undefined

function runSharedBundle() {
  const address = document.querySelector<HTMLLinkElement>('link[data-shared-bundle]')?.href
  if (!address) return Promise.resolve()
  return new Promise<void>((resolve, reject) => {
    const onload = () => resolve()
    const onerror = () => {
      shared = undefined
      reject(new Error('The screens could not be loaded'))
    }
    document.head.append(Object.assign(document.createElement('script'), { src: address, onload, onerror }))
  })
}

/** What is being drawn stands first. */
const nextFrame = () => new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)))

/** Loads a part of the app that isn't needed at the start. */
export const loadLater = <Module>(load: () => Promise<Module>) =>
  (shared ??= nextFrame().then(runSharedBundle)).then(load)

/** Loads parts one after another, so that a scorer who loses the network can still open each of them. */
export async function loadAhead(parts: Iterable<() => Promise<unknown>>) {
  for (const load of parts) await load()
}
