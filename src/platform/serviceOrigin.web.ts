/** In a browser the local service answers at the address that the page came from. */
export const localServiceOrigin = typeof window === 'undefined' ? '' : window.location.origin
