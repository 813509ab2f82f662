/** Fetches the screens one after another, so that a scorer who loses the network can still open each of them. */
export async function preloadScreens(preloads: (() => Promise<void>)[]) {
  for (const preload of preloads) await preload()
}
