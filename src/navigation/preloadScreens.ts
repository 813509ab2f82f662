/** On a phone every screen is part of the app already. */
export async function preloadScreens(_preloads: (() => Promise<void>)[]) {}
