/** Phones have a back key. */
export const closeLayersOnBack = () => {}
