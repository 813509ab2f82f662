/** No earlier app ever ran in a browser. */
export const getLegacyAuthToken = () => undefined
