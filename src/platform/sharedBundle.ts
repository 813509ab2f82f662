/** Loads a part of the app that isn't needed at the start. On phones everything is there already. */
export const loadLater = <Module>(load: () => Promise<Module>) => load()

export async function loadAhead(_parts: Iterable<() => Promise<unknown>>) {}
