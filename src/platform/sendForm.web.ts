/**
 * Leaves the whole form to `fetch`, with its options unchanged.
 */
export const sendForm = (address: string, init: RequestInit) => fetch(address, init)
