/** A browser knows of no SIM cards. */
export const getSimCards = async () => []
